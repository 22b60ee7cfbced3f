/*
 * Holds what the two rate entry screens have in common. `rateEntry` unpacks the route and mounts
 * the body it was given, the body reads its lines with `useLastBid`, and `RateEntryPage` frames
 * the result with Save, a loading cover and the RFQ summary. `SupplierStanding` is placed by the
 * body inside its own scrolling part, and draws on the same bid and landing row. Typed rates are
 * not kept here: they belong to the body, which also checks and sends them.
 */
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { asRecord, type Id } from '@/network/answers';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { UnitNote } from '@/ui/blocks';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { dateOr, orNA, orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { StatusChip } from '@/ui/StatusChip';
import { getSupplierLastBidDetails } from '../common/bids/operations';
import type { LastBid } from '../common/bids/records';
import { ItemSheet } from '../common/ItemFacts';
import type { RfqLanding } from '../common/rfq';
import { lastBidLine } from './BidCard';
import { bidChip } from './looks';
import type { SupplierBidSummary } from './operations';
import { summaryFacts } from './QuotationDetails';
import { hasApplied } from './rules';

// What the local and the foreign rate entry share: in both a purchaser bids on a supplier's behalf.

export type OnBehalf = { negotiationDetails: SupplierBidSummary; rfqLanding: RfqLanding };

/** Makes the screen. Opened anew for another supplier, it keeps nothing of what was typed. */
export const rateEntry = (Body: ComponentType<OnBehalf>) =>
  function RateEntry({ route }: ScreenProps<OnBehalf>) {
    // Either parameter may be missing and then becomes an empty record, so the body can read
    // fields from it. Without an RFQ id, `useLastBid` is not enabled. The key below is the
    // invitation's id: when it changes, React unmounts the old body together with its form and
    // mounts a new one.
    const { negotiationDetails: supplier = {}, rfqLanding = {} } = route.params;
    return (
      <Body key={supplier.partnerRfqid} negotiationDetails={supplier} rfqLanding={rfqLanding} />
    );
  };

/** Read once: what is typed belongs to these lines by its position. */
export const useLastBid = (rfqId: Id, invitationId: Id) =>
  useList(
    async () => asRecord<LastBid>(await getSupplierLastBidDetails(rfqId, invitationId))?.dataList,
    {
      when: 'open',
      enabled: Boolean(rfqId),
    },
  );

/**
 * Includes the whole `OnBehalf` pair, so a body can spread on what it was given, both here and
 * into `SupplierStanding`.
 */
type PageProps = OnBehalf & {
  title: string;
  isLoading: boolean;
  /**
   * Shows the same cover as `isLoading`, but also sets `isHeld` on the page, which loading does
   * not.
   */
  isSaving: boolean;
  /**
   * Called straight from the press on Save. The frame checks nothing first, so the body has to
   * look at the typed values before it sends them.
   */
  onSave: () => void;
  /** A body that scrolls by itself. */
  children: ReactNode;
};

/** The frame with "Save", and the RFQ's summary behind the app bar's information button. */
export function RateEntryPage(props: PageProps) {
  const { negotiationDetails, rfqLanding, title, isLoading, isSaving, onSave, children } = props;
  // Kept in the frame, so neither body has to know about the summary, and opening it leaves the
  // typed values as they are.
  const [isSummaryOpen, setIsSummaryOpen] = useState(false);
  // The supplier's name, where other screens name the unit.
  const note = `This RFQ summary remain in ${orText(negotiationDetails.businessPartnerName)}.`;
  // The summary is made from the landing row that came with the route, so opening the sheet needs
  // no request from here. The children stand outside the sheet and stay mounted while it is open.
  return (
    <Page
      title={title}
      bar={{ infoIconPress: () => setIsSummaryOpen(true) }}
      pinned={<LoadingContainer isLoading={isLoading || isSaving} />}
      isScrollView={false}
      isHeld={isSaving}
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={onSave}
    >
      {children}
      <ItemSheet
        label="RFQ summary"
        share={1 / 1.2}
        open={isSummaryOpen}
        onClose={() => setIsSummaryOpen(false)}
      >
        <UnitNote text={note} hasIcon={false} />
        <Facts facts={summaryFacts(rfqLanding)} />
      </ItemSheet>
    </Page>
  );
}

/** Where the supplier stands in this RFQ, as it was when the screen opened. */
export function SupplierStanding({ negotiationDetails: supplier, rfqLanding }: OnBehalf) {
  const name = orText(supplier.businessPartnerName);
  const isApplied = hasApplied(supplier);
  // The bid's own currency comes first, then that of the RFQ, then "N/A". It has to be `||`,
  // because an empty text from `orText` would pass through `??`. A bid of 500 without a currency,
  // in an RFQ held in BDT, reads "BDT 500".
  const currency = orText(supplier.currencyCode) || orNA(rfqLanding.currencyCode);
  const total = `${currency} ${orText(supplier.totalAmount, '0')}`;
  // Each text is also its React key below, so the notes of one list must differ from one another.
  const notes = isApplied
    ? [
        `*Supplier last response ${dateOr(supplier.lastBiddingDate, 'N/A')}`,
        '*Purchaser has no response',
      ]
    : ['*This supplier has not bid yet. You can bid on behalf of this supplier.'];
  return (
    <>
      <View style={styles.standing}>
        <View style={styles.top}>
          <CardLine as="small" text={lastBidLine(supplier)} />
          <StatusChip {...bidChip(supplier)} />
        </View>
        {isApplied ? (
          <>
            <CardLine as="title" text={`${name || 'N/A'}, Bidding Rank ${orText(supplier.rank)}`} />
            <CardLine as="title" text={total} />
          </>
        ) : (
          <CardLine as="title" text={name || 'N/A,'} />
        )}
        <View style={styles.apart}>
          <CardLine as="small" text="Supplier Address:" />
          <CardLine text={supplier.businessPartnerAddress} />
        </View>
        <View style={styles.apart}>
          {notes.map((note) => (
            <CardLine key={note} as="small" text={note} />
          ))}
        </View>
      </View>
      <Band />
    </>
  );
}

const styles = StyleSheet.create({
  standing: { gap: 2, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  apart: { marginTop: 8 },
});

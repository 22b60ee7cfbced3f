import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { useOpen, type To } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead, UnitNote } from '@/ui/blocks';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { Facts, type Fact } from '@/ui/Facts';
import { cut } from '@/ui/format/cut';
import { storedDay, storedTime } from '@/ui/format/dates';
import { dateOr, orText, plain, timeOr } from '@/ui/format/fallbacks';
import type { Entry } from '@/ui/Entries';
import { ListedEntry } from './EntryList';
import type { RequestForQuotation, RfqLanding, RfqPartner, RfqRow } from './rfq';
import { sourcingByName, type Sourcing } from './sourcing';

/** For a `StatusChip`: the RFQ's word in white, on the colour that the screen gives it. */
export const rfqChip = (rfq: RfqLanding | undefined, background: string) => ({
  text: orText(rfq?.status),
  colours: { background },
});

type CardProps = {
  rfq: RfqLanding;
  /** The first line; by default the first and the last day of bidding. */
  head?: string | ReactElement;
  chipColour: string;
  /** By default that of the organisation's exact name. */
  sourcing?: Sourcing;
  onPress?: () => void;
  /** The list's own `CardLine`s. */
  children: ReactNode;
  /** A link under the last line. */
  below?: ReactElement;
};

/** An RFQ in a list. */
export function RfqCard({ rfq, head, chipColour, sourcing, onPress, children, below }: CardProps) {
  const days = `${dateOr(rfq.quotationEntryStart)} - ${dateOr(rfq.validTillDate)}`;
  const { purchaseOrganizationName, requestTypeName, totalItems } = rfq;
  return (
    <DocumentCard
      head={typeof head === 'object' ? head : <CardLine as="small" text={head ?? days} />}
      status={rfqChip(rfq, chipColour)}
      onPress={onPress}
      below={below}
    >
      {children}
      <DottedLine
        icon={(sourcing ?? sourcingByName(purchaseOrganizationName)).icon}
        facts={[purchaseOrganizationName, requestTypeName, `Total Item ${plain(totalItems)}`]}
      />
    </DocumentCard>
  );
}

/** "05 Mar, 2026, 2:30 PM"; the day alone where no time came with it. */
export function DateTimeFormetter(moment: unknown, between = ', ') {
  return [dateOr(storedDay(moment)), timeOr(storedTime(moment))].filter(Boolean).join(between);
}

export const partnerAddressSubString = (address: string) => cut(address, 58, 55);

const fact = (icon: string, label: string, value: unknown): Fact => ({
  icon,
  label,
  value: orText(value),
});

/** An RFQ's facts under their usual labels. A screen picks its own, and renames what it must. */
export const rfqFacts = (rfq: RequestForQuotation = {}) => ({
  created: fact('date-range', 'Created Date', dateOr(rfq.rfqDate)),
  title: fact('short-text', 'RFQ Title', rfq.rfqTitle),
  code: fact('terrain', 'RFQ Code', rfq.requestForQuotationCode),
  type: fact('lightbulb-outline', 'RFQ Type', rfq.requestTypeName),
  organisation: fact('wysiwyg', 'Purchase Org.', rfq.purchaseOrganizationName),
  plant: fact('business', 'Plant', rfq.plantName),
  warehouse: fact('storefront', 'Warehouse', rfq.warehouseName),
  delivery: fact('date-range', 'Delivery Date', dateOr(rfq.deliveryDate)),
  start: fact('watch-later', 'Start Date & Time', DateTimeFormetter(rfq.quotationEntryStart)),
  end: fact('watch-later', 'End Date & Time', DateTimeFormetter(rfq.validTillDate)),
  rank: fact('swap-vert', 'Supplier Bid Rank', rfq.isRankVisible === true && 'Visible'),
});

type ViewProps = {
  /** Without it the page shows its labels and fixed texts. */
  rfq: RequestForQuotation | undefined;
  /** In which unit it is kept. */
  note?: string;
  facts: readonly Fact[];
  otherInfo: { hint?: string; to: To };
  timeline: readonly Fact[];
  items: { hint?: string; lines: (row: RfqRow) => Entry['lines']; to: (row: RfqRow) => To };
  suppliers: {
    address?: (whole: string) => string;
    isBrief?: boolean;
    to: (partner: RfqPartner) => To;
  };
};

const TERMS =
  'Your added entities is Currency, Payment Terms, Delivery Address, Transport Cost, VAT/AIT, TDS, VDS, Terms & Conditions.';

/**
 * A whole RFQ, read: five blocks from edge to edge. It scrolls by itself and draws only the lines near
 * the window, so its frame needs `isScrollView={false}`.
 */
export function RfqView({ rfq, note, facts, otherInfo, timeline, items, suppliers }: ViewProps) {
  const open = useOpen();
  const { address = (whole: string) => whole } = suppliers;
  const viewDetails = {
    text: 'View Details',
    iconBehind: 'arrow-forward',
    onPress: () => open(otherInfo.to),
  };
  const rows = [
    <View key="facts" style={styles.block}>
      {note ? <UnitNote text={note} hasIcon={false} /> : null}
      <Facts facts={facts} />
    </View>,
    <Block key="other info">
      <BlockHead title="Other Info" hint={otherInfo.hint} action={viewDetails} />
      <CustomTextNew text={TERMS} lineHight={20} padTop={4} padBottom={10} />
    </Block>,
    <Block key="timeline">
      <BlockHead title="RFQ Timeline" />
      <Facts facts={timeline} />
    </Block>,
    <Block key="items">
      <BlockHead title="RFQ Item List" hint={items.hint} />
    </Block>,
    ...asList<RfqRow>(rfq?.rowList).map((row, at) => (
      <ListedEntry
        key={`item ${at}`}
        isFirst={at === 0}
        title={row.itemName}
        lines={items.lines(row)}
        onPress={() => open(items.to(row))}
      />
    )),
    <Block key="suppliers">
      <BlockHead title="Supplier List" hint="Only selected suppliers can participate" />
    </Block>,
    ...asList<RfqPartner>(rfq?.partnerList).map((partner, at) => (
      <ListedEntry
        key={`supplier ${at}`}
        isFirst={at === 0}
        title={partner.businessPartnerName}
        lines={[address(orText(partner.businessPartnerAddress))]}
        isBrief={suppliers.isBrief}
        onPress={() => open(suppliers.to(partner))}
      />
    )),
  ];
  return (
    <CustomFlatList
      data={rows}
      keyOf={({ key }) => String(key)}
      RenderItems={({ item }) => item}
      contentContainerStyle={styles.list}
    />
  );
}

const Block = ({ children }: { children: ReactNode }) => (
  <View style={styles.later}>
    <Band />
    <View style={styles.block}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  block: { gap: 4, paddingHorizontal: 16 },
  later: { gap: 16, paddingTop: 8, paddingBottom: 4 },
});

/*
 * Shows the last bid of one supplier, its lines as cards between the supplier's details and a
 * sheet for the line pressed. The supplier, the terms and the files come from the route
 * parameters; the lines are loaded by the RFQ's id and partnerRfqId, and the foreign screen loads
 * the costs as well. Both screens pass their rows through useLines, which gives each card its
 * state and handlers and the sheet its item.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList, asRecord } from '@/network/answers';
import { about, unlessRefused, useList } from '@/patterns/loading/useLoad';
import { useUntilReload } from '@/patterns/loading/useUntilReload';
import { useOpen, type ScreenProps, type To } from '@/patterns/screens';
import { BlockHead, TextLink } from '@/ui/blocks';
import { CardLine } from '@/ui/DocumentCard';
import { orText } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { getSupplierLastBidDetails } from '../../common/bids/operations';
import type { LastBid, QuotationLine } from '../../common/bids/records';
import { currencyOf } from '../../common/currency';
import { FileChips } from '../../common/files/FileTiles';
import { useLineSheet } from '../../common/ItemFacts';
import { getByCostComponentPartner } from '../operations';
import { BidderRow } from '../parts/BidderRow';
import { CostCard } from '../parts/CostTable';
import { ShipmentFacts } from '../parts/ShipmentFacts';
import { foreignTerms, localTerms } from '../parts/terms';
import type { SupplierStatement } from '../records';
import { BidList } from './BidList';
import { ForeignLine, ForeignLineSheet, LocalLine, LocalLineSheet } from './bidLines';
import { uploadedName } from './fileNames';

// One supplier's last bid, line by line. Who it is comes with the parameters.

type Props = ScreenProps<SupplierStatement>;

const NO_FILES = 'Attachment not added';

export function SingleSuppliersStatement({ route: { params: bidder } }: Props) {
  const { requestForQuotationId: rfqId, partnerRfqId } = bidder;
  const lines = useList(
    async () => {
      // The raw answer goes to unlessRefused beside the list taken from it, so a refusal isn't
      // read as a bid without lines. If a later reload is refused the lines go, whereas one that
      // fails with the connection leaves the old ones standing.
      const answer = await getSupplierLastBidDetails(rfqId, partnerRfqId);
      const bid = asRecord<LastBid>(answer);
      return unlessRefused(answer, bid && asList<QuotationLine>(bid.dataList));
    },
    { ...about(rfqId, partnerRfqId), bad: 'keep' },
  );
  const { cardOf, sheet } = useLines(lines.rows);
  const currency = currencyOf(bidder);
  // The texts double as React keys below; their different openings keep them distinct even when
  // both figures are equal or missing.
  const amounts = [
    `Discount: ${currency}${orText(bidder.grossDiscount)}`,
    `Total: ${currency} ${orText(bidder.totalAmount)}`,
  ];
  return (
    <BidList
      title="Supplier's Statement"
      list={lines}
      head={
        <Head terms={localTerms(bidder)}>
          <BidderRow bidder={bidder}>
            <View>
              {amounts.map((amount) => (
                <CardLine key={amount} as="label" text={amount} />
              ))}
            </View>
          </BidderRow>
        </Head>
      }
      strip={<FileChips files={bidder.attachmentList} nameOf={uploadedName} none={NO_FILES} />}
      card={(line) => <LocalLine {...cardOf(line)} />}
    >
      <LocalLineSheet {...sheet} />
    </BidList>
  );
}

export function SingleSuppliersStatementForeign({ route: { params: bidder } }: Props) {
  const { requestForQuotationId: rfqId, partnerRfqId } = bidder;
  const lines = useList(
    async () => {
      // An answer that isn't a record gives undefined here, and useList has to deal with it.
      const answer = await getSupplierLastBidDetails(rfqId, partnerRfqId);
      return asRecord<LastBid>(answer)?.dataList;
    },
    about(rfqId, partnerRfqId),
  );
  // A second load with the same ids. Its busy is joined to that of the lines, so the list counts
  // as busy until both have ended, but the rows and the rest of the list's state are those of the
  // lines alone.
  const costs = useList(
    () => getByCostComponentPartner(rfqId, partnerRfqId),
    about(rfqId, partnerRfqId),
  );
  const { cardOf, sheet } = useLines(lines.rows);
  // The chips take the first nine characters of the id as it is, marks included: "77_A&B.PDF"
  // becomes "77_A&B.PD", where the local screen picks "A&B.PDF" out of it.
  return (
    <BidList
      title="Supplier's Statement Foreign"
      list={{ ...lines, busy: lines.busy || costs.busy }}
      head={
        <Head terms={foreignTerms(bidder)}>
          <BidderRow bidder={bidder} words={{ noRank: '0' }} nameLines={2} />
          <ShipmentFacts of={bidder} end="," />
        </Head>
      }
      strip={
        <FileChips
          files={bidder.attachmentList}
          nameOf={(id) => id.slice(0, 9)}
          colour={COLORS.red}
          none={NO_FILES}
        />
      }
      first={<CostCard title="Cost Entry" costs={costs} />}
      card={(line) => <ForeignLine {...cardOf(line)} />}
    >
      <ForeignLineSheet {...sheet} />
    </BidList>
  );
}

/** What can be opened of the lines. Two lines of one item show their descriptions together. */
function useLines(lines: readonly QuotationLine[]) {
  const { line: shown, show, sheet } = useLineSheet<QuotationLine>();
  // Holds item ids, not lines, which is why lines of one item unfold together. It is bound to the
  // lines it was given, so a reload that brings new ones starts again with everything folded.
  const [described, setDescribed] = useUntilReload<QuotationLine['itemId'][]>(lines, []);

  // Reads described as it was at this render, so the cards must be built anew after each change.
  // An id is added only when it isn't there yet, and so can't stand twice.
  function cardOf(line: QuotationLine) {
    const isDescriptionShow = described.includes(line.itemId);
    const others = described.filter((itemId) => itemId !== line.itemId);
    return {
      line,
      isDescriptionShow,
      // With items 1 and 2 unfolded, a press on a line of item 1 leaves [2]; the next press gives
      // [2, 1].
      onDescription: () => setDescribed(isDescriptionShow ? others : [...others, line.itemId]),
      onShow: () => show(line),
    };
  }
  // The line picked last is passed on as item, the name the two sheets expect.
  return { cardOf, sheet: { ...sheet, item: shown } };
}

/**
 * The "Attachment" heading comes last because the screens hand the file chips to BidList as the
 * strip that follows this head.
 */
function Head({ terms, children }: { terms: To; children: ReactNode }) {
  const open = useOpen();
  return (
    <>
      {children}
      <View style={styles.link}>
        <TextLink
          text="Terms & Conditions"
          iconBehind="chevron-right"
          onPress={() => open(terms)}
        />
      </View>
      <Rule />
      <BlockHead title="Attachment" />
    </>
  );
}

const styles = StyleSheet.create({ link: { alignItems: 'flex-start' } });

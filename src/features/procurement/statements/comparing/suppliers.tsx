/*
 * Lists the suppliers who bid on an RFQ, in a local and a foreign screen made by one factory,
 * suppliersScreen. One request brings both the counts for the headline and the bidders for the
 * rows. A press on a bidder opens that supplier's last bid, and the chip in the row opens the
 * terms; either way the bidder's record supplies the parameters.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps, type To } from '@/patterns/screens';
import { cardLook } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { orText, plain } from '@/ui/format/fallbacks';
import { currencyOf } from '../../common/currency';
import { getSupplierStatementLandingData } from '../operations';
import { BidderRow, type BidderWords } from '../parts/BidderRow';
import { foreignTerms, localTerms } from '../parts/terms';
import { TermsChip } from '../parts/TermsChip';
import type { CsLanding, SupplierStatement, SupplierStatements } from '../records';

// Who has bid on an RFQ, in the server's order.

type Sourcing = {
  title: string;
  headline: (counts: SupplierStatements) => string;
  words: BidderWords;
  /**
   * Left out by the foreign screen, whose rows then show no amount even if the record has one.
   */
  amount?: (bidder: SupplierStatement) => string;
  bid: (bidder: SupplierStatement) => To;
  terms: (bidder: SupplierStatement) => To;
};

export const SuppliersStatement = suppliersScreen({
  title: "Supplier's Statement",
  // A missing count leaves a gap: with 2 participants and no total it reads "is 2  out of ".
  headline: ({ totalParticipants, totalCount }) =>
    `Total participant supplier is ${orText(totalParticipants)}  out of ${orText(totalCount)}`,
  words: { between: ',  ' },
  amount: (bidder) => `${currencyOf(bidder)} ${orText(bidder.totalAmount)}`,
  // The whole record travels as parameters, because the next screen takes the name, amounts, files
  // and both ids from it and loads the lines alone.
  bid: (bidder): To => ['SingleSuppliersStatement', bidder],
  terms: localTerms,
});

export const SuppliersStatementForeign = suppliersScreen({
  title: "Supplier's Statement Foreign",
  // Missing participants count as "0" here, so a total of 3 alone reads "is 0 out of 3".
  headline: ({ totalParticipants, totalCount }) =>
    `Total participant supplier is ${orText(totalParticipants, '0')} out of ${plain(totalCount)}`,
  words: { between: ',  ', noRank: '0', noName: 'N/A', noPhone: 'N/A', noMail: 'N/A' },
  bid: (bidder): To => ['SingleSuppliersStatementForeign', bidder],
  terms: foreignTerms,
});

/**
 * Runs once per screen as the module loads, ahead of the styles below; those are read only when a
 * screen renders, so the order does no harm.
 */
function suppliersScreen({ title, headline, words, amount, bid, terms }: Sourcing) {
  return function Suppliers({ route }: ScreenProps<CsLanding>) {
    const rfqId = route.params.requestForQuotationId;
    const open = useOpen();
    // The record is kept whole because its counts stand beside data. Until it has come, asList
    // gets undefined and the headline's text is left out, though its padded box is already drawn.
    const { record, ...load } = useRecord<SupplierStatements>(
      () => getSupplierStatementLandingData(rfqId),
      about(rfqId),
    );
    return (
      <RecordList
        title={title}
        list={{ ...load, rows: asList<SupplierStatement>(record?.data) }}
        wait="over"
        empty={{ from: 'never' }}
        head={
          <View style={styles.headline}>
            <CardLine as="small" text={record && headline(record)} />
          </View>
        }
        card={(bidder) => (
          <BidderRow
            bidder={bidder}
            words={words}
            amount={amount?.(bidder)}
            onPress={() => open(bid(bidder))}
            style={cardLook}
          >
            <TermsChip onPress={() => open(terms(bidder))} />
          </BidderRow>
        )}
      />
    );
  };
}

const styles = StyleSheet.create({ headline: { paddingTop: 10 } });

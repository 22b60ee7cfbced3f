/*
 * Draws one supplier's bid as a card in one of two forms, chosen by `hasApplied`: a bidder is
 * shown with its rank and contact, another supplier with an offer to bid for it. The card decides
 * whether it can be pressed, but what opens is left to the caller's `onEnter`. `lastBidLine` is
 * shared with the rate entry pages, so both word the last bid alike.
 */
import { trimmed } from '@/network/answers';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { dateOr, orNA, orText } from '@/ui/format/fallbacks';
import { bidChip } from './looks';
import type { SupplierBidSummary } from './operations';
import { hasApplied } from './rules';

export const lastBidLine = (supplier: SupplierBidSummary) =>
  hasApplied(supplier) ? `Last Bid ${dateOr(supplier.lastBiddingDate)}` : 'Not bid yet';

type Props = {
  supplier: SupplierBidSummary;
  /**
   * Decided once for the whole list and not from this supplier, so that the bidders shown together
   * agree on having a rank or not.
   */
  hasRank: boolean;
  /** Run by a press, but only where the purchaser may enter this supplier's rates. */
  onEnter: () => void;
};

/** One invited supplier in the list of an RFQ's bids. */
export function BidCard({ supplier, hasRank, onEnter }: Props) {
  const { businessPartnerName: name, contactNumber, email, totalAmount, currencyCode } = supplier;
  // Nothing but a literal `true` counts. With the flag missing, the card has no press handler and
  // a bidder's total is left out.
  const mayEnter = supplier.isAbleToManualRfqEntry === true;
  const rank = hasRank ? `, Bidding Rank: ${orText(supplier.rank, '0')}` : '';
  // The two parts fall back separately, so a supplier without a phone number still shows its
  // email, after "N/A , ".
  const contact = [contactNumber, email].map((one) => trimmed(one) || 'N/A').join(' , ');
  const total = `${orText(totalAmount, '0')} ${orNA(currencyCode)}`;
  return (
    <DocumentCard
      head={<CardLine as="small" text={lastBidLine(supplier)} />}
      status={bidChip(supplier)}
      onPress={mayEnter ? onEnter : undefined}
    >
      {hasApplied(supplier) ? (
        <>
          <CardLine as="title" text={orText(name) + rank} />
          <CardLine as="small" text={contact} />
          {mayEnter && <CardLine as="title" text={total} />}
        </>
      ) : (
        <>
          <CardLine as="title" text={orNA(name)} />
          <CardLine as="small" text="If you want, you can bid for this supplier" />
        </>
      )}
    </DocumentCard>
  );
}

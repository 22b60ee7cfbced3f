/*
 * Lets a purchaser fill in a foreign supplier's bid and sends it as a quotation entry. The last
 * bid gives the lines, the draft holds what is typed, and `useSendBid` is handed the checks and
 * the call that join the two. `rateEntry` turns the body into a screen, and `RateEntryPage` puts
 * the Save button and the RFQ summary around the form.
 */
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { foreignBid, mistypedForeign, type ForeignBidValues } from '../common/bids/bodies';
import { ForeignBidForm } from '../common/bids/ForeignBidForm';
import { useForeignBidDraft } from '../common/bids/foreignDraft';
import { createQuotationEntry, getModeOfShipmentDDL } from '../common/bids/operations';
import { useSendBid } from '../common/bids/useSendBid';
import { useBuyer } from '../common/buyer';
import { DOLLAR } from '../common/lookUps';
import { getIncotermListDDL } from '../common/rfq';
import { rateEntry, RateEntryPage, SupplierStanding, useLastBid, type OnBehalf } from './onBehalf';
import { hasPortRates, lostRate, withLastPorts } from './rules';

/** A purchaser places a foreign supplier's bid, always in dollars. Earlier ports are not shown. */
export const ForeignNegotiationSupplierDetails = rateEntry(ForeignRates);

/**
 * A function declaration is hoisted, which is why `rateEntry` can take it above this point. A
 * `const` here would not yet be set when that line runs.
 */
function ForeignRates(given: OnBehalf) {
  const supplier = given.negotiationDetails;
  const { erpUserId: actionBy } = useBuyer();
  const draft = useForeignBidDraft();
  // The pair of RFQ and invitation picks out one supplier's bid. Its rows are the lines that the
  // checks and the request body below work on.
  const last = useLastBid(supplier.requestForQuotationId, supplier.partnerRfqid);
  const { rows: lines, busy } = last;
  const incoterms = useOptions(getIncotermListDDL, { when: 'open' });
  const modes = useOptions(getModeOfShipmentDDL, { when: 'open' });

  // A negotiation has no place for ports and shipment, so this goes the way of a supplier's own bid.
  const saving = useSendBid({
    hasRates: (typed: ForeignBidValues) => hasPortRates(lines, typed),
    // The form's own mistakes come first: `lostRate` is asked only when `mistypedForeign` returns
    // null or undefined.
    mistyped: (typed) => mistypedForeign(typed) ?? lostRate(lines, typed),
    // `currency` stands after the spread, so the dollar replaces whatever currency the typed
    // values hold. The last ports are merged in here because the form does not show them, and the
    // new bid would otherwise go out without them.
    call: (typed) =>
      createQuotationEntry(
        foreignBid({
          lines,
          typed: { ...withLastPorts(lines, typed), currency: DOLLAR },
          ...draft.rows(),
          actionBy,
        }),
      ),
  });

  // Save goes through `handleSubmit`, so `saving.save` is reached with the form's values only once
  // the form's own validation has passed.
  return (
    <RateEntryPage
      {...given}
      title="Foreign Supplier Details"
      isLoading={busy}
      isSaving={saving.busy}
      onSave={() => void draft.form.handleSubmit(saving.save)()}
    >
      <ForeignBidForm
        draft={draft}
        lines={lines}
        currency={DOLLAR.code}
        modes={modes}
        incoterms={incoterms}
      >
        <SupplierStanding {...given} />
        <LoadFailed of={last} />
      </ForeignBidForm>
    </RateEntryPage>
  );
}

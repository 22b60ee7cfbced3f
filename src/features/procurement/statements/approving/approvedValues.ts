/*
 * Turns the loaded suppliers of an item into editable text, checks what is typed, works out the
 * amounts and builds the items of the update request. Entries stay text until a check or a
 * calculation needs a number, so a half-typed figure is not altered under the user's hand. An
 * entry has no id of its own and belongs to the supplier at the same index. The functions keep no
 * state, so the same entries can be checked and totalled on each render.
 */
import { amountOf, figure, orText, plain, sumOf } from '@/ui/format/fallbacks';
import { typedNumber } from '../../common/bids/bodies';
import type { PortRate } from '../../common/bids/records';
import { isForeignName } from '../../common/sourcing';
import { portsOf } from '../lists';
import type { EditComparativeStatementItem, ItemWiseCSApprovalSupplier } from './records';

// What an approver grants each selected supplier of one item.

type Supplier = ItemWiseCSApprovalSupplier;

/** As typed; one for each selected supplier, in their order. */
export type Entry = { approvedQuantity: string; supplierRate: string; vatPercentage: string };

/** The only port that is shown. */
export const firstPort = (supplier: Supplier): PortRate | undefined => portsOf(supplier)[0];

/** The first that is given, 0 included. */
const firstOf = (...figures: unknown[]) => figures.map(plain).find(Boolean) ?? '0';

/**
 * A figure approved earlier comes before what the purchaser made, so reopening an item shows the
 * last approval. Without one, the rate begins at the first port's and only then at the supplier's
 * own.
 */
export const presetEntry = (supplier: Supplier): Entry => ({
  approvedQuantity: firstOf(supplier.approvedQuantity, supplier.takenQuantity),
  supplierRate: firstOf(
    supplier.approvedRate,
    orText(firstPort(supplier)?.rate),
    supplier.supplierRate,
  ),
  vatPercentage: firstOf(supplier.vatPercentage),
});

/** Without a bound nothing fits. */
function fits(text: string, bound: unknown, besides: string[] = []) {
  // Text that is not a number, a negative number and a missing bound are all refused before any
  // sum is made. A bound of 0 does count as given and lets 0 through. The sum may equal the bound:
  // 40 beside 60 fits 100, and 41 does not.
  const typed = typedNumber(text);
  if (typed === null || typed < 0 || !plain(bound)) return false;
  return sumOf([typed, ...besides]) <= amountOf(bound);
}

/** All suppliers together get no more than the edited one has quoted. */
export const quantityFits = (
  text: string,
  supplier: Supplier,
  entries: readonly Entry[],
  at: number,
) =>
  fits(
    text,
    supplier.quantity,
    entries.filter((_, place) => place !== at).map(({ approvedQuantity }) => approvedQuantity),
  );

/**
 * Abroad the bound is the rate of the first port, the one the approver sees; elsewhere it is the
 * supplier's quoted rate, whatever ports are listed. No other entries are added in, as rates do
 * not share a limit the way quantities do.
 */
export const rateFits = (text: string, supplier: Supplier, organizationName: unknown) =>
  fits(text, isForeignName(organizationName) ? firstPort(supplier)?.rate : supplier.supplierRate);

/**
 * VAT is a percentage on top of the base: 10 pieces at 20 make 200, and 5 percent adds 10. Both
 * parts are left unrounded, because the supplier's figures and the item's total round differently.
 */
function amountsOf({ approvedQuantity, supplierRate, vatPercentage }: Entry) {
  const base = amountOf(supplierRate) * amountOf(approvedQuantity);
  return { base, vat: (base * amountOf(vatPercentage)) / 100 };
}

/** One supplier's, in cents. */
export function figuresOf(entry: Entry) {
  // Rounding comes last, and the total is rounded from the full base and VAT, not from the VAT
  // already cut to cents.
  const { base, vat } = amountsOf(entry);
  return { vatAmount: figure(vat, 2), total: figure(base + vat, 2) };
}

/** The item's, unrounded. */
export const totalsOf = (entries: readonly Entry[]) => ({
  quantity: sumOf(entries.map(({ approvedQuantity }) => approvedQuantity)),
  amount: sumOf(entries.map(amountsOf).flatMap(({ base, vat }) => [base, vat])),
});

/** Abroad, every port of a supplier goes with the one approved rate. */
export const editedItems = (
  suppliers: readonly Supplier[],
  entries: readonly Entry[],
  of: { requestForQuotationId?: number; organizationName?: string },
) =>
  suppliers.map((supplier, at): EditComparativeStatementItem => {
    // Read once because it goes to two places: the item's own approvedRate and the rate of each
    // port sent. The ports' loaded rates are thereby replaced, so ports at 20 and 21 both go out
    // at a typed 19.
    const approvedRate = amountOf(entries[at]?.supplierRate);
    // For an organization that is not foreign an empty list is sent, even when the supplier has
    // ports on record.
    const ports = isForeignName(of.organizationName) ? portsOf(supplier) : [];
    return {
      requestForQuotationId: of.requestForQuotationId,
      partnerRfqId: supplier.partnerRfqId,
      rowId: supplier.rowId,
      itemId: 0,
      takenQuantity: amountOf(supplier.takenQuantity),
      approvedQuantity: amountOf(entries[at]?.approvedQuantity),
      approvedRate,
      approvalNotes: '',
      vatPercentage: amountOf(entries[at]?.vatPercentage),
      portList: ports.map(({ id, portId, portName, freightCharge, portRemarks }) => ({
        id,
        portId,
        portName,
        freightCharge: freightCharge ?? 0,
        rate: approvedRate,
        isPortSelected: true,
        portRemarks: portRemarks ?? '',
      })),
    };
  });

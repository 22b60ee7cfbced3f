import { trimmed } from '@/network/answers';
import { mistyped } from '@/ui/fields/figures';
import { dateOr, orText } from '@/ui/format/fallbacks';
import type { Buyer } from '../../common/buyer';
import { chosenCurrency } from '../../common/sourcing';
import type { OrderScope } from '../operations';
import { ORDER_TYPE } from '../records';
import type { OrderValues, TermValues } from './draft';

const WITHOUT_REFERENCE = 'Without Reference';

/** How the lines of a reference type are made, by its name. */
export function addingBy(referenceType: OrderValues['referenceType']) {
  const name = trimmed(referenceType?.label);
  if (name === WITHOUT_REFERENCE) return { word: 'Without', route: 'POAddItemWithoutRef' } as const;
  return name === 'Request For Quotation'
    ? ({ word: 'RFQ With', route: 'POAddItemRFQWithRef' } as const)
    : ({ word: 'With', route: 'POAddItemWithRef' } as const);
}

/** The supplier, where each has lines of its own to offer: what one has won is not open to another. */
export const winnerOf = ({ referenceType, supplier }: OrderValues) =>
  addingBy(referenceType).word === 'RFQ With' ? supplier?.value : undefined;

/** The choices for which references are found. With another one their lines go. */
export const foundFor = (values: OrderValues) =>
  [values.orderType, values.purchaseOrg, values.warehouse, values.referenceType]
    .map((choice) => choice?.value)
    .concat(winnerOf(values))
    .join();

/** Whether the head says enough for lines and terms to be added. */
export function formFullfilled(values: OrderValues) {
  const { orderType, purchaseOrg, referenceType, plant, warehouse, payDays, supplier } = values;
  return (
    [orderType, purchaseOrg, referenceType, plant, warehouse, payDays].every(Boolean) &&
    (Boolean(supplier) || trimmed(referenceType?.label) === WITHOUT_REFERENCE)
  );
}

export const isService = ({ orderType }: OrderValues) => orderType?.value === ORDER_TYPE.service;

export const isStandard = ({ orderType }: OrderValues) => orderType?.label === 'Standard PO';

/** Names an amount of the other information that cannot be read. */
export const mistypedTerm = (terms: TermValues) =>
  mistyped([
    hasShare(terms) ? terms.cashOrAdvance : undefined,
    terms.freightOrTrans,
    terms.grossDiscount,
    terms.comission,
    terms.otherCharge,
  ]);

/** The payment terms of which a share is paid in cash or in advance. */
const WITH_SHARE = [1, 3];

export const hasShare = ({ paymentTerms }: TermValues) =>
  WITH_SHARE.includes(Number(paymentTerms?.value));

/** What stands beside the amounts that are typed, so that nobody orders for as many dollars as taka. */
export function currencyCodeOf(values: OrderValues) {
  const { code, label } = chosenCurrency(values);
  return orText(code, label);
}

const NO_CHOICE = { value: 0, label: '' };

/** What every look-up of lines asks about. */
export const scopeOf = (values: OrderValues, { businessUnitId }: Buyer): OrderScope => ({
  site: {
    businessUnitId,
    purchaseOrganizationId: values.purchaseOrg?.value,
    plantId: values.plant?.value,
    warehouseId: values.warehouse?.value,
  },
  orderType: values.orderType ?? NO_CHOICE,
  referenceType: values.referenceType ?? NO_CHOICE,
  supplierId: values.supplier?.value ?? 0,
});

/** The other information in one sentence; what is empty is left out. */
export function summaryOf(terms: TermValues) {
  const after = (words: string, text: string | undefined, unit = '') =>
    text ? `${words} ${text}${unit}` : '';
  return [
    'Your adding entities is ',
    after('Last Shipment Date', dateOr(terms.lastShipmentDate)),
    after(', Currency', terms.currency?.label),
    after(', Payment Terms', terms.paymentTerms?.label),
    after(', Cash/Advance', hasShare(terms) ? terms.cashOrAdvance : '', ' %'),
    '  ',
    after(', Supplier Reference', terms.supplierRef),
    ' ',
    after(', Reference Date', dateOr(terms.refDate)),
    ' ',
    after(', Freight/Transports', terms.freightOrTrans),
    ' ',
    after(', Gross Discount', terms.grossDiscount),
    ' ',
    after(', Commission', terms.comission),
  ].join('');
}

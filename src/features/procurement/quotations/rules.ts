/*
 * Holds the quotation form's rules as plain functions without state: when an RFQ may be edited,
 * what keeps it from being saved, and how its terms read in one sentence. A status is compared
 * trimmed and in lower case, an organisation by its trimmed label. The save check gives back the
 * first reason it meets, while the terms check and the summary both start from the same five
 * choices.
 */
import { trimmed } from '@/network/answers';
import { mistyped, notAbove, notBelowZero } from '@/ui/fields/figures';
import { dateFormater, timeFormater, type DateInput } from '@/ui/format/dates';
import { orNA, orText } from '@/ui/format/fallbacks';
import type { RfqLanding } from '../common/rfq';
import { FOREIGN_PROCUREMENT, LOCAL_PROCUREMENT } from '../common/sourcing';
import { linesOf, type RfqRows, type RfqValues } from './draft';

const statusOf = (rfq: RfqLanding | undefined) => trimmed(rfq?.status).toLowerCase();

export const canEdit = (rfq: RfqLanding | undefined) =>
  ['upcoming', 'prepared', 'live'].includes(statusOf(rfq));

/** Suppliers are bidding: what they bid on must stay as it is. */
export const isLive = (rfq: RfqLanding | undefined) => statusOf(rfq) === 'live';

type Organisation = RfqValues['purchaseOrg'];

export const isLocal = (org: Organisation) => trimmed(org?.label) === LOCAL_PROCUREMENT.label;
export const isForeign = (org: Organisation) => trimmed(org?.label) === FOREIGN_PROCUREMENT.label;

/** "2026-03-05T15:05:00", on the organisation's clock. */
export const momentOf = (day: DateInput, time: string | undefined) =>
  `${dateFormater(day)}T${timeFormater(time)}`;

/**
 * With 40 requested, typing 41 over 4 leaves the 4 standing, while typing -2 empties the field.
 */
export const upToRequested = (requested: number | undefined) =>
  notBelowZero(
    { field: 'emptied', say: 'Please Enter Positive Number' },
    notAbove(requested, { field: 'kept', say: 'RFQ Qty can not be greater than Request Qty' }),
  );

/** Why a form whose required fields are filled cannot be saved yet. */
export function refusalOf(values: RfqValues, rows: RfqRows) {
  if (rows.selectedSuppliers.length < 3) return 'Please add minimum 3 Supplier';
  if (linesOf(rows).length === 0) return 'Please add Item';
  // Plain text comparison works because both moments are written year first at a fixed width:
  // "2026-02-20T09:00:00" sorts before "2026-02-20T17:45:00". Equal moments pass.
  if (momentOf(values.endDate, values.endTime) < momentOf(values.startDate, values.startTime))
    return 'End date and time can not be before start date and time';
  // The field stands on a further screen.
  return mistyped([values.transportAmount]);
}

const hasChoices = ({ currency, paymentTerms, vat, tds, vds }: RfqValues) =>
  [currency?.code, paymentTerms?.label, vat?.label, tds?.label, vds?.label].every(Boolean);

/**
 * The transport provider is asked of a local organisation alone, as a foreign one is not offered
 * that field.
 */
export const hasAllTerms = (values: RfqValues) =>
  hasChoices(values) &&
  [values.deliveryAddress, values.termsCondition].every(Boolean) &&
  (Boolean(values.transportCostProvider) || !isLocal(values.purchaseOrg));

/** The other information in one sentence; nothing before its choices are made. */
export function summaryOf(values: RfqValues) {
  // Past this point the tax labels are known to be filled, so they go in bare; address and terms
  // may still be empty.
  if (!hasChoices(values)) return undefined;
  return [
    `Your adding entities is ${orText(values.currency?.code)}`,
    `,  Payment terms  ${orText(values.paymentTerms?.label)}`,
    ` , Delivery Address ${orText(values.deliveryAddress)}`,
    `, Transport Provider ${orNA(values.transportCostProvider?.label)}`,
    `,Transport Amount ${orText(values.transportAmount, '0')}`,
    `, VAT ${values.vat?.label}`,
    `, TDS ${values.tds?.label}`,
    `, VDS ${values.vds?.label}`,
    `, Terms & Conditions ${orText(values.termsCondition)}`,
  ].join('');
}

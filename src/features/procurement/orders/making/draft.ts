import { formDrafts, without, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { DropDownOption } from '@/ui/fields/options';
import type { CurrencyOption, SupplierOption } from '../../common/lookUps';
import type { SiteValues } from '../../common/siteFields';
import type { GeneralLedgerOption } from '../records';
import type { LineInputs } from './amounts';
import { inputsKeyOf, inputsOf, type PurchaseOrderItemEntry, type Share } from './lines';
import { currencyCodeOf, winnerOf } from './rules';

type Choice = DropDownOption | null;
/** Picked, or the text that was stored. */
type Day = Date | string;

/** On what the lines of a service are booked. */
export type CostValues = {
  controllingUnit?: Choice;
  profitCenter?: Choice;
  costCenter?: Choice;
  costElement?: Choice;
};

/** The other information: all of it may stay empty. */
export type TermValues = {
  lastShipmentDate?: Day;
  /** `isKept` for the lines that were in it as the organisation changed: it goes with the last of them. */
  currency?: (CurrencyOption & { isKept?: true }) | null;
  paymentTerms?: Choice;
  cashOrAdvance?: string;
  supplierRef?: string;
  refDate?: Day;
  freightOrTrans?: string;
  grossDiscount?: string;
  comission?: string;
  otherCharge?: string;
  otherTerms?: string;
};

export type OrderValues = SiteValues &
  TermValues &
  CostValues & {
    generalLedgerType?: GeneralLedgerOption | null;
    orderType?: Choice;
    deliveryAddress?: string;
    referenceType?: Choice;
    incoterm?: Choice;
    leadTimeDay?: string;
    payDays?: string;
    supplier?: SupplierOption | null;
    /** The kind of VAT chosen last for a line without reference. */
    vatDDL?: Choice;
  };

export type OrderRows = {
  lines: readonly PurchaseOrderItemEntry[];
  /** What the order that is being changed takes from references, as it is stored. */
  shares: readonly Share[];
  attachments: readonly ProcurementFileRecord[];
  /** What was typed for each reference's lines, added or not: it outlives the visit. */
  typed: Readonly<Record<string, Map<string, LineInputs>>>;
};

const NO_ROWS: OrderRows = { lines: [], shares: [], attachments: [], typed: {} };

export type OrderDraft = FormDraft<OrderValues, OrderRows>;
export type FurtherProps = { title: string; draft: OrderDraft };

export const { useOwnDraft: useOrderDraft, furtherScreen } = formDrafts<OrderValues, OrderRows>(
  NO_ROWS,
);

/** A price that was typed is one of its currency only; one that won belongs to its supplier. */
function nameOfTyped({ form }: OrderDraft, reference: string) {
  const values = form.getValues();
  return [reference, winnerOf(values) ?? currencyCodeOf(values)].join(' ');
}

/** What is typed for the lines of a reference, once there is room for it. */
export const typedFor = (draft: OrderDraft, reference = '') =>
  draft.rows().typed[nameOfTyped(draft, reference)];

/** Makes room for what is typed for the lines of a reference. */
export function keepTyped(draft: OrderDraft, reference: string) {
  const known = typedFor(draft, reference);
  if (known) return known;
  const typed = new Map<string, LineInputs>();
  draft.change((rows) => ({ typed: { ...rows.typed, [nameOfTyped(draft, reference)]: typed } }));
  return typed;
}

/** Whoever removes a line is asked for its quantity, should it be placed again. The rest is there. */
export function removeWithoutRefItem(draft: OrderDraft, line: PurchaseOrderItemEntry) {
  keepTyped(draft, line.referenceCode).set(inputsKeyOf(line), { ...inputsOf(line), itemQty: '' });
  draft.change(({ lines }) => ({ lines: without(lines, line) }));
}

/** Takes lines away that hang on the head, and answers them. After a slip they can be placed again as they were. */
export function dropLines(draft: OrderDraft, goes: (line: PurchaseOrderItemEntry) => boolean) {
  const gone = draft.rows().lines.filter(goes);
  // Of two lines with one key, the first one is found again.
  for (const line of [...gone].reverse())
    keepTyped(draft, line.referenceCode).set(inputsKeyOf(line), inputsOf(line));
  draft.change(({ lines }) => ({ lines: lines.filter((line) => !goes(line)) }));
  return gone;
}

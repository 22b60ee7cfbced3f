import { formDrafts, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { DropDownOption } from '@/ui/fields/options';
import type { CurrencyOption, SupplierOption } from '../common/lookUps';
import type { RfqPartner, RfqRow } from '../common/rfq';
import type { SiteValues } from '../common/siteFields';
import type { RfqItemOption } from './operations';

type Choice = DropDownOption | null;
/** Picked, or the text that was stored. */
type Day = Date | string;

export type RfqValues = SiteValues & {
  rfqTitle?: string;
  rfqType?: Choice;
  deliveryDate?: Day;
  incoterm?: Choice;
  startDate?: Day;
  startTime?: string;
  endDate?: Day;
  endTime?: string;
  isRankVisible?: boolean;
  // The other information
  currency?: CurrencyOption | null;
  paymentTerms?: Choice;
  deliveryAddress?: string;
  transportCostProvider?: Choice;
  transportAmount?: string;
  vat?: Choice;
  tds?: Choice;
  vds?: Choice;
  termsCondition?: string;
};

/** A stored line keeps the fields of its row, and sends them back. */
export type RfqFormLine = RfqItemOption &
  RfqRow & {
    /** Missing in a line without reference. */
    purchaseRequestId?: number;
    /** As it was typed. */
    quantity: string;
  };

export type RfqFormSupplier = SupplierOption & RfqPartner;

/** `rowId` is 0 for a file that was uploaded in this visit. */
export type RfqFormFile = ProcurementFileRecord & { rowId: number };

export type RfqRows = {
  /** Which of the two lists is shown and sent. Only a stored RFQ can begin without reference. */
  isWithReference: boolean;
  withRefSelectedItem: readonly RfqFormLine[];
  withoutRefSelectedItem: readonly RfqFormLine[];
  selectedSuppliers: readonly RfqFormSupplier[];
  attachments: readonly RfqFormFile[];
};

export const NO_ROWS: RfqRows = {
  isWithReference: true,
  withRefSelectedItem: [],
  withoutRefSelectedItem: [],
  selectedSuppliers: [],
  attachments: [],
};

export type RfqDraft = FormDraft<RfqValues, RfqRows>;
export type FurtherProps = { title: string; draft: RfqDraft };

export const { useOwnDraft: useRfqDraft, furtherScreen } = formDrafts<RfqValues, RfqRows>(NO_ROWS);

/** A line that was taken from a request has an id as well, which is the request's. */
export const isStored = ({ requestForQuotationId }: RfqFormLine) =>
  Number(requestForQuotationId) > 0;

export const linesOf = (rows: RfqRows) =>
  rows.isWithReference ? rows.withRefSelectedItem : rows.withoutRefSelectedItem;

/**
 * Shapes of the answers behind the advance, the journal and the ledger. Nearly all fields are
 * optional, so the screens must put a fallback around what they show.
 */
export type SupplierAdvance = {
  billApproveDate?: string | null;
  billCode?: string;
  advanceDate?: string;
  amount?: number;
  approveAmount?: number;
  /** The order's code and total. */
  pocode?: string;
  totalPOAmount?: number;
  plant?: string;
  partnerName?: string;
  remarks?: string;
  billImages?: string[] | null;
};

/**
 * The side is told twice, by `debitCredit` and by the sign of `amount`, and the type does not make
 * the two agree.
 */
export type AdjustmentJournalLine = {
  generalLedgerName?: string;
  businessPartnerName?: string;
  subGLName?: string;
  /** "Debit" or "Credit". */
  debitCredit?: string;
  /** Below 0 for what is credited. */
  amount?: number;
};

/**
 * Header and lines can each be missing on their own.
 */
export type AdjustmentJournalReport = {
  objHeader?: {
    adjustmentJournalCode?: string;
    journalDate?: string;
    numAmount?: number;
    /** The same sum in another form. */
    amount?: string;
    paidTo?: string;
    narration?: string;
  };
  objRow?: AdjustmentJournalLine[];
};

/**
 * An amount may be null as well as missing, so it has to pass a fallback before it is shown or
 * added up.
 */
export type PartnerBookRow = {
  strBankJournalDate?: string;
  numDebit?: number | null;
  numCredit?: number | null;
  numBalance?: number | null;
  strGeneralLedgerCode?: string;
  strGeneralLedgerName?: string;
  strNarration?: string;
};

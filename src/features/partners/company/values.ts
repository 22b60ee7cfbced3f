/*
 * Builds the form's starting values from the draft, and defines the types that the form and the
 * request share. `valuesOf` takes the header's texts from any draft, but rows, papers and
 * yes-or-no answers only from one that was sent. `ROW_OF` makes the rows, both here and when one
 * is added on the screen, so stored and new rows have the same shape. Each row gets a key from one
 * counter, which the screen uses to find it again after others have been removed.
 */
import { storedFile, type UploadedFileRecord } from '@/patterns/files/uploadFile';
import { storedChoice, type DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import { calendarDay } from '../days';
import { isSent, type Draft, type Header } from '../draft';
import type { Branch } from '../operations';

/** Null: never entered. The server is told that apart from an emptied field. */
type Text = string | null;
type Chosen = DropDownOption | null;

/** `key` follows a row while those above it are removed. The ids are 0 unless it was stored. */
type Row = { key: number; intRowId: number; intRegistrationId: number };

/**
 * These names are the form's own; the request translates them into the server's. A field added
 * here also needs a line in `ROW_OF`, and one in the request if it is to be sent.
 */
export type Rows = {
  ownership: Row & { propeietorName: Text; propeietorAddress: Text; propeietorMobileNumber: Text };
  annualTurnOver: Row & { year: Chosen; turnOverAmount: Text };
  mainBusinessArea: Row & { businessAreaName: Text };
  majorCustomer: Row & {
    companyName: Text;
    contactPersonName: Text;
    majorCustomerContactNumber: Text;
    majorCustomerType: Chosen;
    intAttachmentId: number;
  };
};

/**
 * The same four names are used in the form's values, in the draft and in the request, so one name
 * can index each of them.
 */
export type ListName = keyof Rows;

/**
 * Shared by all lists and never reset, so a removed row's key is not given out again. An upload
 * that finishes late therefore cannot land on a newer row.
 */
let lastKey = 0;

/**
 * Each call takes a new key, even for the same stored record. An id that is null or missing
 * becomes 0.
 */
const rowOf = (
  stored?: Pick<Partial<Header>, 'intRegistrationId'> & { intRowId?: number | null },
) => ({
  key: ++lastKey,
  intRowId: stored?.intRowId ?? 0,
  intRegistrationId: stored?.intRegistrationId ?? 0,
});

/**
 * For choices that are stored by name alone: the name serves as value and label, so the year 2023
 * becomes "2023" in both.
 */
const choiceOf = (name: string | number | null | undefined): Chosen =>
  orText(name) ? { value: String(name), label: String(name) } : null;

/** Each list's row from its stored record; without one, a new row. */
export const ROW_OF: { [List in ListName]: (stored?: Draft[List][number]) => Rows[List] } = {
  ownership: (stored) => ({
    ...rowOf(stored),
    propeietorName: stored?.strName ?? null,
    propeietorAddress: stored?.strAddress ?? null,
    propeietorMobileNumber: stored?.strMobileNumber ?? null,
  }),
  // What counts is whether there is a record, not whether it holds an amount: only a new row
  // starts with null, so only there can "never entered" be told from an emptied field.
  annualTurnOver: (stored) => ({
    ...rowOf(stored),
    year: choiceOf(stored?.intYear),
    turnOverAmount: stored ? orText(stored.numTaka) : null,
  }),
  mainBusinessArea: (stored) => ({ ...rowOf(stored), businessAreaName: stored?.strName ?? null }),
  // The type is stored by its label, so that label also has to stand in as the value. An
  // attachment id of 0 means that there is no paper.
  majorCustomer: (stored) => ({
    ...rowOf(stored),
    companyName: stored?.strCompanyName ?? null,
    contactPersonName: stored?.strContactPersonName ?? null,
    majorCustomerContactNumber: stored?.strContactNumber ?? null,
    majorCustomerType: choiceOf(stored?.strCustomerType),
    intAttachmentId: stored?.intAttachmentId ?? 0,
  }),
};

/** The compliance documents. The server keeps no file's name, so a stored one is called `stored`. */
export const SLOTS = [
  { slot: 'nid', add: 'Add NID', stored: 'NID Attachment', id: 'intNidFrontFileId' },
  {
    slot: 'tradeLicense',
    add: 'Add Trade license',
    stored: 'Trade License Attachment',
    id: 'intTradeLicenseFileId',
  },
  { slot: 'tin', add: 'Add TIN', stored: 'TIN Attachment', id: 'intTinFileId' },
  { slot: 'bin', add: 'Add BIN', stored: 'BIN Attachment', id: 'intBinFileId' },
  {
    slot: 'importRegistrationCertificate',
    add: 'Add Import Registration Certificate',
    stored: 'IRC Attachment',
    id: 'intImportRegistrationFileId',
  },
] as const;

/**
 * The routing number is not stored with the branch, so it is put back as the branch's code: branch
 * 8510, Agrabad, gets "085102710". Without a stored branch the result is null, whatever the
 * number.
 */
function branchOf({ intBankBranchId, strBankBranchName, strRoutingNumber }: Header): Branch | null {
  const branch = storedChoice(intBankBranchId, strBankBranchName);
  return branch && { ...branch, code: orText(strRoutingNumber) };
}

/**
 * The keys come from `SLOTS`, so a new slot there widens this type by itself, but its file id
 * still needs a line in the request's header.
 */
type Documents = Record<(typeof SLOTS)[number]['slot'], UploadedFileRecord | null>;

/** Rows, answers and documents are taken from the draft only once it has been sent for approval. */
export function valuesOf(draft: Draft) {
  const { header } = draft;
  const wasSent = isSent(header);

  // An unsent draft gives one blank row, even if it holds stored ones. A sent one gives its own
  // rows: three stored years make three. If it has none, a blank row stands in, except for
  // customers, where the list stays empty.
  function rowsOf<List extends ListName>(list: List) {
    const stored: Draft[List][number][] = wasSent ? draft[list] : [];
    const rows = stored.map((row) => ROW_OF[list](row));
    const mayBeEmpty = wasSent && list === 'majorCustomer';
    return rows.length > 0 || mayBeEmpty ? rows : [ROW_OF[list]()];
  }

  // Pairs of slot and file. An unsent draft and a slot without a stored file both end as null, so
  // the form has one way to say that a paper is missing.
  const documents = SLOTS.map(({ slot, stored, id }) => [
    slot,
    (wasSent && storedFile(header[id], stored)) || null,
  ]);

  // The header's texts are used whether or not the draft was sent, so earlier entries reappear.
  // The two yes-or-no answers need a sent draft, and `isExistingPartner` must be exactly true, so
  // null counts as no.
  return {
    businessUnit: null as Chosen,
    fullNameOfTheCompany: header.strCompanyName,
    officeAddress: header.strOfficeAddress,
    warehouseAddress: header.strWarehouseAddress,
    mobileNumber: header.strMobileNumber,
    emailAddress: header.strEmailAddress,
    webAddress: header.strWebsiteAddress,
    ownershipType: storedChoice(header.intOwnershipTypeId, header.strOwnershipTypeName),
    ownership: rowsOf('ownership'),
    establishmentDate: calendarDay(header.dteDateOfEstablishment),
    businessInvestment: orText(header.numBusinessInvestment),
    totalNumberOfEmployees: orText(header.intTotalEmployee),
    annualTurnOver: rowsOf('annualTurnOver'),
    mainBusinessArea: rowsOf('mainBusinessArea'),
    majorCustomer: rowsOf('majorCustomer'),
    bankName: storedChoice(header.intBankId, header.strBankName),
    bankBranch: branchOf(header),
    bankAccountName: header.strAccountName,
    bankAccountNumber: orText(header.strAccountNumber),
    routingNumber: header.strRoutingNumber,
    swiftCode: header.strSwiftCode,
    documents: Object.fromEntries(documents) as Documents,
    isExistingPartner: wasSent && header.isExistingPartner === true,
    hasReference: wasSent && Boolean(header.intReferenceEmployeeId),
    kyvReferanceEmployeeName: orText(header.strReferenceEmployeeName),
    kyvReferanceEmployeeEnroll: orText(header.intReferenceEmployeeId),
  };
}

/**
 * Taken from what `valuesOf` returns, so a value added there is part of the form's type at once.
 * That is why the empty business unit is cast: otherwise its type would allow nothing but null.
 */
export type CompanyValues = ReturnType<typeof valuesOf>;

/** What is sent: the form's values, and the two marks that depend on lists from the server. */
export type Company = CompanyValues & {
  /**
   * Undefined when no option is marked, either because the partner cleared it or because the list
   * has not come.
   */
  typeOfBusiness: DropDownOption | undefined;
  natureOfBusiness: DropDownOption | undefined;
};

/*
 * Turns the filled form and the stored draft into the body that is sent for approval, and tells
 * beforehand which paper or list is still missing. `faultOf` covers what required fields cannot
 * express, and `approvalRequest` then builds the header and the four lists. Who the partner is
 * comes from the draft, the company's details from the form. Null, the empty text and undefined
 * have different effects: null is sent as null, while a property left undefined vanishes from the
 * JSON.
 */
import type { UploadedFileRecord } from '@/patterns/files/uploadFile';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { wireDay } from '../days';
import { STAGE, type Header } from '../draft';
import type { Company, ListName, Rows } from './values';

/** Businesses that are their owners: they prove themselves by an ID, all others by their BIN. */
const PERSONAL = ['Partnership', 'Single Proprietorship'];

/** Why a form whose required fields are filled cannot be sent yet. */
export function faultOf({ mainBusinessArea, typeOfBusiness, documents }: Company) {
  // Reached when the partner has removed the last row, since the form itself opens with at least
  // one.
  if (mainBusinessArea.length === 0) return 'Please add business area name!';
  // The label is trimmed but must otherwise match exactly: "Partnership " asks for the NID. With
  // no type marked the text is empty, matches neither name, and the BIN is asked for.
  if (PERSONAL.includes(orText(typeOfBusiness?.label).trim())) {
    return documents.nid ? undefined : 'NID is mandatory';
  }
  return documents.bin ? undefined : 'BIN is mandatory';
}

const idOf = (choice: DropDownOption | null) => amountOf(choice?.value);
const fileIdOf = (file: UploadedFileRecord | null) => file?.globalFileUrlId ?? 0;

/** The empty text is 0. What was never entered, or is no number, is null. */
const numberOf = (text: string | null) =>
  text !== null && Number.isFinite(Number(text)) ? Number(text) : null;

/**
 * Adds what all four lists share. A new row goes out with 0 for both ids, a stored one with its
 * own. `key` is not passed on, as it only tells rows apart on the screen. A removed row is simply
 * absent, not sent as inactive.
 */
const listOf = <Row extends Rows[ListName]>(rows: Row[], fieldsOf: (row: Row) => object) =>
  rows.map((row) => ({
    intRowId: row.intRowId,
    intRegistrationId: row.intRegistrationId,
    ...fieldsOf(row),
    isActive: true,
  }));

/**
 * A year chosen as "2023" is sent as the number 2023, and no year as null. An amount of "" becomes
 * 0, while null or "abc" becomes null. A customer without a type has no `strCustomerType` in the
 * JSON at all.
 */
export const approvalRequest = (company: Company, draft: Header) => ({
  header: headerOf(company, draft),
  annualTurnOver: listOf(company.annualTurnOver, ({ year, turnOverAmount }) => ({
    intYear: year && Number(year.value),
    numTaka: numberOf(turnOverAmount),
  })),
  majorCustomer: listOf(company.majorCustomer, (row) => ({
    strCompanyName: row.companyName,
    strContactPersonName: row.contactPersonName,
    strContactNumber: row.majorCustomerContactNumber,
    strCustomerType: row.majorCustomerType?.label,
    intAttachmentId: row.intAttachmentId,
  })),
  mainBusinessArea: listOf(company.mainBusinessArea, (row) => ({ strName: row.businessAreaName })),
  ownership: listOf(company.ownership, (row) => ({
    strName: row.propeietorName,
    strAddress: row.propeietorAddress,
    strMobileNumber: row.propeietorMobileNumber,
  })),
});

/**
 * Every field is named and nothing is spread, so a new form value is not sent until it gets a line
 * here, and the test that counts 57 fields has to change with it. A cleared type of business
 * leaves both its id and its name undefined, so the JSON has neither, whereas a missing business
 * unit or ownership type still sends an empty name. An establishment day of 2015-01-01 goes out as
 * 2015-01-01T00:00:00.000Z.
 */
const headerOf = ({ documents, ...company }: Company, draft: Header) => ({
  intBusinessUnitId: idOf(company.businessUnit),
  strBusinessUnitName: company.businessUnit?.label ?? '',
  intRegistrationId: draft.intRegistrationId,
  intPartnerTypeId: draft.intPartnerTypeId,
  strPartnerTypeName: draft.strPartnerTypeName,
  // The login id, and so never what was typed under "Mobile Number".
  strMobileNumber: draft.strMobileNumber,
  strPassword: draft.strPassword,
  intNidFrontFileId: fileIdOf(documents.nid),
  intNidBackFileId: 0,
  strNidNumber: draft.strNidNumber,
  strPartnerName: draft.strPartnerName ?? '',
  strFatherName: '',
  strMotherName: '',
  dteDateOfBirth: wireDay(draft.dteDateOfBirth),
  intDivisionId: 0,
  strDivisionName: '',
  intImageFileId: 0,
  intTinFileId: fileIdOf(documents.tin),
  strTinNumber: '',
  intBinFileId: fileIdOf(documents.bin),
  strBinNumber: '',
  strCompanyName: company.fullNameOfTheCompany,
  strOfficeAddress: company.officeAddress,
  strWarehouseAddress: company.warehouseAddress,
  strEmailAddress: company.emailAddress,
  strWebsiteAddress: company.webAddress ?? '',
  intTypeOfBusinessId: company.typeOfBusiness?.value,
  strTypeOfBusinessName: company.typeOfBusiness?.label,
  intNatureOfBusinessId: company.natureOfBusiness?.value,
  strNatureOfBusinessName: company.natureOfBusiness?.label,
  dteDateOfEstablishment: wireDay(company.establishmentDate),
  numBusinessInvestment: numberOf(company.businessInvestment),
  intTotalEmployee: amountOf(company.totalNumberOfEmployees),
  intBankId: idOf(company.bankName),
  strBankName: company.bankName?.label,
  intBankBranchId: idOf(company.bankBranch),
  strBankBranchName: company.bankBranch?.label,
  strRoutingNumber: company.routingNumber,
  strSwiftCode: company.swiftCode ?? '',
  strAccountName: company.bankAccountName,
  strAccountNumber: company.bankAccountNumber,
  intImportRegistrationFileId: fileIdOf(documents.importRegistrationCertificate),
  intTradeLicenseFileId: fileIdOf(documents.tradeLicense),
  strTradeLicenseNumber: '',
  isExclusive: false,
  isExistingPartner: company.isExistingPartner,
  intReferenceEmployeeId: company.kyvReferanceEmployeeEnroll || 0,
  strReferenceEmployeeName: company.kyvReferanceEmployeeName,
  // Nobody has approved anything yet, but this is how the server expects the request.
  isApproved: true,
  intApprovaldBy: 0,
  dteApprovalAt: _todayDate(),
  isActive: true,
  dteCreatedAt: draft.dteCreatedAt,
  dteUpdatedAt: _todayDate(),
  intCurrentStageId: STAGE.sentForApproval,
  intOwnershipTypeId: company.ownershipType?.value ?? 0,
  strOwnershipTypeName: company.ownershipType?.label ?? '',
});

/*
 * Holds the choices of the referral form, the shape of its values and the step that turns them
 * into the lead sent to the CRM. A chosen option is kept whole in the form, and `leadOf` takes its
 * label from it. Most of the body is fixed blanks and zeros; the rest comes from the form and the
 * signed-in user.
 */
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';

/** The places in these lists mean nothing to the CRM: it gets the labels. */
const choices = (labels: string[]): DropDownOption[] =>
  labels.map((label, value) => ({ value, label }));

/**
 * Values follow position from 0, so 'Education' is 4 and the first entry is 0; test for a chosen
 * option by the object, not by the truth of its value. Reordering renumbers the options but leaves
 * what is sent unchanged, while rewording a label changes it.
 */
export const industryOptions = choices([
  'Agro based Industry',
  'Archi./Engg./Construction',
  'Automobile/Industrial Machine',
  'Bank/Non-Bank Fin. Institution',
  'Education',
  'Electronics/Consumer Durables',
  'Energy/Power/Fuel',
  'Garments/Textile',
  'Govt./Semi-Govt./Autonomous',
  'Pharmaceuticals',
  'Hospital/ Diagnostic Center',
  'Airline/Travel/Tourism',
  'Manufacturing (Light Industry)',
  'Manufacturing (Heavy Industry)',
  'Hotel/Restaurant',
  'Information Technology (IT)',
  'Logistics/Transportation',
  'Entertainment/Recreation',
  'Media/Advertising/Event Mgt.',
  'NGO/Development',
  'Real Estate/Development',
  'Wholesale/Retail/Export-Import',
  'Telecommunication',
  'Food & Beverage Industry',
  'Security Service',
  'Fire, Safety & Protection',
  'E-Commerce/F-Commerce',
  'Others',
]);

/**
 * The label itself is sent as `tentativeBudget`, commas and all, so these are texts and not
 * figures to calculate with. The grouping is by lakh: 2,00,000 is two hundred thousand.
 */
export const budgetBandOptions = choices([
  'Below 50,000',
  '50,000 - 2,00,000',
  '2,00,000 - 5,00,000',
  '5,00,000 - 10,00,000',
  '10,00,000 - 20,00,000',
  'Above 20,00,000+',
]);

/**
 * All keys are optional because the form starts empty, and the two choices can also be null. The
 * counts are texts here and become numbers in `leadOf`.
 */
export type LeadValues = {
  companyName?: string;
  industry?: DropDownOption | null;
  noOFemployee?: string;
  noBranch?: string;
  address?: string;
  tentiativeBudget?: DropDownOption | null;
  describeFunctionalities?: string;
  contactPersonName?: string;
  mobileNo?: string;
  email?: string;
  softwareUsing?: string;
  challenges?: string;
};

/** A text that is no number travels as null. */
const count = (text = '') => (Number.isFinite(Number(text)) ? Number(text) : null);

/**
 * Pure apart from the date, and does no checking of its own: required fields are the form's
 * business. The counts show how input converts: '12' becomes 12, a missing or empty text becomes 0
 * because Number('') is 0, and '12a' becomes null. The company name is sent twice, as `leadName`
 * and as `crmaccountName`.
 */
export function leadOf(values: LeadValues, user: UserInfo) {
  // Taken once so that the four date fields of a lead agree even if midnight passes meanwhile.
  const today = _todayDate();
  return {
    sl: 0,
    leadId: 0,
    quillmoranEmpId: user.intEmployeeId,
    accountId: user.intAccountId,
    businessUnitId: user.intBusinessUnitId,
    leadName: values.companyName ?? '',
    designation: '',
    phone: values.mobileNo ?? '',
    email: values.email ?? '',
    crmaccountId: 0,
    crmaccountName: values.companyName,
    accountOwnerId: 0,
    accountOwnerName: '',
    productId: 0,
    productName: '',
    address: values.address ?? '',
    city: '',
    stateOrProvince: '',
    zipOrPostalCode: '',
    countryId: 0,
    countryName: '',
    sourceId: 0,
    sourceName: '',
    remarks: values.describeFunctionalities,
    leadStageId: 0,
    leadStageName: '',
    isRejected: true, // every new lead comes so, together with `isNewLead`
    rejectedType: '',
    rejectedBy: '',
    rejectedRemarks: '',
    rejectedDateTime: today,
    isActive: true,
    isNewLead: true,
    serverDateTime: today,
    createdAt: today,
    updatedAt: today,
    createdBy: 0,
    updatedBy: 0,
    createdByName: '',
    updatedByName: '',
    lastAction: '',
    leadReferenceId: 0,
    leadReferenceName: '',
    isCreateAccount: true,
    industryId: 0,
    industryName: values.industry?.label,
    qualityId: 0,
    qualityName: '',
    attachment: '',
    intAdvertiseId: 0,
    strAdvertiseNumber: '',
    noOfBranch: count(values.noBranch),
    noOfEmp: count(values.noOFemployee),
    tentativeBudget: values.tentiativeBudget?.label,
    contactPerson: values.contactPersonName,
    currentSoftware: values.softwareUsing ?? '',
    currentIssues: values.challenges ?? '',
    quillmoranEmpName: user.strDisplayName ?? '',
  };
}

import { erpQuillmoranURL, erpUlvoURL, ocrURL } from '@/config';
import { asRecord, asText, type Id, type ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import { operation, type Operation } from '@/network/operation';
import { uploadFileAs } from '@/patterns/files/uploadFile';
import type { DropDownOption } from '@/ui/fields/options';
import {
  partner,
  readDraft,
  saveDraft,
  STRANGER,
  type Header,
  type PartnerRegistrationRecord,
} from './draft';

// No call here is the signed-in user's. The partner's token goes to the server that issued it and to
// the ERP, never to the card reader. It is read as each call leaves, so a sign-out ends it.

const asPartner =
  <Args extends unknown[], T>(call: Operation<Args, T>) =>
  async (...args: Args) =>
    call.as(await partnerWithToken())(...args);

let askingForToken: Promise<void> | undefined;

/**
 * A registration goes on when its token call has failed. The next call that needs the token asks
 * again, or the company form could be filled in but never sent.
 */
async function partnerWithToken() {
  const { token, header } = readDraft();
  if (!token && header.intRegistrationId !== null) {
    await (askingForToken ??= askForToken(header).finally(() => (askingForToken = undefined)));
  }
  // Whoever has signed in meanwhile lends no token to this call.
  return readDraft().header.intRegistrationId === header.intRegistrationId ? partner() : STRANGER;
}

async function askForToken({ intRegistrationId, strMobileNumber, strPassword }: Header) {
  const login = { id: strMobileNumber, password: strPassword };
  const tokens = tokensOf(await loginPartner(login));
  const draft = readDraft();
  const isSamePartner = draft.header.intRegistrationId === intRegistrationId;
  if (tokens.token && isSamePartner) saveDraft({ ...draft, ...tokens });
}

export type PartnerSignUpRequest = {
  strMobileNumber: string | null;
  strPassword: string;
  intPartnerTypeId: number | undefined;
  strPartnerTypeName: string | undefined;
  strMobileCountryCode: string | null;
  strLoginEmail: string | null;
};

export const registerPartner = operation<[PartnerSignUpRequest], ServerReply>({
  post: apiEndpoints.PartnerRegistration,
  body: (request) => request,
}).as(STRANGER);

/** `id` is the mail address or the mobile number under which the partner signed up. */
export type Login = { id: string | null; password: string | null };

type PartnerStatusCheckRequest = {
  strMobileNumber: Login['id'];
  strPassword: Login['password'];
  intPartnerTypeId: 0;
  strPartnerTypeName: '';
};

export const checkStatus = operation<[Login], PartnerRegistrationRecord>({
  post: apiEndpoints.PartnerRegistrationStatusCheck,
  body: ({ id, password }): PartnerStatusCheckRequest => ({
    strMobileNumber: id,
    strPassword: password,
    intPartnerTypeId: 0,
    strPartnerTypeName: '',
  }),
}).as(STRANGER);

type PartnerLoginRequest = { strLoginId: Login['id']; strPassword: Login['password'] };
type PartnerLoginReply = { token?: string; refreshToken?: string };

export const loginPartner = operation<[Login], PartnerLoginReply>({
  post: apiEndpoints.LoginForPartnerRegistration,
  body: ({ id, password }): PartnerLoginRequest => ({ strLoginId: id, strPassword: password }),
}).as(STRANGER);

export function tokensOf(answer: unknown) {
  const reply = asRecord<PartnerLoginReply>(answer);
  return { token: asText(reply?.token), refreshToken: asText(reply?.refreshToken) };
}

type Update = { header: object } & Record<
  Exclude<keyof PartnerRegistrationRecord, 'header'>,
  object[]
>;

export const updateRegistration = asPartner(
  operation<[Update], ServerReply>({
    post: apiEndpoints.PartnerRegistrationUpdate,
    body: (update) => update,
  }),
);

export type NidOcrResult = Partial<Record<'ID' | 'Name' | 'DateOfBirth', unknown>>;

export const readNid = operation<[photo: MediaFile], NidOcrResult>({
  at: ocrURL,
  post: '/nid_ocr',
  file: (photo) => photo,
  filePart: 'file',
}).as(STRANGER);

type DdlType = 'MajorCustomerType' | 'TypeOfBusiness' | 'NatureOfBusiness' | 'OwnershipType';

export const getRegistrationDDL = asPartner(
  operation<[ddlType: DdlType, ddlFor?: 'Supplier' | 'Customer'], DropDownOption[]>({
    get: apiEndpoints.PartnerRegistrationDDL,
    query: (ddlType, ddlFor) => ({ ddlType, ddlFor: ddlFor ?? 'All' }),
  }),
);

export const getBusinessUnitDDL = asPartner(
  operation<[], DropDownOption[]>({
    at: erpUlvoURL,
    get: apiEndpoints.GetBusinessUnitDDL,
    query: () => ({ AccountId: 1, BusinessUnitId: 0 }),
  }),
);

export const getBankDDL = asPartner(
  operation<[searchText: string], DropDownOption[]>({
    at: erpQuillmoranURL,
    get: apiEndpoints.GETBankDDl,
    query: (SearchTxt) => ({ SearchTxt }),
    failed: 'empty list',
  }),
);

/** `code` is the routing number. */
export type Branch = DropDownOption<{ code?: string }>;

export const getBankBranchDDL = asPartner(
  operation<[bank: Id, country: Id, searchText: string], Branch[]>({
    at: erpQuillmoranURL,
    get: apiEndpoints.GETBankBranchDDl,
    query: (BankId, CountryId, SearchTxt) => ({ BankId, CountryId, SearchTxt }),
    failed: 'empty list',
  }),
);

/** A partner has no employee number: the server files these papers under one fixed creator. */
const CREATOR = { intAccountId: 1, intBusinessUnitId: 184, intEmployeeId: 509684 };
const TAG = { tableReferrence: 'tblPartnerRegistration', documentTypeId: 13 };

export const uploadPaper = async (file: MediaFile) =>
  uploadFileAs(await partnerWithToken(), CREATOR, TAG, file);

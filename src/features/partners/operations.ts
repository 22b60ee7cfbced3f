import { erpQuillmoranURL, erpUlvoURL, ocrURL } from '@/config';
import { asRecord, asText, isNotAllowed, type Id, type ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import type { Sender } from '@/network/defaults';
import { operation, type Operation } from '@/network/operation';
import { fileIn, uploadOperation } from '@/patterns/files/uploadFile';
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

/**
 * A call with the partner's token. If that is refused, the call goes out once more with a new one, or
 * the company form could be filled in but never sent. That is safe also where it acts: the server did
 * nothing.
 */
function asPartner<Args extends unknown[], T>(call: Operation<Args, T>) {
  /** A new token that was refused all the same: here, another one would not help. */
  let vain: Sender['token'];

  return async (...args: Args) => {
    const { header } = readDraft();
    const first = await senderOf(header);
    const answer = await call.as(first)(...args);
    if (!isNotAllowed(answer) || !first.token || first.token === vain) return answer;

    const next = await senderOf(header, first.token);
    if (!next.token || next.token === first.token) return answer;
    const second = await call.as(next)(...args);
    if (isNotAllowed(second)) vain = next.token;
    return second;
  };
}

let askingForToken: Promise<void> | undefined;

/** A registration goes on when its token call has failed. The next call that needs it asks again. */
async function senderOf(partnerThen: Header, refused?: string) {
  const { intRegistrationId } = partnerThen;
  const isStillHere = () => readDraft().header.intRegistrationId === intRegistrationId;
  const { token } = readDraft();
  if (intRegistrationId !== null && isStillHere() && (!token || token === refused)) {
    askingForToken ??= askForToken(partnerThen).finally(() => (askingForToken = undefined));
    await askingForToken;
  }
  // Whoever has signed in meanwhile lends no token to this call.
  return isStillHere() ? partner() : STRANGER;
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
  }),
);

/** `code` is the routing number. */
export type Branch = DropDownOption<{ code?: string }>;

export const getBankBranchDDL = asPartner(
  operation<[bank: Id, country: Id, searchText: string], Branch[]>({
    at: erpQuillmoranURL,
    get: apiEndpoints.GETBankBranchDDl,
    query: (BankId, CountryId, SearchTxt) => ({ BankId, CountryId, SearchTxt }),
  }),
);

/** A partner has no employee number: the server files these papers under one fixed creator. */
const CREATOR = { intAccountId: 1, intBusinessUnitId: 184, intEmployeeId: 509684 };
const TAG = { tableReferrence: 'tblPartnerRegistration', documentTypeId: 13 };

const upload = asPartner(uploadOperation);

export const uploadPaper = async (file: MediaFile) => fileIn(await upload(CREATOR, TAG, file));

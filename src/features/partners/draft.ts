import { getSnapshot, type SnapshotOut } from 'mobx-state-tree';
import { kyvURL } from '@/config';
import type { Sender } from '@/network/defaults';
import { forgetFiles } from '@/session/signOut';
import { fit } from '@/store/models/fields';
import { CustomerRegInfoStore } from '@/store/models/partnerRegistration';
import { rootStore } from '@/store/RootStore';
import { saveNow } from '@/store/snapshot';

// The draft holds the partner's password and token. It lives in the encrypted store, and nowhere else.

type Stored = SnapshotOut<typeof CustomerRegInfoStore>;
export type Header = NonNullable<Stored['header']>;
export type Draft = Omit<Stored, 'header'> & { header: Header };

/** A registration as the server holds it: the draft without its tokens. */
export type PartnerRegistrationRecord = Omit<Stored, 'token' | 'refreshToken'>;

/** Any other stage, or none, is that of somebody who has only signed up. */
export const STAGE = { identified: 2, sentForApproval: 3 } as const;

const NO_DRAFT = fit(CustomerRegInfoStore, { header: {} });

/** The draft as it is now. Without one, every field is null. */
export function readDraft(): Draft {
  const kept = rootStore.customerRegInfo;
  const draft = kept ? getSnapshot<Stored>(kept) : NO_DRAFT;
  return { ...draft, header: draft.header ?? NO_DRAFT.header! };
}

export const isSent = ({ intCurrentStageId }: Pick<Header, 'intCurrentStageId'>) =>
  intCurrentStageId === STAGE.sentForApproval;

/** Replaces the whole draft. Android may end the app behind the camera, so it is written at once. */
export function saveDraft(draft: Parameters<typeof rootStore.customerRegInfoSave>[0]) {
  rootStore.customerRegInfoSave(draft);
  saveNow();
}

/** A partner is never the signed-in user: calls go `.as` one of these two. */
export const STRANGER: Sender = { strUrl: kyvURL };
export const partner = (): Sender => ({ ...STRANGER, token: readDraft().token });

type LoginPart = 'intPartnerTypeId' | 'strPartnerTypeName' | 'strMobileNumber' | 'strPassword';

/** Keeps only what the next status check needs. */
export function keepLogin(header: Partial<Pick<Header, LoginPart>>) {
  const { intPartnerTypeId, strPartnerTypeName, strMobileNumber, strPassword } = header;
  saveDraft({
    header: {
      intPartnerTypeId,
      strPartnerTypeName,
      strMobileNumber,
      strPassword,
      intReferenceEmployeeId: 0,
    },
    annualTurnOver: [{}],
    majorCustomer: [{}],
    mainBusinessArea: [{ intRowId: 1 }],
  });
}

export function signOutPartner() {
  keepLogin(readDraft().header);
  void forgetFiles();
}

import { editionOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';

const valuesOf = (user: UserInfo) => ({
  applicationStatus: 'Pending',
  isAdmin: user.isOfficeAdmin,
  isSupOrLineManager: user.isSupNLMORManagement,
  approverId: user.intEmployeeId,
  accountId: user.intAccountId,
  businessUnitId: user.intBusinessUnitId,
  workplaceGroupId: user.intWorkplaceGroupId,
  workplaceId: user.intWorkplaceId,
  departmentId: 0,
  designationId: 0,
  applicantId: 0,
  leaveTypeId: 0,
  intId: 0,
  fromDate: '',
  toDate: '',
});

/** The body of a list's request. Each kind sends its own choice of these fields. */
export type ApprovalLandingFilter = Partial<ReturnType<typeof valuesOf>>;

type Field = keyof ApprovalLandingFilter;

type Choice = {
  /** In the order in which they are sent. */
  fields: Field[];
  /** Sent as 0, in place of the user's. */
  zero?: Field[];
  /** On the shared root these are the user's after all; those not among `fields` come last. */
  shared?: Field[];
};

export const landingFilter =
  ({ fields, zero = [], shared = [] }: Choice) =>
  (user: UserInfo): ApprovalLandingFilter => {
    const values = valuesOf(user);
    return Object.fromEntries([
      ...fields.map((field) => [field, zero.includes(field) ? 0 : values[field]]),
      ...(editionOf(user) === 'shared' ? shared : []).map((field) => [field, values[field]]),
    ]);
  };

/** The fields of both kinds of adjustment. */
// oxfmt-ignore
export const ADJUSTMENT_FIELDS: Field[] = [
  'applicationStatus', 'isAdmin', 'isSupOrLineManager', 'approverId', 'workplaceId', 'businessUnitId',
  'workplaceGroupId', 'departmentId', 'designationId', 'applicantId', 'accountId', 'intId',
];

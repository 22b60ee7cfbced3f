import { editionOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';

const valuesOf = (user: UserInfo) => ({
  applicationStatus: 'Pending',
  isAdmin: user.isOfficeAdmin,
  isSupOrLineManager: user.isSupNLMORManagement,
  isSupervisor: false,
  isLineManager: false,
  isUserGroup: false,
  approverId: user.intEmployeeId,
  accountId: user.intAccountId,
  businessUnitId: user.intBusinessUnitId,
  BusinessUnitId: user.intBusinessUnitId,
  busineessUnit: user.intBusinessUnitId,
  workplaceGroupId: user.intWorkplaceGroupId,
  workplaceId: user.intWorkplaceId,
  departmentId: 0,
  designationId: 0,
  applicantId: 0,
  leaveTypeId: 0,
  intId: 0 as number | null,
  fromDate: '',
  toDate: '',
});

/** The body of a list's request. Each kind sends its own choice of these fields. */
type ApprovalLandingFilter = Partial<ReturnType<typeof valuesOf>>;

type Field = keyof ApprovalLandingFilter;

type Choice = {
  /** In the order in which they are sent. */
  fields: Field[];
  /** Sent as 0, in place of the user's. */
  zero?: Field[];
  /** On the shared root these are the user's after all; those not among `fields` come last. */
  shared?: Field[];
  /** Values of the kind's own, in place of the usual ones. */
  own?: (user: UserInfo) => ApprovalLandingFilter;
};

export const landingFilter =
  ({ fields, zero = [], shared = [], own }: Choice) =>
  (user: UserInfo): ApprovalLandingFilter => {
    const values = { ...valuesOf(user), ...own?.(user) };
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

/** The fields with which the four kinds of attendance and place begin. */
// oxfmt-ignore
export const APPROVER_FIELDS: Field[] = [
  'applicationStatus', 'isAdmin', 'isSupOrLineManager', 'isSupervisor', 'isLineManager', 'isUserGroup',
  'approverId',
];

/** All that three of them have in common. */
// oxfmt-ignore
export const PRESENCE_FIELDS: Field[] = [
  ...APPROVER_FIELDS, 'workplaceGroupId', 'departmentId', 'designationId', 'applicantId', 'accountId',
  'intId',
];

/** These four name the approver a second time. */
export const approverAsId = (user: UserInfo) => ({ intId: user.intEmployeeId });

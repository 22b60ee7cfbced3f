import type { Answer } from '@/network/answers';
import type { Creator } from '@/patterns/files/uploadFile';
import { asTexts, whenRefused } from '@/patterns/position/position';
import type { Here, Whereabouts } from '@/patterns/position/useWhereabouts';
import { device } from '@/platform/device';
import type { Subject } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import { showToast } from '@/ui/toast';
import { marketAttendancePunchList, remoteAttendancePunchList } from './operations';
import type { RemoteAttendancePunch, RemoteAttendancePunchListRow } from './operations';
import type { RemoteAttendanceSetupConfig } from './operations';

/** Whose punches they are. */
type Puncher = Pick<Subject, 'employeeId' | 'accountId' | 'unitId'>;

/** All that is known as a request is built. */
export type Moment = Whereabouts & { who: Puncher; setup: RemoteAttendanceSetupConfig | undefined };

/** What a market visit adds to a punch. */
export type Visit = Pick<
  RemoteAttendancePunch,
  'visitingCompany' | 'visitingCompanyId' | 'remarks'
>;

/** All that sets the two ways of punching apart. `usePunch` is their one flow. */
export type Twin = {
  isMarket: boolean;
  whoOf: (subject: Subject, user: UserInfo) => Puncher;
  /** In whose name the photo is uploaded. */
  creatorOf: (subject: Subject, user: UserInfo) => Creator;
  list: (who: Puncher) => Promise<Answer<RemoteAttendancePunchListRow[]>>;
  /** Why no punch can be made here and now, if there is a reason. */
  lackOf: (moment: Moment) => string | undefined;
  punch: (moment: Moment, photoId: number, visit?: Visit) => RemoteAttendancePunch;
  /** The status query on opening, and the one after a punch. */
  query: (moment: Moment) => RemoteAttendancePunch;
  queryAfter: (punch: RemoteAttendancePunch, moment: Moment) => RemoteAttendancePunch;
  /** A refused status query is a toast, and not silence. */
  tellsRefusedQuery?: boolean;
  /** After a press without the permission. */
  sayNotAllowed: (here: Here) => void;
};

const phoneOf = ({ setup }: Moment) =>
  setup?.isDeviceRegNeed
    ? { deviceId: device.id, deviceName: device.name }
    : { deviceId: '', deviceName: '' };

const idsOf = ({ who }: Moment) => ({ accountId: who.accountId, employeeId: who.employeeId });

const punchOf = (moment: Moment, realTimeImageId: number) => ({
  partId: 2 as const,
  ...idsOf(moment),
  ...asTexts(moment.position),
  realTimeImageId,
  ...phoneOf(moment),
});

const queryOf = (moment: Moment) => ({
  partId: 1 as const,
  ...idsOf(moment),
  ...asTexts(undefined),
  realTimeImageId: 0,
});

const NO_POSITION = 'Check GPS';
const NO_ADDRESS = 'The address of this place was not found. Nothing was recorded.';

export const remote: Twin = {
  isMarket: false,
  whoOf: ({ employeeId }, user) => ({
    employeeId,
    accountId: user.intAccountId,
    unitId: user.intBusinessUnitId,
  }),
  creatorOf: (_, user) => user,
  list: ({ employeeId, unitId }) => remoteAttendancePunchList(employeeId, unitId),
  // With a photo a punch may go without coordinates.
  lackOf: ({ position, setup }) =>
    position || setup?.isRealTimeImageNeed ? undefined : NO_POSITION,
  punch: (moment, photoId) => ({
    ...punchOf(moment, photoId),
    visitingLocation: moment.address,
    isMarket: false,
  }),
  query: (moment) => ({
    ...queryOf(moment),
    ...phoneOf(moment),
    visitingLocation: moment.address,
    isMarket: false,
  }),
  queryAfter: (punch, moment) =>
    punch.realTimeImageId > 0 ? { ...queryOf(moment), isMarket: false } : remote.query(moment),
  sayNotAllowed: () =>
    void whenRefused('Turn on locaiton.').then((said) => showToast(said, 'error')),
};

export const market: Twin = {
  isMarket: true,
  whoOf: ({ employeeId, accountId }, user) => ({
    employeeId,
    accountId,
    unitId: user.intBusinessUnitId,
  }),
  creatorOf: ({ employeeId, accountId }, user) => ({
    intEmployeeId: employeeId,
    intAccountId: accountId,
    intBusinessUnitId: user.intBusinessUnitId,
  }),
  list: ({ employeeId }) => marketAttendancePunchList(employeeId),
  // The form has checked the address on show, which a renewed reading may have replaced.
  lackOf: ({ position, address }) => (position ? (address ? undefined : NO_ADDRESS) : NO_POSITION),
  punch: (moment, photoId, visit) => ({
    ...punchOf(moment, photoId),
    isMarket: true,
    visitingCompany: visit?.visitingCompany,
    visitingCompanyId: visit?.visitingCompanyId,
    visitingLocation: moment.address,
    remarks: visit?.remarks,
  }),
  query: (moment) => ({
    partId: 1,
    ...idsOf(moment),
    ...(moment.position && asTexts(moment.position)),
    realTimeImageId: 0,
    ...phoneOf(moment),
    isMarket: true,
    visitingCompany: '',
    visitingLocation: '',
    remarks: '',
  }),
  queryAfter: (punch) => ({ ...punch, partId: 1 }),
  tellsRefusedQuery: true,
  sayNotAllowed: (here) => here.refused(),
};

import type { Answer } from '@/network/answers';
import type { Creator } from '@/patterns/files/uploadFile';
import { asTexts } from '@/patterns/position/position';
import type { Here, Whereabouts } from '@/patterns/position/useWhereabouts';
import { device } from '@/platform/device';
import type { Subject } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import { showToast } from '@/ui/toast';
import { marketAttendancePunchList, remoteAttendancePunchList } from './operations';
import type { RemoteAttendancePunch, RemoteAttendancePunchListRow } from './operations';
import type { RemoteAttendanceSetupConfig } from './operations';

/** Whose punches they are. */
export type Puncher = Pick<Subject, 'employeeId' | 'accountId' | 'unitId'>;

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

export const punchOf = (
  { isMarket }: Twin,
  moment: Moment,
  realTimeImageId: number,
  visit?: Visit,
): RemoteAttendancePunch => ({
  partId: 2,
  ...idsOf(moment),
  ...asTexts(moment.position),
  realTimeImageId,
  ...phoneOf(moment),
  visitingLocation: moment.address,
  isMarket,
  ...visit,
});

const shortQuery = (moment: Moment): RemoteAttendancePunch => ({
  partId: 1,
  ...idsOf(moment),
  ...asTexts(undefined),
  realTimeImageId: 0,
  isMarket: false,
});

export const remote: Twin = {
  isMarket: false,
  whoOf: ({ employeeId }, user) => ({
    employeeId,
    accountId: user.intAccountId,
    unitId: user.intBusinessUnitId,
  }),
  creatorOf: (_, user) => user,
  list: ({ employeeId, unitId }) => remoteAttendancePunchList(employeeId, unitId),
  query: (moment) => ({
    ...shortQuery(moment),
    ...phoneOf(moment),
    visitingLocation: moment.address,
  }),
  queryAfter: (punch, moment) => (punch.realTimeImageId > 0 ? shortQuery : remote.query)(moment),
  sayNotAllowed: () => showToast('Turn on locaiton.', 'error'),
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

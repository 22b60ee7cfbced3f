/*
 * Records attendance punches and reads them back, for two kinds that share the code here. When a
 * punch is recorded or asked about, the kind follows from the isMarket flag; in the lists and
 * inboxes it is fixed by the table name or the registration. Whether somebody is in comes from the
 * world and not from the client: it is asked before a punch to announce the next one, and after it
 * to word the answer.
 */
import { done, option } from '../../core/answers';
import { by } from '../../core/operations';
import { CUSTOMERS, isCheckedIn, punch, punchesOn, setupOf } from '../../world/attendance/punches';
import type { PunchKind } from '../../world/attendance/punches';
import type { Application } from '../../world/hr/applications';
import { employmentOf } from '../../world/hr/headcount';
import { cardOf, recordOf } from '../../world/hr/news';
import { person } from '../../world/people';
import { midnight, today } from '../../world/time';
import type { World } from '../../world/world';
import { inbox } from '../hr/approvals';
import { unlessRefused, type Call, type Subject } from '../subject';
import { pointIn, stored } from './points';

const kindIn = ({ body }: Call) => (body.flag('isMarket') ? 'market visit' : 'remote attendance');

const isIn = (call: Call) => isCheckedIn(call.world, kindIn(call), call.body.int('employeeId'));

function record(call: Call) {
  const { world, me, body } = call;
  punch(world, me, kindIn(call), {
    employee: body.int('employeeId'),
    point: pointIn(body),
    address: body.text('visitingLocation'),
    photo: body.int('realTimeImageId'),
    phone: body.text('deviceId'),
    company: body.text('visitingCompany'),
    remarks: body.text('remarks'),
  });
  // Asked after the punch, so the message tells the state that the punch left behind.
  return done(isIn(call) ? 'Checked in.' : 'Checked out.');
}

const listOf =
  (kind: PunchKind) =>
  ({ world, query }: Call) => {
    const day = query.day('ApplicationDate') ?? today(world);
    // The direction comes from the position: index 0 is a check-in, 1 a check-out, 2 a check-in
    // again. That holds as long as punchesOn gives one person's whole day in order of time.
    return punchesOn(world, kind, query.int('intId'), day).map((one, at) => ({
      CheckInOut: at % 2 === 0 ? 'Check in' : 'Check out',
      tmAttendanceTime: one.at.slice(11),
      dteAttendanceDate: midnight(day),
      strAddress: one.address,
      intRealTimeImage: one.photo ?? 0,
      ...stored(one.point),
      ...(one.company && { strVisitingCompany: one.company, strVisitingLocation: one.address }),
    }));
  };

/**
 * The place is that of the first punch, or two empty texts without one. Cutting 11 characters
 * drops the date and the T, so '2026-01-01T00:30:00' leaves '00:30:00'.
 */
const row = (world: World, day: Application<PunchKind>) => ({
  ...cardOf(world, day),
  employmentType: employmentOf(world, person(world, day.employee)),
  application: {
    ...recordOf(world, day),
    intRemoteAttendanceId: day.id,
    dteAttendanceDate: midnight(day.from),
    dteAttendanceTime: day.at.slice(11),
    ...stored(day.facts.punches[0]?.point),
  },
});

export const punches: Subject = {
  'POST /TimeSheet/RemoteAttendance': by<Call>('partId', {
    // "AO": the next punch is a check-out.
    1: (call) => done(isIn(call) ? 'AO' : 'AI'),
    2: (call) => unlessRefused(() => record(call)),
  }),
  'GET /TimeSheet/GetMarketVisitingCompanyList': () => CUSTOMERS.map(option),
  'GET /Employee/QuillmoranAllLanding': by<Call>('TableName', {
    RemoteAttendancePunchList: listOf('remote attendance'),
    MarketAttendancePunchList: listOf('market visit'),
    // A unit without a setup gets an empty list and not an error; otherwise the list holds one
    // row.
    RemoteAttendanceSetupConfigByAccountId({ world, query }) {
      const setup = setupOf(world, query.int('BusinessUnitId'));
      if (!setup) return [];
      return [{ isRealTimeImageNeed: setup.needsPhoto, isDeviceRegNeed: setup.needsPhone }];
    },
  }),
  ...inbox('remote attendance', {
    list: 'RemoteAttendanceLanding',
    decision: 'RemoteAttendanceApproval',
    row,
  }),
  ...inbox('market visit', {
    list: 'MarketAttendanceLanding',
    decision: 'MarketAttendanceApproval',
    row,
  }),
};

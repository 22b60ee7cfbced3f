/*
 * Checks, for six kinds of application, what they send in the different editions. `requestsOf`
 * wraps a kind in functions that either run a read against the sandbox and return what arrived
 * there, or build a body without sending it. Each case pairs such a function with its expectation,
 * and one test compares the two as JSON text. The expectations build on one another by spreading,
 * so changing a shared one affects several cases.
 */
import { sandbox } from '@testing/sandbox';
import type { FieldValues } from 'react-hook-form';
import { commonURL, kyvURL, zubURL } from '@/config';
import {
  bodyOf,
  formFilingOf,
  settingOf,
  type ApplicationKind,
} from '@/patterns/applications/kind';
import { clock } from '@/platform/clock';
import type { Edition } from '@/session/edition';
import type { EmployeeActingData } from '@/session/subject';
import { nobody } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import { pickedDay } from '@/ui/format/dates';
import { adjustment } from './adjustment/adjustment';
import { iou } from './iou/iou';
import { leave } from './leave/leave';
import { loan } from './loan/loan';
import { movement } from './movement/movement';
import { overtime } from './overtime/overtime';

// No two ids are alike, so that each field shows whose it took: the user's are below 10.
const ids = {
  intEmployeeId: 1,
  intAccountId: 2,
  intBusinessUnitId: 3,
  originalWorkplaceGroupId: 4,
  intWorkplaceGroupId: 104, // only looked at, in the directory
  intWorkplaceId: 5,
};
/**
 * The employee acted for, with ids from 11 up. Account and unit occur twice with different values,
 * so a request shows its source: account 12 is the profile's and 22 the bank's, unit 13 is the
 * outer one and 23 the profile's.
 */
const member: EmployeeActingData = {
  EmployeeId: 11,
  intBusinessUnitId: 13,
  profileData: {
    employeeProfileLandingView: {
      intAccountId: 12,
      intBusinessUnitId: 23,
      intWorkplaceGroupId: 14,
    },
    empEmployeeBankDetail: { intAccountId: 22 },
  },
};
/**
 * The edition is not handed to `settingOf`; it follows from the address in `strUrl`. `other` needs
 * one that differs from the three configured roots.
 */
const roots = { client: kyvURL, shared: commonURL, zub: zubURL, other: 'https://hr.example' };

// Six hours later it is the next year.
const NOW = new Date(2026, 11, 31, 19, 5);
// Phone and server disagree about the year: the phone has 31 December 2026, 19:05, the server 1
// January 2027, 1:05. An expected 2026 or 2027 thus shows whose clock was read. Months count from
// 0 in `Date`.
beforeEach(() => {
  jest.spyOn(clock, 'now').mockReturnValue(NOW);
  jest.spyOn(clock, 'moment').mockReturnValue(NOW);
  jest.spyOn(clock, 'serverNow').mockReturnValue(new Date(2027, 0, 1, 1, 5));
});

/** The requests of one kind, as JSON or query text: the order of the fields counts. */
function requestsOf<Row, Values extends FieldValues>(kind: ApplicationKind<Row, Values>) {
  // Without `acting` the user is the subject. `ids` has to follow `nobody`, whose own values would
  // otherwise win.
  const setting = (on: Edition, acting?: EmployeeActingData) =>
    settingOf(kind.take, acting, { ...nobody, ...ids, strUrl: roots[on] });

  // Returns the posted body as it is, or else the query as plain text: pairs joined in the order
  // they were given, without URL encoding.
  async function asked(ask: () => Promise<unknown> | undefined) {
    rootStore.userInfoSave(sandbox.userRecord('rahim'));
    // Queued before the read starts, so that it finds an answer waiting.
    sandbox.next({ path: '/', do: 'answer', answer: [] });
    // `ask` may give undefined, as it does for a kind without `types`; awaiting that is harmless.
    await ask();
    // Looks at the first request received. If there was none, the default `{}` leads to an empty
    // text instead of a TypeError.
    const [{ query, body } = {}] = sandbox.received();
    return (
      body ??
      Object.entries(query ?? {})
        .map((pair) => pair.join('='))
        .join('&')
    );
  }

  // These return functions, not results, because the table of cases is built while the module
  // loads, before `beforeEach` has set the clock. The call itself happens inside the test.
  return {
    list: (on: Edition, acting?: EmployeeActingData) => () =>
      asked(() => kind.list.load(setting(on, acting))),
    types: (on: Edition, acting?: EmployeeActingData) => () =>
      asked(() => kind.form.types?.(setting(on, acting))),
    // Follows the path of the form: the filing is made from setting and row, the row is turned
    // into values, and the entries are laid over them. An empty `entered` therefore stands for a
    // form saved untouched.
    save: (on: Edition, row: Row, entered: Partial<Values>, acting?: EmployeeActingData) => () => {
      const filing = formFilingOf(kind, { ...setting(on, acting), row });
      // `entered` comes last so that it replaces what the row supplied.
      const values = { ...kind.form.values(filing), ...entered };
      // The document already stored with the row is passed on; 0 stands for none, also for kinds
      // without documents.
      const fileId = kind.form.document?.of?.(row) ?? 0;
      return bodyOf(kind.form.bodies, { ...filing, values, fileId });
    },
    // Works from the setting and the row alone, with nothing from the form. A kind that cannot be
    // withdrawn gives undefined.
    withdraw: (on: Edition, row: Row, acting?: EmployeeActingData) => () =>
      kind.details.withdraw &&
      bodyOf(kind.details.withdraw.bodies, { ...setting(on, acting), row }),
  };
}

/**
 * Wrapping each kind separately keeps its own row and value types, so a misspelt field in a case
 * fails to compile.
 */
const of = {
  leave: requestsOf(leave),
  adjustment: requestsOf(adjustment),
  movement: requestsOf(movement),
  overtime: requestsOf(overtime),
  iou: requestsOf(iou),
  loan: requestsOf(loan),
};

/**
 * The label may stay empty where the body takes the value; the adjustment needs it, since its
 * `requestStatus` is the text `Present`.
 */
const option = (value: number, label = '') => ({ value, label });
const [FROM, TO] = ['2026-03-05', '2026-03-07'];
/**
 * What the date fields hold after a pick.
 */
const picked = { fromDate: pickedDay(FROM), toDate: pickedDay(TO) };
/**
 * The JSON text of a picked day, midnight in UTC. Finding it in a body means that the date was
 * passed on uncut.
 */
const [PICKED_FROM, PICKED_TO] = [`${FROM}T00:00:00.000Z`, `${TO}T00:00:00.000Z`];
/**
 * The server's notation, without a zone. Finding it in a body means that the row's text was
 * repeated unchanged.
 */
const [STORED_FROM, STORED_TO] = [`${FROM}T00:00:00`, `${TO}T00:00:00`];
/**
 * Serves leave and movement alike.
 */
const wished = { reportType: option(40), ...picked, location: 'Sylhet', reason: 'Why' };

/**
 * Carries no employee, account or unit, so the ids come from the setting; the case about the row's
 * own ids adds them.
 */
const storedLeave = {
  intApplicationId: 90,
  LeaveTypeId: 40,
  AppliedFromDate: STORED_FROM,
  AppliedToDate: STORED_TO,
  Reason: 'Why',
  AddressDuetoLeave: 'Sylhet',
  DocumentFileUrl: 77,
};
/**
 * The time is in minutes: 9:00 AM to 1:30 PM is four and a half hours, so 270.
 */
const hourly = {
  ...storedLeave,
  numLeaveTime: 270,
  strLeaveFrom: '9:00 AM',
  strLeaveTo: '1:30 PM',
};
/**
 * The stored dates span three days, so the end date entered in a case decides: with 5 March as the
 * end the half day is kept, with 7 March it is dropped.
 */
const halfDay = { ...storedLeave, HalfDay: true, HalfDayRange: '1:30 PM – 05:30 PM' };
const leaveWords = { leaveReason: 'Why', addressDuetoLeave: 'Sylhet' };
/**
 * The base for the other leave bodies, with the user's ids 1, 2 and 3. In a spread, an overridden
 * field keeps its place and a new one goes to the end, which matters because the order is
 * compared.
 */
const newLeave = {
  partId: 1,
  leaveApplicationId: 0,
  leaveTypeId: 40,
  employeeId: 1,
  accountId: 2,
  businessUnitId: 3,
  appliedFromDate: PICKED_FROM,
  appliedToDate: PICKED_TO,
  applicationDate: NOW,
  documentFile: 0,
  ...leaveWords,
  insertBy: 1,
};
/**
 * What an untouched stored leave changes in the base: its id, dates cut to the day, and document
 * 77 kept.
 */
const changeOfLeave = {
  leaveApplicationId: 90,
  appliedFromDate: FROM,
  appliedToDate: TO,
  documentFile: 77,
};
/**
 * Account 22 shows that leave takes the bank's account. `insertBy` follows the member and not user
 * 1.
 */
const membersLeave = { employeeId: 11, accountId: 22, businessUnitId: 13, insertBy: 11 };
/**
 * Has the group, but no account and no `insertBy`. The range is sent as `strHalDayRange` here and
 * as `strHalfDayRange` in the shared withdrawal: two different keys, each expected to the letter.
 */
const newSharedLeave = {
  isActive: true,
  yearId: 2026,
  leaveApplicationId: 0,
  leaveTypeId: 40,
  employeeId: 1,
  businessUnitId: 3,
  appliedFromDate: FROM,
  appliedToDate: TO,
  documentFile: 0,
  ...leaveWords,
  isHalfDay: false,
  strHalDayRange: '',
  workplaceGroupId: 4,
  isSelfService: true,
};
/**
 * The dates go back as stored, and `documentFile` is 0 although the row has document 77.
 * `applicationDate` is the phone's day, not the server's.
 */
const withdrawnLeave = {
  partId: 3,
  leaveApplicationId: 90,
  leaveTypeId: 40,
  employeeId: 1,
  accountId: 2,
  businessUnitId: 3,
  applicationDate: '2026-12-31',
  appliedFromDate: STORED_FROM,
  appliedToDate: STORED_TO,
  documentFile: 0,
  ...leaveWords,
  insertBy: 1,
};

/**
 * Has `intId` 90 but no `ApplicationStatus`, and is expected to be filed as new with id 0. Once a
 * case adds the status, 90 is sent.
 */
const lateDay = {
  AttendanceSummaryId: 60,
  intEmployeeId: 11,
  dteAttendanceDate: STORED_FROM,
  timeInTime: '09:40:00',
  isPresent: true,
  isLate: true,
  intId: 90,
};
/**
 * `remarks: undefined` vanishes from the JSON but holds its place, so that `Jam` lands there when
 * a case overrides it. Account 2 and `insertUserId` 1 are the user's.
 */
const newAdjustment = {
  id: 0,
  attendanceSummaryId: 60,
  employeeId: 11,
  attendanceDate: STORED_FROM,
  inTime: '09:40:00',
  outTime: '',
  status: 'Late',
  requestStatus: 'Present',
  remarks: undefined,
  isApproved: false,
  isActive: true,
  isManagement: false,
  insertUserId: 1,
  insertDateTime: '2026-12-31',
  accountId: 2,
};

const times = { fromTime: '9:05 AM', toTime: '12:15 PM' };
/**
 * Holds each time in both notations, since the base withdrawal repeats `09:05:00` and the shared
 * one converts `9:05 AM`.
 */
const storedMovement = {
  MovementId: 90,
  MovementTypeId: 40,
  FromDate: STORED_FROM,
  ToDate: STORED_TO,
  FromTime: '09:05:00',
  ToTime: '12:15:00',
  FromTimeAMPM: '9:05 AM',
  ToTimeAMPM: '12:15 PM',
  Location: 'Sylhet',
  Reason: 'Why',
};
/**
 * Expected for the member: employee 11, the bank's account 22 and unit 13. The entered `9:05 AM`
 * and `12:15 PM` become 24-hour times with seconds.
 */
const newMovement = {
  partId: 1,
  movementId: 0,
  movementTypeId: 40,
  intEmployeeId: 11,
  accountId: 22,
  businessUnitId: 13,
  fromDate: PICKED_FROM,
  toDate: PICKED_TO,
  reason: 'Why',
  location: 'Sylhet',
  insertBy: 11,
  fromTime: '09:05:00',
  toTime: '12:15:00',
  isActive: true,
};
/**
 * Written out in full because its fields come in another order than those of a new movement, and a
 * spread would keep the wrong one.
 */
const withdrawnMovement = {
  partId: 3,
  accountId: 22,
  businessUnitId: 13,
  fromDate: STORED_FROM,
  fromTime: '09:05:00',
  insertBy: 11,
  intEmployeeId: 11,
  isActive: true,
  location: 'Sylhet',
  movementId: 90,
  movementTypeId: 40,
  reason: 'Why',
  toDate: STORED_TO,
  toTime: '12:15:00',
};

/**
 * From 18:00 past midnight to 0:30 is 6.5 hours. As the two times differ, the form opens it as a
 * range and sends null for the hours.
 */
const storedOvertime = {
  OvertimeId: 90,
  EmployeeId: 11,
  OvertimeDate: STORED_FROM,
  StartTime: '18:00:00',
  EndTime: '00:30:00',
  OvertimeHour: 6.5,
  Reason: 'Why',
};
/**
 * The user's ids, also when the entry is for a member.
 */
const overtimeHead = {
  partType: 'Overtime',
  isActive: true,
  businessUnitId: 3,
  accountId: 2,
  workplaceId: 0,
  intCreatedBy: 1,
};
/**
 * Filled in for both modes at once, so the cases that add `Range` or `Hourly` show that the other
 * mode's entries are not sent.
 */
const range = {
  overtimeDate: picked.fromDate,
  overtimeHour: '3',
  startTime: '6:00 PM',
  endTime: '8:30 PM',
};
/**
 * `01:05:00` twice is the server's moment; the phone's would be `19:05:00`.
 */
const newOvertime = {
  ...overtimeHead,
  startTime: '01:05:00',
  endTime: '01:05:00',
  overtimeDate: PICKED_FROM,
  overtimeHour: 3,
  reason: undefined,
  autoId: 0,
  employeeId: 11,
};

/**
 * The amount 0 checks that a falsy number survives the way through the form.
 */
const storedIou = {
  intIOUId: 90,
  dteFromDate: STORED_FROM,
  dteToDate: STORED_TO,
  numIOUAmount: 0,
  strDiscription: 'Why',
};
/**
 * Creator and employee are member 11, the updater is user 1. The typed `12.5` is expected as a
 * number.
 */
const newIou = {
  dteFromDate: PICKED_FROM,
  dteToDate: PICKED_TO,
  intCreatedBy: 11,
  intEmployeeId: 11,
  intIOUAdjustmentId: 0,
  intIOUId: 0,
  intUpdatedBy: 1,
  isActive: true,
  isAdjustment: false,
  numAdjustedAmount: 0,
  numIOUAmount: 12.5,
  numPayableAmount: 0,
  numReceivableAmount: 0,
  strDiscription: 'Why',
  strEntryType: 'ENTRY',
  urlIdViewModelList: [],
};
const changedIou = {
  ...newIou,
  dteFromDate: FROM,
  dteToDate: TO,
  intIOUId: 90,
  numIOUAmount: 0,
  strEntryType: 'EDIT',
};

/**
 * The instalment is entered on its own and not derived: 8 times 137.5 is 1100, not 1000. In the
 * shared body 125 stands beside it, which is 1000 divided by 8, so mixing up the two would show.
 */
const loanTyped = {
  loanType: option(40),
  loanAmount: '1000',
  installment: '8',
  amountPerInst: '137.5',
  effectiveDate: picked.fromDate,
  description: 'Why',
};
const storedLoan = {
  loanApplicationId: 90,
  employeeId: 11,
  loanTypeId: 40,
  loanAmount: 1000,
  numberOfInstallment: 8,
  numberOfInstallmentAmount: 137.5,
  effectiveDate: STORED_FROM,
  description: 'Why',
  fileUrl: 77,
};
/**
 * Values that differ from one another, so a withdrawal that put one into another's field would
 * fail.
 */
const sentBack = {
  applicationDate: 'a',
  approveBy: 'b',
  approveLoanAmount: 31,
  approveNumberOfInstallment: 32,
  effectiveDate: STORED_FROM,
  rejectBy: 'c',
  referenceNo: 'd',
};
/**
 * Kept apart from `sentBack` because `isActive` stands between the two groups in the expected
 * body.
 */
const loanTrail = { insertByUserId: 33, insertDateTime: 'e', updateByUserId: 34 };
/**
 * Mixes two people: `employeeId`, `createdBy` and `insertByUserId` are the member's 11, while
 * account 2 and `updateByUserId` 1 are the user's. Both times are the phone's.
 */
const newLoan = {
  partType: 'LoanCreate',
  intAccountId: 2,
  loanApplicationId: 0,
  employeeId: 11,
  loanTypeId: 40,
  loanAmount: 1000,
  numberOfInstallment: 8,
  createdBy: 11,
  description: 'Why',
  fileUrl: 0,
  applicationDate: NOW,
  approveBy: '',
  approveLoanAmount: 0,
  approveNumberOfInstallment: 0,
  effectiveDate: PICKED_FROM,
  rejectBy: '',
  referenceNo: '',
  isActive: true,
  insertByUserId: 11,
  insertDateTime: NOW,
  updateByUserId: 1,
  isApprove: false,
  isReject: false,
  remainingBalance: 0,
  numberOfInstallmentAmount: 137.5,
};

/**
 * The server's year, although the phone is still in 2026.
 */
const YEAR = 'FromDate=2027-01-01&ToDate=2027-12-31';
/**
 * Loans and IOUs are listed from the start of the previous year.
 */
const SINCE_LAST_YEAR = 'FromDate=2026-01-01&ToDate=2027-12-31';
/**
 * The same span under the IOU request's own field names, which begin in lower case.
 */
const sinceLastYear = 'fromDate=2026-01-01&toDate=2027-12-31';

// oxfmt-ignore
const cases: [name: string, request: () => unknown, expected: unknown][] = [
  ['leave: list', of.leave.list('client', { isLeaveCreate: true }), `EmployeeId=1&ViewType=LeaveHistory&LeaveTypeId=&ApplicationDate=&${YEAR}&StatusId=&IntYear=2027`],
  ['leave: types', of.leave.types('zub', member), 'BusinessUnitId=13&intId=11&DDLType=EmployeeLeaveType&AccountId=22'],
  ["leave: types, shared, by the member's group", of.leave.types('shared', member), 'BusinessUnitId=13&intId=11&DDLType=EmployeeLeaveType&WorkplaceGroupId=14&intWorkplaceId=0'],
  ['leave: new', of.leave.save('client', {}, wished), newLeave],
  ['leave: new for a member', of.leave.save('other', {}, wished, member), { ...newLeave, ...membersLeave }],
  ['leave: new for the applicant of an approval', of.leave.save('other', {}, wished, { leaveApplication: { intEmployeeId: 11 } }), { ...newLeave, employeeId: 11, insertBy: 11 }],
  ["leave: changed, with its document and the row's ids", of.leave.save('client', { ...storedLeave, EmployeeId: 11, AccountId: 22, BusinessUnitId: 13 }, {}), { ...newLeave, ...changeOfLeave, ...membersLeave, partId: 2 }],
  ['leave: new, Zub, whole days', of.leave.save('zub', {}, wished), { ...newLeave, leaveTime: 0, leaveFrom: '9:00 AM', leaveTo: '6:00 PM' }],
  ['leave: changed, Zub, hours', of.leave.save('zub', hourly, {}), { ...newLeave, ...changeOfLeave, partId: 2, leaveTime: 270, leaveFrom: '9:00 AM', leaveTo: '1:30 PM' }],
  ['leave: new, shared', of.leave.save('shared', {}, wished), newSharedLeave],
  ['leave: new for a member, shared', of.leave.save('shared', {}, wished, member), { ...newSharedLeave, employeeId: 11, businessUnitId: 13, workplaceGroupId: 14, isSelfService: false }],
  ['leave: changed, shared, half day', of.leave.save('shared', halfDay, { toDate: FROM }), { ...newSharedLeave, ...changeOfLeave, appliedToDate: FROM, isHalfDay: true, strHalDayRange: '1:30 PM – 05:30 PM' }],
  ['leave: a half day that grew', of.leave.save('shared', halfDay, { toDate: TO }), { ...newSharedLeave, ...changeOfLeave }],
  ['leave: withdrawn for a member', of.leave.withdraw('client', storedLeave, member), { ...withdrawnLeave, ...membersLeave }],
  ['leave: withdrawn, Zub', of.leave.withdraw('zub', hourly), { ...withdrawnLeave, leaveTime: 270, leaveFrom: '9:00 AM', leaveTo: '1:30 PM' }],
  ['leave: withdrawn, shared', of.leave.withdraw('shared', halfDay, member), {
    isHalfDay: true, strHalfDayRange: '1:30 PM – 05:30 PM', leaveApplicationId: 90, leaveTypeId: 40, employeeId: 11, businessUnitId: 13,
    appliedFromDate: STORED_FROM, appliedToDate: STORED_TO, documentFile: 0, ...leaveWords, isActive: false, workplaceGroupId: 14, isSelfService: false,
  }],

  ["adjustment: list, by the phone's month", of.adjustment.list('client', member), 'PartType=MonthlyAttendanceSummaryByEmployeeId&BuninessUnitId=23&intId=11&intYear=2026&intMonth=12'],
  ['adjustment: new', of.adjustment.save('client', lateDay, { changeStatus: option(1, 'Present') }, member), [newAdjustment]],
  ['adjustment: changed', of.adjustment.save('shared', { ...lateDay, ApplicationStatus: 'Pending', strRequestStatus: 'Present', strRemarks: 'Jam' }, {}), [{ ...newAdjustment, id: 90, remarks: 'Jam' }]],

  ['movement: list', of.movement.list('client', member), `TableName=MovementApplication&AccountId=22&BusinessUnitId=13&intId=11&${YEAR}&EmpId=11&MovementTypeId=&ApplicationDate=&StatusId=0`],
  ['movement: types', of.movement.types('other'), 'DDLType=MovementType&BusinessUnitId=3&intId=1&AccountId=2'],
  ["movement: types, shared, by the member's group", of.movement.types('shared', member), 'DDLType=MovementType&BusinessUnitId=13&intId=11&WorkplaceGroupId=14'],
  ['movement: new', of.movement.save('zub', {}, { ...wished, ...times }, member), newMovement],
  ['movement: new, shared', of.movement.save('shared', {}, { ...wished, ...times }, member), { ...newMovement, fromDate: FROM, toDate: TO, workplaceGroupId: 14 }],
  ['movement: changed', of.movement.save('client', storedMovement, {}, member), { ...newMovement, partId: 2, movementId: 90, fromDate: FROM, toDate: TO }],
  ['movement: withdrawn', of.movement.withdraw('client', storedMovement, member), withdrawnMovement],
  ['movement: withdrawn, shared', of.movement.withdraw('shared', storedMovement, member), { ...withdrawnMovement, fromTime: '09:05', toTime: '12:15' }],

  ['overtime: list', of.overtime.list('client', member), { strPartName: 'Overtime', status: 'All', departmentId: 0, designationId: 0, supervisorId: 0, employeeId: 11, workplaceGroupId: 0, businessUnitId: 13, loggedEmployeeId: 1 }],
  ['overtime: hours', of.overtime.save('client', {}, { overtimeDate: picked.fromDate, overtimeHour: '3' }, member), newOvertime],
  ['overtime: a range', of.overtime.save('shared', {}, { ...range, mode: 'Range' }, member), { ...newOvertime, startTime: '18:00:00', endTime: '20:30:00', overtimeHour: null }],
  ['overtime: hours after a range', of.overtime.save('shared', {}, { ...range, mode: 'Hourly' }, member), newOvertime],
  ['overtime: a stored range', of.overtime.save('client', storedOvertime, {}), { ...newOvertime, startTime: '18:00:00', endTime: '00:30:00', overtimeDate: STORED_FROM, overtimeHour: null, reason: 'Why', autoId: 90 }],
  ['overtime: stored hours', of.overtime.save('client', { ...storedOvertime, EndTime: '18:00:00' }, {}), { ...newOvertime, overtimeDate: STORED_FROM, overtimeHour: 6.5, reason: 'Why', autoId: 90 }],
  ['overtime: withdrawn', of.overtime.withdraw('client', storedOvertime, member), { ...overtimeHead, isActive: false, overtimeHour: null, autoId: 90, employeeId: 11, startTime: null, endTime: null }],

  ['IOU: list', of.iou.list('client', member), `strReportType=IOULandingByEmployeeId&intAccountId=12&intBusinessUnitId=13&intEmployeeId=11&intIOUId=0&applicationDate=&${sinceLastYear}&status=&searchTxt=&strDocFor=`],
  ['IOU: list, shared', of.iou.list('shared', member), `businessUnitId=3&workplaceGroupId=14&${sinceLastYear}&workplaceId=5&intIOUId=0&pageNo=1&pageSize=1000`],
  ['IOU: new', of.iou.save('client', {}, { ...picked, amount: '12.5', description: 'Why' }, member), newIou],
  ['IOU: changed', of.iou.save('client', { ...storedIou, intEmployeeId: 11 }, {}), changedIou],
  ["IOU: changed, shared, stays the user's", of.iou.save('shared', storedIou, {}, member), { ...changedIou, intCreatedBy: 1, intEmployeeId: 1 }],

  ['loan: list', of.loan.list('client', member), `TableName=LoanApplicationList&AccountId=12&BusinessUnitId=13&${SINCE_LAST_YEAR}`],
  ['loan: list, shared', of.loan.list('shared', member), `TableName=LoanApplicationList&AccountId=12&BusinessUnitId=13&${SINCE_LAST_YEAR}&WorkplaceGroupId=14`],
  ['loan: types', of.loan.types('client', member), 'DDLType=LoanType&AccountId=2&BusinessUnitId=3&intId=0'],
  ['loan: types, shared', of.loan.types('shared', member), 'DDLType=LoanType&AccountId=2&BusinessUnitId=3&intId=0&intWorkplaceId=5&WorkplaceGroupId=14'],
  ['loan: new', of.loan.save('zub', {}, loanTyped, member), newLoan],
  ['loan: changed, with its document', of.loan.save('client', storedLoan, {}), { ...newLoan, partType: 'LoanUpdate', loanApplicationId: 90, fileUrl: 77, effectiveDate: FROM }],
  ['loan: new, shared', of.loan.save('shared', {}, { ...loanTyped, interest: '10', guarantors: [205, 101] }, member), {
    ...newLoan, intInterest: '10', intGurrantorId: '"205","101"', dteLoanClosingDate: PICKED_FROM, intApproveLoanAmount: '1000',
    intApproveNumberOfInstallment: '8', intApproveNumberOfInstallmentAmount: 125, businessUnitId: 3, workPlaceGrop: 14, rowList: [],
  }],
  ['loan: withdrawn', of.loan.withdraw('shared', { ...storedLoan, ...sentBack, ...loanTrail, intCreatedBy: 35, Description1: 'As stored', remainingBalance: 36 }), {
    partType: 'LoanDelete', intAccountId: 2, loanApplicationId: 90, employeeId: 11, loanTypeId: 40, loanAmount: 1000, numberOfInstallment: 8,
    createdBy: 35, numberOfInstallmentAmount: 137.5, description: 'As stored', fileUrl: 77, ...sentBack, isActive: false, ...loanTrail,
    isApprove: false, isReject: false, remainingBalance: 36,
  }],
];

// `%s` takes the case's name. Awaiting the request suits both sorts: reads give a promise, bodies
// come back at once.
test.each(cases)('%s', async (_, request, expected) => {
  // Comparing text makes the order of fields count, turns dates into ISO text and drops undefined
  // fields on both sides. The indent puts each field on a line of its own, so a failure points at
  // the one that differs.
  expect(JSON.stringify(await request(), null, 1)).toBe(JSON.stringify(expected, null, 1));
});

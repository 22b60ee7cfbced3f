/*
 * Builds the two tile menus that act for a team member instead of the signed-in user. Each menu's
 * `to` is a function of the member, and the table it returns puts that member into the route
 * parameters of the tiles that act for someone. Both tables start from the same shared rows, then
 * differ in the labels they add and in how strictly a label has to match.
 */
import type { LabelTable, Menu } from '@/patterns/menu/menu';
import type { EmployeeActingData } from '@/session/subject';
import { applicationTileLook } from '@/ui/looks/tiles';

/** A member's menu, whose tiles open each screen for the member. */
export type ActingMenu = Omit<Menu, 'to'> & { to: (member: EmployeeActingData) => LabelTable };

/**
 * A row with `exact` matches its label only as written: 'Location & Device ' with a trailing space
 * finds nothing, while ' Leave ' still finds Leave. The parameter's name belongs to the screen, so
 * keep `empLeaveData` and `employeeData` apart.
 */
const onBoth = (member: EmployeeActingData): LabelTable => ({
  Leave: { to: ['LeaveApplicationMainIndex', { empLeaveData: member }] },
  Movement: { to: ['MovementApplicationMainIndex', { empLeaveData: member }] },
  IOU: { to: ['IOUApplicationMainIndex', { employeeData: member }] },
  Loan: { to: ['LoanApplicationMainIndex', { employeeData: member }] },
  'Location & Device': {
    to: ['LocationAndDeviceMainIndex', { employeeData: member }],
    exact: true,
  },
  'e-Presence': { to: ['LocationAndDeviceMainIndex', { employeeData: member }], exact: true },
});

const memberHrCoreRouteByLabel = (member: EmployeeActingData): LabelTable => ({
  ...onBoth(member),
  Attendance: { to: ['RemoteAttendanceMainIndex', { employeeData: member }] },
  'Market Visit': { to: ['MarketVisitMainIndex', { employeeData: member }] },
  'Att. Adjust': { to: ['AttendanceAdjustmentMainIndex', { employeeData: member }] },
  // These three are the signed-in user's own.
  Directory: { to: ['EmployeeDirectory'] },
  Meeting: { to: ['MettingAgendaMainIndex'] },
  Task: { to: ['TodoMasterMainIndex'] },
});

/**
 * Copies each row with `exact` set, so ' Leave ' leads nowhere among the applications.
 */
const exactly = (table: LabelTable): LabelTable =>
  Object.fromEntries(Object.entries(table).map(([label, row]) => [label, { ...row, exact: true }]));

/**
 * The last two rows stay outside `exactly`, so ' Market Visit ' still matches here.
 */
const memberApplicationRouteByLabel = (member: EmployeeActingData): LabelTable => ({
  ...exactly({
    ...onBoth(member),
    'Remote Attendance': { to: ['RemoteAttendanceMainIndex', { employeeData: member }] },
    'Attendance Adjustment': { to: ['AttendanceAdjustmentMainIndex', { employeeData: member }] },
    Overtime: { to: ['OvertimeApplicationMainIndex', { employeeData: member }] },
  }),
  'Market Visit': { to: ['MarketVisitMainIndex', { employeeData: member }] },
  'Location Assign': { to: ['LocationAssignMainIndex', { employeeData: member }] },
});

/**
 * A tile without a row, such as Overtime, shows the text of `other`.
 */
export const memberHrCoreMenu: ActingMenu = {
  tree: 'client',
  path: ['HR Core'],
  to: memberHrCoreRouteByLabel,
  other: { says: { text: 'Coming soon...', type: 'success' } },
  look: applicationTileLook,
};

/**
 * There is no `other` here, so a tile without a row, such as Task, does nothing.
 */
export const memberApplicationMenu: ActingMenu = {
  tree: 'apps',
  path: [{ exactly: 'Application' }],
  hide: [{ exactly: 'IOU Adjustment' }],
  to: memberApplicationRouteByLabel,
  look: applicationTileLook,
};

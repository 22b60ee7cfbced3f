/*
 * Checks what a menu label turns into: a screen, a message or nothing, and with which icon and
 * colour. Each case feeds a single label through entriesOf with one of the menus and looks at the
 * first entry that comes out.
 */
import { entriesOf, type Menu } from '@/patterns/menu/menu';
import { approvalRouteByLabel, hrApprovalsMenu, procurementApprovalsMenu } from './approvals';
import { applicationsCardMenu, hrCoreMenu } from './hrCore';
import { procurementMenu } from './procurement';
import { servicesMenu } from './services';

/**
 * The satisfies check keeps the literal keys, so a misspelt menu name in a case fails to compile.
 * The approvals table stands alone, without a fallback for unknown labels.
 */
const menus = {
  services: servicesMenu,
  approvals: { to: approvalRouteByLabel },
  hrCore: hrCoreMenu,
  card: applicationsCardMenu,
  hrApprovals: hrApprovalsMenu,
  procurement: procurementMenu,
  procurementApprovals: procurementApprovalsMenu,
} satisfies Record<string, Pick<Menu, 'to'>>;

const entry = (menu: keyof typeof menus, label: string | null) =>
  entriesOf([{ label }], menus[menu])[0];

// Blanks around a label are mostly forgiven, but a case is not: ' Leave ' finds its screen and
// 'leave' finds none. 'Approval ' with a blank escapes the exact label that hides the approvals,
// and so gets the fallback message.
test.each([
  ['services', ' HR Core ', 'HrCoreBottomTab'],
  ['services', 'Inventory', 'Upcoming feature'],
  ['services', 'Approval ', 'Upcoming feature'],
  ['approvals', ' Leave ', 'LeaveApprovalMainIndex'],
  ['approvals', 'Separation', 'Upcoming...'],
  ['approvals', 'leave', undefined],
  ['approvals', null, undefined],
  ['hrCore', 'Attendance', 'RemoteAttendanceMainIndex'],
  ['hrCore', 'Att. Adjust', 'AttendanceAdjustmentMainIndex'],
  ['hrCore', 'Remote Attendance', 'Coming soon...'],
  ['hrCore', 'e-Presence', 'LocationAndDeviceMainIndex'],
  ['hrCore', 'e-Presence ', 'Coming soon...'],
  ['hrApprovals', 'Separation', undefined],
  ['hrApprovals', 'Purchase Order', undefined],
  ['procurement', 'Purchase Order', 'PurchaseOrderIndex'],
  ['procurement', 'GRN ', 'GrnIndex'],
  ['procurementApprovals', 'Purchase Order', 'PurchaseOrderApproveIndex'],
] as const)('in %s, %p leads to %p', (menu, label, outcome) => {
  // A route counts by its screen name alone, without its parameters. The message is compared only
  // where there is no route.
  const { to, says } = entry(menu, label) ?? {};
  expect(to?.[0] ?? says?.text).toBe(outcome);
});

test('the approvals are no service', () => expect(entry('services', 'Approval')).toBeUndefined());

// On the card the label is trimmed before its colour is looked up, so 'Loan ' gets another colour
// than in the grid. In procurement the blank in 'GRN ' takes the icon away.
test.each([
  ['hrCore', 'Loan ', { icon: 'luggage', colour: '#D444F1' }],
  ['card', 'Loan ', { icon: 'luggage', colour: '#767873' }],
  ['procurement', 'GRN', { icon: 'shopping-bag' }],
  ['procurement', 'GRN ', { icon: undefined }],
] as const)('in %s, %p looks like %p', (menu, label, look) => {
  expect(entry(menu, label)).toMatchObject(look);
});

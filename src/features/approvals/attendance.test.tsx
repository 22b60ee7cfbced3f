/*
 * Runs the approval of attendance days, market visits, places, phones and offices from list to
 * decision, with the sandbox as the server and `phone` as the device. Most tests file something as
 * a member, open the app as nadia and check the map, the words shown and the request bodies. The
 * last test calls `pinsOf` directly, without a screen.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { allAnswered, onView, openApp, press, see } from '@testing/app';
import { DHAKA, mapOnView, phone } from '@testing/phone';
import { bodies, sandbox } from '@testing/sandbox';
import { NavigationService } from '@/session/NavigationService';
import { pinsOf } from './days/day';

const PHONE = { id: 'a1', name: 'Corvid' };

/**
 * The filters are written as JSON text because they are compared as text, so the order of the keys
 * counts as well as their values.
 */
const approver =
  '"isAdmin":false,"isSupOrLineManager":1,"isSupervisor":false,"isLineManager":false,"isUserGroup":false,"approverId":1102';
/**
 * `more` goes in after `intId`, at the very end, and must therefore begin with a comma.
 */
const usual = (group: number, more = '') =>
  `{"applicationStatus":"Pending",${approver},"workplaceGroupId":${group},"departmentId":0,"designationId":0,"applicantId":0,"accountId":1,"intId":1102${more}}`;
/**
 * The offices have a filter of their own: the status is in small letters, and the keys come in
 * another order.
 */
const ofOffices = `{"applicationStatus":"pending",${approver},"applicantId":0,"accountId":1,"intId":1102,"busineessUnit":4,"workplaceGroupId":8,"workplaceId":28,"businessUnitId":4}`;

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T14:30:00' }));

// oxfmt-ignore
test.each([
  ['RemoteAttendanceApprovalMainIndex', () => sandbox.play('punch', 'rahim'), usual(8, ',"workplaceId":28,"businessUnitId":4'), 'applicationId', 'Monday'],
  ['MarketVisitApprovalMainIndex', () => sandbox.play('punch', 'rahim', { company: 'Hoque' }), usual(0), 'applicationId', 'Hoque'],
  ['LocationAndDeviceApprovalMainIndex', () => sandbox.play('registerPlace', 'rahim'), usual(8), 'applicationId', 'Location'],
  ['AssignedLocationApprovalMain', () => sandbox.play('addOffice', 'rahim', 'Depot'), ofOffices, 'locationId', 'Location Log'],
] as const)('%s shows the place without the permission, stays after a refusal, and decides', async (list, file, filter, idField, shown) => {
  // Nothing is permitted on the phone, so the pin must come from what was filed and not from the
  // device's own position.
  phone.allows = 'nothing';
  const id = file();
  await openApp({ as: 'nadia', at: [list] });
  fireEvent.press(await see('Pending'));
  await see(shown);
  await waitFor(() => expect(mapOnView().pins).toEqual([DHAKA]));
  expect(JSON.stringify(bodies('Landing')[0])).toBe(filter);
  const details = onView();

  // `after: 1` lets one matching request pass, so that the refusal falls on the decision.
  sandbox.next({ path: '/ApprovalPipeline/', after: 1, do: 'refuse', text: 'The month is closed' });
  await press('Approve');
  within(await screen.findByTestId('toast-error')).getByText('The month is closed');
  expect(onView()).toBe(details);

  await press('Reject');
  await see('Rejected Successfully');
  await see('No data found');
  const verdict = { approverEmployeeId: 1102, isReject: true, accountId: 1, isAdmin: false };
  // The key order differs here too: `locationId` comes last, `applicationId` first.
  const decision = idField === 'locationId' ? { ...verdict, locationId: id } : { applicationId: id, ...verdict };
  // The decision is the last but one, since one more request to the same path follows it.
  expect(JSON.stringify(bodies('/ApprovalPipeline/').at(-2))).toBe(JSON.stringify([decision]));
});

test('places and phones have a tab each, from one answer', async () => {
  sandbox.play('registerPhone', 'rahim', PHONE);
  await openApp({ as: 'nadia', at: ['LocationAndDeviceApprovalMainIndex'] });
  await see('No data found');
  fireEvent.press(screen.getByText('DEVICE'));
  await see('Corvid');
  // Changing the tab must not load again: the one answer holds both places and phones.
  expect(bodies('Landing')).toHaveLength(1);
});

test('days stay listed after a failed reload, and several are decided at once', async () => {
  for (const login of ['rahim', 'staff3']) sandbox.play('punch', login);
  await openApp({ as: 'nadia', at: ['RemoteAttendanceApprovalMainIndex'] });
  await screen.findAllByText('15 Jun');
  // This failure meets the reload on return. The two days must survive it, or there would be
  // nothing to select.
  sandbox.next({ path: 'RemoteAttendanceLanding', do: 'fail' });
  await act(async () => NavigationService.navigate('FaceCaptureAuth'));
  await act(async () => NavigationService.goBack());
  await allAnswered();

  fireEvent(screen.getByText('Rahim Uddin'), 'longPress');
  fireEvent.press(screen.getByRole('checkbox', { name: 'All' }));
  await press('Approve');
  await see('Are you sure to approve 2 pending Remort Attendence application?');
  await press('CONFIRM');
  // Asked without waiting: the loading sign has to be there as soon as the answer is confirmed.
  screen.getByLabelText('Loading');
  await see('No data found');
});

test("a day without any point opens at the approver's, with no pin there; it folds up", async () => {
  sandbox.next({ path: 'AllLanding', do: 'answer', answer: [{ CheckInOut: 'Check in' }] });
  const attDetails = { status: 'Waiting', application: { intRemoteAttendanceId: 5 } };
  await openApp({ as: 'nadia', at: ['RemoteAttendanceApprovalDetails', { attDetails }] });
  await see('---');
  // With no point in the answer, the map is centred on the approver's position, but no pin may
  // suggest that the member was there.
  await waitFor(() => expect(mapOnView().region).toMatchObject(DHAKA));
  expect([mapOnView().pins, screen.queryByText('Photo')]).toEqual([[], null]);

  await act(async () => fireEvent.press(screen.getByText('Waiting')));
  // Folding the card up must also end the watch on the position, or it would run on for a map
  // nobody sees.
  expect([screen.queryByText('Approve'), phone.watches.size]).toEqual([null, 0]);
});

const at = (latitude: number) => ({ strLatitude: `${latitude}`, strLongitude: '90' });
const FIRST = { title: 'First Check-In', colour: 'blue' };

// The first punch is titled and blue. Without a point it borrows the day's, so {} at 9 is drawn at
// 9. If neither can be read, as with 'x' and {}, it is left out, and the second punch does not
// inherit its title.
test.each([
  [[at(1), at(2)], at(9), [{ latitude: 1, ...FIRST }, { latitude: 2 }]],
  [[{}, at(2)], at(9), [{ latitude: 9, ...FIRST }, { latitude: 2 }]],
  [[{ strLatitude: 'x' }, at(2)], {}, [{ latitude: 2 }]],
])('the punches %j of a day at %j are drawn as %j', (punches, day, pins) => {
  expect(pinsOf(punches, day)).toEqual(pins.map((pin) => ({ ...pin, longitude: 90 })));
});

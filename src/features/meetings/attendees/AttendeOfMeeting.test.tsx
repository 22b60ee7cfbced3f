/*
 * Drives the attendee picker through the app against the sandbox server and checks both what is
 * shown and what was sent. The first two tests cover the contact search, which differs by edition:
 * one login searches all units, the other its own. The last two cover a stored meeting, where
 * saving must keep the coordinator, the row ids and the creators. Chosen people are also read
 * straight from `rootStore`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { BELOW, onView, openApp, paste, press, retype, see, type } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';

const CONTACTS = '/Employee/QuillmoranAllLanding';
const SAVE = '/Meeting/MeetingCreateAndEdit';
const RAHIM = 1101;

/**
 * Flattens each query to text, `key,value` pairs parted by spaces, so the order of the parameters
 * is compared too.
 */
const asked = () => sandbox.received(CONTACTS).map(({ query }) => Object.entries(query).join(' '));
const rows = () => screen.queryAllByRole('checkbox');

/**
 * Searching first brings the person into the list; pressing the name then toggles, so a second
 * call unticks.
 */
async function tick(name: string) {
  await retype('Search text', name);
  fireEvent.press(await see(name));
}

test('the own unit is offered, and from the third character all units are searched', async () => {
  await openApp({ as: 'rahim', at: ['AttendeOfMeeting', { isCarRequisition: true }] });
  await see('Carpooling');
  await screen.findAllByRole('checkbox');
  await type('Search text', 'Na');
  expect(rows()).toHaveLength(0);

  // This answer to 'N&d' comes 200 ms late, after the search has moved on to 'Nadia K'.
  sandbox.next({ path: CONTACTS, do: 'answer', answer: [{ EmployeeName: 'Late' }], ms: 200 });
  await paste('Search text', 'N&d');
  await waitFor(() => expect(asked()).toHaveLength(2));
  await paste('Search text', 'Nadia K');
  await see('Nadia Karim');
  // Waiting 300 ms outlasts the 200 ms delay, so a stale answer would have shown by now.
  await expect(screen.findByText('Late', {}, { timeout: 300 })).rejects.toThrow();
  await retype('Search text', '');
  expect(rows().length).toBeGreaterThan(1);

  const { intAccountId, intBusinessUnitId } = rootStore.user;
  const question = (unit: number | null, text: string) =>
    `TableName,CultureEmployeeContactInfo AccountId,${intAccountId} BusinessUnitId,${unit} SearchText,${text} EmpId,${RAHIM}`;
  // Three requests in all: neither the two letters 'Na' nor the cleared field asked the server,
  // and unit 0 stands for all units.
  expect(asked()).toEqual([
    question(intBusinessUnitId, ''),
    question(0, 'N&d'),
    question(0, 'Nadia K'),
  ]);
});

test.each([
  ['Next', ['Omar Faruk']],
  ['Back', []],
])('the shared server searches the own unit, and "%s" leaves %j', async (button, left) => {
  await openApp({ as: 'salma', at: ['AttendeOfMeeting', { isLoanAddEmployee: true }] });
  await see('Add Guarantor Employee');
  expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled();
  await tick('Omar Faruk');
  await press(button);
  expect(onView()).toBe(BELOW);
  expect(rootStore.empListArray.map((one) => one.EmployeeName)).toEqual(left);

  const { intAccountId, intBusinessUnitId, intWorkplaceGroupId } = rootStore.user;
  await waitFor(() =>
    expect(asked()).toContain(
      `TableName,EmployeeContactInfo AccountId,${intAccountId} BusinessUnitId,${intBusinessUnitId} EmpId,1109 workplaceGroupId,${intWorkplaceGroupId} pageNo,1 pageSize,10000 SearchTxt,Omar Faruk`,
    ),
  );
});

test('the coordinator is not lost by a tick too many, and not left out either', async () => {
  const meetingId = sandbox.play('plan meeting', 'nadia');
  await openApp({ as: 'nadia', at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Attendance QR'); // which only the coordinator has
  await press('Add Attendee');
  // The coordinator is ticked already, so this takes her out, and the save is refused before any
  // request.
  await tick('Nadia Karim');
  await press('Save');
  await see('Add attendee of meeting coordinator.');
  expect(sandbox.received(SAVE)).toEqual([]);

  // Ticking her again must bring back her stored row with `isResponsible`, or the save would be
  // refused once more.
  await tick('Nadia Karim');
  await press('Save');
  await see('Updated successfully');
  await see('Attendance QR');
});

test('a stored meeting is saved once, with its own attendees and nobody left over', async () => {
  const meeting = { meetingId: 9, meetingName: 'Budget', startTime: '10:00:00', createdBy: 1104 };
  const attendeeList = [
    { attendeeAutoId: '31', attendeeId: 1104, isResponsible: true, createdBy: 1104, updatedBy: 0 },
    { attendeeAutoId: 32, attendeeId: 1103 },
    { attendeeAutoId: 33 },
  ];
  const documentList = [{ attachmentAutoId: '5', documentId: 70, documentName: 'plan.jpg' }];
  const meetingDetials = { meeting, attendeeList, documentList };
  // Somebody already in the store, who must not turn up among the saved attendees.
  rootStore.addToEmployee({ id: '1106', EmployeeId: 1106 });
  await openApp({ as: 'rahim', at: ['AttendeOfMeeting', { meetingDetials }] });
  // Imran Kabir is stored as 1103, so his tick removes him, while Nadia Karim is new and gets
  // `attendeeAutoId` 0.
  await tick('Imran Kabir');
  await tick('Nadia Karim');

  sandbox.next({ path: SAVE, do: 'refuse' });
  await press('Save');
  await see('Try again.');
  sandbox.next({ path: SAVE, do: 'answer', answer: { statusCode: 200 } });
  // Two presses at once must send one request, which the empty `others` proves below.
  await Promise.all([press('Save'), press('Save')]);
  await see('Updated successfully');
  expect([onView(), rootStore.empListArray]).toEqual([BELOW, []]);

  // The skipped first entry is the refused save.
  const [, sent, ...others] = sandbox.received(SAVE);
  const stamps = { createdAt: expect.any(String), updatedAt: '', updatedBy: RAHIM };
  const row = { ...stamps, meetingId: 9, createdBy: RAHIM };
  const blank = { latitude: '', longitude: '', notes: '' };
  expect(others).toEqual([]);
  expect(sent?.body).not.toHaveProperty('agendaList');
  // Text ids are sent as numbers, '31' as 31; `updatedBy` 0 counts as nobody and becomes 1101,
  // while creator 1104 is kept. The stored row 33 has no `attendeeId` and is gone.
  expect(sent?.body).toMatchObject({
    meeting: { ...meeting, ...stamps, ...blank, meetingStatus: 'Shared', isActive: true },
    attendeeList: [
      { ...row, attendeeAutoId: 31, attendeeId: 1104, isResponsible: true, createdBy: 1104 },
      { ...row, attendeeAutoId: 0, attendeeName: 'Nadia Karim', isResponsible: false },
    ],
    documentList: [{ ...row, attachmentAutoId: 5, documentId: 70, documentName: 'plan.jpg' }],
  });
});

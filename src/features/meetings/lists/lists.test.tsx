/*
 * Opens the planned meetings screen in the whole app with a prepared board answer. One table
 * checks when the list may call itself empty, the other what a card shows and which screen it
 * opens.
 */
import { screen } from '@testing-library/react-native';
import { allAnswered, onView, openApp, see, tapOnly } from '@testing/app';
import { sandbox } from '@testing/sandbox';

async function openPlanned(answer: unknown) {
  // Queued before the app opens, so that it is ready when the screen asks for the board.
  sandbox.next({ path: 'GetMeetingAgendaTopBoard', do: 'answer', answer });
  await openApp({ as: 'rahim', at: ['PlannedMeeting'] });
  await see('Planned Meeting');
  await allAnswered();
}

// Only a list that is present and has no rows counts as empty. A missing list, a text in its place
// or an error answer does not.
test.each([
  [{ plannedMeetingList: [] }, true],
  [{ upcommingMeetingList: [] }, false],
  [{ plannedMeetingList: 'none' }, false],
  [{ statusCode: 500 }, false],
])('after %j, the list calls itself empty: %p', async (answer, isEmpty) => {
  await openPlanned(answer);
  expect(screen.queryByLabelText('No data found') !== null).toBe(isEmpty);
});

// Spaces around the status are ignored but its case is not, so 'draft save' opens the details.
// Five faces fit: 5 attendees give no count, 12 give 12 - 5 = '+7'.
test.each([
  [' Draft Save ', 5, undefined, 'CreateMetting'],
  ['draft save', 12, '+7', 'MeetingDetails'],
])(
  'a card of %p with %i attendees says %p and opens %s',
  async (meetingStatus, length, more, to) => {
    const attendeeList = Array.from({ length }, () => ({}));
    await openPlanned({
      plannedMeetingList: [{ meetingName: 'Budget', meetingStatus, attendeeList }],
    });
    expect(screen.queryByText(/^\+/)?.props.children).toBe(more);
    await tapOnly('Budget');
    await allAnswered();
    expect(onView()).toBe(to);
  },
);

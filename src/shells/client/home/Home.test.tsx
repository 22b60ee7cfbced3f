/*
 * Drives the client's home page through the whole app against a sandbox that stands in for the
 * server. The tests follow one pattern: queue an odd answer with `sandbox.next`, act on the
 * screen, then check both what is shown and what `sandbox.received` has recorded. An answer must
 * be queued before the step that asks for it, and after earlier requests to the same path that
 * should succeed. The first group covers the blocks of the page, the second the card of a
 * favourite colleague, and the last test the ID card.
 */
import { allAnswered, onView, openApp, retype, see, tapOnly } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { captureView } from '@/platform/capture';
import { clock } from '@/platform/clock';
import { enableSecureFlag } from '@/platform/secureFlag';
import { sharePicture } from '@/platform/share';
import { NavigationService } from '@/session/NavigationService';
import { dateOr } from '@/ui/format/fallbacks';

// Jest hoists these mocks above the imports, so the app gets them too. The path given here comes
// back as `address` in the ID card test.
jest.mock('@/platform/capture', () => ({ captureView: jest.fn(async () => 'file:///card.jpg') }));
jest.mock('@/platform/share', () => ({ sharePicture: jest.fn() }));
jest.mock('@/platform/secureFlag', () => ({ enableSecureFlag: jest.fn() }));

const NADIA = 1102;
const DASHBOARD = 'EmployeeDashboard';

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

// This forgets recorded calls but keeps the mocked results, so `openURL` still resolves to true in
// each test while its calls start from none.
beforeEach(() => jest.clearAllMocks());

/**
 * The four texts belong to different blocks, which fill independently. Waiting for them all keeps
 * a test from acting on a page that is half loaded.
 */
async function openHome() {
  await openApp({ as: 'rahim' });
  await see('Rahim Uddin');
  await see('Imran Kabir');
  await see('Leave Policy');
  await see(/^Fire drill/);
}

/**
 * The recorded requests add up over a test, so `count` is the total since its start and not the
 * number since the last check.
 */
const asked = (path: string, count: number) =>
  waitFor(() => expect(sandbox.received(path)).toHaveLength(count));

async function leaveAndReturn() {
  await tapOnly('View All Logs');
  await see('Attendance Log');
  // Going back is not a press made through the testing library, so `act` is needed to let React
  // finish the navigation before the next check.
  act(() => NavigationService.goBack());
}

describe('the blocks', () => {
  test('ask once on opening and once on return, and not on leaving', async () => {
    const paths = [DASHBOARD, 'ProfileView', 'AllLanding', 'Announcement', 'Policy', 'MenuList'];
    paths.push('UnitUserPermission', 'GetNotificationCount');
    await openHome();
    // One request on opening and one on return make 2. A further one on leaving would make 3.
    for (const path of paths) await asked(path, 1);
    expect(enableSecureFlag).toHaveBeenCalled();

    await leaveAndReturn();
    for (const path of paths) await asked(path, 2);
  });

  test('do not wait for a slow dashboard, and show no date before it is there', async () => {
    sandbox.reset(undefined, { at: '2024-06-15T10:00:00' });
    // Held back until `release`, so the checks in between see the page without a dashboard. It
    // must be queued before the app opens, since opening asks for it.
    sandbox.next({ path: DASHBOARD, do: 'stall', held: true });
    await openApp({ as: 'rahim' });
    await see('Imran Kabir');
    await see('Leave Policy');
    expect(screen.queryByText('Rahim Uddin')).toBeNull();
    // Today's date must not stand in for a date that the dashboard has yet to give.
    expect(screen.queryByText(dateOr(clock.now()))).toBeNull();
    // `OfficeTimeLog` gives this text as the fallback for In-Time and for Out-Time, which makes
    // two.
    expect(screen.getAllByText('--:--')).toHaveLength(2);
    sandbox.release();
    await see('Rahim Uddin');
  });

  test('offer another try when the dashboard fails', async () => {
    sandbox.next({ path: DASHBOARD, do: 'fail' });
    await openApp({ as: 'rahim' });
    await tapOnly('Try again');
    await see('Rahim Uddin');
  });

  test.each([
    ['rahim', false],
    ['rafiq', true],
  ])('let %s take a meal by the counter’s code: %s', async (login, scans) => {
    await openApp({ as: login });
    // The food card must be there first, or a missing scan button would prove nothing for "rahim".
    await see('My Food Record');
    expect(screen.queryByLabelText('Scan QR code') !== null).toBe(scans);
    await allAnswered();
  });

  test('stand fields of the wrong kind', async () => {
    // A number for a time, an object for a person, a word for a date, a null within a list and a
    // word for a list. The leave entry names no days taken, which must read as 0.
    const employeeDashboardViewModel = {
      employeeName: 'Rahim Uddin',
      checkIn: 900,
      supervisor: {},
      joiningDate: 'soon',
      leaveBalanceHistoryList: [null, { leaveType: 'Odd Leave', remainingDays: 2.5 }],
      applicationPendingViewModels: 'none',
    };
    sandbox.next({ path: DASHBOARD, do: 'answer', answer: { employeeDashboardViewModel } });
    await openHome();
    await see('2.5 Available');
    await see('0 Taken');
    await see('N/A');
  });

  test('all fill after an expired token, which is renewed once', async () => {
    // Not awaited yet, so that the token expires while the page is still opening. Several blocks
    // then need a new one, and they must share a single renewal.
    const opening = openHome();
    sandbox.expire('rahim', 'access');
    await opening;
    expect(sandbox.received('RefreshToken')).toHaveLength(1);
  });

  test('give way to Login when the refresh token is dead', async () => {
    await openHome();
    sandbox.expire('rahim', 'refresh');
    await leaveAndReturn();
    await waitFor(() => expect(onView()).toBe('Login'));
  });

  test('ask for the notices of the year that has begun since, and keep the old on a failure', async () => {
    await openHome();
    const year = clock.now().getFullYear() + 1;
    // Month 0 is January. If the clock stands in 2024, the page returns on 1 January 2025 and must
    // send the YearId "2025".
    const now = jest.spyOn(clock, 'now').mockReturnValue(new Date(year, 0, 1));
    sandbox.next({ path: 'GetAnnouncement', do: 'fail' });
    await leaveAndReturn();
    await asked('GetAnnouncement', 2);
    // `clearAllMocks` would leave the mocked date in place for the tests that follow.
    now.mockRestore();
    expect(sandbox.received('GetAnnouncement')[1]?.query).toMatchObject({ YearId: String(year) });
    await see(/^Fire drill/);
  });
});

describe('a favourite colleague', () => {
  test('is asked to meet once, and a failure keeps what was typed', async () => {
    await openHome();
    await tapOnly('Nadia Karim');
    await tapOnly('Meet me');
    await retype('Agenda Of Meet Me', 'Budget & tea');
    sandbox.next({ path: 'SendMeetMeNotify', do: 'refuse', text: 'Not now' });
    await tapOnly('Send Meet Me');
    await see('Not now');
    expect(screen.getByLabelText('Agenda Of Meet Me')).toHaveDisplayValue('Budget & tea');

    const send = screen.getByText('Send Meet Me');
    // Both presses come before any answer can be handled, so the second one meets a message that
    // is still being sent.
    fireEvent.press(send);
    fireEvent.press(send);
    await see('Message sent successfully.');
    // The skipped first entry is the refused message. The double press may add only one more, so
    // there is no third.
    const [, sent, again] = sandbox.received('SendMeetMeNotify');
    expect(again).toBeUndefined();
    expect(sent?.body).toMatchObject({
      sendByEmployeeName: 'Rahim Uddin, Executive, Finance & Accounts',
      recByEmployeeId: NADIA,
      agenda: 'Budget & tea',
      schedule: expect.stringMatching(/^\d\d?:\d\d [AP]M$/),
    });

    await tapOnly('Meet me');
    expect(screen.getByLabelText('Agenda Of Meet Me')).toHaveDisplayValue('Come to meet me now');
  });

  // A draft survives closing the form, but only for the colleague it was written to.
  test('is not offered the words that were typed for another', async () => {
    await openHome();
    await tapOnly('Nadia Karim');
    await tapOnly('Meet me');
    await see('To Nadia Karim [1102]');
    await retype('Agenda Of Meet Me', 'Your salary');
    await tapOnly('Close');
    await tapOnly('Meet me');
    expect(screen.getByLabelText('Agenda Of Meet Me')).toHaveDisplayValue('Your salary');
    await tapOnly('Close');
    await tapOnly('Imran Kabir');
    await tapOnly('Meet me');
    await see(/^To Imran Kabir/);
    expect(screen.getByLabelText('Agenda Of Meet Me')).toHaveDisplayValue('Come to meet me now');
  });

  test('is asked to come at the time of day, unless another was typed', async () => {
    await openHome();
    await tapOnly('Nadia Karim');
    const now = jest.spyOn(clock, 'now');
    // Sets the clock before the form opens, because the suggested time is taken at that moment.
    // The form must be closed when this is called: hour 13 then gives "1:05 PM".
    async function arrivalAt(hour: number) {
      now.mockReturnValue(new Date(2030, 0, 1, hour, 5));
      await tapOnly('Meet me');
      return screen.getByLabelText('Arrival Time');
    }

    expect(await arrivalAt(9)).toHaveDisplayValue('9:05 AM');
    await tapOnly('Close');
    expect(await arrivalAt(13)).toHaveDisplayValue('1:05 PM');
    await retype('Arrival Time', 'After lunch');
    await tapOnly('Close');
    expect(await arrivalAt(14)).toHaveDisplayValue('After lunch');
    await tapOnly('Send Meet Me');
    await see('Message sent successfully.');
    // Sending drops the typed words, so the clock decides again.
    expect(await arrivalAt(16)).toHaveDisplayValue('4:05 PM');
    now.mockRestore();
  });

  test.each([
    [['Thumbs down'], 'Successfull.'],
    [['Meet me', 'Send Meet Me'], 'Message sent successfully.'],
    [['Switch board'], 'Budget & forecast'],
  ])('answers to %p after the token has expired', async (buttons, outcome) => {
    await openHome();
    await tapOnly('Nadia Karim');
    // Expires only once the card is open, so that the request of the button itself meets the dead
    // token and has to be repeated after the renewal.
    sandbox.expire('rahim', 'access');
    for (const name of buttons) await tapOnly(name);
    await see(outcome);
    expect(sandbox.received('RefreshToken')).toHaveLength(1);
  });

  test('leaves the card with the bookmark, but not when the server refuses', async () => {
    await openHome();
    await tapOnly('Imran Kabir');
    sandbox.next({ path: 'CreateDirectoryBookmark', do: 'refuse' });
    await tapOnly('Remove bookmark');
    // The button is busy until the answer has been handled. Looking for the message earlier would
    // find none in any case.
    await waitFor(() => expect(screen.getByLabelText('Remove bookmark')).not.toBeBusy());
    expect(screen.queryByText('Successfull.')).toBeNull();

    await tapOnly('Remove bookmark');
    await see('Successfull.');
    await waitFor(() => expect(screen.queryByText('Imran Kabir')).toBeNull());
  });

  test.each(['fail', 'html', 'dead', 401] as const)(
    'is not said to be marked after %p',
    async (trouble) => {
      await openHome();
      await tapOnly('Imran Kabir');
      // Queued for two requests, so that a repeated one meets the same trouble instead of
      // succeeding.
      sandbox.next({ path: 'CreateDirectoryThumbsDown', do: trouble, times: 2 });
      await tapOnly('Thumbs down');
      await waitFor(() => expect(screen.getByLabelText('Thumbs down')).not.toBeBusy());
      expect(screen.queryByText('Successfull.')).toBeNull();
    },
  );

  test('cannot be reached without a phone, nor through a link that is no web address', async () => {
    await openHome();
    await tapOnly("Call Arif D'Costa");
    await see('Phone no is empty.');

    const answer = [
      { strSwitchBoardName: 'Prize', strSwitchBoardLink: 'intent://steal' },
      { strSwitchBoardName: 'Unlinked' },
    ];
    // The page itself asks `AllLanding` as well, so the query limits this answer to the switch
    // board.
    sandbox.next({
      path: 'AllLanding',
      query: { TableName: 'GetSwitchBoard' },
      do: 'answer',
      answer,
    });
    await tapOnly('Imran Kabir');
    await tapOnly('Switch board');
    await see('Prize');
    expect(screen.queryByText('Unlinked')).toBeNull();
    await tapOnly('Prize');
    await see('This cannot be opened.');
    expect(openURL).not.toHaveBeenCalled();

    await tapOnly('Text message');
    expect(openURL).toHaveBeenCalledWith('sms:01700001103?body=');
  });
});

test('the ID card is shared as a picture, and stays open when it cannot be captured', async () => {
  await openHome();
  await tapOnly('ID card');
  await see('NID / ID: 5500001101');
  // Only the first capture fails. The second press gets the file path of the mock again.
  jest.mocked(captureView).mockRejectedValueOnce(new Error('No memory'));
  await tapOnly('Share ID card');
  await see('Try again.');

  await tapOnly('Share ID card');
  await waitFor(() => expect(screen.queryByText(/^NID/)).toBeNull());
  // The whole list of calls is compared, which also shows that the failed capture shared nothing.
  expect(jest.mocked(sharePicture).mock.calls).toEqual([
    [{ address: 'file:///card.jpg', name: 'VCARD', message: 'Official ID Card' }],
  ]);
});

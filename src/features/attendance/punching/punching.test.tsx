/*
 * Drives the remote attendance and market visit screens through the whole app, against a sandbox
 * server and a simulated phone, and judges them mostly by the requests that server received. A
 * test opens a screen with `open`, presses with `punch` and reads the outcome with `sent`. `later`
 * moves the app's clock, because a press too soon after a punch is ignored. Sandbox and clock are
 * shared, so each test begins with a reset and ends with the clock's spies removed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { allAnswered, openApp, press, see, type } from '@testing/app';
import {
  camera,
  cancelNextPhoto,
  DHAKA,
  mapOnView,
  moveTo,
  outOfPocket,
  phone,
  refuseCameraOnce,
} from '@testing/phone';
import { sandbox } from '@testing/sandbox';
import { kyvURL } from '@/config';
import { clock } from '@/platform/clock';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';
import { PunchTime } from './PunchParts';

// The id matches the phone that `demandEverything` registers, so this phone counts as the approved
// one.
jest.mock('@/platform/device', () => ({ device: { id: 'a1', name: 'Mine', systemVersion: '15' } }));

const PATH = '/TimeSheet/RemoteAttendance';
const ALERT = 'Make sure your app has approved Location permission.';
const PRECISE = /^The precise location is needed/;
const UNCONFIRMED = /^The punch was not confirmed/;
const ELSEWHERE = { latitude: 23.8, longitude: 90.42 };
/**
 * His account is 9 while the signed-in user's is 1, so a request shows whose account it was built
 * from.
 */
const RAHIM = {
  EmployeeId: 1101,
  EmployeeName: 'Rahim Uddin',
  profileData: { employeeProfileLandingView: { intAccountId: 9 } },
};

/**
 * Both kinds of request go to one path, so the body has to tell them apart: 1 for status queries,
 * 2 for punches. A punch that the sandbox lets die is counted too.
 */
const sent = (partId: number) =>
  sandbox
    .received(PATH)
    .map(({ body }) => body as Record<string, unknown>)
    .filter((body) => body.partId === partId);

/**
 * `ms` counts from `Date.now()` at the call and does not add up: `later(4000)` after `later(2000)`
 * is about two seconds further on, not four. The value is fixed, so the clock stands still until
 * the next call.
 */
const later = (ms: number) =>
  jest.spyOn(clock, 'moment').mockReturnValue(new Date(Date.now() + ms));

async function open(
  route: 'RemoteAttendanceMainIndex' | 'MarketVisitMainIndex',
  employeeData?: object,
) {
  // With `employeeData` Nadia acts for somebody else; without it Rahim punches for himself.
  await openApp({ as: employeeData ? 'nadia' : 'rahim', at: [route, { employeeData }] });
  await allAnswered();
}

/**
 * Two separate acts, so that going back is rendered before the screen is opened anew.
 */
async function reopen() {
  await act(async () => NavigationService.goBack());
  await act(async () => NavigationService.navigate('RemoteAttendanceMainIndex'));
  await allAnswered();
}

async function punch(word = 'Check In') {
  await press(word);
  // Gives the handler a turn to make the button busy; otherwise the wait below could end before
  // the punch has begun.
  await act(async () => {});
  // The pattern fits both words, as the word may turn meanwhile. It does not fit the dialog's
  // "CHECK OUT", so that button can be pressed through this function as well.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Check / })).not.toBeBusy());
  await allAnswered();
}

/** Requests to this path stay on the phone until the function that it answers is run. */
function hold(path: string) {
  let release = () => {};
  const released = new Promise<void>((go) => (release = go));
  // Taken before the spy is set, or the mock would call itself.
  const request = axios.request.bind(axios);
  const spy = jest.spyOn(axios, 'request').mockImplementation(async (config) => {
    if (config.url?.includes(path)) await released;
    return request(config);
  });
  return async () => {
    // Requests already waiting still go out, through the `request` kept above.
    spy.mockRestore();
    await act(async () => release());
    await allAnswered();
  };
}

/**
 * The registration is an argument of the approval, so it runs first and its result is what Nadia
 * approves.
 */
function demandEverything() {
  sandbox.play('demandOfPunches', 'rahim', { needsPhoto: true, needsPhone: true });
  sandbox.play(
    'approve',
    'nadia',
    sandbox.play('registerPhone', 'rahim', { id: 'a1', name: 'Mine' }),
  );
}

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T10:00:00' }));
afterEach(() => {
  // `spyOn` returns the spy that is already there, so this also removes those set inside a test.
  for (const name of ['now', 'moment'] as const) jest.spyOn(clock, name).mockRestore();
});

describe('remote attendance', () => {
  test('checks in once, however often it is pressed, and then out', async () => {
    await open('RemoteAttendanceMainIndex');
    later(0); // the clock stands still
    await press('Check In');
    await punch();
    await punch('Check Out'); // the second half of a slow double press
    // One body for two presses of "Check In", and none for the early "Check Out". No setup asks
    // for a phone or photo here, hence the empty strings and the 0.
    expect(sent(2)).toEqual([
      {
        partId: 2,
        accountId: 1,
        employeeId: 1101,
        longitude: '90.4003',
        latitude: '23.7639',
        realTimeImageId: 0,
        deviceId: '',
        deviceName: '',
        visitingLocation: expect.stringMatching(/Dhaka/),
        isMarket: false,
      },
    ]);
    await see('Monday');

    later(2000);
    await punch('Check Out');
    // "Check out" with a small o is the word on the card; the button says "Check Out".
    await see('Check out');
    const [{ headers }] = sandbox.received('/map/reverse') as [
      ReturnType<typeof sandbox.received>[0],
    ];
    expect(headers).toMatchObject({ referer: kyvURL });
    // The address lookup must not carry the session's authorization.
    expect([headers.authorization, headers['sec-ch-ua']]).toEqual([undefined, undefined]);
  });

  test.each([
    ['the server', PATH],
    ['the place', '/reverse'],
  ])('is not sent again from the screen opened anew while it waits for %s', async (_, path) => {
    await open('RemoteAttendanceMainIndex');
    const release = hold(path);
    // Two minutes and a new position make the press look up the place afresh, so that the second
    // case has a request to hold.
    later(120_000);
    phone.position = { ...ELSEWHERE, altitude: 9, accuracy: 9 };
    await press('Check In');
    await act(async () => {});
    await reopen();
    await press('Check In');
    await allAnswered();
    await release();
    await see('Check Out');
    await see('Check in');
    expect(sent(2)).toHaveLength(1);
  });

  test('is not undone from a screen that has not heard the status', async () => {
    await open('RemoteAttendanceMainIndex');
    await punch();
    // Covers the question on opening and the one at the first press. The screen therefore still
    // says "Check In" to an employee who is in, and a punch sent blindly would check him out.
    sandbox.next({ path: PATH, do: 'dead', times: 2 });
    await reopen();
    await punch();
    await see(/^The server cannot be reached/);
    await punch();
    await see('Already checked in.');
    await see('Check Out');
    expect(sent(2)).toHaveLength(1);
  });

  test.each([
    ['before the press', (checkIn: () => unknown) => checkIn()],
    [
      'while the photo is taken',
      (checkIn: () => unknown) =>
        camera.mockImplementationOnce((options) => {
          // By now a status asked before the photo is out of date. Only another question after the
          // photo can reveal this check-in.
          checkIn();
          // The replacement serves one call, so this one reaches the usual camera and does not
          // loop.
          return camera(options);
        }),
    ],
  ])('checks nobody out who has checked in himself %s', async (_, meanwhile) => {
    demandEverything();
    await open('RemoteAttendanceMainIndex', RAHIM);
    await see('For Rahim Uddin [1101]');
    meanwhile(() => {
      sandbox.play('punch', 'rahim');
      later(60_000);
    });
    await punch();
    await see('Already checked in.');
    await see('Check Out');
    expect(sent(2)).toEqual([]);
  });

  test('is not lost with its photo when the status stays away the second time', async () => {
    demandEverything();
    await open('RemoteAttendanceMainIndex');
    camera.mockImplementationOnce((options) => {
      // The status before the photo came through and only the one after it dies. The punch must
      // still go out.
      sandbox.next({ path: PATH, do: 'dead' });
      later(60_000);
      return camera(options);
    });
    await punch();
    await see('Check Out');
    expect(sent(2)).toHaveLength(1);
  });

  test('takes no press that was meant for the word before the status came', async () => {
    sandbox.play('punch', 'rahim');
    // `open` is not used here, since it waits for all answers and this status is held back.
    await openApp({ as: 'rahim' });
    sandbox.next({ path: PATH, do: 'stall', held: true, times: 2 });
    await act(async () => NavigationService.navigate('RemoteAttendanceMainIndex'));
    await see('Check In');
    await waitFor(() => expect(screen.queryByTestId('shield')).toBeNull());
    // The late answer turns the word, and the shield has to appear with it to catch a press aimed
    // at "Check In".
    sandbox.release();
    await see('Check Out');
    expect(screen.getByTestId('shield')).toBeOnTheScreen();
  });

  test('its clock goes on', async () => {
    // A tenth of a second before the full minute, so the next minute is due almost at once.
    const now = jest.spyOn(clock, 'now').mockReturnValue(new Date('2026-06-15T09:59:59.900'));
    await open('RemoteAttendanceMainIndex');
    await see('9:59 AM');
    now.mockReturnValue(new Date('2026-06-15T10:00:00'));
    await see('10:00 AM');
  });

  test('goes out although the server keeps the status to itself, and turns the word', async () => {
    sandbox.next({ path: PATH, do: 'refuse', times: 2 });
    await open('RemoteAttendanceMainIndex');
    sandbox.next({ path: PATH, do: 'answer', answer: { statusCode: 200 } });
    // The status is refused before and after the punch, so the word can turn only by the answer to
    // the punch itself.
    sandbox.next({ path: PATH, do: 'refuse' });
    await punch();
    await see('Check Out');
    expect(sent(2)).toHaveLength(1);
  });

  test('says nothing of it to the next user, and does not lock out the last one', async () => {
    await open('RemoteAttendanceMainIndex');
    // Enough failures that no repeated question gets through and settles the punch.
    sandbox.next({ path: PATH, do: 'dead', times: 9 });
    const release = hold(PATH);
    await press('Check In');
    await act(async () => rootStore.userInfoSave(sandbox.userRecord('nadia')));
    await release();
    expect(screen.queryByText(UNCONFIRMED)).toBeNull();
    await act(async () => rootStore.userInfoSave(sandbox.userRecord('rahim')));
    expect(screen.getByRole('button', { name: 'Check In' })).not.toBeBusy();
  });

  test('takes no impatient press that lands just after a slow answer', async () => {
    await open('RemoteAttendanceMainIndex');
    const release = hold(PATH);
    await press('Check In');
    await act(async () => {});
    // The clock moves before the answer is let go. Twenty seconds after the press but none after
    // the answer, a press must still be ignored, so the pause has to count from the answer.
    later(20_000);
    await release();
    await punch('Check Out');
    expect(sent(2)).toHaveLength(1);
  });

  test.each([
    ['arrived', 'cut', 1],
    ['was lost', 'dead', 2],
  ] as const)(
    'an unanswered punch that %s is there once after another try',
    async (_, trouble, count) => {
      await open('RemoteAttendanceMainIndex');
      sandbox.next({ path: PATH, do: trouble });
      // Takes the status query that follows, so that nothing settles whether the punch arrived.
      sandbox.next({ path: PATH, do: 'dead' });
      await punch();
      await see(UNCONFIRMED);
      later(2000);
      await punch();
      await see('Check Out');
      expect(sent(2)).toHaveLength(count);
      expect(screen.queryByText('Check out')).toBeNull();
    },
  );

  test('with a photo: nothing without one, and the ids of the one who acts', async () => {
    demandEverything();
    await open('RemoteAttendanceMainIndex', RAHIM);
    // `phoneOf` gives '' while the setup is unknown and 'a1' once it demands the phone, and the
    // status was asked in both states.
    expect(new Set(sent(1).map(({ deviceId }) => deviceId))).toEqual(new Set(['', 'a1']));

    cancelNextPhoto();
    await punch();
    refuseCameraOnce();
    await punch();
    await see(/^Allow the camera/);
    sandbox.next({ path: 'UploadFile', do: 'fail' });
    await punch();
    await see(/^The photo could not be sent/);
    expect(sent(2)).toEqual([]);

    await punch();
    await screen.findByLabelText('Live photo');
    // Here the account is that of the signed-in user, 1, though the employee is Rahim.
    expect(sent(2)).toMatchObject([{ accountId: 1, employeeId: 1101, deviceName: 'Mine' }]);
    // After a punch with a photo, `remote.queryAfter` leaves the phone out.
    expect(sent(1).at(-1)).not.toHaveProperty('deviceId');
    // Index 0 is the upload that failed above.
    expect(sandbox.received('UploadFile')[1]?.query).toMatchObject({
      accountId: '1',
      tableReferrence: 'RemoteAttendance',
      documentTypeId: '32',
      createdBy: '1102',
    });
  });

  test('a reading moves the pin and leaves the cards alone; the watch ends with the screen', async () => {
    sandbox.play('punch', 'rahim');
    await open('RemoteAttendanceMainIndex');
    const before = screen.UNSAFE_getByType(PunchTime).props;
    await moveTo(ELSEWHERE);
    await allAnswered();
    expect(mapOnView().pins).toEqual([ELSEWHERE]);
    // `toBe` compares the object itself. A card drawn again would hand `PunchTime` new props, even
    // with equal contents.
    expect(screen.UNSAFE_getByType(PunchTime).props).toBe(before);
    expect(phone.watches.size).toBe(1);

    await moveTo(null);
    expect(screen.queryByText('Check Out')).toBeNull();
    await see('Check in');
    await act(async () => NavigationService.goBack());
    expect(phone.watches.size).toBe(0);
  });

  test('a silent geocoder sends no address, least of all that of the last place', async () => {
    await open('RemoteAttendanceMainIndex');
    const release = hold('/reverse');
    await moveTo(ELSEWHERE);
    // Finishes while the geocoder is still held, so a punch does not wait for the address without
    // end.
    await punch();
    await release();
    expect(sent(2)).toMatchObject([{ latitude: '23.8', visitingLocation: '' }]);
  });

  test.each<[string, string | RegExp, () => unknown]>([
    ['the permission', 'Turn on locaiton.', () => (phone.allows = 'nothing')],
    ['the precise position', PRECISE, () => (phone.allows = 'approximate')],
    ['the fix', 'Check GPS', () => (phone.position = null)],
  ])('when %s is gone, a press says "%s"', async (_, said, lose) => {
    await open('RemoteAttendanceMainIndex');
    lose();
    // Makes the last reading too old to use, so the press has to read again and meets the loss.
    later(120_000);
    await press('Check In');
    await see(said);
    await allAnswered();
    expect(sent(2)).toEqual([]);
  });
});

describe('a market visit', () => {
  async function choose(company: string | RegExp) {
    fireEvent.press(screen.getByRole('combobox', { name: 'Company' }));
    await press(company);
  }

  test('needs a company, keeps what was typed when refused, and is blank once recorded', async () => {
    await open('MarketVisitMainIndex');
    await punch();
    await see('Please select or enter a company name.');
    await choose('Enter Company Name...');
    await type('Company', 'হক & Sons');
    await type('Remarks', 'Samples');
    sandbox.next({ path: PATH, do: 'refuse', text: 'The day is closed' });
    await punch();
    await see('The day is closed');
    await punch();

    await see('Check Out');
    const visit = {
      visitingCompany: 'হক & Sons',
      visitingCompanyId: 0,
      remarks: 'Samples',
      isMarket: true,
    };
    // The refused punch and its repetition carry the same texts, so the refusal cleared nothing.
    // The id is 0 because the name was typed.
    expect(sent(2)).toMatchObject([visit, visit]);
    expect(sent(1).at(-1)).toEqual({ ...sent(2)[1], partId: 1 });
    expect(sent(1)[0]).not.toHaveProperty('visitingCompanyId');
    expect(screen.getByLabelText('Remarks')).toHaveDisplayValue('');
    expect(screen.getByLabelText('Location')).toHaveDisplayValue(/Dhaka/);
    // Unlike remote attendance, this screen keeps no watch on the position.
    expect(phone.watches.size).toBe(0);

    const asksForCompany = () => screen.queryAllByText(/^Please select/).length;
    // The earlier message may still be on show, so the count is compared and not its absence.
    const before = asksForCompany();
    await press('Check Out'); // the second half of a double press
    await allAnswered();
    expect(asksForCompany()).toBe(before);
  });

  test('begins at the next customer, though nobody checked out at the last one', async () => {
    await open('MarketVisitMainIndex');
    await choose('Bright & Sons Hardware');
    await punch();
    later(2 * 3_600_000);
    await choose(/^Riverbend/);
    await type('Remarks', 'Samples');
    await punch('Check Out');
    await see(/^The visit to Bright & Sons Hardware has not ended/);
    await press('CANCEL');
    expect(sent(2)).toHaveLength(1);

    await punch('Check Out');
    await punch('CHECK OUT');
    // Counted from the start again: two seconds after the check-out at two hours, enough for the
    // press to be taken as a new one.
    later(2 * 3_600_000 + 2000);
    await punch();
    later(3 * 3_600_000);
    await choose('Enter Company Name...');
    // Other capitals and a double space still name the company of the open visit, so the next
    // press checks out without the dialog.
    await type('Company', 'riverbend  builders and engineering consortium ltd');
    expect(sent(2)).toHaveLength(3);
    await punch('Check Out');
    // In and out at 4101, then in and out at the next customer. The remark typed before the dialog
    // waits for the visit it was meant for and is not spent on the check-out.
    expect(sent(2).map((one) => [one.visitingCompanyId, one.remarks])).toEqual([
      [4101, ''],
      [4101, ''],
      [4103, 'Samples'],
      [0, ''],
    ]);
  });

  test('is not begun by the answer to an old question', async () => {
    await open('MarketVisitMainIndex');
    await choose('Bright & Sons Hardware');
    await punch();
    later(2000);
    await choose(/^Riverbend/);
    await punch('Check Out');
    // This ends the visit while the dialog still asks about it. Sending a punch on "CHECK OUT"
    // would now begin a new one.
    sandbox.play('punch', 'rahim', { company: 'Bright & Sons Hardware' }); // on another phone
    await outOfPocket(60);
    later(4000);
    await allAnswered();
    await see('Check In');
    await punch('CHECK OUT');
    await see('Not checked in any more.');
    expect(sent(2)).toHaveLength(1);
  });

  test("is made where the phone is now, in the employee's name", async () => {
    demandEverything();
    await open('MarketVisitMainIndex', RAHIM);
    const first: unknown = screen.getByLabelText('Location').props.value;
    await moveTo(ELSEWHERE);
    later(30 * 60_000);
    await choose('Bright & Sons Hardware');
    await punch();
    // The market twin takes the account from the employee, 9, where remote attendance takes the
    // user's.
    expect(sent(2)).toMatchObject([{ latitude: '23.8', accountId: 9, visitingCompanyId: 4101 }]);
    // The address must be neither missing nor the one shown before the move.
    expect(['', first]).not.toContain(sent(2)[0]?.visitingLocation);
    expect(sandbox.received('UploadFile')[0]?.query).toMatchObject({
      accountId: '9',
      createdBy: '1101',
    });
  });

  test.each<[string, string | RegExp, () => unknown]>([
    ['fix', 'Check GPS', () => moveTo(null)],
    ['address', /^The address of this/, () => sandbox.next({ path: '/map/reverse', do: 'dead' })],
  ])('is not made at the last place when the next gives no %s', async (_, said, trouble) => {
    await open('MarketVisitMainIndex');
    await choose('Bright & Sons Hardware');
    await moveTo(ELSEWHERE);
    await trouble();
    // Half an hour makes the reading on show too old, so the press cannot fall back on it.
    later(30 * 60_000);
    await punch();
    await see(said);
    expect(sent(2)).toEqual([]);

    await moveTo(ELSEWHERE);
    await punch(); // brings the address
    await punch();
    expect(sent(2)).toMatchObject([{ latitude: '23.8', visitingCompanyId: 4101 }]);
  });

  test.each([
    ['nothing', ALERT],
    ['approximate', PRECISE],
  ] as const)(
    'allowed %s it alerts and sends nothing, until all is allowed',
    async (allows, said) => {
      phone.allows = allows;
      // A market visit shows a refused status as a toast, by `tellsRefusedQuery`.
      sandbox.next({ path: PATH, do: 'refuse', text: 'No status today' });
      await open('MarketVisitMainIndex');
      await see('No status today');
      await see(said);
      await press('OK');
      await choose('Bright & Sons Hardware');
      phone.allows = 'everything';
      // The first press after the permission only brings the place; the second one records.
      await punch();
      expect(sent(2)).toEqual([]);
      await punch();
      expect(sent(2)).toMatchObject([{ latitude: String(DHAKA.latitude) }]);
    },
  );
});

import { act, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, onView, openApp, see, setDay } from '@testing/app';
import { hub, hubSends } from '@testing/hub';
import { DHAKA, moveTo, phone, scan } from '@testing/phone';
import { isShown, queries, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';

const RAHIM = 1101;
const NADIA = 1102;

let meetingId: number;
const ticks = new Set<() => void>();
/**
 * Taken before the spy is set up and bound to its object; without it the mock would call itself
 * for the delays it lets through.
 */
const later = clock.later.bind(clock);

beforeEach(() => {
  setDay('2026-03-10T20:00:00', 'nothing yet');
  meetingId = sandbox.play('plan meeting', 'nadia');
  // The ten seconds between two claims pass by `tick`.
  jest.spyOn(clock, 'later').mockImplementation((ms, run) => {
    // Only the pause between claims is held back. The app's other delays run as usual.
    if (ms !== 10_000) return later(ms, run);
    ticks.add(run);
    // Cancelling removes the entry, as the real timer would go. The test of the covered screen
    // counts on that when it expects an empty set.
    return () => void ticks.delete(run);
  });
});

async function tick() {
  // Copied and cleared before anything runs, because a claim may schedule the next one. That one
  // has to wait for the next `tick` instead of running in this one.
  const due = [...ticks];
  ticks.clear();
  await act(async () => due.forEach((run) => run()));
  await allAnswered();
}

async function open(as = 'rahim') {
  await openApp({ as, at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Month-end closing');
  await allAnswered();
}

const posted = () => queries('MeetingAttendeeAttendence');
/**
 * Counts how often the meeting was read, which tells a reload from a screen that merely stays as
 * it is.
 */
const loads = () => sandbox.received('GetMeetingAgendaDetails').length;
const toast = (type: string) => screen.getByTestId(`toast-${type}`);

describe('by code', () => {
  test('the right code is posted once, with the position, and the in-time shows', async () => {
    await open();
    await tap('Scan QR for Attendance');
    // The blanks around the id must not matter. The comparison below covers the full list, so a
    // second post would fail it.
    await scan(` ${meetingId} `);
    await see('In-time');
    expect(toast('success')).toHaveTextContent(/Attendance recorded/);
    expect(posted()).toEqual([
      `meetingId=${meetingId}&employeeId=${RAHIM}&latitude=23.7639&longitude=90.4003`,
    ]);
    expect(isShown('CANCEL')).toBe(false);
  });

  test("another meeting's code sends nothing", async () => {
    await open();
    await tap('Scan QR for Attendance');
    // The right id with a digit more: for meeting 5 the text is "51", which a check of the
    // beginning alone would accept.
    await scan(`${meetingId}1`);
    expect(toast('warning')).toHaveTextContent(/Wrong QR code!/);
    expect([isShown('CANCEL'), posted()]).toEqual([false, []]);
  });

  test('a refusal is an error, and a refused position travels as empty texts', async () => {
    phone.allows = 'nothing';
    await open();
    sandbox.next({ path: 'MeetingAttendeeAttendence', do: 'refuse', text: 'Too late' });
    await tap('Scan QR for Attendance');
    await scan(String(meetingId));
    await allAnswered();
    expect(toast('error')).toHaveTextContent(/Too late/);
    expect(posted()).toEqual([expect.stringMatching(/&latitude=&longitude=$/)]);
  });

  test("the coordinator's own entry stays after a refusal, and goes back once it is taken", async () => {
    await open('nadia');
    await tap('Attendance QR');
    sandbox.next({ path: 'MeetingAttendeeAttendence', do: 'fail' });
    await tap('Entry my attendance');
    expect(toast('error')).toHaveTextContent(/Try again/);
    expect(onView()).toBe('AttendanceQrCode');

    await tap('Entry my attendance');
    await see('In-time');
    expect(onView()).toBe('MeetingDetails');
    expect(posted()[1]).toBe(`meetingId=${meetingId}&employeeId=${NADIA}&latitude=&longitude=`);
  });
});

describe('by position', () => {
  test('claims go on without a word until one is accepted, and then end', async () => {
    await open();
    expect(hub.invoked).not.toHaveBeenCalled();
    const before = loads();
    // One claim is answered with a refusal and the next breaks off. Neither may show an alert or
    // load the meeting again.
    hub.invoked
      .mockResolvedValueOnce('Your Are Out Of Range')
      .mockRejectedValueOnce(new Error('Cut'));
    await tick();
    await tick();
    expect([loads(), screen.queryByRole('alert')]).toEqual([before, null]);

    // Stored before the accepted claim, so that the load which follows finds the in-time.
    sandbox.play('attend meeting', 'rahim', meetingId);
    hub.invoked.mockResolvedValueOnce('Success');
    await tick();
    await see('In-time');
    // One tick more than there are claims: the count of three below shows that they have ended.
    await tick();
    expect(hub.invoked).toHaveBeenCalledTimes(3);
    // Compared as text, which also pins the order of the keys and that the position travels as
    // strings.
    expect(JSON.stringify(hub.invoked.mock.lastCall)).toBe(
      `["MeetingAttendanceByEmployeeIdSignalR",{"meetingId":${meetingId},"employeeId":${RAHIM},"latitude":"23.7639","longitude":"90.4003"}]`,
    );
    // The connection for claims is gone, and one is left. While a claim is pending there are two,
    // as the last test of this block counts.
    expect(hub.lines.size).toBe(1);
  });

  test('without a position nothing is claimed, until there is one', async () => {
    phone.position = null;
    await open();
    await moveTo(DHAKA);
    // The first tick after the move still sends nothing; the second one does, so both are needed.
    await tick();
    expect(hub.invoked).not.toHaveBeenCalled();
    await tick();
    expect(hub.invoked).toHaveBeenCalledTimes(1);
  });

  test('whoever leaves the position service off is asked once, not at every claim', async () => {
    phone.position = null;
    await open();
    await tick();
    await tick();
    await tap('Scan QR for Attendance');
    expect(phone.askedToSwitchOn).toBe(1);
  });

  test('claims begin when the hour before the start does, though nothing is pressed', async () => {
    // Start at 21:02, seen from 20:00, so the hour before it begins at 20:02. The first tick comes
    // too early, and the second finds the server's clock at exactly that moment.
    meetingId = sandbox.play('plan meeting', 'nadia', { startsIn: 62 });
    await open();
    await tick();
    expect(hub.invoked).not.toHaveBeenCalled();
    jest.mocked(clock).serverNow.mockReturnValue(new Date('2026-03-10T20:02:00Z'));
    await tick();
    expect(hub.invoked).toHaveBeenCalledTimes(1);
  });

  test('a covered screen holds no timer and no connection, not even an unanswered claim', async () => {
    await open('nadia');
    // Never settles, so the connections have to be closed without waiting for the answer.
    hub.invoked.mockReturnValue(new Promise(() => {}));
    await tick();
    expect(hub.lines.size).toBe(2);
    await tap('Attendance QR');
    await waitFor(() => expect([hub.lines.size, ticks.size]).toEqual([0, 0]));
  });
});

test("somebody else's attendance shows at once; an event that names nobody loads nothing", async () => {
  await open();
  const event = `Quillmoran_Vusk_Kyv_2023_${meetingId}`;
  const before = loads();
  // No payload, no id, and the id 0: none of them names a person.
  for (const payload of [null, {}, { employeeId: 0 }]) await hubSends(event, payload);
  await allAnswered();
  expect(loads()).toBe(before);

  // The event carries just the id; the time comes from the load it sets off, so the attendance
  // must be stored first.
  sandbox.play('attend meeting', 'nadia', meetingId);
  await hubSends(event, { employeeId: NADIA });
  await see('In-time');
});

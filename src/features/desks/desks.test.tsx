/*
 * Drives the desk screens as a user would, against a sandbox in place of the server, and checks
 * both what is shown and what was sent. A test first sets the scene with `sandbox.play` or
 * `sandbox.next`, then opens a screen as "rahim" and presses, picks or scans. The clock is set
 * before each test, so that "today" is 2026-06-10 throughout.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { allAnswered, choose, onView, openApp, see, setDay } from '@testing/app';
import { scan } from '@testing/phone';
import { isShown, pickDay, queries, tap } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { lookUnder } from '@/patterns/acting/words';
import type { To } from '@/patterns/screens';
import { COLORS } from '@/ui/theme';

/**
 * Stands for the record that the list of floors hands on. At 50 an hour, the 90 minutes from 15:30
 * to 17:00 cost 75.00, which the first test looks for.
 */
const FLOOR = {
  officeId: 600,
  officeName: 'Dreswick Headquarters',
  floorId: 602,
  floorfName: 'Level 3',
  ratePerHour: 50,
};

/**
 * Waits for the first answers as well, so that a test can look for rows at once.
 */
async function open(at: To) {
  await openApp({ as: 'rahim', at });
  await allAnswered();
}

beforeEach(() => setDay('2026-06-10T13:10:00', 'nothing yet'));

/**
 * Presses a button twice before the screen is drawn again, as a hasty thumb would. Both presses
 * happen inside one `act`, so the second meets the button as it was, not yet disabled. Without
 * `at`, the last button of that name is taken, which is the one in a dialog opened over the page.
 */
async function twice(name: string, at = -1) {
  const button = screen.getAllByText(name).at(at)!;
  await act(async () => [fireEvent.press(button), fireEvent.press(button)].at(0));
  await allAnswered();
}

describe('the desks of a floor', () => {
  test('are booked once; a refusal keeps the form, which goes along to another desk', async () => {
    sandbox.play('book desk', 'nadia', '301', { from: '15:00', to: '16:00' });
    await open(['AllPellowinSeats', FLOOR]);
    await act(async () => fireEvent.press(screen.getAllByText('Book')[0]!));
    // With the form open under the first desk, "Book" number 0 is that desk's own, 1 sends the
    // form and 2 is the next desk's. The times are still blank, so nothing may be sent.
    await twice('Book', 1);
    expect(bodies('SaveEmployeeDeskBook')).toEqual([]);

    await pickDay('From Time', '15:30');
    expect(isShown(/^Rate will be/)).toBe(false);
    await pickDay('To Time', '17:00');
    await see('Rate will be 75.00 for 90 minutes.');
    // 15:30 to 17:00 runs into the other booking of 15:00 to 16:00, so this one request is
    // refused.
    await twice('Book', 1);
    expect(bodies('SaveEmployeeDeskBook')).toHaveLength(1);
    await see('Nadia Karim has booked this desk');

    // Moves the form under desk 302. The rate is seen again without picking a time, as the hours
    // went along.
    await act(async () => fireEvent.press(screen.getAllByText('Book')[2]!));
    await see('Rate will be 75.00 for 90 minutes.');
    // The form now stands below the second desk's own "Book", so its button has become number 2.
    await twice('Book', 2);
    expect(isShown('Book Date')).toBe(false);
    // The refused request is skipped. The floor's `floorfName` has to arrive as `floorName`, and
    // both times carry the ending that `wireTime` adds.
    expect(bodies('SaveEmployeeDeskBook').slice(1)).toEqual([
      {
        empBookId: 0,
        officeId: 600,
        officeName: 'Dreswick Headquarters',
        floorId: 602,
        floorName: 'Level 3',
        employeeId: 1101,
        employeeName: 'Rahim Uddin',
        deskId: 9302,
        deskName: 'Desk 302',
        reservationDate: '2026-06-10',
        isActive: true,
        isCheckIn: false,
        createdBy: 1101,
        updatedAt: expect.stringMatching(/^2026-06-10T/),
        fromTime: '2026-06-10T15:30:00.393Z',
        toTime: '2026-06-10T17:00:00.393Z',
      },
    ]);
  });

  test('that were booked for another day without an answer stand under "Upcoming Booking"', async () => {
    await open(['OpenDeskIndex']);
    await tap(/Level 3/);
    await act(async () => fireEvent.press(screen.getAllByText('Book')[0]!));
    await pickDay('Book Date', '2026-06-11');
    await pickDay('From Time', '09:00');
    await pickDay('To Time', '10:00');
    // The booking is made but its answer is lost, so the user has to be told where to look for it.
    sandbox.next({ path: 'SaveEmployeeDeskBook', do: 'cut' });
    await twice('Book', 1);
    await see(lookUnder('Upcoming Booking'));
    // Nobody presses a tab here: the list has to open on the upcoming bookings by itself.
    await tap('Back');
    await see('Desk No 301');
  });

  test('show their hours, the odd ones too, and no cost without a rate', async () => {
    // Hour 9 has a share booked, 10 has an entry without a share, 11 is no record at all and 12 is
    // missing. They are expected as booked, grey, free and free.
    const bookingDetails = { 9: { bookingPercentage: 5 }, 10: { bookingPercentage: null }, 11: 7 };
    sandbox.next({
      path: 'DeskDetailsByFloor',
      do: 'answer',
      answer: [{ deskId: 1, bookingDetails }],
    });
    await open(['AllPellowinSeats', { ...FLOOR, ratePerHour: null }]);
    const colours = [9, 10, 11, 12].map(
      (hour) => StyleSheet.flatten(screen.getByTestId(`hour-${hour}`).props.style).backgroundColor,
    );
    expect(colours).toEqual([COLORS.yellow, COLORS.lightGray, COLORS.primary, COLORS.primary]);
    expect(StyleSheet.flatten(screen.getByTestId('now').props.style).left).toBe('39.6%');

    await tap('Book');
    // With both times picked, the missing rate is all that can keep the cost away.
    await pickDay('From Time', '15:30');
    await pickDay('To Time', '17:00');
    expect(isShown(/Rate will be|NaN/)).toBe(false);
  });
});

// An answer without bookings leaves the ten hours from 9 to 18 empty. A failed one must show no
// empty hour, since nothing is known of the desk, but say that loading failed.
test.each([
  [{ do: 'answer', answer: [{ bookingDetails: {} }] }, 10],
  [{ do: 'fail' }, 0],
] as const)('after %j, a desk looks free for %i hours', async (trouble, hours) => {
  sandbox.next({ path: 'GetDeskDetailsByFloorWithInfo', ...trouble });
  await open(['SeatBookingInfo', { deskInfo: { deskId: 9301 }, officeInfo: FLOOR }]);
  expect(screen.queryAllByText('No booking data.')).toHaveLength(hours);
  expect(isShown('The bookings could not be loaded.')).toBe(hours === 0);
});

test('a forged code adds no field; a refused one is told, and the next is read', async () => {
  sandbox.play('book desk', 'rahim', '302');
  await open(['PellowinCheckIn', { item: {}, paramsItem: FLOOR }]);
  // The text of the code must travel whole as `hotDeskNo`. Were it pasted into the query
  // unescaped, its second half would be read as another `employeeId`.
  await scan('301&employeeId=1102');
  await see('This desk is on another floor');
  // Scanned without opening the screen again: a refusal must leave the scanner reading.
  await scan('302');
  await see('Welcome to desk 302');
  const sent = { checkInOrOut: 'in', employeeId: '1101', floorId: '602' };
  expect(asked('HotDeskAssignByBooking')).toEqual([
    { ...sent, hotDeskNo: '301&employeeId=1102' },
    { ...sent, hotDeskNo: '302' },
  ]);
  expect(onView()).not.toBe('PellowinCheckIn');
});

test('an occupied desk is told as a warning, and leads back all the same', async () => {
  sandbox.play('book desk', 'nadia', '302', { isIn: true });
  await open(['PellowinCheckIn', { item: {}, paramsItem: FLOOR }]);
  await scan('302');
  await see('Desk 302 is already occupied by Nadia Karim');
  expect(onView()).not.toBe('PellowinCheckIn');
});

test('a seat of the grid is taken by its code, past the grid, and given up', async () => {
  // Desk 305 is held until 14:30, which leaves 15:00 to 16:30 free on it.
  sandbox.play('book desk', 'nadia', '305', { from: '13:15', to: '14:30' });
  sandbox.play('book desk', 'rahim', '306', { isIn: true });
  await open(['OpenDeskAvailablity']);
  await choose('Floor', 'Level 3');
  await allAnswered();
  await tap('306');
  await see('Do you want to check out the seat?');
  await twice('Check Out');
  await see('The seat is free again');
  expect(queries('HotDeskAssign')).toEqual(['checkInOrOut=out&employeeId=1101&hotDeskNo=306']);

  // Seat 304 is pressed but 305 is scanned below, and it is 305 that must be taken.
  await tap('304');
  await pickDay('From Time', '15:00');
  // Without a "To Time" this must not go on to the scanner, or the next pick would find no field.
  await tap('Save');
  await pickDay('To Time', '16:30');
  await tap('Save');
  await scan('305');
  await see('Desk 305 is yours');
  expect(queries('HotDeskAssign')[1]).toBe(
    'checkInOrOut=in&employeeId=1101&hotDeskNo=305&fromDate=2026-06-10 15:00:00&toDate=2026-06-10 16:30:00&floorId=602',
  );
  expect(onView()).toBe('SearchHeader');
});

/*
 * Checks the rules that take a trip one step further: what is sent, what the button says, what
 * blocks a step and what is merely asked about. `tripWith` builds a stored trip with a chosen
 * number of milestones reached, and `step` adds a fixed time, place and user. `milestonesIn` then
 * shortens the body to four signs, so that one table row can state a whole outcome. Stored and new
 * values differ throughout, which shows where each sent value came from.
 */
import { nobody } from '@/store/models/user';
import type { VehicleTrip } from './records';
import {
  doubtOf,
  lackOf,
  nextTrip,
  stageOf,
  stepLabel,
  type Step,
  type TripEntries,
} from './steps';

/**
 * Must keep the order in which the milestones are reached, since `tripWith(2)` fills the first
 * two.
 */
const FIELDS = ['FirstRoundStart', 'FirstRoundEnd', 'SecondRoundStart', 'SecondRoundEnd'];

/**
 * Neither mileage counts as a reading here, so a row that needs one has to supply it.
 */
const ENTRIES: TripEntries = {
  vehicle: { value: 9221, label: 'Dhaka Metro-Ga 31-4207' },
  group: 'Single',
  purpose: 'Official',
  startMileage: '',
  endMileage: '0',
  comments: '',
};

/** A trip on which the first milestones were reached, each at an hour and a house of its own. */
const tripWith = (reached: number, more: VehicleTrip = {}): VehicleTrip => ({
  intTripId: 5,
  strVehicleNo: 'Dhaka Metro-Ga 31-4207',
  numStartMileage: 1520,
  ...Object.fromEntries(
    FIELDS.flatMap((name, at) => [
      [`dte${name}DateTime`, at < reached ? `2026-06-15T0${at + 1}:00:00` : null],
      [`str${name}Lat`, at < reached ? `23.${at + 1}` : ''],
      [`str${name}Long`, at < reached ? `90.${at + 1}` : ''],
      [`str${name}Address`, at < reached ? `House ${at + 1}` : ''],
    ]),
  ),
  ...more,
});

/**
 * `more` replaces whole properties. A test that changes one entry must therefore spread `ENTRIES`
 * itself, or the other entries are lost.
 */
const step = (trip: VehicleTrip, more: Partial<Step> = {}): Step => ({
  trip,
  entries: ENTRIES,
  lastMileage: 0,
  user: { ...nobody, intEmployeeId: 1106 },
  now: '2026-06-15T09:00:00.000Z',
  today: '2026-06-15',
  position: { latitude: 23.9, longitude: 90.9 },
  address: 'House 9',
  ...more,
});

/** `S` for the stored values, `N` for now and here, `-` for none. */
function milestonesIn(body: Record<string, unknown>, trip: VehicleTrip) {
  const valuesOf = (of: Record<string, unknown>, name: string) =>
    ['DateTime', 'Lat', 'Long', 'Address'].map(
      (part) => of[`${part === 'DateTime' ? 'dte' : 'str'}${name}${part}`],
    );
  // Has the order of the parts in `valuesOf` and the values that `step` uses by default. If a
  // default changes there, this must change too, or a new milestone comes out as "?".
  const now = ['2026-06-15T09:00:00.000Z', '23.9', '90.9', 'House 9'];
  return FIELDS.map((name) => {
    const sent = valuesOf(body, name);
    if (String(sent) === String(now)) return 'N';
    // Tested before the stored values, because a milestone not yet reached is just as empty in the
    // trip and would otherwise count as "S". As text, null and an empty string are alike, so this
    // does not tell them apart.
    if (String(sent) === String([null, '', '', ''])) return '-';
    return String(sent) === String(valuesOf(trip, name)) ? 'S' : '?';
  }).join(' ');
}

const [SINGLE, ROUND] = [{ intTripGroup: 1 }, { intTripGroup: 2 }];

// A round trip fills one milestone per step. A single trip fills the last three together: with one
// reached, every position after the first gets the present time and place, hence "S N N N".
// Completing it moves those three once more, and only then is the status 3.
test.each([
  ['a new trip', {}, 'যাত্রা শুরু (Start Trip)', 'N - - -', 2],
  ['a pending single one', tripWith(0, SINGLE), 'যাত্রা শুরু (Start Trip)', 'N - - -', 2],
  ['a round one, going', tripWith(1, ROUND), 'শেষ (End)', 'S N - -', 2],
  ['a round one, there', tripWith(2, ROUND), 'শুরু (Start)', 'S S N -', 2],
  ['a round one, coming back', tripWith(3, ROUND), 'যাত্রা শেষ (End Trip)', 'S S S N', 2],
  ['a round one, back', tripWith(4, ROUND), 'কমপ্লিট (Complete Trip)', 'S S S S', 3],
  ['a single one, going', tripWith(1, SINGLE), 'যাত্রা শেষ (End Trip)', 'S N N N', 2],
  ['a single one, there', tripWith(4, SINGLE), 'কমপ্লিট (Complete Trip)', 'S N N N', 3],
])('the step of %s', (_, trip: VehicleTrip, label, milestones, intStatus) => {
  const body = nextTrip(step(trip));
  expect(stepLabel(trip)).toBe(label);
  expect(milestonesIn(body, trip)).toBe(milestones);
  expect(body).toMatchObject({ intStatus, isTripComplete: intStatus === 3 });
});

test('a completed trip has no step', () => {
  // All four milestones alone would mean "ready to complete", with a button; the flag outranks
  // them.
  const trip = tripWith(4, { isTripComplete: true });
  expect([stageOf(trip), stepLabel(trip)]).toEqual(['completed', undefined]);
});

test("a new trip is its driver's, also while the fleet is unknown, and has no address before there is one", () => {
  const entries = { ...ENTRIES, group: 'Round', purpose: 'Personal' } as const;
  // No `driver` is passed, so the driver's number has to come from the user, 1106. The start
  // mileage comes from the last reading, as the trip has none stored.
  const body = nextTrip(step({}, { entries, lastMileage: 1520, address: '' }));
  expect(JSON.parse(JSON.stringify(body))).toMatchObject({
    intTripId: 0,
    dteTripDate: '2026-06-15',
    intDriverEnroll: 1106,
    intVehicleId: 9221,
    strTripType: 'Personal',
    intTripGroup: 2,
    numStartMileage: 1520,
    strTripCreateLat: '23.9',
  });
  // An empty address becomes undefined, and JSON leaves out such a key.
  expect(JSON.stringify(body)).not.toContain('"strTripCreateAddress"');
});

test('what the requisition laid down goes back as it came', () => {
  // The values differ from what the step would fill in: the date is a day before `today`, and 1101
  // is not the user. A stored value that got replaced would show.
  const planned = {
    dteTripDate: '2026-06-14T00:00:00',
    strTripPurpose: 'Bank papers',
    strRemarks: 'Approved',
    intTransportBookingId: 77,
    intUseBy: 1101,
    strBookingAddress: 'Dhanmondi',
    intBookingDriverEnroll: 1106,
  };
  expect(nextTrip(step(tripWith(0, planned)))).toMatchObject(planned);
});

const ENDING = 'Add correct end mileage';
/**
 * Overrides the 1520 that `tripWith` gives, because its second argument is spread last.
 */
const UNREAD = { numStartMileage: 0 };
/**
 * The second round is under way, and 1700 is the end mileage stored so far.
 */
const HALF_WAY = tripWith(3, { ...ROUND, numEndMileage: 1700 });

// The checks run in the order vehicle, unreadable figures, start, end, and the first lack is the
// one reported. "12,5" is refused only while no reading is known; with a last reading of 1520 the
// typed start is not looked at. The first end of a round trip needs no mileage, since its second
// round has not started.
test.each<[string, VehicleTrip, Partial<TripEntries>, number, string | undefined]>([
  ['no vehicle', {}, { vehicle: null }, 1520, 'Select Vehicle '],
  ['a vehicle never read', {}, {}, 0, 'Add Start mileage'],
  ['a start of nothing', {}, { startMileage: '0' }, 0, 'Add Start mileage'],
  ['a start that cannot be read', {}, { startMileage: '12,5' }, 0, '"12,5" is not a number'],
  ['a start that no longer counts', {}, { startMileage: '12,5' }, 1520, undefined],
  ['a start that was typed', {}, { startMileage: '12.5' }, 0, undefined],
  ['a last reading', {}, {}, 1520, undefined],
  ['a pending trip never read', tripWith(0, UNREAD), {}, 0, 'Add Start mileage'],
  ['a single end without its mileage', tripWith(1, SINGLE), {}, 0, ENDING],
  ['a stored end', tripWith(4, { ...SINGLE, numEndMileage: 1600 }), {}, 0, undefined],
  ['the first end of a round trip', tripWith(1, ROUND), {}, 0, undefined],
  ['its last end without a mileage', tripWith(3, ROUND), {}, 0, ENDING],
  ['its last end', tripWith(3, ROUND), { endMileage: '1600' }, 0, undefined],
  ['its completion', tripWith(4, { ...ROUND, numEndMileage: 1600 }), {}, 0, undefined],
])('%s', (_, trip, typed, lastMileage, lack) => {
  expect(lackOf({ trip, entries: { ...ENTRIES, ...typed }, lastMileage })).toBe(lack);
});

const BELOW_START = 'The end mileage, 1500, is below the start, 1520. Is that right?';
const STILL_HALF_WAY = 'The end mileage is still that of half-way, 1700. Is that right?';

// An entry of "0" falls back on the stored 1700 and so raises the half-way question, while 1600
// differs from it and lies above 1520. Once all milestones are reached, a stored 1500 is not asked
// about again, but a newly typed 1500 is.
test.each<[string, VehicleTrip, endMileage: string, question: string | undefined]>([
  ['a single trip, ended below its start', tripWith(1, SINGLE), '1500', BELOW_START],
  ['a single trip', tripWith(1, SINGLE), '1600', undefined],
  ['the first round', tripWith(1, ROUND), '1500', undefined],
  ['the last round, below the start', tripWith(3, ROUND), '1500', BELOW_START],
  ['the last round, as at half-way', HALF_WAY, '1700', STILL_HALF_WAY],
  ['the last round, left as it was', HALF_WAY, '0', STILL_HALF_WAY],
  ['the last round, which corrects half-way', HALF_WAY, '1600', undefined],
  ['a trip that has ended', tripWith(4, { ...ROUND, numEndMileage: 1500 }), '1500', undefined],
  ['an end corrected below the start', tripWith(4, ROUND), '1500', BELOW_START],
])('the doubt about the end of %s', (_, trip, endMileage, question) => {
  // `doubtOf` does not use the last reading, so 0 will do for each row.
  const entries = { ...ENTRIES, endMileage };
  expect(doubtOf({ trip, entries, lastMileage: 0 })).toBe(question);
});

// A waiting trip takes the last reading first, then its stored one, then what was typed. A trip
// under way puts its stored 1520 before the newer 1550.
test.each<[string, VehicleTrip, number, number]>([
  ['a new trip', {}, 1550, 1550],
  ['a trip that waits without a reading', tripWith(0, UNREAD), 1550, 1550],
  ['a trip that waits with an older one', tripWith(0), 1550, 1550],
  ['a trip that waits, while no newer one is known', tripWith(0), 0, 1520],
  ['a trip that waits for a car never read', tripWith(0, UNREAD), 0, 1600],
  ['a trip under way', tripWith(1), 1550, 1520],
])('the start mileage of %s', (_, trip, lastMileage, numStartMileage) => {
  // 1600 matches neither reading, so it can only appear where both are missing.
  const entries = { ...ENTRIES, startMileage: '1600' };
  expect(nextTrip(step(trip, { entries, lastMileage }))).toMatchObject({ numStartMileage });
});

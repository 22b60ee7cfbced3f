import type { Point } from '@/platform/position/types';
import { asTexts } from '@/patterns/position/position';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { mistyped } from '@/ui/fields/figures';
import { amountOf } from '@/ui/format/fallbacks';
import { milestoneFields, milestonesOf, NOT_REACHED } from './milestones';
import { TripGroup, TripStatus } from './records';
import type { TripGroupName, VehicleDriver, VehicleTrip } from './records';

/** What the driver enters. The first three fields only begin a trip of the driver's own. */
export type TripEntries = {
  vehicle: DropDownOption | null;
  group: TripGroupName;
  purpose: 'Official' | 'Personal';
  startMileage: string;
  endMileage: string;
  comments: string;
};

export const isRoundTrip = ({ intTripGroup }: VehicleTrip) =>
  Number(intTripGroup) === TripGroup.Round;

const STAGES = [
  'not started',
  'first round under way',
  'between rounds',
  'second round under way',
  'ready to complete',
] as const;

type TripStage = (typeof STAGES)[number] | 'completed';

const reachedBy = (trip: VehicleTrip) => {
  const next = milestonesOf(trip).findIndex(({ time }) => !time);
  return next < 0 ? 4 : next;
};

export const stageOf = (trip: VehicleTrip): TripStage =>
  trip.isTripComplete === true ? 'completed' : STAGES[reachedBy(trip)]!;

const START_TRIP = 'যাত্রা শুরু (Start Trip)';
const END_TRIP = 'যাত্রা শেষ (End Trip)';

/** The words on the button that takes the trip one step further; none when there is no step left. */
export function stepLabel(trip: VehicleTrip) {
  const labels: Record<TripStage, string | undefined> = {
    'not started': START_TRIP,
    'first round under way': isRoundTrip(trip) ? 'শেষ (End)' : END_TRIP,
    'between rounds': 'শুরু (Start)',
    'second round under way': END_TRIP,
    'ready to complete': 'কমপ্লিট (Complete Trip)',
    completed: undefined,
  };
  return labels[stageOf(trip)];
}

export type Step = {
  /** As the server has it; empty for a new trip. */
  trip: VehicleTrip;
  entries: TripEntries;
  /** The newest reading of the vehicle's odometer; 0 when there is none. */
  lastMileage: number;
  user: UserInfo;
  /** The user among the drivers, once they are known. */
  driver?: VehicleDriver;
  /** The time stamp and the calendar's day. */
  now: string;
  today: string;
  position?: Point;
  address: string;
};

type Entered = Pick<Step, 'trip' | 'entries' | 'lastMileage'>;

/**
 * What the odometer showed as the trip began; 0 when nobody knows. A trip that waits was given the reading
 * of the day on which it was assigned: the car has been driven since, or a slip was corrected.
 */
export function startReading({ trip, lastMileage }: Pick<Step, 'trip' | 'lastMileage'>) {
  const stored = amountOf(trip.numStartMileage);
  const [first, second] =
    stageOf(trip) === 'not started' ? [lastMileage, stored] : [stored, lastMileage];
  return first === 0 ? second : first;
}

/** Only without a reading the driver is asked. */
const typedStart = (entered: Entered) =>
  startReading(entered) === 0 ? entered.entries.startMileage : '';

function startMileageOf(entered: Entered) {
  const reading = startReading(entered);
  return reading === 0 ? amountOf(entered.entries.startMileage) : reading;
}

function endMileageOf({ trip, entries }: Entered) {
  const typed = amountOf(entries.endMileage);
  return typed === 0 ? amountOf(trip.numEndMileage) : typed;
}

/** Or at its end. */
const isOnLastRound = (trip: VehicleTrip) =>
  Boolean(isRoundTrip(trip) ? trip.dteSecondRoundStartDateTime : trip.dteFirstRoundStartDateTime);

export const NO_POSITION = 'Turn on location';

/** Why the step cannot be taken yet, in words for the driver. */
export function lackOf(entered: Entered) {
  const { trip, entries } = entered;
  if (!trip.strVehicleNo && !entries.vehicle) return 'Select Vehicle ';
  const odd = mistyped([typedStart(entered), entries.endMileage]);
  if (odd) return odd;
  if (startMileageOf(entered) <= 0) return 'Add Start mileage';
  return isOnLastRound(trip) && endMileageOf(entered) === 0 ? 'Add correct end mileage' : undefined;
}

/**
 * What is odd about the end mileage, as a question. It may be right all the same: the start was mistyped, the car
 * has a new speedometer, or all steps of a round trip are entered at home. What the last step has stored was asked
 * about then.
 */
export function doubtOf(entered: Entered) {
  const { trip } = entered;
  const [start, stored] = [amountOf(trip.numStartMileage), amountOf(trip.numEndMileage)];
  const end = endMileageOf(entered);
  const stage = stageOf(trip);
  if (!isOnLastRound(trip) || (stage === 'ready to complete' && end === stored)) return undefined;
  if (end < start) return `The end mileage, ${end}, is below the start, ${start}. Is that right?`;
  return stage === 'second round under way' && end === stored
    ? `The end mileage is still that of half-way, ${end}. Is that right?`
    : undefined;
}

/** A value that the server has; empty, 0 and false are none. */
const kept = <Value>(stored: Value | null | undefined, otherwise: Value) =>
  stored ? stored : otherwise;

/** The stored trip, taken one step further: what is sent. What was reached before stays as it was. */
export function nextTrip(step: Step) {
  const { trip, entries, user, driver, now } = step;
  const here = { time: now, ...asTexts(step.position), address: step.address || undefined };

  const stored = milestonesOf(trip);
  const reached = reachedBy(trip);
  const isStart = reached === 0;
  const milestone = (at: number) => {
    // The last three of a single trip are one, which moves on to the moment of its completion.
    const isReachedNow = isRoundTrip(trip) || isStart ? at === reached : at > 0;
    if (isReachedNow) return here;
    return at < reached ? stored[at]! : NOT_REACHED;
  };

  const isCompleting = stageOf(trip) === 'ready to complete';

  return {
    intTripId: kept(trip.intTripId, 0),
    intAccountId: user.intAccountId,
    intBusinessUnitId: user.intBusinessUnitId,
    strTripCode: kept(trip.strTripCode, ''),
    dteTripDate: kept(trip.dteTripDate, step.today),
    // Without its driver the trip would stand in nobody's logbook.
    intDriverEnroll: kept(trip.intDriverEnroll, driver?.intDriverId ?? user.intEmployeeId),
    strDriverMobile: kept(trip.strDriverMobile, driver?.strDriverContact ?? undefined),
    intVehicleId: kept(trip.intVehicleId, Number(entries.vehicle?.value ?? 0)),
    strTripPurpose: kept(trip.strTripPurpose, ''),
    strTripType: kept(trip.strTripType, entries.purpose),
    numStartMileage: startMileageOf(step),
    numEndMileage: endMileageOf(step),
    strTripCreateLat: kept(trip.strTripCreateLat, isStart ? here.latitude : ''),
    strTripCreateLong: kept(trip.strTripCreateLong, isStart ? here.longitude : ''),
    strTripCreateAddress: kept(trip.strTripCreateAddress, isStart ? here.address : ''),
    ...milestoneFields(milestone),
    strRemarks: kept(trip.strRemarks, ''),
    dteServerDateTime: kept(trip.dteServerDateTime, now),
    intCreatedBy: kept(trip.intCreatedBy, user.intEmployeeId),
    dteLastActionDateTime: kept(trip.dteLastActionDateTime, now),
    intLastActionBy: kept(trip.intLastActionBy, user.intEmployeeId),
    isActive: true,
    intTransportBookingId: kept(trip.intTransportBookingId, 0),
    intUseBy: kept(trip.intUseBy, 0),
    strBookingAddress: kept(trip.strBookingAddress, ''),
    intBookingDriverEnroll: kept(trip.intBookingDriverEnroll, 0),
    intStatus: isCompleting ? TripStatus.Completed : TripStatus.Driving,
    isTripComplete: isCompleting,
    intTripGroup: kept(trip.intTripGroup, TripGroup[entries.group]),
  };
}

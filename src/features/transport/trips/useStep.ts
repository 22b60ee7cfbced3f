import { observable, reaction, runInAction } from 'mobx';
import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { asRecord, isUnanswered } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { NOT_CONFIRMED, serverText } from '@/patterns/acting/words';
import { showWhole } from '@/patterns/lists/whole';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { Here } from '@/patterns/position/useWhereabouts';
import { useObserved } from '@/session/useObserved';
import { useUser } from '@/session/useUser';
import { whoIsIn } from '@/store/whoIsIn';
import { _todayDate, _todayDateTime, date_formater, dateFormater } from '@/ui/format/dates';
import { showToast } from '@/ui/toast';
import { createVehicleCheckPointLog, createVehicleLog, getVehicleLogLanding } from './operations';
import { drivenIn, type VehicleDriver, type VehicleTrip } from './records';
import { doubtOf, lackOf, nextTrip, NO_POSITION, stageOf, stepLabel } from './steps';
import type { TripEntries } from './steps';
import { forgetUnsent, keepUnsent } from './unsent';

type Rules = {
  trip: VehicleTrip;
  form: UseFormReturn<TripEntries>;
  here: Here;
  lastMileage: number;
  /** The same for what is sent: asked for once more if it has not come. */
  sureMileage: () => Promise<number>;
  driver?: VehicleDriver;
};

/** Whether a step is on its way: it outlives its screen, which people leave on a bad line. */
const underWay = observable.box(false);
const isUnderWay = () => underWay.get();
reaction(whoIsIn, () => underWay.set(false));

/** Until the step is through, nobody knows how its trip stands. */
export const useIsStepping = () => useObserved(isUnderWay);

async function stepping<Result>(work: () => Promise<Result>) {
  runInAction(() => underWay.set(true));
  try {
    return await work();
  } finally {
    runInAction(() => underWay.set(false));
  }
}

const SAVED = 'Trip Created Successfully!';
export const TRY_AGAIN = 'Try again!';
const NO_LOGBOOK = 'The server shows none of your trips. If none is under way, press again.';

/** Only the logbook can tell whether the step arrived after all. */
function seeLogbook(text: string): Outcome {
  showWhole();
  return { is: 'unclear', text };
}

/**
 * What stands on top of the logbook is what was assigned last, and a trip that has begun cannot be taken
 * back. That of a longer journey is entered for its last day, so it may well begin before.
 */
function questionOfDay(trip: VehicleTrip) {
  const day = dateFormater(trip.dteTripDate);
  if (stageOf(trip) !== 'not started' || !day || day === _todayDate()) return undefined;
  const why = day > _todayDate() ? ' A longer journey is entered for its last day.' : '';
  const text = `This trip is entered for ${date_formater(trip.dteTripDate)}.${why} Start it now?`;
  return { text, word: 'Start' };
}

/** Takes the trip one step further, with a checkpoint where the driver is, and returns to the logbook. */
export function useStep({ trip, form, here, lastMileage, sureMileage, driver }: Rules) {
  const user = useUser();
  const isWarned = useRef(false);

  /**
   * A logbook that failed to load offers to begin another trip, and one whose beginning got no answer
   * may be on the road all the same. So the trips are read before each new one. One on the road is only
   * shown: it may be an older one, and no success of this press. Some servers refuse the logbook of a driver
   * without trips: whether he is one, a second press says.
   */
  async function isOnAnotherTrip() {
    const isStored = Boolean(trip.intTripId);
    if (isStored) return false;
    const answer = await getVehicleLogLanding(user.intEmployeeId, 1);
    if (isUnanswered(answer)) throw new NotSent(TRY_AGAIN);
    const trips = rowsOf(answer);
    if (!trips && !isWarned.current) {
      isWarned.current = true;
      throw new NotSent(NO_LOGBOOK);
    }
    return Boolean(drivenIn(trips ?? [])?.dteFirstRoundStartDateTime);
  }

  async function handleStartTrip(): Promise<Outcome> {
    const entries = form.getValues();
    const [now, today] = [_todayDateTime().toISOString(), _todayDate()];
    if (await isOnAnotherTrip()) return seeLogbook('A trip is already under way.');
    // The screen may have been open since the last stop.
    await here.renew();
    const place = here.now();
    if (!place.position) throw new NotSent(NO_POSITION);

    const newest = { trip, entries, lastMileage: await sureMileage() };
    const next = nextTrip({ ...newest, user, driver, now, today, ...place });
    const answer = await createVehicleLog(next);
    const { is } = judge(answer);
    if (is !== 'done') {
      keepUnsent(user, trip, entries);
      return seeLogbook(is === 'none' ? NOT_CONFIRMED : TRY_AGAIN);
    }
    forgetUnsent();
    showToast(SAVED, 'success');

    const tripId = asRecord<{ key?: number }>(answer)?.key ?? trip.intTripId;
    const comments = entries.comments.trim();
    const checkpoint = { user, tripId, remarks: comments, ...place };
    const isChecked = judge(await createVehicleCheckPointLog(checkpoint)).is === 'done';
    // The next step can still take the comment along. On a completed trip it would only seem saved.
    if (!isChecked && comments && !next.isTripComplete)
      keepUnsent(user, { intTripId: tripId }, { comments });
    if (isChecked) return { is: 'done' };
    // Told to try again, the driver would take the step that follows.
    return seeLogbook(`Saved: ${stepLabel(trip)}. Only its checkpoint is not confirmed.`);
  }

  const entered = () => ({ trip, entries: form.getValues(), lastMileage });
  const lack = () => lackOf(entered());
  function question() {
    const doubt = doubtOf(entered());
    return doubt ? { text: doubt, word: 'Yes' } : questionOfDay(trip);
  }
  return useAction({
    call: () => stepping(handleStartTrip),
    ask: () => (lack() ? undefined : question()),
    refuse: lack,
    as: (outcome) => outcome,
    says: { done: SAVED, otherwise: serverText, tone: 'warning' },
    back: ({ is }) => (is === 'done' || is === 'unclear' ? 1 : 0),
  });
}

/*
 * Runs a trip from its beginning to its completion on one page, with one button whose label and
 * effect follow the trip's stage. It holds the form, the position and the car's last mileage, and
 * gives them to the view for a new or a stored trip and to `useStep`, which carries out the step.
 * Choosing a vehicle in the form makes the mileage load again.
 */
import { useForm, useWatch } from 'react-hook-form';
import { asNumber, isUnanswered } from '@/network/answers';
import { NotSent } from '@/patterns/acting/useAction';
import { useList, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useWhereabouts } from '@/patterns/position/useWhereabouts';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { amountOf } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { CheckpointAndExpense } from './CheckpointAndExpense';
import { NewTrip } from './NewTrip';
import { getLastVehicleMileageId, getVehicleList } from './operations';
import type { VehicleTrip } from './records';
import { isRoundTrip, stageOf, startReading, stepLabel } from './steps';
import { entriesFor } from './unsent';
import { TRY_AGAIN, useStep } from './useStep';

/**
 * Kept outside the component so that a new trip is the same object at each drawing.
 */
const NO_TRIP: VehicleTrip = {};

/** `tripInfo` is missing for a new trip. */
export function TripCreateMainIndex({ route }: ScreenProps<{ tripInfo: VehicleTrip } | undefined>) {
  const { tripInfo = NO_TRIP } = route.params;
  // The key starts everything afresh for another trip: `useForm` takes its default values only
  // when it is first mounted.
  return <Trip key={tripInfo.intTripId} trip={tripInfo} />;
}

function Trip({ trip }: { trip: VehicleTrip }) {
  const isStored = Boolean(trip.intTripId);
  const user = useUser();
  const here = useWhereabouts({ by: 'fix' });
  const form = useForm({ defaultValues: entriesFor(user, trip) });
  const vehicle = useWatch({ control: form.control, name: 'vehicle' });

  // What the stored trip has is not asked for: at the roadside every question counts.
  const drivers = useList(() => getVehicleList(user.intAccountId), {
    enabled: !(Boolean(trip.intDriverEnroll) && trip.strDriverMobile),
  });
  // Undefined while the list loads, when it was not asked for, and when the user is not in it.
  const driver = drivers.rows.find(({ intDriverId }) => intDriverId === user.intEmployeeId);
  // The stored trip's vehicle comes before the one in the form.
  const vehicleId = trip.intVehicleId ?? vehicle?.value;
  const stage = stageOf(trip);
  // Needed before the start, and also later if the trip has no start mileage or one of 0. Without
  // a vehicle there is nothing to ask about.
  const isMileageAsked =
    Boolean(vehicleId) && (stage === 'not started' || amountOf(trip.numStartMileage) === 0);
  // Gives the raw answer, since `sureMileage` must tell a missing answer from one without a
  // number.
  const askMileage = () => getLastVehicleMileageId(vehicleId);
  const mileage = useLoad(async () => asNumber(await askMileage()), {
    again: [vehicleId],
    enabled: isMileageAsked,
  });
  // 0 stands both for "none" and for "not known yet". `sureMileage` tells them apart by
  // `mileage.data`.
  const lastMileage = mileage.data ?? 0;

  /**
   * Where it has not come, what the driver types would stand in for a reading that there is. That counts
   * only where the server itself has none to give.
   */
  async function sureMileage() {
    // A reading that has come is used as it is. Otherwise the server is asked once more: no answer
    // stops the step with `TRY_AGAIN`, and an answer without a number gives 0, so that the typed
    // mileage counts.
    if (!isMileageAsked || mileage.data !== undefined) return lastMileage;
    const answer = await askMileage();
    if (isUnanswered(answer)) throw new NotSent(TRY_AGAIN);
    return asNumber(answer) ?? 0;
  }

  const step = useStep({ trip, form, here, lastMileage, sureMileage, driver });
  const isLoading = drivers.busy || mileage.busy || step.busy;
  const isSingleUnderWay = stage === 'first round under way' && !isRoundTrip(trip);
  const label = stepLabel(trip);
  // Undefined while loading, so that no field opens for a reading that may still come.
  const start = mileage.busy ? undefined : startReading({ trip, lastMileage });

  // During a single trip under way, or one ready to complete, the button stays in sight while
  // something loads. A press does nothing until the loading is over.
  return (
    <Page
      title="নতুন যাত্রা (New Trip)"
      isKeyboardAware
      isHeld={step.busy}
      pinned={<LoadingContainer isLoading={isLoading} />}
      isFloatBottomButton={
        Boolean(label) && (!isLoading || isSingleUnderWay || stage === 'ready to complete')
      }
      btnText={label}
      singleFloatBtmBtnPress={() => !isLoading && step.run()}
    >
      {isStored ? (
        <CheckpointAndExpense trip={trip} form={form} here={here} start={start} />
      ) : (
        <NewTrip form={form} driver={driver} start={start} />
      )}
      {here.dialog}
      {step.dialog}
    </Page>
  );
}

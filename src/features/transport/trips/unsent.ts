import type { UserInfo } from '@/store/models/user';
import type { TripEntries } from './steps';
import type { VehicleTrip } from './records';

// What was typed for a step that did not get through waits here for the trip's next visit. So does the
// comment of a step that did, when its checkpoint failed.
const unsent = new Map<string, Partial<TripEntries>>();

const keyOf = (user: UserInfo, trip: VehicleTrip) => `${user.intEmployeeId}/${trip.intTripId ?? 0}`;

export const keepUnsent = (user: UserInfo, trip: VehicleTrip, entries: Partial<TripEntries>) =>
  unsent.set(keyOf(user, trip), entries);

/** All of it: what was typed for a new trip stands under no id, and the trip may have one by now. */
export const forgetUnsent = () => unsent.clear();

export const entriesFor = (user: UserInfo, trip: VehicleTrip): TripEntries => ({
  vehicle: null,
  group: 'Single',
  purpose: 'Official',
  startMileage: '',
  endMileage: String(trip.numEndMileage ?? 0),
  comments: '',
  ...unsent.get(keyOf(user, trip)),
});

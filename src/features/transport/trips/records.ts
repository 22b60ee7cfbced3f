/*
 * Describes trips, checkpoints and drivers as the server gives them, and reads a trip's status.
 * The status may arrive as a number or as text, so the search for the driven trip and the choice
 * of a badge both go through one conversion.
 */
import type { Answered, Id } from '@/network/answers';
import { COLORS } from '@/ui/theme';

type Text = string;

/** A trip as the server answers it. The driver sends it back whole at every step. */
export type VehicleTrip = Answered<{
  intTripId: number;
  strTripCode: Text;
  dteTripDate: Text;
  intDriverEnroll: number;
  strDriverMobile: Text;
  intVehicleId: number;
  strTripPurpose: Text;
  strTripType: Text;
  /**
   * 0 counts as no reading.
   */
  numStartMileage: number;
  /**
   * On a round trip this may hold the reading from half-way until the last end is entered; 0
   * counts as none.
   */
  numEndMileage: number;
  strTripCreateLat: Text;
  strTripCreateLong: Text;
  strTripCreateAddress: Text;
  /**
   * The names of the sixteen fields from here to `strSecondRoundEndAddress` are put together from
   * parts in `milestones.ts`, so a renamed field must be changed there too. An empty time means
   * that the milestone is not reached.
   */
  dteFirstRoundStartDateTime: Text;
  dteFirstRoundEndDateTime: Text;
  dteSecondRoundStartDateTime: Text;
  dteSecondRoundEndDateTime: Text;
  strFirstRoundStartLat: Text;
  strFirstRoundStartLong: Text;
  strFirstRoundEndLat: Text;
  strFirstRoundEndLong: Text;
  strSecondRoundStartLat: Text;
  strSecondRoundStartLong: Text;
  strSecondRoundEndLat: Text;
  strSecondRoundEndLong: Text;
  strFirstRoundStartAddress: Text;
  strFirstRoundEndAddress: Text;
  strSecondRoundStartAddress: Text;
  strSecondRoundEndAddress: Text;
  strRemarks: Text;
  dteServerDateTime: Text;
  intCreatedBy: number;
  dteLastActionDateTime: Text;
  intLastActionBy: number;
  intTransportBookingId: number;
  intUseBy: number;
  strBookingAddress: Text;
  intBookingDriverEnroll: number;
  intStatus: number | Text;
  isTripComplete: boolean;
  /** Of `TripGroup`. */
  intTripGroup: number;

  // Only to be shown
  strVehicleNo: Text;
  strDriverName: Text;
  strDriverImage: Id;
  totalExpense: number;
  /** The passengers, as JSON text. */
  carPoolingList: Text;
}>;

export type TripCheckpoint = Answered<{ strAddress: Text; strLat: Text; strLong: Text }>;

/** A row of the fleet, with its driver. */
export type VehicleDriver = Answered<{
  intDriverId: number;
  strDriverName: Text;
  strDriverContact: Text;
}>;

export const TripGroup = { Single: 1, Round: 2 } as const;

/**
 * The entry form holds these names, and `nextTrip` looks up the number: 'Round' is sent as 2.
 */
export type TripGroupName = keyof typeof TripGroup;

export const TripStatus = { Pending: 1, Driving: 2, Completed: 3 } as const;

const badge = (text: string, background: string) => ({
  text,
  colours: { background },
});

/**
 * Keyed by number, so a status in text must be converted first: a `Map` does not find 1 under "1".
 */
const BADGES = new Map<number, ReturnType<typeof badge>>([
  [TripStatus.Pending, badge('Pending', COLORS.yellow)],
  [TripStatus.Driving, badge('Driving', COLORS.primary)],
  [TripStatus.Completed, badge('Completed', COLORS.sayn)],
]);

/**
 * "2" becomes 2. A missing status becomes NaN and null becomes 0; neither matches a known status,
 * so such a trip gets the N/A badge and does not count as driven.
 */
export const statusOf = ({ intStatus }: VehicleTrip) => Number(intStatus);

/** The one on the road; the others wait for its end. */
export const drivenIn = (trips: readonly VehicleTrip[]) =>
  trips.find((trip) => statusOf(trip) === TripStatus.Driving);

export const badgeOf = (trip: VehicleTrip) =>
  BADGES.get(statusOf(trip)) ?? {
    text: 'N/A',
    colours: { text: COLORS.textNewColor, background: COLORS.white },
  };

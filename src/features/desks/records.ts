import type { Answered } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';

/** An office floor with shared desks. */
export type DeskResourceRecord = Answered<{
  officeId: number;
  officeName: string;
  floorId: number;
  /** Spelt so here only: a booking sends it on as `floorName`. */
  floorfName: string;
  totalResource: number;
  totalAvailable: number;
  totalBooked: number;
  totalOccupied: number;
  ratePerHour: number;
}>;

/** Where the user's own bookings stand. */
export const TODAYS = 'Todays Book';
export const UPCOMING = 'Upcoming Booking';

/** A booking of the user's own. Its times are read by `times.ts`. */
export type DeskBookingRecord = Answered<{
  bookingId: number;
  employeeName: string;
  /** The number that the desk's QR code carries. */
  deskNo: string;
  floorId: number;
  floorName: string;
  bookDate: string;
  inTime: string;
  outTime: string;
  ratePerHour: number;
}>;

type Desk<Hour> = Answered<{
  deskId: number;
  deskName: string;
  navigation: string;
  isAnyCheckIn: boolean;
  bookingEndTime: string;
  /** By hour of day, 9 to 18. */
  bookingDetails: Record<number, Hour | undefined>;
}>;

export type DeskRecord = Desk<Answered<{ bookingPercentage: number; isCheckIn: boolean }>>;

export type DeskHourBooking = Answered<{ employeeName: string; start: string; end: string }>;

export type DeskTimeline = Desk<DeskHourBooking[]>;

export type HotDeskFloorOption = DropDownOption<{
  floorId?: number;
  floorName?: string;
  officeId?: number;
}>;

/** A seat of a floor's grid, with whoever holds it today. */
export type HotDeskReportRow = Answered<{
  hotDeskNo: string;
  isEmpty: boolean;
  employeeId: number;
  employeeName: string;
  inTime: string;
  outTime: string;
  /** What lies at the grid's two ends. Only the first seat's counts. */
  startAt: string;
  endAt: string;
}>;

import type { Answered } from '@/network/answers';
import { amountOf } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';

/** A request for one of the pool cars. The server calls it a booking. */
export type CarRequisition = Answered<{
  intBookingId: number;
  intBookingBy: number;
  strBusinessUnitName: string;
  dteBookingDate: string;
  /** Both times are shown as they were typed: "9:05 AM". */
  strBookingTime: string;
  dteTourDate: string;
  strTourTime: string;
  strTripFromAddress: string;
  strTripToAddress: string;
  strPurpose: string;
  strTourType: string;
  /** Of `TripGroup`. */
  intTripGroup: number;
  /** The passengers, as JSON in a text. */
  strPersonName: string;
  isSuppervisorApprved: boolean;
  isAdminApproved: boolean;
  intDriverBy: number;
  strVehicleNo: string;
  intSupervisorId: number;
  superviserName: string;
  superviserDesignation: string;
  superVisorPhotoId: number;
  /** The state from 0 to 3, in spite of its name. */
  isTripCreated: number | string;
  dteserverdatetime: string;
}>;

/** By `isTripCreated`. Only the servers complete a requisition. */
const STATES = [
  { text: 'Pending', background: COLORS.yellow },
  { text: 'Approved', background: COLORS.primary },
  { text: 'Completed', background: COLORS.sayn },
  { text: 'Reject', background: COLORS.redish },
];
export const DECLINED = 3;

/** The state's word, and the colours of its badge. */
export function getTripStatus(code: unknown) {
  const isCode = typeof code === 'number' || (typeof code === 'string' && code.trim() !== '');
  const { text, background } = (isCode ? STATES[amountOf(code)] : undefined) ?? {
    text: '',
    background: COLORS.white,
  };
  return { text, colours: { background } };
}

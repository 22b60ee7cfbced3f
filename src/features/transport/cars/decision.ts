import { asNumber } from '@/network/answers';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { passengersIn } from '../passengers';
import { milestoneFields, NOT_REACHED } from '../trips/milestones';
import { TripStatus } from '../trips/records';
import type { AvailableDriver } from './operations';
import { DECLINED, type CarRequisition } from './records';

/** In which capacity the user decides. The list of requisitions says so: "Supervisor", "Admin", "Both". */
export type Role = string | undefined;

export const actsAsAdmin = (role: Role) => role === 'Admin' || role === 'Both';

/** Nothing is left to decide for this role once its own "yes" is there, or anybody's "no". */
export function canDecide(role: Role, requisition: CarRequisition | undefined) {
  if (amountOf(requisition?.isTripCreated) === DECLINED) return false;
  if (role === 'Supervisor') return requisition?.isSuppervisorApprved !== true;
  return actsAsAdmin(role) ? requisition?.isAdminApproved !== true : true;
}

export type DecisionValues = {
  driver: AvailableDriver | null;
  selectedVehicle: DropDownOption | null;
  reasons: string;
};

export const UNDECIDED: DecisionValues = { driver: null, selectedVehicle: null, reasons: '' };

type Decision = DecisionValues & {
  isApproved: boolean;
  role: Role;
  requisition: CarRequisition;
  /** The last reading of the chosen vehicle. */
  mileage: unknown;
  user: Pick<UserInfo, 'intEmployeeId' | 'intAccountId' | 'intBusinessUnitId'>;
};

export const vehicleIdOf = (vehicle: DropDownOption | null) => amountOf(vehicle?.value);

/** Both parts go with every decision. Whether the second becomes a trip is up to the server. */
export const decisionBody = (decision: Decision) => ({
  tripBooking: bookingPart(decision),
  stuffTrip: tripPart(decision),
});

function bookingPart({ isApproved, role, requisition, driver, selectedVehicle, user }: Decision) {
  const isSupervisor = role === 'Supervisor';
  const supervisor = amountOf(requisition.intSupervisorId);
  return {
    intBookingId: requisition.intBookingId,
    intSuppervisorApprovedby: supervisor === 0 ? user.intEmployeeId : supervisor,
    intAdminApprovedby: isSupervisor ? 0 : user.intEmployeeId,
    isSuppervisorApprved: isApproved,
    isAdminApproved: isApproved && actsAsAdmin(role),
    isSuppervisorReject: !isApproved && (isSupervisor || role === 'Both'),
    isAdminReject: !isApproved && actsAsAdmin(role),
    intDriverBy: driver?.intDriverId ?? 0,
    strDriverName: orText(driver?.strDriverName),
    intVehicleId: vehicleIdOf(selectedVehicle),
    strVehicleNo: orText(selectedVehicle?.label),
    intActionBy: user.intEmployeeId,
    // The supervisor's "yes" leaves it pending, for the administrator.
    isTripCreated: isApproved ? (isSupervisor ? 0 : 1) : DECLINED,
  };
}

/** The pending trip that the driver is to find in the logbook. */
function tripPart(decision: Decision) {
  const { isApproved, requisition, driver, selectedVehicle, mileage, reasons, user } = decision;
  const requester = passengersIn(requisition.strPersonName).find(
    ({ intEmployeeId }) => intEmployeeId === requisition.intBookingBy,
  );
  return {
    intTripId: isApproved ? 0 : 1,
    intAccountId: user.intAccountId,
    intBusinessUnitId: user.intBusinessUnitId,
    strTripCode: '',
    dteTripDate: requisition.dteTourDate,
    intDriverEnroll: driver?.intDriverId ?? 0,
    strDriverMobile: orText(driver?.strDriverContact),
    intVehicleId: vehicleIdOf(selectedVehicle),
    strTripPurpose: requisition.strPurpose,
    strTripType: requisition.strTourType,
    numStartMileage: asNumber(mileage) ?? 0,
    numEndMileage: 0,
    strTripCreateLat: '',
    strTripCreateLong: '',
    strTripCreateAddress: '',
    ...milestoneFields(() => NOT_REACHED),
    // They were typed for a refusal that was called off.
    strRemarks: isApproved ? '' : reasons,
    dteServerDateTime: _todayDate(),
    intCreatedBy: user.intEmployeeId,
    dteLastActionDateTime: _todayDate(),
    intLastActionBy: user.intEmployeeId,
    isActive: true,
    intTransportBookingId: requisition.intBookingId,
    intUseBy: requester?.intEmployeeId ?? 0,
    strBookingAddress: orText(requester?.strEmpPickupPoint),
    intBookingDriverEnroll: driver?.intDriverId ?? undefined,
    isTripComplete: false,
    intStatus: TripStatus.Pending,
    intTripGroup: requisition.intTripGroup,
  };
}

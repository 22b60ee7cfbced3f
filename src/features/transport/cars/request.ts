/*
 * Holds the values of a new car requisition, checks them and turns them into the body that is
 * posted. The form starts from `NEW_REQUEST`, `refusalOf` judges it together with the chosen
 * people, and `requestBody` then joins values, people and user. The people are kept apart from the
 * values; the two meet through `pickupKey`, by which each passenger's pickup point is stored and
 * found again.
 */
import { trimmed } from '@/network/answers';
import type { Person } from '@/patterns/people/chosen';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate, dateFormater, timeFormater } from '@/ui/format/dates';
import type { CarRequisitionPassenger } from '../passengers';
import { TripGroup, type TripGroupName } from '../trips/records';

/**
 * A date is null until it is picked. `startTime` and `endTime` are sent exactly as they stand
 * here, so they hold the text that is shown, such as "9:05 AM".
 */
export type RequestValues = {
  group: TripGroupName;
  startPoint: string;
  startDate: Date | null;
  startTime: string;
  destination: string;
  endDate: Date | null;
  endTime: string;
  purpose: string;
  tourType: DropDownOption | null;
  /** By passenger, so that nobody inherits the pickup point of one who was taken out. */
  pickups: Record<string, string>;
};

export const NEW_REQUEST: RequestValues = {
  group: 'Single',
  startPoint: '',
  startDate: null,
  startTime: '',
  destination: '',
  endDate: null,
  endTime: '',
  purpose: '',
  tourType: null,
  pickups: {},
};

/**
 * Only the label is sent, as `strTourType`, so changing its spelling changes what the server
 * receives.
 */
export const TOUR_TYPES: DropDownOption[] = [
  { value: 1, label: 'Offical' },
  { value: 2, label: 'Personal' },
];

/** With a letter before it, as a form takes a name of digits for a place in a list. */
export const pickupKey = ({ EmployeeId }: Person) => `of${EmployeeId}`;

/**
 * Yields text that `refusalOf` compares with `<`. That works only as long as both formatters give
 * text that sorts in order of time.
 */
const momentOf = (day: Date | null, time: string) => `${dateFormater(day)} ${timeFormater(time)}`;

/** Why a form that is filled in cannot be sent. */
export function refusalOf(
  values: RequestValues,
  people: readonly Person[],
  { intEmployeeId }: Pick<UserInfo, 'intEmployeeId'>,
) {
  // An empty list would also fail the next check, so this one has to come first to give the
  // fitting message.
  if (people.length === 0) return 'Please add Employee';
  // The comparison is strict, so an id held as text would not match the user's number.
  if (!people.some(({ EmployeeId }) => EmployeeId === intEmployeeId))
    return 'Please Select Yourself!';
  const [start, end] = [
    momentOf(values.startDate, values.startTime),
    momentOf(values.endDate, values.endTime),
  ];
  // Equal moments pass. On one day, a start at 9:05 AM with an end at 8:00 AM is refused.
  return end < start ? 'The journey cannot end before it starts.' : undefined;
}

/**
 * Missing ids become 0 and a missing pickup point becomes empty text, so these fields are present
 * for each passenger.
 */
const passengerOf = (person: Person, pickup: string | undefined): CarRequisitionPassenger => ({
  intEmployeeId: person.EmployeeId ?? 0,
  strEmployeeName: trimmed(person.EmployeeName),
  strEmployeeCode: trimmed(person.EmployeeCode),
  strEmployeeDesignation: trimmed(person.DesignationName),
  intEmployeeImageId: person.intProfilePicFileUrlId ?? 0,
  strEmpPickupPoint: pickup ?? '',
});

/** Nobody has decided yet, and no car is assigned. */
const UNDECIDED = {
  intSuppervisorApprovedby: 0,
  intAdminApprovedby: 0,
  isSuppervisorApprved: false,
  isAdminApproved: false,
  isSuppervisorReject: false,
  isAdminReject: false,
  intDriverBy: 0,
  strDriverName: '',
  intVehicleId: 0,
  strVehicleNo: '',
};

/** The body in the server's own order. */
export const requestBody = (
  values: RequestValues,
  people: readonly Person[],
  user: Pick<UserInfo, 'intBusinessUnitId' | 'intEmployeeId' | 'strDisplayName'>,
) => ({
  intBookingId: 0,
  intBusinessUnitId: user.intBusinessUnitId,
  intBookingBy: user.intEmployeeId,
  strBookingBy: user.strDisplayName,
  dteBookingDate: values.startDate,
  strBookingTime: values.startTime,
  strTourTime: values.endTime,
  dteTourDate: values.endDate,
  strTripFromAddress: values.startPoint,
  strTripToAddress: values.destination,
  strPurpose: values.purpose,
  intNoOfPerson: people.length,
  strPersonNameList: people.map((one) => passengerOf(one, values.pickups[pickupKey(one)])),
  strPickupPersonAddress: '',
  ...UNDECIDED,
  intActionBy: user.intEmployeeId,
  isActive: true,
  dteserverdatetime: _todayDate(),
  dteLastActionDate: _todayDate(),
  strTourType: values.tourType?.label,
  intTripGroup: TripGroup[values.group],
});

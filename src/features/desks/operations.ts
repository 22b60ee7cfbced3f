/*
 * Defines the server calls of the desk screens: each names an endpoint and turns its arguments
 * into the query or body sent there. Dates and times are put into the server's form here, so that
 * screens can pass on what their fields hold. Two ways of using a desk run side by side: bookings
 * made ahead, and seats taken on the spot through `HotDeskAssign`. In both, checking in and out
 * share an endpoint and differ by `checkInOrOut`.
 */
import { asList, type Id, type ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import {
  _todayDate,
  _todayDateTime,
  dateFormater,
  timeFormater,
  type DateInput,
} from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import type {
  DeskBookingRecord,
  DeskRecord,
  DeskResourceRecord,
  DeskTimeline,
  HotDeskFloorOption,
  HotDeskReportRow,
} from './records';

export const getListOfResources = operation<[], DeskResourceRecord[]>({
  get: apiEndpoints.GetListOfResources,
  // Being a function, it reckons the date at each call, so an app left open overnight asks for the
  // new day.
  query: () => ({ bookingDate: _todayDate() }),
});

/**
 * Both lists send today's date and the same employee. Which bookings come back depends on the
 * endpoint alone.
 */
const ownBookings = (get: string) =>
  operation<[employeeId: Id], DeskBookingRecord[]>({
    get,
    query: (empid) => ({ bookingDate: _todayDate(), empid }),
  });

export const getTodayBookedStatusEmpWise = ownBookings(apiEndpoints.GetTodayBookedStatusEmpWise);
export const getUpcommingBookedStatus = ownBookings(apiEndpoints.GetUpcommingBookedStatus);

/** The scanned text is the desk's number. Whether it is the booked desk is for the server to say. */
export const checkInOnBooking = operation<
  [employeeId: Id, hotDeskNo: string, floorId: Id],
  ServerReply
>({
  post: apiEndpoints.HotDeskAssignByBooking,
  query: (employeeId, hotDeskNo, floorId) => ({
    checkInOrOut: 'in',
    employeeId,
    hotDeskNo,
    floorId,
  }),
});

export const checkOutOfBooking = operation<
  [employeeId: Id, booking: DeskBookingRecord],
  ServerReply
>({
  post: apiEndpoints.HotDeskAssignByBooking,
  // The desk's number goes out as `hotDeskNo`, as at check-in, and `BookingId` adds which booking
  // is meant.
  query: (employeeId, { deskNo, floorId, bookingId }) => ({
    checkInOrOut: 'out',
    employeeId,
    hotDeskNo: deskNo,
    floorId,
    BookingId: bookingId,
  }),
});

export const getDeskDetailsByFloor = operation<[DeskResourceRecord], DeskRecord[]>({
  get: apiEndpoints.GetDeskDetailsByFloor,
  // The ids are capitalised here but not in `getHotDeskReport`. Each query spells its names for
  // its own endpoint.
  query: ({ officeId, floorId }) => ({
    OfficeId: officeId,
    FloorId: floorId,
    bookingDate: _todayDate(),
  }),
});

export const getDeskDetailsByFloorWithInfo = operation<
  [DeskResourceRecord, deskId: Id],
  DeskTimeline[]
>({
  get: apiEndpoints.GetDeskDetailsByFloorWithInfo,
  // `HotDeskId` is the record's id, not the number on the desk's code: 9302 as against 302.
  query: ({ officeId, floorId }, deskId) => ({
    OfficeId: officeId,
    FloorId: floorId,
    bookingDate: _todayDate(),
    HotDeskId: deskId,
  }),
});

/** As the form holds them: the times are texts such as "9:30 AM". */
export type DeskHours = { bookDate: DateInput; fromTime: string; toTime: string };

/** The picked wall-clock time. The server expects this ending, and reads no zone out of it. */
const wireTime = (day: DateInput, time: string) =>
  `${dateFormater(day)}T${timeFormater(time)}.393Z`;

export const saveEmployeeDeskBook = operation<
  [UserInfo, DeskResourceRecord, DeskRecord, DeskHours],
  ServerReply
>({
  post: apiEndpoints.SaveEmployeeDeskBook,
  // One `bookDate` serves both times, so a booking begins and ends on the same day. "3:30 PM" on
  // 2026-06-10 goes out as 2026-06-10T15:30:00.393Z, with the hour as picked and not shifted to
  // another zone.
  body: (user, floor, desk, { bookDate, fromTime, toTime }) => ({
    empBookId: 0,
    officeId: floor.officeId,
    officeName: floor.officeName,
    floorId: floor.floorId,
    floorName: floor.floorfName,
    employeeId: user.intEmployeeId,
    employeeName: user.strDisplayName,
    deskId: desk.deskId,
    deskName: desk.deskName,
    reservationDate: bookDate,
    isActive: true,
    isCheckIn: false,
    createdBy: user.intEmployeeId,
    updatedAt: _todayDateTime(),
    fromTime: wireTime(bookDate, fromTime),
    toTime: wireTime(bookDate, toTime),
  }),
});

export const getHotDeskFloors = operation<[], HotDeskFloorOption[]>({
  get: apiEndpoints.HotDeskFloorDDL,
  query: () => ({ searchText: '' }),
  // Turns the floors into options for a dropdown and keeps their own fields, since the report
  // needs `officeId` and `floorId` later. A floor without an id gets the value 0.
  take: (floors) =>
    asList<Omit<HotDeskFloorOption, 'value' | 'label'>>(floors).map((floor) => ({
      ...floor,
      value: floor.floorId ?? 0,
      label: orText(floor.floorName),
    })),
});

export const getHotDeskReport = operation<[HotDeskFloorOption], HotDeskReportRow[]>({
  get: apiEndpoints.HotDeskReport,
  query: ({ officeId, floorId }) => ({ officeId, floorId, date: _todayDate() }),
});

/** When a seat is taken without a booking. */
export type SeatSpan = {
  /**
   * Two dates, unlike `DeskHours`, so a seat can be held past midnight.
   */
  fromDate: DateInput;
  toDate: DateInput;
  fromTime: string;
  toTime: string;
};

export const takeSeat = operation<
  [employeeId: Id, hotDeskNo: string, floorId: Id, span: SeatSpan],
  ServerReply
>({
  post: apiEndpoints.HotDeskAssign,
  // Day and time are joined by a space and carry no zone, as in "2026-06-10 15:00:00"; `wireTime`
  // is for bookings only.
  query: (employeeId, hotDeskNo, floorId, { fromDate, toDate, fromTime, toTime }) => ({
    checkInOrOut: 'in',
    employeeId,
    hotDeskNo,
    fromDate: `${dateFormater(fromDate)} ${timeFormater(fromTime)}`,
    toDate: `${dateFormater(toDate)} ${timeFormater(toTime)}`,
    floorId,
  }),
});

export const giveUpSeat = operation<[employeeId: Id, HotDeskReportRow], ServerReply>({
  post: apiEndpoints.HotDeskAssign,
  // Neither floor nor hours are sent: the employee and the desk's number have to be enough.
  query: (employeeId, { hotDeskNo }) => ({ checkInOrOut: 'out', employeeId, hotDeskNo }),
});

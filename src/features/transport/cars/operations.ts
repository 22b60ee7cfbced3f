/*
 * Declares the requests that the car screens make to the ERP server, each as an endpoint with a
 * function that turns typed arguments into its query or body. Where `take` is given, it names the
 * part of the answer that is handed on: "first" goes with a single record, "data" with a list.
 * Many query keys are shorthand for the parameter's name, so renaming such a parameter changes
 * what is sent.
 */
import { erpQuillmoranURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { CarRequisition } from './records';

export const getStuffBusBookingLanding = operation<
  [businessUnitId: Id, page: number],
  CarRequisition[]
>({
  get: apiEndpoints.GetStuffBusBookingLanding,
  at: erpQuillmoranURL,
  // The parameter is called `pageNumber` here, unlike in the type above, because the shorthand
  // makes it the key.
  query: (businessUnitId, pageNumber) => ({
    businessUnitId,
    pageNumber,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
  }),
  take: 'data',
});

export const getStuffBusBookingById = operation<[id: Id], CarRequisition>({
  get: apiEndpoints.GetStuffBusBookingById,
  at: erpQuillmoranURL,
  query: (intBookingId) => ({ intBookingId }),
  take: 'first',
});

type DriverBasicInfo = Answered<{
  photoId: number;
  strDriverName: string;
  driverId: string | number;
}>;

export const getDriverBasicInfoById = operation<[driver: Id], DriverBasicInfo>({
  get: apiEndpoints.GetDriverBasicInfoById,
  at: erpQuillmoranURL,
  // The id may be 0, which is what the details send while no driver is assigned.
  query: (DriverId) => ({ DriverId }),
  take: 'first',
});

/**
 * The type accepts any object and the body goes out unchanged, so its shape rests on
 * `requestBody`.
 */
export const createStuffBusBooking = operation<[requisition: object]>({
  post: apiEndpoints.CreateStuffBusBooking,
  at: erpQuillmoranURL,
  body: (requisition) => requisition,
});

export const deleteStuffBusBookingById = operation<[id: Id]>({
  post: apiEndpoints.DeleteStuffBusBookingById,
  at: erpQuillmoranURL,
  // This is a post, but the id travels in the query and no body is given.
  query: (intBookingId) => ({ intBookingId }),
});

/** "Supervisor", "Admin" or "Both", perhaps with blanks around it. */
type StandbyApprovalRow = CarRequisition & { supperviserOrAdminStatus?: string | null };

export const getBookingListForApprovalByEnroll = operation<[employeeId: Id], StandbyApprovalRow[]>({
  get: apiEndpoints.GetBookingListForApprovalByEnroll,
  at: erpQuillmoranURL,
  query: (intEnroll) => ({ intEnroll }),
});

/**
 * Takes what `decisionBody` builds, with the booking and the trip side by side; the compiler does
 * not check that shape here.
 */
export const tripRequisitionApprove = operation<[decision: object]>({
  post: apiEndpoints.TripRequisitionApprove,
  at: erpQuillmoranURL,
  body: (decision) => decision,
});

/** A driver who is free on that day, with one of the cars. */
export type AvailableDriver = Answered<{
  intDriverId: number;
  strDriverName: string;
  strDriverContact: string;
  intDriverImgId: number;
  intVehicleId: number;
}>;

export const getAvailableDriverList = operation<[day: string, search: string], AvailableDriver[]>({
  get: apiEndpoints.GetAvailableDriverList,
  at: erpQuillmoranURL,
  // The day is sent as text in the form the requisition has it, such as "2026-06-16T00:00:00".
  query: (TripDate, strSearch) => ({ TripDate, strSearch }),
});

type TransportApproverRow = Answered<{
  imageId: number;
  userNameDesignationName: string;
  designation: string;
  groupName: string;
  sequenceId: number;
  isApprove: boolean;
}>;

export const getApproveListBySuppervisorId = operation<[supervisor: Id], TransportApproverRow[]>({
  get: apiEndpoints.GetApproveListBySuppervisorId,
  at: erpQuillmoranURL,
  query: (SupervisorId) => ({ SupervisorId }),
});

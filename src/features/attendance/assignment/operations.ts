/*
 * Describes an employee's office assignment and holds the two requests that read and save it.
 * Reading yields every office with a status; the helpers pick out the rows, tell assigned from
 * free and shape a row for display.
 */
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { StoredPoint } from '@/ui/places/points';

export type AssignableLocationRow = StoredPoint & {
  intMasterLocationId?: number;
  locationName?: string;
  strAddress?: string;
  /** Of the employee's assignment; empty where there is none. */
  strStatus?: string;
};

export type EmployeeLocationAssignment = {
  employeeInfo?: {
    intEmployeeBasicInfoId?: number;
    intAccountId?: number;
    strEmployeeName?: string;
    strDesignation?: string;
    strEmployeeCode?: string;
    intEmployeeImageUrlId?: number;
  };
  /** Every office location, assigned or not. */
  resultList?: AssignableLocationRow[];
};

type LocationAssignmentUpdate = {
  intEmployeeId: Id;
  intAccountId: Id;
  strEmployeeName: string | undefined;
  intActionBy: Id;
  /**
   * One entry per office; isCreate false stands for an office left unticked.
   */
  listLocations: { masterLocationId: Id; isCreate: boolean }[];
};

export const officesIn = (assignment: EmployeeLocationAssignment | undefined) =>
  asList<AssignableLocationRow>(assignment?.resultList);

/**
 * An undefined and an empty status both mean not assigned; any other text counts, process
 * included.
 */
export const isAssigned = (row: AssignableLocationRow) => Boolean(row.strStatus);

/**
 * The row itself serves as the point, since its type includes StoredPoint.
 */
export const placeOf = (row: AssignableLocationRow) => ({
  name: row.locationName,
  address: row.strAddress,
  point: row,
});

export const getAssignment = operation<[accountId: Id, employeeId: Id], EmployeeLocationAssignment>(
  {
    get: apiEndpoints.EmployeeWiseLocation,
    query: (AccountId, EmployeeId) => ({ AccountId, EmployeeId }),
  },
);

export const saveAssignment = operation<[update: LocationAssignmentUpdate]>({
  post: apiEndpoints.CreateNUpdateEmployeeWiseLocationAssaign,
  body: (update) => update,
});

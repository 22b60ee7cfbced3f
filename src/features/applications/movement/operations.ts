/*
 * Asks the server for one employee's movements within a span of days and for the types to choose
 * from, and posts finished bodies. Both reads take their ids from `who`, so they follow the
 * employee acted for and not the user.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Year } from '@/patterns/applications/rules';
import type { Subject } from '@/session/subject';
import { typeList } from '../typeLists';

export type MovementApplicationRow = {
  MovementId?: number;
  MovementTypeId?: number;
  MovementType?: string;
  EmployeeId?: number;
  AccountId?: number;
  BusinessUnitId?: number;
  ApplicationDate?: string;
  FromDate?: string;
  ToDate?: string;
  FromTime?: string;
  ToTime?: string;
  FromTimeAMPM?: string;
  ToTimeAMPM?: string;
  Location?: string;
  Reason?: string;
  Status?: string;
  DocumentFileUrl?: number;
};

/**
 * An id of 0 counts as new.
 */
export const isStored = (row: MovementApplicationRow) => Boolean(row.MovementId);

export const getMovements = operation<[who: Subject, year: Year], MovementApplicationRow[]>({
  get: apiEndpoints.QuillmoranAllDDLMasterData,
  // The employee is sent twice, as `intId` and `EmpId`, and the unused filters go out empty
  // instead of being left out.
  query: (who, { first, last }) => ({
    TableName: 'MovementApplication',
    AccountId: who.accountId,
    BusinessUnitId: who.unitId,
    intId: who.employeeId,
    FromDate: first,
    ToDate: last,
    EmpId: who.employeeId,
    MovementTypeId: '',
    ApplicationDate: '',
    StatusId: 0,
  }),
});

/**
 * The shared edition sends the group in place of the account, not in addition to it.
 */
export const getMovementTypes = typeList('MovementType', ({ who, edition }) => ({
  DDLType: 'MovementType',
  BusinessUnitId: who.unitId,
  intId: who.employeeId,
  ...(edition === 'shared' ? { WorkplaceGroupId: who.groupId } : { AccountId: who.accountId }),
}));

export const sendMovement = operation<[body: object]>({
  post: apiEndpoints.CRUDMovementApplication,
  body: (body) => body,
});

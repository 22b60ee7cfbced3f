/*
 * Declares the requests for machine checks: the paged list, today's sheets of a machine, a single
 * sheet or saved check, and the two ways to store one. The functions under `query` turn the
 * arguments of a call into request parameters. Where such a parameter is written in shorthand, its
 * name is also the key that is sent, so renaming it changes the request.
 */
import { erpQuillmoranURL } from '@/config';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { _todayDate } from '@/ui/format/dates';
import type { Worker } from '../worker';
import type {
  HealthCheckDetailRow,
  HealthCheckSheet,
  HealthCheckSummary,
  TodayCheckSheet,
} from './records';

export const getHealthCheckedTransactionPagination = operation<
  [Worker, page: number, search: string],
  HealthCheckSummary[]
>({
  get: apiEndpoints.GetHealthCheckedTransactionPagination,
  at: erpQuillmoranURL,
  // Plant and machine are sent as 0 whatever was chosen elsewhere; unit, employee and search text
  // come from the caller.
  query: ({ businessUnitId, employeeId }, pageNo, Search) => ({
    UnitId: businessUnitId,
    PlantId: 0,
    MachineId: 0,
    EmployeeId: employeeId,
    pageNo,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
    Search,
  }),
  take: 'data',
});

type Where = { plant: Id; shopFloor: Id; machine: Id };

export const getTodayHealthCheck = operation<[Worker, Where], TodayCheckSheet[]>({
  get: apiEndpoints.GetTodayHealthCheck,
  at: erpQuillmoranURL,
  // The date is read inside the function and not when the module loads, so an app left open
  // overnight does not keep sending yesterday.
  query: ({ businessUnitId, employeeId }, { plant, shopFloor, machine }) => ({
    AccountId: 1, // whatever the user's
    UnitId: businessUnitId,
    PlantId: plant,
    ShopFloorId: shopFloor,
    MachineId: machine,
    SubMachineId: 0,
    ShiftId: 0,
    CheckDate: _todayDate(),
    EmployeeId: employeeId,
  }),
});

export const getTodayHealthCheckById = operation<[sheetId: Id], HealthCheckSheet>({
  get: apiEndpoints.GetTodayHealthCheckById,
  at: erpQuillmoranURL,
  query: (AssetHealthCheckId) => ({ AssetHealthCheckId }),
});

export const getTodayHealthCheckTranById = operation<
  [employeeId: Id, sheetId: Id],
  HealthCheckSheet
>({
  get: apiEndpoints.GetTodayHealthCheckTranById,
  at: erpQuillmoranURL,
  // Fixed to the present day, which suits a check that may be changed on its own day only.
  query: (EmployeeId, AssetHealthCheckId) => ({
    EmployeeId,
    AssetHealthCheckId,
    CheckDate: _todayDate(),
  }),
});

export const getHealthCheckedTransactionById = operation<
  [employeeId: Id, sheetId: Id, day: string],
  HealthCheckDetailRow[]
>({
  get: apiEndpoints.GetHealthCheckedTransactionById,
  at: erpQuillmoranURL,
  // Here the caller names the day, so earlier checks can be read too.
  query: (EmployeeId, AssetHealthCheckId, CheckDate) => ({
    EmployeeId,
    AssetHealthCheckId,
    CheckDate,
  }),
});

/**
 * The rows themselves are the body, as a bare array without an object around them.
 */
const saving = (post: string) =>
  operation<[rows: object[]]>({ post, at: erpQuillmoranURL, body: (rows) => rows });

export const createCheck = saving(apiEndpoints.CreateAssetHealthCheckedTransaction);
export const editCheck = saving(apiEndpoints.EditAssetHealthCheckedTransaction);

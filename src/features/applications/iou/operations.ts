/*
 * Loads and saves IOU requests. The ordinary list is asked for by employee and used as it comes.
 * The shared list covers a workplace, so its rows are first renamed to the common fields and then
 * narrowed to one employee. Callers get the same row type from both.
 */
import { asList, isRecord } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Setting } from '@/patterns/applications/kind';
import type { Year } from '@/patterns/applications/rules';
import { firstId, type Subject } from '@/session/subject';

export type IOULandingRow = {
  intIOUId?: number;
  strIOUCode?: string;
  employeeId?: number;
  intEmployeeId?: number;
  dteApplicationDate?: string;
  Status?: string;
  numIOUAmount?: number;
  dteFromDate?: string;
  dteToDate?: string;
  strDiscription?: string;
  numAdjustedAmount?: number;
  numPayableAmount?: number;
  numReceivableAmount?: number;
  AdjustmentStatus?: string;
};

export const getIOULanding = operation<[who: Subject, year: Year], IOULandingRow[]>({
  get: '/Employee/GetAllIOULanding',
  query: (who, { first, last }) => ({
    strReportType: 'IOULandingByEmployeeId',
    intAccountId: who.accountId,
    intBusinessUnitId: who.unitId,
    intEmployeeId: who.employeeId,
    intIOUId: 0,
    applicationDate: '',
    fromDate: first,
    toDate: last,
    status: '',
    searchTxt: '',
    strDocFor: '',
  }),
  failed: 'nothing',
});

type SharedRow = IOULandingRow & {
  iouId?: number;
  iouCode?: string;
  applicationDate?: string;
  status?: string;
  discription?: string;
};

/**
 * The renamed fields come after the spread and win over it: if `iouId` is missing, `intIOUId` ends
 * up undefined even when the row had one.
 */
const underCommonNames = (row: SharedRow): IOULandingRow => ({
  ...row,
  intIOUId: row.iouId,
  strIOUCode: row.iouCode,
  dteApplicationDate: row.applicationDate,
  Status: row.status,
  strDiscription: row.discription,
});

/** The shared root is asked about a workplace: its query has no field for an employee. */
const getIOUsOfWorkplace = operation<[Setting, Year], IOULandingRow[]>({
  get: apiEndpoints.GetIOULanding,
  query: ({ who, user }, { first, last }) => ({
    businessUnitId: user.intBusinessUnitId,
    workplaceGroupId: who.groupId,
    fromDate: first,
    toDate: last,
    workplaceId: user.intWorkplaceId,
    intIOUId: 0,
    pageNo: 1,
    pageSize: 1000,
  }),
  // A body that is not a record gives undefined, which keeps an unusable answer apart from an
  // empty list.
  take: (body) =>
    isRecord(body)
      ? asList<SharedRow>(body.iouApplicationLandings).map(underCommonNames)
      : undefined,
});

/**
 * `employeeId` is tried before `intEmployeeId`.
 */
export const applicantOf = (row: IOULandingRow) => firstId(row.employeeId, row.intEmployeeId);

/** Leaves out the rows that name another employee. One that names nobody cannot be told apart. */
export async function getSharedIOULanding(setting: Setting, year: Year) {
  const { who } = setting;
  const answer = await getIOUsOfWorkplace(setting, year);
  // Passes a failed load on as undefined, so that it does not look like a year without requests.
  if (!Array.isArray(answer)) return undefined;
  // A row that names nobody falls back to the subject's own id and so is kept. `Number` lets an id
  // of "7" match 7.
  return answer.filter((row) => Number(applicantOf(row) ?? who.employeeId) === who.employeeId);
}

export const createIOUApplication = operation<[body: object]>({
  post: '/Employee/IOUApplicationCreateEdit',
  body: (body) => body,
});

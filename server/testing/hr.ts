import type { FormKind } from '../world/hr/applications';
import type { Client } from './client';

// The app's side of applications and approvals, as far as the sandbox's own tests need it.

export type Row = Record<string, unknown>;
export type Reply = { statusCode: number; message: string };

/** A Sunday afternoon. Rahim was late on the 2nd and absent on the 3rd. */
export const MID_MARCH = { at: '2025-03-16T15:00:00' };

export const INBOXES: Record<FormKind, [list: string, decision: string, pipelineCode: string]> = {
  leave: ['LeaveApplicationLanding', 'LeaveApplicationApproval', 'BABBAPBANDNQNARQ'],
  movement: ['MovementApplicationLanding', 'MovementApplicationApproval', 'BABBAPBANDNQNNAO'],
  overtime: ['OverTimeLanding', 'OverTimeApproval', 'BABBAPBANDNQNNAP'],
  loan: ['LoanApplicationLanding', 'LoanApplicationApproval', 'BABBAPBANDNQNNAQ'],
  iou: ['IOUApplicationLanding', 'IOUApplicationApproval', 'BABBAPBANDNQNBQC'],
  'iou adjustment': ['IOUAdjustmentLanding', 'IOUAdjustmentApproval', 'BABBAPBANDNQNBQP'],
  'attendance adjustment': [
    'ManualAttendanceLandingEngine',
    'ManualAttendanceApprovalEngine',
    'BABBAPBANDNQNNAC',
  ],
};

export async function waiting({ post, id }: Client, kind: FormKind) {
  const path = `/ApprovalPipeline/${INBOXES[kind][0]}`;
  return (await post<{ listData: Row[] }>(path, { approverId: id })).listData;
}

export const decide = ({ post, id }: Client, kind: FormKind, ids: number[], isReject = false) =>
  post<string>(
    `/ApprovalPipeline/${INBOXES[kind][1]}`,
    ids.map((applicationId) => ({ applicationId, approverEmployeeId: id, isReject })),
  );

export const pendingCounts = ({ get, id }: Client) =>
  get<{ pipelineCode: string; totalCount: number }[]>('/Dashboard/PendingApprovalDashboard', {
    employeeId: id,
  });

export const balances = ({ get, id }: Client) =>
  get<Row[]>('/LeaveMovement/GetEmployeeLeaveBalanceAndHistory', {
    EmployeeId: id,
    ViewType: 'LeaveBalance',
  });

export async function dashboardOf({ get, id }: Client, path = '/Dashboard/EmployeeDashboard') {
  const answer = await get<{ employeeDashboardViewModel: Row }>(path, { EmployeeId: id });
  return answer.employeeDashboardViewModel;
}

export const daysOf = ({ get, id }: Client, day: string) =>
  get<Row[]>('/Employee/TimeSheetAllLanding', {
    PartType: 'MonthlyAttendanceSummaryByEmployeeId',
    intId: id,
    intYear: day.slice(0, 4),
    intMonth: Number(day.slice(5, 7)),
  });

export type Form = {
  path: string;
  /** A sound application of this employee; with an id, its change. */
  body: (employee: number, id: number) => Row;
  /** What turns the change into a delete. */
  deleting?: Row;
  list: (client: Client, day: string) => Promise<Row[]>;
  idField: string;
  statusField: string;
};

const yearOf = (day: string) => ({
  FromDate: `${day.slice(0, 4)}-01-01`,
  ToDate: `${day.slice(0, 4)}-12-31`,
});
const PICKED = '2025-03-18T00:00:00.000Z';

const leave: Form = {
  path: '/LeaveMovement/CRUDLeaveApplication',
  body: (employeeId, id) => ({
    partId: id === 0 ? 1 : 2,
    leaveApplicationId: id,
    leaveTypeId: 401,
    employeeId,
    appliedFromDate: PICKED,
    appliedToDate: PICKED,
    documentFile: 0,
    leaveReason: 'Wedding',
    addressDuetoLeave: 'Cumilla',
  }),
  deleting: { partId: 3 },
  list: ({ get, id }, day) =>
    get('/LeaveMovement/GetEmployeeLeaveBalanceAndHistory', {
      EmployeeId: id,
      ViewType: 'LeaveHistory',
      ...yearOf(day),
    }),
  idField: 'intApplicationId',
  statusField: 'ApprovalStatus',
};

const iou: Form = {
  path: '/Employee/IOUApplicationCreateEdit',
  body: (intEmployeeId, id) => ({
    strEntryType: id === 0 ? 'ENTRY' : 'EDIT',
    intIOUId: id,
    intEmployeeId,
    dteFromDate: PICKED,
    dteToDate: '2025-03-20',
    numIOUAmount: 500,
    strDiscription: 'Taxi',
    urlIdViewModelList: [],
  }),
  list: ({ get, id }, day) =>
    get('/Employee/GetAllIOULanding', {
      strReportType: 'IOULandingByEmployeeId',
      intEmployeeId: id,
      ...yearOf(day),
    }),
  idField: 'intIOUId',
  statusField: 'Status',
};

export const FORMS = {
  leave,
  'shared leave': {
    ...leave,
    body: (employee, id) => ({ ...leave.body(employee, id), partId: undefined, isActive: true }),
    deleting: { isActive: false },
  },
  movement: {
    path: '/LeaveMovement/CRUDMovementApplication',
    body: (intEmployeeId, id) => ({
      partId: id === 0 ? 1 : 2,
      movementId: id,
      movementTypeId: 411,
      intEmployeeId,
      fromDate: PICKED,
      toDate: PICKED,
      fromTime: '09:05:00',
      toTime: '12:15:00',
      reason: 'Audit',
      location: 'Tongi',
      isActive: true,
    }),
    deleting: { partId: 3 },
    list: ({ get, id }, day) =>
      get('/MasterData/QuillmoranAllLanding', {
        TableName: 'MovementApplication',
        EmpId: id,
        ...yearOf(day),
      }),
    idField: 'MovementId',
    statusField: 'Status',
  },
  overtime: {
    path: '/TimeSheet/TimeSheetCRUD',
    body: (employeeId, autoId) => ({
      partType: 'Overtime',
      isActive: true,
      autoId,
      employeeId,
      overtimeDate: '2025-03-13T00:00:00.000Z',
      startTime: '22:00:00',
      endTime: '00:30:00',
      overtimeHour: null,
    }),
    deleting: { isActive: false, overtimeDate: undefined, startTime: null, endTime: null },
    list: ({ post, id }) => post('/Employee/OverTimeFilter', { employeeId: id }),
    idField: 'OvertimeId',
    statusField: 'ApprovalStatus',
  },
  loan: {
    path: '/Employee/LoanCRUD',
    body: (employeeId, id) => ({
      partType: id === 0 ? 'LoanCreate' : 'LoanUpdate',
      loanApplicationId: id,
      employeeId,
      loanTypeId: 422,
      loanAmount: 1200,
      numberOfInstallment: 12,
      numberOfInstallmentAmount: 100,
      effectiveDate: PICKED,
      description: 'School',
    }),
    deleting: { partType: 'LoanDelete', isActive: false },
    list: ({ get }, day) =>
      get('/Employee/QuillmoranAllLanding', { TableName: 'LoanApplicationList', ...yearOf(day) }),
    idField: 'loanApplicationId',
    statusField: 'applicationStatus',
  },
  iou,
  'shared iou': {
    ...iou,
    list: async ({ get }, day) =>
      (await get<{ iouApplicationLandings: Row[] }>('/Employee/GetIOULanding', yearOf(day)))
        .iouApplicationLandings,
    idField: 'iouId',
    statusField: 'status',
  },
  'attendance adjustment': {
    path: '/Employee/ManualAttendance',
    body: (employeeId, id) => ({
      id,
      employeeId,
      attendanceDate: '2025-03-03T00:00:00',
      requestStatus: 'Present',
    }),
    list: async (client, day) =>
      (await daysOf(client, day)).filter((row) => row.ApplicationStatus !== ''),
    idField: 'intId',
    statusField: 'ApplicationStatus',
  },
} satisfies Record<string, Form>;

export type FormName = keyof typeof FORMS;

export function send(
  client: Client,
  name: FormName,
  fields: Row = {},
  { id = 0, employee = client.id } = {},
) {
  const body = { ...FORMS[name].body(employee, id), ...fields };
  return client.post<Reply>(FORMS[name].path, name === 'attendance adjustment' ? [body] : body);
}

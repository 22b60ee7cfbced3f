/*
 * Holds one table of approval kinds, each tying a server code to a menu tile, an icon and a
 * screen, and derives from it a look-up by code. The look-up is built once, when the module loads,
 * so a kind added to the table is found there without further work.
 */
import type { Destination } from '@/patterns/menu/menu';

/**
 * `Required` makes the icon and the target compulsory, so an entry that lacks either does not
 * compile.
 */
type Pipeline = Required<Pick<Destination, 'icon' | 'to'>> & {
  /** The server's tag: compared whole, never taken apart. */
  code: string;
  /** The label of its tile in the client edition's menu. */
  tile: string;
};

/** The twelve kinds of HR approval, as menus and the inbox know them. */
// oxfmt-ignore
export const pipelines: Pipeline[] = [
  { code: 'BABBAPBANDNQNARQ', tile: 'Leave', icon: 'luggage', to: ['LeaveApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNNAO', tile: 'Movement', icon: 'directions-car', to: ['MovementApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNNAP', tile: 'Overtime', icon: 'schedule-send', to: ['OvertimeApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNNAQ', tile: 'Loan', icon: 'receipt', to: ['LoanApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNBQC', tile: 'IOU', icon: 'request-page', to: ['IOUApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNBQP', tile: 'IOU Adjust', icon: 'receipt-long', to: ['IOUAdjustmentApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNONP', tile: 'Remote Att.', icon: 'person-pin-circle', to: ['RemoteAttendanceApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNONC', tile: 'e-Presence', icon: 'map', to: ['LocationAndDeviceApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNNAC', tile: 'Att. Adjust', icon: 'perm-contact-calendar', to: ['AttendanceAdjustmentApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNOBE', tile: 'Market Visit', icon: 'business-center', to: ['MarketVisitApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNOND', tile: 'Expense', icon: 'request-page', to: ['ExpenseApprovalMainIndex'] },
  { code: 'BABBAPBANDNQNOPR', tile: 'Master Location', icon: 'map', to: ['AssignedLocationApprovalMain'] },
];

/**
 * Keys are typed as unknown so that a value of any type can be looked up without a cast, and a
 * code not in the table gives undefined. Codes must stay distinct, since a later duplicate would
 * replace the earlier entry.
 */
export const approvalRouteByPipelineCode = new Map(
  pipelines.map(({ code, icon, to }): [unknown, Destination] => [code, { icon, to }]),
);

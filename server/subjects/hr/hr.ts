/*
 * Joins the HR subjects into one; leave and loan declare some of the same routes, each for
 * different query values.
 */
import { join } from '../../core/operations';
import { pendingCounts } from './approvals';
import { attendance } from './attendance';
import { dashboard } from './dashboard';
import { iou } from './iou';
import { leave } from './leave';
import { loan } from './loan';
import { movement } from './movement';
import { overtime } from './overtime';

export const hr = join(dashboard, pendingCounts, leave, movement, overtime, loan, iou, attendance);

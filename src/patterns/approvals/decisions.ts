/*
 * Builds the body of a decision request, with one entry for each row, and the question that can
 * precede it.
 */
import type { UserInfo } from '@/store/models/user';
import { idAmong, type ApprovalKind } from './kind';

export type Verdict = 'approve' | 'reject';

export type ApprovalDecision = {
  /** Under another name where the kind has an `idField`. */
  applicationId?: number;
  approverEmployeeId: number | null;
  isReject: boolean;
  accountId: number | null;
  isAdmin: boolean | null;
};

/**
 * The order of the spreads counts: `also` can replace the approver and `isReject`, but not
 * `accountId` or `isAdmin`. With `idField` 'locationId', row 7 gives `locationId: 7` and no
 * `applicationId` from here.
 */
export const decisionsOf = <Row>(
  { idOf, idField, also }: ApprovalKind<Row>,
  rows: Row[],
  verdict: Verdict,
  user: UserInfo,
): ApprovalDecision[] =>
  rows.map((row) => ({
    ...(!idField && { applicationId: idAmong(idOf(row)) }),
    approverEmployeeId: user.intEmployeeId,
    isReject: verdict === 'reject',
    ...also?.(row),
    accountId: user.intAccountId,
    isAdmin: user.isOfficeAdmin,
    ...(idField && { [idField]: idAmong(idOf(row)) }),
  }));

/** "application" stays singular, whatever the count. */
export const questionOf = (noun: string, verdict: Verdict, count?: number) =>
  `Are you sure to ${verdict} ${count === undefined ? '' : `${count} pending `}${noun} application?`;

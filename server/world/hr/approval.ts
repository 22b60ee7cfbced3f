import type { Person } from '../people';
import type { Id } from '../world';

export type Stage = 'Supervisor' | 'Line Manager';

export type Step = { stage: Stage; approver: Id; verdict?: 'Approved' | 'Rejected' };

/** The way of one record past its approvers. Status and turn follow from the verdicts. */
export type Approval = { steps: Step[]; isWithdrawn?: boolean };

/** Somebody who holds two stages is asked once; who has nobody above answers for themselves. */
export function stepsFor(applicant: Person, stages: Stage[]): Step[] {
  const { id, supervisor = id, lineManager = supervisor } = applicant;
  return stages
    .map((stage) => ({ stage, approver: stage === 'Supervisor' ? supervisor : lineManager }))
    .filter(({ approver }, index, all) => approver !== all[index - 1]?.approver);
}

/** "Pending" until the last step: the app offers its buttons on no other word. */
export function statusOf({ steps, isWithdrawn }: Approval) {
  if (isWithdrawn) return 'Withdrawn';
  if (steps.some(({ verdict }) => verdict === 'Rejected')) return 'Rejected';
  return steps.every(({ verdict }) => verdict) ? 'Approved' : 'Pending';
}

/** The step whose turn it is. */
export const turnOf = (approval: Approval) =>
  statusOf(approval) === 'Pending' ? approval.steps.find(({ verdict }) => !verdict) : undefined;

/** Where it waits, or else how it ended. */
export const stageOf = (approval: Approval) => turnOf(approval)?.stage ?? statusOf(approval);

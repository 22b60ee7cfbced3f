/*
 * Gives approvers their operations on HR applications: the list that waits for them, the decision,
 * the details of one application and the counts for the drawer. Each kind calls `inbox` with its
 * route names and its own row, and gets back two routes to spread into its subject. The rules on
 * whose turn it is live in the pipeline; here requests are read, the approver's name is checked
 * and answers are worded.
 */
import { claimsWaitingFor } from '../../world/expenses/claims';
import { findApplication, type Application, type Kind } from '../../world/hr/applications';
import { stageOf, statusOf } from '../../world/hr/approval';
import { employmentOf } from '../../world/hr/headcount';
import { ALL_KINDS, KINDS } from '../../world/hr/kinds';
import { decide, waitingFor } from '../../world/hr/pipeline';
import { findPerson, isManager, person } from '../../world/people';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { unlessRefused, type Call, type Subject } from '../subject';

type Row<K extends Kind> = (world: World, application: Application<K>) => object;

/**
 * `idField` names the field that carries the application's id in a decision, for kinds that do not
 * call it `applicationId`.
 */
type Inbox<K extends Kind> = { list: string; decision: string; row: Row<K>; idField?: string };

/** The answer is a bare text, and the word "fail" is all that marks a refusal. */
export const deciding = (decide: (call: Call) => string) => (call: Call) =>
  unlessRefused(
    () => decide(call),
    (reason) => `The decision failed. ${reason}`,
  );

/** A kind's two operations for approvers: what waits, and the decision. */
export const inbox = <K extends Kind>(
  kind: K,
  { list, decision, row, idField = 'applicationId' }: Inbox<K>,
): Subject => ({
  // The filter does not look at the row: it compares the `approverId` sent with the signed-in
  // user, so a request in another's name gets an empty list and no refusal.
  [`POST /ApprovalPipeline/${list}`]: ({ world, me, body }) => ({
    listData: waitingFor(world, kind, me.id)
      .filter(() => body.int('approverId') === me.id)
      .map((one) => row(world, one)),
  }),
  [`POST /ApprovalPipeline/${decision}`]: deciding((call) => decided(call, kind, idField)),
});

/**
 * The names on all entries are checked before the pipeline is called, so one entry in another's
 * name stops the whole list with nothing decided. The pipeline then gets the entries in a single
 * call.
 */
function decided({ world, me, body }: Call, kind: Kind, idField: string) {
  if (body.list().some((one) => one.int('approverEmployeeId') !== me.id))
    throw new Refusal('You can decide only in your own name.');
  const decisions = body.list().map((one) => ({
    id: one.int(idField),
    verdict: one.flag('isReject') ? ('Rejected' as const) : ('Approved' as const),
  }));
  decide(world, me, kind, decisions);
  // The first verdict words the answer for the whole list, so the list has to hold at least one
  // entry.
  return `${decisions[0]!.verdict} Successfully`;
}

/** The applicant's card in its other spelling. */
export function prefixedCardOf(world: World, application: Application) {
  const { id, name, designation, department } = person(world, application.employee);
  return {
    intEmployeeId: id,
    strEmployeeName: name,
    strEmploymentType: employmentOf(world, person(world, id)),
    strDesignation: designation,
    strDepartment: department,
    waitingStage: stageOf(application),
  };
}

/** One application for the approver's details: a list of one, or of none. */
export const byId =
  <K extends Kind>(kind: K, own: (application: Application<K>) => object) =>
  ({ world, query }: Call) => {
    const application = findApplication(world, kind, query.int('intId'));
    // An unknown id and an id that belongs to another applicant give the same empty list, so the
    // answer does not tell them apart.
    if (application?.employee !== query.int('EmpId')) return [];
    // The kind's own fields are spread last and win over a shared field of the same name.
    return [
      {
        ApplicationDate: application.at,
        FromDate: midnight(application.from),
        ToDate: midnight(application.to),
        Status: statusOf(application),
        WaitingStage: stageOf(application),
        CurrentStage: stageOf(application),
        ...own(application),
      },
    ];
  };

export const pendingCounts: Subject = {
  // Kinds with nothing waiting are listed too: after an empty list the drawer keeps its old count.
  'GET /Dashboard/PendingApprovalDashboard': ({ world, query }) => {
    // An unknown person, or one who manages nobody, gets an empty list. A manager gets one row for
    // each kind, with 0 where nothing waits.
    const approver = findPerson(world, query.int('employeeId'));
    if (!approver || !isManager(world, approver)) return [];
    const applications = ALL_KINDS.map((kind) => ({
      pipelineCode: KINDS[kind].pipeline,
      menuName: `${KINDS[kind].name} Approval`,
      totalCount: waitingFor(world, kind, approver.id).length,
    }));
    // Expense claims are not among the HR kinds and have a waiting list of their own, so their row
    // is built separately and put last.
    const expenses = {
      pipelineCode: 'BABBAPBANDNQNOND',
      menuName: 'Expense Approval',
      totalCount: claimsWaitingFor(world, approver.id).length,
    };
    return [...applications, expenses];
  },
};

/*
 * Handles loan forms, the loan list and approvals. Creating and changing share `save`, which
 * passes the form to the shared filing code, while deleting needs just the id. The list adds to
 * each loan what follows from its approval and its repayment so far. Managers get a row of another
 * shape through `inbox`.
 */
import { by } from '../../core/operations';
import { LOAN_TYPES, repaymentOf } from '../../world/hr/advances';
import { filed, type Application } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { recordOf } from '../../world/hr/news';
import { mayActFor } from '../../world/hr/pipeline';
import { nameIn } from '../../world/organisation';
import { person } from '../../world/people';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { inbox, prefixedCardOf } from './approvals';
import { filedIn, saved, withdrawn } from './filing';

/** They come as one text: "1101","1105". */
const guarantorsIn = (text: string) => [...text.matchAll(/"(\d+)"/g)].map(([, id]) => Number(id));

/**
 * Serves both LoanCreate and LoanUpdate, as an id of 0 means a new loan. A loan has one date, and
 * `saved` uses a single day as both start and end. Guarantors are read on the shared root alone;
 * elsewhere they stay undefined, which differs from an empty list.
 */
function save(call: Call) {
  const { root, body } = call;
  return saved(call, 'loan', () => ({
    id: body.int('loanApplicationId'),
    employee: body.int('employeeId'),
    days: [body.day('effectiveDate')],
    file: body.int('fileUrl'),
    facts: {
      type: body.int('loanTypeId'),
      amount: body.number('loanAmount'),
      instalments: body.number('numberOfInstallment'),
      instalment: body.number('numberOfInstallmentAmount'),
      reason: body.text('description'),
      guarantors: root === 'shared' ? guarantorsIn(body.text('intGurrantorId')) : undefined,
    },
  }));
}

function listRow(world: World, loan: Application<'loan'>) {
  const { type, amount, instalments, instalment, reason } = loan.facts;
  const status = statusOf(loan);
  // The approver of the last step is named as the decider. This needs a loan with at least one
  // step, and the name is shown only once the status is Approved or Rejected.
  const decider = person(world, loan.steps.at(-1)!.approver).name;
  // Repayment is worked out when the list is read, so the state and the remaining balance follow
  // the world's clock and are not stored with the row.
  const { state, owed } = repaymentOf(world, loan);
  // The approved figures repeat what was asked for, but only after approval: a loan of 2400 shows
  // `approveLoanAmount` 0 while pending or rejected. `approveBy` and `rejectBy` are never both
  // filled.
  return {
    loanApplicationId: loan.id,
    employeeId: loan.employee,
    loanTypeId: type,
    loanType: nameIn(LOAN_TYPES, type),
    loanAmount: amount,
    numberOfInstallment: instalments,
    numberOfInstallmentAmount: instalment,
    effectiveDate: midnight(loan.from),
    applicationDate: loan.at,
    description: reason,
    Description1: reason,
    applicationStatus: status,
    installmentStatus: state,
    remainingBalance: owed,
    fileUrl: loan.file,
    approveBy: status === 'Approved' ? decider : '',
    approveLoanAmount: status === 'Approved' ? amount : 0,
    approveNumberOfInstallment: status === 'Approved' ? instalments : 0,
    rejectBy: status === 'Rejected' ? decider : '',
    referenceNo: `LN-${loan.id}`,
    intCreatedBy: loan.filedBy,
    insertByUserId: loan.filedBy,
    insertDateTime: loan.at,
    updateByUserId: loan.filedBy,
  };
}

/**
 * The outer fields carry the `int` and `str` prefixes that this screen reads, while the date, the
 * instalment and the reason sit in the inner `application`.
 */
const approvalRow = (world: World, loan: Application<'loan'>) => ({
  ...prefixedCardOf(world, loan),
  intLoanApplicationId: loan.id,
  strLoanType: nameIn(LOAN_TYPES, loan.facts.type),
  intLoanAmount: loan.facts.amount,
  intNumberOfInstallment: loan.facts.instalments,
  application: {
    ...recordOf(world, loan),
    dteEffectiveDate: midnight(loan.from),
    intNumberOfInstallmentAmount: loan.facts.instalment,
    strDescription: loan.facts.reason,
  },
});

export const loan: Subject = {
  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    // Leave answers the same route under another `DDLType`, so this key must stay distinct from
    // the one used there.
    LoanType: () => LOAN_TYPES.map(({ id, name }) => ({ LoanTypeId: id, LoanType: name })),
  }),
  'GET /Employee/QuillmoranAllLanding': by<Call>('TableName', {
    // The query names no employee: the app picks its rows out of all that the asker may see.
    LoanApplicationList: ({ world, me, query }) =>
      filed(world, 'loan')
        .filter(({ employee }) => mayActFor(me, person(world, employee)))
        .filter(filedIn(query))
        .map((one) => listRow(world, one)),
  }),
  'POST /Employee/LoanCRUD': by<Call>('partType', {
    LoanCreate: save,
    LoanUpdate: save,
    // The id is all that a delete reads; whether the asker may withdraw this loan is left to the
    // pipeline, which can refuse.
    LoanDelete: (call) => withdrawn(call, 'loan', call.body.int('loanApplicationId')),
  }),
  ...inbox('loan', {
    list: 'LoanApplicationLanding',
    decision: 'LoanApplicationApproval',
    row: approvalRow,
  }),
};

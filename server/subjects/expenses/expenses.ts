/*
 * Serves expense claims to their owners and approvers, along with lists of cost centers, cost
 * elements and profit centers. A claim arrives as a header with rows, and save stores it as a
 * draft or submits it. Approvers find it through landing or through the engine's list. Each has
 * its own way to approve, which checks the form of its request and then ends in approveClaim.
 */
import { matches, option, paged } from '../../core/answers';
import { costCentersOf, costElementsOf, profitCentersOf } from '../../world/costObjects';
import {
  approveClaim,
  claims,
  claimsWaitingFor,
  deleteDraft,
  findClaim,
  isApproved,
  mayRead,
  saveClaim,
  totalOf,
  waitsFor,
  type Claim,
} from '../../world/expenses/claims';
import { newestFirst } from '../../world/time';
import { Refusal } from '../../world/world';
import { deciding } from '../hr/approvals';
import { acting, type Call, type Subject } from '../subject';
import { engineRowOf, landingRowOf, registerOf, wishOf } from './wire';

/**
 * The lists narrow step by step: a unit gives its cost centers, and a unit with a cost center
 * gives the elements and profit centers.
 */
const costObjects: Subject = {
  'GET /costmgmt/CostCenter/GetCostCenterDDL': ({ query }) =>
    costCentersOf(query.int('BusinessUnitId')).map(option),

  'GET /procurement/PurchaseOrder/GetCostElementByCostCenter': ({ query }) =>
    costElementsOf(query.int('UnitId'), query.int('CostCenterId'))
      .filter(({ name }) => matches(query.text('Search'), name))
      .map(option),

  'GET /costmgmt/ProfitCenter/GetProfitcenterDDLByCostCenterId': ({ query }) =>
    profitCentersOf(query.int('businessUnitId'), query.int('costCenterId')).map(option),
};

/** A supervisor gets, among the own claims, the team's that wait for them or are through. */
function landing({ world, me, query }: Call) {
  const isOfTeam = (claim: Claim) =>
    waitsFor(claim) === me.id || (isApproved(claim) && mayRead(claim, me));
  // Asking for another person gives an empty page and not an error. The unit counts only when it
  // was sent. The last two conditions compare for equality, so a false flag asks for drafts, or
  // for claims not yet approved, and not for everything.
  const found = claims(world).filter(
    (claim) =>
      query.int('ExpenseForId') === me.id &&
      (claim.employee === me.id || (query.flag('IsSuppervisor') && isOfTeam(claim))) &&
      (!query.has('BusinessUnitId') || claim.unit === query.int('BusinessUnitId')) &&
      (claim.approval !== undefined) === query.flag('isBillSubmitted') &&
      isApproved(claim) === query.flag('isApproved'),
  );
  return paged(newestFirst(found, 'changed'), query, (claim) => landingRowOf(world, claim));
}

function save({ world, me, body }: Call) {
  const [header, wish] = [body.record('objHeader'), wishOf(body)];
  if (header.int('expenseForId') !== me.id) throw new Refusal('You can claim only for yourself.');
  // The client's total must equal the one computed from the rows: 30 in the header for rows that
  // add up to 31 is refused before anything is saved.
  if (header.number('numTotalAmount') !== totalOf(wish))
    throw new Refusal('The total is not the sum of the expenses.');
  saveClaim(world, me, wish, header.flag('IsBillSubmitted'));
  return 'Created successfully';
}

/** The register comes back whole. Of an approver, nothing but the approval is taken. */
function approveRegister({ world, me, body }: Call) {
  const { id, rows } = wishOf(body);
  if (!body.record('objHeader').flag('willApproved')) throw new Refusal('Nothing was approved.');
  // Compared as text, so the order of the rows and of their keys counts: wishOf has to build rows
  // just as the stored claim holds them. An unknown claim gives undefined here, which equals no
  // text, so it is refused as well.
  if (JSON.stringify(rows) !== JSON.stringify(findClaim(world, id)?.rows))
    throw new Refusal('These are not the expenses of the claim.');
  approveClaim(world, me, id);
  return 'Edited successfully';
}

const register: Subject = {
  'GET /fino/Expense/GetExpenseLandingPaginationApps': landing,

  'GET /fino/Expense/GetExpenseById': ({ world, me, query }) => {
    // An unknown claim and one that the caller may not read look the same: an empty list.
    const claim = findClaim(world, query.int('ExpenseId'));
    return claim && mayRead(claim, me) ? [registerOf(world, claim)] : [];
  },

  'POST /fino/Expense/CreateExpenceRegisterApps': acting(save),

  'POST /fino/Expense/DeleteExpenseById': acting(({ world, me, query }) => {
    deleteDraft(world, me, query.int('ExpenseId'));
    return 'Deleted successfully';
  }),

  'PUT /fino/Expense/EditExpenseRegisterForApps': acting(approveRegister),
};

function decide({ world, me, body }: Call) {
  // Whatever follows the first entry lands in more. An empty list, a list of two and a rejection
  // are refused whole, so no part of a batch goes through.
  const [decision, ...more] = body.list();
  if (!decision || more.length > 0 || decision.flag('isReject'))
    throw new Refusal('Claims are approved, one at a time.');
  if (decision.int('approverEmployeeId') !== me.id)
    throw new Refusal('You can decide only in your own name.');
  approveClaim(world, me, decision.int('applicationId'));
  return 'Approved Successfully';
}

/** The same claims, for approvers of the shared root. */
const engine: Subject = {
  'POST /ApprovalPipeline/ExpenseLandingEngine': ({ world, me, body }) => ({
    listData: newestFirst(claimsWaitingFor(world, me.id), 'changed')
      .filter(({ unit }) => body.int('approverId') === me.id && unit === body.int('businessUnitId'))
      .map((claim) => engineRowOf(world, claim)),
  }),

  'POST /ApprovalPipeline/ExpenseApprovalEngine': deciding(decide),
};

/**
 * The two erp subjects have no path in common, so neither spread overwrites the other.
 */
export const expenses = { erp: { ...costObjects, ...register }, tenant: engine };

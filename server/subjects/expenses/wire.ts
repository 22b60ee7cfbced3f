/*
 * Translates expense claims between the app's JSON and the claim types of the world. Going in, a
 * header and its list of rows are folded into one `Wish`. Going out, a claim becomes a landing
 * row, a full register with its rows, or a row in the approval engine's own field names. The
 * landing row and the register are built on the same summary, so ids, dates and totals agree
 * between the list and the detail. Nothing here changes the world: names, photos and units are
 * looked up by id while the answer is made.
 */
import type { Fields } from '../../core/fields';
import { COST_CENTERS, COST_ELEMENTS, PROFIT_CENTERS } from '../../world/costObjects';
import { isApproved, totalOf } from '../../world/expenses/claims';
import type { Claim, Expense, Wish } from '../../world/expenses/claims';
import { ACCOUNT, nameIn, UNITS } from '../../world/organisation';
import { person } from '../../world/people';
import { TAKA } from '../../world/procurement/suppliers';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';

// A row is written as `rowId` and `numAmount`, and read back as `expenseRowId` and `amount`.

export function wishOf(body: Fields): Wish {
  // A day that cannot be read becomes '', here and in the rows, so the day fields of a `Wish` hold
  // text in either case. Whoever takes the wish has to expect an empty day.
  const header = body.record('objHeader');
  return {
    id: header.int('expenseId'),
    unit: header.int('businessUnitId'),
    group: header.text('expenseGroup'),
    from: header.day('dteFromDate') ?? '',
    to: header.day('dteToDate') ?? '',
    comments: header.text('comments'),
    rows: body.list('objRow').map((row) => ({
      id: row.int('rowId'),
      day: row.day('dteExpenseDate') ?? '',
      costCenter: row.int('costCenterId'),
      costElement: row.int('costElementId'),
      profitCenter: row.int('profitCenterId'),
      amount: row.number('numAmount'),
      description: row.text('comments'),
      receipt: row.text('attachmentLink'),
    })),
  };
}

/**
 * An expense holds one sum and no quantity, so the quantity is fixed at 1 and the rate repeats the
 * amount: 700 goes out as 1 at 700, making 700. The fields with 0 or '' have no counterpart in
 * `Expense`.
 */
const rowOf = (row: Expense) => ({
  expenseRowId: row.id,
  expenseDate: midnight(row.day),
  costCenterId: row.costCenter,
  costCenterName: nameIn(COST_CENTERS, row.costCenter),
  costElementId: row.costElement,
  costElementName: nameIn(COST_ELEMENTS, row.costElement),
  profitCenterId: row.profitCenter,
  profitCenterName: nameIn(PROFIT_CENTERS, row.profitCenter),
  businessTransactionId: 0,
  businessTransactionName: '',
  quantity: 1,
  rate: row.amount,
  amount: row.amount,
  expenseLocation: '',
  comments: row.description,
  attachmentLink: row.receipt,
  driverName: '',
  driverId: 0,
});

/**
 * The total is worked out from the claim on each call and not stored here. A claimant without a
 * photo gets image id 0.
 */
const summaryOf = (world: World, claim: Claim) => ({
  expenseId: claim.id,
  expenseCode: claim.code,
  expenseGroup: claim.group,
  expenseForId: claim.employee,
  expenseForImageId: person(world, claim.employee).photo ?? 0,
  fromDate: midnight(claim.from),
  toDate: midnight(claim.to),
  totalAmount: totalOf(claim),
});

export const landingRowOf = (world: World, claim: Claim) => ({
  ...summaryOf(world, claim),
  expenseBy: person(world, claim.employee).name,
  lastActionDateTime: claim.changed,
});

/**
 * Both managers have a fallback. A claimant without a supervisor stands as their own, and a
 * missing line manager is replaced by the supervisor found just before, so the order of these
 * lookups matters. Someone with neither appears in all three places.
 */
export function registerOf(world: World, claim: Claim) {
  const claimant = person(world, claim.employee);
  const supervisor = person(world, claimant.supervisor ?? claimant.id);
  const lineManager = person(world, claimant.lineManager ?? supervisor.id);
  // The claim's unit has to be one of `UNITS`; with any other id the reads of `unit` below would
  // throw.
  const unit = UNITS.find(({ id }) => id === claim.unit)!;
  // The approved amount is all or nothing: an approved claim of 700 shows 700, and one still under
  // way shows 0. The supervisor's tick looks at the first approval step alone, while the line
  // manager's tick needs the whole claim to be approved. A claim without an approval, or without
  // steps, counts as not approved by the supervisor.
  const objHeader = {
    ...summaryOf(world, claim),
    accountId: ACCOUNT.id,
    businessUnitId: unit.id,
    businessUnitName: unit.name,
    sbuid: unit.sbu,
    sbuname: unit.name,
    countryId: 18,
    countryName: 'Bangladesh',
    currencyId: TAKA,
    currencyName: 'Taka',
    projectId: 0,
    projectName: '',
    costCenterId: 0,
    costCenterName: '',
    instrumentId: 0,
    instrumentName: '',
    disbursementCenterId: 0,
    disbursementCenterName: '',
    vehicleId: '',
    plantId: 0,
    internalAccountId: 0,
    totalApprovedAmount: isApproved(claim) ? totalOf(claim) : 0,
    comments: claim.comments,
    expenseForEmployeeId: claimant.id,
    expenseForName: claimant.name,
    expenseForDesignation: claimant.designation,
    supervisorName: supervisor.name,
    supervisorDesignation: supervisor.designation,
    supervisorImageId: supervisor.photo ?? 0,
    isSupervisorApproved: claim.approval?.steps[0]?.verdict === 'Approved',
    lineManagerName: lineManager.name,
    lineManagerDesignation: lineManager.designation,
    lineManagerImageId: lineManager.photo ?? 0,
    isLineManagerApproved: isApproved(claim),
  };
  return { objHeader, objRow: claim.rows.map(rowOf) };
}

/** A claim as the tenant's approval engine words it. */
export function engineRowOf(world: World, claim: Claim) {
  // The photo goes out as it is, without the 0 that the other shapes put in for a missing one.
  const { name, designation, photo } = person(world, claim.employee);
  return {
    intExpenseId: claim.id,
    strExpenseType: claim.group,
    numExpenseAmount: totalOf(claim),
    dteExpenseFromDate: midnight(claim.from),
    dteExpenseToDate: midnight(claim.to),
    strDiscription: claim.comments,
    employeeName: name,
    designation,
    profileUrlId: photo,
    expenseApplication: { dteCreatedAt: claim.changed },
  };
}

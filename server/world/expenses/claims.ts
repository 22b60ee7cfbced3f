/*
 * Stores expense claims and takes them from draft to approval. `saveClaim` checks a wish, writes
 * it as a claim and, when it is submitted, adds the approval steps; `approveClaim` then gives a
 * verdict on one step at a time. Nothing stores a status: whether a claim is a draft, waiting or
 * approved is read from its `approval`. Both functions make their checks before they change a
 * claim, so a refusal leaves it as it was.
 */
import { COST_ELEMENTS, costCentersOf, profitCentersOf } from '../costObjects';
import { findFile } from '../files';
import { statusOf, stepsFor, turnOf, type Approval } from '../hr/approval';
import { UNITS } from '../organisation';
import { person, type Person } from '../people';
import { sum } from '../sums';
import { tell } from '../tell';
import { now, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';

export type Expense = {
  /** 0 in a row that is not stored yet. */
  id: Id;
  day: Day;
  costCenter: Id;
  costElement: Id;
  profitCenter: Id;
  amount: number;
  description: string;
  /** The key of a stored file, or empty. */
  receipt: string;
};

export type Wish = {
  /** The draft that is changed; 0 for a new claim. */
  id: Id;
  unit: Id;
  group: string;
  from: Day;
  to: Day;
  comments: string;
  rows: Expense[];
};

export type Claim = Wish & {
  code: string;
  employee: Id;
  changed: Time;
  /** A draft has none. */
  approval?: Approval;
};

export const claims = recordsOf<Claim>();

export const findClaim = (world: World, id: Id) => claims(world).find((one) => one.id === id);

export const totalOf = ({ rows }: Wish) => sum(rows.map(({ amount }) => amount));

export const isApproved = ({ approval }: Claim) =>
  approval !== undefined && statusOf(approval) === 'Approved';

/**
 * Undefined for a draft and for a claim whose steps are all decided, so neither turns up in an
 * approver's list.
 */
export const waitsFor = ({ approval }: Claim) => approval && turnOf(approval)?.approver;

export const claimsWaitingFor = (world: World, approver: Id) =>
  claims(world).filter((claim) => waitsFor(claim) === approver);

/**
 * Approvers may read a claim before their turn and after their verdict too. A draft has no steps,
 * so only its owner reads it.
 */
export const mayRead = ({ employee, approval }: Claim, { id }: Person) =>
  employee === id || approval?.steps.some(({ approver }) => approver === id) === true;

function ownDraft(world: World, claimant: Person, id: Id) {
  const claim = findClaim(world, id);
  // A missing claim and somebody else's get the same answer, which does not give away that the id
  // exists.
  if (claim?.employee !== claimant.id) throw new Refusal('There is no such claim.');
  if (claim.approval) throw new Refusal('This claim has already been submitted.');
  return claim;
}

/**
 * Throws at the first broken rule. `earlier` is the stored draft, or undefined for a new claim.
 */
function check(world: World, claimant: Person, wish: Wish, earlier?: Claim) {
  const { unit, from, to, rows } = wish;
  const has = (list: { id: Id }[], id: Id) => list.some((one) => one.id === id);
  if (!claimant.erpUnits.includes(unit)) throw new Refusal('Choose one of your business units.');
  if (!['TaDa', 'Other'].includes(wish.group)) throw new Refusal('There is no such expense group.');
  // An empty `to` sorts before any day, so it is refused here as well.
  if (!from || to < from) throw new Refusal('The period of the claim is not valid.');
  if (rows.length === 0) throw new Refusal('A claim needs at least one expense.');
  for (const row of rows) {
    // A row with an id must already be in the stored draft. For a new claim the list is empty, so
    // there every row has to come with id 0.
    if (row.id !== 0 && !has(earlier?.rows ?? [], row.id))
      throw new Refusal('An expense belongs to another claim.');
    if (row.day < from || row.day > to) throw new Refusal('An expense lies outside the period.');
    if (row.amount <= 0) throw new Refusal('An expense has no amount.');
    // Cost and profit centres must belong to the chosen unit, while the cost elements are one list
    // for all units.
    const isBookable =
      has(costCentersOf(unit), row.costCenter) &&
      has(COST_ELEMENTS, row.costElement) &&
      has(profitCentersOf(unit, 0), row.profitCenter);
    if (!isBookable) throw new Refusal('An expense cannot be booked in this business unit.');
    if (row.receipt && !findFile(world, row.receipt))
      throw new Refusal('A receipt was not uploaded.');
  }
}

function tellOf(world: World, claim: Claim, to: Id, text: string) {
  const about = { feature: 'expense_application', about: claim.id, from: claim.employee };
  tell(world, person(world, to), { title: 'Expense Application', text, ...about });
}

function tellApprover(world: World, claim: Claim) {
  const approver = waitsFor(claim);
  // Claimants with nobody above them are their own approver, and get no message about their own
  // claim.
  if (approver === undefined || approver === claim.employee) return;
  const { name } = person(world, claim.employee);
  const text = `${name}'s expense claim of BDT ${totalOf(claim)} waits for your approval.`;
  tellOf(world, claim, approver, text);
}

/** Keeps a draft, whose rows are then these and no others; a submitted one is on its way. */
export function saveClaim(world: World, claimant: Person, wish: Wish, isSubmitted: boolean) {
  const earlier = wish.id === 0 ? undefined : ownDraft(world, claimant, wish.id);
  check(world, claimant, wish, earlier);

  // A changed draft keeps its id and code; a new claim takes the next id, which also ends its
  // code.
  const id = earlier?.id ?? nextId(world);
  // The wish is spread first so that the fields after it win: its id may be 0, and so may those of
  // its rows. For a draft, spreading `false` adds no `approval` at all.
  const claim: Claim = {
    ...wish,
    id,
    code: earlier?.code ?? `EXP-${UNITS.find((one) => one.id === wish.unit)?.code}-${id}`,
    employee: claimant.id,
    changed: now(world),
    rows: wish.rows.map((row) => ({ ...row, id: row.id === 0 ? nextId(world) : row.id })),
    ...(isSubmitted && { approval: { steps: stepsFor(claimant, ['Supervisor', 'Line Manager']) } }),
  };
  // The stored object is changed in place, so it keeps its position in the list and whoever holds
  // it sees the new rows.
  if (earlier) Object.assign(earlier, claim);
  else claims(world).push(claim);
  // Does nothing for a draft, which waits for nobody.
  tellApprover(world, claim);
  return claim;
}

export function deleteDraft(world: World, claimant: Person, id: Id) {
  const draft = ownDraft(world, claimant, id);
  remove(claims(world), (claim) => claim === draft);
}

/** The step whose turn it is, and no further one. A claim is never rejected. */
export function approveClaim(world: World, approver: Person, id: Id) {
  const claim = findClaim(world, id);
  // Undefined for a draft and for a finished claim, so approving the same claim once too often is
  // refused below.
  const step = claim?.approval && turnOf(claim.approval);
  if (!claim || !step) throw new Refusal('This claim waits for nobody.');
  if (step.approver !== approver.id)
    throw new Refusal(`This claim waits for ${person(world, step.approver).name}.`);

  // Must come before the lines below: `isApproved` and `tellApprover` both work from the verdicts,
  // and would otherwise still see this step as open.
  step.verdict = 'Approved';
  // `saveClaim` asks at most two stages, so a claim that is still open after a verdict can only go
  // on to the line manager.
  const what = isApproved(claim) ? 'approved' : 'passed on to your line manager';
  const text = `Your expense claim ${claim.code} was ${what} by ${approver.name}.`;
  tellOf(world, claim, claim.employee, text);
  tellApprover(world, claim);
}

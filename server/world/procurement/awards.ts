import { person, type Person } from '../people';
import { Refusal, type Id, type World } from '../world';
import { approvalOf, approve, isApproved, turnOf } from './approvals';
import { biddersOf, findBidder, lastBid, pricedLines, type Bidder, type Figures } from './bids';
import { item } from './items';
import { biddingOf, findQuotation, type Quotation } from './quotations';
import { exceededLine, statementOf, type Statement, type Take } from './statements';

// What the approvers do with a statement, and who has won by it.

/** The RFQ and its statement, as long as that waits for this approver. */
function awaiting(world: World, approver: Person, id: Id) {
  const [statement, turn] = [statementOf(world, id), turnOf(approvalOf(world, id))];
  if (!statement || !turn) throw new Refusal('This approval is not pending.');
  if (turn.approver !== approver.id)
    throw new Refusal(`This document waits for ${person(world, turn.approver).name}.`);
  return { rfq: findQuotation(world, id)!, statement };
}

type FiguresWish = Figures & Pick<Take, 'invitation' | 'slot'>;

/** Of an item-wise statement. A quantity may move between its suppliers; a rate can only go down. */
export function setApprovedFigures(world: World, approver: Person, id: Id, wish: FiguresWish[]) {
  const { rfq, statement } = awaiting(world, approver, id);
  if (statement.type !== 'Item Wise CS') throw new Refusal('This CS is not item-wise.');
  if (wish.length === 0) throw new Refusal('No supplier is named.');

  const changes = new Map<Take, Figures>();
  for (const { invitation, slot, ...figures } of wish) {
    const take = statement.takes.find((one) => one.slot === slot && one.invitation === invitation);
    if (!take) throw new Refusal('The CS takes nothing of this bid.');
    if (Object.values(figures).some((figure) => figure < 0))
      throw new Refusal('No figure can be below 0.');
    if (figures.rate > take.rate) throw new Refusal('A rate can only be lowered.');
    changes.set(take, figures);
  }
  const after = statement.takes.map((take) => ({
    ...take,
    ...(changes.get(take) ?? take.approved),
  }));
  const line = exceededLine(rfq, after);
  if (line) throw new Refusal(`More of ${item(line.item).name} is approved than the RFQ asks for.`);
  for (const [take, figures] of changes) take.approved = figures;
}

/** What an approver has set; or the purchaser's figures, once an approver has let them pass. */
export function approvedFigures(world: World, { rfq }: Statement, take: Take): Figures | undefined {
  const hasPassed = approvalOf(world, rfq)?.steps.some(({ approvedAt }) => approvedAt);
  return take.approved ?? (hasPassed ? take : undefined);
}

/** A supplier-wise statement is approved for one bidder, who need not hold a place. */
export function approveStatement(
  world: World,
  approver: Person,
  id: Id,
  step: Id | undefined,
  chosen: Id | undefined,
) {
  const { rfq, statement } = awaiting(world, approver, id);
  const isSupplierWise = statement.type === 'Supplier Wise CS';
  const bidder = findBidder(rfq, chosen);
  if (isSupplierWise && !(bidder && lastBid(world, bidder)))
    throw new Refusal('Choose a supplier who has bid.');
  approve(world, approver, id, step);
  if (isSupplierWise) statement.chosen = chosen;
}

/** A winner, with what may be ordered from it. Each line has a quantity and a rate. */
type Award = Bidder & { lines: Omit<Take, 'approved'>[] };

function takesFor(world: World, statement: Statement, bidder: Bidder): Take[] {
  const { type, places, takes, chosen = places[0]?.invitation } = statement;
  const invitation = bidder.invitation.id;
  if (type === 'Supplier Wise CS' && invitation !== chosen) return [];
  const own = takes.filter((take) => take.invitation === invitation);
  if (type === 'Item Wise CS' || own.length > 0) return own;
  // Chosen without a place: the statement's quantities, at the rates of its bid.
  return pricedLines(bidder, lastBid(world, bidder)).map(({ slot, line, rate, vat }) => {
    const { quantity } = takes.find((take) => take.line === line.id)!;
    return { slot, invitation, line: line.id, quantity, rate, vat };
  });
}

/** Who has won an RFQ, and what: nobody until the last approver has approved its statement. */
export function awardsOf(world: World, rfq: Quotation): Award[] {
  const statement = statementOf(world, rfq.id);
  if (!statement || !isApproved(world, rfq.id)) return [];
  return biddersOf(rfq).flatMap((bidder) => {
    const lines = takesFor(world, statement, bidder)
      .map(({ approved, ...take }) => ({ ...take, ...approved }))
      .filter(({ quantity, rate }) => quantity > 0 && rate > 0);
    return lines.length > 0 ? [{ ...bidder, lines }] : [];
  });
}

export const awardOf = (world: World, { rfq, invitation }: Bidder) =>
  awardsOf(world, rfq).find((award) => award.invitation.id === invitation.id);

export type Standing = '' | 'Applied' | 'Win' | 'Lost' | 'Miss';

/** In the supplier's words. */
export function standingOf(world: World, bidder: Bidder): Standing {
  if (!lastBid(world, bidder)) return biddingOf(world, bidder.rfq) === 'Closed' ? 'Miss' : '';
  if (!isApproved(world, bidder.rfq.id)) return 'Applied';
  return awardOf(world, bidder) ? 'Win' : 'Lost';
}

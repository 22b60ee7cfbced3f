/*
 * Keeps purchase requests from raising to closing, and numbers the documents of the chain. A
 * request's status is worked out from its approval and its closed mark, and not stored. Changing
 * and closing both go through `pending`, so an approved or declined request stays as it is.
 * Raising and changing share `checked`, and both start an approval afterwards.
 */
import { UNITS } from '../organisation';
import type { Person } from '../people';
import { today, yearOf, type Day } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { isApproved, startApproval, withdrawApproval } from './approvals';
import { classOf, item } from './items';
import { checkSite, type Site } from './sites';

export type RequestLine = { id: Id; item: Id; quantity: number; purpose: string };

export type Request = {
  id: Id;
  code: string;
  site: Site;
  type: Id;
  by: Id;
  raised: Day;
  required: Day;
  purpose: string;
  lines: RequestLine[];
  /**
   * Missing until the request is closed. It outranks approval in `statusOf`.
   */
  isClosed?: boolean;
};

export type RequestWish = Pick<Request, 'site' | 'type' | 'purpose'> & {
  required: Day | undefined;
  /** A stored line comes with its id. */
  lines: (Omit<RequestLine, 'id'> & { id?: Id })[];
};

export const requests = recordsOf<Request>();

export const findRequest = (world: World, id: Id) => requests(world).find((one) => one.id === id);

export function statusOf(world: World, { id, isClosed }: Request) {
  if (isClosed) return 'Declined';
  return isApproved(world, id) ? 'Approved' : 'Pending';
}

/** The only ones that offer their lines to quotations and orders. */
export const approvedRequests = (world: World) =>
  requests(world).filter((one) => statusOf(world, one) === 'Approved');

function checked(world: World, actor: Person, wish: RequestWish, stored: RequestLine[]) {
  const { site, type, purpose, required, lines } = wish;
  checkSite(actor, site);
  if (!required) throw new Refusal('The required date is missing.');
  if (lines.length === 0) throw new Refusal('A request needs at least one item.');
  // Quotations find the request's line by its item, so an item may stand in a request only once.
  if (new Set(lines.map((line) => line.item)).size < lines.length)
    throw new Refusal('An item was named twice.');
  for (const line of lines) {
    const asked = item(line.item);
    if (classOf(asked).type.requestType !== type)
      throw new Refusal(`${asked.name} does not belong in this type of request.`);
    if (line.quantity <= 0) throw new Refusal(`${asked.name} has no quantity.`);
    // Unlike in a quotation, an unknown id is refused, not passed over. A new request has no
    // stored lines, so there any id is refused.
    if (line.id !== undefined && !stored.some(({ id }) => id === line.id))
      throw new Refusal(`The line of ${asked.name} belongs to another request.`);
  }
  const numbered = lines.map((line) => ({ ...line, id: line.id ?? nextId(world) }));
  return { site, type, purpose, required, lines: numbered };
}

/**
 * The gate for every change: it finds the request, checks the actor against the site it has now,
 * and refuses it once approved or declined.
 */
function pending(world: World, actor: Person, id: Id) {
  const request = listed(requests(world), id, 'purchase request');
  checkSite(actor, request.site);
  const status = statusOf(world, request);
  if (status !== 'Pending')
    throw new Refusal(`This request has already been ${status.toLowerCase()}.`);
  return request;
}

/** "PR-DRW-2026-0007" for the seventh of its kind. */
export function documentCode(world: World, prefix: string, { unit }: Site, number: number) {
  const unitCode = UNITS.find(({ id }) => id === unit)?.code;
  // Padding only fills up: 7 gives "0007", while 12345 stays whole.
  return [prefix, unitCode, yearOf(today(world)), String(number).padStart(4, '0')].join('-');
}

export function raiseRequest(world: World, actor: Person, wish: RequestWish): Request {
  // The number is the count of stored requests plus one, read before the push. Closed requests
  // remain in that count, so their numbers are not given out again.
  const request = {
    ...checked(world, actor, wish, []),
    id: nextId(world),
    code: documentCode(world, 'PR', wish.site, requests(world).length + 1),
    by: actor.id,
    raised: today(world),
  };
  requests(world).push(request);
  startApproval(world, 'Purchase Request', request.id, request.site);
  return request;
}

/** Lines that are not sent again are gone. */
export function changeRequest(world: World, actor: Person, id: Id, wish: RequestWish) {
  const request = pending(world, actor, id);
  // The wish is checked in full before the assignment, so a refusal changes nothing. Id, code,
  // raiser and date are not among the assigned fields.
  Object.assign(request, checked(world, actor, wish, request.lines));
  // Approval starts again under the same id, for the site as it is after the change.
  startApproval(world, 'Purchase Request', id, request.site);
}

/** A deleted request stays in the list, as "Declined". */
export function closeRequest(world: World, actor: Person, id: Id) {
  pending(world, actor, id).isClosed = true;
  withdrawApproval(world, id);
}

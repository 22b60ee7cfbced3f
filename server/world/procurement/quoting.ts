/*
 * Raises RFQs and changes them until their bidding has closed. Both ways go through `checked`,
 * which refuses a bad wish before anything is stored, then builds the lines, the invitations and
 * the files. A change hands the stored quotation along, so that whatever is sent again is matched
 * with its old self and keeps its id.
 */
import { checkFiles } from '../files';
import type { Person } from '../people';
import { today, type Day, type Time } from '../time';
import { listed, nextId, Refusal, type Id, type World } from '../world';
import { item } from './items';
import {
  biddingOf,
  quotations,
  type Invitation,
  type Quotation,
  type QuotationLine,
} from './quotations';
import { approvedRequests, documentCode } from './requests';
import { checkSite } from './sites';
import { SUPPLIERS } from './suppliers';
import { stillOpen } from './taken';

type LineWish = Pick<QuotationLine, 'item' | 'quantity' | 'description'> & {
  /** A stored line comes with its id. Any other id is passed over: a new line may carry its request's. */
  id?: Id;
  /**
   * The purchase request that asks for the item. Left out, the line stands without reference and
   * no open quantity limits it.
   */
  request?: Id;
};

export type QuotationWish = Pick<Quotation, 'site' | 'type' | 'title' | 'showsRank' | 'terms'> & {
  /**
   * These three may be missing in a wish, but `checked` refuses it then, so a stored quotation has
   * them all.
   */
  delivery: Day | undefined;
  opens: Time | undefined;
  closes: Time | undefined;
  lines: LineWish[];
  suppliers: Id[];
  /** Their keys in the store. */
  files: string[];
};

const FEWEST_SUPPLIERS = 3;

function lineOf(world: World, wish: LineWish, stored: QuotationLine[]): QuotationLine {
  const { quantity, description } = wish;
  const { name } = item(wish.item);
  if (quantity <= 0) throw new Refusal(`${name} has no quantity.`);
  const before = stored.find(({ id }) => id === wish.id);
  const line = { id: before?.id ?? nextId(world), item: wish.item, quantity, description };
  if (wish.request === undefined) return line;

  const asked = approvedRequests(world)
    .find(({ id }) => id === wish.request)
    ?.lines.find((one) => one.item === wish.item);
  if (!asked) throw new Refusal(`No approved request asks for ${name}.`);
  // A stored line already counts as quoted, so its own quantity is given back before comparing: if
  // it holds 60 and 40 are still open, up to 100 pass. A line that now points to another request
  // line gets nothing back.
  const ownShare = before?.from?.line === asked.id ? before.quantity : 0;
  if (quantity > stillOpen(world, asked, 'quoted') + ownShare)
    throw new Refusal(`Less of ${name} is still open.`);
  return { ...line, from: { request: wish.request, line: asked.id } };
}

/** Bids lean on invitations and slots, so those that stay keep their ids. */
function invitationOf(world: World, partner: Id, lines: QuotationLine[], stored: Invitation[]) {
  listed(SUPPLIERS, partner, 'supplier');
  const before = stored.find((one) => one.partner === partner);
  const slots = lines.map(
    ({ id: line }) => before?.slots.find((one) => one.line === line) ?? { id: nextId(world), line },
  );
  return { id: before?.id ?? nextId(world), partner, slots };
}

function checked(world: World, actor: Person, wish: QuotationWish, stored?: Quotation) {
  const { suppliers, delivery, opens, closes, ...head } = wish;
  checkSite(actor, wish.site);
  if (!delivery || !opens || !closes) throw new Refusal('A date is missing.');
  if (closes < opens) throw new Refusal('Bidding cannot end before it starts.');
  if (wish.lines.length === 0) throw new Refusal('An RFQ needs at least one item.');
  // One comparison for two rules: two different suppliers fail as 2 < 3, and four entries with one
  // repeated fail as 3 < 4.
  if (new Set(suppliers).size < Math.max(suppliers.length, FEWEST_SUPPLIERS))
    throw new Refusal(`An RFQ needs ${FEWEST_SUPPLIERS} suppliers or more, each named once.`);
  checkFiles(world, wish.files);

  // Lines come first, because each slot is tied to a line's id.
  const lines = wish.lines.map((line) => lineOf(world, line, stored?.lines ?? []));
  const invited = suppliers.map((one) => invitationOf(world, one, lines, stored?.invited ?? []));
  const files = wish.files.map(
    (key) => stored?.files.find((one) => one.key === key) ?? { id: nextId(world), key },
  );
  return { ...head, delivery, opens, closes, lines, invited, files };
}

export function raiseQuotation(world: World, actor: Person, wish: QuotationWish): Quotation {
  const quotation = {
    ...checked(world, actor, wish),
    id: nextId(world),
    code: documentCode(world, 'RFQ', wish.site, quotations(world).length + 1),
    by: actor.id,
    raised: today(world),
  };
  quotations(world).push(quotation);
  return quotation;
}

/** Lines, suppliers and files that are not sent again are gone. */
export function changeQuotation(world: World, actor: Person, id: Id, wish: QuotationWish) {
  const quotation = listed(quotations(world), id, 'RFQ');
  checkSite(actor, quotation.site);
  if (biddingOf(world, quotation) === 'Closed') throw new Refusal('Bidding has ended.');
  // `checked` runs before the assignment, so a refusal leaves the stored quotation as it was. Its
  // result has no `id`, `code`, `by` or `raised`, and those stay.
  Object.assign(quotation, checked(world, actor, wish, quotation));
}

/*
 * Keeps documents, sends them to people and collects approvals. Each sending makes one share per
 * receiver, and a share points at the document object itself, so a later change by `keep` shows in
 * every inbox. Approval lives on the shares alone: `send` opens a request, `decide` closes it, and
 * `statusOf` works out the document's state from them. Receivers hear of a sending, and the sender
 * of a decision, through `tell`.
 */
import { findFile } from '../files';
import { findPerson, person, type Person } from '../people';
import { tell } from '../tell';
import { now, type Time } from '../time';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { categoryFor, type Category, type Named } from './categories';

export type Document = {
  id: Id;
  owner: Id;
  title: string;
  category: Category;
  file?: { id: Id; name: string };
  at: Time;
};

export type Decision = 'Approved' | 'Rejected';

/** One receiver of one sending. Only a request for approval has a status. */
type Share = {
  id: Id;
  document: Document;
  from: Id;
  to: Id;
  at: Time;
  status?: 'Pending' | Decision;
};

const documents = recordsOf<Document>();
const shares = recordsOf<Share>();

/** Newest first, as is the inbox. */
export const documentsOf = (world: World, owner: Id) =>
  documents(world)
    .filter((one) => one.owner === owner)
    .reverse();

/**
 * `filter` makes a new array, so `reverse` leaves the stored order alone.
 */
export const inboxOf = (world: World, receiver: Id) =>
  shares(world)
    .filter(({ to }) => to === receiver)
    .reverse();

/** One no rejects a document, and it is approved once all who were asked have said yes. */
export function statusOf(world: World, document: Document) {
  const said = shares(world).flatMap((one) => (one.document === document ? [one.status] : []));
  // The order of this list is the rule: the first status that occurs wins, so one 'Approved' and
  // one 'Pending' give 'Pending'. Shares without a request add only undefined; if there are no
  // others, so is the result.
  return (['Rejected', 'Pending', 'Approved'] as const).find((status) => said.includes(status));
}

/**
 * Someone else's document is refused in the same words as one that does not exist.
 */
function ownDocument(world: World, by: Person, id: Id) {
  const found = documentsOf(world, by.id).find((one) => one.id === id);
  if (!found) throw new Refusal('Document not found');
  return found;
}

type Filing = Pick<Document, 'title' | 'file'> & { id?: Id; category: Named };

/** Without an id it is a new document. Answers its id. */
export function keep(world: World, by: Person, { id = 0, title, file, category }: Filing) {
  const old = id > 0 ? ownDocument(world, by, id) : undefined;
  if (!title.trim()) throw new Refusal('A document needs a name');
  if (file && !findFile(world, file.id)) throw new Refusal('The file was not found');

  // Comes after the checks because `categoryFor` may create a category, which a refused filing
  // would otherwise leave behind.
  const facts = { title, file, category: categoryFor(world, category) };
  // Changes the stored object rather than replacing it, since shares compare documents by
  // identity. Owner and time stay; a missing `file` overwrites the old one with undefined.
  if (old) return Object.assign(old, facts).id;
  const document = { ...facts, id: nextId(world), owner: by.id, at: now(world) };
  documents(world).push(document);
  return document.id;
}

/** It leaves the receivers' inboxes too. */
export function discard(world: World, by: Person, id: Id) {
  const document = ownDocument(world, by, id);
  remove(documents(world), (one) => one === document);
  remove(shares(world), (one) => one.document === document);
}

export type Sending = { forApproval?: boolean; note?: string };

/** Whoever has received a document can pass it on; only its owner asks for approval. */
export function send(world: World, by: Person, id: Id, to: Id[], { forApproval, note }: Sending) {
  const received = inboxOf(world, by.id).find((one) => one.document.id === id);
  // A request for approval skips the received copy and goes through `ownDocument`, which refuses
  // anyone but the owner.
  const document = received && !forApproval ? received.document : ownDocument(world, by, id);
  // All receivers are checked before the first share is made, so one unknown id means that nobody
  // gets the document.
  if (to.length === 0 || to.some((one) => !findPerson(world, one)))
    throw new Refusal('Please choose valid receivers');

  const status = forApproval ? 'Pending' : undefined;
  const deed = forApproval ? 'asks you to approve' : 'has sent you';
  const text = `${by.name} ${deed} "${document.title}". ${note ?? ''}`.trim();
  for (const one of to) {
    shares(world).push({
      id: nextId(world),
      document,
      from: by.id,
      to: one,
      at: now(world),
      status,
    });
    tell(world, person(world, one), { title: 'Document', text, about: id, from: by.id });
  }
}

/** Once for each request. */
export function decide(world: World, by: Person, id: Id, shareId: Id, decision: Decision) {
  // The share's id is needed too, as the same document may have been sent to this person more than
  // once.
  const share = inboxOf(world, by.id).find((one) => one.id === shareId && one.document.id === id);
  // Covers both a share that was not found and one that was sent without asking for approval.
  if (!share?.status) throw new Refusal('You were not asked to approve this document');
  if (share.status !== 'Pending')
    throw new Refusal(`You have already ${share.status.toLowerCase()} this document`);

  share.status = decision;
  const text = `${by.name} has ${decision.toLowerCase()} "${share.document.title}".`;
  tell(world, person(world, share.from), { title: 'Document', text, about: id, from: by.id });
}

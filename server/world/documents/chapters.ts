/*
 * Fills the world with sample documents and offers the same steps as named moves. Helpers take
 * logins and titles, look up the people and ids behind them, and call the real `keep`, `send`,
 * `decide` and `route`, so samples obey the same refusals as any other call. The id that `file`
 * returns is what `share` and `answer` need next.
 */
import { storePhoto } from '../papers';
import { person } from '../people';
import { asRead } from '../tell';
import { ago } from '../time';
import type { Id, World } from '../world';
import { categoryFor, route } from './categories';
import { decide, documentsOf, inboxOf, keep, send, type Decision, type Sending } from './documents';

/** Answers the document's id. */
function file(
  world: World,
  login: string,
  title: string,
  name = 'Certificate',
  fileName = 'page.png',
) {
  // The picture has to be stored first, as `keep` refuses a file that it cannot find.
  const { id } = storePhoto(world, fileName);
  return keep(world, person(world, login), {
    title,
    category: { name },
    file: { id, name: fileName },
  });
}

function share(world: World, login: string, id: Id, to: string[], how: Sending = {}) {
  const receivers = to.map((one) => person(world, one).id);
  send(world, person(world, login), id, receivers, how);
}

function answer(world: World, login: string, id: Id, decision: Decision) {
  const by = person(world, login);
  // The inbox is newest first, so this is the latest open request for the document. Without one,
  // the 0 below leaves it to `decide` to refuse.
  const request = inboxOf(world, by.id).find(
    (one) => one.document.id === id && one.status === 'Pending',
  );
  decide(world, by, id, request?.id ?? 0, decision);
}

function replacePage(world: World, login: string, title: string) {
  const owner = person(world, login);
  const document = documentsOf(world, owner.id).find((one) => one.title === title);
  const { id } = storePhoto(world, 'page.png');
  // Spreading the document passes its id along, so `keep` changes it in place and those who
  // received it get the new page too. If no document has the title, the picture is stored all the
  // same.
  if (document) keep(world, owner, { ...document, file: { id, name: 'page.png' } });
  return id;
}

const approvers = (world: World, logins: string[]) =>
  logins.map((one) => ({ employee: person(world, one).id }));

export const documentMoves = {
  'keep document': file,
  /** Answers the new picture's id. */
  'replace page': replacePage,
  'route documents': (world: World, category: string, needed: number, logins: string[]) =>
    route(world, { name: category }, needed, approvers(world, logins)),
  'send document': share,
  'decide document': answer,
};

/**
 * `as` decides how it is sent: left out, the document is merely shared; 'Pending' asks for
 * approval and leaves it open; a decision asks and then answers as the receiver.
 */
type Sample = [
  daysAgo: number,
  owner: string,
  title: string,
  category: string,
  to?: string,
  as?: 'Pending' | Decision,
];

/**
 * Oldest first, because lists are shown in the reverse of the order of adding.
 */
const SAMPLES: Sample[] = [
  [40, 'salma', 'National ID card', 'Identity'],
  [31, 'salma', 'Diploma in Human Resource Management', 'Certificate', 'omar', 'Approved'],
  [24, 'omar', 'Holiday list', 'Circular', 'salma'],
  [17, 'zahid', 'Quotation for two laptops', 'Bill', 'omar', 'Rejected'],
  [9, 'salma', 'জন্ম নিবন্ধন সনদ', 'Identity', 'omar'],
  [5, 'zahid', 'Handover note for the attendance devices', 'Circular', 'salma', 'Pending'],
  [2, 'salma', 'Training fee receipt', 'Bill', 'omar', 'Pending'],
];

function anOrdinaryDay(world: World) {
  for (const [days, owner, title, category, to, as] of SAMPLES) {
    // Filing, sending and answering share one moment in the past, so a sample's times agree.
    ago(world, { days }, () => {
      const id = file(world, owner, title, category);
      if (to) share(world, owner, id, [to], { forApproval: as !== undefined });
      if (to && as && as !== 'Pending') answer(world, to, id, as);
    });
  }

  route(world, { name: 'Bill' }, 2, approvers(world, ['omar', 'nadia', 'imran']));
  route(world, { name: 'Certificate' }, 1, approvers(world, ['omar']));
  // Adds the category without any document or routing.
  categoryFor(world, { name: 'Contract' });
}

function aThousandDocuments(world: World) {
  for (let n = 1; n <= 1000; n++) file(world, 'salma', `Receipt ${n}`, 'Bill');
}

export const documentChapters = {
  'an ordinary day': asRead(anOrdinaryDay),
  'a thousand documents': aThousandDocuments,
};

import { person, type Person } from '../people';
import { now, type Time } from '../time';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import type { Site } from './sites';

/** As the servers name them. A statement is approved under the name and id of its RFQ. */
export type DocumentKind = 'Purchase Request' | 'Purchase Order' | 'Request For Quotation';

type Step = { id: Id; approver: Id; group: string; approvedAt?: Time };

/** The way of one document past its approvers. Nobody rejects: a document is closed instead. */
export type Approval = {
  kind: DocumentKind;
  document: Id;
  site: Site;
  steps: Step[];
  isWithdrawn?: boolean;
};

/** The approvers in their order. Who is not granted the document's unit is left out. */
const CHAIN = [
  { login: 'nadia', group: 'Budget Control' },
  { login: 'farida', group: 'Plant Management' },
];

const approvals = recordsOf<Approval>();

export const approvalOf = (world: World, document: Id) =>
  approvals(world).find((one) => one.document === document);

/** As if the document had never been sent on its way. */
export const forgetApproval = (world: World, document: Id) =>
  remove(approvals(world), (one) => one.document === document);

/** Sends a document on its way; a changed one starts afresh. Without a chain it is approved at once. */
export function startApproval(
  world: World,
  kind: DocumentKind,
  document: Id,
  site: Site,
  chain = CHAIN,
) {
  const steps = chain
    .map(({ login, group }) => ({ who: person(world, login), group }))
    .filter(({ who }) => who.erpUnits.includes(site.unit))
    .map(({ who, group }) => ({ id: nextId(world), approver: who.id, group }));
  forgetApproval(world, document);
  approvals(world).push({ kind, document, site, steps });
}

/** The document waits for nobody any more. What was approved so far stays on record. */
export function withdrawApproval(world: World, document: Id) {
  const approval = approvalOf(world, document);
  if (approval) approval.isWithdrawn = true;
}

export const isApproved = (world: World, document: Id) =>
  approvalOf(world, document)?.steps.every(({ approvedAt }) => approvedAt) ?? false;

/** The step whose turn it is. */
export const turnOf = (approval: Approval | undefined) =>
  approval?.isWithdrawn ? undefined : approval?.steps.find(({ approvedAt }) => !approvedAt);

/** Newest first. */
export const waitingFor = (world: World, approver: Person) =>
  approvals(world)
    .filter((one) => turnOf(one)?.approver === approver.id)
    .reverse();

/** `step` names what the approver saw: a document that has changed since then is refused. */
export function approve(world: World, approver: Person, document: Id, step: Id | undefined) {
  const turn = turnOf(approvalOf(world, document));
  if (!turn || turn.id !== step) throw new Refusal('This approval is not pending.');
  if (turn.approver !== approver.id)
    throw new Refusal(`This document waits for ${person(world, turn.approver).name}.`);
  turn.approvedAt = now(world);
}

/*
 * Keeps the companies that employees refer as customers. A lead starts as 'Processing' under the
 * name of whoever referred it, and settleLead later sets the outcome.
 */
import type { Person } from '../people';
import { now, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';

/** A company that an employee has referred as a customer. */
export type Lead = {
  id: Id;
  by: Id;
  company: string;
  industry: string;
  address: string;
  phone: string;
  employees: number;
  branches: number;
  state: 'Processing' | 'Rewarded' | 'Dismissed';
  created: Time;
};

export const leads = recordsOf<Lead>();

type Wish = Omit<Lead, 'id' | 'by' | 'state' | 'created'>;

export function refer(world: World, by: Person, wish: Wish) {
  // Only the four texts must be filled; `employees` and `branches` may be 0.
  if (!wish.company || !wish.industry || !wish.address || !wish.phone)
    throw new Refusal('A lead needs its company, industry, address and phone.');
  const lead: Lead = {
    ...wish,
    id: nextId(world),
    by: by.id,
    state: 'Processing',
    created: now(world),
  };
  leads(world).push(lead);
  return lead;
}

export function settleLead(world: World, id: Id, state: Lead['state']) {
  // Sets the state whatever it was before, so a settled lead can be settled differently.
  listed(leads(world), id, 'lead').state = state;
}

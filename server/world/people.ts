import type { Grant } from './menu';
import type { Department, Designation } from './organisation';
import type { Day } from './time';
import type { Id, World } from './world';

type Tenant = 'client' | 'shared' | 'zub' | 'other';

/** Everybody who can sign in. A tenant is the door a person comes in by, not a fence. */
export type Person = {
  /** The employee's number. It always differs from the person's other numbers. */
  id: Id;
  user: Id;
  erpUser: Id;
  partner?: Id;
  partnerClass?: 'FuelSupplier';
  login: string;
  password: string;
  needsMailedCode?: boolean;
  root: Tenant;
  /** 1 employee, 2 supplier, 3 customer. */
  type: 1 | 2 | 3;
  name: string;
  code: string;
  unit: Id;
  group: Id;
  workplace: Id;
  department?: Department;
  designation?: Designation;
  joined: Day;
  born: Day;
  gender: 'Female' | 'Male';
  supervisor?: Id;
  lineManager?: Id;
  officeAdmin?: boolean;
  mail?: string;
  googleMail?: string;
  phone?: string;
  address?: string;
  photo?: Id;
  grants: Grant[];
  erpUnits: Id[];
};

export const findPerson = (world: World, id?: Id) => world.people.find((one) => one.id === id);

export const findLogin = (world: World, login: string) =>
  world.people.find((one) => one.login === login.toLowerCase());

/** By the ERP's own number of a person. */
export const findErpUser = (world: World, id: Id) => world.people.find((one) => one.erpUser === id);

/** Somebody who has to exist: by login in stories and tests, by employee number in records. */
export function person(world: World, who: string | Id): Person {
  const found = typeof who === 'string' ? findLogin(world, who) : findPerson(world, who);
  if (!found) throw new Error(`The sandbox knows nobody as ${who}`);
  return found;
}

export const employees = (world: World) => world.people.filter(({ type }) => type === 1);

/** Those whose supervisor or line manager this person is. */
export const teamOf = (world: World, { id }: Person) =>
  world.people.filter(({ supervisor, lineManager }) => supervisor === id || lineManager === id);

export const isManager = (world: World, one: Person) =>
  one.officeAdmin === true || teamOf(world, one).length > 0;

/*
 * Describes the organisation as constant lists that refer to each other by id, with lookups to get
 * from an id to a name and back. A workplace names its group and a group names its unit, so the
 * unit of a workplace is two steps away. The names of departments and designations also serve as
 * types, which lets the compiler refuse a misspelt one.
 */
import type { Id } from './world';

export const ACCOUNT = { id: 1, name: 'Dreswick Group' };

/**
 * A group refers to `id`, not to `sbu`; the two numbers of a unit are not interchangeable.
 */
export const UNITS = [
  { id: 4, sbu: 304, code: 'DRW', name: 'Dreswick', address: '12 Lake Road, Tejgaon, Dhaka' },
  { id: 52, sbu: 352, code: 'QCL', name: 'Quistral Cement', address: 'Mill Ghat, Narayanganj' },
  { id: 184, sbu: 384, code: 'MFL', name: 'Marlowend Foods', address: 'Plot 7, Tongi, Gazipur' },
];

export const GROUPS = [
  { id: 8, unit: 4, name: 'Dreswick Ltd.' },
  { id: 9, unit: 4, name: 'Dreswick Sales & Service' },
  { id: 10, unit: 52, name: 'Quistral Works' },
  { id: 11, unit: 184, name: 'Marlowend Kitchens' },
];

/**
 * Workplace 30 belongs to group 10, and that to unit 52, Quistral Cement.
 */
export const WORKPLACES = [
  { id: 28, group: 8, name: 'Dreswick Headquarters' },
  { id: 29, group: 9, name: 'Chattogram Office' },
  { id: 30, group: 10, name: 'North Works' },
  { id: 31, group: 11, name: 'Tongi Kitchen' },
];

export const DEPARTMENTS = [
  { id: 201, name: 'Finance & Accounts' },
  { id: 202, name: 'Human Resources' },
  { id: 203, name: 'Supply Chain' },
  { id: 204, name: 'Production' },
  { id: 205, name: 'Transport' },
  { id: 206, name: 'Sales & Marketing' },
  { id: 207, name: 'Information Technology' },
] as const;

export const DESIGNATIONS = [
  { id: 251, name: 'Executive' },
  { id: 252, name: 'Senior Executive' },
  { id: 253, name: 'Officer' },
  { id: 254, name: 'Assistant Manager' },
  { id: 255, name: 'Manager' },
  { id: 256, name: 'Head of Department' },
  { id: 257, name: 'Plant Manager' },
  { id: 258, name: 'Purchaser' },
  { id: 259, name: 'Store Officer' },
  { id: 260, name: 'Driver' },
  { id: 261, name: 'Transport Administrator' },
  { id: 262, name: 'Sales Officer' },
] as const;

export const EMPLOYMENT_TYPES = [
  { id: 281, name: 'Permanent' },
  { id: 282, name: 'Probation' },
  { id: 283, name: 'Intern' },
] as const;

/**
 * A union of the literal names. It depends on `as const` at the list: without that, it would widen
 * to `string`.
 */
export type Department = (typeof DEPARTMENTS)[number]['name'];
export type Designation = (typeof DESIGNATIONS)[number]['name'];

/**
 * `readonly` lets the `as const` lists in as well as the ordinary ones. A lookup that finds
 * nothing gives '' for a name and 0 for an id, so no entry should have the id 0.
 */
type Named = readonly { id: Id; name: string }[];

/** A list whose ids follow each other: `numbered(821, 'Proprietors', 'Partners')`. */
export const numbered = (first: Id, ...names: string[]) =>
  names.map((name, at) => ({ id: first + at, name }));

/** `nameIn(UNITS, person.unit)` */
export const nameIn = (list: Named, id?: Id) => list.find((one) => one.id === id)?.name ?? '';

/** `idIn(DEPARTMENTS, person.department)` */
export const idIn = (list: Named, name?: string) => list.find((one) => one.name === name)?.id ?? 0;

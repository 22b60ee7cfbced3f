import type { Point } from '../attendance/town';
import { newestFirst, type Day, type Time } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { statusOf, type Approval } from './approval';

/** Two times of day, each 'HH:mm:ss'. */
export type Hours = { start: string; end: string };

/** Whether it is a check-in or a check-out follows from its place in the day. */
export type Punch = {
  at: Time;
  point: Point;
  address: string;
  photo?: Id;
  company?: string;
  remarks?: string;
};

export type Phone = { id: string; name: string };

/** What each kind of application holds besides its days. Its rules are a row of `KINDS`. */
type FormFacts = {
  /** Part of one day has `hours`; a half day also keeps the words in which it was asked for. */
  leave: { type: Id; reason: string; address: string; hours?: Hours; halfDay?: string };
  movement: { type: Id; reason: string; place: string; hours: Hours };
  overtime: { length: number; reason: string; hours?: Hours };
  loan: {
    type: Id;
    amount: number;
    instalments: number;
    instalment: number;
    reason: string;
    /** Only where the tenant asks for them. */
    guarantors?: Id[];
  };
  iou: { amount: number; reason: string };
  'iou adjustment': { iou: Id; spent: number };
  'attendance adjustment': { wanted: string; reason: string };
};

/** The kinds that are filed by punching or registering, and not on a form. */
type AttendanceFacts = {
  'remote attendance': { punches: Punch[] };
  'market visit': { punches: Punch[] };
  /** Of a phone, or else of a place. */
  registration: { phone?: Phone; point?: Point; address: string; isHomeOffice?: boolean };
  'master location': { name: string; address: string; point?: Point };
};

export type Facts = FormFacts & AttendanceFacts;

export type Kind = keyof Facts;
export type FormKind = keyof FormFacts;

/** What somebody asks for, whichever tenant's words it came in. */
export type Wish<K extends Kind = Kind> = {
  kind: K;
  /** The application that it replaces. */
  id?: Id;
  employee: Id;
  from: Day;
  to: Day;
  facts: Facts[K];
  /** 0 is none. Left out, a changed application keeps the file it has. */
  file?: Id;
};

export type Application<K extends Kind = Kind> = Required<Wish<K>> &
  Approval & { filedBy: Id; at: Time };

/** Oldest first, the withdrawn ones included. */
export const applications = recordsOf<Application>();

const ofKind = <K extends Kind>(world: World, kind: K) =>
  applications(world).filter((one): one is Application<K> => one.kind === kind);

export const findApplication = <K extends Kind>(world: World, kind: K, id?: Id) =>
  ofKind(world, kind).find((one) => one.id === id);

/** What the lists show, of one employee or of everybody: newest first, nothing withdrawn. */
export const filed = <K extends Kind>(world: World, kind: K, employee?: Id) =>
  newestFirst(
    ofKind(world, kind).filter(
      (one) => !one.isWithdrawn && (employee === undefined || one.employee === employee),
    ),
    'at',
  );

export const approved = <K extends Kind>(world: World, kind: K, employee: Id) =>
  filed(world, kind, employee).filter((one) => statusOf(one) === 'Approved');

/** The applicant's other applications of this kind that hold, or still may. */
export const rivalsOf = <K extends Kind>(world: World, { kind, employee, id }: Wish<K>) =>
  filed(world, kind, employee).filter((one) => one.id !== id && statusOf(one) !== 'Rejected');

export const covers = ({ from, to }: Pick<Wish, 'from' | 'to'>, day: Day) =>
  from <= day && day <= to;

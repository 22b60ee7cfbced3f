/*
 * Holds the rules of every kind of application in one table: its name, its approval list, who
 * decides and what speaks against it. `faults` compares a wish with the applicant's other
 * applications, the calendar or the fixed lists, and answers one entry per rule, where a false or
 * undefined entry means that the rule is kept. The whole array is built before anybody reads it,
 * so a later rule is worked out even if an earlier one has failed, and must cope with such a wish.
 */
import { nameIn } from '../organisation';
import { findPerson } from '../people';
import { daysFrom } from '../time';
import type { Id, World } from '../world';
import { LOAN_TYPES } from './advances';
import {
  approved,
  rivalsOf,
  type FormKind,
  type Hours,
  type Kind,
  type Wish,
} from './applications';
import type { Stage } from './approval';
import { MOVEMENT_TYPES, dayOf, needsAdjusting } from './calendar';
import { lengthOf } from './hours';
import { balanceFault } from './leave';

/** The reason for a refusal, or nothing. */
type Fault = string | false | undefined;

/**
 * Tied to one kind, so that `stages` and `faults` see the facts of that kind and no others.
 */
type Rules<K extends Kind> = {
  name: string;
  /** The tag by which the app finds the kind's approval list. */
  pipeline: string;
  /** Without it, the supervisor alone decides. */
  stages?: (wish: Wish<K>) => Stage[];
  /** The first one found is told. */
  faults: (world: World, wish: Wish<K>) => Fault[];
};

const SHORT_LEAVE_DAYS = 2;
const LONGEST_OVERTIME = 12;
const ENDS_TOO_EARLY = 'The end time must be after the start time.';
const NO_AMOUNT = 'The amount must be above zero.';

type Span = Pick<Wish, 'from' | 'to'> & { facts: { hours?: Hours } };

/** Over several days, the times are those of leaving and of coming back. */
const startOf = ({ from, facts }: Span) => `${from}T${facts.hours?.start ?? '00:00:00'}`;
/**
 * '24:00:00' sorts after every time of its day and before the next day's '00:00:00'. A leave that
 * ends on 3 March therefore does not touch one that starts on the 4th.
 */
const endOf = ({ to, facts }: Span) => `${to}T${facts.hours?.end ?? '24:00:00'}`;

/**
 * Both comparisons are strict, so 09:00 to 13:00 and 13:00 to 17:00 on one day do not overlap.
 * They compare text, which works because days and times are written with fixed widths.
 */
const overlaps = (wish: Span, rivals: Span[]) =>
  rivals.some((rival) => startOf(rival) < endOf(wish) && startOf(wish) < endOf(rival));

/**
 * The set counts a colleague who is named twice once, and the applicant does not count: somebody
 * who names one colleague twice and themselves has one guarantor.
 */
const areTwoColleagues = (world: World, guarantors: Id[], applicant: Id) =>
  new Set(guarantors.filter((id) => id !== applicant && findPerson(world, id)?.type === 1)).size >=
  2;

const FORMS: { [K in FormKind]: Rules<K> } = {
  leave: {
    name: 'Leave',
    pipeline: 'BABBAPBANDNQNARQ',
    // Both end days count: 3 to 5 March is three days and goes to both stages, 3 to 4 March to the
    // supervisor alone.
    stages: ({ from, to }) =>
      daysFrom(from, to).length > SHORT_LEAVE_DAYS
        ? ['Supervisor', 'Line Manager']
        : ['Supervisor'],
    // `rivalsOf` leaves out the application with the wish's own id, so a changed leave does not
    // clash with its earlier self.
    faults: (world, wish) => [
      wish.facts.hours && wish.from !== wish.to && 'Part of a day can be taken on one day only.',
      wish.facts.hours && lengthOf(wish.facts.hours) <= 0 && ENDS_TOO_EARLY,
      overlaps(wish, rivalsOf(world, wish)) && 'Leave has already been applied for on these days.',
      balanceFault(world, wish),
    ],
  },
  movement: {
    name: 'Movement',
    pipeline: 'BABBAPBANDNQNNAO',
    // Day and time are compared together, so a movement may leave at 18:00 and come back at 10:00
    // the next day.
    faults: (world, wish) => [
      !nameIn(MOVEMENT_TYPES, wish.facts.type) && 'Choose a movement type.',
      endOf(wish) < startOf(wish) && ENDS_TOO_EARLY,
      overlaps(wish, rivalsOf(world, wish)) &&
        'A movement has already been applied for at this time.',
    ],
  },
  overtime: {
    name: 'Overtime',
    pipeline: 'BABBAPBANDNQNNAP',
    // Exactly 12 hours still pass. One entry a day is the limit, even if the hours would not
    // overlap.
    faults: (world, wish) => [
      (wish.facts.length <= 0 || wish.facts.length > LONGEST_OVERTIME) &&
        `Overtime must be above 0 and at most ${LONGEST_OVERTIME} hours.`,
      rivalsOf(world, wish).some(({ from }) => from === wish.from) &&
        'Overtime has already been entered for this day.',
    ],
  },
  loan: {
    name: 'Loan',
    pipeline: 'BABBAPBANDNQNNAQ',
    // Guarantors are checked only where the wish has a list. An empty list counts as given and is
    // refused.
    faults: (world, { employee, facts: { type, amount, instalments, instalment, guarantors } }) => [
      !nameIn(LOAN_TYPES, type) && 'Choose a loan type.',
      (amount <= 0 || instalment <= 0) && NO_AMOUNT,
      (instalments < 1 || !Number.isInteger(instalments)) &&
        'The number of installments must be a whole number above zero.',
      guarantors &&
        !areTwoColleagues(world, guarantors, employee) &&
        'Two other employees must stand as guarantors.',
    ],
  },
  iou: {
    name: 'IOU',
    pipeline: 'BABBAPBANDNQNBQC',
    faults: (_, { facts }) => [facts.amount <= 0 && NO_AMOUNT],
  },
  'iou adjustment': {
    name: 'IOU Adjustment',
    pipeline: 'BABBAPBANDNQNBQP',
    // `approved` is asked for this employee, so nobody can adjust a colleague's IOU. After a
    // rejected adjustment the same IOU can be adjusted again.
    faults: (world, wish) => [
      !approved(world, 'iou', wish.employee).some(({ id }) => id === wish.facts.iou) &&
        'Only an approved IOU can be adjusted.',
      rivalsOf(world, wish).some(({ facts }) => facts.iou === wish.facts.iou) &&
        'This IOU has already been adjusted.',
    ],
  },
  'attendance adjustment': {
    name: 'Attendance Adjustment',
    pipeline: 'BABBAPBANDNQNNAC',
    // `dayOf` already takes in approved adjustments and leave, so a day mended to Present can no
    // longer be adjusted. Neither can a day that has no status yet.
    faults: (world, wish) => [
      !['Present', 'Late'].includes(wish.facts.wanted) && 'Choose Present or Late.',
      rivalsOf(world, wish).some(({ from }) => from === wish.from) &&
        'An adjustment has already been requested for this day.',
      !needsAdjusting(dayOf(world, wish.employee, wish.from)) &&
        'Only a late or absent day can be adjusted.',
    ],
  },
};

const NO_PLACE = 'The position or the address is missing.';

/** In the order of the approver's inbox. */
export const KINDS: { [K in Kind]: Rules<K> } = {
  ...FORMS,
  // A punch is checked before it joins its day: see `attendance/punches.ts`.
  'remote attendance': {
    name: 'Remote Attendance',
    pipeline: 'BABBAPBANDNQNONP',
    faults: () => [],
  },
  'market visit': { name: 'Market Visit', pipeline: 'BABBAPBANDNQNOBE', faults: () => [] },
  registration: {
    name: 'Location & Device',
    pipeline: 'BABBAPBANDNQNONC',
    faults(world, wish) {
      const { phone, point, address } = wish.facts;
      // Without a phone it is a place that is registered, and that needs both the point and the
      // address.
      if (!phone) return [!(point && address) && NO_PLACE];
      // Only the same employee's registrations are compared, as `rivalsOf` looks at one applicant.
      // A rejected device may be registered again.
      return [
        !phone.id && 'The device ID is missing.',
        rivalsOf(world, wish).some(({ facts }) => facts.phone?.id === phone.id) &&
          'This device has already been registered.',
      ];
    },
  },
  'master location': {
    name: 'Master Location',
    pipeline: 'BABBAPBANDNQNOPR',
    faults: (_, { facts }) => [!(facts.point && facts.name) && NO_PLACE],
  },
};

/**
 * The keys come in the order in which the table is written, so moving an entry of `KINDS` or
 * `FORMS` also moves it in these lists.
 */
export const ALL_KINDS = Object.keys(KINDS) as Kind[];
export const FORM_KINDS = Object.keys(FORMS) as FormKind[];

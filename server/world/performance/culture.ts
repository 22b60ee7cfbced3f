// What the organisation asks of everybody's conduct. It is the same in all its units.

type CoreValue = {
  name: string;
  definition: string;
  statement: string;
  /** How it shows in daily work. */
  shows: string[];
  /** How its absence does. */
  lacks: string[];
};

/**
 * Ids are given by position, so a value put in between would change the ids of all that follow; a
 * new one belongs at the end. The lists `shows` and `lacks` differ in length, with one or two
 * lines here. One entry is in Bengali throughout, so whatever displays or searches these texts has
 * to cope with more than Latin letters.
 */
const VALUES: CoreValue[] = [
  {
    name: 'Integrity',
    definition: 'We do what we have said, also where nobody would notice.',
    statement: 'A promise is kept or taken back in time.',
    shows: ['Reports a mistake before it is found', 'Declares every gift of a supplier'],
    lacks: ['Leaves bad news out of a report', 'Signs what was not read'],
  },
  {
    name: 'Care for the Customer',
    definition: 'Whoever depends on our work is a customer, inside the group as well as outside.',
    statement: 'We ask before we assume.',
    shows: ['Calls back on the same day', 'Knows what the delivery is for'],
    lacks: ['Passes a complaint on without reading it'],
  },
  {
    name: 'Teamwork',
    definition: 'The result belongs to the team, and so does the trouble.',
    statement: 'Nobody is left alone with a deadline.',
    shows: ['Shares what was learnt', 'Offers help before it is asked for'],
    lacks: ['Keeps files where others cannot find them', 'Blames the department before'],
  },
  {
    name: 'Safety First',
    definition: 'No order is so urgent that somebody may be hurt for it.',
    statement: 'Everybody may stop a machine.',
    shows: ['Wears the helmet on every visit to the works', 'Reports what nearly went wrong'],
    lacks: ['Blocks an emergency exit, even for a minute'],
  },
  {
    name: 'মিতব্যয়িতা',
    definition: 'প্রতিষ্ঠানের প্রতিটি টাকা আমরা নিজের টাকার মতো যত্নে খরচ করি।',
    statement: 'অপচয় দেখলে আমরা চুপ থাকি না।',
    shows: ['প্রয়োজনের বেশি কেনার অনুরোধ করেন না', 'অব্যবহৃত জিনিস অন্য বিভাগকে জানান'],
    lacks: ['ছুটির পরে বাতি ও যন্ত্র চালু রেখে যান'],
  },
  {
    name: 'Curiosity',
    definition: 'We ask why something is done before we do it faster.',
    statement: 'A question costs less than a repair.',
    shows: ['Tries an idea on a small scale first', 'Visits the place where the work is done'],
    lacks: ['Answers "we have always done it so"'],
  },
];

/**
 * Unlike a core value, a competency has neither a statement nor signs of its absence, so the two
 * cannot be displayed by the same code without a check.
 */
type Competency = { name: string; definition: string; shows: string[] };

/**
 * The order matters here too, for the same reason as with the values. `shows` has between one and
 * three lines.
 */
const SKILLS: Competency[] = [
  {
    name: 'Planning & Organising',
    definition:
      'Brings people, time and material together so that the work is done when it is due.',
    shows: ['Sets the steps of a task before it starts', 'Tells early when a date cannot be held'],
  },
  {
    name: 'Communication',
    definition: 'Says and writes what the other one needs, in words that are understood at once.',
    shows: ['Begins with the result', 'Listens to the end', 'Confirms in writing what was agreed'],
  },
  {
    name: 'Problem Solving',
    definition: 'Finds the cause before choosing the cure.',
    shows: ['Looks at figures, not at opinions', 'Checks later whether the solution has held'],
  },
  {
    name: 'Leading Others',
    definition: 'Gives direction, trust and honest feedback.',
    shows: ['Delegates the whole task', 'Praises in public and corrects in private'],
  },
  {
    name: 'Financial Understanding',
    definition: 'Knows what the own work costs and earns.',
    shows: ['Compares offers by their whole cost'],
  },
  {
    name: 'Digital Skills',
    definition: 'Uses the systems of the group as they are meant, and teaches others.',
    shows: ['Enters data once, where it arises', 'Protects passwords'],
  },
];

/**
 * Numbers the rows from `from` on. Each row is copied, so the lists above stay without ids, and as
 * `id` comes after the spread, it would win over one in the row.
 */
const withIds = <Row>(rows: Row[], from: number) =>
  rows.map((row, at) => ({ ...row, id: from + at }));

/**
 * Six values take the ids 431 (Integrity) to 436 (Curiosity). There is room for twenty before they
 * would run into the competencies, which start at 451.
 */
export const CORE_VALUES = withIds(VALUES, 431);
/**
 * These take 451 to 456. The routine tasks start at 471, so this list could also grow to twenty
 * without sharing a number with them.
 */
export const COMPETENCIES = withIds(SKILLS, 451);

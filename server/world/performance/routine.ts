/*
 * Builds the recurring office tasks once, by crossing nine papers with four steps into 36 tasks.
 * `routineOf` hands out copies with the person's first job role attached, or an empty list for the
 * Transport department.
 */
import type { Person } from '../people';
import { jobRolesOf } from './jobRoles';

/**
 * The row decides a task's id, importance and rules, so a new paper belongs at the end. Row 1 with
 * column 2 gives 471 + 4 + 2 = 477, "Report on the purchase bills", and importance 3 % 3 = 0,
 * High.
 */
const PAPERS = [
  { name: 'bank statements', process: 'Treasury', system: 'ERP, Bank portal' },
  { name: 'purchase bills', process: 'Procure to Pay', system: 'ERP' },
  { name: 'travel claims', process: 'Hire to Retire', system: 'ERP, Quillmoran' },
  { name: 'stock counts of every warehouse and plant', process: 'Inventory', system: 'ERP' },
  { name: 'customer balances', process: 'Order to Cash', system: 'ERP, CRM' },
  { name: 'ভ্যাট রিটার্ন', process: 'Tax', system: 'VAT Online' },
  { name: 'asset registers', process: 'Record to Report', system: 'Spreadsheet' },
  { name: 'petty cash books', process: 'Treasury', system: 'Paper' },
  { name: 'insurance papers', process: 'Risk', system: 'Paper, Quillmoran' },
];

/**
 * The number of steps is part of the id formula, so a fifth step would renumber the tasks from the
 * second paper on. Column 3, Archive, is the one left without an activity.
 */
const STEPS = [
  { verb: 'Collect', priority: 'Delegate', difficulty: 'Low', frequency: 'Monthly' },
  { verb: 'Check', priority: 'Do First', difficulty: 'High', frequency: 'Monthly' },
  { verb: 'Report on', priority: 'Schedule', difficulty: 'Medium', frequency: 'Quarterly' },
  { verb: 'Archive', priority: 'Don’t Do', difficulty: 'Low', frequency: 'Yearly' },
];

const LEVELS = ['High', 'Medium', 'Low'] as const;

/** The tasks that recur in an office: each step with each paper. */
const ROUTINE = PAPERS.flatMap((paper, row) =>
  STEPS.map((step, column) => ({
    ...step,
    id: 471 + row * STEPS.length + column,
    name: `${step.verb} the ${paper.name}`,
    process: paper.process,
    system: paper.system,
    importance: LEVELS[(row + column) % LEVELS.length]!,
    // Some fields of some tasks have never been filled in.
    activity: column === 3 ? undefined : `${step.verb} everything of the month before`,
    rules: row % 2 === 0 ? 'Two people see every paper' : undefined,
  })),
);

/** Drivers have other things to do. */
export const routineOf = (one: Person) =>
  one.department === 'Transport'
    ? []
    : ROUTINE.map((task) => ({ ...task, role: jobRolesOf(one)[0]! }));

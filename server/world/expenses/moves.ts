/*
 * Turns short sketches into complete expense claims, and approves them, for tests and chapters.
 * 'claim expenses' fills in what the sketch leaves out and hands the wish to `saveClaim`; the id
 * it answers is what 'approve claim' takes. The rules themselves are in `claims.ts`.
 */
import { costCentersOf, profitCentersOf } from '../costObjects';
import { storePdf, storePhoto } from '../papers';
import { person } from '../people';
import { firstOfMonth, lastOfMonth, today } from '../time';
import type { Id, World } from '../world';
import { approveClaim, findClaim, saveClaim, waitsFor } from './claims';

type RowSketch = [element: Id, amount: number, description: string, receipt?: 'pdf' | 'photo'];

/** What matters to a test or a story. A claim covers this month so far, a draft all of it. */
export type ClaimSketch = {
  isDraft?: boolean;
  unit?: Id;
  group?: 'TaDa' | 'Other';
  comments?: string;
  rows?: RowSketch[];
};

const USUAL_ROWS: RowSketch[] = [
  [6101, 180.5, 'Rickshaw to the bank and back'],
  [6102, 1450, 'Train to Chattogram', 'pdf'],
  [6104, 620, 'Lunch with the auditors', 'photo'],
];

/**
 * Stores a new file for each row that names a receipt and answers its key, the form in which a row
 * refers to it.
 */
function receiptOf(world: World, [, amount, description, receipt]: RowSketch) {
  if (!receipt) return '';
  if (receipt === 'photo') return storePhoto(world, 'receipt.png').key;
  const words = `${description}: BDT ${amount}`;
  return storePdf(world, 'receipt.pdf', [
    { style: 'title', text: 'Receipt' },
    { style: 'text', text: words },
  ]).key;
}

/** Each throws the rules' refusal. */
export const expenseMoves = {
  /** Answers the claim's id. */
  'claim expenses'(world: World, login: string, sketch: ClaimSketch = {}) {
    const claimant = person(world, login);
    // The defaults apply field by field, so a sketch may give its comments alone and still get the
    // usual rows.
    const { unit = claimant.unit, group = 'TaDa', comments = 'Audit of the branches' } = sketch;
    const day = today(world);
    const from = firstOfMonth(day);
    // On 14 March a claim runs from the 1st to the 14th and a draft to the 31st. The rows are
    // dated today, which lies inside both.
    const to = sketch.isDraft ? lastOfMonth(day) : day;
    // Id 0 lets `saveClaim` number the rows. The unit must have at least one cost centre and one
    // profit centre, or reading the first one throws.
    const rows = (sketch.rows ?? USUAL_ROWS).map((row) => ({
      id: 0,
      day,
      costCenter: costCentersOf(unit)[0]!.id,
      costElement: row[0],
      profitCenter: profitCentersOf(unit, 0)[0]!.id,
      amount: row[1],
      description: row[2],
      receipt: receiptOf(world, row),
    }));
    const wish = { id: 0, unit, group, from, to, comments, rows };
    return saveClaim(world, claimant, wish, !sketch.isDraft).id;
  },

  /** The step of this approver; without one, every step that is left. */
  'approve claim'(world: World, id: Id, login?: string) {
    if (login) return approveClaim(world, person(world, login), id);
    const claim = findClaim(world, id);
    if (!claim) throw new Error(`There is no claim ${id}`);
    // Each approval closes one step, so `waitsFor` names the next approver until none is left. A
    // draft waits for nobody and passes through unchanged.
    for (let next = waitsFor(claim); next !== undefined; next = waitsFor(claim))
      approveClaim(world, person(world, next), id);
  },
};

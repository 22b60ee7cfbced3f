/*
 * Fills a world with expense claims for three named situations. Each claim goes through the moves
 * of `moves.ts`, so it must pass the same checks as any saved claim. The ordinary day ends with
 * `catchUp`, which is handed all claims and the rule for whom each one waits.
 */
import { catchUp } from '../tell';
import { ago } from '../time';
import type { World } from '../world';
import { claims, waitsFor } from './claims';
import { expenseMoves, type ClaimSketch } from './moves';

const { 'claim expenses': claim, 'approve claim': approve } = expenseMoves;

const STATIONERY: ClaimSketch = {
  group: 'Other',
  comments: 'অফিসের জন্য কাগজ ও কালি',
  rows: [[6105, 2350, 'Toner and ten reams of paper for the closing of the year', 'photo']],
};
const FARES: ClaimSketch = {
  comments: 'Errands in town',
  rows: [
    [6101, 120, 'Bus to Motijheel'],
    [6101, 260, 'সিএনজি ভাড়া, ভ্যাট অফিস'],
  ],
};

function anOrdinaryDay(world: World) {
  for (const login of ['rahim', 'salma', 'zahid']) {
    // Without a login, `approve` takes every step that is left, so these claims end as approved.
    ago(world, { days: 40 }, () => approve(world, claim(world, login, STATIONERY)));
    ago(world, { days: 2 }, () => claim(world, login));
    ago(world, { days: 1 }, () => claim(world, login, { ...FARES, isDraft: true }));
  }
  // Naming Nadia takes her step alone; it would be refused if the claim did not wait for her
  // first.
  ago(world, { days: 6 }, () => approve(world, claim(world, 'rahim', FARES), 'nadia'));
  ago(world, { days: 3 }, () => claim(world, 'rafiq', { comments: 'Visits to the dealers' }));
  catchUp(world, claims(world), waitsFor);
}

export const expenseChapters = {
  'an ordinary day': anOrdinaryDay,
  'a full inbox'(world: World) {
    for (const login of ['staff3', 'staff6', 'staff37', 'staff38']) claim(world, login, STATIONERY);
  },
  'long lists'(world: World) {
    // Her own lies behind two pages of her team's.
    ago(world, { days: 1 }, () => claim(world, 'nadia'));
    // `n % 7 + 1` runs from 1 to 7, so `staff1` to `staff7` hand in ten claims each.
    for (let n = 0; n < 70; n++) claim(world, `staff${(n % 7) + 1}`, FARES);
  },
};

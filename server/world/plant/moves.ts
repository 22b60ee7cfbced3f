import { person } from '../people';
import { today } from '../time';
import { listed, type Id, type World } from '../world';
import { findSheet, saveCheck } from './checks';
import { losses, lostOn, saveLoss, type LossRow } from './losses';
import { productions, saveProduction, type Production, type WasteRow } from './production';
import { SECTIONS } from './works';

/** The ball mill in the morning shift: where the sample shifts work. */
const AT_THE_MILL = { unit: 52, plant: 73, floor: 9001, machine: 9011 };
const MORNING = { shift: 9081, team: 1 };

type LossSketch = {
  /** Today, unless it is told late. */
  day?: string;
  rows?: [category: Id, minutes: number, reason?: string, subCategory?: Id][];
};

type ProductionSketch = Partial<
  Pick<Production, 'day' | 'isDraft' | 'product' | 'good' | 'shift'>
> & {
  waste?: [category: Id, quantity: number][];
};

/** Each throws the rules' refusal. */
export const plantMoves = {
  /** Answers the entry's id. */
  'lose time'(
    world: World,
    login: string,
    { day = today(world), rows = [[9051, 30, 'New belt', 9062]] }: LossSketch = {},
  ) {
    return saveLoss(world, person(world, login), {
      ...AT_THE_MILL,
      ...MORNING,
      id: 0,
      part: 9021,
      day,
      parts: '',
      rows: rows.map(([category, minutes, reason = '', subCategory = 0]): LossRow => ({
        id: 0,
        category,
        subCategory,
        reason,
        minutes,
      })),
    }).id;
  },

  /** Adds a row to a stored entry. */
  'lose more time'(world: World, login: string, id: Id, category: Id, minutes: number) {
    const entry = listed(losses(world), id, 'entry');
    const row = { id: 0, category, subCategory: 0, reason: '', minutes };
    saveLoss(world, person(world, login), { ...entry, rows: [...entry.rows, row] });
  },

  /** Answers the entry's id. */
  'enter production'(world: World, login: string, sketch: ProductionSketch = {}) {
    const { waste = [[9071, 12.5]], ...given } = sketch;
    const entry = { ...AT_THE_MILL, ...MORNING, day: today(world), ...given };
    return saveProduction(world, person(world, login), {
      id: 0,
      isDraft: false,
      product: 9031,
      minutes: 480,
      downtime: 30,
      downtimeReason: 'Greasing',
      output: 810,
      good: 765.5,
      rpm: 15,
      supervisor: person(world, 'farida').id,
      operator: person(world, 'jamal').id,
      ...entry,
      lost: lostOn(world, entry, entry.shift, entry.day),
      waste: waste.map(([category, quantity]): WasteRow => ({
        id: 0,
        category,
        reason: 'Worn nozzle',
        quantity,
      })),
    }).id;
  },

  /** Corrects a draft, or makes it final by `{ isDraft: false }`. */
  'correct production'(world: World, login: string, id: Id, facts: Partial<Production>) {
    const entry = listed(productions(world), id, 'entry');
    saveProduction(world, person(world, login), { ...entry, ...facts });
  },

  /** Marks the criteria of a sheet in their order; what is left out stays unmarked. */
  'check machine'(world: World, login: string, sheet: Id, marks = ['Working', 'Damage']) {
    saveCheck(world, person(world, login), {
      sheet,
      unit: 52,
      section: SECTIONS[0]!,
      floor: 9001,
      marks: findSheet(sheet)!.criteria.map(({ id }, at) => ({
        id: 0,
        criterion: id,
        status: marks[at] ?? '',
        remarks: marks[at] === 'Damage' ? 'শব্দ করছে' : '',
      })),
    });
  },
};

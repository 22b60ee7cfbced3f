/*
 * Gives the cast and the business units their goals for an ordinary day, and enters results for
 * the periods that are over. The goals have to be set first, because `achieve` refuses periods
 * that do not exist yet.
 */
import { CAST } from '../cast';
import { UNITS } from '../organisation';
import { employees } from '../people';
import { tidy } from '../sums';
import type { Id, World } from '../world';
import { achieve, FISCAL_YEARS, goalsOf, setGoals } from './goals';

const PEOPLE_OF_A_UNIT = 40;

/** How much of its target each period has brought. */
const SHARES = [0.9, 1.1, 0.8, 1, 0.95];

/** The year before is complete; in this one only the first quarter is. */
const isOver = (year: Id, at: number, periods: number) =>
  year === FISCAL_YEARS[0]!.id || at < periods / 4 - 0.5;

/**
 * In the current year, months 0 to 2 pass (below 2.5) and quarter 0 (below 0.5), but no yearly
 * period. `seat` shifts the shares, so that neighbours differ: seat 0 begins with 0.9 and seat 1
 * with 1.1.
 */
function enterPast(world: World, holder: Id, seat: number) {
  const entries = FISCAL_YEARS.flatMap(({ id }) =>
    goalsOf(world, holder, id).flatMap(({ periods }) =>
      periods
        .filter((_, at) => isOver(id, at, periods.length))
        .map((period, at) => ({
          period: period.id,
          achieved: tidy(period.target * SHARES[(at + seat) % SHARES.length]!),
        })),
    ),
  );
  // The holder stands in for both numbers, so the same call serves a person and a unit.
  achieve(world, { id: holder, unit: holder }, entries);
}

function setEverybodysGoals(world: World) {
  const cast = employees(world).filter((one) => CAST.some(({ id }) => id === one.id));
  for (const { id } of cast) setGoals(world, id);
  for (const { id } of UNITS) setGoals(world, id, PEOPLE_OF_A_UNIT);
  [...cast, ...UNITS].forEach(({ id }, seat) => enterPast(world, id, seat));
}

export const performanceChapters = { 'an ordinary day': setEverybodysGoals };

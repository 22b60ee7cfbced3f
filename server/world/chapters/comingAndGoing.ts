import { leavers, newcomers } from '../hr/headcount';
import { happened } from '../hr/moves';
import { DEPARTMENTS } from '../organisation';
import { person } from '../people';
import { addDays, firstOf, today } from '../time';
import type { World } from '../world';

const NEWCOMERS = [
  ['staff61', 'Intern', 40],
  ['staff62', 'Intern', 55],
  ['staff63', 'Intern', 70],
  ['staff64', 'Intern', 130],
  ['staff65', 'Probation', 60],
  ['staff66', 'Probation', 95],
  ['staff67', 'Probation', 150],
  ['staff68', 'Probation', 200],
  ['staff69', 'Probation', 230],
] as const;

/** How many days ago each of them left. */
const LEAVERS = [
  0, 45, 110, 190, 260, 400, 470, 590, 760, 800, 850, 930, 1010, 1200, 1390, 1500, 1620,
];

/** Who is away around today: from which day, and for how many. */
const AWAY = [
  ['staff12', 'leave', -1, 2],
  ['staff20', 'leave', 0, 2],
  ['staff31', 'leave', 0, 1],
  ['staff41', 'leave', -1, 2],
  ['staff25', 'movement', 0, 2],
  ['staff42', 'movement', 1, 1],
  ['staff52', 'movement', -1, 1],
] as const;

/** What the manager's charts live on. */
export function comeAndGo(world: World) {
  const inDays = (days: number) => addDays(today(world), days);

  for (const [login, as, days] of NEWCOMERS) {
    const one = Object.assign(person(world, login), { joined: inDays(-days) });
    newcomers(world).push({ employee: one.id, as });
  }

  for (const [n, days] of LEAVERS.entries()) {
    const { name: department } = DEPARTMENTS[(n * n + 2) % DEPARTMENTS.length]!;
    leavers(world).push({ department, joined: inDays(-days - 900), left: inDays(-days) });
  }

  for (const [login, kind, from, days] of AWAY) {
    const span = { from: inDays(from), days };
    // An official visit takes the whole day, where a short movement would not show.
    happened(
      world,
      login,
      'Approved',
      kind === 'leave' ? { kind, ...span } : { kind, ...span, facts: { type: 411 } },
    );
  }
  // Something for each month of the year that is over.
  const [year, month] = today(world).split('-').map(Number) as [number, number];
  for (let past = 1; past < month; past++) {
    const from = firstOf(year, past);
    const login = `staff${45 + past}`;
    happened(world, login, 'Approved', {
      kind: 'leave',
      from: addDays(from, 9),
      days: 1 + (past % 4),
    });
    happened(world, login, 'Approved', { kind: 'iou', from: addDays(from, 17) });
  }
}

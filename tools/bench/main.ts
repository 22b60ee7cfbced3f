// `npm run bench` prints every figure; `npm run bench -- login list` only those of the measurements
// with one of these words in their name. Times compare on one machine only, and an idle one.
import { loadavg } from 'node:os';
import { androidBundle } from './androidBundle';
import { answers } from './answers';
import { dashboards } from './dashboards';
import { directory } from './directory';
import { median, type Figure, type Measure } from './figure';
import { firstLoad } from './firstLoad';
import { home } from './home';
import { longRfq } from './longRfq';
import { notificationList } from './notificationList';
import { snapshot } from './snapshot';
import { statementGrid } from './statementGrid';
import { timeToLogin } from './timeToLogin';

/**
 * The keys are what the words of the command line are matched with, and what is printed when a
 * measurement fails. Measurements run in the order given here.
 */
const measures: Record<string, Measure> = {
  firstLoad,
  timeToLogin,
  home,
  dashboards,
  notificationList,
  longRfq,
  statementGrid,
  directory,
  answers,
  snapshot,
  androidBundle,
};

/**
 * One decimal below 100, none from there on: 12.34 gives "12.3" and 1234.6 gives "1,235".
 */
const shown = (value: number) =>
  value.toLocaleString('en-US', { maximumFractionDigits: value < 100 ? 1 : 0 });

/**
 * A value equal to its budget passes. One above it sets the exit code without stopping, so the
 * remaining figures are still printed.
 */
function print({ name, unit, runs, budget }: Figure) {
  const value = median(runs);
  const isOver = budget !== undefined && value > budget;
  if (isOver) process.exitCode = 1;
  const remarks = [
    runs.length > 1 &&
      `${runs.length} runs: ${shown(Math.min(...runs))} to ${shown(Math.max(...runs))}`,
    budget !== undefined && `at most ${budget}${isOver ? ': OVER' : ''}`,
  ];
  const figure = `${name.padEnd(56)}${shown(value).padStart(7)} ${unit.padEnd(9)}`;
  console.log((figure + remarks.filter(Boolean).join('; ')).trimEnd());
}

/**
 * A word may stand anywhere in a name, in either case, and one match is enough: "login" finds
 * timeToLogin and "LIST" finds notificationList. No words choose everything.
 */
async function bench(words: string[]) {
  const chosen = Object.entries(measures).filter(
    ([name]) =>
      words.length === 0 || words.some((word) => name.toLowerCase().includes(word.toLowerCase())),
  );
  if (chosen.length === 0) {
    console.error(`The measurements are: ${Object.keys(measures).join(', ')}.`);
    process.exit(1);
  }

  console.log(`Building and measuring. The machine's load is ${shown(loadavg()[0] ?? 0)}.\n`);
  // One at a time, since measurements running together would slow each other.
  for (const [name, measure] of chosen) {
    try {
      // print is inside the try as well: median throws on an empty list of runs, which then fails
      // this measurement and leaves the next ones to run.
      (await measure()).forEach(print);
    } catch (error) {
      console.error(`${name} FAILED: ${String(error)}`);
      process.exitCode = 1;
    }
  }
}

void bench(process.argv.slice(2));

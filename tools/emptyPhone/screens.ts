// `screens.ts FOLDER LOGIN [PART]` lays out the screens of an Android export as a phone does: those that
// this person can get to from home, and a part of all, such as 1/3. It prints what stands elsewhere than
// in a browser, leaves the window, or cannot be read.
import assert from 'node:assert/strict';
import { outsideTheWindow, standingElsewhere, unreadable } from './findings';
import { WINDOW } from './natives';
import { startSession } from './session';
import { browserTwin } from './twin';
import { seenIn } from './view';
import { walk } from './walk';

/** Loader leads away at once, and Login has been seen by then. */
const PASSING = ['Loader', 'Login'];

/** Far more than any screen takes. One that is drawn anew without end would hold up everybody. */
const PATIENCE = 120_000;

async function layOutScreens([folder = '', login = '', part = '']: string[]) {
  const { phone, sandbox, user, now } = await startSession(folder);
  const placesIn = await browserTwin();
  const watch = setTimeout(() => {
    throw new Error('It does not come to rest.');
  }, PATIENCE);
  async function look(place: string) {
    now(`drawing ${place}`);
    watch.refresh();
    let root = phone.screen();
    let places = await placesIn(root);
    // Meanwhile something may have been drawn anew.
    while (phone.screen() !== root) {
      await phone.settled();
      root = phone.screen();
      places = await placesIn(root);
    }
    const views = seenIn(root);
    const findings = [standingElsewhere(places), outsideTheWindow(views), unreadable(views)].flat();
    for (const finding of new Set(findings)) console.log(`${place}: ${finding}.`);
    if (findings.length > 0) process.exitCode = 1;
  }

  await phone.settled();
  await look('Login');
  now('signing in');
  await user.signIn(login);

  const [turn = 0, parts = Infinity] = part.split('/').map(Number);
  const others = user
    .routes()
    .filter((name, at) => at % parts === turn - 1 && !PASSING.includes(name));
  const seen = await walk(user, user.home(), others, look);
  assert.deepEqual(sandbox.unanswered(), []);
  const seconds = Math.round(performance.now() / 1000);
  console.log(
    `For ${login}, ${seen.size} screens were laid out, ${WINDOW.width} wide (${seconds} s).`,
  );
  process.exit();
}

process.on('disconnect', () => process.exit(1)); // the trial that started it has ended
void layOutScreens(process.argv.slice(2));

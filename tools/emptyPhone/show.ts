// `show.ts FOLDER ROUTE…` saves a picture of a screen as a phone lays it out. Of several routes, each one is
// opened from the one before, with the record that this hands over. AS names who looks, by default
// rahim, and PHONE_WIDTH how wide the phone is.
import { mkdirSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { savePicture } from './picture';
import { startSession } from './session';

/** The app says for so long that the sign-in went well. */
const GREETING = 2000;
const PICTURES = 'dist-phone';

async function show([folder = '', ...routes]: string[]) {
  const { phone, user, now } = await startSession(folder);
  now('signing in');
  await user.signIn(process.env.AS || 'rahim');
  await pause(GREETING);

  let ways = user.routes().map((name): Parameters<typeof user.open>[0] => ({ name }));
  for (const [at, route] of routes.entries()) {
    now(`opening ${route}`);
    const to = ways.find(({ name }) => name === route);
    if (!to) {
      console.error(`${routes[at - 1] ?? 'The route table'} does not lead to "${route}".`);
      process.exit(1);
    }
    await user.open(to);
    if (at === routes.length - 1) break;
    ways = await user.waysOn();
  }

  const file = `${PICTURES}/${routes.at(-1) ?? 'home'}.png`;
  mkdirSync(PICTURES, { recursive: true });
  await savePicture(phone.screen(), file);
  console.log(`Saved ${file}`);
  process.exit();
}

void show(process.argv.slice(2));

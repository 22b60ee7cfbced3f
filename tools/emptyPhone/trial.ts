// `trial.ts FOLDER` tries an Android export (as script, with its source map) on the empty phone: it
// signs in to a sandbox as a user would, loads every file of `src` that is in the bundle, and has all
// screens laid out.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { buildHermesBundleAsync } from '@expo/metro-config/build/serializer/exportHermes';
import { wordsOf } from './view';
import { startSession } from './session';

const folder = process.argv[2] ?? '';

/**
 * Who lays out which screens, on a phone of which width: those that they get to from home, and a part of
 * all. The lines go on side by side.
 */
const lines: { login: string; width: number; part?: string }[][] = [
  [
    { login: 'nadia', width: 390, part: '1/2' },
    { login: 'ambertide', width: 320 }, // a supplier
  ],
  [
    { login: 'farida', width: 320, part: '2/2' },
    { login: 'omar', width: 390 }, // of another organisation, with a shell of its own
  ],
  [
    { login: 'rahim', width: 320 },
    { login: 'imran', width: 320 }, // a purchaser
  ],
  [
    { login: 'babul', width: 320 }, // a driver
    { login: 'tindervale', width: 320 }, // a foreign supplier
    { login: 'lanternway', width: 320 }, // a fuel supplier
  ],
];

const FRUGAL = ['--max-old-space-size=500', '--max-semi-space-size=64'];

/** Answers whether nothing was found. */
async function layOutScreens(line: (typeof lines)[number]) {
  let isFine = true;
  for (const { login, part = '', width } of line) {
    const screens = [path.join(__dirname, 'screens.ts'), folder, login, part];
    const child = spawn(process.execPath, [...FRUGAL, ...process.execArgv, ...screens], {
      env: { ...process.env, PHONE_WIDTH: String(width) },
      stdio: ['inherit', 'inherit', 'inherit', 'ipc'], // by the last one it knows that we are there
    });
    const [code, signal] = await once(child, 'exit');
    if (signal) console.error(`The phone of ${login} was ended by ${signal}.`);
    isFine &&= code === 0;
  }
  return isFine;
}

async function trial() {
  const laidOut = Promise.all(lines.map(layOutScreens));

  const { bundle, script, sources, phone, sandbox, user, now } = await startSession(folder);
  now('being compiled');
  // Node runs the script; this shows that the phone's engine can read it too.
  await buildHermesBundleAsync({
    projectRoot: process.cwd(),
    filename: bundle,
    code: script,
    map: null,
  });

  now('signing in');
  await user.signIn('rahim');
  // From an answer that takes the token and the cipher.
  assert.match(wordsOf(phone.screen()), /Casual Leave/);

  // Every screen is among them, however it is reached: by a route, a drawer or a tab.
  assert.equal(sources.modules.length, phone.moduleIds.length, 'The source map does not fit.');
  const own = sources.modules.filter((file) => file.startsWith('src/'));
  for (const file of own) {
    now(`loading ${file}`);
    phone.load(phone.moduleIds[sources.modules.indexOf(file)]!);
  }
  now('settling, with every file loaded');
  await pause(200);
  assert.deepEqual(sandbox.unanswered(), []);
  console.log(`The Android bundle signed in, drew Home and loaded all ${own.length} files of src.`);

  process.exit((await laidOut).every(Boolean) ? 0 : 1);
}

void trial();

// `trial.ts FOLDER` tries an Android export (as script, with its source map) on the empty phone: it
// signs in to a sandbox as a user would, and then loads every file of `src` that is in the bundle.
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';
import { buildHermesBundleAsync } from '@expo/metro-config/build/serializer/exportHermes';
import { startSandbox } from '../../server/sandbox';
import { PASSWORD } from '../../server/world/cast';
import { sandboxOrigin } from '../../src/config/sandboxOrigin';
import { bundleIn, sourcesOf } from './bundle';
import { emptyPhone, type View } from './phone';

const PATIENCE = 60_000;

const bundle = bundleIn(process.argv[2] ?? '');
const script = readFileSync(bundle, 'utf8');
const sources = sourcesOf(bundle);

let doing = 'being compiled';
const views: View[] = [];
const phone = emptyPhone({ onFault: fail, onView: (view) => views.push(view) });
process.on('uncaughtException', fail).on('unhandledRejection', fail);

function fail(fault: unknown) {
  const stack = sources.inStack((fault as Error | undefined)?.stack ?? String(fault));
  console.error(`The Android bundle failed while ${doing}:\n\n${stack}\n\n${advice(stack)}`);
  process.exit(1);
}

/** Names the native modules of the package that failed, if it was one. */
function advice(stack: string) {
  const [topFrame = ''] = /^ +at .*\/.*/m.exec(stack) ?? [];
  const [folder] = /node_modules\/(@[^/]+\/)?[^/]+\//.exec(topFrame) ?? [];
  const code = folder ? sources.codeIn(folder) : '';
  return [
    'If a native package misses a value or a method, give it that in tools/emptyPhone/natives.ts.',
    ...[...phone.madeUp]
      .filter(([name]) => code.includes(name))
      .map(([name, table]) => `  In ${table}: ${name}: withConstants({ … }),`),
  ].join('\n');
}

/** Waits until a view with this property has been drawn. */
async function drawn(name: string, value: string) {
  for (const end = Date.now() + PATIENCE; Date.now() < end; await pause(20)) {
    const view = views.findLast(({ props }) => props[name] === value);
    if (view) return view;
  }
  const texts = views.flatMap(({ kind, props }) => (kind === 'RCTRawText' ? [props.text] : []));
  throw new Error(`"${value}" was never drawn. The last texts: ${texts.slice(-12).join(' | ')}`);
}

async function signIn() {
  for (const [field, text] of Object.entries({ 'Enter ID': 'rahim', Password: PASSWORD })) {
    phone.send(await drawn('placeholder', field), 'topChange', { text, eventCount: 1 });
  }
  doing = 'signing in';
  phone.send(await drawn('accessibilityLabel', 'LOG IN'), 'topClick');
  await drawn('text', 'Casual Leave'); // on Home, from an answer that takes the token and the cipher
}

/** Every screen is among them, however it is reached: by a route, a drawer or a tab. */
function loadOwnFiles() {
  assert.equal(sources.modules.length, phone.moduleIds.length, 'The source map does not fit.');
  const own = phone.moduleIds
    .map((id, index) => ({ id, file: sources.modules[index] ?? '' }))
    .filter(({ file }) => file.startsWith('src/'));
  for (const { id, file } of own) {
    doing = `loading ${file}`;
    phone.load(id);
  }
  return own.length;
}

async function trial() {
  // Node runs the script below; this shows that the phone's engine can read it too.
  await buildHermesBundleAsync({
    projectRoot: process.cwd(),
    filename: bundle,
    code: script,
    map: null,
  });

  doing = 'starting';
  const sandbox = await startSandbox();
  phone.start(script.replaceAll(sandboxOrigin, sandbox.url));
  await signIn();
  const count = loadOwnFiles();

  doing = 'settling, with every file loaded';
  await pause(200);
  assert.deepEqual(sandbox.unanswered(), []);
  console.log(`The Android bundle signed in, drew Home and loaded all ${count} files of src.`);
  process.exit(0);
}

trial().catch(fail);

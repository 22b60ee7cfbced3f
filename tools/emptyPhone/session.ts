import { readFileSync } from 'node:fs';
import { startSandbox } from '../../server/sandbox';
import { sandboxOrigin } from '../../src/config/sandboxOrigin';
import { bundleIn, sourcesOf } from './bundle';
import { layoutEngine } from './layout';
import { person } from './person';
import { emptyPhone } from './phone';

/** Every trial has the same day, so that it cannot fail on some days only. */
const DAY = '2026-06-17T10:30:00';
const aheadMs = Date.parse(`${DAY}+06:00`) - Date.now();

/** Starts the bundle of an Android export on a phone, against a sandbox of its own. Any fault ends it. */
export async function startSession(folder: string) {
  process.env.TZ = 'Asia/Dhaka';
  const bundle = bundleIn(folder);
  const script = readFileSync(bundle, 'utf8');
  const sources = sourcesOf(bundle);
  let doing = 'starting';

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

  process.on('uncaughtException', fail).on('unhandledRejection', fail);
  const phone = emptyPhone({ onFault: fail, layOut: await layoutEngine(), aheadMs });
  const sandbox = await startSandbox();
  sandbox.reset('an ordinary day', { at: DAY });
  phone.start(script.replaceAll(sandboxOrigin, sandbox.url));

  return {
    bundle,
    script,
    sources,
    phone,
    sandbox,
    user: person(phone, sources),
    /** What a fault will be said to have happened in. */
    now: (what: string) => void (doing = what),
  };
}

// `npm test`: everything that must pass. Steps that need nothing of each other run side by side,
// and each one's output is printed in one piece when it ends.
const { spawn } = require('node:child_process');
const { existsSync, mkdtempSync, readFileSync, rmSync } = require('node:fs');
const os = require('node:os');
const path = require('node:path');
const { findBrowser } = require('./browser');
const { sandboxEnv } = require('./settings');

const reports = mkdtempSync(path.join(os.tmpdir(), 'quillmoran-check-'));
process.on('exit', () => rmSync(reports, { recursive: true, force: true }));
const reportOf = (step) => path.join(reports, `${step.name}.json`);
const cores = (share) => Math.max(1, Math.round(os.availableParallelism() * share));

// A step runs `after` another has passed, or `behind` it, however that ended. `nice` makes it give way:
// journeys wait on real clocks, a bundler can take its time.
const steps = [
  { name: 'web build', run: 'npm run -s build:web' },
  {
    name: 'journeys',
    after: 'web build',
    run: `playwright test --workers=${cores(0.5)} --reporter=list,json`,
    count: ({ stats }) => ({ passed: stats.expected, failed: stats.unexpected + stats.flaky }),
  },
  {
    name: 'jest',
    nice: 5,
    run: `jest --ci --maxWorkers=${cores(0.6)} --json --outputFile="$REPORT"`,
    count: (all) => ({
      passed: all.numPassedTests,
      failed: all.numFailedTests + all.numRuntimeErrorTestSuites,
    }),
  },
  { name: 'format', nice: 5, run: 'oxfmt --check' },
  { name: 'lint', nice: 5, run: 'oxlint --deny-warnings' },
  { name: 'types', nice: 5, run: 'npm run -s types' },
  {
    name: 'Android bundle',
    after: 'web build',
    nice: 15,
    run: `npm run -s build:android -- --no-bytecode --source-maps --max-workers ${cores(0.4)}`,
  },
  {
    name: 'empty phone',
    after: 'Android bundle',
    behind: 'journeys', // it keeps four cores busy, and beside them takes three times as long
    nice: 5,
    run: 'tsx tools/emptyPhone/trial.ts dist-android',
  },
];

function execute(step) {
  const report = reportOf(step);
  const child = spawn('nice', ['-n', String(step.nice ?? 0), 'sh', '-c', step.run], {
    env: { ...sandboxEnv(), REPORT: report, PLAYWRIGHT_JSON_OUTPUT_FILE: report },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const output = [];
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (part) => output.push(part));
  return new Promise((resolve) => {
    child.on('close', (code) => resolve({ ok: code === 0, text: String(Buffer.concat(output)) }));
  });
}

const outcomes = new Map();

async function run(step) {
  if (step.after && !(await outcomes.get(step.after)).ok) {
    return { ok: false, passed: 0, failed: 0, line: `not run  ${step.name}` };
  }
  if (step.behind) await outcomes.get(step.behind);
  const start = Date.now();
  const { ok, text } = await execute(step);
  const seconds = Math.round((Date.now() - start) / 1000);
  const line = `${ok ? 'ok     ' : 'FAILED '}  ${step.name} (${seconds} s)`;
  console.log(`\n───── ${line}\n${text.trimEnd()}`);

  const { passed, failed } = existsSync(reportOf(step))
    ? step.count(JSON.parse(readFileSync(reportOf(step), 'utf8')))
    : { passed: 0, failed: 0 };
  // A step that fails outside any test counts as one failure: a red run never ends in "0 failed".
  return { ok, passed, failed: ok ? failed : Math.max(failed, 1), line };
}

async function check() {
  findBrowser();
  console.log(`Running ${steps.map(({ name }) => name).join(', ')}.`);
  for (const step of steps) outcomes.set(step.name, run(step));
  const all = await Promise.all(outcomes.values());
  const total = (key) => all.reduce((sum, outcome) => sum + outcome[key], 0);
  console.log(`\n${all.map(({ line }) => line).join('\n')}\n`);
  console.log(`${total('passed')} passed, ${total('failed')} failed`);
  if (!all.every(({ ok }) => ok)) process.exitCode = 1;
}

check().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});

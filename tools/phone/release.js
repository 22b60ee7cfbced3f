// A release must never go out with a missing setting: it would fall back to the sandbox's.
const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');
const { settings } = require('../settings');

/** @typedef {Record<string, string | undefined>} Env */

const SANDBOX_URL = 'EXPO_PUBLIC_SANDBOX_URL';
const sandboxGoogleFile = path.join(__dirname, 'google-services.sandbox.json');

/** @param {string} value */
function addressFault(value) {
  if (!/^https:\/\/\S+$/.test(value) || !URL.canParse(value)) return 'must be an https address';
  if (/^(localhost|127\.[\d.]+|10\.0\.2\.2|\[::1\])$/.test(new URL(value).hostname)) {
    return 'points at the developer’s machine';
  }
}

/** What is wrong with one setting. The end of its name says what it holds. */
function settingFault(name, value) {
  const sandboxValue = settings[name];
  if (name === SANDBOX_URL) return value ? 'must not be set' : undefined;
  if (!value) return 'is missing';
  if (value === sandboxValue) return 'is the sandbox’s value';

  // The ciphers count bytes, and the sandbox's keys have the one length that works.
  if (name.endsWith('_KEY') && sandboxValue) {
    const fits = value.length === sandboxValue.length && Buffer.byteLength(value) === value.length;
    return fits ? undefined : `must be ${sandboxValue.length} ASCII characters`;
  }
  if (name.endsWith('_CLIENT_ID') && !value.endsWith('.apps.googleusercontent.com')) {
    return 'must end in ".apps.googleusercontent.com"';
  }
  if (name.endsWith('_MAIN_URL') && !value.endsWith('/api')) return 'must end in "/api"';
  if (/_(URL|ORIGIN)$/.test(name) && value.endsWith('/')) return 'must not end in "/"';
  if (/_(URL|ORIGIN|PAGE)$/.test(name)) return addressFault(value);
}

function readGoogleFile(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return undefined;
  }
}

const projectOf = (file) => readGoogleFile(file)?.project_info?.project_id;

function googleFileFault(file, { packageName, prebuiltCopy }) {
  if (!file) return 'is missing';
  if (!projectOf(file)) return 'must be the path of a google-services.json';
  if (projectOf(file) === projectOf(sandboxGoogleFile)) return 'is the sandbox’s file';
  const apps = readGoogleFile(file).client ?? [];
  if (!apps.some((app) => app.client_info?.android_client_info?.package_name === packageName)) {
    return `has no app "${packageName}"`;
  }
  if (prebuiltCopy && existsSync(prebuiltCopy) && projectOf(prebuiltCopy) !== projectOf(file)) {
    return 'is not the file that android/ was made with: run `npx expo prebuild --clean`';
  }
}

/**
 * One line for each setting that a release cannot use. Values are never named: some are keys.
 * @param {Env} env
 * @param {{ packageName: string, prebuiltCopy?: string }} app
 */
function releaseFaults(env, app) {
  return [
    ...Object.keys(settings).map((name) => [name, settingFault(name, env[name])]),
    ['GOOGLE_MAPS_KEY', env.GOOGLE_MAPS_KEY ? undefined : 'is missing'],
    ['GOOGLE_SERVICES_FILE', googleFileFault(env.GOOGLE_SERVICES_FILE, app)],
  ]
    .filter(([, fault]) => fault)
    .map((words) => words.join(' '));
}

/**
 * Stops a release whose settings are not fit. Every release passes through Gradle, which has
 * `expo export:embed --dev false` write the bundle; EAS is stopped earlier, at its prebuild.
 * NODE_ENV says nothing here: Expo keeps whatever value the shell had.
 */
function checkRelease(packageName) {
  const { env, argv } = process;
  const bundling = / export:embed .*--dev[ =]false/.test(argv.join(' '));
  if (!bundling && env.EAS_BUILD_PROFILE !== 'production') return;

  const prebuiltCopy = bundling
    ? path.join(__dirname, '../../android/app/google-services.json')
    : undefined;
  const faults = releaseFaults(env, { packageName, prebuiltCopy });
  if (faults.length === 0) return;
  const list = faults.map((fault) => `  - ${fault}\n`).join('');
  throw new Error(`A release needs its own settings (see docs/phone.md):\n${list}`);
}

module.exports = { checkRelease, releaseFaults, sandboxGoogleFile };

/*
 * Checks that a release with unfit settings is refused. Most tests call `releaseFaults` on `fit`,
 * an environment that passes as a whole, with one thing changed so that one fault must come back.
 * The last ones start Expo's command line in a child process and read its errors. A temporary
 * folder holds the Google file they share, and is removed at the end.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { settings } from '../settings';
import { releaseFaults, sandboxGoogleFile } from './release';

const packageName = 'com.quillmoran.app';
const folder = mkdtempSync(path.join(tmpdir(), 'release-'));
afterAll(() => rmSync(folder, { recursive: true }));

const googleFile = path.join(folder, 'google-services.json');
// The sandbox's own file would be refused, so this copy gets another project id by the
// replacement, while its form stays that of a real one.
writeFileSync(googleFile, readFileSync(sandboxGoogleFile, 'utf8').replaceAll('sandbox', 'live'));

/**
 * The order counts: every setting first gets a plain https address, then those with rules of their
 * own override it. A new address setting is thus covered by itself, but one ending in `_CLIENT_ID`
 * needs its own line here.
 */
const fit = {
  ...Object.fromEntries(Object.keys(settings).map((name) => [name, 'https://hr.firm.test'])),
  EXPO_PUBLIC_SANDBOX_URL: undefined,
  EXPO_PUBLIC_MAIN_URL: 'https://hr.firm.test/api',
  EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID: '1-a.apps.googleusercontent.com',
  EXPO_PUBLIC_SECRET_KEY: 'k'.repeat(16),
  EXPO_PUBLIC_STORAGE_KEY: 'k'.repeat(31),
  GOOGLE_MAPS_KEY: 'maps',
  GOOGLE_SERVICES_FILE: googleFile,
};

test('fit settings pass', () => expect(releaseFaults(fit, { packageName })).toEqual([]));

// The Bengali row has the right length of 16, but each letter takes three bytes in UTF-8, 48 in
// all, so only the byte count refuses it.
test.each([
  ['EXPO_PUBLIC_KYV_URL', undefined, 'is missing'],
  ['EXPO_PUBLIC_STORE_PAGE', '', 'is missing'],
  ['EXPO_PUBLIC_CRM_URL', 'http://crm.firm.test', 'https'],
  ['EXPO_PUBLIC_CRM_URL', 'https://localhost:4000/crm', 'machine'],
  ['EXPO_PUBLIC_ZUB_URL', 'https://zub.firm.test/', 'must not end in "/"'],
  ['EXPO_PUBLIC_MAIN_URL', 'https://hr.firm.test', '"/api"'],
  ['EXPO_PUBLIC_WEB_ORIGIN', 'https://www.client.example', 'sandbox'],
  ['EXPO_PUBLIC_SANDBOX_URL', 'https://hr.firm.test', 'must not be set'],
  ['EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID', '1-a', 'googleusercontent'],
  ['EXPO_PUBLIC_SECRET_KEY', 'sandbox-cipher-k', 'sandbox'],
  ['EXPO_PUBLIC_SECRET_KEY', 'k'.repeat(17), '16 ASCII'],
  ['EXPO_PUBLIC_SECRET_KEY', 'ক'.repeat(16), '16 ASCII'],
  ['EXPO_PUBLIC_STORAGE_KEY', 'k'.repeat(16), '31 ASCII'],
  ['GOOGLE_MAPS_KEY', undefined, 'is missing'],
  ['GOOGLE_SERVICES_FILE', undefined, 'is missing'],
  ['GOOGLE_SERVICES_FILE', 'nowhere.json', 'must be the path'],
  ['GOOGLE_SERVICES_FILE', 'tools/phone/google-services.sandbox.json', 'sandbox'],
])('%s = %p is refused: %s', (name, value, why) => {
  // The list must hold exactly one line, so a changed value that upset a second setting would fail
  // too.
  expect(releaseFaults({ ...fit, [name]: value }, { packageName })).toEqual([
    expect.stringMatching(new RegExp(`^${name} .*${why}`)),
  ]);
});

// In the second row the sandbox's file plays the copy in android/: it exists, and its project
// differs from that of `googleFile`.
test.each([
  ['is for another app', { packageName: 'com.other.app' }, 'has no app'],
  ['came after the prebuild', { packageName, prebuiltCopy: sandboxGoogleFile }, 'prebuild'],
])('a Google file that %s is refused', (_, app, why) => {
  expect(releaseFaults(fit, app)).toEqual([expect.stringContaining(why)]);
});

// Through Expo's real command line: the check is worth nothing if a release goes around it.
const asGradle = 'export:embed --platform android --dev false --entry-file index.ts'.split(' ');

// The first row is recognised by its arguments, the second by its profile alone, since `config`
// bundles nothing.
test.each([
  ['Gradle’s release bundling', [...asGradle, '--bundle-output', path.join(folder, 'app.js')], {}],
  ['the production profile of EAS', ['config'], { EAS_BUILD_PROFILE: 'production' }],
])('%s stops with the list of what is missing', (_, command, env) => {
  // tools/expo.js drops every name found in `settings` from the environment, so the secret key is
  // missing there even if the shell running the tests has one.
  const { status, stderr } = spawnSync(process.execPath, ['tools/expo.js', ...command], {
    env: { ...process.env, NODE_ENV: 'development', ...env },
    encoding: 'utf8',
  });
  expect(stderr).toContain('EXPO_PUBLIC_SECRET_KEY is missing');
  expect(stderr).toContain('GOOGLE_SERVICES_FILE is missing');
  expect(status).toBe(1);
});

// Runs before each of our commands: installs the packages when they are missing, or are no longer
// the ones that package-lock.json names.
const { spawnSync } = require('node:child_process');
const { existsSync, readFileSync } = require('node:fs');

const packagesOf = (lock) =>
  existsSync(lock) ? JSON.parse(readFileSync(lock, 'utf8')).packages : {};

// npm writes this file when an installation is complete.
const installed = packagesOf('node_modules/.package-lock.json');

// The entry without a name is the project; optional packages may be those of other systems.
const upToDate = Object.entries(packagesOf('package-lock.json')).every(
  ([name, { version, optional }]) =>
    name === '' || (name in installed ? installed[name].version === version : optional),
);

if (!upToDate) {
  console.log('Installing the packages; this takes about a minute.');
  const install = 'npm ci --include=dev --no-audit --no-fund';
  process.exit(spawnSync(install, { shell: true, stdio: 'inherit' }).status ?? 1);
}

// The build's settings, read off src/config/index.ts so that there is no second list to keep.
const { readFileSync } = require('node:fs');
const path = require('node:path');

const source = readFileSync(path.join(__dirname, '../src/config/index.ts'), 'utf8');

/**
 * Each variable's name, with the sandbox's value where that is a plain text.
 * @type {Record<string, string | undefined>}
 */
const settings = Object.fromEntries(
  [...source.matchAll(/process\.env\.(EXPO_PUBLIC_\w+)(?:\s*\|\|\s*'([^']*)')?/g)].map(
    ([, name, sandboxValue]) => [name, sandboxValue],
  ),
);

/** The environment of our own commands: no real server can slip in, and Expo calls nobody. */
const sandboxEnv = () => ({
  ...Object.fromEntries(Object.entries(process.env).filter(([name]) => !(name in settings))),
  EXPO_NO_DOTENV: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
});

module.exports = { settings, sandboxEnv };

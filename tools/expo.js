// `node tools/expo.js export ...`: Expo's command line, on the sandbox's settings and offline.
const { sandboxEnv } = require('./settings');

const env = sandboxEnv();
for (const name of Object.keys(process.env)) if (!(name in env)) delete process.env[name];
Object.assign(process.env, env);

require('expo/bin/cli');

const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { settings } = require('./tools/settings');

const config = getDefaultConfig(__dirname);

// Settings are written into the compiled code, but Metro's cache does not look at them: without
// this, a release could be handed the sandbox's values from an earlier build.
const values = Object.keys(settings).map((name) => process.env[name]);
config.cacheVersion = createHash('sha256').update(JSON.stringify(values)).digest('hex');

module.exports = config;

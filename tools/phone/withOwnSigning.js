// The project's template signs releases with the debug key, which everybody has. Without that, a release
// that is given no key stays unsigned, and no phone and no store takes it.
const { withAppBuildGradle } = require('expo/config-plugins');

const debugKey = /\n *signingConfig signingConfigs\.debug/;

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    const [before, release, ...rest] = mod.modResults.contents.split(/(?=\n *release \{)/);
    if (!release || rest.length > 0)
      throw new Error('build.gradle has another form: mend withOwnSigning.js');
    mod.modResults.contents = before + release.replace(debugKey, '');
    return mod;
  });

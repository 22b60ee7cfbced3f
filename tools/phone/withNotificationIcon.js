// Gives notifications the small icon "ic_notification", the name by which a push message may ask
// for it. The plugin of expo-notifications can only write one under a name of its own.
const { cpSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;

const defaults = [
  'com.google.firebase.messaging.default_notification_icon',
  'expo.modules.notifications.default_notification_icon',
];

/** @type {import('expo/config-plugins').ConfigPlugin<{ icon: string }>} */
module.exports = (config, { icon }) => {
  const withFile = withDangerousMod(config, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      const drawable = 'app/src/main/res/drawable-xxxhdpi/ic_notification.png'; // 96 by 96
      cpSync(path.join(projectRoot, icon), path.join(platformProjectRoot, drawable));
      return mod;
    },
  ]);
  return withAndroidManifest(withFile, (mod) => {
    const application = getMainApplicationOrThrow(mod.modResults);
    for (const name of defaults) {
      addMetaDataItemToMainApplication(application, name, '@drawable/ic_notification', 'resource');
    }
    return mod;
  });
};

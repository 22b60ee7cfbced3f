// The phone app as `expo prebuild` makes it; docs/phone.md says how to run and release it.
const { checkRelease, sandboxGoogleFile } = require('./tools/phone/release');
const { settings } = require('./tools/settings');

const packageName = 'com.quillmoran.app';
const green = '#299647';

checkRelease(packageName);

const webOrigin = process.env.EXPO_PUBLIC_WEB_ORIGIN || settings.EXPO_PUBLIC_WEB_ORIGIN;

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Quillmoran',
  slug: 'quillmoran',
  version: '1.0.0',
  scheme: ['quillmoran', 'Quillmoran'], // Android tells the two apart
  platforms: ['android', 'web'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png', themeColor: green },
  android: {
    package: packageName,
    versionCode: 1,
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/adaptive-icon.png',
      backgroundColor: green,
    },
    // The device store holds tokens and pay figures: none of it may travel in a backup, nor, by
    // `withDataOnThisPhone`, to another phone.
    allowBackup: false,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE || sandboxGoogleFile,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: new URL(webOrigin).hostname }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
    permissions: [
      'ACCESS_FINE_LOCATION',
      'ACCESS_NETWORK_STATE',
      'ACCESS_WIFI_STATE',
      'ACTIVITY_RECOGNITION',
      'CAMERA',
      'POST_NOTIFICATIONS',
      'RECORD_AUDIO',
      'VIBRATE',
    ],
    // Packages ask for these, and the app has no use for them.
    blockedPermissions: [
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  plugins: [
    // The first plugin has the last word on the manifest.
    ['./tools/phone/withNotificationIcon', { icon: './assets/notification-icon.png' }],
    './tools/phone/withDataOnThisPhone',
    './tools/phone/withOwnSigning',
    ['expo-notifications', { color: green }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 120, backgroundColor: '#FFFFFF' },
    ],
    '@react-native-firebase/app',
    '@react-native-firebase/messaging',
    '@react-native-google-signin/google-signin',
    'expo-location',
    // With a wrong key the map is blank; with none the app would crash.
    ['react-native-maps', { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_KEY || 'sandbox' }],
    'expo-image-picker',
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-audio', { enableBackgroundPlayback: false }],
    'expo-speech-recognition',
  ],
};

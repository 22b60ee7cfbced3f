// The native side of the empty phone. A module that is not named here is there all the same, and
// answers `anything`. A package that cannot live with that gets one line: the value that it needs.
import nitro from 'react-native-nitro-modules/package.json';
import { anything, withConstants, withTheRest } from './anything';

export const WINDOW = { width: Number(process.env.PHONE_WIDTH || 390), height: 780, scale: 2.75 };
export const INSETS = { top: 24, right: 0, bottom: 0, left: 0 };

const screen = { ...WINDOW, fontScale: 1 };
const frame = { ...WINDOW, x: 0, y: 0 };

// By these the packages would take the app for one in development.
const absent = { EXDevLauncher: null, ExpoGo: null, ExpoUpdates: null, NativeUnimoduleProxy: null };

/** What `NativeModules` and `TurboModuleRegistry` find. */
export const nativeModules = {
  ...absent,
  DeviceInfo: withConstants({ Dimensions: { window: screen, screen } }),
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: null,
  NativeReactNativeFeatureFlagsCxx: withTheRest({}, () => () => undefined),
  // Every animation is at its end at once.
  PlatformConstants: withConstants({ Version: 35, isTesting: false, isDisableAnimations: true }),
  RNFBAppModule: withConstants({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    FIREBASE_RAW_JSON: '{}',
  }),
  // Firebase copies a module's methods, and finds only those that are written out.
  RNFBMessagingModule: withConstants({ getInitialNotification: async () => null }),
  RNCNetInfo: withConstants({
    getCurrentState: async () => ({ isConnected: true, isInternetReachable: true }),
  }),
  RNCSafeAreaContext: withConstants({ initialWindowMetrics: { insets: INSETS, frame } }),
  SourceCode: withConstants({ scriptURL: 'assets://index.android.bundle' }),
};

/** What Expo's `requireNativeModule` finds. */
export const expoModules = {
  ...absent,
  ExponentConstants: { manifest: '{}' },
  ExpoInAppUpdates: withTheRest({ checkForUpdate: async () => ({ updateAvailable: false }) }),
};

/** What a package's native half puts on the global object. */
export const nativeGlobals = {
  __reanimatedModuleProxy: anything(),
  __workletsModuleProxy: anything(),
  NitroModulesProxy: withTheRest({ version: nitro.version }),
};

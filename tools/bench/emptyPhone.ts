// `emptyPhone.ts BUNDLE` starts the Android bundle on just enough of a phone, and prints how many
// modules have run when the first screen is drawn. When a new native package stops the start, give
// it here the one value that it cannot do without.
import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import nitro from 'react-native-nitro-modules/package.json';

/** Stands for any native thing: it has every property, can be called, and resolves to nothing. */
const anything = (): object =>
  new Proxy(function () {}, {
    get(own, key) {
      if (Object.hasOwn(own, key)) return Reflect.get(own, key);
      if (key === 'then') return (done?: () => unknown) => Promise.resolve().then(done);
      if (key === Symbol.hasInstance) return () => false;
      if (key === Symbol.toPrimitive) return () => '';
      if (key === Symbol.iterator) return () => [].values();
      return String(key).startsWith('__') ? undefined : anything(); // no mark of any package
    },
    apply: anything,
    construct: anything,
  });

const withTheRest = (known: object, rest: () => unknown = anything) =>
  new Proxy(known, { get: (_, key) => (key in known ? Reflect.get(known, key) : rest()) });

const withConstants = (constants: object) =>
  withTheRest({ ...constants, getConstants: () => withTheRest(constants) });

const screen = { x: 0, y: 0, width: 390, height: 780, scale: 1, fontScale: 1 };
const insets = { top: 24, right: 0, bottom: 0, left: 0 };

// By these the packages would take the app for one in development.
const absent = { EXDevLauncher: null, ExpoGo: null, ExpoUpdates: null, NativeUnimoduleProxy: null };

const nativeModules = withTheRest({
  ...absent,
  DeviceInfo: withConstants({ Dimensions: { window: screen, screen } }),
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: null,
  NativeReactNativeFeatureFlagsCxx: withTheRest({}, () => () => undefined),
  PlatformConstants: withConstants({ Version: 35, isTesting: false }),
  RNFBAppModule: withConstants({
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    FIREBASE_RAW_JSON: '{}',
  }),
  // Firebase copies a module's methods, and finds only those that are written out.
  RNFBMessagingModule: withConstants({ getInitialNotification: async () => null }),
  RNCSafeAreaContext: withConstants({ initialWindowMetrics: { insets, frame: screen } }),
  SourceCode: withConstants({ scriptURL: 'assets://index.android.bundle' }),
});

const expoModules = withTheRest({ ...absent, ExponentConstants: { manifest: '{}' } });

let modulesRun = 0;

function createNode(_tag: number, view: string) {
  if (view !== 'RNSScreen') return {};
  console.log(modulesRun);
  process.exit(0);
}

type Factory = (...given: unknown[]) => void;
type Define = (factory: Factory, ...rest: unknown[]) => void;

let define: Define;
const defineCounted: Define = (factory, ...rest) =>
  define(
    (...given) => {
      modulesRun += 1;
      factory(...given);
    },
    ...rest,
  );

const phone = vm.createContext({
  get __d() {
    return defineCounted;
  },
  set __d(ofTheBundle) {
    define = ofTheBundle;
  },
  HermesInternal: { hasPromise: () => true },
  RN$Bridgeless: true,
  RN$registerCallableModule: anything(),
  // A start that went wrong has run fewer modules: it must not pass for a light one.
  RN$handleException(error: Error) {
    console.error(error.stack);
    process.exit(1);
  },
  nativeModuleProxy: nativeModules,
  nativeFabricUIManager: withTheRest({ createNode }),
  __nativeComponentRegistry__hasComponent: () => true,
  __reanimatedModuleProxy: anything(),
  __workletsModuleProxy: anything(),
  expo: withTheRest({ modules: expoModules }),
  NitroModulesProxy: withTheRest({ version: nitro.version }),
  console: withTheRest({ reportErrorsAsExceptions: false }),
  requestAnimationFrame: setImmediate,
  cancelAnimationFrame: clearImmediate,
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  TextEncoder,
  atob,
  btoa,
});

// The app's questions to the phone get senseless answers; what it makes of them is not measured.
process.on('unhandledRejection', () => {});

const [, , bundle = ''] = process.argv;
vm.runInContext(readFileSync(bundle, 'utf8'), phone, bundle);
phone.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

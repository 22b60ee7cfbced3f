// Just enough of a phone to run the Android bundle: the language, timers and what Android's side of
// React Native provides. Nothing of a browser's or of Node's is in reach.
import { format } from 'node:util';
import vm from 'node:vm';
import { anything, withTheRest } from './anything';
import { expoModules, nativeGlobals, nativeModules } from './natives';
import { networking } from './network';

/** A native view that the app has asked for. `owner` is React's side of it, where events go. */
export type View = { kind: string; props: Record<string, unknown>; owner: unknown };

type Watchers = {
  /** An error that nobody caught, a screen that threw, or a `console.error`. */
  onFault: (fault: unknown) => void;
  onView?: (view: View) => void;
};

type Factory = (...given: unknown[]) => void;
type Define = (factory: Factory, id: number, ...rest: unknown[]) => void;

export function emptyPhone({ onFault, onView }: Watchers) {
  let modulesRun = 0;
  let define: Define;
  const moduleIds: number[] = [];
  const defineCounted: Define = (factory, id, ...rest) => {
    moduleIds.push(id);
    define(
      (...given) => {
        modulesRun += 1;
        factory(...given);
      },
      id,
      ...rest,
    );
  };

  const madeUp = new Map<string, string>();
  const madeUpIn = (table: string) => (name: string) => {
    madeUp.set(name, table);
    return anything();
  };

  let dispatch: (owner: unknown, event: string, facts: object) => void;
  const fabric = withTheRest({
    registerEventHandler: (handler: typeof dispatch) => (dispatch = handler),
    createNode(_tag: number, kind: string, _root: number, props: View['props'], owner: unknown) {
      onView?.({ kind, props: props ?? {}, owner });
      return {};
    },
  });
  const Networking = networking((...event) => global.__rctDeviceEventEmitter.emit(...event));

  const global: vm.Context = vm.createContext({
    ...nativeGlobals,
    get __d() {
      return defineCounted;
    },
    set __d(ofTheBundle) {
      define = ofTheBundle;
    },
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: anything(),
    RN$handleException: onFault,
    RN$LegacyInterop_UIManager_getConstants: () => ({ genericDirectEventTypes: {} }),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {} }),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeModuleProxy: withTheRest({ ...nativeModules, Networking }, madeUpIn('nativeModules')),
    nativeFabricUIManager: fabric,
    __nativeComponentRegistry__hasComponent: () => true,
    expo: withTheRest({ modules: withTheRest(expoModules, madeUpIn('expoModules')) }),
    console: withTheRest({
      reportErrorsAsExceptions: false,
      error: (...parts: unknown[]) => onFault(format(...parts)),
    }),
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

  return {
    start(script: string) {
      vm.runInContext(script, global, 'index.android.bundle');
      global.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
    },
    moduleIds,
    load: (moduleId: number): unknown => global.__r(moduleId),
    send: (view: View, event: string, facts: object = {}) => dispatch(view.owner, event, facts),
    modulesRun: () => modulesRun,
    /** The native modules that were asked for and are not written out, each with its table. */
    madeUp,
  };
}

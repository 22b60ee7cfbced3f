// Just enough of a phone to run the Android bundle: the language, timers and what Android's side of
// React Native provides. Nothing of a browser's or of Node's is in reach.
import { setTimeout as pause } from 'node:timers/promises';
import { format } from 'node:util';
import vm from 'node:vm';
import { anything, withTheRest } from './anything';
import type { LayOut } from './layout';
import { expoModules, nativeGlobals, nativeModules } from './natives';
import { networking } from './network';
import { shadowTree } from './shadowTree';
import type { View } from './view';
import { dateAhead, waits } from './waits';

type Options = {
  /** An error that nobody caught, a screen that threw, or a `console.error`. */
  onFault: (fault: unknown) => void;
  onView?: (kind: string) => void;
  /** Gives each view its place; without it nothing has any. */
  layOut?: LayOut;
  /** How far the phone's clock is ahead of this machine's. */
  aheadMs?: number;
};

type Factory = (...given: unknown[]) => void;
type Define = (factory: Factory, id: number, ...rest: unknown[]) => void;

export function emptyPhone({ onFault, onView, layOut = () => {}, aheadMs = 0 }: Options) {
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

  type Tell = (owner: unknown, event: string, facts: object) => void;
  let tell: Tell;
  const screen = shadowTree(layOut, (...event) => tell(...event));
  const fabric = withTheRest({
    ...screen.fabric,
    registerEventHandler: (handler: Tell) => (tell = handler),
    createNode(...given: Parameters<typeof screen.fabric.createNode>) {
      onView?.(given[1]);
      return screen.fabric.createNode(...given);
    },
  });
  const network = networking((...event) => global.__rctDeviceEventEmitter.emit(...event));
  const { timers, underWay: waiting } = waits();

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
    nativeModuleProxy: withTheRest(
      { ...nativeModules, Networking: network.module },
      madeUpIn('nativeModules'),
    ),
    nativeFabricUIManager: fabric,
    __nativeComponentRegistry__hasComponent: () => true,
    expo: withTheRest({ modules: withTheRest(expoModules, madeUpIn('expoModules')) }),
    console: withTheRest({
      reportErrorsAsExceptions: false,
      error: (...parts: unknown[]) => onFault(format(...parts)),
    }),
    ...timers,
    Date: dateAhead(aheadMs),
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
    send: (view: View, event: string, facts: object = {}) => tell(view.owner, event, facts),
    /** All that it shows, each view in its place. */
    screen: screen.tree,
    onlyAsk: network.onlyAsk,
    /**
     * Waits until every answer has come and been drawn. Some screens never stand still: these are given
     * up, but not while an answer is out, as a busy machine can be slow with it.
     */
    async settled(patience = 5000) {
      let last = -1;
      for (let end = Date.now() + patience; Date.now() < end; await pause(1)) {
        if (network.underWay() > 0) end = Date.now() + patience;
        else if (waiting() === 0 && screen.drawn() === last) return;
        last = screen.drawn();
      }
    },
    modulesRun: () => modulesRun,
    /** The native modules that were asked for and are not written out, each with its table. */
    madeUp,
  };
}

import assert from 'node:assert/strict';
import { PASSWORD } from '../../server/world/cast';
import type { emptyPhone } from './phone';
import type { sourcesOf } from './bundle';
import { isTab, seenIn, spokenName, wordsOf, type View } from './view';

export type To = { name: string; params?: object };

type Phone = ReturnType<typeof emptyPhone>;
type Action = { type: string; payload?: Partial<To> };
type State = { routeNames?: string[]; routes: { name: string; state?: State }[] };
type Inner = { screen: string; params?: Inner };
type Navigator = {
  getRootState: () => State;
  resetRoot: (state: object) => void;
  addListener: (
    event: '__unsafe_action__',
    tell: (event: { data: { action: Action } }) => void,
  ) => void;
};
type Modules = {
  'node_modules/mobx-state-tree/dist/mobx-state-tree.module.js': {
    getSnapshot: (store: object) => object;
    applySnapshot: (store: object, snapshot: object) => void;
  };
  'src/app/routes.ts': { routes: object };
  'src/store/RootStore.ts': { rootStore: object };
  'src/session/NavigationService.ts': {
    NavigationService: { setTopLevelNavigator: (navigator: Navigator | null) => void };
  };
};

/** The page under the screen on view. It asks the servers nothing, and stays the same one. */
const BELOW = { name: 'SearchHeader', key: 'below' };

/** Whatever comes after these is one more row of a long list. */
const MANY = 30;

/** Somebody who uses the app. The phone has started it. */
export function person(phone: Phone, sources: ReturnType<typeof sourcesOf>) {
  const load = <File extends keyof Modules>(file: File) =>
    phone.load(phone.moduleIds[sources.modules.indexOf(file)]!) as Modules[File];

  let navigator: Navigator;
  const asked: To[] = [];
  const { NavigationService } = load('src/session/NavigationService.ts');
  const hold = NavigationService.setTopLevelNavigator;
  NavigationService.setTopLevelNavigator = (given) => {
    hold(given);
    if (!given) return;
    navigator = given;
    given.addListener('__unsafe_action__', ({ data: { action } }) => {
      const { name, params } = action.payload ?? {};
      if (name !== undefined && action.type === 'NAVIGATE') asked.push({ name, params });
    });
  };

  const { rootStore } = load('src/store/RootStore.ts');
  const { getSnapshot, applySnapshot } = load(
    'node_modules/mobx-state-tree/dist/mobx-state-tree.module.js',
  );

  const see = () => seenIn(phone.screen());

  async function find(key: string, value: string) {
    await phone.settled();
    const view = see().find(({ props }) => props[key] === value);
    if (view) return view;
    throw new Error(`"${value}" is not on the screen: ${wordsOf(phone.screen())}`);
  }

  /** The shell that the app has opened for them. */
  const home = () => ({ name: navigator.getRootState().routes[0]!.name });

  return {
    see,

    async signIn(login: string) {
      for (const [field, text] of Object.entries({ 'Enter ID': login, Password: PASSWORD })) {
        phone.send(await find('placeholder', field), 'topChange', { text, eventCount: 1 });
      }
      phone.send(await find('accessibilityLabel', 'LOG IN'), 'topClick');
      await phone.settled();
      assert.notEqual(home().name, 'Login', `${login} did not get in.`);
    },

    home,

    routes: () => Object.keys(load('src/app/routes.ts').routes),

    async open({ name, params }: To) {
      navigator.resetRoot({ index: 1, routes: [BELOW, { name, params: afresh(params) }] });
      await phone.settled();
    },

    async press(view: View) {
      phone.send(view, 'topClick');
      await phone.settled();
    },

    /**
     * Tries all that can be pressed, on each tab, and answers the screens that it leads to. None of them
     * opens, and nothing changes on a server; but the screen on view is of no more use.
     */
    async waysOn() {
      const state = navigator.getRootState();
      const stored = getSnapshot(rootStore); // a press may choose another business unit
      const tried = new Set<number>();
      asked.length = 0;

      function tryOut(view: View) {
        tried.add(view.tag);
        phone.send(view, 'topClick');
        if (navigator.getRootState() !== state) navigator.resetRoot(state);
      }
      const isNew = (view: View) =>
        view.props.onClick && !tried.has(view.tag) && !/log ?out/i.test(spokenName(view));

      phone.onlyAsk(true);
      const tabs = see().filter(isTab);
      for (const tab of [...tabs, undefined]) {
        see().filter(isNew).slice(0, MANY).forEach(tryOut);
        if (tab) tryOut(tab);
        await phone.settled();
      }
      see().filter(isNew).slice(0, MANY).forEach(tryOut);
      await phone.settled();
      phone.onlyAsk(false);
      applySnapshot(rootStore, stored);
      const { name, state: inside } = state.routes.at(-1)!;
      const inner = inside ? innerScreens(inside) : [];
      return [...inner.map((params) => ({ name, params })), ...asked];
    },
  };
}

/** A copy: the same parameters lead a drawer or a tab bar to a screen only once. */
const afresh = (given?: object): object | undefined =>
  given &&
  Object.fromEntries(
    Object.entries(given).map(([key, value]) => [key, key === 'params' ? afresh(value) : value]),
  );

/** The parameters that open each screen of the drawers and tabs in here. */
const innerScreens = ({ routeNames = [], routes }: State): Inner[] => [
  ...routeNames.map((screen) => ({ screen })),
  ...routes.flatMap(({ name, state }) =>
    state ? innerScreens(state).map((params) => ({ screen: name, params })) : [],
  ),
];

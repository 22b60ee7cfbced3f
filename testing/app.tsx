import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import axios from 'axios';
import { App } from '@/app/App';
import type { To } from '@/patterns/screens';
import { clock } from '@/platform/clock';
import { shellRoute } from '@/session/edition';
import { NavigationService } from '@/session/NavigationService';
import { pushSettled } from '@/session/push/registration';
import { clearAllStorage } from '@/session/signOut';
import { rootStore } from '@/store/RootStore';
import { toasts } from '@/ui/toast';
import { resetHub } from './hub';
import { resetPhone } from './phone';
import { sandbox } from './sandbox';
import { resetSound } from './sound';
import { type } from './typing';

export { leaveField, paste, retype, type } from './typing';

type Start = {
  /** The login of one of the sandbox's cast. */
  as: string;
  /** The screen to open; without it, the user's shell. */
  at?: To;
  /** Runs between the sign-in and the first drawing. */
  before?: () => void;
};

/**
 * The real app against this file's sandbox, signed in. `at` lies over a page that asks nothing, so
 * that it can go back, and all that the sandbox receives is its own.
 */
export async function openApp({ as, at, before }: Start) {
  rootStore.userInfoSave(sandbox.userRecord(as));
  before?.();
  const routes = at
    ? [{ name: BELOW }, { name: at[0], params: at[1] }]
    : [{ name: shellRoute(rootStore.user) ?? 'Login' }];
  render(<App initialState={{ routes }} />);
  await act(async () => {});
}

// Until another one or the end of the test.
toasts.last = 600_000;

/** The sign-in screen, with nobody signed in. */
export const openLogin = () => render(<App initialState={{ routes: [{ name: 'Login' }] }} />);

/** The page under the screen that a test opens. */
export const BELOW = 'SearchHeader';

/** The name of the screen on top of the stack. */
export const onView = () => NavigationService.openRoutes().at(-1);

/** Waits for a text. */
export const see = (text: string | RegExp) => screen.findByText(text);

/** Waits for a button, by its text or its spoken name, and presses it. */
export const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', { name }));

/** Picks from a drop-down; `search` is typed into its search box first. */
export async function choose(list: string, option: string | RegExp, search?: string) {
  fireEvent.press(await screen.findByRole('combobox', { name: list }));
  const choices = within(await screen.findByLabelText('Choices'));
  if (search) await type(choices.getByRole('searchbox'), search);
  const found = await choices.findByText(option);
  await act(async () => fireEvent.press(found));
}

let underWay = 0;
const request = axios.request.bind(axios);
axios.request = ((config) => {
  underWay += 1;
  return request(config).finally(() => (underWay -= 1));
}) as typeof request;

/** Waits until every request has its answer and that is drawn, also those that an answer sets off. */
export async function allAnswered() {
  do {
    await waitFor(() => expect(underWay).toBe(0), { interval: 5 });
    await act(async () => {});
  } while (underWay > 0);
}

afterEach(async () => {
  clearAllStorage();
  resetPhone();
  await pushSettled(); // or the sign-out's requests would reach the next test
  resetHub();
  resetSound();
  expect(sandbox.unanswered()).toEqual([]);
});

/** Starts the sandbox afresh at this time of the organisation's day, and stops the phone's clock there. */
export function setDay(at: string, story?: Parameters<typeof sandbox.reset>[0]) {
  sandbox.reset(story, { at });
  const moment = new Date(at).getTime();
  stoppedClock = [
    jest.spyOn(clock, 'now').mockImplementation(() => new Date(moment)),
    jest.spyOn(clock, 'serverNow').mockImplementation(() => new Date(moment + 6 * 3_600_000)),
  ];
}

let stoppedClock: jest.SpyInstance[] = [];
afterEach(() => stoppedClock.splice(0).forEach((spy) => spy.mockRestore()));

/** As `press`, by spoken name or text alone: looking by role takes seconds on a long screen. */
export async function tapOnly(name: string | RegExp) {
  const button = await waitFor(() => screen.queryByLabelText(name) ?? screen.getByText(name));
  await act(async () => fireEvent.press(button));
}

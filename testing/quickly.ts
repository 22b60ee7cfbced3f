import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { To } from '@/patterns/screens';
import { allAnswered, choose, openApp, retype, tapOnly } from './app';
import { sandbox } from './sandbox';

/** Opens a screen for somebody, and waits for all that it asks. */
export async function openScreen(as: string, ...at: To) {
  await openApp({ as, at });
  await allAnswered();
}

/** Presses, and waits for what that sets off. */
export async function tap(name: string | RegExp) {
  await tapOnly(name);
  await allAnswered();
}

/** Taps one after the other. */
export async function go(...names: (string | RegExp)[]) {
  for (const name of names) await tap(name);
}

/** Picks from a drop-down, and waits for what that sets off. */
export async function pick(...choice: Parameters<typeof choose>) {
  await choose(...choice);
  await allAnswered();
}

/** Picks a day or a time. */
export const pickDay = (label: string, day: string) =>
  act(async () => fireEvent(screen.getByLabelText(label), 'pick', day));

/** What a drop-down shows. */
export const chosenIn = (list: string) =>
  screen.getByRole('combobox', { name: list }).props['aria-valuetext'] as string;

/** What a field shows. */
export const valueOf = (label: string) => screen.getByLabelText(label).props.value as string;

/** The card of an item, a supplier or a place. */
export const card = (name: string) => within(screen.getByLabelText(name));

/** Types into a field of a card, in place of what stands there. */
export const retypeIn = (name: string, label: string, text: string) =>
  retype(card(name).getByLabelText(label), text);

export async function search(text: string) {
  await retype('Search text', text);
  await allAnswered();
}

/** The queries that went to a path, each with its fields in the order in which they were sent. */
export const queries = (path: string, table?: string) =>
  sandbox
    .received(path)
    .filter(({ query }) => table === undefined || query.TableName === table)
    .map(({ query }) => Object.entries(query).map((pair) => pair.join('=')))
    .map((pairs) => pairs.join('&'));

export const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

import type { person, To } from './person';
import { isTab, wordsOf, type View } from './view';

type Person = ReturnType<typeof person>;

const isOther = ({ props }: View) =>
  !(props.accessibilityState as { selected?: boolean } | undefined)?.selected;

/**
 * Opens all that somebody can press their way to from here, and then the `others` by their names. Where
 * a list opens a screen with a record, the first one will do. `look` is told what is on view.
 */
export async function walk(
  user: Person,
  from: To,
  others: readonly string[],
  look: (place: string) => Promise<void>,
) {
  const known = new Set(user.routes());
  const seen = new Set<string>();
  const ahead = [from, ...others.map((name): To => ({ name }))];
  for (let to = ahead.shift(); to; to = ahead.shift()) {
    const place = placeOf(to);
    // With a record there is more to see than without.
    if (seen.has(place) || seen.has(`${place} with a record`)) continue;
    seen.add(place);

    await user.open(to);
    await look(place);
    const tabs = user.see().filter(isTab).filter(isOther);
    for (const tab of tabs) {
      await user.press(tab);
      await look(`${place}, ${wordsOf(tab)}`);
    }
    if (tabs.length > 0) await user.open(to);
    const ways = (await user.waysOn()).filter(({ name }) => known.has(name));
    ahead.unshift(...ways);
  }
  return seen;
}

/** A record, or the screens of drawers and tabs down to the one meant. */
type Params = { screen?: string; params?: Params };

function placeOf({ name, params = {} }: To): string {
  const { screen, params: inner } = params as Params;
  if (screen) return `${name}, ${placeOf({ name: screen, params: inner })}`;
  return Object.keys(params).length > 0 ? `${name} with a record` : name;
}

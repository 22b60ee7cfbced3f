import { compareStructural } from 'mobx';
import { isRecord } from '@/network/answers';
import { isOvertaken } from './outOfReach';

/**
 * A fresh answer to an old question, in which whatever came back as it was is the very same object.
 * Ticks, unfolded rows and half-typed forms hang on that, and nothing is drawn anew for it.
 */
export function asItWas<T>(old: unknown, fresh: T): T {
  if (isSame(old, fresh)) return old as T;
  if (Array.isArray(old) && Array.isArray(fresh)) {
    const held = new Map(old.map((row: unknown) => [JSON.stringify(row), row]));
    return fresh.map((row: unknown) => {
      const text = JSON.stringify(row);
      const twin = held.get(text);
      held.delete(text); // rows that are alike stay two
      return isSame(twin, row) ? twin : row;
    }) as T;
  }
  if (isRecord(old) && isRecord(fresh)) {
    const parts = Object.entries(fresh).map(([name, part]) => [name, asItWas(old[name], part)]);
    return Object.fromEntries(parts) as T;
  }
  return fresh;
}

/** What has changed since it was asked for is out of reach, and only a new object brings it back. */
const isSame = (old: unknown, fresh: unknown) => compareStructural(old, fresh) && !isOvertaken(old);

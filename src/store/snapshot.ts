import { getSnapshot, onSnapshot } from 'mobx-state-tree';
import { clock } from '@/platform/clock';
import { onLeaving } from '@/platform/leaving';
import { mmkv } from '@/platform/secureStore';
import { isObject } from './models/fields';
import { mapNames, rootStore } from './RootStore';

const KEY = 'persistentStore';
const QUIET_TIME = 1500;

let callOffSave: (() => void) | undefined;

/** Brings the saved state back. What cannot be read at all is deleted, and the app starts without. */
export function restore(store = rootStore) {
  try {
    const text = mmkv.getString(KEY);
    if (!text) return;
    const saved: unknown = JSON.parse(text);
    if (!isObject(saved)) throw new TypeError('Not a record');
    const order = isObject(saved.order) ? saved.order : {};
    store.load(saved, (name) => inOrder(saved[name], order[name]));
  } catch (error) {
    warn('The saved state could not be read:', error);
    mmkv.remove(KEY);
  }
}

function inOrder(entries: unknown, order: unknown) {
  if (!isObject(entries)) return [];
  const ordered = Array.isArray(order) ? order.map(String) : [];
  return [...new Set([...ordered, ...Object.keys(entries)])].map((key) => entries[key]);
}

/** Writes the state at once, for a change that must not be lost, such as a renewed token. */
export function saveNow(store = rootStore) {
  dropPendingSave();
  // A record lists keys like "12" and "5" by their number, so the maps' order is kept beside them.
  const order = Object.fromEntries(mapNames.map((name) => [name, [...store[name].keys()]]));
  try {
    mmkv.set(KEY, JSON.stringify({ ...getSnapshot(store), order }));
  } catch (error) {
    warn('The state could not be saved:', error);
  }
}

export function dropPendingSave() {
  callOffSave?.();
  callOffSave = undefined;
}

/** Saves once a burst of changes is over, or sooner when the app is left. Answers how to stop. */
export function keepSaving(store = rootStore) {
  const flush = () => callOffSave && saveNow(store);
  const stops = [
    onSnapshot(store, () => {
      dropPendingSave();
      callOffSave = clock.later(QUIET_TIME, flush);
    }),
    onLeaving(flush),
  ];
  return () => {
    stops.forEach((stop) => stop());
    flush();
  };
}

/** Only the error's name: its message can quote the saved text, tokens and all. */
const warn = (what: string, error: unknown) =>
  console.warn(what, error instanceof Error ? error.name : '');

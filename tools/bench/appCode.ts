// The app's logic, run here as nearly as on a phone. Hermes does not come as a program for this
// machine; like it, the figures use an interpreter only. They compare runs, not devices.
import { setFlagsFromString } from 'node:v8';
import { repeat } from './figure';

// For the whole process: a function that was compiled once would stay so.
setFlagsFromString('--no-opt');
setFlagsFromString('--no-sparkplug');

const stored = new Map<string, string>();

const nativePackages = {
  'react-native': { Platform: { OS: 'android' } },
  'react-native-mmkv': {
    createMMKV: () => ({
      getString: (key: string) => stored.get(key),
      set: (key: string, text: string) => stored.set(key, text),
      remove: (key: string) => stored.delete(key),
    }),
  },
};

/** Loads a file of src, as a release would run it. */
export function appCode<Exports>(file: `@/${string}`): Exports {
  process.env.NODE_ENV = 'production';
  for (const [name, exports] of Object.entries(nativePackages)) {
    require.cache[require.resolve(name)] = { exports, loaded: true } as NodeJS.Module;
  }
  return require(file);
}

/** The bytes in the device store. */
export const storedBytes = () => Buffer.byteLength([...stored.values()].join(''));

/** The milliseconds that each of several runs takes. */
export const timed = (run: () => unknown) =>
  repeat(15, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });

/** Stands for any native thing: it has every property, can be called, and resolves to nothing. */
export const anything = (): object =>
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

export const withTheRest = (known: object, rest: (name: string) => unknown = anything) =>
  new Proxy(known, {
    get: (_, key) => (key in known ? Reflect.get(known, key) : rest(String(key))),
  });

export const withConstants = (constants: object) =>
  withTheRest({ ...constants, getConstants: () => withTheRest(constants) });

import { types, type IAnyType, type SnapshotOut } from 'mobx-state-tree';

// The tree throws at a value of the wrong type while developing, and takes it unchecked in a release.
// Records come from servers and from older versions of the app, so every type that is made here
// also knows how to make a value fit, and the tree is only ever given what `fit` answers.

type Fitter = (value: unknown) => unknown;

const fitters = new Map<IAnyType, Fitter>();

function fitted<Type extends IAnyType>(type: Type, fitter: Fitter) {
  fitters.set(type, fitter);
  return type;
}

/** A plain copy with exactly the model's fields: "7" becomes 7 where it must, nonsense is emptied. */
export const fit = <Type extends IAnyType>(type: Type, value: unknown) =>
  fitters.get(type)?.(value) as SnapshotOut<Type>;

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const toText = (value: unknown) =>
  typeof value === 'string' ? value : Number.isFinite(value) ? String(value) : undefined;

function toNumber(value: unknown) {
  const isWritten = typeof value === 'string' && value.trim() !== '';
  const read = isWritten || typeof value === 'boolean' ? Number(value) : value;
  return Number.isFinite(read) ? read : undefined;
}

function toFlag(value: unknown) {
  if (value === true || value === 1 || value === 'true') return true;
  return value === false || value === 0 || value === 'false' ? false : undefined;
}

export const text = fitted(types.maybeNull(types.string), (value) => toText(value) ?? null);
export const number = fitted(types.maybeNull(types.number), (value) => toNumber(value) ?? null);
export const flag = fitted(types.maybeNull(types.boolean), (value) => toFlag(value) ?? null);

export const textOrAbsent = fitted(types.maybe(types.string), toText);
export const numberOrAbsent = fitted(types.maybe(types.number), toNumber);

/** The key of a record in its map. */
export const identifier = fitted(types.identifier, toText);

export function model<Fields extends Record<string, IAnyType>>(name: string, fields: Fields) {
  const entries = Object.entries(fields);
  return fitted(types.model(name, fields), (value) => {
    const given = isObject(value) ? value : {};
    return Object.fromEntries(entries.map(([field, type]) => [field, fit(type, given[field])]));
  });
}

export const listOf = <Type extends IAnyType>(row: Type) =>
  fitted(types.array(row), (value) =>
    Array.isArray(value) ? value.filter(isObject).map((given) => fit(row, given)) : [],
  );

export const orNull = <Type extends IAnyType>(record: Type) =>
  fitted(types.maybeNull(record), (value) => (isObject(value) ? fit(record, value) : null));

/** A record that is always there, if need be with all its fields null. */
export const orEmpty = <Type extends IAnyType>(record: Type) =>
  fitted(types.optional(record, {}), (value) => fit(record, value));

// Whether a form has gathered rows that would be lost with it. What is merely typed does not count.

/** The lists among these fields, by their names. */
const listsOf = (fields: object) =>
  Object.entries(fields).filter((field): field is [string, unknown[]] => Array.isArray(field[1]));

/** A list holds a row that none of them began with, be it a new or a changed one. */
export function holdsNewRows(now: object, first: object) {
  const known = new Set(listsOf(first).flatMap(([, rows]) => rows));
  return listsOf(now).some(([, rows]) => rows.some((row) => !known.has(row)));
}

/** For the values of a form, which are copies: a list is longer than at first. */
export function hasGrown(now: object, first: object) {
  const lengths = new Map(listsOf(now).map(([name, rows]) => [name, rows.length]));
  return listsOf(first).some(([name, rows]) => (lengths.get(name) ?? 0) > rows.length);
}

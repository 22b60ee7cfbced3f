import { compareStructural } from 'mobx';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { asList } from '@/network/answers';
import { enter, idOf, write } from './under';

/**
 * Shows what has become of a record in its open form. What was typed or picked since it opened stays, but
 * for what hangs on a field that is another now: an instalment is reckoned anew, a choice has to be made
 * again. Both records are given by field, a row's by its path: `{ 'rows.0.name': … }`.
 */
export function showNews<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  before: { [Name in Path<Values>]?: unknown },
  now: { [Name in Path<Values>]?: unknown },
) {
  const names = Object.keys(now) as Path<Values>[];
  const untouched = names.filter((name) => isSame(form.getValues(name), before[name]));
  for (const name of untouched) if (!isSame(before[name], now[name])) enter(form, name, now[name]);
  // What hangs on another stands in the record, too.
  for (const name of untouched)
    if (!isSame(form.getValues(name), now[name])) write(form, name, now[name]);
}

/** A field that was drawn and left empty holds an empty text. A pick list may complete a stored choice. */
const isSame = (one: unknown, other: unknown) =>
  compareStructural(idOf(one) ?? '', idOf(other) ?? '');

/**
 * The same for the rows of a form: what was added, changed or removed since it opened stays so. Without a
 * `keyOf`, a row that has changed is another one.
 */
export function withNews<Row>(
  held: readonly Row[],
  before: readonly Row[],
  now: readonly Row[],
  keyOf: (row: Row) => unknown = (row) => JSON.stringify(row),
) {
  const byKey = (rows: readonly Row[]) => new Map(rows.map((row) => [keyOf(row), row]));
  const [inForm, known, stored] = [held, before, now].map(byKey);
  const isNew = (row: Row) => !known!.has(keyOf(row));
  return [
    ...now.flatMap((row) => {
      if (isNew(row)) return row;
      const own = inForm!.get(keyOf(row));
      if (own === undefined) return [];
      return compareStructural(own, known!.get(keyOf(row))) ? row : own;
    }),
    ...held.filter((row) => isNew(row) && !stored!.has(keyOf(row))),
  ];
}

/** All that a form gathers beside its fields: lists, and what else stands among them. */
export function rowsWithNews<Rows extends object>(
  held: Rows,
  before: Partial<Rows>,
  now: Partial<Rows>,
  keyOf?: (row: never) => unknown,
): Partial<Rows> {
  const merged = { ...now };
  for (const name of Object.keys(now) as (keyof Rows)[]) {
    const [own, old, stored] = [held[name], before[name], now[name]];
    if (Array.isArray(own))
      merged[name] = withNews(own, asList(old), asList(stored), keyOf as never) as never;
    else if (!isSame(own, old)) merged[name] = own;
  }
  return merged;
}

import { compareStructural } from 'mobx';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { enter } from './under';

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
  const untouched = names.filter((name) => compareStructural(form.getValues(name), before[name]));
  for (const name of untouched)
    if (!compareStructural(before[name], now[name])) enter(form, name, now[name]);
  // What hangs on another stands in the record, too.
  for (const name of untouched) form.setValue(name, now[name] as never);
}

import { compareStructural } from 'mobx';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';

/**
 * Shows what has become of a record in its open form. What was typed or picked since it opened stays. Both
 * are given by field, a row's by its path: `{ 'rows.0.name': … }`.
 */
export function showNews<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  before: { [Name in Path<Values>]?: unknown },
  now: { [Name in Path<Values>]?: unknown },
) {
  for (const name of Object.keys(now) as Path<Values>[]) {
    const isUntouched = compareStructural(form.getValues(name), before[name]);
    if (isUntouched && !compareStructural(before[name], now[name]))
      form.setValue(name, now[name] as never);
  }
}

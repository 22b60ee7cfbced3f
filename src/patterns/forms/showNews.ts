import { compareStructural } from 'mobx';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';

/** Shows what has become of a record in its open form. What was typed or picked since it opened stays. */
export function showNews<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  before: Values,
  now: Values,
) {
  const typed = form.getValues();
  for (const name of Object.keys(now) as Path<Values>[]) {
    const isUntouched = compareStructural(typed[name], before[name]);
    if (isUntouched && !compareStructural(before[name], now[name])) form.setValue(name, now[name]);
  }
}

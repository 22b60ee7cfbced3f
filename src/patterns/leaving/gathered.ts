import { compareStructural } from 'mobx';
import { get, type FieldValues, type Path, type UseFormReturn } from 'react-hook-form';
import { enteredIn, isEmpty } from '@/ui/fields/useField';

// Whether a form has gathered work that would be lost with it: a row, or several filled fields.

/** From this many on. Fewer are soon filled again, and a question for each would not be read any more. */
const MUCH = 4;

/** Whether many of these entries are filled, and not with what stood there at first. */
export const areMany = (entries: readonly (readonly [now: unknown, first: unknown])[]) =>
  entries.filter(([now, first]) => !isEmpty(now) && !compareStructural(now, first)).length >= MUCH;

/** What the form was opened with, or has filled in by itself, is nobody's work. */
export function holdsMuch<Values extends FieldValues>(form: UseFormReturn<Values>) {
  const first = form.formState.defaultValues;
  const names = [...enteredIn(form.control)];
  return areMany(names.map((name) => [form.getValues(name as Path<Values>), get(first, name)]));
}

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

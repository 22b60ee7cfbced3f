import { useEffect, useId } from 'react';
import type { Control, FieldValues, Path, SetValueConfig, UseFormReturn } from 'react-hook-form';
import type { DropDownOption } from '@/ui/fields/options';
import { isEmpty } from '@/ui/fields/useField';
import { dateFormater } from '@/ui/format/dates';
import { showToast } from '@/ui/toast';

// What was chosen under a choice belongs to it, and goes when another takes its place. Which choice hangs on
// which is said once, where a list says what it is asked for: `useOptions(…, { under: { plant } })`.

type Changes = Record<string, unknown>;

/** A field of the form, or rows that were picked for some of its choices. */
type Dependant = {
  /** The names of the fields above. */
  under: readonly string[];
  /** What else changes with the field. */
  sets?: (values: never) => Changes | void;
  /** Takes the rows away, and answers them. */
  drop?: () => readonly unknown[];
};

// A field that is not drawn at the moment still holds its choice, so none is ever struck off.
const forms = new WeakMap<object, Map<string, Dependant>>();

function dependantsOf(control: object) {
  const known = forms.get(control) ?? new Map<string, Dependant>();
  forms.set(control, known);
  return known;
}

export const sayRemoved = () =>
  showToast('The items of the earlier choice were removed.', 'warning');

export function useDependant(control: object, key: string, dependant: Dependant) {
  useEffect(() => void dependantsOf(control).set(key, dependant));
}

/**
 * Rows that were picked for these choices go with any of them, and the user is told. `drop` takes them
 * away, and answers them.
 */
export function useRowsUnder<Values extends FieldValues>(
  control: Control<Values>,
  under: readonly Path<Values>[],
  drop: () => readonly unknown[],
) {
  useDependant(control, useId(), { under, drop });
}

export const idOf = (choice: unknown) =>
  typeof choice === 'object' && choice !== null && 'value' in choice ? choice.value : choice;

/**
 * The same id, whatever it is called: a stored choice may lack its name. But two options of one list
 * can share an id, as January of this and of last year do.
 */
function isSame(before: unknown, entry: unknown, among: readonly DropDownOption[] = []) {
  if (before instanceof Date || entry instanceof Date)
    return dateFormater(before as Date) === dateFormater(entry as Date);
  if (idOf(before) !== idOf(entry)) return false;
  const { label } = (before ?? {}) as Partial<DropDownOption>;
  const isOther = ({ value, label: name }: DropDownOption) =>
    value === idOf(before) && name === label && name !== (entry as DropDownOption).label;
  return !among.some(isOther);
}

/** A missing value becomes null or an empty text: undefined would bring back what the field began with. */
export function write<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  name: Path<Values>,
  value: unknown,
  options?: SetValueConfig,
) {
  const nothing = typeof form.getValues(name) === 'string' ? '' : null;
  form.setValue(name, (value ?? nothing) as never, options);
}

/**
 * Writes an entry with all that changes with it. Another choice takes away what was chosen under the
 * one before, on every level; the same one again empties nothing. `among` are the options on offer.
 */
export function enter<Values extends FieldValues>(
  form: UseFormReturn<Values>,
  name: Path<Values>,
  entry: unknown,
  among?: readonly DropDownOption[],
) {
  const dependants = [...dependantsOf(form.control)];
  const changes: Changes = {};
  let hasDropped = false;

  function change(field: string, value: unknown) {
    changes[field] = value;
    const before: unknown = form.getValues(field as Path<Values>);
    if (isEmpty(before) || isSame(before, value, among)) return;
    for (const [key, { under, drop }] of dependants) {
      if (key in changes || !under.includes(field)) continue;
      if (drop) hasDropped = drop().length > 0 || hasDropped;
      else changeWith(key, null);
    }
  }

  function changeWith(field: string, value: unknown) {
    change(field, value);
    const { sets } = dependantsOf(form.control).get(field) ?? {};
    const others = sets?.({ ...form.getValues(), ...changes } as never) ?? {};
    const isAgain = isSame(form.getValues(field as Path<Values>), value, among);
    for (const [other, itsValue] of Object.entries(others))
      if (!isAgain || !isEmpty(itsValue)) change(other, itsValue);
  }

  changeWith(name, entry);
  const options = { shouldValidate: form.formState.isSubmitted, shouldDirty: true };
  for (const [field, value] of Object.entries(changes))
    write(form, field as Path<Values>, value, options);
  if (hasDropped) sayRemoved();
}

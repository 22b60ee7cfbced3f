import { useController } from 'react-hook-form';
import type { Control, FieldValues, Path, PathValue } from 'react-hook-form';
import type { UseControllerProps, UseFormSetValue } from 'react-hook-form';
import { useSpot } from './Spot';

/** How every field is tied to its form. The value lives in the form, never in the field. */
export type FieldProps<Form extends FieldValues, Entry> = {
  name: Path<Form>;
  control: Control<Form>;
  rules?: UseControllerProps<Form>['rules'];
  /** Gets each entry in place of the form, and writes there whatever it accepts. */
  onChange?: (entry: Entry) => void;
  /** The form's setter, which checks nothing. Without it the field writes through `control`. */
  setValue?: UseFormSetValue<Form>;
  label?: string;
};

const entered = new WeakMap<object, Set<string>>();

/** The names of the fields in which the user has entered something, be it typed or picked, or taken back. */
export function enteredIn(control: object) {
  const names = entered.get(control) ?? new Set();
  entered.set(control, names);
  return names;
}

/** Nothing was entered, or it was taken out again. */
export const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

export function useField<Form extends FieldValues, Entry>(props: FieldProps<Form, Entry>) {
  const { name, control, rules, onChange, setValue } = props;
  const { field, fieldState } = useController({ name, control, rules });
  const value: unknown = field.value;

  const isScrolledTo = useSpot({ control, name }, field.ref);

  function write(entry: Entry) {
    enteredIn(control).add(name);
    if (onChange) onChange(entry);
    else if (setValue) setValue(name, entry as PathValue<Form, Path<Form>>);
    else field.onChange(entry);
  }

  return {
    value,
    write,
    onBlur: field.onBlur,
    /** Lets the form put the cursor into the first field that fails. */
    focusHandle: isScrolledTo ? undefined : field.ref,
    message: fieldState.error?.message,
    isInvalid: fieldState.invalid,
    /** Ends with the first entry, even before the form checks again. */
    isMissing: isEmpty(value) && fieldState.invalid,
  };
}

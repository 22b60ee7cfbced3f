import type { FieldValues } from 'react-hook-form';
import { showToast } from '../toast';
import { CustomInputNew, type InputProps } from './CustomInputNew';
import { useField } from './useField';

export type Refusal = {
  /** What becomes of the text that stood in the field; or the edit is `entered`, and only warned of. */
  field: 'kept' | 'emptied' | 'entered';
  /** Without it the edit is refused in silence. */
  say?: string;
  tone?: 'error' | 'warning';
};

/** Judges the whole text after an edit. "", "-" and "." come by on the way to a number. */
export type Guard = (text: string) => Refusal | undefined;

type Props<Form extends FieldValues> = InputProps<Form> & { refuse: Guard | undefined };

/**
 * A text field that refuses an edit while it is typed. The form, or `onChange`, gets only what the
 * field is to hold. A value that the screen sets itself is not judged.
 */
export function GuardedInput<Form extends FieldValues>({ refuse, ...input }: Props<Form>) {
  const { write } = useField(input);

  function enter(text: string) {
    const refusal = refuse?.(text);
    if (!refusal) return write(text);
    if (refusal.field === 'emptied') write('');
    if (refusal.field === 'entered') write(text);
    showToast(refusal.say, refusal.tone ?? 'error');
  }

  return <CustomInputNew {...input} onChange={enter} />;
}

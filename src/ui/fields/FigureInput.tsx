import type { FieldValues } from 'react-hook-form';
import type { InputProps } from './CustomInputNew';
import { figuresOnly } from './figures';
import { GuardedInput, type Guard } from './GuardedInput';

type Props<Form extends FieldValues> = InputProps<Form> & {
  /** In place of `figuresOnly`, which the guards made in `figures` include. */
  refuse?: Guard;
};

/** A field for a number: it lets in only what can still become one. */
export const FigureInput = <Form extends FieldValues>({
  refuse = figuresOnly,
  ...input
}: Props<Form>) => <GuardedInput keyboardType="numeric" {...input} refuse={refuse} />;

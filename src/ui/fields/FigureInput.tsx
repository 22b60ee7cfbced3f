import type { FieldValues } from 'react-hook-form';
import { CustomInputNew, type InputProps } from './CustomInputNew';

/** A field for a number. */
export const FigureInput = <Form extends FieldValues>(props: InputProps<Form>) => (
  <CustomInputNew keyboardType="numeric" {...props} />
);

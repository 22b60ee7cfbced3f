import type { ReactElement } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CustomDatePickerNew } from '@/ui/fields/CustomDatePickerNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { CustomTimePickerNew } from '@/ui/fields/CustomTimePickerNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import type { Guard } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { PasswordInput } from '@/ui/fields/PasswordInput';
import { Spot } from '@/ui/fields/Spot';
import type { DateInput } from '@/ui/format/dates';
import { enter, idOf, useDependant } from './under';
import type { Choices } from './useOptions';

type Figure = { refuse?: Guard; proposed?: string };

type Sort<Values extends FieldValues> =
  | { as: 'text' }
  /** A text that grows with what is typed. */
  | { as: 'lines' }
  /** Stays text until it is sent: else "12." could never become 12.5. */
  | ({ as: 'number' } & Figure)
  /** The same with a keypad that has no decimal point. */
  | ({ as: 'wholeNumber' } & Figure)
  /** Digits that are no number: "101,102" are two of them. */
  | { as: 'code' }
  | { as: 'phone' }
  | { as: 'email' }
  | { as: 'password' }
  | { as: 'choice'; options: readonly DropDownOption[] | undefined; from?: never }
  /** A list that `useOptions` loads. */
  | { as: 'choice'; from: Choices<DropDownOption, Path<Values>>; options?: never }
  | { as: 'date'; earliest?: DateInput; latest?: DateInput }
  | { as: 'time' };

type Input<Values extends FieldValues> = Sort<Values> & {
  name: Path<Values>;
  label?: string;
  placeholder?: string;
  /** An empty one gets a red line, and no words. */
  required?: boolean;
  /** A star beside the label. It checks nothing. */
  isImportant?: boolean;
  /**
   * For a choice that the screen itself asks for: another can be picked, but none cannot. So it is
   * with one that is `required`, or has an `onAgain`.
   */
  staysChosen?: boolean;
  locked?: boolean;
  /** Of two side by side, how much wider than the other this one is. */
  grow?: number;
  /** Of two side by side, what its placeholder needs on a narrow phone. */
  minWidth?: number;
  /**
   * What an entry changes in the form, beside whatever else it sets off. It is given the values with
   * the entry among them. What stands `under` a choice is emptied without it, and the same entry
   * again empties nothing.
   */
  sets?: (values: Values) => Partial<Values> | void;
  /** Runs when what was chosen is picked again: the records that it asks for may have failed to come. */
  onAgain?: () => void;
};

/**
 * One line of a form: an input, two side by side, or anything that the screen draws itself. `false`
 * leaves the line out; what was typed there stays in the form, and is not required meanwhile.
 */
export type Field<Values extends FieldValues> =
  | Input<Values>
  | [Input<Values>, Input<Values>]
  | ReactElement
  | false;

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  fields: readonly Field<Values>[];
};

export function Fields<Values extends FieldValues>({ form, fields }: Props<Values>) {
  const draw = (input: Input<Values>, _at: number, line: readonly Input<Values>[]) => (
    <View key={input.name} style={shareOf(input, line)}>
      <FormInput form={form} input={input} />
    </View>
  );
  return (
    <View style={styles.lines}>
      {fields.map((field, at) => {
        if (field === false) return null;
        if ('props' in field) return <Spot key={at}>{field}</Spot>;
        return (
          <Spot key={at} style={styles.line}>
            {(Array.isArray(field) ? field : [field]).map(draw)}
          </Spot>
        );
      })}
    </View>
  );
}

/** They shrink from the whole line: growing from nothing, a phone would add the room to `minWidth`. */
function shareOf<Values extends FieldValues>(input: Input<Values>, line: readonly Input<Values>[]) {
  const whole = line.reduce((sum, { grow = 1 }) => sum + grow, 0);
  const flexBasis = `${(100 * (input.grow ?? 1)) / whole}%` as const;
  return { flexBasis, flexShrink: 1, minWidth: input.minWidth };
}

type InputProps<Values extends FieldValues> = { form: UseFormReturn<Values>; input: Input<Values> };

function FormInput<Values extends FieldValues>({ form, input }: InputProps<Values>): ReactElement {
  const { name, label, placeholder, required = false, isImportant, locked, sets, onAgain } = input;
  const canBeEmpty = !required && !input.staysChosen && !onAgain;
  const from = input.as === 'choice' ? input.from : undefined;
  const options = input.as === 'choice' ? (input.options ?? from?.data) : undefined;
  useDependant(form.control, name, { under: from?.under ?? [], sets });

  function onPick(entry: unknown) {
    if (idOf(entry) === idOf(form.getValues(name))) onAgain?.();
    enter(form, name, entry, options);
  }

  const isPicked = input.as === 'choice' || input.as === 'date';
  const onChange = isPicked || sets ? onPick : undefined;
  const bound = { name, label, control: form.control, rules: { required }, onChange };
  const typed = { ...bound, placeholder, isImportant, disabled: locked };
  const picked = { ...bound, placholder: placeholder, isImportant, isDisable: locked };
  switch (input.as) {
    case 'text':
      return <CustomInputNew {...typed} />;
    case 'lines':
      return <CustomInputNew {...typed} multiline />;
    case 'number':
    case 'wholeNumber':
      return (
        <FigureInput
          {...typed}
          keyboardType="number-pad"
          inputMode={input.as === 'number' ? undefined : 'numeric'}
          refuse={input.refuse}
          proposed={input.proposed}
        />
      );
    case 'code':
      return <CustomInputNew {...typed} inputMode="numeric" />;
    case 'phone':
      return <CustomInputNew {...typed} keyboardType="phone-pad" />;
    case 'email':
      return <CustomInputNew {...typed} keyboardType="email-address" autoCapitalize="none" />;
    case 'password':
      return <PasswordInput {...typed} />;
    case 'choice':
      return (
        <CustomDropDownNew
          {...picked}
          {...from}
          data={options}
          onEmpty={canBeEmpty ? () => onPick(null) : undefined}
        />
      );
    case 'date':
      return (
        <CustomDatePickerNew {...picked} minimumDate={input.earliest} maximumDate={input.latest} />
      );
    case 'time':
      return <CustomTimePickerNew {...bound} />;
  }
}

const styles = StyleSheet.create({
  lines: { gap: 20 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 }, // also beside a label of two lines
});

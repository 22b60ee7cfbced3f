import type { ReactNode } from 'react';
import { useWatch } from 'react-hook-form';
import type { FieldValues, Path, PathValue, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { TextLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import type { Guard } from '@/ui/fields/figures';
import { enteredIn } from '@/ui/fields/useField';
import { IconButton } from '@/ui/IconButton';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS } from '@/ui/theme';

// What stands on the card of a line that is being entered, whatever the document.

/** What is known of a line, on a grey band. */
export const LineFacts = ({ label, text }: { label: string; text: string }) => (
  <View style={styles.facts}>
    <CustomTextNew text={label} subTxt />
    <CustomTextNew text={text} txtStyle={styles.fact} />
  </View>
);

type QuantityProps<Typed extends FieldValues> = {
  form: UseFormReturn<Typed>;
  name: Path<Typed>;
  label: string;
  refuse?: Guard;
  isRequired?: boolean;
  /** What "Make All" writes. Without it there is neither that link nor the reset. */
  all?: string;
  /** Further buttons at the right. */
  children?: ReactNode;
};

/** A line's quantity, capped as it is typed. */
export function QuantityInput<Typed extends FieldValues>(props: QuantityProps<Typed>) {
  const { form, name, label, refuse, isRequired, all, children } = props;
  const text: unknown = useWatch({ control: form.control, name });
  function write(to: string) {
    enteredIn(form.control).add(name);
    form.setValue(name, to as PathValue<Typed, Path<Typed>>);
  }
  return (
    <View style={styles.quantity}>
      <FigureInput
        name={name}
        label={label}
        refuse={refuse}
        proposed={all}
        rules={{ required: isRequired }}
        control={form.control}
        inputMainStyle={styles.wide}
      />
      {all !== undefined && (
        <View style={styles.all}>
          {text === all ? (
            <IconButton name="restart-alt" label="Reset" onPress={shielded(() => write('0'))} />
          ) : (
            <TextLink text="Make All" onPress={shielded(() => write(all))} />
          )}
        </View>
      )}
      {children}
    </View>
  );
}

/** "Make All" and "Reset" take each other's place: a double press would undo itself. */
const shielded = (press: () => void) => () => {
  raiseShields();
  press();
};

const styles = StyleSheet.create({
  // On a narrow phone what stands at the right takes a line of its own.
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLORS.newGray,
  },
  fact: {
    flexGrow: 1,
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '500',
    textAlign: 'right',
  },
  wide: { flex: 1 },
  quantity: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  // As wide for the link as for the icon, so that the field does not jump under the thumb.
  all: { minWidth: 76, height: 44, alignItems: 'center', justifyContent: 'center' },
});

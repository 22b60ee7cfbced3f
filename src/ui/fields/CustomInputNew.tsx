import { useState, type ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { processColor, StyleSheet, TextInput, View } from 'react-native';
import type { ColorValue, StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { COLORS, SIZES } from '../theme';
import { FieldLabel, FieldMessage, fieldStyles } from './fieldParts';
import { asFigures, latinDigits } from './figures';
import { useField, type FieldProps } from './useField';

type Typing = Pick<
  TextInputProps,
  | 'aria-label'
  | 'placeholder'
  | 'secureTextEntry'
  | 'multiline'
  | 'keyboardType'
  | 'inputMode'
  | 'selectionColor'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'autoFocus'
  | 'maxLength'
  | 'returnKeyType'
  | 'onSubmitEditing'
>;

export type InputProps<Form extends FieldValues> = FieldProps<Form, string> &
  Typing & {
    /** Marks the field as required. The check itself is in `rules`. */
    isImportant?: boolean;
    disabled?: boolean;
    leftIcon?: () => ReactNode;
    rightIcon?: () => ReactNode;
    inputMainStyle?: StyleProp<ViewStyle>;
    labelStyle?: StyleProp<TextStyle>;
    textInputStyle?: StyleProp<TextStyle>;
  };

/** A text field of a form. It is found by its label, or else by its placeholder. */
export function CustomInputNew<Form extends FieldValues>({
  name,
  control,
  rules,
  onChange,
  setValue,
  label,
  isImportant,
  disabled,
  leftIcon,
  rightIcon,
  inputMainStyle,
  labelStyle,
  textInputStyle,
  keyboardType = 'default',
  selectionColor = 'black',
  ...typing
}: InputProps<Form>) {
  const binding = { name, control, rules, onChange, setValue };
  const { value, write, onBlur, focusHandle, message, isMissing } = useField(binding);
  const [focused, setFocused] = useState(false);

  function leave() {
    setFocused(false);
    onBlur();
  }

  return (
    <View style={inputMainStyle}>
      <View style={styles.row}>
        {leftIcon && <View style={[styles.icon, styles.left]}>{leftIcon()}</View>}
        <View style={leftIcon ? styles.narrowed : styles.whole}>
          <FieldLabel label={label} isImportant={isImportant} labelStyle={labelStyle} />
          <TextInput
            ref={focusHandle}
            aria-label={label ?? typing.placeholder}
            {...browserOnly({ 'aria-required': isImportant, 'aria-invalid': isMissing })}
            value={typeof value === 'string' || typeof value === 'number' ? String(value) : ''}
            onChangeText={(text) => write(readingOf(keyboardType, typing)(text))}
            onFocus={() => setFocused(true)}
            onBlur={leave}
            editable={!disabled}
            // Android's number pad has no decimal point, which hours, rates and quantities need.
            keyboardType={keyboardType === 'number-pad' ? 'decimal-pad' : keyboardType}
            cursorColor={selectionColor}
            selectionHandleColor={selectionColor}
            selectionColor={seeThrough(selectionColor)}
            placeholderTextColor={COLORS.graySubText}
            {...typing}
            style={[
              fieldStyles.text,
              fieldStyles.line,
              styles.input,
              typing.multiline && styles.growing,
              rightIcon && styles.clearOfIcon,
              focused && styles.focused,
              isMissing && fieldStyles.missing,
              disabled && styles.disabled,
              textInputStyle,
            ]}
          />
          {rightIcon && <View style={[styles.icon, styles.right]}>{rightIcon()}</View>}
        </View>
      </View>
      <FieldMessage text={message} />
    </View>
  );
}

/** Digits alone may be a code, or two: only a number has commas to lose. */
function readingOf(keyboard: Typing['keyboardType'] = 'default', { inputMode }: Typing) {
  if (/^num|^decimal/.test(keyboard)) return asFigures;
  return inputMode === 'numeric' || keyboard === 'phone-pad' ? latinDigits : String;
}

/** Android paints the highlight just as it is given: an opaque one would hide the selected text. */
function seeThrough(colour: ColorValue) {
  const rgb = Number(processColor(colour)) & 0xffffff;
  return `#${rgb.toString(16).padStart(6, '0')}40`;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  whole: { flex: 1 },
  narrowed: { flexShrink: 1, width: SIZES.width / 1.25 },
  icon: { height: 40, justifyContent: 'center' },
  left: { flexGrow: 1, minWidth: 34, maxWidth: 48 },
  right: { position: 'absolute', right: 0, bottom: 0 },
  input: {
    minHeight: 40,
    maxHeight: 100,
    paddingTop: 8,
    paddingBottom: 7,
    paddingHorizontal: 0,
    // The line shows the focus, in place of the browser's frame.
    ...browserOnly({ outlineStyle: 'none' }),
  },
  growing: { textAlignVertical: 'top', ...browserOnly({ fieldSizing: 'content' }) },
  clearOfIcon: { paddingRight: 44 },
  focused: { borderBottomColor: COLORS.primary },
  disabled: {
    minHeight: 34,
    marginTop: 6,
    paddingTop: 4,
    paddingBottom: 5,
    paddingHorizontal: 8,
    backgroundColor: 'rgba(99, 99, 99,0.1)',
  },
});

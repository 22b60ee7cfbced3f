import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { processColor, StyleSheet, TextInput, View } from 'react-native';
import type { ColorValue, StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { COLORS, SIZES } from '../theme';
import { FieldLabel, FieldMessage, fieldStyles } from './fieldParts';
import { asFigures, latinDigits, mistyped, type Guard } from './figures';
import { useEntry } from './useEntry';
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
    /**
     * Refuses an edit while it is typed: the form, or `onChange`, gets only what the field is to hold. A value
     * that the screen sets itself is not judged.
     */
    refuse?: Guard;
    /** A figure that the app itself suggests. What is typed replaces it, as it does a 0. */
    proposed?: string;
    /** Marks the field as required. The check itself is in `rules`. */
    isImportant?: boolean;
    disabled?: boolean;
    /** Without room for words below the field, as in a table's cell, its red line has to do. */
    isWordless?: boolean;
    leftIcon?: () => ReactNode;
    rightIcon?: () => ReactNode;
    inputMainStyle?: StyleProp<ViewStyle>;
    labelStyle?: StyleProp<TextStyle>;
    textInputStyle?: StyleProp<TextStyle>;
  };

/**
 * A text field of a form. It is found by its label, or else by its placeholder. With a number's keypad it
 * holds a figure: what cannot be read as one is named below it, and keeps the form from being sent.
 */
export function CustomInputNew<Form extends FieldValues>({
  name,
  control,
  rules,
  onChange,
  setValue,
  refuse,
  proposed,
  label,
  isImportant,
  disabled,
  isWordless,
  leftIcon,
  rightIcon,
  inputMainStyle,
  labelStyle,
  textInputStyle,
  keyboardType = 'default',
  selectionColor = 'black',
  ...typing
}: InputProps<Form>) {
  const isNumber = !disabled && holdsNumber(keyboardType);
  const isReadable = (now: unknown) => !faultIn(now);
  const { value, write, onBlur, focusHandle, message, isInvalid, isMissing } = useField({
    name,
    control,
    rules: isNumber ? { ...rules, validate: { ...checksOf(rules), isReadable } } : rules,
    onChange,
    setValue,
  });
  const text = textOf(value);
  const entry = useEntry({ text, write, refuse });

  function faultIn(now: unknown) {
    return mistyped([textOf(now)]) ?? entry.tooLow;
  }
  // On its way to a number, a text is none.
  const isNamed = isNumber && (isInvalid || !entry.isFocused);
  const fault = isNamed ? faultIn(text) : undefined;
  const isWrong = isMissing || fault !== undefined;

  function leave() {
    entry.end();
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
            {...browserOnly({ 'aria-required': isImportant, 'aria-invalid': isWrong })}
            value={text}
            onChangeText={(typed) => entry.type(readingOf(keyboardType, typing)(typed))}
            onFocus={entry.begin}
            onBlur={leave}
            editable={!disabled}
            selectTextOnFocus={isNumber && (text === '0' || text === proposed)}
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
              entry.isFocused && styles.focused,
              isWrong && fieldStyles.missing,
              disabled && styles.disabled,
              textInputStyle,
            ]}
          />
          {rightIcon && <View style={[styles.icon, styles.right]}>{rightIcon()}</View>}
        </View>
      </View>
      {!isWordless && (
        <View style={fault && styles.fault}>
          <FieldMessage text={fault ?? message} />
        </View>
      )}
    </View>
  );
}

const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

const holdsNumber = (keyboard: string) => /^num|^decimal/.test(keyboard);

function checksOf<Form extends FieldValues>({ validate }: InputProps<Form>['rules'] = {}) {
  return typeof validate === 'function' ? { own: validate } : validate;
}

/** Digits alone may be a code, or two: only a number has commas to lose. */
function readingOf(keyboard: string, { inputMode }: Typing) {
  if (holdsNumber(keyboard)) return asFigures;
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
  // In the room between two lines, which is ten at least: else the field beside it would move.
  fault: { position: 'absolute', top: '100%', left: 0, right: 0, marginTop: -2 },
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

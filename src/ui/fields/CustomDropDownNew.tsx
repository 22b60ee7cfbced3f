import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { cut } from '../format/cut';
import { orText } from '../format/fallbacks';
import { PickWindow } from '../layers/PickWindow';
import { COLORS } from '../theme';
import { FieldLabel, FieldMessage, fieldStyles, PickedValue } from './fieldParts';
import type { DropDownOption } from './options';
import { enteredIn, useField, type FieldProps } from './useField';

type Props<Form extends FieldValues, Option> = FieldProps<Form, Option> & {
  /** An empty list says "No Data Found"; a missing one says nothing. */
  data?: readonly Option[];
  /** A spinner stands in the list while it has no choices yet. */
  isLoading?: boolean;
  /** Takes the choice back, at a press on the chosen option. Without it something stays chosen. */
  onEmpty?: () => void;
  /** Runs as the list opens, and asks again for choices that failed to come. */
  retry?: () => void;
  placholder?: string;
  isImportant?: boolean;
  isDisable?: boolean;
  isIconShow?: boolean;
  /** The caret points to the right. */
  rightIcon?: boolean;
  /** With it the list has a search box; the screen loads the matches into `data`. */
  setSearchText?: (text: string) => void;
  searchText?: string;
  boxStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  selectedItemStyle?: StyleProp<TextStyle>;
};

/** One choice from a list. The form gets the whole chosen record. */
export function CustomDropDownNew<Form extends FieldValues, Option extends DropDownOption>(
  props: Props<Form, Option>,
) {
  const { label, placholder, isImportant, isDisable, isIconShow = true, rightIcon } = props;
  const { onEmpty, retry } = props;
  const { value, write, message, isMissing } = useField(props);
  const [open, setOpen] = useState(false);

  const chosen = value as Partial<Option> | null | undefined;
  const [words, hint] = [orText(chosen?.label), orText(chosen?.hint)];
  const text = hint ? `${words} ${hint}` : words;
  const caret = {
    name: rightIcon ? 'right' : 'caretdown',
    color: isDisable ? COLORS.bar : COLORS.graySubText,
  };

  // The browser takes the space bar as a press only on a button.
  function onKeyDown(event: { key: string; preventDefault: () => void }) {
    if (isDisable || (event.key !== ' ' && event.key !== 'ArrowDown')) return;
    event.preventDefault();
    show();
  }

  function pick(option: Option) {
    if (!onEmpty || !isChosen(option)) return write(option);
    enteredIn(props.control).add(props.name);
    onEmpty();
  }

  function show() {
    retry?.();
    setOpen(true);
  }

  // Also without a value: a server may leave out an id.
  const isChosen = ({ value: id, label: name }: Option) =>
    chosen?.value === id && chosen?.label === name;

  return (
    <View>
      <Pressable
        role="combobox"
        aria-label={label ?? placholder}
        aria-valuetext={text}
        aria-expanded={open}
        {...browserOnly({ 'aria-required': isImportant, 'aria-invalid': isMissing, onKeyDown })}
        disabled={isDisable}
        onPress={show}
        style={[
          fieldStyles.picker,
          fieldStyles.line,
          isMissing && fieldStyles.missing,
          props.boxStyle,
        ]}
      >
        <FieldLabel label={label} isImportant={isImportant} labelStyle={props.labelStyle} />
        <PickedValue
          text={hint ? `${cut(words, 18)} ${hint}` : cut(words, 30)}
          placeholder={placholder}
          icon={isIconShow ? caret : undefined}
          disabled={isDisable}
          style={props.selectedItemStyle}
        />
      </Pressable>
      {!text && <FieldMessage text={message} lines={1} />}
      <PickWindow
        open={open}
        onClose={() => setOpen(false)}
        title={label}
        options={props.data}
        isLoading={props.isLoading}
        isChosen={isChosen}
        isRemovable={onEmpty !== undefined}
        onPick={pick}
        searchText={props.searchText}
        onSearch={props.setSearchText}
      />
    </View>
  );
}

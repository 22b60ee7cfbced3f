import { useState, type ChangeEvent, type CSSProperties } from 'react';
import { View } from 'react-native';
import type { DateDialogProps } from './types';

/**
 * A box with the browser's own date or time input lying unseen over it. A click opens the browser's
 * dialog; the input shows itself only to somebody who comes by keyboard.
 */
export function DateDialogBox(props: DateDialogProps) {
  const { mode, day = '', min, max, onPick, disabled, label, valueText, style, children } = props;
  const [byKeyboard, setByKeyboard] = useState(false);
  // On its way to 2026 a typed year is 0002: that has to stand in the input without being picked.
  const [unfinished, setUnfinished] = useState<string>();

  function change({ target: { value, validity } }: ChangeEvent<HTMLInputElement>) {
    const isPick = value !== '' && validity.valid;
    setUnfinished(isPick && mode === 'date' ? undefined : value);
    if (isPick) onPick(value);
  }

  function leave() {
    setByKeyboard(false);
    setUnfinished(undefined);
  }

  return (
    <View style={style}>
      {children}
      <input
        type={mode}
        value={unfinished ?? day}
        min={min}
        max={max}
        disabled={disabled}
        aria-label={label}
        aria-description={valueText}
        onChange={change}
        onClick={({ currentTarget }) => currentTarget.showPicker()}
        onKeyUp={({ key }) => setByKeyboard((was) => was || key === 'Tab' || /^\d$/.test(key))}
        onBlur={leave}
        style={byKeyboard ? seen : { ...unseen, cursor: disabled ? 'default' : 'pointer' }}
      />
    </View>
  );
}

const over: CSSProperties = {
  position: 'absolute',
  left: 0,
  bottom: 0,
  width: '100%',
  padding: 0,
  border: 0,
};
const unseen: CSSProperties = { ...over, height: '100%', opacity: 0 };
const seen: CSSProperties = { ...over, height: 34, font: '16px system-ui', background: 'white' };

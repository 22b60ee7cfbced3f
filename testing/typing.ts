import { act, fireEvent, screen } from '@testing-library/react-native';
import type { TextInputProps } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

/** By its label, or as it was found. */
type Field = string | RegExp | ReactTestInstance;

/**
 * Types as a keyboard does: key by key, behind what stands in the field. Only what a field selects as it is
 * touched is replaced.
 */
export const type = (into: Field, text: string) => enter(into, text, false);

/** Types in place of what stands there; nothing but "" empties the field. */
export const retype = (into: Field, text: string) => enter(into, text, true);

/** A text that comes at once, from the clipboard. */
export const paste = (into: Field, text: string) => enter(into, [text], true);

/** Where the cursor stands. A press on a button leaves it there. */
let touched: ReactTestInstance | undefined;
afterEach(() => void (touched = undefined));

/** Puts the cursor elsewhere. */
export function leaveField() {
  if (touched && isMounted(touched)) fireEvent(touched, 'blur');
  touched = undefined;
}

async function enter(into: Field, keys: Iterable<string>, isAnew: boolean) {
  const isNamed = typeof into === 'string' || into instanceof RegExp;
  const field = isNamed ? await screen.findByLabelText(into) : into;
  const now = () => field.props as TextInputProps;
  leaveField();
  touched = field;
  fireEvent(field, 'focus');

  let shown = isAnew || now().selectTextOnFocus ? '' : (now().value ?? '');
  const all = [...keys];
  for (const key of all.length > 0 ? all : ['']) {
    fireEvent.changeText(field, shown + key);
    shown = now().value ?? shown + key;
  }
  await act(async () => {});
}

function isMounted(field: ReactTestInstance) {
  try {
    return Boolean(field.props);
  } catch {
    return false;
  }
}

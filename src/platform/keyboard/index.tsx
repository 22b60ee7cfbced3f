import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

export { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';

/** A box whose content ends where the keyboard begins. */
export const AboveKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);

import type { ViewProps } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

export { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';

/**
 * A box whose content ends where the keyboard begins: edge to edge, Android does not resize the
 * window. Its parent has to begin at the window's top, since it reckons from its place in there.
 */
export const AboveKeyboard = (props: ViewProps & { enabled?: boolean }) => (
  <KeyboardAvoidingView behavior="padding" {...props} />
);

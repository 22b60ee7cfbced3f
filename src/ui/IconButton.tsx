import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from './Icon';
import { raiseShields } from './layers/PressShield';
import { COLORS } from './theme';

type Props = Omit<IconProps, 'style'> & {
  /** What a screen reader says, and what tests find the button by. */
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Its row goes with the press. What moves under the finger is not meant by a double press. */
  removes?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A glyph with room for a thumb around it. */
export function IconButton({ label, onPress, disabled, removes, style, ...icon }: Props) {
  function press() {
    if (removes) raiseShields();
    onPress?.();
  }

  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      <Icon {...icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  pressed: { backgroundColor: COLORS.disabled },
  disabled: { opacity: 0.4 },
});

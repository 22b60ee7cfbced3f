import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';

export type BoxProps = ViewProps & {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
};

/** A button if it can be pressed, else a plain view: mere layout must not be a stop for Tab. */
export function Box({ onPress, onLongPress, disabled, style, ...others }: BoxProps) {
  if (disabled || !(onPress || onLongPress)) return <View style={style} {...others} />;
  return (
    <Pressable
      role="button"
      onPress={onPress && (() => onPress())}
      onLongPress={onLongPress && (() => onLongPress())}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      {...others}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.9 } });

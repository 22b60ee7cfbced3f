import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';

export type BoxProps = ViewProps & {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /**
   * Takes the presses around the buttons in it. A button holds no button, so it is none itself: for
   * keyboard and screen reader, one of them has to do the same.
   */
  holdsButtons?: boolean;
};

/** A button if it can be pressed, else a plain view: mere layout must not be a stop for Tab. */
export function Box(props: BoxProps) {
  const { onPress, onLongPress, disabled, holdsButtons, style, ...others } = props;
  if (disabled || !(onPress || onLongPress)) return <View style={style} {...others} />;
  return (
    <Pressable
      role="button"
      onPress={onPress && (() => onPress())}
      onLongPress={onLongPress && (() => onLongPress())}
      style={({ pressed }) => [style, pressed && styles.pressed]}
      {...(holdsButtons && noButton)}
      {...others}
    />
  );
}

const noButton = { role: undefined, accessible: false, tabIndex: -1 } as const;

const styles = StyleSheet.create({ pressed: { opacity: 0.9 } });

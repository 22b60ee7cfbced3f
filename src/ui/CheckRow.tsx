/*
 * Draws a tick box whose state belongs to the caller. A press reports the opposite of `isTicked`
 * through `onChange`, and the box looks different once the caller passes the new value back.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { COLORS } from './theme';

type Props = {
  isTicked: boolean;
  onChange: (isTicked: boolean) => void;
  disabled?: boolean;
  /**
   * Paints the icon, ticked or not; while `disabled` it gives way to light grey.
   */
  colour?: string;
  style?: StyleProp<ViewStyle>;
  /**
   * Takes the width left beside the icon, so long text wraps there.
   */
  children: ReactNode;
};

/** A check box with what it stands for beside it. The whole row takes the press. */
export function CheckRow(props: Props) {
  const { isTicked, onChange, disabled, colour = COLORS.primary, style, children } = props;
  return (
    <Pressable
      role="checkbox"
      aria-checked={isTicked}
      disabled={disabled}
      onPress={() => onChange(!isTicked)}
      style={[styles.row, style]}
    >
      <Icon
        name={isTicked ? 'check-box' : 'check-box-outline-blank'}
        color={disabled ? COLORS.lightGray : colour}
      />
      <View style={styles.words}>{children}</View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  words: { flex: 1 },
});

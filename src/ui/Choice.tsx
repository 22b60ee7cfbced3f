import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomTextNew } from './CustomTextNew';
import { Icon } from './Icon';
import { COLORS } from './theme';

const MARKS = {
  radio: { on: 'radio-button-checked', off: 'radio-button-unchecked', grey: COLORS.graySubText },
  box: { on: 'check-box', off: 'check-box-outline-blank', grey: COLORS.graySubText },
  tick: { on: 'check-circle', off: 'radio-button-unchecked', grey: COLORS.darkGray },
};

type Props = {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  /** In grey, under the label. */
  hint?: string;
  /** `checkbox` for one that stands alone, and that a second press unticks. */
  role?: 'radio' | 'checkbox';
  mark?: keyof typeof MARKS;
  disabled?: boolean;
  /** Of mark and label, on a dark ground. */
  colour?: string;
  style?: StyleProp<ViewStyle>;
  /** Drawn in place of the label, which is then only spoken; `null` for a mark alone. */
  children?: ReactNode;
};

/** A radio button or a check box with its label. The whole row takes the press. */
export function Choice(props: Props) {
  const { label, hint, isChosen, onPress, role = 'radio', mark = 'radio', style } = props;
  const { disabled, colour } = props;
  const { children = <CustomTextNew text={label} txtSize={16} txtColor={colour} /> } = props;
  const { on, off, grey } = MARKS[mark];
  const paint = disabled ? COLORS.lightGray : (colour ?? (isChosen ? COLORS.primary : grey));
  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-checked={isChosen}
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.choice, style]}
    >
      <Icon name={isChosen ? on : off} color={paint} />
      <View style={styles.words}>
        {children}
        <CustomTextNew text={hint} subTxt txtSize={13} lineHight={19} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  words: { flexShrink: 1 },
});

import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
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
  mark?: keyof typeof MARKS;
  style?: StyleProp<ViewStyle>;
};

/** One of several that exclude each other: a mark and its label. */
export function Choice({ label, isChosen, onPress, mark = 'radio', style }: Props) {
  const { on, off, grey } = MARKS[mark];
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isChosen}
      onPress={() => onPress()}
      style={[styles.choice, style]}
    >
      <Icon name={isChosen ? on : off} color={isChosen ? COLORS.primary : grey} />
      <CustomTextNew text={label} txtSize={16} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
});

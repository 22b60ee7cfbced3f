import { StyleSheet, View } from 'react-native';
import { Box } from './Box';
import { CustomTextNew } from './CustomTextNew';
import { Icon } from './Icon';
import { COLORS } from './theme';

// The small pieces from which forms and details of several blocks are laid out.

/** Says above a document in which unit it is kept. */
export function UnitNote({ text, hasIcon = true }: { text: string; hasIcon?: boolean }) {
  return (
    <View style={styles.note}>
      {hasIcon && <Icon name="info-outline" size={18} color={COLORS.statusBar} />}
      <CustomTextNew text={text} txtStyle={styles.noteText} />
    </View>
  );
}

type LinkProps = { text: string; icon?: string; iconBehind?: string; onPress: () => void };

/** Green words that can be pressed. */
export const TextLink = ({ text, icon, iconBehind, onPress }: LinkProps) => (
  <Box onPress={onPress} hitSlop={12} style={styles.action}>
    {icon ? <Icon name={icon} size={20} color={COLORS.primary} /> : null}
    <CustomTextNew text={text} txtColor={COLORS.primary} txtWeight="600" />
    {iconBehind ? <Icon name={iconBehind} size={18} color={COLORS.primary} /> : null}
  </Box>
);

type HeadProps = {
  title: string;
  hint?: string;
  /** A link at the title's right. */
  action?: LinkProps;
};

/** The title of a block or a card. */
export function BlockHead({ title, hint, action }: HeadProps) {
  return (
    <View style={styles.head}>
      <View style={styles.titleLine}>
        <CustomTextNew text={title} role="heading" txtStyle={styles.title} />
        {action && <TextLink {...action} />}
      </View>
      <CustomTextNew text={hint} subTxt txtSize={13} lineHight={19} />
    </View>
  );
}

/** A word in the app bar that opens something: for its `components`. */
export const BarLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Box onPress={onPress} style={styles.barLink}>
    <CustomTextNew text={text} txtColor={COLORS.white} txtWeight="600" />
  </Box>
);

/** The frame's two bottom buttons, the first outlined: to be spread into a `Page`. */
export const buttonPair = (first: [string, () => void], second: [string, () => void]) => ({
  isBottomDoubleButton: true,
  firstBtnTxt: first[0],
  firstBtmBtnPress: first[1],
  firstBtnStyle: styles.outlined,
  firstBtnTxtStyle: styles.outlinedText,
  secondBtnTxt: second[0],
  secondBtmBtnPress: second[1],
});

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 10,
    marginBottom: 4,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLORS.lightPrimary2,
  },
  noteText: { flex: 1, color: COLORS.statusBar, fontSize: 13, lineHeight: 18 },
  head: { gap: 4 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  action: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  barLink: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 8 },
  outlined: { borderWidth: 1, borderColor: COLORS.primary, backgroundColor: COLORS.white },
  outlinedText: { color: COLORS.primary },
});

/*
 * Draws a wrapping row of small pills from a mixed list: a string is a plain count, a `Link` can
 * be pressed, and `false` draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

const LINK_BLUE = '#0086C9';

type Link = { text: string; onPress: () => void };

/** A document's counts, small and in a row. One of them may lead on. */
export const Chips = ({ of }: { of: readonly (string | Link | false)[] }) => (
  <View style={styles.chips}>
    {of.map((chip, at) => {
      // Lets a caller write `condition && text` in the list. The skipped entry still uses up its
      // index, so the keys of the chips after it do not shift.
      if (chip === false) return null;
      // A plain string ends up with `onPress` undefined, which leaves out the underline and the
      // icon below.
      const { text, onPress } = typeof chip === 'string' ? { text: chip } : chip;
      return (
        <Box key={at} onPress={onPress} hitSlop={8} style={styles.chip}>
          <CustomTextNew text={text} txtStyle={[styles.text, onPress && styles.link]} />
          {onPress && <Icon name="info-outline" size={15} color={LINK_BLUE} />}
        </Box>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
  },
  text: { color: COLORS.textNewColor, fontSize: 12, lineHeight: 18 },
  link: { color: LINK_BLUE, textDecorationLine: 'underline' },
});

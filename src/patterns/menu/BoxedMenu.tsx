/*
 * Draws menu entries as text rows inside one bordered box, each with a chevron. A press hands the
 * whole entry to the function from `useFollow`, which opens its `to`, or else shows its `says` as
 * a toast. The rows hold no state, and an entry's icon, colour and count are not drawn here.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import type { MenuEntry } from './menu';
import { useFollow } from './useFollow';

type Props = {
  entries: readonly MenuEntry[];
  /** The box's first line, above the entries. */
  head?: ReactElement;
};

/** Menu entries as lines of one box. */
export function BoxedMenu({ entries, head }: Props) {
  // Stands above the early return because React needs the same hooks on each render, also when the
  // entries arrive later.
  const follow = useFollow();
  // Without entries the head goes too, so no box is left with a head alone.
  if (entries.length === 0) return null;
  return (
    <Lines style={styles.box}>
      {head}
      {entries.map((entry, at) => (
        <Box key={at} onPress={() => follow(entry)} style={styles.row}>
          <View style={styles.label}>
            <CustomTextNew text={entry.label} subTxt lineHight={22} />
          </View>
          <Icon name="chevron-right" color={COLORS.graySubText} />
        </Box>
      ))}
    </Lines>
  );
}

const styles = StyleSheet.create({
  box: {
    marginHorizontal: 16,
    marginTop: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 8,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  label: { flex: 1 },
});

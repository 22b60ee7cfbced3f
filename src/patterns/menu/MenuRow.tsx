/*
 * Draws menu entries as a column of cards that fill the width. A press goes through `useFollow`,
 * as it does for the tiles, so an entry acts the same in either look.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { approvalColours } from '@/ui/looks/status';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import type { MenuEntry } from './menu';
import { RoundBadge } from './TileGrid';
import { useFollow } from './useFollow';

/**
 * Worked out once, when the module loads, and shared by all rows. The colours are borrowed from
 * the approved status; the number itself says nothing about approval.
 */
const countColours = approvalColours('Approved');

/** A menu entry as a card across the screen: icon, label and, if it has one, its count. */
export function MenuRow({ entry }: { entry: MenuEntry }) {
  const follow = useFollow();
  // The count is compared with undefined, so a count of 0 still gets its chip with "0". The badge
  // is not given the entry's colour and so keeps its grey ground.
  return (
    <Card onPress={() => follow(entry)} style={styles.row}>
      <RoundBadge icon={entry.icon} tint={COLORS.primary} size={40} iconSize={25} />
      <View style={styles.label}>
        <CustomTextNew text={entry.label} txtSize={16} txtWeight="500" />
      </View>
      {entry.count !== undefined && (
        <StatusChip text={String(entry.count)} colours={countColours} />
      )}
    </Card>
  );
}

export const MenuRows = ({ entries }: { entries: MenuEntry[] }) => (
  <View style={styles.rows}>
    {entries.map((entry, at) => (
      <MenuRow key={at} entry={entry} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 16, paddingTop: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
});

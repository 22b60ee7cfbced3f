import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type DimensionValue } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { MenuEntry } from './menu';
import { useFollow } from './useFollow';

type Look = {
  /** What stands above the label; by default a white icon on a circle of the entry's colour. */
  badge?: (entry: MenuEntry) => ReactNode;
  /** The tiles are shown, but cannot be pressed yet. */
  disabled?: boolean;
};

export function TileGrid(props: Look & { entries: MenuEntry[]; perRow?: number }) {
  const { entries, perRow = 4, ...look } = props;
  return (
    <View style={styles.grid}>
      {entries.map((entry, at) => (
        <Tile key={at} entry={entry} width={`${100 / perRow}%`} {...look} />
      ))}
    </View>
  );
}

export function Tile(props: Look & { entry: MenuEntry; width: DimensionValue }) {
  const { entry, width, badge, disabled } = props;
  const follow = useFollow();
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={() => follow(entry)}
      style={({ pressed }) => [styles.tile, { width }, (pressed || disabled) && styles.dimmed]}
    >
      {badge ? badge(entry) : <RoundBadge {...entry} />}
      <CustomTextNew text={entry.label} txtSize={12} lineHight={16} txtAlign="center" />
    </Pressable>
  );
}

type Badge = { icon?: string; colour?: string; tint?: string; size?: number; iconSize?: number };

export function RoundBadge({ icon, colour, tint = COLORS.white, size = 48, iconSize = 30 }: Badge) {
  const backgroundColor = colour ?? COLORS.iconGrayBackground;
  return (
    <View style={[styles.badge, { width: size, height: size, backgroundColor }]}>
      {icon ? <Icon name={icon} size={iconSize} color={tint} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 4 },
  dimmed: { opacity: 0.5 },
  badge: { alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
});

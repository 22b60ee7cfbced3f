/*
 * Lays menu entries out as a wrapping grid of tiles, each a picture above a centred label. The
 * grid turns the number of tiles per row into a width and passes the rest of the look on
 * unchanged. The tile decides which part of it takes the press, and `useFollow` carries the press
 * out. The round badge is also used by the card rows.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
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
  /** What takes the press: the whole tile, or only what stands above its label. */
  pressed?: 'tile' | 'badge';
  /**
   * The line height follows it with 4 more: the default 12 gives lines of 16.
   */
  labelSize?: number;
};

export type GridLook = Look & { perRow?: number };

export function TileGrid(props: GridLook & { entries: MenuEntry[] }) {
  // The width is a share of the row inside the grid's padding: 4 per row gives "25%", 5 gives
  // "20%". What is left in `look` goes to the tiles.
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
  const { entry, width, badge, disabled, pressed = 'tile', labelSize = 12 } = props;
  const follow = useFollow();

  // Called as a function and not used as a component: a component made anew in each render would
  // be mounted anew each time. The label is spoken from here because a button around the badge
  // alone contains no text.
  const button = (content: ReactNode, style?: StyleProp<ViewStyle>) => (
    <Pressable
      role="button"
      aria-label={entry.label.trim()}
      disabled={disabled}
      onPress={() => follow(entry)}
      style={(state) => [style, (state.pressed || disabled) && styles.dimmed]}
    >
      {content}
    </Pressable>
  );
  // The default badge takes only icon and colour from the entry; tint and sizes stay at their
  // defaults.
  const picture = badge ? badge(entry) : <RoundBadge {...entry} />;
  const content = (
    <>
      {pressed === 'badge' ? button(picture) : picture}
      <CustomTextNew
        text={entry.label}
        txtStyle={[styles.label, { fontSize: labelSize, lineHeight: labelSize + 4 }]}
      />
    </>
  );
  // The width belongs on the outermost element, which is the button or the plain view, depending
  // on `pressed`.
  const place = [styles.tile, { width }];
  return pressed === 'tile' ? button(content, place) : <View style={place}>{content}</View>;
}

type Badge = { icon?: string; colour?: string; tint?: string; size?: number; iconSize?: number };

export function RoundBadge({ icon, colour, tint = COLORS.white, size = 48, iconSize = 30 }: Badge) {
  // An entry without a colour gets a grey circle, and one without an icon an empty circle of the
  // same size, so the labels in a row stay level.
  const backgroundColor = colour ?? COLORS.iconGrayBackground;
  return (
    <View style={[styles.badge, { width: size, height: size, backgroundColor }]}>
      {icon ? <Icon name={icon} size={iconSize} color={tint} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 8 },
  // "Comparative" stays whole on a narrow phone.
  tile: { alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 2 },
  label: { maxWidth: '100%', textAlign: 'center' },
  dimmed: { opacity: 0.5 },
  badge: { alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
});

/*
 * Lays out a tinted icon with one or more captioned values in a row beside it. The badge is
 * exported for use on its own as well.
 */
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { RoundBadge } from '../menu/TileGrid';

type Captioned = readonly [value: string, caption: string];

/**
 * `size` changes only the round badge; the icon in it stays at 22.
 */
export const TintedBadge = ({ icon, size = 44 }: { icon: string; size?: number }) => (
  <RoundBadge
    icon={icon}
    colour={COLORS.lightPrimary2}
    tint={COLORS.primary}
    size={size}
    iconSize={22}
  />
);

/** An icon, and beside it values with their captions under them. */
export function Figure({ icon, values }: { icon: string; values: readonly Captioned[] }) {
  // The captions serve as keys, so they have to differ within one figure. The columns share the
  // width left by the icon equally.
  return (
    <View style={styles.row}>
      <TintedBadge icon={icon} />
      {values.map(([value, caption]) => (
        <View key={caption} style={styles.texts}>
          <View style={styles.room}>
            <CustomTextNew text={value} txtStyle={styles.value} />
          </View>
          <CustomTextNew text={caption} subTxt txtSize={13} lineHight={19} />
        </View>
      ))}
    </View>
  );
}

/**
 * `room` is as high as one line of `value`, 22, so an empty value does not pull its caption up.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 2 },
  texts: { flex: 1 },
  room: { minHeight: 22 },
  value: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});

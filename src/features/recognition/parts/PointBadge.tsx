import { StyleSheet, Text, View } from 'react-native';
import { plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/** A white star on a disc: the sign of points. */
export function Star({ size, colour = COLORS.yellow }: { size: number; colour?: string }) {
  return (
    <View style={[styles.disc, { width: size, height: size, backgroundColor: colour }]}>
      <Icon name="star" size={Math.round(size * 0.75)} color={COLORS.white} style={styles.star} />
    </View>
  );
}

/** So many points, in a pill. Without a number it holds only the star. */
export function PointBadge({ points, size = 14 }: { points: unknown; size?: number }) {
  const text = plain(points);
  return (
    <View style={styles.pill}>
      <Star size={size + 4} />
      {text !== '' && (
        <Text
          aria-label={`${text} points`}
          style={[styles.points, { fontSize: size, lineHeight: size + 4 }]}
        >
          {text}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: 100 },
  // The glyph fills its box. Centred, a browser's picture of the card would draw it askew.
  star: { textAlign: 'left' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 3,
    borderWidth: 1,
    borderColor: '#FEEE95',
    borderRadius: 100,
    backgroundColor: '#FEFBE8',
  },
  points: { paddingHorizontal: 6, color: COLORS.black, fontWeight: '600' },
});

/*
 * Draws a row of round portraits and, on request, a last circle with the number left out. One
 * style function shapes portraits and counter alike, so they keep the same size and overlap.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { CustomImageNew } from './CustomImageNew';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

type Props = {
  /**
   * An id of 0 or an empty one still takes a place, filled by the default picture.
   */
  photos: readonly Id[];
  size?: number;
  shown?: number;
  /** A circle, grey or green, says how many more there are. */
  countsRest?: boolean | 'in green';
};

/** The first few portraits of a group, each overlapping the one before. */
export function Faces({ photos, size = 40, shown = 5, countsRest }: Props) {
  const isGreen = countsRest === 'in green';
  // At size 40 each circle after the first moves 16 points back, so a new one begins every 24
  // points.
  const circle = (at: number) => [
    styles.face,
    { width: size, height: size, borderRadius: size / 2, marginLeft: at > 0 ? -0.4 * size : 0 },
  ];
  // With 8 photos and `shown` at 5, the counter reads +3; with 5 or fewer it is left out.
  return (
    <View style={styles.row}>
      {photos.slice(0, shown).map((photo, at) => (
        <CustomImageNew key={at} imageId={photo} imgStyle={circle(at)} />
      ))}
      {Boolean(countsRest) && photos.length > shown && (
        <View style={[circle(shown), styles.rest, isGreen && styles.green]}>
          <CustomTextNew
            text={`+${photos.length - shown}`}
            txtColor={isGreen ? COLORS.white : undefined}
            txtSize={11}
            txtWeight="600"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  face: { borderWidth: 2, borderColor: COLORS.white, backgroundColor: COLORS.newGray },
  rest: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.offDay },
  green: { backgroundColor: COLORS.primary },
});

import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { CustomImageNew } from './CustomImageNew';
import { CustomTextNew } from './CustomTextNew';
import { COLORS } from './theme';

const SHOWN = 5;

type Props = {
  photos: readonly Id[];
  size?: number;
  /** A grey circle says how many more there are. */
  countsRest?: boolean;
};

/** The first few portraits of a group, each overlapping the one before. */
export function Faces({ photos, size = 40, countsRest }: Props) {
  const circle = (at: number) => [
    styles.face,
    { width: size, height: size, borderRadius: size / 2, marginLeft: at > 0 ? -0.4 * size : 0 },
  ];
  return (
    <View style={styles.row}>
      {photos.slice(0, SHOWN).map((photo, at) => (
        <CustomImageNew key={at} imageId={photo} imgStyle={circle(at)} />
      ))}
      {countsRest && photos.length > SHOWN && (
        <View style={[circle(SHOWN), styles.rest]}>
          <CustomTextNew text={`+${photos.length - SHOWN}`} txtSize={11} txtWeight="600" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  face: { borderWidth: 2, borderColor: COLORS.white, backgroundColor: COLORS.newGray },
  rest: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.offDay },
});

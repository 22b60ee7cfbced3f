import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { CustomImageNew } from './CustomImageNew';
import { COLORS } from './theme';

const SHOWN = 5;

/** The first few portraits of a group, each overlapping the one before. */
export const Faces = ({ photos }: { photos: readonly Id[] }) => (
  <View style={styles.row}>
    {photos.slice(0, SHOWN).map((photo, at) => (
      <CustomImageNew key={at} imageId={photo} imgStyle={[styles.face, at > 0 && styles.over]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  face: {
    width: 40,
    height: 40,
    borderWidth: 2,
    borderRadius: 20,
    borderColor: COLORS.white,
    backgroundColor: COLORS.newGray,
  },
  over: { marginLeft: -16 },
});

/*
 * Shows a picture that bobs by 12 inside a stage of fixed height, with one label for screen
 * readers; the stage leaves 49 points free above and below it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { Bobbing } from './Bobbing';

/** The empty state that moves, and has no words. */
export const EmptyAnimation = () => (
  <View role="img" aria-label="No data found" style={styles.stage}>
    <Bobbing by={12}>
      <Image source={IMAGES.NoDataImage} resizeMode="contain" style={styles.picture} />
    </Bobbing>
  </View>
);

const styles = StyleSheet.create({
  stage: { width: '100%', height: 250, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 220, height: 152 },
});

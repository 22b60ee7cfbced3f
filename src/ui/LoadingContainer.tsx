/*
 * Draws a spinner in a white disc above the content after it, and nothing while `isLoading` is
 * false or left out.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLORS, SHADOWS } from './theme';

type Props = { isLoading?: boolean; size?: 'small' | 'large' };

/** A spinner that floats over what follows it. It takes no room and no presses. */
export function LoadingContainer({ isLoading, size = 'small' }: Props) {
  if (!isLoading) return null;
  return (
    <View style={styles.place}>
      <View style={styles.disc}>
        <ActivityIndicator aria-label="Loading" size={size} color={COLORS.primary} />
      </View>
    </View>
  );
}

/**
 * `place` has height 0 and `disc` is absolute, so showing or hiding the spinner moves nothing
 * below it.
 */
const styles = StyleSheet.create({
  place: { zIndex: 4, width: '100%', height: 0, alignItems: 'center', pointerEvents: 'none' },
  disc: {
    position: 'absolute',
    top: 16,
    padding: 10,
    borderRadius: 100,
    backgroundColor: COLORS.white,
    ...SHADOWS.floating,
  },
});

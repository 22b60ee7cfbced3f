import { StyleSheet } from 'react-native';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Box } from '@/ui/Box';
import { COLORS } from '@/ui/theme';
import type { PhotoChange } from './usePhotoChange';

/** The camera on the own photo, and the sheet that asks where the new one comes from. */
export function PhotoButton({ open, sheet }: PhotoChange) {
  return (
    <>
      <Box aria-label="Change photo" hitSlop={10} onPress={open} style={styles.camera}>
        <RoundBadge icon="photo-camera" colour={COLORS.primary} size={26} iconSize={15} />
      </Box>
      {sheet}
    </>
  );
}

const styles = StyleSheet.create({
  camera: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    borderWidth: 2,
    borderColor: COLORS.white,
    borderRadius: 15,
  },
});

import { StyleSheet, View } from 'react-native';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import type { PictureSource } from '@/platform/pickPicture/types';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import type { PhotoChange } from './usePhotoChange';

/** The camera on the own photo, and the sheet that asks where the new one comes from. */
export function PhotoButton({ isAsking, setIsAsking, pick }: PhotoChange) {
  const source = (label: string, icon: string, from: PictureSource) => (
    <Box aria-label={label} onPress={() => void pick(from)} style={styles.source}>
      <RoundBadge icon={icon} colour={COLORS.primary} size={60} iconSize={28} />
      <CustomTextNew text={label} txtWeight="500" />
    </Box>
  );

  return (
    <>
      <Box
        aria-label="Change photo"
        hitSlop={10}
        onPress={() => setIsAsking(true)}
        style={styles.camera}
      >
        <RoundBadge icon="photo-camera" colour={COLORS.primary} size={26} iconSize={15} />
      </Box>
      <Sheet
        open={isAsking}
        onClose={() => setIsAsking(false)}
        share={1 / 3.5}
        title="Select Upload Option"
      >
        <View style={styles.sources}>
          {source('Camera', 'photo-camera', 'camera')}
          {source('File', 'folder', 'photos')}
        </View>
      </Sheet>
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
  sources: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  source: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});

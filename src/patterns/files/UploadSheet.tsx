import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import { RoundBadge } from '../menu/TileGrid';

/** What "File" opens is the screen's to say: the photo library, any document, a form. */
export type UploadOption = 'camera' | 'file';

type Props = {
  open: boolean;
  onClose: () => void;
  onChoose: (option: UploadOption) => void;
  /** For a sheet that stays open while it uploads: a spinner stands in this choice's badge. */
  waitsFor?: UploadOption;
};

/** Asks where an upload comes from. A choice does not close it: `useUploadSheet` sees to that. */
export function UploadSheet({ onChoose, waitsFor, ...sheet }: Props) {
  const choice = (label: string, icon: string, option: UploadOption) => (
    <Box aria-label={label} onPress={() => onChoose(option)} style={styles.choice}>
      <View>
        <RoundBadge
          icon={option === waitsFor ? undefined : icon}
          colour={COLORS.primary}
          size={60}
          iconSize={28}
        />
        {option === waitsFor && (
          <ActivityIndicator
            aria-label="Uploading"
            color={COLORS.white}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      <CustomTextNew text={label} txtWeight="500" />
    </Box>
  );
  return (
    <Sheet {...sheet} share={1 / 3.5} title="Select Upload Option">
      <View style={styles.choices}>
        {choice('Camera', 'photo-camera', 'camera')}
        {choice('File', 'folder', 'file')}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  choices: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  choice: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});

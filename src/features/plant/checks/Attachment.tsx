/*
 * Shows stored pictures as a wrapping row of thumbnails. Each file becomes an address once, and
 * that address serves both the thumbnail and `onShow`, so the picture opened is the one pressed.
 */
import { StyleSheet, View } from 'react-native';
import { getEprocurementImageURL } from '@/network/fileAddresses';
import { Picture } from '@/platform/picture';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

type Props = {
  /**
   * Anything that is not an array shows no pictures, only the caption.
   */
  files: readonly string[] | null | undefined;
  /** Gets the picture's address. */
  onShow: (address: string) => void;
};

/** The stored pictures of a criterion. */
export const Attachment = ({ files, onShow }: Props) => (
  <View style={styles.block}>
    <CustomTextNew text="Attachment" subTxt txtSize={13} />
    <View style={styles.pictures}>
      {(Array.isArray(files) ? files : []).map(getEprocurementImageURL).map((uri, at) => (
        <Box
          key={at}
          aria-label={`Picture ${at + 1}`}
          onPress={() => onShow(uri)}
          hitSlop={{ top: 5, bottom: 5 }}
        >
          <Picture source={{ uri }} style={styles.picture} />
        </Box>
      ))}
    </View>
  </View>
);

/**
 * A thumbnail is 35 high; the hit slop of 5 above and below makes that 45 to the touch.
 */
const styles = StyleSheet.create({
  block: { gap: 4 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  picture: { width: 60, height: 35, borderRadius: 6, backgroundColor: COLORS.newGray },
});

/*
 * Shows one stored picture in a layer under a title bar, with no state of its own: it stays up
 * until the parent answers onClose by clearing open. The key on the picture makes React mount a
 * fresh one for each file id, so nothing of the previous photo remains. The address is built on
 * each render, even while closed, so getImageURL also receives the parent's initial 0.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { getImageURL } from '@/network/fileAddresses';
import { FetchedPicture } from '@/patterns/files/PictureView';
import { BarButton } from '@/ui/appBar/BarButton';
import { BarFrame } from '@/ui/appBar/BarFrame';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Layer } from '@/ui/layers/Layer';
import { COLORS } from '@/ui/theme';

const TITLE = 'Attendance Attached Image';

type Props = { fileId: Id; open: boolean; onClose: () => void };

/** The photo that was taken with a punch. */
export function PhotoViewer({ fileId, open, onClose }: Props) {
  return (
    <Layer open={open} onClose={onClose} label={TITLE} style={styles.page}>
      <BarFrame style={styles.bar}>
        <CustomTextNew text={TITLE} role="heading" txtStyle={styles.title} />
        <BarButton name="close" label="Close" onPress={onClose} />
      </BarFrame>
      <View style={styles.photo}>
        <FetchedPicture key={fileId} address={getImageURL(fileId)} />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'stretch', justifyContent: 'flex-start', backgroundColor: COLORS.white },
  bar: { paddingLeft: 50 },
  title: { flex: 1, color: COLORS.white, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  photo: { height: '70%' },
});

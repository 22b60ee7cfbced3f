/*
 * A layer that scans a code and passes its text on. It holds no state: the owner opens it, and has
 * to close it after a read as well as on cancel.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { Layer } from '@/ui/layers/Layer';
import { ScanPane } from '@/ui/ScanPane';
import { COLORS } from '@/ui/theme';

/**
 * `onRead` gets the text unchecked.
 */
type Props = { open: boolean; onRead: (text: string) => void; onClose: () => void };

/**
 * The pane is mounted only while open, so a closed layer doesn't scan.
 */
export const AttendanceScanner = ({ open, onRead, onClose }: Props) => (
  <Layer open={open} onClose={onClose} label="Scanner">
    <SafeAreaView edges={['bottom']} style={styles.window}>
      {open && (
        <ScanPane reads="on" onRead={onRead}>
          <CustomButtonNew btnText="CANCEL" onBtnPress={onClose} />
        </ScanPane>
      )}
    </SafeAreaView>
  </Layer>
);

const styles = StyleSheet.create({
  window: { flex: 1, alignSelf: 'stretch', backgroundColor: COLORS.black },
});

/*
 * Asks the store for its version and, when an update is needed, covers the dashboard with a layer
 * whose button opens the store's address. As long as there is no answer, or the answer needs no
 * update, it draws nothing and the dashboard stays usable.
 */
import { StyleSheet, View } from 'react-native';
import { useLoad } from '@/patterns/loading/useLoad';
import { openAddress } from '@/platform/openAddress';
import { checkStoreVersion } from '@/platform/storeVersion';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Layer } from '@/ui/layers/Layer';
import { COLORS } from '@/ui/theme';
import { BobbingIcon } from './BobbingIcon';

const TITLE = 'A new version is available';

/**
 * Layer reports a wish to close through onClose, for example from Android's back button. Doing
 * nothing here, while open stays true, keeps the layer up.
 */
const staysOpen = () => {};

/** Bars the dashboard while the store holds a newer version. The only way on leads to the store. */
export function AppUpdate() {
  const { data: store } = useLoad(checkStoreVersion, { when: 'open' });
  if (!store?.isNeeded) return null;
  return (
    <Layer open onClose={staysOpen} label={TITLE} style={styles.backdrop}>
      <View style={styles.card}>
        <CustomTextNew text={TITLE} role="heading" txtStyle={styles.title} />
        <BobbingIcon icon="system-update" />
        <CustomButtonNew
          btnText="UPDATE"
          onBtnPress={() => void openAddress(store.storeUrl)}
          btnstyle={styles.button}
        />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { padding: 32, backgroundColor: COLORS.modalUnderBgColor },
  card: {
    alignItems: 'center',
    gap: 20,
    width: '100%',
    maxWidth: 400,
    padding: 24,
    borderRadius: 16,
    backgroundColor: COLORS.white,
  },
  title: { color: COLORS.textNewBold, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 24 },
});

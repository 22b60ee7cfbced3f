/*
 * Shows the id of a requisition as a QR code, with the photo that proves the purchase beneath it.
 * The code comes from the item in the route and does not wait for the server, while the photo
 * appears once the record has loaded.
 */
import { StyleSheet, View } from 'react-native';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { QrCode } from '@/platform/qrCode';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { plain } from '@/ui/format/fallbacks';
import { SIZES } from '@/ui/theme';
import { getFuelRequsitionById } from './operations';
import type { FuelRequisition } from './records';

/** The code that the station scans: the requisition's id in digits, and nothing else. */
export function FuelQRCodeGenarate({ route }: ScreenProps<{ item: FuelRequisition }>) {
  // Without an id, or with 0, no code is drawn at all.
  const id = route.params.item?.fuelRequsitionId;
  // Right after a proof the item is still the list's old row, without its document, so the photo's
  // id is taken from a fresh record.
  const { record } = useRecord(() => getFuelRequsitionById(id), { when: 'open', ...about(id) });
  return (
    <Page title="QR Code">
      <View style={styles.page}>
        {Boolean(id) && (
          <View role="img" aria-label={`QR code ${plain(id)}`}>
            <QrCode text={plain(id)} size={SIZES.width / 1.6} />
          </View>
        )}
        <CustomImageNew
          imageId={record?.documentId}
          resizeMode="contain"
          imgStyle={styles.photo}
          label="Proof of purchase"
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 20, paddingTop: 25 },
  photo: { width: SIZES.width / 1.02, height: 350 },
});

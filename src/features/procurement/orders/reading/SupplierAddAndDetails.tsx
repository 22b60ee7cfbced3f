/*
 * Renders a supplier page in one of two shapes, decided by isAdd from the route: a required
 * supplier dropdown without options, or a fixed name as title with the details in a grey band.
 * Both show the same sample text, built once when the module loads, and nothing is fetched or
 * submitted.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CardLine } from '@/ui/DocumentCard';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { COLORS } from '@/ui/theme';
import { bankLine } from '../../common/OrderView';

const SAMPLE = bankLine({
  Address: 'Street, town',
  BA: '0000000000000',
  RN: '000000000',
  BN: 'Bank name',
  BBRN: 'Branch name',
});

/** A mock-up of an order's supplier, chosen or read. Its content is fixed, and nothing opens it. */
export function SupplierAddAndDetails({ route }: ScreenProps<{ isAdd?: boolean } | undefined>) {
  // The control serves the dropdown alone, but is created in the reading shape as well, since a
  // hook may not be called conditionally.
  const { control } = useForm<{ supplier: null }>();
  const { isAdd = false } = route.params;
  return (
    <Page title="Supplier Details" bar={{ elevation: false }} contentContainerStyle={styles.page}>
      {isAdd ? (
        <CustomDropDownNew
          name="supplier"
          label="Supplier"
          control={control}
          rules={{ required: true }}
          data={[]}
        />
      ) : (
        <CardLine as="title" text="Supplier name" />
      )}
      <View style={!isAdd && styles.band}>
        <CardLine as="small" text={SAMPLE} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  band: { padding: 12, borderRadius: 8, backgroundColor: COLORS.newGray },
});

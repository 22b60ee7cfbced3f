/*
 * Loads the last purchase of the item named in the route and lays it out as one card of facts. The
 * same load drives the spinner and the failure notice, so a failed read can be told from an item
 * without a purchase. Nothing can be changed here.
 */
import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Facts } from '@/ui/Facts';
import { orText } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { ItemFacts } from '../../common/ItemFacts';
import { getItemsLastPurchaseInformation } from './operations';

/** How an item was last bought. The page stays blank for one that never was. */
export function LastPurchaseInformation({ route }: ScreenProps<{ itemId: number | undefined }>) {
  const { itemId } = route.params;
  // `about(itemId)` ties the record to the item. The rest of the load goes on to the spinner and
  // to `LoadFailed`.
  const { record: last, ...load } = useRecord(
    () => getItemsLastPurchaseInformation(itemId),
    about(itemId),
  );
  // The item's name decides whether there is a card: a record that comes without one is treated
  // like no record. Rate and total are printed as they arrive, under labels that say taka; nothing
  // is converted.
  return (
    <Page
      title="Last Purchase Information"
      pinned={<LoadingContainer isLoading={load.busy} />}
      contentContainerStyle={styles.page}
    >
      <LoadFailed of={load} text="The last purchase could not be loaded." />
      {last && orText(last.itemName) ? (
        <Card style={styles.card}>
          <BlockHead title={orText(last.itemName)} />
          <ItemFacts item={last} typeLabel="Item Type:" />
          <View>
            <Facts
              values="in a column"
              facts={[
                { label: 'Order Quantity', value: orText(last.orderQuantity) },
                { label: 'Purchase Rate (BDT)', value: orText(last.purchaseRate) },
                { label: 'Total Amount (BDT)', value: orText(last.totalAmount) },
                { label: 'Supplier Name', value: orText(last.businessPartnerName) },
                { label: 'Mobile No', value: orText(last.contactNumber) },
                { label: 'Email', value: orText(last.email) },
                { label: 'Address', value: orText(last.businessPartnerAddress) },
              ]}
            />
            <Rule />
          </View>
        </Card>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 24 },
  card: { gap: 8 },
});

/*
 * Lays out one purchase request on top of `RecordDetails`: a note if loading failed, the caller's
 * `above`, the facts, and then the items. The request may be missing, in which case the labels
 * stand without values and no status chip is drawn. The caller supplies the first fact, the last
 * ones and how the items behave, while the facts between are fixed here.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import type { Fact } from '@/ui/Facts';
import { StatusChip } from '@/ui/StatusChip';
import { statusChipOf, type PurchaseRequest } from './purchaseRequest';
import { RequestItems } from './RequestItems';

/**
 * `facts` is left out because it is put together below; other props of `RecordDetails` pass
 * through unchanged.
 */
type Props = Omit<ComponentProps<typeof RecordDetails>, 'facts'> & {
  request: PurchaseRequest | undefined;
  load: ComponentProps<typeof LoadFailed>['of'];
  /** The first fact. The request's status stands beside its label. */
  date: Pick<Fact, 'label' | 'value'>;
  lastFacts: Fact[];
  /**
   * Without `lines`, as these come from the request's own `rowList`.
   */
  items: Omit<ComponentProps<typeof RequestItems>, 'lines'>;
};

/** A whole screen: one purchase request, as its purchaser or its approver reads it. */
export function RequestDetails(props: Props) {
  // `above` is taken out of `page` so that the failure note can be put before it instead of being
  // replaced by it.
  const { request, load, date, lastFacts, items, above, ...page } = props;
  return (
    <RecordDetails
      {...page}
      above={
        <>
          <View style={styles.wide}>
            <LoadFailed of={load} asLine text="This request could not be loaded." />
          </View>
          {above}
        </>
      }
      facts={[
        { icon: 'today', ...date, badge: request && <StatusChip {...statusChipOf(request)} /> },
        { icon: 'business', label: 'Purchase Org.', value: request?.purchaseOrganizationName },
        { icon: 'factory', label: 'Plant', value: request?.plantName },
        { icon: 'warehouse', label: 'Warehouse', value: request?.warehouseName },
        { icon: 'category', label: 'Request Type', value: request?.purchaseRequestTypeName },
        { icon: 'assignment', label: 'Request Purpose', value: request?.purpose },
        ...lastFacts,
      ]}
    >
      <View style={[styles.wide, styles.band]}>
        <Band />
      </View>
      <BlockHead title="Request Item" />
      <View style={styles.items}>
        <RequestItems {...items} lines={asList(request?.rowList)} />
      </View>
    </RecordDetails>
  );
}

/**
 * The margin of -16 makes a block 16 wider on both sides than its neighbours in the page.
 */
const styles = StyleSheet.create({
  wide: { marginHorizontal: -16 },
  band: { marginTop: 4, marginBottom: 16 },
  items: { paddingBottom: 24 },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import type { Fact } from '@/ui/Facts';
import { StatusChip } from '@/ui/StatusChip';
import { statusChipOf, type PurchaseRequest } from './purchaseRequest';
import { RequestItems } from './RequestItems';

type Props = Omit<ComponentProps<typeof RecordDetails>, 'facts'> & {
  request: PurchaseRequest | undefined;
  /** The first fact. The request's status stands beside its label. */
  date: Pick<Fact, 'label' | 'value'>;
  lastFacts: Fact[];
  items: Omit<ComponentProps<typeof RequestItems>, 'lines'>;
};

/** A whole screen: one purchase request, as its purchaser or its approver reads it. */
export function RequestDetails({ request, date, lastFacts, items, ...page }: Props) {
  return (
    <RecordDetails
      {...page}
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
      <View style={styles.band}>
        <Band />
      </View>
      <BlockHead title="Request Item" />
      <View style={styles.items}>
        <RequestItems {...items} lines={asList(request?.rowList)} />
      </View>
    </RecordDetails>
  );
}

const styles = StyleSheet.create({
  band: { marginHorizontal: -16, marginTop: 4, marginBottom: 16 },
  items: { paddingBottom: 24 },
});

/*
 * Shows an order's amounts, quantities, stages and lines. The figures and lines arrive in the
 * route's params and are drawn at once, while the stages are asked for here and fill in later. The
 * figures are therefore as old as the order the previous page held, and loading the stages does
 * not renew them.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { figure, orText, sumOf } from '@/ui/format/fallbacks';
import { TotalBand } from '@/ui/TotalBand';
import { Boxes } from '../../common/Boxes';
import { bankLine, OrderLines, OrderSupplier } from '../../common/OrderView';
import { PageBlock } from '../../common/PageBlock';
import { getSupplyChainTracking, SupplyTracking } from '../../common/SupplyTracking';
import type { PurchaseOrderLine } from '../../common/order';
import type { trackingOf } from './rules';

/** How far an order has come. All but the stages is handed over by the order's details. */
export function ProductTrackingDetails({ route }: ScreenProps<ReturnType<typeof trackingOf>>) {
  const { purchaseOrderId, businessPartnerId, purchaseOrderNo, currencyCode } = route.params;
  // Either may be missing, which is why both are read with `?.` below.
  const { SupplierInfo, Calculation } = route.params;
  // `asList` gives the sum and the list below an array to work on even when the params bring no
  // lines.
  const lines = asList<PurchaseOrderLine>(route.params.OrderItemList);
  const tracking = useRecord(
    () => getSupplyChainTracking(purchaseOrderId, businessPartnerId, 'Purchase Order'),
    { when: 'open', ...about(purchaseOrderId) },
  );

  // Meant for the texts put together here; the lines further down get the code as it came.
  const currency = orText(currencyCode);
  // The ordered and received quantities come ready-made, but the rest is added up from the lines:
  // 5, 0 and 7 left make 12.
  const head = (
    <>
      <View style={styles.top}>
        <OrderSupplier
          name={orText(SupplierInfo?.businessPartnerName)}
          bank={bankLine(SupplierInfo)}
        />
        <TotalBand
          isEven
          texts={[
            `Net Amount ${currency} ${figure(Calculation?.netAmount)}`,
            `Total VAT ${currency} ${figure(Calculation?.totalVat)}`,
          ]}
        />
        <Boxes
          of={[
            { label: 'Total Order Quantity', value: figure(Calculation?.totalOrderQty) },
            { label: 'Receive Quantity', value: figure(Calculation?.receiveQty) },
          ]}
        />
        <Boxes
          of={[{ label: 'Rest Quantity', value: figure(sumOf(lines.map((one) => one.restQty))) }]}
        />
      </View>
      <SupplyTracking of={tracking} />
      <PageBlock>
        <BlockHead
          title="Order Item List"
          hint={`You have added items by ${orText(purchaseOrderNo)}`}
        />
      </PageBlock>
    </>
  );

  // The blocks above are handed to `OrderLines` as its head instead of being placed before it, so
  // they belong to the same list as the lines.
  return (
    <Page title="Product Tracking Details" isScrollView={false}>
      <OrderLines
        of={lines}
        currencyCode={currencyCode}
        opens="POOrderItemsDetails"
        hasAmounts
        head={head}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ top: { gap: 8, padding: 16 } });

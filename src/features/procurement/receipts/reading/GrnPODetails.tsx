/*
 * Shows the purchase order that a receipt was made against. The route brings the receipt, whose
 * header names the order, and the order itself is loaded here. OrderView gets a copy with currency
 * and units filled in, while the screen for other info gets the order as it was loaded.
 */
import { asList } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { UnitNote } from '@/ui/blocks';
import { Facts } from '@/ui/Facts';
import { orText } from '@/ui/format/fallbacks';
import { currencyOf } from '../../common/currency';
import { useStoredOrder, type PurchaseOrderLine } from '../../common/order';
import { orderFacts, OrderView } from '../../common/OrderView';
import { sourcingById } from '../../common/sourcing';
import { unitOf } from '../../common/units';
import type { InventoryTransactionDetails } from '../records';

/** The order behind a receipt. */
export function GrnPODetails({ route }: ScreenProps<{ grnData: InventoryTransactionDetails }>) {
  // A receipt without a header gives no id here instead of an error.
  const { order, ...load } = useStoredOrder(route.params.grnData?.header?.referenceId);
  const { date, number, type, organisation, plant, warehouse, payDays, supplier } =
    orderFacts(order);
  // The organisation is told in two words only: whatever is not local reads as Foreign.
  const { isLocal } = sourcingById(order?.purchaseOrganizationId);
  // What a server does not tell is taka, and pieces.
  const asRead = order && {
    ...order,
    currencyCode: currencyOf(order),
    rowList: asList<PurchaseOrderLine>(order.rowList).map((row) => ({
      ...row,
      uoMname: unitOf(row),
    })),
  };
  // Until the order has come asRead stays undefined, so OrderView is given no half-filled copy.
  // The date fact is reused from orderFacts with its badge taken off.
  return (
    <Page title="Purchase Order Details" isScrollView={false}>
      <LoadFailed of={load} asLine text="This order could not be loaded." />
      <OrderView
        order={asRead}
        head={
          <>
            <UnitNote text={`Purchase order in ${orText(order?.businessUnitName)}.`} />
            <Facts
              facts={[
                { ...date, badge: undefined },
                number,
                type,
                { ...organisation, value: isLocal ? 'Local' : 'Foreign' },
                plant,
                warehouse,
                payDays,
                supplier,
              ]}
            />
          </>
        }
        otherInfo={['POOtherInfoDetails', { poData: order }]}
        otherInfoLink="Details"
        isUnrounded
      />
    </Page>
  );
}

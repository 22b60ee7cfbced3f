import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import { useGoBack, useOpen, type ScreenProps } from '@/patterns/screens';
import { BarLink, buttonPair } from '@/ui/blocks';
import { Facts } from '@/ui/Facts';
import { useApprove } from '../../common/documentApproval/useApprove';
import { useStoredOrder } from '../../common/order';
import { orderFacts, OrderView } from '../../common/OrderView';

type Params = {
  purchaseOrderId: Id;
  itemApprovalId: Id;
  itemQuantity?: number;
  preparedBy?: string;
};

/** An order before its approver. */
export function PurchaseOrderApprovalDetails({ route }: ScreenProps<Params>) {
  const { purchaseOrderId: id, itemApprovalId, itemQuantity, preparedBy } = route.params;
  const { order, ...load } = useStoredOrder(id);
  const approval = useApprove('Purchase Order');
  const open = useOpen();
  const goBack = useGoBack();
  const approve = () =>
    approval.run({ approvalId: itemApprovalId, reffId: id, quantity: itemQuantity });

  const facts = orderFacts(order);
  const openChain = () => open(['PurchaseOrderApprovalList', { transactionyId: id }]);
  return (
    <Page
      title="Details"
      isScrollView={false}
      bar={{ components: <BarLink text="Approver List" onPress={openChain} /> }}
      {...(!approval.busy && buttonPair(['Go Back', goBack], ['Approve', approve]))}
      // Nobody approves what they could not read.
      secondBtnDisable={!order}
    >
      <LoadFailed of={load} over={order} asLine text="This order could not be loaded." />
      <OrderView
        order={order}
        head={
          <Facts
            facts={[
              { ...facts.date, label: 'Order Date' },
              facts.number,
              facts.type,
              facts.organisation,
              facts.plant,
              facts.warehouse,
              facts.reference,
              facts.payDays,
              facts.supplier,
              { icon: 'person', label: 'Prepared By', value: preparedBy },
            ]}
          />
        }
        otherInfo={['PurchaseOrderOtherInfoDetails', { poData: order }]}
        opens="PurchasecOrderItemsDetails"
        hasButtons
      />
    </Page>
  );
}

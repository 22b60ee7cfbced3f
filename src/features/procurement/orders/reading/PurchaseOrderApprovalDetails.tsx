/*
 * Shows an order to its approver, with one button to go back and one to approve. The loaded order
 * goes to the view and also to `useApprove`, along with the approval step named by the route. That
 * hook runs the approval and gets two ways to fetch the order: one for its own reading and one
 * that reloads the page.
 */
import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page } from '@/patterns/Page';
import { useGoBack, useOpen, type ScreenProps } from '@/patterns/screens';
import { BarLink, buttonPair } from '@/ui/blocks';
import { Facts } from '@/ui/Facts';
import { useApprove } from '../../common/documentApproval/useApprove';
import { foundIn, getPurchaseOrderDetailsData, useStoredOrder } from '../../common/order';
import { orderFacts, OrderView } from '../../common/OrderView';

type Params = {
  purchaseOrderId: Id;
  /**
   * May be undefined but not left out, so the opening screen has to state that it has no step.
   */
  itemApprovalId: number | undefined;
  itemQuantity?: number;
  preparedBy?: string;
};

/** An order before its approver. */
export function PurchaseOrderApprovalDetails({ route }: ScreenProps<Params>) {
  const { purchaseOrderId: id, itemApprovalId, itemQuantity, preparedBy } = route.params;
  const { order, ...load } = useStoredOrder(id);
  // Called before the order is there: `plantId` and `record` are undefined at first and follow
  // once it has loaded.
  const approval = useApprove('Purchase Order', {
    id,
    plantId: order?.plantId,
    step: { approvalId: itemApprovalId, quantity: itemQuantity },
    record: order,
    // Asks the server again instead of using the order on the page, which may have changed since
    // it was loaded.
    read: async () => foundIn(await getPurchaseOrderDetailsData(id)),
    reload: load.reload,
  });
  const open = useOpen();
  const goBack = useGoBack();

  const facts = orderFacts(order);
  const openChain = () => open(['PurchaseOrderApprovalList', { transactionyId: id }]);
  // While an approval is running the pair of buttons is not passed at all, so a second tap cannot
  // start another; spreading `false` adds no props. "Approve" is the second of the pair, hence
  // `secondBtnDisable`. The preparer's name comes from the route, not from the order.
  return (
    <Page
      title="Details"
      isScrollView={false}
      bar={{ components: <BarLink text="Approver List" onPress={openChain} /> }}
      {...(!approval.busy && buttonPair(['Go Back', goBack], ['Approve', () => approval.run()]))}
      // Nobody approves what they could not read.
      secondBtnDisable={!order}
    >
      <LoadFailed of={load} asLine text="This order could not be loaded." />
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

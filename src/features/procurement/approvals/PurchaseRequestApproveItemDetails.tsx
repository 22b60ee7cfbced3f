/*
 * Shows one purchase request to its approver and lets them approve it. `usePurchaseRequest` loads
 * what is on show, and `useApprove` gets that as `record`, together with `read` for a fresh copy
 * and `reload` to renew the screen. Either of the two being busy shows the loading sign.
 */
import type { Id } from '@/network/answers';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { BarLink, buttonPair } from '@/ui/blocks';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useBuyer } from '../common/buyer';
import { useApprove } from '../common/documentApproval/useApprove';
import { getPurchaseRequest, getStatus, usePurchaseRequest } from '../common/purchaseRequest';
import { RequestDetails } from '../common/RequestDetails';

type Params = {
  purchaseRequestId: Id;
  /**
   * The key must be passed even when there is no value, so a caller cannot forget it unnoticed.
   */
  itemApprovalId: number | undefined;
  itemQuantity?: number;
  requestedBy?: string;
};

export function PurchaseRequestApproveItemDetails({ route, navigation }: ScreenProps<Params>) {
  const { purchaseRequestId, itemApprovalId, itemQuantity, requestedBy } = route.params;
  const { request, ...load } = usePurchaseRequest(purchaseRequestId);
  const { businessUnitId } = useBuyer();
  const approval = useApprove('Purchase Request', {
    id: purchaseRequestId,
    plantId: request?.plantId,
    step: { approvalId: itemApprovalId, quantity: itemQuantity },
    record: request,
    // Asks for the request itself instead of using the one on show, so that the two can be
    // compared.
    read: () => getPurchaseRequest(businessUnitId, purchaseRequestId),
    reload: load.reload,
  });
  const goBack = useGoBack();

  const openChain = () =>
    navigation.navigate('PuchaseRequestApproverList', { transactionyId: purchaseRequestId });
  // A request that has not loaded counts as not approved: the buttons are there, but `Approve` is
  // disabled.
  const isApproved = request !== undefined && getStatus(request) === 'Approved';

  return (
    <RequestDetails
      title="Details"
      bar={{ components: <BarLink text="Approver List" onPress={openChain} /> }}
      pinned={<LoadingContainer isLoading={load.busy || approval.busy} />}
      request={request}
      load={load}
      date={{ label: 'Request Date', value: dateOr(request?.requestDate) }}
      lastFacts={[{ icon: 'person', label: 'Requested By', value: requestedBy }]}
      items={{ nameOf: ({ itemName }) => orText(itemName), quantityLabel: 'Request Quantity: ' }}
      {...(!isApproved && buttonPair(['Go Back', goBack], ['Approve', () => approval.run()]))}
      // Nobody approves what they could not read.
      secondBtnDisable={!request}
    />
  );
}

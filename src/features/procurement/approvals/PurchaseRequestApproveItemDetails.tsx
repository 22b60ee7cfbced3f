import type { Id } from '@/network/answers';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { BarLink, buttonPair } from '@/ui/blocks';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useApprove } from '../common/documentApproval/useApprove';
import { getStatus, usePurchaseRequest } from '../common/purchaseRequest';
import { RequestDetails } from '../common/RequestDetails';

type Params = {
  purchaseRequestId: Id;
  itemApprovalId: Id;
  itemQuantity?: number;
  requestedBy?: string;
};

export function PurchaseRequestApproveItemDetails({ route, navigation }: ScreenProps<Params>) {
  const { purchaseRequestId, itemApprovalId, itemQuantity, requestedBy } = route.params;
  const { request, ...load } = usePurchaseRequest(purchaseRequestId);
  const approval = useApprove('Purchase Request');
  const goBack = useGoBack();

  const approve = () =>
    approval.run({ approvalId: itemApprovalId, reffId: purchaseRequestId, quantity: itemQuantity });
  const openChain = () =>
    navigation.navigate('PuchaseRequestApproverList', { transactionyId: purchaseRequestId });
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
      {...(!isApproved && buttonPair(['Go Back', goBack], ['Approve', approve]))}
      // Nobody approves what they could not read.
      secondBtnDisable={!request}
    />
  );
}

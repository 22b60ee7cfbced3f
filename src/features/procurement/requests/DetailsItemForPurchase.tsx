/*
 * Shows one purchase request and offers to edit or delete it while its status is pending. The
 * route's id drives the load, and the loaded request feeds the shared details layout. Two ways
 * lead to the chain of approvers, which differ in a single flag. Deleting is a change of status
 * sent through `updatePurchaseRequestStatus`, after which the screen goes one step back.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import type { ScreenProps } from '@/patterns/screens';
import { BarLink, UnitNote } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../common/buyer';
import { getStatus, requiredDateOf, usePurchaseRequest } from '../common/purchaseRequest';
import { RequestDetails } from '../common/RequestDetails';
import { nameWith } from '../common/RequestItems';
import { updatePurchaseRequestStatus } from './operations';

export function DetailsItemForPurchase({
  route,
  navigation,
}: ScreenProps<{ purchaseRequestId: Id }>) {
  const { purchaseRequestId } = route.params;
  const { erpUserId } = useBuyer();
  const { request, ...load } = usePurchaseRequest(purchaseRequestId);
  // False until the request has arrived, so neither edit nor delete is offered during the load or
  // after a failed one. Testing for undefined here also lets TypeScript accept
  // `request.purchaseRequestId` further down without another check.
  const isPending = request !== undefined && getStatus(request) === 'Pending';

  const remove = useAction({
    // Takes the id from the route, which is known before anything is loaded.
    decides: () => [{ purchaseRequestId }],
    // The `?.` is for the type: `remove` is handed to the layout only when `isPending` holds, and
    // then the request is there.
    call: () => updatePurchaseRequestStatus(request?.purchaseRequestId, 'Delete', erpUserId),
    says: { done: 'Deleted successfully!', otherwise: 'Something Went Wrong!', tone: 'warning' },
    rereadAfterFailure: load.reload, // it may have been approved meanwhile
    back: 1,
  });

  // Returns a handler, so `openChain(false)` in the bar navigates on press and not while drawing.
  // The bar's link passes false, the "Approved By" line true; the screen and the other params are
  // the same.
  const openChain = (isApprovedBy: boolean) => () =>
    navigation.navigate('PurchaseRequestApproval', {
      transactionyId: purchaseRequestId,
      fromApplication: 'Purchase Request',
      isApprovedBy,
    });

  return (
    <RequestDetails
      title="Request Details"
      bar={{
        deleteIcon: 'delete-outline',
        components: <BarLink text="Approver" onPress={openChain(false)} />,
      }}
      edit={isPending ? ['CreateEditPurchase', { prId: request.purchaseRequestId }] : undefined}
      remove={isPending ? remove : undefined}
      pinned={<LoadingContainer isLoading={load.busy} size="large" />}
      above={
        <UnitNote
          text={`Purchase request will remain in ${orText(request?.businessUnitName)}.`}
          hasIcon={false}
        />
      }
      request={request}
      load={load}
      date={{ label: 'Required Date', value: dateOr(request && requiredDateOf(request)) }}
      lastFacts={[
        { icon: 'person', label: 'Request By', value: request?.requestBy },
        {
          icon: 'how-to-reg',
          label: 'Approved By',
          value: <ToApprovers />,
          onPress: openChain(true),
        },
      ]}
      items={{
        nameOf: nameWith('itemCode'),
        titleOf: nameWith('itemId'),
        quantityLabel: 'Quantity: ',
      }}
    />
  );
}

/**
 * Draws the text and the chevron but handles no press itself. The press belongs to the `onPress`
 * of the fact in which it stands, so used elsewhere it would look like a link and do nothing.
 */
const ToApprovers = () => (
  <View style={styles.link}>
    <CustomTextNew text="Click to see the list of approvers" txtStyle={styles.linkText} />
    <Icon name="chevron-right" size={22} color={COLORS.graySubText} />
  </View>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  linkText: { flex: 1, color: '#3366CC', fontSize: 15, lineHeight: 22 },
});

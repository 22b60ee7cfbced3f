/*
 * Lists the receipts that came along with the order in the route, without a request of its own.
 * They are the set the selection may choose from, and the app bar, the head of the list and the
 * footer draw on that one selection. What was begun in the list of orders arrives as text and is
 * handed to `useSelection`, so a bill can be started there and finished here.
 */
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { orNA } from '@/ui/format/fallbacks';
import { OrderToBill } from './cards';
import type { SupplierBillAttachmentGrn, SupplierBillAttachmentPO } from './records';
import { SelectableReceipt } from './SelectableReceipt';
import { SelectionButtons, SelectionFiles, SelectionTexts } from './SelectionParts';
import { useBiller } from './useBiller';
import { useSelection } from './useSelection';

const TITLE = 'PO for GRN';

type Params = {
  item: SupplierBillAttachmentPO;
  supplierId: Id;
  /** What was selected in the list of orders goes on here. */
  selection?: string;
};

/** All receipts of one order, as its list has loaded them. */
export function BillSubmitDetails({ route }: ScreenProps<Params>) {
  const { item, supplierId, selection } = route.params;
  // The order is checked here and not in `Receipts`, so that the hooks there run only once there
  // is an order to read from.
  if (!item) return <NoRecord title={TITLE} />;
  return <Receipts order={item} supplierId={supplierId} begunAs={selection} />;
}

type Props = { order: SupplierBillAttachmentPO; supplierId: Id; begunAs: string | undefined };

function Receipts({ order, supplierId, begunAs }: Props) {
  const receipts = asList<SupplierBillAttachmentGrn>(order.supplierBillAttachmentGrn);
  // There is no `reload` here, unlike in the list of orders: the receipts come from the route, so
  // there is no query to repeat.
  const selection = useSelection({
    biller: useBiller(supplierId),
    begunAs,
    among: receipts,
    back: 1,
  });
  // `CustomFlatList` does the scrolling, which is why the page's own scroll view is off.
  return (
    <Page
      title={TITLE}
      bar={{ components: selection.isOn && <SelectionButtons of={selection} /> }}
      isScrollView={false}
      isHeld={selection.submit.busy}
      footer={selection.isOn && <SelectionTexts of={selection} hasLongNumber />}
    >
      <CustomFlatList
        data={receipts}
        headerComponent={
          <View style={styles.head}>
            <OrderToBill order={order} text={orNA} />
            {selection.isOn && <SelectionFiles of={selection} />}
          </View>
        }
        RenderItems={({ item }) => (
          <SelectableReceipt
            order={order}
            receipt={item}
            supplierId={supplierId}
            selection={selection}
            noCode=""
          />
        )}
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  head: { gap: 12, paddingTop: 16, paddingBottom: 4 },
});

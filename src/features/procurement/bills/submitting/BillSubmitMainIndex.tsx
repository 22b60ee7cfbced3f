/*
 * Loads the orders of one supplier page by page, and lets the receipts of the unfolded order be
 * gathered into a bill. The screen holds the key of the unfolded order and a single selection,
 * which it hands down to the cards. The row, the order and the receipts open to selection are
 * worked out from that key on each render. Unfolding, folding and a new search text therefore
 * clear the selection, as it belongs to one order only.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { useSearchedPages } from '../../common/useLanding';
import { OrderToBill } from './cards';
import { getSupplierBillAttachment } from './operations';
import type { SupplierBillAttachmentGrn, SupplierBillAttachmentPO } from './records';
import { SelectableReceipt } from './SelectableReceipt';
import { SelectionButtons, SelectionFiles, SelectionTexts } from './SelectionParts';
import { useBiller } from './useBiller';
import { useSelection, type Selection } from './useSelection';

/** Given by a buyer, who bills in place of this supplier. */
type Supplier = {
  supplierId?: Id;
  businessPartnerName?: string;
  contactNumber?: string;
  email?: string;
};

/**
 * With five receipts, those at 0, 1 and 2 are shown, the fifth only while it is selected, and the
 * link to all of them appears because 5 > 3. An order with exactly three has no link.
 */
const SHOWN = 3;

const receiptsOf = (order: SupplierBillAttachmentPO | undefined) =>
  asList<SupplierBillAttachmentGrn>(order?.supplierBillAttachmentGrn);

/**
 * The code keeps an order recognisable when a search or a reload moves it to another row. The
 * position only steps in where there is no code.
 */
const keyOf = (order: SupplierBillAttachmentPO, at: number) => orText(order.poCode, String(at));

/** The orders of which goods have arrived. One at a time unfolds its receipts, which can be billed. */
export function BillSubmitMainIndex({ route }: ScreenProps<Supplier | undefined>) {
  // The default 0 makes `useBiller` ask for the goods of the signed-in supplier. With 4001 it asks
  // by `supplierId` 4001 and bills under that id.
  const { supplierId = 0, businessPartnerName, contactNumber, email } = route.params;
  const biller = useBiller(supplierId);
  const { list, search } = useSearchedPages<SupplierBillAttachmentPO>(
    (pageNo, text) => getSupplierBillAttachment(biller.query, text, pageNo),
    [biller.query],
  );
  const [unfolded, setUnfolded] = useState<string>();
  // With codes PO-1 and PO-2 and PO-2 unfolded, this is 1. With nothing unfolded, or the order not
  // among the loaded rows, it is -1, and `list.rows[-1]` gives no order. Should a key occur twice,
  // the first row wins, so at most one card is unfolded.
  const place = list.rows.findIndex((order, at) => keyOf(order, at) === unfolded);
  const order = list.rows[place];
  const selection = useSelection({
    biller,
    among: receiptsOf(order),
    // A text is the reason against billing, and undefined means there is none.
    refuse: () => (order?.poCode ? undefined : 'An order without a code cannot be billed.'),
    reload: list.reload,
  });

  // The selection is cleared on folding as well as on unfolding another order, since its receipts
  // must come from the order that is open.
  function toggleCollapse(key: string) {
    setUnfolded(key === unfolded ? undefined : key);
    selection.clear();
  }

  function seek(text: string) {
    // Who leaves the search wants to submit what it has found: its bar hides that button.
    if (text) selection.clear();
    search.setInputText(text);
  }

  // An empty text counts as absent here, so the head is left out unless at least one of the three
  // has something to show.
  const hasHead = [businessPartnerName, contactNumber, email].some(Boolean);
  // `setInputText` has to come after the spread of `search`, else the plain setter would replace
  // `seek` and a new search would keep the old selection.
  return (
    <RecordList
      title="PO for GRN Main"
      bar={{ components: selection.isOn && <SelectionButtons of={selection} /> }}
      isHeld={selection.submit.busy}
      footer={selection.isOn && <SelectionTexts of={selection} />}
      list={list}
      search={{ ...search, setInputText: seek }}
      wait="over"
      grownRow={place}
      head={
        hasHead ? (
          <View style={styles.head}>
            <CardLine as="title" text={businessPartnerName} />
            <CardLine as="small" text={`${orText(contactNumber)}, ${orText(email)}`} />
          </View>
        ) : undefined
      }
      card={(row, at) => (
        <OrderCard
          order={row}
          supplierId={supplierId}
          selection={selection}
          isUnfolded={at === place}
          onToggle={() => toggleCollapse(keyOf(row, at))}
        />
      )}
    />
  );
}

type CardProps = {
  order: SupplierBillAttachmentPO;
  supplierId: Id;
  selection: Selection;
  isUnfolded: boolean;
  onToggle: () => void;
};

function OrderCard({ order, supplierId, selection, isUnfolded, onToggle }: CardProps) {
  const open = useOpen();
  const receipts = receiptsOf(order);
  // Takes the selection along in its text form, so that the details screen can go on with it.
  const viewAll = () =>
    open(['BillSubmitDetails', { item: order, supplierId, selection: selection.key }]);
  return (
    <Card role="group" aria-label={orText(order.poCode)}>
      <OrderToBill order={order} open="Unsubmitted Bill">
        {receipts.length > 0 && (
          <IconButton
            name={isUnfolded ? 'expand-less' : 'expand-more'}
            label={isUnfolded ? 'Hide receipts' : 'Show receipts'}
            onPress={onToggle}
            style={styles.arrow}
          />
        )}
      </OrderToBill>
      {isUnfolded && (
        <>
          {selection.isOn && <SelectionFiles of={selection} />}
          {receipts.map(
            (receipt, at) =>
              // Whatever is billed from here is on show.
              (at < SHOWN || selection.isSelected(receipt)) && (
                <SelectableReceipt
                  key={at}
                  order={order}
                  receipt={receipt}
                  supplierId={supplierId}
                  selection={selection}
                  noCode="N/A"
                />
              ),
          )}
          {receipts.length > SHOWN && (
            <View style={styles.all}>
              <TextLink text="View all GRN" onPress={viewAll} />
            </View>
          )}
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { paddingTop: 10, paddingHorizontal: 4 },
  arrow: { marginVertical: -10, marginRight: -12 },
  all: { alignItems: 'center', paddingTop: 16 },
});

/*
 * Takes a goods receipt from the route and sends a bill for it, with files, a bill number and a
 * comment. The outer component only checks that there is a receipt; the form below it holds the
 * fields, the files and the action. On submit the files are waited for, then the input is checked,
 * and only then is the bill built and sent. After that the user is taken back to the list of
 * orders, however many screens lie in between.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList, trimmed, type Id } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { FileCards } from '@/patterns/files/FileCards';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CardLine } from '@/ui/DocumentCard';
import { Entries } from '@/ui/Entries';
import { amountOf, dateOr, figure, orNA, orText, plain, sumOf } from '@/ui/format/fallbacks';
import { TotalBand } from '@/ui/TotalBand';
import { billOfReceipt, type BillText } from '../../common/billRows';
import { useNewFiles } from '../../common/files/NewFiles';
import { PageBlock } from '../../common/PageBlock';
import { unitOf } from '../../common/units';
import { priceOf } from '../prices';
import { BillState, OpenAmount } from './cards';
import { billOneReceipt } from './operations';
import type { SupplierBillAttachmentGrn } from './records';
import { useBiller } from './useBiller';

/**
 * Shared by the form and by the page that stands in when there is no receipt.
 */
const TITLE = 'PO for GRN';

/**
 * Apart from the receipt and the supplier, these are facts of the order that are only shown; the
 * amount of the bill itself comes from the receipt.
 */
type Params = {
  attchData: SupplierBillAttachmentGrn;
  supplierId: Id;
  /** Of the order. */
  unsubmittedAmount?: number;
  totalAmount?: number;
  currencyId?: number;
  currencyCode?: string;
};

/** Bills one goods receipt. */
export function BillSubmitCreate({ route }: ScreenProps<Params>) {
  const { attchData } = route.params;
  // Checked here and not in the form, because the form calls hooks, and those must not be skipped
  // by an early return between them.
  if (!attchData) return <NoRecord title={TITLE} />;
  return <BillForm {...route.params} receipt={attchData} />;
}

/** How many screens lie between this one and the list of orders, itself included. */
function useWayToOrders() {
  // With the list of orders at place 1 of the stack and this screen at 3, the result is 3 - 1 = 2
  // steps back.
  const { key } = useRoute();
  const { routes = [] } = useNavigation().getState() ?? {};
  // Found by key, since a name can stand in the stack more than once while a key belongs to one
  // entry.
  const place = routes.findIndex((route) => route.key === key);
  const orders = routes.findIndex(({ name }) => name === 'BillSubmitMainIndex');
  // If the list of orders is not in the stack, as when this screen was opened from elsewhere, it
  // goes back a single step.
  return orders < 0 ? 1 : place - orders;
}

/**
 * The type of one entry in `orderItem`; `NonNullable` is needed because that list may be missing.
 */
type Line = NonNullable<SupplierBillAttachmentGrn['orderItem']>[number];

function BillForm({ receipt, ...order }: Partial<Params> & { receipt: SupplierBillAttachmentGrn }) {
  const { userId } = useBiller(order.supplierId);
  const back = useWayToOrders();
  const form = useForm<BillText>({ defaultValues: { comment: '', billNumber: '' } });
  const files = useNewFiles();
  const code = orText(order.currencyCode);
  const lines = asList<Line>(receipt.orderItem);

  // `onSubmit` also carries `busy`, which holds the page and takes the button away while the call
  // runs, so a second press cannot send the bill twice.
  const onSubmit = useAction({
    changes: () => [receipt],
    async call() {
      // The only one may still be on its way.
      const attached = await files.settled();
      // Read after the wait, so that the bill carries the fields as they stand when it is sent.
      // Both checks throw before the request is made. The attachment comes first: with both
      // missing, only "Add Attachment" is told. A number made of spaces counts as missing.
      const bill = form.getValues();
      if (attached.length === 0) throw new NotSent('Add Attachment');
      if (!trimmed(bill.billNumber)) throw new NotSent('Add Bill No.');
      return billOneReceipt(billOfReceipt(receipt, bill, attached, userId));
    },
    says: {
      done: serverTextOr('Submit successfully'),
      otherwise: serverTextOr('Something Went Wrong!'),
      tone: 'warning',
    },
    back,
  });

  // The amount beside "Bill" is the receipt's own total, while "Net Amount" is added up from its
  // lines here. They come from different fields, so neither should be replaced by the other.
  return (
    <Page
      title={TITLE}
      isKeyboardAware
      isHeld={onSubmit.busy}
      isFloatBottomButton={!onSubmit.busy}
      btnText="Submit"
      singleFloatBtmBtnPress={onSubmit.run}
    >
      <View style={styles.block}>
        <CardLine as="title" text={`Purchase Order ${code} ${figure(order.totalAmount, 2)}`} />
        <OpenAmount text={`GRN unsubmitted ${code} ${plain(order.unsubmittedAmount)}`} />
      </View>
      <PageBlock gap={2}>
        <View style={styles.line}>
          <CardLine as="small" text={dateOr(receipt.createdAt)} />
          <CardLine as="small" text={`Total Item ${orNA(receipt.totalItemCount)}`} />
        </View>
        <View style={styles.line}>
          <CardLine as="title" text={orNA(receipt.grnCode)} />
          <CardLine text={`Bill ${code} ${plain(receipt.totalAmount)}`} />
        </View>
        <View style={styles.line}>
          <CardLine as="small" text={`Ref: ${orNA(receipt.refCode)}`} />
          <BillState isBilled={receipt.isSubmitted} />
        </View>
      </PageBlock>
      <PageBlock gap={20}>
        <FileCards
          title="Attachment for suppliers"
          files={files.files}
          onAdd={files.add}
          onRemove={files.remove}
        />
        <Fields
          form={form}
          fields={[
            { name: 'comment', as: 'lines', label: 'Comments (If any)' },
            { name: 'billNumber', as: 'lines', label: 'Bill No.', isImportant: true },
          ]}
        />
      </PageBlock>
      <PageBlock>
        <BlockHead title="Order Item List" hint="You have added items by reference" />
        <TotalBand
          texts={[`Net Amount ${code} ${figure(sumOf(lines.map((row) => row.totalAmount)), 2)}`]}
        />
        <Entries
          hasArrows={false}
          of={lines.map((row) => ({
            title: row.itemName,
            lines: [
              `Order Quantity: ${plain(row.orderQty)} ${unitOf(row)},  Price ${code} ${shownPrice(row)}`,
              `Total Amount ${code} ${plain(row.totalAmount)}`,
            ],
          }))}
        />
      </PageBlock>
    </Page>
  );
}

/**
 * Without a price the text stays empty and `priceOf` is not reached. Otherwise the price is turned
 * into an amount first.
 */
const shownPrice = ({ price }: Line) => orText(price) && priceOf(amountOf(price));

const styles = StyleSheet.create({
  block: { gap: 2, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
});

import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { useOpen, type To } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import type { Entry } from '@/ui/Entries';
import type { Fact } from '@/ui/Facts';
import { dateOr, figureIn, orNA, orText, plain, sumOf } from '@/ui/format/fallbacks';
import { getStatusColor } from '@/ui/looks/status';
import { StatusChip } from '@/ui/StatusChip';
import { TotalBand } from '@/ui/TotalBand';
import { EntryList } from './EntryList';
import type { PurchaseOrderDetails, PurchaseOrderLine } from './order';
import { PageBlock } from './PageBlock';
import { sourcingById } from './sourcing';

type Bank = 'Address' | 'BA' | 'RN' | 'BN' | 'BBRN';

/** A supplier's address, account, routing number, bank and branch. A missing one leaves its place. */
export const bankLine = (of: Partial<Record<Bank, unknown>> | undefined) =>
  (['Address', 'BA', 'RN', 'BN', 'BBRN'] as const)
    .map((name) => `${name}: ${orText(of?.[name])}`)
    .join(', ');

export const bankOf = (order: PurchaseOrderDetails = {}) => ({
  Address: orText(order.supplierAddress),
  BA: orText(order.supplierBankAccount),
  RN: orText(order.supplierRoutingNo),
  BN: orText(order.supplierBankName),
  BBRN: orText(order.supplierBankBranchName),
});

export const OrderSupplier = ({ name, bank }: { name: string; bank: string }) => (
  <View style={styles.supplier}>
    <CardLine as="title" text={name} />
    <CardLine as="small" text={bank} />
  </View>
);

const OrderStatus = ({ status }: { status: string | undefined }) => (
  <StatusChip text={status} colours={{ background: getStatusColor(status) }} />
);

const fact = (icon: string, label: string, value: unknown): Fact => ({
  icon,
  label,
  value: plain(value),
});

/** An order's facts under their usual labels. A screen picks its own, and renames what it must. */
export const orderFacts = (order: PurchaseOrderDetails = {}) => ({
  date: {
    ...fact('today', 'Order Created', dateOr(order.purchaseOrderDate)),
    badge: <OrderStatus status={order.status} />,
  },
  number: fact('tag', 'Purchase Order ID', order.purchaseOrderNo),
  type: fact('category', 'Order Type', order.purchaseOrderTypeName),
  organisation: fact(
    'business',
    'Purchase Org.',
    sourcingById(order.purchaseOrganizationId).isLocal ? 'Local' : 'Foreign',
  ),
  plant: fact('factory', 'Plant', order.plantName),
  warehouse: fact('warehouse', 'Warehouse', order.warehouseName),
  reference: fact('link', 'Reference Type', order.referenceTypeName),
  payDays: fact('event', 'Pay days (After MRR)', order.paymentDaysAfterDelivery),
  supplier: {
    icon: 'storefront',
    label: 'Supplier',
    value: <OrderSupplier name={orNA(order.businessPartnerName)} bank={bankLine(bankOf(order))} />,
  },
});

/** What an order costs, as its server has added it up; the VAT as its lines have it. */
export function orderTotals(order: PurchaseOrderDetails | undefined) {
  const lines = asList<PurchaseOrderLine>(order?.rowList);
  return { net: order?.totalAmount, vat: sumOf(lines.map(({ vatAmount }) => vatAmount)) };
}

function totalTexts(order: PurchaseOrderDetails | undefined, decimals: number | undefined) {
  const { net, vat } = orderTotals(order);
  const figure = figureIn(order);
  const amounts = [
    ['Net Amount', figure(net, typeof net === 'number' ? decimals : undefined)],
    ['Total VAT', figure(vat, decimals)],
  ];
  return amounts.map(([name, amount]) => `${name} ${orText(order?.currencyCode)} ${amount}`);
}

/** The two routes show a line alike: one for the approver, one for everybody else. */
type LineRoute = 'POOrderItemsDetails' | 'PurchasecOrderItemsDetails';

type LinesProps = {
  of: readonly PurchaseOrderLine[];
  currencyCode: string | undefined;
  /** Without it a line cannot be pressed. */
  opens?: LineRoute;
  /** Says what each line costs, without VAT. */
  hasAmounts?: boolean;
  head: ReactElement;
  /** The frame has buttons at its bottom. */
  hasButtons?: boolean;
};

/** An `EntryList` of an order. */
export function OrderLines({ currencyCode, opens, hasAmounts, ...list }: LinesProps) {
  const open = useOpen();
  const currency = orText(currencyCode);
  const entryOf = (row: PurchaseOrderLine): Entry => ({
    title: row.itemName,
    lines: [
      `Order Quantity: ${plain(row.orderQty)} ${orText(row.uoMname)}, ` +
        `Base Price ${currency} ${plain(row.basePrice)}`,
      hasAmounts ? `Total Amount: ${currency} ${orText(row.finalPrice)}` : '',
    ],
    onPress: opens && (() => open([opens, { poItemData: row, currencyCode }])),
  });
  return <EntryList {...list} entryOf={entryOf} />;
}

type Props = Pick<LinesProps, 'opens' | 'hasAmounts' | 'hasButtons'> & {
  /** Without it the page shows its labels and fixed texts. */
  order: PurchaseOrderDetails | undefined;
  /** The first block: `Facts`, and whatever the screen puts between them. */
  head: ReactNode;
  /** Further blocks, before the other information. */
  children?: ReactNode;
  otherInfo: To;
  /** The words that lead to it. */
  otherInfoLink?: string;
  /** The totals as they came, however many decimals they have. */
  isUnrounded?: boolean;
};

const OTHER_INFO =
  'Your added entities is Last Shipment Date, Currency, Payment Terms, Cash/Advance(%), Supplier Reference, Reference Date, Freight/Transports, Gross Discount (%), Commission, Other-Charge, Lead Time (Day).';

/** A whole purchase order, read. Its frame needs `isScrollView={false}`. */
export function OrderView(props: Props) {
  const { order, head, children, otherInfo, otherInfoLink, isUnrounded, ...lines } = props;
  const open = useOpen();
  const viewDetails = {
    text: otherInfoLink ?? 'View Details',
    iconBehind: 'arrow-forward',
    onPress: () => open(otherInfo),
  };
  return (
    <OrderLines
      {...lines}
      of={asList(order?.rowList)}
      currencyCode={order?.currencyCode}
      head={
        <>
          <View style={styles.head}>{head}</View>
          {children}
          <PageBlock>
            <BlockHead title="Other Info" action={viewDetails} />
            <CustomTextNew text={OTHER_INFO} lineHight={20} />
          </PageBlock>
          <PageBlock>
            <BlockHead
              title="Order Item List"
              hint={`You have added items by ${orText(order?.referenceTypeName)}`}
            />
            <TotalBand isEven texts={totalTexts(order, isUnrounded ? undefined : 2)} />
          </PageBlock>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  supplier: { gap: 2 },
  head: { paddingHorizontal: 16, paddingBottom: 4 },
});

/*
 * Draws one card for a receipt, an item or a bill of an order. The cards load nothing: each
 * formats the row it is given, and fallbacks stand in for missing values, so that a gap shows as a
 * bare label or a placeholder. Receipt and bill cards open a screen of their own when pressed,
 * while an item card leads nowhere.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DottedLine } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { BILL_TYPE, billColours, type BillRegister } from '../../common/bills';
import type { ReceiveReportItemRow, ReceiveReportTransactionRow } from '../records';

/** A label and its value; the label alone where there is none. */
const named = (label: string, value: unknown) => `${label} ${orText(value)}`.trimEnd();

/**
 * Only the id travels on to `ReceiveDetails`, because the row is a mere summary of the receipt.
 * The currency is part of the label, as the row has no field for it: a total of 1500 reads "Total
 * Amount BDT 1500".
 */
export function ReceiptCard({ row }: { row: ReceiveReportTransactionRow }) {
  const open = useOpen();
  const { inventoryTransactionId } = row;
  return (
    <Box onPress={() => open(['ReceiveDetails', { inventoryTransactionId }])} style={styles.card}>
      <DottedLine
        facts={[named('Challan Date', dateOr(row.challanDate)), named('Challan No', row.challanNo)]}
      />
      <CardLine as="title" text={named('Transaction Code', row.inventoryTransactionCode)} />
      <DottedLine
        facts={[
          named('Transaction Date', dateOr(row.transactionDate)),
          named('Gate Entry', row.gateEntryNo),
        ]}
      />
      <View style={styles.line}>
        <StatusChip text={named('Total Quantity', row.totalQuantity)} colours={{}} />
        <CustomTextNew
          text={named('Total Amount BDT', row.totalAmount)}
          txtStyle={[styles.shrinking, styles.green]}
        />
      </View>
    </Box>
  );
}

/**
 * The unit follows the number here, so the texts are put together by hand instead of with `named`:
 * 40 ordered and 15 received in Pcs read "Order Qty: 40 Pcs" and "Receive Qty: 15 Pcs".
 */
export const ItemCard = ({ row }: { row: ReceiveReportItemRow }) => (
  <View style={styles.card}>
    <CardLine as="title" text={row.itemName} />
    <CardLine text={named('UoM -', row.uomName)} />
    <DottedLine
      facts={[
        `Order Qty: ${orText(row.orderQuanttity)} ${orText(row.uomName)}`,
        `Receive Qty: ${orText(row.receiveQuanttity)} ${orText(row.uomName)}`,
      ]}
    />
  </View>
);

/** The summary looks the bill up in its order's unit. */
export function BillCard({ bill, businessUnitId }: { bill: BillRegister; businessUnitId: Id }) {
  const open = useOpen();
  // The order here is the order of the columns, and each label is also its column's key, so labels
  // must differ. `as const` keeps every entry a pair, which lets label and amount have their own
  // types. An amount that `orText` leaves blank becomes "N/A", while 1500 becomes "BDT 1500".
  const amounts = [
    ['Adj. Amount', bill.adjustmentAmount],
    ['Req. Amount', bill.monTotalAmount],
    ['Approval Amount', bill.monApproveAmount],
  ] as const;
  // The whole bill goes along with its id. Whether it counts as paid depends on `requsetPosted`
  // alone, so a bill without that field reads "No payments yet". For an advance, the extra line
  // repeats the amount that also stands under "Req. Amount".
  return (
    <Box
      onPress={() =>
        open([
          'BillSummaryDetails',
          { billId: bill.billRegisterId, billSummaryLanding: bill, businessUnitId },
        ])
      }
      style={styles.card}
    >
      <DottedLine
        facts={[
          named('Bill Date', dateOr(bill.billRegisterDate)),
          named('Bill Code', bill.billRegisterCode),
        ]}
      />
      <CardLine as="title" text={bill.partnerName} />
      <View style={styles.standing}>
        <View style={styles.kind}>
          <StatusChip text={bill.billTypeName} colours={{}} />
          <CustomTextNew
            text={bill.requsetPosted ? 'Payments Completed' : 'No payments yet'}
            txtStyle={[styles.payment, bill.requsetPosted ? styles.green : styles.unpaid]}
          />
        </View>
        <StatusChip text={bill.billStatus} colours={billColours(bill.billStatus)} />
      </View>
      {bill.billType === BILL_TYPE.advance && (
        <CardLine as="label" text={named('Advanced Amount', bill.monTotalAmount)} />
      )}
      <View style={styles.amounts}>
        {amounts.map(([label, amount], at) => (
          <View key={label} style={[styles.amount, at > 0 && styles.divided]}>
            <CardLine as="small" text={label} />
            <CardLine as="label" text={orText(amount) ? `BDT ${amount}` : 'N/A'} />
          </View>
        ))}
      </View>
    </Box>
  );
}

/**
 * Equal `flex` gives the three amounts the same width whatever their length, and `divided` draws
 * the line between them from the second on. `shrinking` lets a long total wrap inside its row, as
 * React Native does not shrink items by default.
 */
const styles = StyleSheet.create({
  card: { gap: 4, paddingVertical: 12, paddingHorizontal: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginTop: 4 },
  shrinking: { flexShrink: 1 },
  // However long the kind of bill, its status stays at the right.
  standing: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  kind: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  payment: { fontSize: 13, lineHeight: 18 },
  green: { color: COLORS.primary, fontWeight: '600' },
  unpaid: { color: COLORS.graySubText, fontStyle: 'italic' },
  amounts: { flexDirection: 'row', marginTop: 6 },
  amount: { flex: 1, gap: 2 },
  divided: { paddingLeft: 10, borderLeftWidth: 1, borderLeftColor: COLORS.offDay },
});

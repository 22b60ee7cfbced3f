/*
 * Draws orders and goods receipts from the records alone, without state or requests. `OrderToBill`
 * sums up an order and uses `ReceiptCounts` for its last line, while `ReceiptCard` shows one
 * receipt with its `BillState` and passes presses on to its caller. How absent values are worded
 * is left to functions handed in from outside, so two screens can show the same order with
 * different fallbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { dateOr, orNA, orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { Chips } from '../../common/Chips';
import type { SupplierBillAttachmentGrn, SupplierBillAttachmentPO } from './records';

/**
 * Serves as the background of the chip, while amber words take the darker tone below.
 */
const AMBER = '#EAAA08';
/** The same, dark enough to be read as text. */
const AMBER_TEXT = '#B88205';

type Counts = {
  totalGrnCount?: number;
  unsubmittedGrnCount?: number;
  submittedGrnCount?: number;
};

/**
 * Counts of 3, 2 and 1 read "GRN 3. Unsubmitted GRN 2 & Submitted GRN 1" when the wording
 * functions leave numbers as they are.
 */
type CountsProps = {
  of: Counts;
  /** Before the number of those without a bill. */
  open?: string;
  /**
   * Words the count of all receipts, and falls back to `text` when left out.
   */
  total?: (count: unknown) => string;
  text?: (count: unknown) => string;
};

/** How many goods receipts there are, and how many of them have a bill. */
export const ReceiptCounts = (props: CountsProps) => {
  // `text` has to be taken out before `total`, because the default of `total` refers to it. In the
  // reverse order, leaving out `total` would throw.
  const { of, open = 'Unsubmitted GRN', text = plain, total = text } = props;
  return (
    <Text style={styles.counts}>
      {`GRN ${total(of.totalGrnCount)}. `}
      <Text style={styles.open}>{`${open} ${text(of.unsubmittedGrnCount)}`}</Text>
      {' & '}
      <Text style={styles.billed}>{`Submitted GRN ${text(of.submittedGrnCount)}`}</Text>
    </Text>
  );
};

/** What has not been billed yet, in amber. */
export const OpenAmount = ({ text }: { text: string }) => (
  <CustomTextNew text={text} txtStyle={styles.open} />
);

type OrderProps = {
  order: SupplierBillAttachmentPO;
  /** Words for an amount or a count. */
  text?: (value: unknown) => string;
  /**
   * Handed on to `ReceiptCounts` as it is. Left out, it arrives there as undefined, and the
   * default "Unsubmitted GRN" applies.
   */
  open?: string;
  /** At the end of the last line. */
  children?: ReactNode;
};

/** What there is to bill of an order. */
export function OrderToBill({ order, text = plain, open, children }: OrderProps) {
  // The one currency code stands before both the net and the unsubmitted amount. Only the
  // unsubmitted one follows `text`; the net amount is worded by `plain` whatever the caller
  // chooses.
  const code = orText(order.currencyCode);
  return (
    <View style={styles.order}>
      <View style={styles.line}>
        <View style={styles.wide}>
          <CardLine as="small" text={`Created at ${dateOr(order.createdAt)}`} />
        </View>
        <Icon name="local-shipping" size={16} color={COLORS.graySubText} />
        <CardLine as="small" text={orNA(order.poType)} />
      </View>
      <View style={styles.line}>
        <View style={styles.wide}>
          <CardLine as="title" text={orNA(order.poCode)} />
        </View>
        <CardLine text={`Net ${code} ${plain(order.totalAmount)}`} />
      </View>
      <View style={styles.tinted}>
        <CustomTextNew
          text={`Unsubmitted bill ${code} ${text(order.unsubmittedAmount)}`}
          txtColor={COLORS.statusBar}
          txtWeight="500"
        />
      </View>
      <CardLine as="small" text={orNA(order.warehouseName)} />
      <Chips
        of={[
          `Total Item ${text(order.totalItemCount)}`,
          `Order Qty ${text(order.totalItemQty)}`,
          `Receive Qty ${text(order.totalReceiveQty)}`,
        ]}
      />
      <View style={styles.line}>
        <View style={styles.wide}>
          <ReceiptCounts of={order} open={open} total={orNA} text={text} />
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * An undefined state reads as "Unsubmitted". That agrees with `ReceiptCard`, where an undefined
 * `isSubmitted` leaves the card open to presses.
 */
export const BillState = ({ isBilled }: { isBilled: boolean | undefined }) => (
  <StatusChip
    text={isBilled ? 'Submitted' : 'Unsubmitted'}
    colours={{ background: isBilled ? COLORS.primary : AMBER }}
  />
);

type ReceiptProps = {
  receipt: SupplierBillAttachmentGrn;
  /**
   * Comes from the order, since a receipt has no currency among its own fields.
   */
  currencyCode: string | undefined;
  /** Stands for a missing code. */
  noCode: string;
  isSelected: boolean;
  onPress: () => void;
  onLongPress: () => void;
};

/** A billed receipt takes no press. */
export function ReceiptCard(props: ReceiptProps) {
  // `selected` stands after `receipt` in the style array, so its background wins. While the
  // receipt is not selected the entry is `false`, which React Native ignores. `disabled` holds
  // back the press and the long press alike, so a billed receipt can't enter a selection from
  // here.
  const { receipt, currencyCode, noCode, isSelected, onPress, onLongPress } = props;
  return (
    <Card style={[styles.receipt, isSelected && styles.selected]}>
      <Box
        aria-selected={isSelected}
        disabled={receipt.isSubmitted}
        onPress={onPress}
        onLongPress={onLongPress}
        style={styles.texts}
      >
        <View style={styles.line}>
          <View style={styles.wide}>
            <CardLine as="small" text={dateOr(receipt.createdAt)} />
          </View>
          <CardLine as="small" text={`Total Item ${orNA(receipt.totalItemCount)}`} />
        </View>
        <CardLine as="title" text={orText(receipt.grnCode, noCode)} />
        <CardLine as="small" text={`Ref: ${orNA(receipt.refCode)}`} />
        <CardLine as="small" text={`Challan No: ${orText(receipt.challan)}`} />
        <View style={styles.line}>
          <View style={styles.wide}>
            <CardLine text={`Bill ${plain(receipt.totalAmount)} ${orText(currencyCode)}`} />
          </View>
          <BillState isBilled={receipt.isSubmitted} />
        </View>
      </Box>
    </Card>
  );
}

const styles = StyleSheet.create({
  order: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  wide: { flex: 1 },
  tinted: {
    marginVertical: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLORS.lightPrimary2,
  },
  counts: { color: COLORS.textNewColor, fontSize: 13, lineHeight: 19 },
  open: { color: AMBER_TEXT, fontWeight: '500' },
  billed: { color: COLORS.primary, fontWeight: '500' },
  receipt: { padding: 12, backgroundColor: COLORS.newGray },
  selected: { backgroundColor: COLORS.lightPrimary2 },
  texts: { gap: 2 },
});

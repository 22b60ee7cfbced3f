/*
 * Shows one bill from two sources: the register row handed over by the route, which is there at
 * once, and a record loaded by the bill's id. The row's bill type decides which blocks are drawn
 * and whether the advance is asked for too. Status, approval date and some of the amounts come
 * from the row, while codes, bank facts and totals come from what was loaded. The helpers below
 * the component turn a header or an advance into labelled values, and they take undefined, so that
 * the page can be drawn before an answer is there.
 */
import { StyleSheet, View } from 'react-native';
import { asList, trimmed, type Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BlockHead, TextLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts, type Fact } from '@/ui/Facts';
import { dateOr, figure, orText } from '@/ui/format/fallbacks';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { FileGrid } from '../../common/files/FileTiles';
import {
  BILL_TYPE,
  billColours,
  getSupplierInvoiceById,
  type BillRegister,
  type SupplierInvoice,
  type SupplierInvoiceLine,
} from '../../common/bills';
import { useBuyer } from '../../common/buyer';
import { FactPairs } from '../../common/FactPairs';
import { PageBlock } from '../../common/PageBlock';
import { BilledLines } from './BilledLines';
import { supplierAdvanceAPI } from './operations';
import type { SupplierAdvance } from './records';

/** `businessUnitId` is the order's unit. Without it the bill is one of the working unit. */
type Params = { billId: Id; billSummaryLanding: BillRegister; businessUnitId?: Id };

/** A bill as it is reached from its order: a supplier's invoice, or an advance. */
export function BillSummaryDetails({ route }: ScreenProps<Params>) {
  // The default covers a route without a row: the reads below then give undefined instead of
  // throwing, and the bill counts as neither an invoice nor an advance.
  const { billId, billSummaryLanding: bill = {} } = route.params;
  const { businessUnitId } = useBuyer(route.params.businessUnitId);
  const open = useOpen();
  // This and `isAdvance` can both be false, when the type is missing or another one. Then the page
  // shows no ledger link, no items and no attachments, and the dates are looked for in the invoice
  // header.
  const isInvoice = bill.billType === BILL_TYPE.invoice;
  const isAdvance = bill.billType === BILL_TYPE.advance;
  // Judged by the start of the status, in any case and after trimming: "Rejected" and " reject"
  // both count, "Pending" does not. It only hides the caption over the payments; the amounts
  // themselves stay.
  const isRejected = /^reject/i.test(trimmed(bill.billStatus));
  const question = about(billId, businessUnitId);
  // Not tied to the bill's type, unlike the advance below. The rest of the answer is kept as
  // `load`, apart from `loadOfAdvance`, so that the page can report the failure of the one record
  // it is about.
  const { record: invoice, ...load } = useRecord(
    () => getSupplierInvoiceById(billId, businessUnitId),
    question,
  );
  // `enabled` has to come after the spread, or the value in `question` would replace it. Both
  // conditions must hold, so a bill that is no advance never sends this request, and an advance
  // still waits for whatever `question` waits for.
  const { record: advance, ...loadOfAdvance } = useRecord(
    () => supplierAdvanceAPI(billId, businessUnitId),
    {
      ...question,
      enabled: isAdvance && question.enabled,
    },
  );

  const header = invoice?.header;
  // Undefined while the record is loading, and it may be null in an advance; the grid below turns
  // both into an empty list.
  const images = isInvoice ? header?.billImages : isAdvance ? advance?.billImages : [];
  // The advance is handed over only for an advance, so "Payment Amount" finds no amount on other
  // bills and is left out. The remaining amounts are read from the row and need no answer.
  const paid = paymentsOf(bill, isAdvance ? advance : undefined);
  // The partner is known only from the loaded header, which is why the link is drawn only once
  // there is one. The unit goes along so that the ledger opens for the same unit as the bill.
  const openLedger = () =>
    open(['SupplierLedger', { businessPartnerId: header?.businessPartnerId, businessUnitId }]);

  // For an advance only the failure of the advance is told, for other bills that of the invoice.
  // Under the attachments, an id of more than 10 characters is cut to its first 10 and two dots:
  // "ABCDEFGHIJKL" reads "ABCDEFGHIJ..", while one of exactly 10 stays whole.
  return (
    <Page title="Bill Summary Details">
      <LoadFailed
        of={isAdvance ? loadOfAdvance : load}
        asLine
        text="This bill could not be loaded."
      />
      <View style={styles.summary}>
        {isInvoice && header && (
          <View style={styles.ledger}>
            <TextLink
              text="Supplier Ledger"
              icon="receipt-long"
              iconBehind="arrow-forward"
              onPress={openLedger}
            />
          </View>
        )}
        <FactPairs of={isAdvance ? datesOfAdvance(advance) : datesOfInvoice(header)} />
        <FactPairs
          of={[
            [
              { label: 'Approval Date', value: dateOr(bill.approvalDate) },
              {
                label: 'Status',
                value: <StatusChip text={bill.billStatus} colours={billColours(bill.billStatus)} />,
              },
            ],
          ]}
        />
        {!isRejected && <CustomTextNew text="Payments Completed" txtStyle={styles.caption} />}
        <Facts values="beside" facts={paid} />
        {isAdvance && <Facts facts={orderOfAdvance(advance)} />}
        <Facts
          facts={[
            {
              label: 'Partner Name',
              value: orText(isAdvance ? advance?.partnerName : bill.partnerName),
            },
            {
              label: 'Remarks/Narration',
              value: orText(isAdvance ? advance?.remarks : bill.remarks),
            },
          ]}
        />
      </View>
      {isInvoice && (
        <PageBlock>
          <BlockHead title="Other Info" />
          <Facts values="beside" facts={otherInfoOf(header)} />
        </PageBlock>
      )}
      <PageBlock>
        <BlockHead title="Attachment" />
        <FileGrid
          files={(images ?? []).map((attachmentId) => ({ attachmentId }))}
          captionOf={(id) => (id.length > 10 ? `${id.slice(0, 10)}..` : id)}
        />
      </PageBlock>
      {isInvoice && (
        <>
          <PageBlock>
            <Facts values="beside" facts={totalsOf(header)} />
          </PageBlock>
          <PageBlock>
            <BlockHead title="Item List" />
            <BilledLines
              lines={asList<SupplierInvoiceLine>(invoice?.rowList)}
              businessUnitId={businessUnitId}
            />
          </PageBlock>
        </>
      )}
    </Page>
  );
}

/**
 * Taken from the invoice's own type, so that a field changed there is checked in the helpers below
 * as well.
 */
type Header = SupplierInvoice['header'];

/**
 * Each inner list is one group of facts that `FactPairs` gets together. The bill's date is read
 * from `billPaymentDate` here, but from `billApproveDate` for an advance.
 */
const datesOfInvoice = (header: Header): Fact[][] => [
  [
    { label: 'Bill Date', value: dateOr(header?.billPaymentDate) },
    { label: 'Bill Code', value: orText(header?.billCode) },
  ],
];

/**
 * "Advanced Amount" is `amount`, whereas "Payment Amount" in `paymentsOf` is `approveAmount`. They
 * are separate fields and may differ, so one cannot stand in for the other.
 */
const datesOfAdvance = (advance: SupplierAdvance | undefined): Fact[][] => [
  [
    { label: 'Bill Date', value: dateOr(advance?.billApproveDate) },
    { label: 'Bill Code', value: orText(advance?.billCode) },
  ],
  [
    { label: 'Advanced Date', value: dateOr(advance?.advanceDate) },
    { label: 'Advanced Amount', value: orText(advance?.amount) },
  ],
];

/** Each only where there is an amount. */
const paymentsOf = (bill: BillRegister, advance: SupplierAdvance | undefined) =>
  (
    [
      ['Payment Amount', advance?.approveAmount],
      ['Adjusted Amount', bill.adjustmentAmount],
      ['Request Amount', bill.monTotalAmount],
      ['Approval Amount', bill.monApproveAmount],
    ] as const
  ).map(([label, amount]): Fact => ({ label, value: orText(amount), when: Boolean(amount) }));

/**
 * An empty text from `orText` ends the `&&` there and becomes the value, so `figure` formats the
 * total with two decimals only where there is something to format.
 */
const orderOfAdvance = (advance: SupplierAdvance | undefined): Fact[] => [
  { label: 'PO Code', value: orText(advance?.pocode) },
  {
    label: 'Total PO Amount',
    value: orText(advance?.totalPOAmount) && figure(advance?.totalPOAmount, 2),
  },
  { label: 'Plant', value: orText(advance?.plant) },
];

/**
 * Drawn for an invoice even before its header has come, hence the fallback around each value. The
 * net payment stands here as "Payment Amount" and again as "Net Payment" in `totalsOf`; both read
 * the same field and should go on doing so.
 */
const otherInfoOf = (header: Header): Fact[] => [
  { label: 'Payment Amount', value: orText(header?.netPaymentAmount) },
  { label: 'Bill No', value: orText(header?.invoiceNumber) },
  { label: 'Bill Date', value: dateOr(header?.billPaymentDate) },
  { label: 'Bill Code', value: orText(header?.billCode) },
  { label: 'Bank Name', value: orText(header?.supplierBankName) },
  { label: 'Bank Branch', value: orText(header?.supplierBankBranchName) },
  { label: 'Account No.', value: orText(header?.supplierBankAccNo) },
  { label: 'Account Name', value: orText(header?.supplierBankAccName) },
  { label: 'SBU', value: orText(header?.sbuname) },
  { label: 'Plant', value: orText(header?.plantName) },
  { label: 'Warehouse', value: orText(header?.warehouseName) },
  { label: 'Supplier Name', value: orText(header?.supplierName) },
  { label: 'Purchase Order', value: orText(header?.purchaseOrderNo) },
  { label: 'Purchase Org', value: orText(header?.purchaseOrganizationName) },
  { label: 'Comments', value: orText(header?.remarks) },
];

/**
 * Nothing is added up here: each amount is shown as the header gives it, and the net payment is a
 * field of its own, not worked out from the rows above it.
 */
const totalsOf = (header: Header): Fact[] => [
  { label: 'Total GRN', value: orText(header?.totalReferenceAmount) },
  { label: 'Gross Invoice', value: orText(header?.grossInvoiceAmount) },
  { label: 'Deduction', value: orText(header?.deductionAmount) },
  { label: 'Advance Adj.', value: orText(header?.advanceAdjustmentAmount) },
  { label: 'Net Payment', value: orText(header?.netPaymentAmount) },
];

/**
 * `alignSelf` keeps the ledger link as narrow as its content instead of stretching it over the
 * page, and the large radius rounds its ends fully whatever its height.
 */
const styles = StyleSheet.create({
  summary: { padding: 16, paddingBottom: 4 },
  ledger: {
    alignSelf: 'flex-end',
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 100,
    backgroundColor: COLORS.lightPrimary2,
  },
  caption: { marginTop: 12, color: COLORS.primary, fontSize: 14, fontWeight: '600' },
});

/*
 * Shows one bill and, while it is pending, lets its amount be lowered and approved. The loaded
 * header decides everything: it fills the amount field, sets its upper limit and brings the
 * Approve button. A press passes the form's check, then the action's own check for a positive
 * amount, and only then is the approval sent; its answer is judged here. Success goes one screen
 * back, while a failure rereads the bill and keeps what was typed.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList, isRecord, type Id } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Entries } from '@/ui/Entries';
import { Facts } from '@/ui/Facts';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notAbove } from '@/ui/fields/figures';
import { amountOf, dateOr, figureIn, orNA, orText, plain, UNKNOWN } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { getSupplierInvoiceById } from '../../common/bills';
import type { BillRegister, SupplierInvoiceLine } from '../../common/bills';
import { useBuyer } from '../../common/buyer';
import { PageBlock } from '../../common/PageBlock';
import { lastPurchases, unitPrice } from '../prices';
import { onApprovedBill } from './operations';

/**
 * With a total of 1000, typing 10000 brings the warning and the field stays at what it held
 * before.
 */
const upTo = (total: number | undefined) =>
  notAbove(amountOf(total), {
    field: 'kept',
    say: `Approve amount can not be greater than ${plain(total)}!`,
    tone: 'warning',
  });

/** An answer without a body counts too, and comes as the bare HTTP status. */
function judgeApproval(answer: unknown): Outcome {
  // The general judgement comes first, because a refusal told in the body has to win over a status
  // of 200.
  const outcome = judge(answer);
  // An empty answer with status 200 is not refused and so becomes done; an answer that is no
  // record, or has another status, keeps the general judgement.
  const isDone = isRecord(answer) && answer.status === 200 && outcome.is !== 'refused';
  return isDone ? { ...outcome, is: 'done' } : outcome;
}

/** The bill itself does not tell how much of it was approved. */
type Params = { billRegisterId: Id } & Pick<BillRegister, 'monApproveAmount'>;

/** One bill, and the amount of it that is approved. */
export function SingleApproveBillDetails({ route }: ScreenProps<Params>) {
  const { billRegisterId, monApproveAmount } = route.params;
  const buyer = useBuyer();
  const { record, ...load } = useRecord(
    () => getSupplierInvoiceById(billRegisterId, buyer.businessUnitId),
    { ...about(billRegisterId, buyer.businessUnitId), bad: 'keep' },
  );
  const bill = record?.header;
  // False until the bill has loaded, so the field is locked and the button absent in the meantime.
  const isPending = bill?.billStatus === 'Pending';
  const lines = asList<SupplierInvoiceLine>(record?.rowList);

  const total = plain(bill?.monTotalAmount);
  // A pending bill of 1000 proposes "1000"; one approved for 900 shows "900", and one without an
  // approved amount shows the placeholder for unknown. The values follow the record as it loads,
  // but a field the user has changed is kept, so a typed 900 survives the reread after a failure.
  const { control, handleSubmit } = useForm({
    values: { approveAmount: isPending ? total : orText(monApproveAmount, UNKNOWN) },
    resetOptions: { keepDirtyValues: true },
  });
  const approve = useAction({
    changes: () => [{ billRegisterId }, record],
    // The amount stays, and the button goes if it was approved after all.
    rereadAfterFailure: load.reload,
    // The field holds text, which becomes a number only here and in the check below.
    call: (amount: string) => onApprovedBill(buyer, bill, amountOf(amount)),
    // Guards what the field's `required` rule lets through: "0" and "." are texts, but neither
    // amounts to more than zero.
    refuse: (amount) =>
      amountOf(amount) > 0 ? undefined : 'Approve amount must be greater than 0!',
    as: judgeApproval,
    says: { done: serverText, otherwise: 'Something went wrong!' },
    back: 1,
  });

  // Formats against the whole record, not the amount alone, so it has to be built after the load
  // result is at hand.
  const money = (amount: unknown) => `BDT ${figureIn(record)(amount)}`;
  return (
    <Page
      title="Bill Details"
      isKeyboardAware
      isHeld={approve.busy}
      isFloatBottomButton={isPending && !approve.busy}
      btnText="Approve"
      singleFloatBtmBtnPress={() =>
        void handleSubmit(({ approveAmount }) => approve.run(approveAmount))()
      }
    >
      <LoadFailed of={load} asLine text="This bill could not be loaded." />
      <View style={styles.block}>
        <FigureInput
          name="approveAmount"
          control={control}
          rules={{ required: true }}
          label="Approve Amount"
          placeholder="Enter Approve Amount"
          isImportant
          disabled={!isPending}
          refuse={upTo(bill?.monTotalAmount)}
          proposed={total}
        />
        <Facts
          values="beside"
          facts={[
            { label: 'Total GRN Amount', value: money(bill?.totalReferenceAmount) },
            { label: 'Gross Invoice Amount', value: money(bill?.grossInvoiceAmount) },
            { label: 'Deduction Amount', value: money(bill?.deductionAmount) },
            { label: 'Advance Adjustment Amount', value: money(bill?.advanceAdjustmentAmount) },
            { label: 'Net Payment Amount', value: money(bill?.netPaymentAmount) },
          ]}
        />
      </View>
      <Band />
      <Facts
        style={styles.facts}
        facts={[
          { icon: 'receipt', label: 'Bill No', value: orNA(bill?.invoiceNumber) },
          { icon: 'tag', label: 'Code', value: orNA(bill?.billCode) },
          { icon: 'today', label: 'Bill Date', value: dateOr(bill?.billPaymentDate) },
          { icon: 'storefront', label: 'Partner Name', value: orNA(bill?.supplierName) },
        ]}
      />
      {lines.length > 0 && (
        <PageBlock gap={12}>
          <CustomTextNew
            text="Other Info"
            role="heading"
            txtColor={COLORS.primary}
            txtSize={16}
            txtWeight="600"
          />
          <Entries of={lines.map(entryOf)} hasArrows={false} />
        </PageBlock>
      )}
    </Page>
  );
}

/**
 * Takes the first of the last purchases, not the lowest price among them. With a quantity of 0 the
 * unit price is empty, so "Price BDT" stands without a figure.
 */
const entryOf = (line: SupplierInvoiceLine) => ({
  title: line.itemName,
  lines: [
    `GRN: ${orText(line.referenceName)} JV: ${orText(line.journalCode)}`,
    `Last Price BDT ${plain(lastPurchases(line)[0]?.lastPrice)}, Price BDT ${unitPrice(line)}`,
    `Quantity ${plain(line.transectionQty)} ${orText(line.uomName)}`,
    `Amount: ${plain(line.transectionValue)} BDT`,
  ],
});

const styles = StyleSheet.create({
  block: { gap: 12, padding: 16 },
  facts: { paddingHorizontal: 16 },
});

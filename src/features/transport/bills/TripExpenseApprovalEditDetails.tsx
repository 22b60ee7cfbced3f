/*
 * Lets an approver correct the amounts of a trip's bills, then reject or approve the whole trip at
 * once. The form keeps the amounts as text, while `trip` stays as it came in; the screen shows
 * `edited`, the trip with the form's amounts laid over it, so totals follow the typing. Both
 * buttons pass through `whenRead`, which stops at an amount that cannot be read; approval then
 * also compares cash and credit with the fuel total. A failed check sends nothing and opens the
 * bill concerned, through the same `open` state that the Details links set.
 */
import { useState } from 'react';
import { useForm, useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead, buttonPair, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { _todayDateTime, dateFormater, pickerTime, storedTime } from '@/ui/format/dates';
import { amountOf, orNA, tidy } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { showToast } from '@/ui/toast';
import {
  AMOUNTS,
  decisionBody,
  mistypedIn,
  resetExpenseValues,
  unbalancedIn,
  withAmounts,
  type Amount,
  type AmountValues,
} from './decision';
import { updateVehicleExpenseLog } from './operations';
import { billsOf, getTotalAmount, type TripApprovalRow, type TripExpense } from './records';
import { TripFacts } from './TripFacts';

const TITLE = 'Trip Expense Update';

export function TripExpenseApprovalEditDetails({ route }: ScreenProps<{ item: TripApprovalRow }>) {
  const { item } = route.params;
  // The key remounts `Bills` for another trip. The form takes its default values when it mounts,
  // so without the key the amounts and the open bill of the last trip would stay.
  return item ? <Bills key={item.intTripId} trip={item} /> : <NoRecord title={TITLE} />;
}

function Bills({ trip }: { trip: TripApprovalRow }) {
  const user = useUser();
  const form = useForm<AmountValues>({ defaultValues: resetExpenseValues(trip) });
  // Watching the whole form renders this again at each change. Only `edited` carries the typed
  // amounts; the checks and the body need the untouched `trip` beside the form's values.
  const edited = withAmounts(trip, useWatch({ control: form.control }) as AmountValues);
  const [open, setOpen] = useState<number>();
  const { openFile, overlay } = useOpenFile();

  const decide = useAction({
    decides: () => [{ intTripId: trip.intTripId }],
    call(isApproved: boolean) {
      const now = _todayDateTime().toISOString();
      const body = decisionBody(trip, form.getValues(), { user, isApproved, now });
      return updateVehicleExpenseLog(body);
    },
    says: { done: 'Updated Successfully!', otherwise: 'Something Went Wrong!', tone: 'warning' },
    back: 1,
  });

  /** Either decision sends the amounts. */
  function whenRead(send: () => void) {
    // This must come before sending, since the body turns each text into a number and would no
    // longer show that one was mistyped. The first such bill is opened, so that the user sees the
    // field.
    const odd = mistypedIn(trip, form.getValues());
    if (!odd) return send();
    setOpen(odd.at);
    showToast(odd.say, 'warning');
  }

  function approve() {
    // The place is -1 when no bill is out of balance; `billsOf(edited)[-1]` is then undefined, and
    // the approval goes ahead. A bill that came in with a fuel total of 1000 and nothing paid
    // passes untouched, but changing its total to 900 stops it here. Rejecting skips this check.
    const at = unbalancedIn(trip, form.getValues());
    const bill = billsOf(edited)[at];
    if (!bill) return decide.run(true);
    setOpen(at);
    const total = amountOf(bill.numFuelTotalAmount);
    showToast(`Cash and credit have to make the fuel total of ${total} Taka.`, 'warning');
  }

  // The trip ends with its second round, or with the first when no second end is recorded.
  const end = trip.dteSecondRoundEndDateTime || trip.dteFirstRoundEndDateTime;
  const distance = tidy(amountOf(trip.numEndMileage) - amountOf(trip.numStartMileage));
  return (
    <Page
      title={TITLE}
      form={form}
      isHeld={decide.busy}
      pinned={<LoadingContainer isLoading={decide.busy} />}
      {...buttonPair(
        ['Reject', () => whenRead(() => decide.run(false))],
        ['Update & Approve', () => whenRead(approve)],
      )}
      isBottomDoubleButton={!decide.busy}
    >
      <View style={styles.page}>
        <BlockHead title="Trip Information" />
        <Card style={styles.card}>
          <TripFacts trip={edited} />
          <CardLine as="small" text={`Start time: ${momentOf(trip.dteFirstRoundStartDateTime)}.`} />
          <CardLine as="small" text={`End Time: ${momentOf(end)}`} />
          <CardLine as="small" text={`Total Mileage: ${distance}.`} />
        </Card>
        <BlockHead title="Expense Information" />
        {billsOf(edited).map((bill, at) => (
          <BillCard
            key={at}
            at={at}
            bill={bill}
            form={form}
            isOpen={open === at}
            onOpen={() => setOpen(open === at ? undefined : at)}
            onShow={() => openFile(bill.strAttachment)}
          />
        ))}
      </View>
      {overlay}
    </Page>
  );
}

/** "2024-03-05, 3:07PM" */
function momentOf(time: string | null | undefined) {
  const clockTime = storedTime(time);
  const day = dateFormater(time);
  // Both parts have to be readable, or the whole moment is N/A. The space before AM or PM is taken
  // out: "3:07 PM" becomes "3:07PM".
  return day && clockTime ? `${day}, ${pickerTime(clockTime).replace(' ', '')}` : 'N/A';
}

/**
 * `at` is the bill's place in the trip, not its id, and ties the card to its form fields. `bill`
 * already has the typed amounts in it.
 */
type BillProps = {
  at: number;
  bill: TripExpense;
  form: UseFormReturn<AmountValues>;
  isOpen: boolean;
  onOpen: () => void;
  onShow: () => void;
};

function BillCard({ at, bill, form, isOpen, onOpen, onShow }: BillProps) {
  // The defaults do not change while the user types, so `proposed` keeps the amount that the bill
  // came in with.
  const asEntered = form.formState.defaultValues;
  const amount = ([field, , label]: Amount) => {
    // Gives `tollAmount0` for the toll of the first bill. `resetExpenseValues` and `amountsOf`
    // build the same name, and an amount under any other would not reach the body.
    const name = `${field}${at}`;
    return { name, label, as: 'number', proposed: asEntered?.[name] } as const;
  };
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <View style={styles.facts}>
          <CardLine as="title" text={`Total Amount: ${getTotalAmount(bill)} Taka`} />
          <CardLine as="small" text={`Purchase Type: ${orNA(bill.strFuelPurchaseType)}.`} />
          <CardLine as="small" text={`Fuel Type: ${orNA(bill.strFuelType)}.`} />
        </View>
        <TextLink
          text="Details"
          iconBehind={isOpen ? 'keyboard-arrow-down' : 'keyboard-arrow-right'}
          onPress={onOpen}
        />
      </View>
      {bill.strAttachment ? <TextLink text="Attachment" onPress={onShow} /> : null}
      {isOpen && (
        <View style={styles.fields}>
          <Fields
            form={form}
            fields={AMOUNTS.map(([first, second]) => [amount(first), amount(second)])}
          />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 32 },
  card: { gap: 4, marginTop: 0 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  facts: { flex: 1, gap: 2 },
  fields: { paddingTop: 12 },
});

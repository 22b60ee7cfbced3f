/*
 * Adds an expense to a claim's draft or changes one that is there. The values pass from the form's
 * validation through the wait for the receipt to `hand`, which writes the row into the draft;
 * nothing is sent to the server as a claim from here. What follows, leaving or starting another
 * entry, is handed along as a callback and runs only after the row is in the draft.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asText } from '@/network/answers';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { useRootNavigation } from '@/patterns/screens';
import { buttonPair, UnitNote } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { emptiedUnless, isQuantity } from '@/ui/fields/figures';
import { dateFormater } from '@/ui/format/dates';
import { dateOr } from '@/ui/format/fallbacks';
import { raiseShields } from '@/ui/layers/PressShield';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { furtherScreen, useClaimedUnit, type ClaimDraft } from './draft';
import { entryOf, needsReceipt, rowOf, type EntryValues } from './entry';
import { useCostObjects } from './useCostObjects';
import { useReceipt } from './useReceipt';

/** The place of the row that is changed; missing for a new one. */
type Params = { expenseItemIndex?: number };

export const AddExpense = furtherScreen<Params>('Add Expense', Entry);

function Entry({ title, draft, params }: { title: string; draft: ClaimDraft; params: Params }) {
  const navigation = useRootNavigation();
  // Held in state so that it stays the same object while the draft changes, which the replacement
  // in `hand` relies on. A missing index becomes -1 and finds no row, which means a new expense;
  // index 0 is kept, as `??` replaces only null and undefined.
  const [edited] = useState(() => draft.rows().expenseList[params.expenseItemIndex ?? -1]);
  const { startDate, endDate } = draft.form.getValues();
  const [minDate, maxDate] = [dateFormater(startDate), dateFormater(endDate)];
  // Set only when the claim starts and ends on the same day. The date is then filled in and
  // locked, because there is no other to choose.
  const onlyDay = minDate === maxDate ? minDate : undefined;

  // The date is the claim's only day if it has one, else that of the edited row, else the first
  // day of the claim.
  const form = useForm({
    defaultValues: entryOf(onlyDay ?? edited?.expenseDate ?? minDate, edited),
  });
  // Watched because the cost center feeds the lists of choices and the amount decides whether the
  // receipt note shows.
  const [costCenter, amount] = useWatch({ control: form.control, name: ['costCenter', 'amount'] });
  const lists = useCostObjects(useClaimedUnit(draft), costCenter);
  const receipt = useReceipt(asText(edited?.attachmentLink));

  function hand(entry: EntryValues, file: string | undefined, then: () => void) {
    // The wait for a receipt can outlast the screen, and an entry that the user has left must not
    // be added afterwards.
    if (!navigation.isFocused()) return;
    // Returns before the draft is touched, so the entry stays on the screen and can be completed.
    if (needsReceipt(entry.amount) && !file) return showToast('Attachment must need.', 'warning');
    const row = rowOf(entry, file, edited?.rowId);
    // The edited row is found by identity and replaced in its place, so the order is kept; a new
    // one goes to the end. Two rows with equal contents are not confused.
    draft.change(({ expenseList: rows }) => ({
      expenseList: edited ? rows.map((one) => (one === edited ? row : one)) : [...rows, row],
    }));
    raiseShields(); // the form's "Bill Submit" lies right under "Add"
    then();
  }

  function add(then: () => void) {
    // A receipt that is still on its way belongs to this row, and not to the next.
    const send = (entry: EntryValues) => receipt.whenSettled((file) => hand(entry, file, then));
    // `handleSubmit` only builds a handler, hence the second call. It runs `send` when the fields
    // are valid and otherwise leaves the draft alone.
    void form.handleSubmit(send)();
  }

  // The receipt is dropped along with the values, or the next row would carry the file of the last
  // one. The date starts blank unless the claim has only one day.
  function startAfresh() {
    receipt.drop();
    form.reset(entryOf(onlyDay ?? ''));
  }

  const finish = () => add(() => navigation.goBack());
  // A changed row gets a single button, since "Add & New" would clear the form while `edited`
  // still pointed to the old row.
  const buttons = edited
    ? { isFloatBottomButton: true, btnText: 'Add', singleFloatBtmBtnPress: finish }
    : buttonPair(['Add & New', () => add(startAfresh)], ['Add', finish]);
  const choice = { as: 'choice', required: true } as const;

  return (
    <Page
      title={title}
      form={form}
      isHeld={receipt.isAwaited}
      pinned={<LoadingContainer isLoading={receipt.isAwaited} />}
      {...buttons}
    >
      <View style={styles.page}>
        <UnitNote
          hasIcon={false}
          text={`Your expense duration is ${dateOr(minDate)} - ${dateOr(maxDate)}`}
        />
        <Card style={styles.fields}>
          <Fields
            form={form}
            fields={[
              {
                name: 'expenseDate',
                as: 'date',
                label: 'Expense Date',
                required: true,
                earliest: minDate,
                latest: maxDate,
                locked: onlyDay !== undefined,
              },
              { ...choice, name: 'costCenter', label: 'Cost Center', from: lists.centers },
              { ...choice, name: 'costElement', label: 'Cost Element', from: lists.elements },
              {
                ...choice,
                name: 'profitCenter',
                label: 'Profit Center',
                from: lists.profitCenters,
              },
              { name: 'description', as: 'lines', label: 'Description', required: true },
              {
                name: 'amount',
                as: 'number',
                label: 'Amount',
                required: true,
                refuse: emptiedUnless(isQuantity),
              },
            ]}
          />
          {needsReceipt(amount) && (
            <CustomTextNew
              text="Attachment is needed for amount 500 or greater."
              txtColor={COLORS.red}
              txtSize={12}
            />
          )}
        </Card>
        {receipt.card}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
  fields: { gap: 6 },
});

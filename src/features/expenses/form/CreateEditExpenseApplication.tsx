/*
 * Draws the form in which an expense claim is entered, updated, submitted or deleted. The header's
 * fields and the expense rows live in one draft: the fields as a react-hook-form form, the rows
 * beside it. A claim that is opened by its id is loaded first and then fills both. Rows are
 * entered on the `AddExpense` screen, which is handed the draft's key and changes the same draft.
 * Saving joins fields, rows, user and unit in `claimBody`; both saving and adding a row first pass
 * `whenLoaded`.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { refuseBackwards } from '@/patterns/applications/rules';
import { useFilling, useRows, without } from '@/patterns/drafts/formDrafts';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead, buttonPair } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { dateFormater } from '@/ui/format/dates';
import { IconButton } from '@/ui/IconButton';
import { Lines } from '@/ui/Lines';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { ExpenseRow } from '../claim';
import { CountBand, ExpenseLine } from '../ExpenseLines';
import { useRegister } from '../operations';
import { claimBody, expenseListOf, newClaim, storedRows, storedValues, totalOf } from './draft';
import { useClaimDraft, useClaimedUnit, type ClaimDraft, type ClaimValues } from './draft';
import { createExpenseRegister, deleteExpenseById } from './operations';
import { monthOptions, wholeMonth } from './period';

/**
 * The key binds the form to one claim: for another id React mounts a new `ClaimForm`, so no hook
 * state of the former claim is carried into it.
 */
export function CreateEditExpenseApplication({
  route,
}: ScreenProps<{ expenseId?: Id } | undefined>) {
  const { expenseId } = route.params;
  return <ClaimForm key={expenseId} expenseId={expenseId} />;
}

function ClaimForm({ expenseId }: { expenseId: Id }) {
  // An id of 0 counts as none, just like undefined: both open a new claim, without the bin and
  // with "Save as Draft" on the button.
  const isDraft = Boolean(expenseId);
  const user = useUser();
  // Even a stored claim begins with these values, this month and TA/DA, until `useFilling` puts
  // the loaded ones in their place.
  const draft = useClaimDraft(newClaim());
  const unit = useClaimedUnit(draft);
  const rows = useRows(draft, expenseListOf);

  const { register: stored, busy: isLoading, reload } = useRegister(expenseId, 'open');
  useFilling(draft, stored, (claim) => ({
    values: storedValues(claim),
    rows: { expenseList: storedRows(claim) },
  }));

  /** Until a draft is there, the form shows another claim: it takes no row, and is not saved. */
  function whenLoaded(work: () => void) {
    // A press during the load is dropped, not queued.
    if (isLoading) return;
    // A new claim has nothing to wait for, so its work runs at once. A draft needs `stored`, since
    // `claimBody` takes the claim's id from there and would otherwise send 0.
    if (!isDraft || stored) return work();
    showToast('The draft could not be loaded.', 'error');
    // This only loads again. The refused work is not made up for afterwards, so the user has to
    // press once more.
    void reload();
  }

  const save = useAction({
    changes: () => [{ expenseId }],
    // One operation serves new claims and updates: `stored` decides which id goes out, and
    // `isBillSubmitted` whether the claim stays a draft.
    call: (values: ClaimValues, isBillSubmitted: boolean) =>
      createExpenseRegister(claimBody(values, rows, { user, unit, stored, isBillSubmitted })),
    // The end date's lower bound acts only while that date is picked. Moving the start date past
    // an end that was already chosen is caught here.
    refuse: ({ startDate, endDate }) => refuseBackwards(startDate, endDate),
    // An update carries the id of its claim, so sending it again concerns the same claim. A new
    // one goes out with id 0, and nothing would tie a second request to the first.
    isRepeatable: (_, isBillSubmitted) => isDraft && !isBillSubmitted,
    tab: (_, isBillSubmitted) => (isBillSubmitted ? 'Pending' : undefined),
    says: { done: 'Expense successfully created.' },
    back: 1,
  });
  const remove = useAction({
    decides: () => [{ expenseId }],
    ask: { text: 'Are you sure, you want to delete this?', word: 'Confirm' },
    // Only the bin starts this, and the bin is drawn for drafts alone, so the id is set by then.
    call: () => deleteExpenseById(expenseId),
    says: { done: 'Deleted successfully!', otherwise: 'Something Went Wrong!', tone: 'warning' },
    back: 1,
  });

  // Three checks come before a save: the draft must be loaded, the fields must pass the form's
  // validation, and there must be a row. `handleSubmit` calls back only for valid fields, so
  // missing comments are reported before a missing row.
  function send(isBillSubmitted: boolean) {
    const submit = draft.form.handleSubmit((values) => {
      if (rows.length === 0) showToast('Please select expense item!', 'warning');
      else save.run(values, isBillSubmitted);
    });
    // Saving and deleting shut each other out: nothing is sent while a deletion runs, and the bin
    // does nothing during a save.
    if (!remove.busy) whenLoaded(() => void submit());
  }

  const bin = { deleteIcon: 'delete', deleteIconPress: () => !save.busy && remove.run() };
  return (
    <Page
      title="New Expense"
      bar={isDraft ? bin : undefined}
      isKeyboardAware
      isHeld={isLoading || save.busy || remove.busy}
      {...buttonPair(
        [isDraft ? 'Update Draft' : 'Save as Draft', () => send(false)],
        ['Bill Submit', () => send(true)],
      )}
      isBottomDoubleButton={!save.busy}
    >
      <View style={styles.page}>
        <Header draft={draft} locked={rows.length > 0} />
        <ExpenseList draft={draft} rows={rows} whenLoaded={whenLoaded} />
      </View>
      {remove.dialog}
    </Page>
  );
}

/**
 * `value` is what `claimBody` sends, while `label` is only shown. `newClaim` starts with `TaDa`,
 * so that value has to stay the same in both places.
 */
const GROUPS = [
  { label: 'TA/DA', value: 'TaDa' },
  { label: 'Other', value: 'Other' },
];

/** Group and period are `locked` by the rows that were entered for them. */
function Header({ draft: { form }, locked }: { draft: ClaimDraft; locked: boolean }) {
  const [group, startDate, earliest, latest] = useWatch({
    control: form.control,
    name: ['expenseGroup', 'startDate', 'earliest', 'latest'],
  });
  // Both days share the upper bound but not the lower one. With 20 June as the start of a June
  // claim, the end can be picked from 20 to 30 June, while the start can still go back to the 1st.
  const day = { as: 'date', required: true, latest, locked } as const;
  return (
    <>
      <Card>
        <BlockHead title="Expense Group" />
        <View style={styles.chips}>
          <Tabs
            look="pill"
            of={GROUPS}
            value={group}
            onChange={(to) => form.setValue('expenseGroup', to)}
            isLocked={locked}
          />
        </View>
      </Card>
      <Card style={styles.card}>
        <BlockHead title="Expense Duration" />
        <Fields
          form={form}
          fields={[
            {
              name: 'appliedFor',
              as: 'choice',
              label: 'Applicable for',
              options: monthOptions(),
              staysChosen: true,
              locked,
              // Another month replaces both days and both bounds together, so no day of the old
              // month is left outside the new bounds. A draft from April that is opened in June
              // may reach to 30 June; choosing April again changes nothing, but choosing May
              // narrows it to May.
              sets({ appliedFor, earliest: first }) {
                const month = appliedFor && wholeMonth(appliedFor);
                // The same month again leaves the days that were picked in it.
                return month && month.earliest !== first ? month : {};
              },
            },
            [
              { ...day, name: 'startDate', label: 'Start Date', earliest },
              { ...day, name: 'endDate', label: 'End Date', earliest: startDate },
            ],
            { name: 'comments', as: 'lines', label: 'Comments', required: true },
          ]}
        />
      </Card>
    </>
  );
}

type ListProps = {
  draft: ClaimDraft;
  rows: readonly ExpenseRow[];
  whenLoaded: (work: () => void) => void;
};

function ExpenseList({ draft, rows, whenLoaded }: ListProps) {
  const open = useOpen();

  function add() {
    // The values are read at the press, so the list need not be drawn again for each change of a
    // date.
    const { startDate, endDate } = draft.form.getValues();
    if (!dateFormater(startDate) || !dateFormater(endDate))
      return showToast('Please select start and end date!', 'warning');
    // No day lies in such a period, and a first row would lock it.
    const refusal = refuseBackwards(startDate, endDate);
    if (refusal) return showToast(refusal, 'error');
    // Without `expenseItemIndex` the screen adds a row; with it, as in the list below, it changes
    // the row at that place.
    open(['AddExpense', { draft: draft.key }]);
  }

  // The row itself says what goes, not its place at the last drawing, because `change` works on
  // the list that the draft holds at that moment.
  const drop = (row: ExpenseRow) =>
    draft.change(({ expenseList }) => ({ expenseList: without(expenseList, row) }));

  return (
    <Card style={styles.card}>
      <BlockHead
        title="Expense List"
        hint="You can add multiple expense"
        action={{ text: 'Add', icon: 'add', onPress: () => whenLoaded(add) }}
      />
      {rows.length > 0 && (
        <View>
          <CountBand count={rows.length} total={totalOf(rows)} />
          <Lines>
            {rows.map((row, at) => (
              <ExpenseLine
                key={at}
                row={row}
                onPress={() => open(['AddExpense', { draft: draft.key, expenseItemIndex: at }])}
                before={
                  <IconButton
                    removes
                    name="close"
                    size={22}
                    color={COLORS.red}
                    label={`Remove expense ${at + 1}`}
                    onPress={() => drop(row)}
                    style={styles.remove}
                  />
                }
              />
            ))}
          </Lines>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
  card: { gap: 12 },
  // The strip brings a page's margins with it.
  chips: { marginHorizontal: -16, marginBottom: -10 },
  remove: { marginLeft: -12 },
});

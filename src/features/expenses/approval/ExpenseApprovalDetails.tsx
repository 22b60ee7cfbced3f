/*
 * Shows one waiting claim to its approver and sends the approval. In the shared edition the facts
 * come from the list row in the route parameters and the approval goes to the engine; elsewhere
 * the register is loaded by id and written back to the ERP. `useAction` receives both ways as one
 * set of callbacks, and `judgeApproval` reads the answer of either.
 */
import { StyleSheet, View } from 'react-native';
import { isRecord, type Id } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { orNA, sumOf } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import type { ExpenseRow } from '../claim';
import { CountBand, ExpenseLine } from '../ExpenseLines';
import { claimFacts } from '../facts';
import { readRegister, useRegister } from '../operations';
import { Approvers, Claimant } from '../people';
import { approveInEngine, approveInErp, getEngineLanding, judgeApproval } from './operations';
import type { ExpenseApprovalRow } from './operations';

/** On the shared root `expenseId` is the whole row of that unit's list, and nothing more is asked. */
type Params = { expenseId: Id | ExpenseApprovalRow; unitId?: Id };

export function ExpenseApprovalDetails({ route }: ScreenProps<Params>) {
  const { expenseId: given, unitId } = route.params;
  // A bare id becomes a row that holds nothing but the id, so the code below can read `row` in
  // both editions. Names and amounts are then missing until the register arrives.
  const row: ExpenseApprovalRow = isRecord(given) ? given : { expenseId: given };
  const user = useUser();
  const isShared = editionOf(user) === 'shared';
  // The hook has to run in both editions, so the shared one passes undefined instead of skipping
  // the call.
  const { register, ...load } = useRegister(isShared ? undefined : row.expenseId);
  const { busy, reload } = load;
  const header = register?.objHeader;

  const approval = useAction({
    // What is shown and what is read again come from the same source: the engine's list for the
    // unit in the shared edition, the register elsewhere. A changed source for one needs the same
    // change in the other.
    decides: () => [{ expenseId: row.expenseId }],
    still: isShared
      ? { shown: () => given, read: () => getEngineLanding(user, unitId), show: () => false }
      : { shown: () => register, read: () => readRegister(row.expenseId), show: reload },
    ask: { text: 'Are you sure, you want to Approve this?', word: 'Confirm' },
    // The order matters: the engine is tried first, then the loaded register, and with neither
    // nothing is sent. In the shared edition id 512 goes to the engine, while a missing id becomes
    // NaN, which fails the comparison just as 0 does.
    async call() {
      if (isShared && Number(row.expenseId) > 0) return approveInEngine(row.expenseId, user);
      if (register) return approveInErp(register, user);
      // Without the claim an empty one would be written back. The next try may have it.
      if (!busy) void reload();
      // Throwing leaves `judgeApproval` no answer to read, since no approval was requested.
      throw new NotSent('Something Went Wrong!');
    },
    as: judgeApproval,
    says: { done: 'Successfully Approved', otherwise: 'Something Went Wrong!', tone: 'warning' },
    back: 1,
  });

  // The header wins once it is loaded, and only it carries the employee's id. Without a header the
  // employee fact is still shown, because undefined differs from the user's own id.
  const claimant = header
    ? {
        photo: header.expenseForImageId,
        name: header.expenseForName,
        employeeId: header.expenseForEmployeeId,
        designation: header.expenseForDesignation,
      }
    : { photo: row.expenseForImageId, name: row.expenseBy, designation: row.employeeDesignation };

  return (
    <RecordDetails
      title="Approval Details"
      pinned={<LoadingContainer isLoading={busy} />}
      facts={[
        {
          icon: 'receipt-long',
          label: 'Expense Group',
          value: orNA((header ?? row).expenseGroup),
        },
        {
          icon: 'person',
          label: 'Employee',
          value: <Claimant {...claimant} />,
          when: header?.expenseForEmployeeId !== user.intEmployeeId,
        },
        ...claimFacts(header ?? row),
      ]}
      isFloatBottomButton={!approval.busy}
      btnText="Approve"
      singleFloatBtmBtnPress={() => approval.run()}
    >
      {header && <Approvers header={header} />}
      <LoadFailed of={load} text="This claim could not be loaded." />
      {register && <ExpenseList rows={register.objRow} />}
      {approval.dialog}
    </RecordDetails>
  );
}

function ExpenseList({ rows }: { rows: readonly ExpenseRow[] }) {
  const open = useOpen();
  // Amounts of 100 and 250 total 350, but 100 and null give 0 beside a count of 2. An amount of 0
  // counts as present and does not blank the total.
  const amounts = rows.map(({ amount }) => amount);
  // A sum that leaves a row out would pass for the whole.
  const total = amounts.some((amount) => amount === undefined || amount === null)
    ? 0
    : sumOf(amounts);
  const bullet = (
    <View style={styles.bullet}>
      <Icon name="radio-button-unchecked" size={14} color={COLORS.primary} />
    </View>
  );
  // A claim without expenses keeps the card and its heading, and loses only the band and the
  // lines.
  return (
    <Card style={styles.card}>
      <BlockHead title="Expense List" />
      {rows.length > 0 && (
        <View>
          <CountBand count={rows.length} total={total} />
          <Lines>
            {rows.map((item, at) => (
              <ExpenseLine
                key={at}
                row={item}
                before={bullet}
                hasCenters
                onPress={() => open(['ExpenseBillDetails', { item }])}
              />
            ))}
          </Lines>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 0, marginBottom: 40 },
  bullet: { paddingTop: 15, paddingRight: 10 },
});

/*
 * Lists the claims that wait for the user's approval. The shared edition asks the engine for one
 * unit's claims in a single answer; the others page through the ERP's landing list and take the
 * user's own claims out. Both yield the same row type, so one card draws them, but the card passes
 * different parameters to the details.
 */
import { StyleSheet } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useUnitPicker } from '@/patterns/workingUnit/useUnitPicker';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { isClaimOf } from '../claim';
import { ClaimCard } from '../ClaimCard';
import { getExpenseLanding } from '../operations';
import { getEngineLanding, type ExpenseApprovalRow } from './operations';

/**
 * The same flags as the Pending tab of the user's own list, so the two lists differ by whose
 * claims they keep.
 */
const WAITING = { isBillSubmitted: true, isApproved: false };

export function ExpenseApprovalMainIndex() {
  const user = useUser();
  const open = useOpen();
  const isShared = editionOf(user) === 'shared';
  const { unit, isSettled, picks, bar } = useUnitPicker();
  const isSupervisor = user.isSupNLMORManagement === 1;
  // The engine's list begins with the own unit: one that was picked for an own claim would hide the team's.
  const picked = picks > 0 ? unit : undefined;
  // With no pick made yet, a user of unit 4 gets 4 even if the picker already holds 9; after
  // picking 9 the list is asked for 9.
  const unitId = picked?.value ?? user.intBusinessUnitId;

  // The shared branch need not wait for the picker, because `unitId` falls back on the user's own
  // unit.
  const list = usePagedList<ExpenseApprovalRow>(
    (page) =>
      isShared
        ? getEngineLanding(user, unitId)
        : getExpenseLanding({ user, unit, ...WAITING, isSupervisor, page }),
    isShared
      ? { again: [unitId, picks], pageSize: Infinity } // the engine answers all at once
      : {
          again: [unit?.value, picks],
          // Asked before that, it would show the claims of all units until the next reload.
          enabled: isSettled,
          // Takes out claims made for the user: employee 7 does not see a claim for 7 here, but
          // does see one for 12.
          keep: (claim) => !isClaimOf(claim, user.intEmployeeId),
        },
  );

  // The shared details draw their facts from the claim itself and use `unitId` to read that unit's
  // list again. The ERP's details load everything by id.
  const card = (claim: ExpenseApprovalRow) => (
    <ClaimCard
      claim={claim}
      state="Pending"
      onPress={() =>
        open([
          'ExpenseApprovalDetails',
          isShared ? { expenseId: claim, unitId } : { expenseId: claim.expenseId },
        ])
      }
    >
      <PersonRow
        photo={claim.expenseForImageId}
        photoStyle={styles.photo}
        name={claim.expenseBy}
        lines={[<CustomTextNew key="group" text={claim.expenseGroup} txtStyle={styles.group} />]}
        style={styles.claimant}
      />
    </ClaimCard>
  );

  return (
    <RecordList
      title="Expense Approval"
      bar={isShared ? { ...bar, subtitle: picked?.label ?? user.strBusinessUnit } : bar}
      list={{ ...list, busy: list.busy || !(isShared || isSettled) }}
      card={card}
      empty={{ from: 'never' }}
    />
  );
}

const styles = StyleSheet.create({
  claimant: {
    marginTop: 10,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
  },
  photo: { width: 38, height: 38, borderRadius: 19, backgroundColor: COLORS.newGray },
  group: { color: COLORS.graySubText, fontSize: 12, lineHeight: 16, fontStyle: 'italic' },
});

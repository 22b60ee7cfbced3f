/*
 * Lists the signed-in user's own expense claims for one business unit, under a tab for each claim
 * state. The chosen tab supplies two flags of the landing request and decides which screen a card
 * opens. The unit picker comes first: until it has settled nothing is asked, and the list counts
 * as busy so that it does not look empty.
 */
import { useState } from 'react';
import { pages } from '@/config';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useUnitPicker } from '@/patterns/workingUnit/useUnitPicker';
import { openAddress } from '@/platform/openAddress';
import { useUser } from '@/session/useUser';
import { Tabs } from '@/ui/Tabs';
import { showToast } from '@/ui/toast';
import { isClaimOf } from './claim';
import { ClaimCard, type ClaimState } from './ClaimCard';
import { getExpenseLanding } from './operations';

/**
 * The keys serve as tab captions, in this order, and their flags are spread into the request as
 * they stand.
 */
const STATES = {
  Draft: { isBillSubmitted: false, isApproved: false },
  Pending: { isBillSubmitted: true, isApproved: false },
  Approved: { isBillSubmitted: true, isApproved: true },
} satisfies Record<ClaimState, object>;

const TABS = Object.keys(STATES) as ClaimState[];

export function ExpenseApplicationMainIndex() {
  const user = useUser();
  const open = useOpen();
  const [state, setState] = useState<ClaimState>('Draft');
  // A tab name that is none of the three falls back to Draft, so `state` can be used to index
  // `STATES` without a check.
  useShownWhole((tab) => setState(TABS.find((one) => one === tab) ?? 'Draft'));
  const { unit, isSettled, hasToChoose, picks, bar } = useUnitPicker();

  const isSupervisor = Boolean(user.isSupNLMORManagement);
  const list = usePagedList(
    (page) => getExpenseLanding({ user, unit, ...STATES[state], isSupervisor, page }),
    {
      again: [state, unit?.value, picks],
      enabled: isSettled,
      // Keeps the user's own claims; the approval list keeps the complement.
      keep: (claim) => isClaimOf(claim, user.intEmployeeId),
    },
  );
  // Without one, the form would offer no cost centers.
  const sayChoose = () => showToast('Please choose a business unit first.', 'warning');
  // A draft opens in the form to be changed, while Pending and Approved open the details.
  const screen = state === 'Draft' ? 'CreateEditExpenseApplication' : 'ExpenseDetails';

  return (
    <RecordList
      title="Expense"
      bar={{
        ...bar,
        alterIcon: 'info-outline',
        alterIconPress: () => void openAddress(pages.expenseHelp),
      }}
      tabs={<Tabs look="pill" of={TABS} value={state} onChange={setState} />}
      list={{ ...list, busy: list.busy || !isSettled }}
      card={(claim) => (
        <ClaimCard
          claim={claim}
          state={state}
          onPress={() => open([screen, { expenseId: claim.expenseId }])}
        />
      )}
      empty={{ text: 'No Data Found', from: 'start' }}
      add={hasToChoose ? sayChoose : ['CreateEditExpenseApplication']}
    />
  );
}

/*
 * Shows one IHB user, taken from the route and not loaded again, and lets the signed-in user
 * approve them after a confirmation. One useAction holds the whole approval: the button starts its
 * run and shows its busy state, and its dialog has to be rendered among the children.
 */
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { approveIhbUser, type IhbUser } from './operations';

export function IhbApprovalDetails({ route }: ScreenProps<{ data: IhbUser }>) {
  const { data } = route.params;
  // Decided before Waiting is rendered, so that its hooks run unconditionally and it can count on
  // a user.
  return data ? <Waiting user={data} /> : <NoRecord title="Details" />;
}

function Waiting({ user }: { user: IhbUser }) {
  const approver = useUser();
  const approve = useAction({
    decides: () => [user],
    ask: { text: 'Are you sure want to approve this?', word: 'Confirm' },
    // The order matters: the first argument gives the employee id sent as updatedBy, the second
    // the person being approved.
    call: () => approveIhbUser(approver, user),
    says: {
      done: serverTextOr('Approve Successfully'),
      otherwise: serverTextOr('Something Went Wrong!'),
      tone: 'warning',
    },
    back: 1,
  });
  return (
    <RecordDetails
      title="Details"
      values="beside"
      facts={[
        { label: 'Username:', value: user.strUserName },
        { label: 'Email:', value: user.strEmailAddress },
        { label: 'Contact:', value: user.strContact },
      ]}
      isFloatBottomButton
      btnText="Approve"
      singleFloatBtmBtnPress={approve.run}
      singleFloatBtmBtnLoading={approve.busy}
    >
      {approve.dialog}
    </RecordDetails>
  );
}

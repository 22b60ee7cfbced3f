/*
 * Lists the IHB users who wait for approval, page by page, and opens the details of the one
 * pressed. The pressed row travels along as data, so the details screen shows what this list
 * loaded and makes no request for it.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { getIhbUsers } from './operations';

export function IhApprovalLanding() {
  const { intAccountId } = useUser();
  const open = useOpen();
  // The hook supplies the page number. Only the account comes from the signed-in user; the unit is
  // set inside getIhbUsers.
  const list = usePagedList((page) => getIhbUsers(intAccountId, page));
  return (
    <RecordList
      title="IHB Approval"
      list={list}
      wait={['over', 'below']}
      card={(user) => (
        <Card onPress={() => open(['IhbApprovalDetails', { data: user }])}>
          <CustomTextNew
            text={`${orText(user.strUserName)} [${orText(user.intUserId)}]`}
            txtSize={15}
            lineHight={22}
            txtWeight="500"
          />
          <CustomTextNew
            text={orText(user.strContact, orText(user.strEmailAddress))}
            txtSize={13}
            lineHight={19}
          />
        </Card>
      )}
      empty={{ from: 'never' }}
    />
  );
}

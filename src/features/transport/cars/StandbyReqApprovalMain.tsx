/*
 * Lists the requisitions waiting on or decided by the user and opens the pressed one for a
 * decision. Each row brings the role in which the user acts on it, and that role travels along
 * with the booking id.
 */
import { trimmed } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { getBookingListForApprovalByEnroll } from './operations';
import { RequisitionCard } from './RequisitionCard';

/** The requisitions about which the user decides, in whatever state they are. */
export function StandbyReqApprovalMain() {
  const open = useOpen();
  const { intEmployeeId } = useUser();
  // Asks by employee, not by business unit, and loads the rows in one go without pages.
  const list = useList(() => getBookingListForApprovalByEnroll(intEmployeeId));
  // A role of blanks only is trimmed to an empty text and then passed as undefined, so the details
  // see a missing role in one form only.
  return (
    <RecordList
      title="Standby Requisition Assign"
      list={list}
      card={(requisition) => (
        <RequisitionCard
          requisition={requisition}
          onPress={() =>
            open([
              'StandbyReqApprovalDetails',
              {
                intBookingId: requisition.intBookingId,
                supperviserOrAdminStatus:
                  trimmed(requisition.supperviserOrAdminStatus) || undefined,
              },
            ])
          }
        />
      )}
      wait={['over', 'below']}
      empty={{ from: 'never' }}
    />
  );
}

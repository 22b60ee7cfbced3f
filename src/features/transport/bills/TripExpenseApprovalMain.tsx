/*
 * Lists, page by page, the trips whose bills the signed-in user may decide on.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { getTripApprovalLanding } from './operations';
import { TripFacts } from './TripFacts';

export function TripExpenseApprovalMain() {
  const open = useOpen();
  const { intEmployeeId } = useUser();
  // A pressed card hands its whole row to the edit screen, which loads nothing itself: what is
  // decided there starts from the row as this list last got it.
  const list = usePagedList((page) => getTripApprovalLanding(intEmployeeId, page));
  return (
    <RecordList
      title="Trip Expense Appr."
      list={list}
      card={(trip) => (
        <Card onPress={() => open(['TripExpenseApprovalEditDetails', { item: trip }])}>
          <TripFacts trip={trip} />
        </Card>
      )}
      wait={['over', 'below']}
      empty={{ from: 'never' }}
    />
  );
}

/*
 * Pages through the car requisitions of the user's business unit, opens the details of a pressed
 * one by its booking id, and offers the form for a new one.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { getStuffBusBookingLanding } from './operations';
import { RequisitionCard } from './RequisitionCard';

export function CarRequisitionMainIndex() {
  const open = useOpen();
  const { intBusinessUnitId } = useUser();
  // The hook hands in the page and the closure adds the unit, so the list covers the business unit
  // rather than one employee.
  const list = usePagedList((page) => getStuffBusBookingLanding(intBusinessUnitId, page));
  return (
    <RecordList
      title="Standby Car Requisition"
      list={list}
      card={(requisition) => (
        <RequisitionCard
          requisition={requisition}
          onPress={() =>
            open(['CarRequisitionDetails', { intBookingId: requisition.intBookingId }])
          }
        />
      )}
      wait={['over', 'below']}
      empty={{ from: 'never' }}
      add={['CreateCarRequisition']}
    />
  );
}

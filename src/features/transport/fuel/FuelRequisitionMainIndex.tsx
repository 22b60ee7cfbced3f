/*
 * Lists the requisitions that name the signed-in user as the vehicle's user, page by page. A row
 * opens the form with its id, while the add button opens the same form without one, which there
 * means a new requisition.
 */
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import { FuelCard } from './FuelCard';
import { fuelRequsitionLanding } from './operations';

/** What a vehicle's user has asked for of late, in the working unit. */
export function FuelRequisitionMainIndex() {
  const open = useOpen();
  const user = useUser();
  const { unit, isSettled } = useWorkingUnit();
  // The first request waits until the unit has settled, so it already carries the right one.
  // Another unit starts the list anew.
  const list = usePagedList(
    (page) => fuelRequsitionLanding(user, unit?.value, { vehicleUser: user.intEmployeeId }, page),
    { again: [unit?.value], enabled: isSettled },
  );
  return (
    <RecordList
      title="Fuel Requisition"
      list={list}
      card={(requisition) => (
        <FuelCard
          requisition={requisition}
          lines={[['Driver', requisition.driverName]]}
          onPress={() =>
            open(['FuelRequistionCreate', { fuelRequsitionId: requisition.fuelRequsitionId }])
          }
        />
      )}
      empty={{ from: 'never' }}
      add={['FuelRequistionCreate']}
    />
  );
}

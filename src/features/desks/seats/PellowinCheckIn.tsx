import { useAction } from '@/patterns/acting/useAction';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { ScanPane } from '@/ui/ScanPane';
import { checkInOnBooking } from '../operations';
import type { DeskRecord, DeskResourceRecord } from '../records';
import { saysOfSeat } from '../saysOfSeat';

/** Reads the code of a booked desk. Another desk than the one that was pressed may be booked as well. */
export function PellowinCheckIn({
  route,
}: ScreenProps<{ item: DeskRecord; paramsItem: DeskResourceRecord }>) {
  const { intEmployeeId } = useUser();
  const checkIn = useAction({
    call: (desk: string) => checkInOnBooking(intEmployeeId, desk, route.params.paramsItem?.floorId),
    isRepeatable: true,
    says: saysOfSeat('Check-In Successfully!'),
    back: 1,
  });
  return (
    <Page title="Scan" isScrollView={false}>
      <ScanPane reads="on" onRead={checkIn.run} />
    </Page>
  );
}

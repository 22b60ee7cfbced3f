/*
 * Shows the floors with shared desks and, below them, the user's own bookings under two tabs.
 * Three lists load side by side, and the tab merely picks which of the two booking lists is drawn.
 * A floor opens the screen of its desks, with its record as the parameters. Checking out of a
 * booking, like pulling the page down, loads the three lists again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useShownWhole } from '@/patterns/lists/whole';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { usePull } from '@/patterns/loading/usePull';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { Tabs } from '@/ui/Tabs';
import { FloorFacts } from '../FloorFacts';
import {
  checkOutOfBooking,
  getListOfResources,
  getTodayBookedStatusEmpWise,
  getUpcommingBookedStatus,
} from '../operations';
import { TODAYS, UPCOMING, type DeskBookingRecord } from '../records';
import { BookingCard } from './BookingCard';

const TABS = [TODAYS, UPCOMING].map((label) => ({ label, value: label }));

export function OpenDeskIndex() {
  const { intEmployeeId } = useUser();
  const open = useOpen();
  const [tab, setTab] = useState(TODAYS);
  // A tab can be asked for from outside, as after booking a desk for another day. Any other word
  // than `UPCOMING` falls back to today's bookings.
  useShownWhole((now) => setTab(now === UPCOMING ? UPCOMING : TODAYS));

  const floors = useList(getListOfResources);
  const today = useList(() => getTodayBookedStatusEmpWise(intEmployeeId));
  const upcoming = useList(() => getUpcommingBookedStatus(intEmployeeId));
  const booked = tab === TODAYS ? today : upcoming;
  const lists = [floors, today, upcoming];
  // The floors are loaded again too, since a desk given up can change their counts.
  const reload = () => Promise.all(lists.map((list) => list.reload()));

  const checkOut = useAction({
    call: (booking: DeskBookingRecord) => checkOutOfBooking(intEmployeeId, booking),
    about: ({ bookingId }) => String(bookingId),
    isRepeatable: true,
    says: { done: serverTextOr('Check-Out Successfully!') },
    reload,
  });

  // The loading sign stands while any of the three lists is busy, even the one behind the other
  // tab. A failure of that hidden list shows once its tab is chosen.
  return (
    <Page
      title="Pellowin"
      pinned={<LoadingContainer isLoading={lists.some(({ busy }) => busy)} />}
      {...usePull(reload)}
    >
      <View style={styles.block}>
        <BlockHead title="List Of Resources" />
        <LoadFailed of={floors} />
        {floors.rows.map((floor, at) => (
          <FloorFacts key={at} floor={floor} onPress={() => open(['AllPellowinSeats', floor])} />
        ))}
      </View>
      <Tabs of={TABS} value={tab} onChange={setTab} look="plain" isEven />
      <View style={styles.block}>
        <LoadFailed of={booked} />
        {booked.rows.map((booking, at) => (
          <BookingCard key={at} booking={booking} onCheckOut={() => checkOut.run(booking)} />
        ))}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ block: { padding: 16 } });

/*
 * Lists a driver's trips page by page next to a dashboard tab, and decides which trip may be
 * opened and whether a new one may be begun. Both decisions are read from the rows of the list, so
 * they are held back while the list renews or a step is being taken. A row that opens hands its
 * own trip object to the next screen, which therefore works on what the list last received. The
 * list belongs to this component and not to a tab, so it outlives a change of tabs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordList, useAddButton } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { Page } from '@/patterns/Page';
import { useOpen, type To } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BarredLine } from '@/ui/BarredLine';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { Faces } from '@/ui/Faces';
import { dateOr, orNA, orText } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { getVehicleLogLanding } from './operations';
import { passengersIn } from '../passengers';
import { badgeOf, drivenIn, statusOf, TripStatus, type VehicleTrip } from './records';
import { useIsStepping } from './useStep';
import { VehicleDashboardData } from './VehicleDashboardData';

const NEW_TRIP: To = ['TripCreateMainIndex'];

const TABS = ['TRIPS', 'DASHBOARD'];

export function VehicleLogBookMainIndex() {
  const open = useOpen();
  const { intEmployeeId } = useUser();
  const [tab, setTab] = useState('TRIPS');
  useShownWhole(() => setTab('TRIPS'));
  // Used three times: it refreshes the list when it changes, keeps rows and New Trip closed while
  // it is true, and makes the list count as busy.
  const isStepping = useIsStepping();
  // Held here, so that a look at the dashboard costs no new question.
  const list = usePagedList((page) => getVehicleLogLanding(intEmployeeId, page), {
    refresh: [isStepping],
  });
  const isSettling = list.isRenewing || isStepping;
  // Searches the rows loaded so far.
  const driving = drivenIn(list.rows);

  // A trip with the driving status closes New Trip only if its first round has a start time.
  const isClosed = isSettling || Boolean(driving?.dteFirstRoundStartDateTime);
  const newTrip = { add: isClosed ? undefined : NEW_TRIP, addText: 'New Trip' };
  // Called before the early return for the dashboard, because hooks must run in the same order at
  // every render.
  const addButton = useAddButton(newTrip);

  const frame = { title: 'Vehicle Logbook', bar: { elevation: false } };
  // `show` is declared further down but is hoisted as a function declaration. An arrow in a
  // `const` at that place could not be used here yet.
  const tabs = <Tabs of={TABS} look="large" isEven value={tab} onChange={show} onAgain={show} />;
  if (tab === 'DASHBOARD')
    return (
      <Page {...frame} {...addButton} pinned={tabs}>
        <VehicleDashboardData />
      </Page>
    );

  /** Trips that failed to come are asked for again; what is on show needs no new question. */
  function show(chosen: string) {
    setTab(chosen);
    // The check on `busy` keeps a second request from starting beside a running one.
    if (chosen === 'TRIPS' && list.rows.length === 0 && !list.busy) void list.reload();
  }

  /**
   * One trip after the other: what waits cannot begin while another is driven. And none opens before
   * the list is back after a step: from an old row, the same step would be taken again.
   */
  function opens(trip: VehicleTrip) {
    if (isSettling) return false;
    const isBooked = Boolean(trip.intTransportBookingId);
    const isOpen = isBooked || Boolean(trip.dteFirstRoundStartDateTime);
    // A booked trip with status 1 opens while nothing is driven and stays shut once another row
    // has status 2. The driven trip itself is not pending, so it stays open.
    return isOpen && (statusOf(trip) !== TripStatus.Pending || !driving);
  }

  return (
    <RecordList
      {...frame}
      tabs={tabs}
      list={{ ...list, busy: list.busy || isStepping }}
      card={(trip) => (
        <TripCard
          trip={trip}
          onPress={
            opens(trip) ? () => open(['TripCreateMainIndex', { tripInfo: trip }]) : undefined
          }
        />
      )}
      empty={{ from: 'never' }}
      wait="over"
      {...newTrip}
    />
  );
}

function TripCard({ trip, onPress }: { trip: VehicleTrip; onPress?: () => void }) {
  // The row below appears for passengers or an address, so an address without riders still shows.
  const riders = passengersIn(trip.carPoolingList);
  return (
    <DocumentCard
      head={<BarredLine parts={[dateOr(trip.dteTripDate, 'N/A'), orNA(trip.strVehicleNo)]} />}
      status={badgeOf(trip)}
      onPress={onPress}
    >
      <BarredLine
        parts={[
          `Trip Code: ${orNA(trip.strTripCode)}`,
          `Expense BDT: ${orText(trip.totalExpense, '0')}`,
        ]}
      />
      {(riders.length > 0 || trip.strBookingAddress) && (
        <View style={styles.riders}>
          <Faces
            photos={riders.map((one) => one.intEmployeeImageId)}
            size={25}
            countsRest="in green"
          />
          <View style={styles.address}>
            <CardLine as="small" text={trip.strBookingAddress} />
          </View>
        </View>
      )}
    </DocumentCard>
  );
}

const styles = StyleSheet.create({
  riders: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 6 },
  address: { flex: 1 },
});

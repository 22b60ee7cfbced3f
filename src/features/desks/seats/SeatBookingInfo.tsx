/*
 * Loads the timeline of one desk and lists it from 9 AM to 6 PM. The first row of the answer goes
 * through `entriesOf`, which flattens hours and bookings into one list, and `Entry` draws each
 * item of it. Until there is data no entry is drawn, so an hour that wasn't loaded can't pass for
 * a free one.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { getDeskDetailsByFloorWithInfo } from '../operations';
import type { DeskHourBooking, DeskRecord, DeskResourceRecord, DeskTimeline } from '../records';
import { minutesUntil, timeShown } from '../times';

type Params = { deskInfo: DeskRecord; officeInfo: DeskResourceRecord };

/**
 * The position gives the hour: index 5 is '2:00 PM' and reads `bookingDetails[14]`. A slot that is
 * added or moved has to keep this step of one hour.
 */
const SLOTS = [
  '9:00 AM',
  '10:00 AM',
  '11:00 AM',
  '12:00 PM',
  '1:00 PM',
  '2:00 PM',
  '3:00 PM',
  '4:00 PM',
  '5:00 PM',
  '6:00 PM',
];

/** One entry for each booking of each hour; an hour without any has one that says so. */
function entriesOf(desk: DeskTimeline | undefined) {
  // An empty list becomes `[{}]`, since `flatMap` would drop the hour otherwise. Two bookings at
  // 10 give two entries, both labelled '10:00 AM'.
  return SLOTS.flatMap((slot, at) => {
    const booked = asList<DeskHourBooking>(desk?.bookingDetails?.[9 + at]);
    return (booked.length > 0 ? booked : [{}]).map((booking) => ({ slot, booking }));
  });
}

/** A desk's bookings of today, hour by hour. */
export function SeatBookingInfo({ route }: ScreenProps<Params>) {
  const { deskInfo = {}, officeInfo = {} } = route.params;
  const { data, ...load } = useLoad(
    async () => rowsOf(await getDeskDetailsByFloorWithInfo(officeInfo, deskInfo.deskId)),
    about(deskInfo.deskId),
  );
  // An empty answer leaves `data[0]` undefined, which `entriesOf` accepts. The index is the key
  // because a slot can occur more than once.
  return (
    <Page
      title={orText(deskInfo.deskName)}
      pinned={<LoadingContainer isLoading={load.busy} />}
      contentContainerStyle={styles.page}
    >
      {/* Hours without a booking would look free. */}
      <LoadFailed of={load} over={data} text="The bookings could not be loaded." />
      {data && entriesOf(data[0]).map((entry, at) => <Entry key={at} {...entry} />)}
    </Page>
  );
}

/**
 * The name decides: without one the entry counts as unbooked, even if it has times. The time left
 * runs to the end of the booking, not of the hour.
 */
function Entry({ slot, booking }: { slot: string; booking: DeskHourBooking }) {
  const { employeeName, start, end } = booking;
  return (
    <View style={styles.entry}>
      <View style={styles.marker} />
      <CustomTextNew text={slot} txtStyle={styles.slot} />
      {orText(employeeName) ? (
        <>
          <CustomTextNew text="This seat is booked by" subTxt txtSize={13} lineHight={19} />
          <CustomTextNew text={employeeName} txtWeight="600" lineHight={20} />
          <CustomTextNew text={`From ${timeShown(start)} to ${timeShown(end)}`} lineHight={20} />
          <CustomTextNew text={`Time left ${minutesUntil(end)} minutes`} lineHight={20} />
        </>
      ) : (
        <CustomTextNew text="No booking data." txtColor={COLORS.red} lineHight={20} />
      )}
    </View>
  );
}

const MARKER = 14;

/**
 * The marker sits on the middle of the entry's line: `left` is -14 / 2 - 1 = -8, so its centre
 * lies at -1, halfway into the border of 2.
 */
const styles = StyleSheet.create({
  page: { padding: 24 },
  entry: {
    paddingLeft: 20,
    paddingBottom: 20,
    borderLeftWidth: 2,
    borderLeftColor: COLORS.offDay,
  },
  marker: {
    position: 'absolute',
    top: 3,
    left: -MARKER / 2 - 1,
    width: MARKER,
    height: MARKER,
    borderRadius: MARKER / 2,
    backgroundColor: COLORS.primary,
  },
  slot: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '600' },
});

/*
 * Shows the seats of a chosen floor as a grid and decides what a press on one does. The floor
 * lives in a small form; watching it gives the key by which the seats are loaded. A free seat
 * leads on to the scan screen, one's own asks whether to check out, and another's tells who holds
 * it and for how long. After a check-out the seats are loaded again, so that the seat turns free
 * in the grid.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { useAlert } from '@/ui/useAlert';
import { getHotDeskFloors, getHotDeskReport, giveUpSeat } from '../operations';
import type { HotDeskFloorOption, HotDeskReportRow } from '../records';
import { minutesUntil, timeShown } from '../times';

/** Today's seats of a floor: a free one can be taken, one's own given up. */
export function OpenDeskAvailablity() {
  const { intEmployeeId } = useUser();
  const open = useOpen();
  const alert = useAlert();
  const form = useForm<{ floor: HotDeskFloorOption | null }>({ defaultValues: { floor: null } });
  const floor = useWatch({ control: form.control, name: 'floor' });
  const floors = useOptions(getHotDeskFloors);
  // `floor!` holds only as long as the list is not asked for without a key, which is the case
  // until a floor is chosen. `getHotDeskReport` takes its ids straight off the floor and would
  // throw on null.
  const seats = useList(() => getHotDeskReport(floor!), about(floor?.value));

  const checkOut = useAction({
    call: (seat: HotDeskReportRow) => giveUpSeat(intEmployeeId, seat),
    isRepeatable: true,
    says: { done: serverTextOr('Checkout Successfull') },
    reload: seats.reload,
  });

  // The order matters: a free seat is settled first, so whatever `employeeId` its row may still
  // carry is not looked at.
  function press(seat: HotDeskReportRow) {
    if (seat.isEmpty) {
      // The floor goes along so that the next screen can fill it in and lock it.
      const floorValue = { floorId: floor?.floorId, floorName: floor?.floorName };
      return open(['OpenDeskQRCodeScan', { fromScreen: seat, floorValue }]);
    }
    if (seat.employeeId === intEmployeeId) {
      return alert.show({
        title: 'Confirmation',
        text: 'Do you want to check out the seat?',
        buttons: [{ text: 'Check Out', onPress: () => checkOut.run(seat) }, { text: 'CLOSE' }],
      });
    }
    const span = `from ${timeShown(seat.inTime)} to ${timeShown(seat.outTime)}`;
    alert.show({
      title: 'This seat is booked by',
      text: `${orText(seat.employeeName)}, ${span}. Time left ${minutesUntil(seat.outTime)} minutes.`,
      buttons: [{ text: 'CLOSE' }],
    });
  }

  // Undefined before a floor is chosen or when it has no seats; both ends then get no text.
  const [first] = seats.rows;
  // The loading sign waits for a floor, as the list can count as busy before there is anything to
  // load.
  return (
    <Page
      title="Available Desk Seat"
      pinned={<LoadingContainer isLoading={Boolean(floor) && seats.busy} />}
      contentContainerStyle={styles.page}
    >
      <CustomDropDownNew name="floor" control={form.control} label="Floor" {...floors} />
      <LoadFailed of={seats} />
      <End text={first?.startAt} />
      <View style={styles.grid}>
        {seats.rows.map((seat, at) => (
          <View key={at} style={styles.place}>
            <Box
              onPress={() => press(seat)}
              style={[styles.seat, Boolean(seat.isEmpty) && styles.free]}
            >
              <CustomTextNew
                text={seat.hotDeskNo}
                txtColor={seat.isEmpty ? COLORS.white : COLORS.black}
                txtWeight="600"
                txtAlign="center"
              />
            </Box>
          </View>
        ))}
      </View>
      <End text={first?.endAt} />
      {alert.dialog}
    </Page>
  );
}

const End = ({ text }: { text: string | null | undefined }) => (
  <CustomTextNew text={text} role="heading" txtWeight="700" txtAlign="center" />
);

/**
 * The grid's margin of -5 takes back the padding of 5 around each place, so the outer seats line
 * up with the page while neighbours stand 10 apart. Three places of 33.33% make 99.99%, which just
 * fits a row.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -5 },
  place: { width: '33.33%', padding: 5 },
  seat: {
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: 8,
    backgroundColor: COLORS.lightGray5,
  },
  free: { backgroundColor: COLORS.primary },
});

/*
 * Shows a stored trip and lets the driver add to it: mileage and comments go into the form that
 * the parent owns, while check-ins are sent from here. Checkpoints and bills come from one log,
 * loaded by the trip's id and loaded again after a check-in. Bills are entered on another screen,
 * which gets the whole trip. What can still be changed depends on the trip's completion and on the
 * end of its second round.
 */
import type { ReactNode } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import type { Here } from '@/patterns/position/useWhereabouts';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead, TextLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DottedLine } from '@/ui/DocumentCard';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { storedTime } from '@/ui/format/dates';
import { dateOr, orNA, plain, timeOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { getTotalAmount, type TripExpense } from '../bills/records';
import { Mileage } from './Mileage';
import { createVehicleCheckPointLog, getVehicleLogById } from './operations';
import type { TripCheckpoint, VehicleTrip } from './records';
import { isRoundTrip, NO_POSITION, type TripEntries } from './steps';

type Props = {
  trip: VehicleTrip;
  form: UseFormReturn<TripEntries>;
  here: Here;
  /** As in `NewTrip`. */
  start?: number;
};

/** A trip that has begun, or waits to: its mileage, its checkpoints and its bills. */
export function CheckpointAndExpense({ trip, form: { control }, here, start }: Props) {
  const open = useOpen();
  const user = useUser();
  const { intTripId: tripId } = trip;
  // One answer holds both lists, so the reload after a check-in renews the bills too.
  const log = useRecord(() => getVehicleLogById(tripId), { ...about(tripId), bad: 'keep' });
  // Before the log has come there is no record, and `asList` still gives a list that can be
  // counted and drawn.
  const checkpoints = asList<TripCheckpoint>(log.record?.checkpoint);
  const bills = asList<TripExpense>(log.record?.expanse);

  // Asks for confirmation, renews the position and sends it with the trip's id. Without a position
  // it stops with `NO_POSITION` before anything is sent, as a checkpoint without a place says
  // nothing.
  const checkInFunc = useAction({
    async call() {
      await here.renew();
      // Has to come after `renew`, and as a call: a place taken at the last drawing could be where
      // the car was some time ago.
      const place = here.now();
      if (!place.position) throw new NotSent(NO_POSITION);
      const answer = await createVehicleCheckPointLog({ user, tripId, ...place });
      // After a failure too: the checkpoint may have arrived, though its answer did not.
      void log.reload();
      return answer;
    },
    ask: { text: 'Are you sure want to add Checkpoint?', word: 'Confirm' },
    says: {
      done: 'Checkpoint added successfully!',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
  });

  // Only a plain `true` counts. A trip where this is missing or null stays open for entries.
  const isComplete = trip.isTripComplete === true;
  // Not the same as being complete. Between the end of the second round and completion, check-ins
  // are over, but the end mileage and the comments can still be entered.
  const hasEnded = Boolean(trip.dteSecondRoundEndDateTime);
  // Until then a digit too many can be taken back: the car's next trip starts from this reading.
  const isEndFixed = isComplete && isRoundTrip(trip);
  // Shared by the heading of the bills and by the note that stands there while there are none. The
  // heading drops it once the trip is complete.
  const addBill = {
    text: 'Add/Edit',
    onPress: () => open(['EnterBills', { tripInfo: trip }]),
  };

  // A start of 0 means that there is no reading, so the driver gets a field. Any other start is
  // shown as text, and a missing one as the fallback of `orNA`. The end mileage becomes text only
  // for a completed round trip; a completed single trip keeps its field, disabled. While a
  // check-in runs, a spinner takes the link's place, so it cannot be pressed twice. The note about
  // missing bills waits for an answer that did not fail: otherwise a failed load would look like a
  // trip without costs.
  return (
    <View style={styles.page}>
      <PersonRow
        photo={trip.strDriverImage}
        name={orNA(trip.strDriverName)}
        lines={[
          <DottedLine
            key="vehicle"
            icon="directions-car"
            facts={[orNA(trip.strVehicleNo), orNA(trip.strTripType)]}
          />,
        ]}
      />
      <Banner trip={trip} />
      <View style={styles.pair}>
        <View style={styles.half}>
          <Mileage
            label="Start Mileage"
            name="startMileage"
            control={control}
            reading={start === 0 ? undefined : orNA(start)}
          />
        </View>
        <View style={styles.half}>
          <Mileage
            label={isEndFixed ? 'End Mileage' : 'শেষের মাইলেজ (End Mileage)*'}
            name="endMileage"
            control={control}
            placeholder="Enter End Mileage"
            proposed={plain(trip.numEndMileage)}
            disabled={isComplete}
            reading={isEndFixed ? orNA(trip.numEndMileage) : undefined}
          />
        </View>
      </View>
      <CustomInputNew
        name="comments"
        label="Comments (মন্তব্য যদি থাকে)"
        placeholder="Enter your comments"
        control={control}
        disabled={isComplete}
        multiline
      />

      <View style={styles.block}>
        <View style={styles.head}>
          <View style={styles.half}>
            <BlockHead title="চেকপয়েন্ট যোগ করুন" />
          </View>
          {checkInFunc.busy ? (
            <ActivityIndicator aria-label="Checking in" color={COLORS.primary} />
          ) : (
            !hasEnded && <TextLink text="Check-In" onPress={checkInFunc.run} />
          )}
        </View>
        <Lines>
          {checkpoints.map((point, at) => (
            <LogRow key={at} icon="map">
              <CardLine text={orNA(point.strAddress)} />
              <CardLine as="small" text={`${orNA(point.strLat)} | ${orNA(point.strLong)}`} />
            </LogRow>
          ))}
        </Lines>
      </View>

      <View style={styles.block}>
        <BlockHead title="যাত্রার সকল খরচ" action={isComplete ? undefined : addBill} />
        <Lines>
          {bills.map((bill, at) => (
            <LogRow key={at} icon="description">
              <CardLine text={`${getTotalAmount(bill)} টাকা বিলের হিসাব`} />
              <CardLine as="small" text={momentOf(bill)} />
            </LogRow>
          ))}
        </Lines>
        <LoadFailed of={log} over={bills.length} text="The bills could not be loaded." />
        {log.answered && !log.failed && bills.length === 0 && (
          <View style={styles.empty}>
            <Icon name="local-gas-station" size={56} color={COLORS.lightGray} />
            <CustomTextNew
              text="জ্বালানি, টোল, খাবার, এবং অন্যান্য খরচ এন্ট্রি করুন"
              subTxt
              txtAlign="center"
              lineHight={22}
            />
            <TextLink {...addBill} />
          </View>
        )}
      </View>
      {checkInFunc.dialog}
    </View>
  );
}

/**
 * Tells how far the trip has come. The second round is looked at first, because a finished round
 * trip has the end of its first round as well and would otherwise be announced as half done.
 */
function Banner({ trip }: { trip: VehicleTrip }) {
  const text = trip.dteSecondRoundEndDateTime
    ? 'Trip Completed'
    : trip.dteFirstRoundEndDateTime && 'First Round Complete';
  // The text may also be the empty date itself, null or an empty string, so this tests for
  // anything falsy and not just for undefined.
  if (!text) return null;
  return (
    <View style={styles.banner}>
      <CustomTextNew text={text} txtColor={COLORS.white} txtWeight="600" lineHight={20} />
    </View>
  );
}

/** When a bill was entered: its text is the organisation's wall clock. */
function momentOf({ dteLastActionDateTime }: TripExpense) {
  // Only the time goes through `storedTime`; the date is made from the stored text. Each half has
  // its own fallback, so a bill without a moment reads "N/A N/A".
  const time = storedTime(dteLastActionDateTime);
  return `${dateOr(dteLastActionDateTime, 'N/A')} ${timeOr(time, 'N/A')}`;
}

/**
 * One line of the log, for checkpoints and bills alike. The content takes the width that the icon
 * leaves, so that a long address wraps instead of running out of the row.
 */
const LogRow = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Icon name={icon} color={COLORS.primary} />
    <View style={styles.half}>{children}</View>
  </View>
);

/**
 * `pair` lines up its halves at the bottom: one may be a field and the other plain text, and a
 * long label may take two lines. `half` also serves as the column that fills a row beside an icon
 * or a link.
 */
const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 32 },
  banner: {
    alignItems: 'center',
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: COLORS.primary,
  },
  pair: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  half: { flex: 1 },
  block: { gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  empty: { alignItems: 'center', gap: 10, paddingVertical: 20 },
});

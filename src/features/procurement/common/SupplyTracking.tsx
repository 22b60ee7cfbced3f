/*
 * Describes the request for a purchase's tracking with one supplier, and draws the answer.
 * `SupplyTracking` does not load anything itself: it gets the state of a load as `of`, and shows a
 * note if that failed. The answer has two independent parts: flags, which mark the stages in a row
 * that scrolls sideways, and events, which are listed below in the order in which they came.
 * Without a record the stages still stand, all unreached, and the list of events is left out.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import type { Load } from '@/patterns/loading/useLoad';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

/**
 * Drawn from left to right in this order, and their number sets the length of the dotted line. `as
 * const` keeps the flags as literal types, from which the type of the answer's status is made.
 */
const STAGES = [
  { flag: 'isConfirmed', label: 'Confirm', icon: 'book' },
  { flag: 'isPurchaseOrderCompleted', label: 'Purchase Order', icon: 'inventory-2' },
  { flag: 'isSupplierDeliveryCompleted', label: 'Supplier Delivery', icon: 'local-shipping' },
  { flag: 'isGateReceiveCompleted', label: 'Gate Receive', icon: 'archive' },
  { flag: 'isGRNCompleted', label: 'GRN', icon: 'receipt' },
  { flag: 'isPaymentCompleted', label: 'Payment', icon: 'payment' },
] as const;

type TrackingEvent = { status?: string; date?: string | null };

/**
 * The status may be null or lack some flags; only a flag that is exactly true marks its stage as
 * reached.
 */
type SupplyChainTracking = {
  supplyTrackingStatus?: Partial<Record<(typeof STAGES)[number]['flag'], boolean>> | null;
  supplyTrackingDetails?: TrackingEvent[];
};

export const getSupplyChainTracking = operation<
  [document: Id, businessPartnerId: Id, kind: string],
  SupplyChainTracking
>({
  get: apiEndpoints.GetP2PSupplyChainTracking,
  // The arguments go by position, and the first two are both an `Id`, so the compiler would not
  // notice if they were swapped.
  query: (transactionId, businessPartnerId, type) => ({ transactionId, businessPartnerId, type }),
});

/** How far a purchase has come with one supplier: its six stages, and what has happened so far. */
export function SupplyTracking({ of }: { of: Load & { record?: SupplyChainTracking } }) {
  const tracking = of.record;
  // An empty list stands in before there is a record, so the length and the last index can be read
  // below without a check.
  const events = asList<TrackingEvent>(tracking?.supplyTrackingDetails);
  // The dots come before the stages so that they lie beneath them, and the white ground of each
  // mark hides the line behind it.
  return (
    <View style={styles.block}>
      <LoadFailed of={of} asLine text="The tracking could not be loaded." />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.stages}
      >
        <View style={styles.dots} />
        {STAGES.map(({ flag, ...stage }) => (
          <Stage
            key={flag}
            {...stage}
            isReached={tracking?.supplyTrackingStatus?.[flag] === true}
          />
        ))}
      </ScrollView>
      {events.length > 0 && (
        <View style={styles.events}>
          {events.map(({ status, date }, at) => (
            <View key={at} style={styles.event}>
              <View style={[styles.thread, at === events.length - 1 && styles.threadEnd]} />
              <View style={styles.knot} />
              <CustomTextNew text={status} txtWeight="600" lineHight={20} />
              <CustomTextNew text={dateOr(date)} subTxt txtSize={13} lineHight={18} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

type StageProps = { label: string; icon: string; isReached: boolean };

/**
 * `accessible` makes one element of both icons and the text, so a screen reader says "Payment, not
 * reached" once instead of going through the parts.
 */
const Stage = ({ label, icon, isReached }: StageProps) => (
  <View
    accessible
    role="img"
    aria-label={`${label}, ${isReached ? 'reached' : 'not reached'}`}
    style={styles.stage}
  >
    <Icon name={icon} size={ICON} color={COLORS.movement} />
    <Icon
      name={isReached ? 'check-circle' : 'radio-button-unchecked'}
      size={MARK}
      color={COLORS.primary}
      style={styles.mark}
    />
    <CustomTextNew text={label} txtSize={12} lineHight={16} txtAlign="center" />
  </View>
);

/**
 * Shared by the stage and the dotted line, which has to hit the middle of the marks: 26 + 6 + 20 /
 * 2 - 1 puts its top at 41, and being 2 high it is centred on 42. It starts at 36, the middle of
 * the first stage, and runs 5 * 72 = 360 to the middle of the last. These must stand above
 * `styles`, which reads them at once.
 */
const [STAGE, ICON, MARK, GAP] = [72, 26, 20, 6];

/**
 * A knot's centre is 10 below the top of its event. The thread starts there and reaches 10 into
 * the next event, to that one's knot; the last thread ends within its own event.
 */
const styles = StyleSheet.create({
  block: { gap: 4 },
  stages: { paddingBottom: 12 },
  stage: { width: STAGE, alignItems: 'center', gap: GAP },
  mark: { backgroundColor: COLORS.white },
  // Android dots only a border that runs all round.
  dots: {
    position: 'absolute',
    top: ICON + GAP + MARK / 2 - 1,
    left: STAGE / 2,
    width: STAGE * (STAGES.length - 1),
    borderWidth: 1,
    borderStyle: 'dotted',
    borderColor: COLORS.lightGray,
  },
  events: { paddingHorizontal: 16 },
  event: { paddingLeft: 24, paddingBottom: 12 },
  thread: {
    position: 'absolute',
    top: 10,
    bottom: -10,
    left: 4,
    width: 2,
    backgroundColor: COLORS.iconGrayBackground,
  },
  threadEnd: { bottom: 12 },
  knot: {
    position: 'absolute',
    top: 5,
    left: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: COLORS.primary,
  },
});

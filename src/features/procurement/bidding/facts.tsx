/*
 * Turns an RFQ into the labelled facts that a supplier's screens pick from, and keeps the time
 * left on it current. biddingFacts starts from the shared RFQ facts, replaces some of their values
 * and adds its own. Its one value that changes by itself is an element, BiddingWindow, so the
 * ticking hook runs in that component and not in biddingFacts.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useReducer } from 'react';
import { StyleSheet, Text } from 'react-native';
import { trimmed } from '@/network/answers';
import { clock } from '@/platform/clock';
import type { Fact } from '@/ui/Facts';
import { dateFormater, getDayAndHours } from '@/ui/format/dates';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { DateTimeFormetter, rfqFacts } from '../common/RfqView';
import type { BiddingItem } from './records';

/** It counts down while its screen is in front. Empty once bidding is over. */
export function useTimeLeft(rfq: BiddingItem) {
  const isFocused = useIsFocused();
  // The count itself is not read; raising it only forces a redraw, in which the clock is read
  // anew.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Losing focus runs the function that clock.every gave back, which ends the ticking. Coming back
  // redraws at once through isFocused, so the time is right before the first tick.
  useEffect(() => (isFocused ? clock.every(QUARTER_MINUTE, redraw) : undefined), [isFocused]);
  return getDayAndHours(clock.now(), rfq.validTillDate);
}

const QUARTER_MINUTE = 15_000;

/**
 * Date and time are joined by the dash, as in "05 Mar, 2026 - 09:30 AM".
 */
const moment = (text: unknown) => DateTimeFormetter(text, ' - ');

/**
 * An end of the window that comes out empty is filtered away, so no " -- " hangs beside a single
 * moment. The brackets go together with the time left.
 */
function BiddingWindow({ rfq }: { rfq: BiddingItem }) {
  const left = useTimeLeft(rfq);
  return (
    <Text style={styles.window}>
      {[moment(rfq.quotationEntryStart), moment(rfq.validTillDate)].filter(Boolean).join(' -- ')}
      {left ? <Text style={styles.left}>{` ( ${left} )`}</Text> : null}
    </Text>
  );
}

/** What a supplier is told of an RFQ. Each screen picks its own. */
export function biddingFacts(rfq: BiddingItem) {
  // Organisation and delivery keep their shared icon and label below; only their values are
  // replaced.
  const { title, code, organisation, plant, warehouse, delivery } = rfqFacts(rfq);
  const posted = { icon: 'watch-later', label: 'Posted & Last day of apply' };
  const days = `${dateFormater(rfq.quotationEntryStart)} - ${dateFormater(rfq.validTillDate)}`;
  const totals = `${plain(rfq.totalItems)} Items, ${plain(rfq.totalQuantity)} Qty`;
  return {
    title,
    code,
    plant,
    warehouse,
    organisation: { ...organisation, value: trimmed(rfq.purchaseOrganizationName) },
    delivery: { ...delivery, value: dateFormater(rfq.deliveryDate) },
    windowToTheMinute: { ...posted, value: <BiddingWindow rfq={rfq} /> },
    windowInDays: { ...posted, value: days },
    incoterm: {
      icon: 'directions-boat',
      label: 'Incoterm',
      value: orNA(rfq.incotermsName),
    },
    totals: { icon: 'label-outline', label: 'Total Items & Quantity', value: totals },
    address: { icon: 'place', label: 'Delivery Address', value: orText(rfq.deliveryAddress) },
    notes: { icon: 'sticky-note-2', label: '', value: orText(rfq.rfqTermsAndConditions) },
  } satisfies Record<string, Fact>;
}

const styles = StyleSheet.create({
  window: { maxWidth: '100%', color: COLORS.textNewBold, fontSize: 15, lineHeight: 22 },
  left: { color: COLORS.primary, fontWeight: '500' },
});

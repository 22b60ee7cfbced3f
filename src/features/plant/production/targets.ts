import { asRecord, isEmptyReply, trimmed } from '@/network/answers';
import { clock } from '@/platform/clock';
import { _todayDate, minuteOfDay, storedDay } from '@/ui/format/dates';
import { amountOf } from '@/ui/format/fallbacks';
import { quantityIn } from '../figures';
import type { OeeProductionHeader } from './records';

// What a shift is measured against, and how long its entry can be changed.

/** What a machine can do of one item and bill of materials. */
export type NptCapacityConfig = {
  numMachineCapacityPerHour: number;
  strUomName?: string | null;
  intStanderdRpm?: number | null;
  /** Wastage for each unit of output. */
  intStdWastagesQty?: number | null;
  intSmvcycleTime?: number | null;
};

/** The configuration in an answer. Without a capacity it is none, but the words of a failure. */
export function capacityIn(answer: unknown) {
  const config = asRecord<NptCapacityConfig>(answer);
  return Number.isNaN(quantityIn(config?.numMachineCapacityPerHour)) ? undefined : config;
}

/** The lost minutes in an answer, of which an empty one has none; nothing when it is a failure. */
export function lostMinutesIn(answer: unknown) {
  if (isEmptyReply(answer)) return 0;
  const record = asRecord(answer);
  return record && amountOf(record.numNptLossTimeInMinutes);
}

/** Neither rounded nor kept above 0: only what is no number becomes 0. */
const orZero = (result: number) => (Number.isNaN(result) ? 0 : result);

const availableTime = (shift: number, downtime: number) => orZero(shift - downtime);

const shiftTargetQty = (perHour: number, available: number) => orZero(perHour * (available / 60));

const wastageTargetQty = (target: number, standard: number) => orZero(target * standard);

const loadingTime = (available: number, lost: number) => orZero(available - lost);

export type Measured = {
  /** As typed. */
  shiftTime?: string;
  downTime?: string;
  capacity: NptCapacityConfig | undefined;
  /** Nothing while it is not known. */
  lost: number | undefined;
};

export function targetsOf({ shiftTime, downTime, capacity, lost }: Measured) {
  const available = availableTime(amountOf(shiftTime), amountOf(downTime));
  const shiftTarget = shiftTargetQty(amountOf(capacity?.numMachineCapacityPerHour), available);
  return {
    available,
    shiftTarget,
    wastageTarget: wastageTargetQty(shiftTarget, amountOf(capacity?.intStdWastagesQty)),
    loading: loadingTime(available, lost ?? 0),
  };
}

/** Whether it is more than an hour past this time of the day. Without a time it never is. */
export const timeDifference = (end: string) =>
  minuteOfDay(clock.now().toTimeString()) - minuteOfDay(end) > 60;

/** A shift that ends earlier has begun on the day before, even if only its last part is entered. */
const FIRST_END = 8 * 60;

/**
 * Whether an entry can still be changed or deleted: on the day of its production, up to an hour
 * after its shift. A night shift, longer than the day is old at its end, is not over on that day.
 */
export function timeCheck(header: OeeProductionHeader | null | undefined) {
  const end = trimmed(header?.dteShiftEndTime);
  const minutes = Math.max(FIRST_END, amountOf(header?.numShiftDurationMinute));
  const isNightShift = minuteOfDay(end) < minutes;
  const isOver = !isNightShift && timeDifference(end);
  return storedDay(header?.dteProductionDate) === _todayDate() && !isOver;
}

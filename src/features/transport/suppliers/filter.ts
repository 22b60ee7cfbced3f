import type { DropDownOption } from '@/ui/fields/options';
import { _firstDateOfMonth, _lastDateOfMonth, type DateInput } from '@/ui/format/dates';

type Choice = DropDownOption | null;

export type DeliveryEntries = {
  sbu?: Choice;
  distributionChannel?: Choice;
  shipPoint?: Choice;
  status?: DropDownOption<{ isReceived: boolean }> | null;
  fromDate?: DateInput;
  toDate?: DateInput;
  territory?: Choice;
};

/** What the server asks for before it lists any deliveries: all of it. */
export type DeliveryFilter = {
  [Name in keyof DeliveryEntries]-?: NonNullable<DeliveryEntries[Name]>;
};

const NAMES = [
  'sbu',
  'distributionChannel',
  'shipPoint',
  'status',
  'fromDate',
  'toDate',
  'territory',
] satisfies (keyof DeliveryEntries)[];

export const isFilled = (entries: DeliveryEntries): entries is DeliveryFilter =>
  NAMES.every((name) => Boolean(entries[name]));

/**
 * The deliveries of one month are listed at a time: a day picked at one end takes the other end to
 * this end of its month.
 */
export const getCorrespondingDate = (picked: DateInput, end: 'first' | 'last') =>
  end === 'first' ? _firstDateOfMonth(picked) : _lastDateOfMonth(picked);

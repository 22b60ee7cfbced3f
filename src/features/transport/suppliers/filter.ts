import type { DropDownOption } from '@/ui/fields/options';
import { dateFormater, type DateInput } from '@/ui/format/dates';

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
export function getCorrespondingDate(picked: DateInput, end: 'first' | 'last') {
  const day = dateFormater(picked);
  if (end === 'first') return `${day.slice(0, 8)}01`;
  const [year = 0, month = 0] = day.split('-').map(Number);
  return new Date(Date.UTC(year, month, 0)).toISOString().slice(0, 10);
}

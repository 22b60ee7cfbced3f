import { trimmed } from '@/network/answers';
import { clock } from '@/platform/clock';

/** A date-time value, milliseconds since 1970, or an ISO text with or without time and zone. */
export type DateInput = Date | number | string | false | null | undefined;

type TimeInput = string | null | undefined;

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/** For pick lists: January is 1. */
export const MONTH_CHOICES = MONTHS.map((label, at) => ({ value: at + 1, label }));

export const WEEKDAYS = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
];

const two = (number: number) => String(number).padStart(2, '0');

/** What a date field holds for "2026-03-05": midnight UTC of that day. */
export const pickedDay = (day: string) => new Date(`${day}T00:00:00Z`);

const isNone = (input: DateInput): input is undefined | null | false | '' | 0 =>
  input === undefined || input === null || input === false || input === '' || input === 0;

/** A text without a zone is local time. Nothing for what is missing or no date. */
function momentOf(input: DateInput) {
  if (isNone(input)) return undefined;
  const isBareDay = typeof input === 'string' && /^\d{4}-\d\d-\d\d$/.test(input);
  const moment = new Date(isBareDay ? `${input}T00:00:00` : input);
  return Number.isNaN(moment.getTime()) ? undefined : moment;
}

/** As `momentOf`, but a picked day stays that day: west of Greenwich it would be the day before. */
function calendarOf(input: DateInput) {
  const isPickedDay = input instanceof Date && input.getTime() % DAY === 0;
  return momentOf(isPickedDay ? input.toISOString().slice(0, 10) : input);
}

const wireDate = (date: Date) =>
  `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** The day of a stored moment as it was written there, "2026-03-05"; the empty text without one. */
export const storedDay = (moment: unknown) => trimmed(moment).split('T')[0] ?? '';

/** Its time, "13:05:00"; the empty text for a bare day. */
export const storedTime = (moment: unknown) => trimmed(moment).split('T')[1] ?? '';

/** "2026-03-05", as the servers take it; the empty text for no date. */
export function dateFormater(input: DateInput) {
  const date = calendarOf(input);
  return date ? wireDate(date) : '';
}

export const _todayDate = () => wireDate(clock.now());

/** As `dateFormater`, but an empty value stands for today. */
export const datetimeToDate = (input: DateInput) =>
  isNone(input) ? _todayDate() : dateFormater(input);

/** The time stamp of request bodies: six hours ahead, also in its year, month and hour. */
export const _todayDateTime = () => clock.serverNow();

/** Of this day's month; by default of the current one. */
export const _firstDateOfMonth = (day?: DateInput) => `${datetimeToDate(day).slice(0, 8)}01`;

export function _lastDateOfMonth(day?: DateInput) {
  const [year = 0, month = 0] = datetimeToDate(day).split('-').map(Number);
  return wireDate(new Date(year, month, 0));
}

const toShow = (input: DateInput) => (input === undefined ? clock.now() : calendarOf(input));
const dayAndMonth = (date: Date) =>
  `${two(date.getDate())} ${MONTHS[date.getMonth()]?.slice(0, 3)}`;

/** "05 Mar, 2026". Given nothing at all it answers today: for a server's date take `dateOr`. */
export function date_formater(input?: DateInput) {
  const date = toShow(input);
  return date ? `${dayAndMonth(date)}, ${date.getFullYear()}` : '';
}

/** "05 Mar". Given nothing at all it answers today. */
export function date_formaterWithoutYear(input?: DateInput) {
  const date = toShow(input);
  return date ? dayAndMonth(date) : '';
}

/** By the wall clock: the day on which summer time begins is a whole day too. */
const between = (start: Date, end: Date) =>
  end.getTime() - start.getTime() + (start.getTimezoneOffset() - end.getTimezoneOffset()) * MINUTE;

/** "3 days", both ends counted; the empty text when an end is no date. */
export function getDay(from: DateInput, to: DateInput) {
  const [first, last] = [calendarOf(from), calendarOf(to)];
  if (!first || !last) return '';
  const count = Math.trunc(between(first, last) / DAY) + 1;
  return `${count} ${count > 1 ? 'days' : 'day'}`;
}

/** "2d, 5h 10m Remaining"; the empty text when an end is no date, or `to` has passed. */
export function getDayAndHours(from: DateInput, to: DateInput) {
  const [start, end] = [momentOf(from), momentOf(to)];
  if (!start || !end || end < start) return '';
  const left = between(start, end);
  const part = (amount: number, unit: string) => (amount >= 1 ? Math.floor(amount) + unit : '');
  const time = `${part((left % DAY) / HOUR, 'h')} ${part((left % HOUR) / MINUTE, 'm')}`.trim();
  const whole = [part(left / DAY, 'd'), time].filter(Boolean).join(', ');
  return `${whole || 'Less than 1 minute'} Remaining`;
}

/** "15:30" as a time field holds it: "3:30 PM", with an ordinary blank on every engine. */
export function pickerTime(time: string) {
  const [hourText, minutes] = time.split(':');
  const hour = Number(hourText);
  return `${((hour + 11) % 12) + 1}:${minutes} ${hour < 12 ? 'AM' : 'PM'}`;
}

/** The time of day, as a time field holds it. */
export const timeNow = () => pickerTime(clock.now().toTimeString());

/** Of "15:30" or "15:30:59", counted from midnight; NaN for what is no time. */
export function minuteOfDay(time: string) {
  const [hours, minutes] = time.split(':');
  return Number(hours) * 60 + Number(minutes);
}

/** "1:15 PM", or "1:15PM", as "13:15"; the empty text for anything without "AM" or "PM". */
export function timeFormaterWithoutSecond(time: TimeInput) {
  const [digits = '', marker] = (time ?? '').replace(/ ?([AP]M)$/, ' $1').split(' ');
  const [hour, minutes] = digits.split(':');
  if (marker !== 'AM' && marker !== 'PM') return '';
  return `${two((Number(hour) % 12) + (marker === 'PM' ? 12 : 0))}:${minutes}`;
}

/** "1:15 PM" as "13:15:00". */
export function timeFormater(time: TimeInput) {
  const short = timeFormaterWithoutSecond(time);
  return short && `${short}:00`;
}

/** "13:05:00" as "1:05 PM". A morning hour stays as it was written: "09:05 AM", "00:30 AM". */
export function timeFormaterToPmAm(time: TimeInput) {
  const [hourText, minutes] = (time ?? '').split(':');
  if (minutes === undefined) return undefined;
  const hour = Number(hourText);
  return `${hour > 12 ? hour - 12 : hourText}:${minutes} ${hour >= 12 ? 'PM' : 'AM'}`;
}

function sinceMidnight(time: string) {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return hours * HOUR + minutes * MINUTE + seconds * 1000;
}

/** Time worked, "9 Hours 30 min". Without a check-out, or with "00:00:00", it runs until now. */
export function time_count_down(inTime: TimeInput, outTime?: TimeInput) {
  if (!inTime) return '';
  const out = sinceMidnight(outTime ?? '');
  const until = out > 0 ? out : sinceMidnight(clock.now().toTimeString().slice(0, 8));
  const worked = until - sinceMidnight(inTime);
  if (Number.isNaN(worked) || worked < 1000) return '';
  const hours = Math.floor(worked / HOUR);
  return `${hours} ${hours > 1 ? 'Hours' : 'Hour'} ${Math.floor((worked % HOUR) / MINUTE)} min`;
}

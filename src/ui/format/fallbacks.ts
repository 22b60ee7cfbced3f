import { date_formater, timeFormaterToPmAm, type DateInput } from './dates';

// Which words stand in for a missing value is each screen's own.

/** A text or number as text; `alt` when it is missing, empty, 0 or anything else. */
export function orText(value: unknown, alt = '') {
  const isShown = (typeof value === 'string' || typeof value === 'number') && Boolean(value);
  return isShown ? String(value) : alt;
}

/** For the screens whose word for a missing value is the commonest one. */
export const orNA = (value: unknown) => orText(value, 'N/A');

/** "Arif Ahmed [1101]", as a name can stand twice. */
export const nameAndId = (name: unknown, id: unknown) =>
  orText(name) && orText(id) ? `${orText(name)} [${orText(id)}]` : orNA(name);

/** A text or number as it came, 0 included; empty for anything else. */
export const plain = (value: unknown) => (value === 0 ? '0' : orText(value));

/** A number, or a text that holds one. Anything else counts as 0. */
export function amountOf(value: unknown) {
  const read = Number(orText(value));
  return Number.isFinite(read) ? read : 0;
}

/** A number as text, unrounded unless `decimals` is given. What is no number counts as 0. */
export function figure(value: unknown, decimals?: number) {
  const number = amountOf(value);
  return decimals === undefined ? String(number) : number.toFixed(decimals);
}

/** Stands for a figure whose answer did not come. */
export const UNKNOWN = '--';

/** The figures of one answer. What is missing in it counts as 0, but without it nothing is known. */
export const figureIn =
  (answer: unknown) =>
  (value: unknown, decimals?: number): string =>
    answer === undefined ? UNKNOWN : figure(value, decimals);

/** "05 Mar, 2026"; `alt` when the date is missing or none, where `date_formater` would say today. */
export const dateOr = (value: DateInput, alt = '') => date_formater(value ?? null) || alt;

/** "13:05:00" as "1:05 PM"; `alt` when the time is missing or none. */
export const timeOr = (time: unknown, alt = '') => timeFormaterToPmAm(orText(time).trim()) ?? alt;

/** A sum of amounts without the specks that binary fractions leave: 0.1 + 0.2 is 0.3. */
export const tidy = (sum: number) => Number(sum.toFixed(6));

/** The tidy sum of amounts as they came. What is no number counts as 0. */
export const sumOf = (amounts: readonly unknown[]) =>
  tidy(amounts.reduce<number>((sum, amount) => sum + amountOf(amount), 0));

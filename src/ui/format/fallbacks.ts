import { date_formater, type DateInput } from './dates';

// For what is shown, never for what is sent. Which words stand in for a value is each screen's own.

/** A text or number as text; `alt` when it is missing, empty, 0 or anything else. */
export function orText(value: unknown, alt = '') {
  const isShown = (typeof value === 'string' || typeof value === 'number') && Boolean(value);
  return isShown ? String(value) : alt;
}

/** A number as text, unrounded unless `decimals` is given. What is no number counts as 0. */
export function figure(value: unknown, decimals?: number) {
  const read = Number(orText(value));
  const number = Number.isFinite(read) ? read : 0;
  return decimals === undefined ? String(number) : number.toFixed(decimals);
}

/** "05 Mar, 2026"; `alt` when the date is missing or none, where `date_formater` would say today. */
export const dateOr = (value: DateInput, alt = '') => date_formater(value ?? null) || alt;

import { orText } from '../format/fallbacks';

/**
 * One choice of a pick list. A form holds the whole record, so `More` carries whatever else is
 * needed after the pick: `DropDownOption<{ sbuId: number }>`.
 */
export type DropDownOption<More = unknown> = {
  value: number | string;
  label: string;
  /** Shown behind the label, to tell it from another of the same words. It is never sent. */
  hint?: string;
} & More;

/** A colleague as a choice. Servers take the label for the name, so id and designation go into the hint. */
export function asColleague<Choice extends DropDownOption | null>(
  choice: Choice,
  designation?: unknown,
) {
  const id = orText(choice?.value);
  return choice && { ...choice, hint: `${id && `[${id}]`} ${orText(designation)}`.trim() };
}

/** The choice that a stored record names by id and name. The servers write "none" as 0, or not at all. */
export const storedChoice = (id: unknown, name: unknown): DropDownOption | null =>
  Number(id) > 0 ? { value: Number(id), label: orText(name) } : null;

/** As `storedChoice`, where something always is chosen: an id of 0 goes back as it came. */
export const chosen = (value: number | null | undefined, label: string | null | undefined) =>
  value === undefined || value === null ? null : { value, label: label ?? '' };

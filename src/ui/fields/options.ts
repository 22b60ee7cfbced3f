import { orText } from '../format/fallbacks';

/**
 * One choice of a pick list. A form holds the whole record, so `More` carries whatever else is
 * needed after the pick: `DropDownOption<{ sbuId: number }>`.
 */
export type DropDownOption<More = unknown> = { value: number | string; label: string } & More;

/** The choice that a stored record names by id and name. The servers write "none" as 0, or not at all. */
export const storedChoice = (id: unknown, name: unknown): DropDownOption | null =>
  Number(id) > 0 ? { value: Number(id), label: orText(name) } : null;

/**
 * One choice of a pick list. A form holds the whole record, so `More` carries whatever else is
 * needed after the pick: `DropDownOption<{ sbuId: number }>`.
 */
export type DropDownOption<More = unknown> = { value: number | string; label: string } & More;

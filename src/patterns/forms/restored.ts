/**
 * What a stored record puts into its form: each field by name, if only as undefined. One that was left out
 * would be wiped by the next edit.
 */
export type Restored<Values> = { [Name in keyof Required<Values>]: Values[Name] };

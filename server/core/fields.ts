export type Fields = {
  /** The fields as they came. */
  raw: unknown;
  /** Whether the name came at all, even with nothing in it. */
  came(name: string): boolean;
  has(name: string): boolean;
  /** '' when absent. */
  text(name: string): string;
  /** 0 when absent or no number. */
  number(name: string): number;
  int(name: string): number;
  flag(name: string): boolean;
  /** The first ten characters of whatever date came. */
  day(name: string): string | undefined;
  /** The digits as written: the app adds six hours and still writes "Z", so no zone is believed. */
  time(name: string): string | undefined;
  record(name: string): Fields;
  /** The records of the named list; without a name, of a body that is itself a list. */
  list(name?: string): Fields[];
};

const NOTHING: unknown[] = [undefined, null, '', 'undefined', 'null'];

/** Reads a query or a body as the real servers do: names in any letter case, numbers also as text. */
export function fieldsOf(raw: unknown): Fields {
  const entries = typeof raw === 'object' && raw !== null ? Object.entries(raw) : [];
  const values = new Map<string, unknown>(entries.map(([name, one]) => [name.toLowerCase(), one]));
  const value = (name: string) => values.get(name.toLowerCase());
  const has = (name: string) => !NOTHING.includes(value(name));
  const text = (name: string) => (has(name) ? String(value(name)) : '');
  const number = (name: string) => (Number.isFinite(Number(text(name))) ? Number(text(name)) : 0);
  const day = (name: string) => /^\d{4}-\d\d-\d\d/.exec(text(name))?.[0];

  return {
    raw,
    came: (name) => values.has(name.toLowerCase()),
    has,
    text,
    number,
    int: (name) => Math.trunc(number(name)),
    flag: (name) => ['true', '1'].includes(text(name).toLowerCase()),
    day,
    time(name) {
      const [, minute = '00:00', second = ':00'] = /[T ](\d\d:\d\d)(:\d\d)?/.exec(text(name)) ?? [];
      return day(name) && `${day(name)}T${minute}${second}`;
    },
    record: (name) => fieldsOf(value(name)),
    list(name) {
      const rows = name === undefined ? raw : value(name);
      return Array.isArray(rows) ? rows.map(fieldsOf) : [];
    },
  };
}

import type { Fields } from './fields';

/** "Saved" or "no". How its status is spelt depends on the root, so the wire writes it out. */
export class Verdict {
  constructor(
    readonly code: 200 | 500,
    readonly message: string,
    readonly more?: object,
  ) {}
}

/** An answer under another HTTP status than 200. */
export class Failing {
  constructor(
    readonly status: number,
    readonly body?: unknown,
  ) {}
}

/** Sent as it is, neither as JSON nor enciphered: a file or a page. */
export class Content {
  constructor(
    readonly type: string,
    readonly bytes: Uint8Array | string,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
  ) {}
}

export const done = (message: string, more?: object) => new Verdict(200, message, more);

/** Travels as HTTP 200: on plain paths a failing status would lose its message. */
export const refused = (message: string, more?: object) => new Verdict(500, message, more);

export const failing = (status: number, body?: unknown) => new Failing(status, body);

export const content = (type: string, bytes: Uint8Array | string, status?: number) =>
  new Content(type, bytes, status);

/** The page that the query asks for, counted from 1; everything when it names no size. */
export function page<Row>(rows: Row[], query: Fields): Row[] {
  const size = query.int('pageSize');
  if (size <= 0) return rows;
  const number = Math.max(query.int('pageNo'), query.int('pageNumber'), 1);
  return rows.slice((number - 1) * size, number * size);
}

/** That page of a list, shown, and how long the whole list is. */
export const paged = <Row, Shown>(rows: Row[], query: Fields, show: (row: Row) => Shown) => ({
  data: page(rows, query).map(show),
  totalCount: rows.length,
});

/** The days that a query asks for, both included. An end that it leaves out is open. */
export const periodIn = (query: Fields) => ({
  first: query.day('fromDate') ?? '',
  last: query.day('toDate') ?? '9999',
});

/** Whether a day, or a moment, lies in that period. */
export function isAskedIn(query: Fields) {
  const { first, last } = periodIn(query);
  return (at: string) => first <= at && at.slice(0, 10) <= last;
}

/** A choice of a pick list. */
export const option = ({ id, name }: { id: number; name: string }) => ({ value: id, label: name });

/** Whether a search text stands in one of the texts, in any letter case. */
export const matches = (search: string, ...texts: string[]) =>
  texts.some((text) => text.toLowerCase().includes(search.trim().toLowerCase()));

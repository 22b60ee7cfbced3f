/** A paged list as far as it has come: up to this page. */
export type Pages<Row> = { rows: Row[]; page: number; hasMore: boolean };

export type Paging<Row> = {
  pageSize?: number;
  /**
   * For a list that only grows, at its top. A page that is asked for again then updates the rows on
   * show instead of replacing them, so that the reader keeps the place.
   */
  keyOf?: (row: Row) => unknown;
  /** Which of the answered rows are shown. Whether a page was full is judged by all of them. */
  keep?: (row: Row) => boolean;
};

export const PAGE_SIZE = 30;

export const nothingYet: Pages<never> = { rows: [], page: 0, hasMore: false };

/** The list after one of its pages has been answered. A short page is the last one. */
export function withPage<Row>(
  held: Pages<Row>,
  page: number,
  answer: Row[],
  { pageSize = PAGE_SIZE, keyOf, keep }: Paging<Row>,
): Pages<Row> {
  const hasMore = answer.length >= pageSize;
  const rows = keep ? answer.filter(keep) : answer;
  const afresh = { rows, page, hasMore };
  if (!keyOf) return page === 1 ? afresh : { ...afresh, rows: [...held.rows, ...rows] };

  const heldKeys = new Set(held.rows.map(keyOf));
  const added = rows.filter((row) => !heldKeys.has(keyOf(row)));
  // A first page without a known row would leave a gap above the old ones.
  if (page === 1 && (held.page <= 1 || added.length === rows.length)) return afresh;

  const answered = new Map(rows.map((row) => [keyOf(row), row]));
  const updated = held.rows.map((row) => answered.get(keyOf(row)) ?? row);
  if (page === 1) return { ...held, rows: [...added, ...updated] };
  if (page <= held.page) return { ...held, rows: updated };
  return { ...afresh, rows: [...updated, ...added] };
}

/** The first pages have come anew. What stood behind their last row stays behind it. */
export function withRestOf<Row>(held: Pages<Row>, { rows }: Pages<Row>): Pages<Row> {
  const last = JSON.stringify(rows.at(-1));
  const at = held.rows.findIndex((row) => JSON.stringify(row) === last);
  return { ...held, rows: [...rows, ...held.rows.slice(at < 0 ? rows.length : at + 1)] };
}

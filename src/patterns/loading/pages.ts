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

const textOf = (row: unknown) => JSON.stringify(row);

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
  if (!keyOf && page === 1) return afresh;

  const nameOf = keyOf ?? textOf;
  const known = new Set(held.rows.map(nameOf));
  const added = rows.filter((row) => !known.has(nameOf(row)));
  // New rows on top may have moved some that are on show on to this page.
  if (!keyOf) return { ...afresh, rows: [...held.rows, ...added] };
  // A first page without a known row would leave a gap above the old ones.
  if (page === 1 && (held.page <= 1 || added.length === rows.length)) return afresh;

  const answered = new Map(rows.map((row) => [keyOf(row), row]));
  const updated = held.rows.map((row) => answered.get(keyOf(row)) ?? row);
  if (page === 1) return { ...held, rows: [...added, ...updated] };
  if (page <= held.page) return { ...held, rows: updated };
  return { ...afresh, rows: [...updated, ...added] };
}

/**
 * The first pages have come anew. What stood behind their last row stays behind it. Where rows have gone from
 * before it, others have moved up into the last page on show: that is the next to be asked for.
 */
export function withRestOf<Row>(
  held: Pages<Row>,
  { rows }: Pages<Row>,
  { pageSize = PAGE_SIZE }: Paging<Row>,
): Pages<Row> {
  const at = held.rows.map(textOf).indexOf(textOf(rows.at(-1)));
  const gone = at < 0 ? 0 : at + 1 - rows.length;
  return {
    ...held,
    rows: [...rows, ...held.rows.slice(rows.length + gone)],
    page: held.page - Math.ceil(gone / pageSize),
  };
}

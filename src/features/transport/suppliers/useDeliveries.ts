import { useLayoutEffect, useRef } from 'react';
import { useAsked } from '@/patterns/forms/filter';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { rowsOf } from '@/patterns/loading/useLoad';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useUser } from '@/session/useUser';
import type { DeliveryFilter } from './filter';
import { getDeliveriesToAssign, type SupplierDeliveryRow } from './operations';

type Rows = readonly SupplierDeliveryRow[];

/**
 * The deliveries that a filter finds. Some leave the server's list meanwhile, as anybody gives them a
 * vehicle, and new ones come in: the others then move to another page. So a further page comes with
 * whatever has moved past it, and "All" leaves none out.
 */
export function useDeliveries() {
  const user = useUser();
  const [asked, ask, whenAsked] = useAsked<DeliveryFilter>();
  const shown = useRef<Rows>([]);

  const pageOf = (page: number) => getDeliveriesToAssign(user, asked!.filter, page);

  async function pagesOf(first: number, last: number) {
    const numbers = Array.from({ length: last - first + 1 }, (_, at) => first + at);
    const pages = (await Promise.all(numbers.map(pageOf))).map(rowsOf);
    return pages.every((rows) => rows !== undefined) ? pages : undefined;
  }

  /** While the page before holds nothing new, those further up are not asked for. */
  async function unseenUpTo(last: number): Promise<SupplierDeliveryRow[] | undefined> {
    const seen = new Set(shown.current.map(({ deliveryId }) => deliveryId));
    const isSeen = ({ deliveryId }: SupplierDeliveryRow) => seen.has(deliveryId);
    const nearest = await pagesOf(last - 1, last);
    if (!nearest) return undefined;
    const [before = [], own = []] = nearest;
    if (before.every(isSeen) && !own.some(isSeen)) return own;

    const others = await pagesOf(1, last - 2);
    const isNew = (row: SupplierDeliveryRow) => !isSeen(row) && Boolean(seen.add(row.deliveryId));
    const unseen = others && [...others, ...nearest].flat().filter(isNew);
    // Where more than a page came in meanwhile, few are left of these, and so few would end the list.
    const isFew = unseen !== undefined && unseen.length < PAGE_SIZE;
    const mayGoOn = last * PAGE_SIZE < shown.current.length + PAGE_SIZE;
    return isFew && mayGoOn ? unseenUpTo(last + 1) : unseen;
  }

  const list = usePagedList<SupplierDeliveryRow>(
    (page, isMore) => (isMore ? unseenUpTo(page) : pageOf(page)),
    { ...whenAsked, keepsPlace: true },
  );
  useLayoutEffect(() => void (shown.current = list.rows), [list.rows]);

  /** The server's list as it is now, as far as it holds these. New ones may have moved them a page on. */
  async function readAgain(rows: Rows) {
    const last = Math.max(...rows.map((row) => list.rows.indexOf(row)));
    const pages = 1 + Math.floor(last / PAGE_SIZE);
    const found = (await pagesOf(1, pages))?.flat();
    const ids = new Set(found?.map(({ deliveryId }) => deliveryId));
    const isWhole = !found || rows.every(({ deliveryId }) => ids.has(deliveryId));
    if (isWhole || found.length < pages * PAGE_SIZE) return found;
    return (await pagesOf(1, pages + 1))?.flat();
  }
  return { list, ask, readAgain };
}

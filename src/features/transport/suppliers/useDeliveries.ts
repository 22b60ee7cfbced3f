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
 * vehicle, and new ones come in: the others then move to another page. So each further page comes with
 * whatever else those before it hold by now, and "All" leaves none out.
 */
export function useDeliveries() {
  const user = useUser();
  const [asked, ask, whenAsked] = useAsked<DeliveryFilter>();
  const shown = useRef<Rows>([]);

  const pageOf = (page: number) => getDeliveriesToAssign(user, asked!.filter, page);

  async function allUpTo(last: number) {
    const answers = await Promise.all(Array.from({ length: last }, (_, at) => pageOf(at + 1)));
    const pages = answers.map(rowsOf);
    return pages.every((rows) => rows !== undefined) ? pages.flat() : undefined;
  }

  async function unseenUpTo(last: number) {
    const seen = new Set(shown.current.map(({ deliveryId }) => deliveryId));
    const isNew = ({ deliveryId }: SupplierDeliveryRow) =>
      !seen.has(deliveryId) && Boolean(seen.add(deliveryId));
    return (await allUpTo(last))?.filter(isNew);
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
    const found = await allUpTo(pages);
    const ids = new Set(found?.map(({ deliveryId }) => deliveryId));
    const isWhole = !found || rows.every(({ deliveryId }) => ids.has(deliveryId));
    return isWhole || found.length < pages * PAGE_SIZE ? found : allUpTo(pages + 1);
  }
  return { list, ask, readAgain };
}

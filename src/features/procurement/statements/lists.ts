import { asList, isRecord } from '@/network/answers';
import type { PortRate } from '../common/bids/records';
import type { PlaceBid, SupplierWiseCSItem } from './records';

// The lists inside a statement's records, whatever the server has put there.

/** The records of a list whose positions are places: what is no record leaves an empty one. */
export const inPlaces = <Entry extends object>(list: readonly (Entry | null)[] | undefined) =>
  Array.isArray(list)
    ? list.map((entry): Partial<Entry> => (isRecord(entry) ? (entry as Entry) : {}))
    : [];

export const bidsOf = (item: SupplierWiseCSItem | undefined): PlaceBid[] =>
  inPlaces(item?.firstAndSecondPlaceList);

export const portsOf = (bid: { portList?: PortRate[] } | undefined) =>
  asList<PortRate>(bid?.portList);

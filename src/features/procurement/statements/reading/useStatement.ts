import { asList, type Id } from '@/network/answers';
import { useRecord } from '@/patterns/loading/useLoad';
import { orText } from '@/ui/format/fallbacks';
import { inPlaces } from '../lists';
import { getCSSeparateLandingData } from '../operations';
import { ITEM_WISE, SUPPLIER_WISE } from '../records';
import type { CsType, PlacedItem, PlaceHolder, SplitItem } from '../records';

export type Statement = ReturnType<typeof useStatement>;

/**
 * An RFQ's made statement, asked for once. The lists of the other type stay empty, and for a type
 * that the app does not know nothing is asked.
 */
export function useStatement(rfqId: Id, type: CsType | undefined) {
  const isSupplierWise = type === SUPPLIER_WISE;
  const isItemWise = type === ITEM_WISE;
  const { record, ...load } = useRecord(() => getCSSeparateLandingData(rfqId), {
    when: 'open',
    again: [rfqId, type],
    enabled: Boolean(rfqId) && (isSupplierWise || isItemWise),
  });
  return {
    record,
    load,
    isSupplierWise,
    notes: orText(record?.approvalNotes),
    holders: isSupplierWise ? inPlaces<PlaceHolder>(record?.supplierPlaceNoList) : [],
    placed: isSupplierWise ? asList<PlacedItem>(record?.itemList) : [],
    split: isItemWise ? asList<SplitItem>(record?.itemDataList) : [],
  };
}

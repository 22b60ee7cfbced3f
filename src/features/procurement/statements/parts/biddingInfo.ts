import type { To } from '@/patterns/screens';
import { amountOf } from '@/ui/format/fallbacks';
import type { PlaceBid, PlaceHolder, SupplierWiseCSItem } from '../records';
import { termsOf } from './terms';

/**
 * The way from a cell of a local grid to that place's bid for the item; none without a rate.
 * `supplierNewRate` is what has been typed for a statement in the making.
 */
export function localBiddingInfo(
  { itemId, itemName, itemCode, uoMname }: SupplierWiseCSItem,
  { rfqquantity, supplierRate, description }: PlaceBid,
  holder: PlaceHolder = {},
  typed?: { supplierNewRate: string },
): To | undefined {
  if (amountOf(supplierRate) === 0) return undefined;
  const { supplierData, ...terms } = termsOf(holder);
  const params = {
    itemInfo: { itemId, itemName, itemCode, rfqquantity, uoMname },
    supplierinfo: {
      ...supplierData,
      ...terms,
      placeNoForCs: holder.placeNoForCs,
      biddingDescription: description,
      supplierRate,
      ...typed,
    },
  };
  return ['SupplierBiddingDescription', params];
}

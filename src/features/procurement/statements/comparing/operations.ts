/*
 * Defines the request for an item's last purchase, which sends the item's id as a query parameter.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { ItemClass } from '../../common/ItemFacts';

type ItemLastPurchase = ItemClass & {
  /** Missing when the item has never been bought. */
  itemName?: string;
  orderQuantity?: number;
  purchaseRate?: number;
  totalAmount?: number;
  businessPartnerName?: string;
  contactNumber?: string;
  email?: string;
  businessPartnerAddress?: string;
};

/**
 * An answer may carry a rate and still no itemName; the screen then shows its title and none of
 * the facts.
 */
export const getItemsLastPurchaseInformation = operation<[itemId: Id], ItemLastPurchase>({
  get: apiEndpoints.GetItemsLastPurchaseInformation,
  query: (itemId) => ({ itemId }),
});

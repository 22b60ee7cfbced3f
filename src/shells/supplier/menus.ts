/*
 * Holds two fixed menus and picks one by business partner class: 'FuelSupplier' gets the fuel
 * rows, and any other value, null included, the general ones. The arrays are built once, when the
 * module loads, and handed out as they are, so a caller must not change them in place.
 */
import type { To } from '@/patterns/screens';

type SupplierRow = { icon: string; title: string; subTitle: string; to: To };

/**
 * The rest parameter gathers the screen name and its optional params into one tuple, which the
 * menu passes to open unchanged.
 */
const row = (icon: string, title: string, subTitle: string, ...to: To): SupplierRow => ({
  icon,
  title,
  subTitle,
  to,
});

/**
 * One object shared by both menus: last in the general one, first in the fuel one.
 */
const BILLS = row('article', 'Bill Submit', 'Submit your bills', 'BillSubmitMainIndex');

const GENERAL = [
  row('emoji-events', 'Quotation Bidding', 'Apply RFQ and win a order', 'RfqBiddingIndex'),
  row('fact-check', 'Purchase Order', 'View you purchase order', 'PurchaseOrderIndex', {
    isSupplier: true,
  }),
  row('local-shipping', 'Order Delivery', 'Deliver your order quantity', 'OrderDeliveryIndex'),
  BILLS,
];

const FUEL = [
  BILLS,
  row('oil-barrel', 'Fuel Delivery', 'Deliver your order quantity', 'FuelDeliveryMain'),
  row('local-shipping', 'Transport Delivery', 'Deliver the vehicle', 'TransportDeliveryMainIndex'),
  row('local-shipping', 'Item Setup', 'Item Setup', 'SupplierItemSetupMainIndex'),
  row('oil-barrel', 'Fuel Report', 'Fuel station Report', 'FuelDeliveryReport'),
  row('local-shipping', 'Vehicle Request', 'Deliver the vehicle', 'VehicleRequestMainIndex'),
];

/** No server is asked for a supplier's menu. */
export const supplierMenu = (businessPartnerClass: string | null) =>
  businessPartnerClass === 'FuelSupplier' ? FUEL : GENERAL;

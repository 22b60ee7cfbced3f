/*
 * Offers suppliers the catalogue of supply items and keeps the rates and capacities they set for
 * them. The first subject searches the catalogue by name; the second lists the caller's own
 * offers, joined to the catalogue for names and units, and saves new ones.
 */
import { matches, option, page } from '../../core/answers';
import { offerItems, offers, SUPPLY_ITEMS } from '../../world/procurement/supplyItems';
import { acting, type Subject } from '../subject';

/** The token says who asks, whatever is claimed. */
export const supplyItems: Subject = {
  'GET /procurement/PurchaseOrder/getSupplierConfigBySupplierId': ({ query }) =>
    SUPPLY_ITEMS.filter(({ name }) => matches(query.text('search'), name)).map((one) => ({
      ...option(one),
      itemId: one.id,
      itemName: one.name,
      uomId: one.uom.id,
      uomName: one.uom.name,
    })),
};

export const erpSupplyItems: Subject = {
  'GET /procurement/PurchaseOrder/GetSupplierConfigLandingforAutoPO': ({ world, me, query }) => {
    const own = offers(world).filter(({ by }) => by === me.id);
    // `filter` has made a new array, so reversing it in place leaves the world's own order of
    // offers alone.
    return page(own.reverse(), query).map(({ id, item, rate, quantity, at }) => {
      // An offer stores only the item's id. An item taken out of `SUPPLY_ITEMS` while offers still
      // name it would make this line throw.
      const { name, uom } = SUPPLY_ITEMS.find((one) => one.id === item)!;
      return {
        intSupplierConfigId: id,
        intSupplierId: me.erpUser,
        strSupplerName: me.name,
        intItemId: item,
        strItemName: name,
        intUom: uom.id,
        strUomName: uom.name,
        numRate: rate,
        numDelieveryCapacity: quantity,
        isActive: true,
        dteLastActionDateTime: at,
      };
    });
  },

  'POST /procurement/PurchaseOrder/SaveSupplierConfigforAutoPO': acting(({ world, me, body }) => {
    const wishes = body.list().map((row) => ({
      item: row.int('intItemId'),
      rate: row.number('numRate'),
      quantity: row.number('numDelieveryCapacity'),
    }));
    // The rows go over in one call, with the caller as their supplier.
    offerItems(world, me, wishes);
    return 'Items saved.';
  }),
};

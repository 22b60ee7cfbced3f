/*
 * Turns the posted form of a purchase order into a wish and hands it to the world to raise or
 * change an order. Creating and editing read the body in the same way, and the sums of each line
 * are checked while it is read, so a mismatch is refused before any order is touched. An approved
 * order can be changed only after its mailed code has been entered through the check route.
 * Closing needs nothing but the order's id.
 */
import type { Fields } from '../../core/fields';
import { by } from '../../core/operations';
import { item } from '../../world/procurement/items';
import {
  changeOrder,
  closeOrder,
  raiseOrder,
  tryCode,
  type OrderWish,
} from '../../world/procurement/ordering';
import { figuresOf } from '../../world/procurement/orders';
import { Refusal } from '../../world/world';
import { acting, unlessRefused, type Subject } from '../subject';
import { siteIn } from './wire';

// An order is placed, changed and closed.

const idIn = (row: Fields, name: string) => (row.int(name) === 0 ? undefined : row.int(name));

/** The app adds up for itself, and has to come to the same sums. */
function lineIn(row: Fields): OrderWish['lines'][number] {
  // A percentage of 0 means that the VAT is given as an amount. It then counts for the whole line
  // and not per piece: with 4 pieces and a baseVatAmount of 60 the line's VAT is 60, not 240. With
  // a percentage, baseVatAmount is ignored.
  const isMoney = row.number('vatPercentage') === 0;
  const line = {
    id: idIn(row, 'rowId'),
    document: idIn(row, 'referenceId'),
    item: row.int('itemId'),
    quantity: row.number('orderQty'),
    price: row.number('basePrice'),
    vat: row.number(isMoney ? 'baseVatAmount' : 'vatPercentage'),
    vatIn: isMoney ? ('money' as const) : ('per cent' as const),
    description: row.text('purchaseDescription'),
    costs: {
      controlling: row.int('controllingUnitId'),
      profit: row.int('profitCenterId'),
      center: row.int('costCenterId'),
      element: row.int('costElementId'),
    },
  };
  // For 4 pieces at 250 with 15 per cent this gives 1000, 150 and 1150.
  const { amount, vatAmount, total } = figuresOf(line);
  const pairs = [
    [amount, row.number('finalPrice')],
    [vatAmount, row.number('vatAmount')],
    [total, row.number('totalValue')],
  ] as const;
  // The small tolerance lets floating-point remainders through, while a total of 1149 instead of
  // 1150 is refused.
  if (pairs.some(([ours, theirs]) => Math.abs(ours - theirs) > 0.001))
    throw new Refusal(`The amounts of ${item(line.item).name} do not add up.`);
  return line;
}

/**
 * The order's own id is not part of the wish; the edit route reads it separately.
 */
function wishIn(body: Fields): OrderWish {
  const head = body.record('objHeaderDTO');
  return {
    site: siteIn(head),
    type: head.int('purchaseOrderTypeId'),
    reference: head.int('referenceTypeId'),
    ledger: head.int('generalLedgerId'),
    partner: head.int('businessPartnerId'),
    dated: head.day('purchaseOrderDate'),
    validUntil: head.day('poValidityDate'),
    address: head.text('deliveryAddress'),
    currency: head.int('currencyId'),
    incoterm: head.int('incotermsId'),
    payment: {
      terms: head.int('paymentTerms'),
      daysAfterDelivery: head.int('paymentDaysAfterDelivery'),
      advance: head.number('cashOrAdvancePercent'),
    },
    lastShipment: head.day('lastShipmentDate'),
    supplierReference: { text: head.text('supplierReference'), date: head.day('referenceDate') },
    charges: {
      freight: head.number('freight'),
      discount: head.number('grossDiscount'),
      commission: head.number('commission'),
      other: head.number('othersCharge'),
    },
    terms: head.text('otherTerms'),
    lines: body.list('objRowListDTO').map(lineIn),
  };
}

export const ordering: Subject = {
  'POST /PurchaseOrder/CreateStanderdAssetServicePurchaseOrder': acting(({ world, me, body }) => {
    // Attachments are read only on creation. An edit passes none on, and the order keeps those it
    // has.
    const files = body.list('objImageListDTO').map((row) => row.text('imageId'));
    return `${raiseOrder(world, me, wishIn(body), files).code} created.`;
  }),

  'POST /PurchaseOrder/EditStandardPurchaseOrder': acting(({ world, me, body }) => {
    const id = body.record('objHeaderDTO').int('purchaseOrderId');
    changeOrder(world, me, id, wishIn(body));
    return 'Purchase order updated.';
  }),

  'GET /PurchaseOrder/CheckTwoFactorApproval': ({ world, me, query }) => {
    // A wrong code and a refusal both answer with status 0; only the message tells them apart.
    const no = (message: string) => ({ status: 0, message });
    return unlessRefused(
      () =>
        tryCode(world, me, query.int('transactionId'), query.text('otp'))
          ? { status: 1, message: 'You may change the order once.' }
          : no(`This is not the code. We have mailed a new one to ${me.mail}.`),
      no,
    );
  },

  'POST /PurchaseOrder/UpdatePurchaseOrderStatus': by('status', {
    Close: acting(({ world, me, body }) => {
      // What the order had taken from a request becomes open there again: closing an order of 6
      // makes those 6 available.
      closeOrder(world, me, body.int('purchaseOrderId'));
      return 'Purchase order closed.';
    }),
  }),
};

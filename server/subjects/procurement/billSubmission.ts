/*
 * Lists orders and suppliers with their receipts, billed or not, and takes in a bill for chosen
 * receipts. Suppliers and purchasers share the order list, where billable picks the orders by who
 * is asking; the supplier list is for purchasers only. Worth is summed in taka and turned into an
 * order's currency only for figures about a single order. Both submit routes end in submitBill and
 * differ in where their rows hold the files.
 */
import { matches, page } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
import { submitBill } from '../../world/procurement/billing';
import { isBilled, worthOf } from '../../world/procurement/bills';
import { item } from '../../world/procurement/items';
import {
  figuresOf,
  orderOf,
  orders,
  ORDER_TYPES,
  orderTotal,
  type Order,
} from '../../world/procurement/orders';
import {
  receipts,
  receiptsOf,
  receivedInAll,
  type Receipt,
} from '../../world/procurement/receipts';
import { valued } from '../../world/procurement/receiving';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf, sum, tidy } from '../../world/sums';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { forStaff } from './bids';
import { siteFields } from './wire';

/**
 * inTaka is the worth of one unit in taka, so 1200 taka in a currency at 120 gives 10.
 */
const inMoneyOf = (order: Order, taka: number) => tidy(taka / currency(order.currency).inTaka);

/**
 * The two totalAmounts differ: the receipt's is its own worth, converted from taka, while an
 * item's is the total of the ordered line. orderQty is likewise what was ordered and not what this
 * receipt brought.
 */
const receiptRow = (world: World, receipt: Receipt) => {
  const order = orderOf(world, receipt);
  return {
    inventoryTransactionId: receipt.id,
    grnCode: receipt.code,
    createdAt: midnight(receipt.dated),
    totalItemCount: receipt.lines.length,
    refCode: order.code,
    challan: receipt.challan.number,
    totalAmount: inMoneyOf(order, worthOf(world, receipt)),
    isSubmitted: isBilled(world, receipt),
    orderItem: valued(world, receipt).map(({ ordered }) => ({
      itemName: item(ordered.item).name,
      uoMname: item(ordered.item).uom.name,
      orderQty: ordered.quantity,
      price: ordered.price,
      totalAmount: figuresOf(ordered).total,
    })),
  };
};

/**
 * Submitted is found by subtraction, so the two counts add up to the total: 5 receipts with 2 open
 * give 3. The open ones are returned too, as the callers sum their worth.
 */
function counted(world: World, found: Receipt[]) {
  const open = found.filter((receipt) => !isBilled(world, receipt));
  return {
    open,
    counts: {
      totalGrnCount: found.length,
      unsubmittedGrnCount: open.length,
      submittedGrnCount: found.length - open.length,
    },
  };
}

function orderRow(world: World, order: Order) {
  const found = receiptsOf(world, order.id);
  const { open, counts } = counted(world, found);
  // Summed in taka and converted once, so tidy works on the converted sum and not on each receipt.
  const unbilled = sum(open.map((receipt) => worthOf(world, receipt)));
  return {
    poCode: order.code,
    poType: nameIn(ORDER_TYPES, order.type),
    createdAt: midnight(order.dated),
    currencyId: order.currency,
    currencyCode: currency(order.currency).code,
    totalAmount: orderTotal(order),
    unsubmittedAmount: inMoneyOf(order, unbilled),
    warehouseName: siteFields(order.site).warehouseName,
    totalItemCount: order.lines.length,
    totalItemQty: quantityOf(order.lines),
    totalReceiveQty: receivedInAll(world, order),
    ...counts,
    supplierBillAttachmentGrn: found.map((receipt) => receiptRow(world, receipt)),
  };
}

/** A supplier's own orders, whatever the query claims; for a purchaser, one supplier's in one unit. */
function billable({ world, me, query }: Call) {
  // Neither value matters for a supplier. A purchaser must also have the unit among erpUnits, or
  // the list is empty. Orders without a receipt are left out, and reverse works on the filtered
  // copy, so the array from orders keeps its order.
  const [partner, unit] = [query.int('supplierId'), query.int('businessUnitId')];
  return orders(world)
    .filter((order) =>
      me.partner === undefined
        ? order.partner === partner && order.site.unit === unit && me.erpUnits.includes(unit)
        : order.partner === me.partner,
    )
    .filter(({ id }) => receiptsOf(world, id).length > 0)
    .filter(({ code }) => matches(query.text('search'), code))
    .reverse();
}

function supplierRows({ world, me, query }: Call) {
  const unit = query.int('businessUnitId');
  const inUnit = receipts(world).filter(
    (receipt) => orderOf(world, receipt).site.unit === unit && me.erpUnits.includes(unit),
  );
  // A supplier without a receipt in the unit, or one that the search does not match, yields an
  // empty array, which flatMap drops. unsubmittedBill stays in taka, as the supplier's orders may
  // be in different currencies.
  return SUPPLIERS.flatMap(({ id, code, name, phone, mail }) => {
    const found = inUnit.filter((receipt) => orderOf(world, receipt).partner === id);
    if (found.length === 0 || !matches(query.text('search'), name, code)) return [];
    const { open, counts } = counted(world, found);
    return {
      businessPartnerId: id,
      businessPartnerName: name,
      businessPartnerCode: code,
      contactNumber: phone,
      email: mail,
      unsubmittedBill: sum(open.map((receipt) => worthOf(world, receipt))),
      ...counts,
    };
  });
}

/** The rows of one submit differ in their receipt, or in their file, and in nothing else. */
const submitted = (filesIn: (rows: Fields[]) => string[]) =>
  acting(({ world, me, body }) => {
    const rows = body.list();
    // Number and comments come from the first row. Three rows with one receipt and a file each
    // pass that receipt's id three times, as duplicates are not removed here; with no rows,
    // submitBill gets no receipts and an empty number.
    const bill = submitBill(world, me, {
      receipts: rows.map((row) => row.int('inventoryTransactionId')),
      number: rows[0]?.text('billNo') ?? '',
      comments: rows[0]?.text('comments') ?? '',
      files: filesIn(rows),
    });
    return `Bill ${bill.code} submitted.`;
  });

/**
 * The multiple submit reads its files from the attachments of the first row, the other one
 * attachment from each row. Orders are paged before orderRow runs, so receipt rows are built only
 * for the page shown.
 */
export const billSubmission: Subject = {
  'GET /BillPayment/GetSupplierBillAttachment': (call) => ({
    data: page(billable(call), call.query).map((order) => orderRow(call.world, order)),
  }),

  'GET /BillPayment/GetSupplierListForBillAttachment': forStaff((call) =>
    page(supplierRows(call), call.query),
  ),

  'POST /BillPayment/SupplierBillAttachmentMultipleGRN': submitted(([first]) =>
    (first?.list('attachments') ?? []).map((row) => row.text('attachment')),
  ),

  'POST /BillPayment/SaveSupplierBillAttachment': submitted((rows) =>
    rows.map((row) => row.text('attachment')),
  ),
};

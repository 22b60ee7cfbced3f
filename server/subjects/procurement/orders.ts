/*
 * Answers the client's questions about purchase orders: the landing lists for staff and for
 * suppliers, one order in full, and its tracking history. Each route starts from readable, which
 * narrows the world's orders to those the caller may see, and then filters, finds or pages among
 * them. Nothing here changes the world: status, totals and received quantities are worked out anew
 * for each answer. The landing rows and the full answer share head, and the tracking takes its
 * later stages from laterStages.
 */
import { isAskedIn, matches, paged, refused } from '../../core/answers';
import { by } from '../../core/operations';
import { COST_CENTERS, COST_ELEMENTS } from '../../world/costObjects';
import { nameIn } from '../../world/organisation';
import { person, type Person } from '../../world/people';
import { approvalOf, isApproved } from '../../world/procurement/approvals';
import { billsOfOrder } from '../../world/procurement/bills';
import { deliveriesOf } from '../../world/procurement/deliveries';
import { item } from '../../world/procurement/items';
import {
  CONTROLLING_UNITS,
  figuresOf,
  ORDER_TYPES,
  orders,
  orderStatusOf,
  orderTotal,
  REFERENCE_TYPES,
  type Order,
  type OrderLine,
} from '../../world/procurement/orders';
import { findQuotation, INCOTERMS } from '../../world/procurement/quotations';
import { receiptsOf, receivedInAll } from '../../world/procurement/receipts';
import { restOf } from '../../world/procurement/receiving';
import { findRequest } from '../../world/procurement/requests';
import { worksFor } from '../../world/procurement/sites';
import { currency, PAYMENT_TERMS, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf } from '../../world/sums';
import { DAY, midnight, msBetween } from '../../world/time';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { forStaff } from './bids';
import { laterStages } from './progress';
import { isAt, itemFields, siteFields, siteIn } from './wire';

/**
 * Spread into both the landing row and the full answer, so a field renamed here changes for both.
 */
const head = (world: World, order: Order) => ({
  purchaseOrderId: order.id,
  purchaseOrderDate: midnight(order.dated),
  ...siteFields(order.site),
  status: orderStatusOf(world, order),
  currencyCode: currency(order.currency).code,
  totalAmount: orderTotal(order),
  businessPartnerId: order.partner,
  businessPartnerName: nameIn(SUPPLIERS, order.partner),
});

/**
 * The order's code goes out as purchaseOrderCode here but as purchaseOrderNo in whole. totalItem
 * counts lines, not pieces: an order with one line of 40 has a totalItem of 1 and a
 * totalOrderQuantity of 40.
 */
const landingRow = (world: World, order: Order) => ({
  ...head(world, order),
  purchaseOrderCode: order.code,
  totalItem: order.lines.length,
  totalOrderQuantity: quantityOf(order.lines),
  totalReceiveQuantity: receivedInAll(world, order),
});

/** The document that a line was taken from. */
const sourceOf = (world: World, { from }: OrderLine) => ({
  request: from && findRequest(world, from.document),
  rfq: from && findQuotation(world, from.document),
});

function referenceFields(world: World, line: OrderLine) {
  const { from } = line;
  const { request, rfq } = sourceOf(world, line);
  // A line's reference names a document and a line within it. For an order line without a source
  // both lookups stay undefined, and the fields below fall back to 0 or an empty text.
  const asked = request?.lines.find(({ id }) => id === from?.line);
  const quoted = rfq?.lines.find(({ id }) => id === from?.line);
  // Where both are found, the request's line wins over the quotation's. This is the quantity in
  // the source document, not what the order takes from it: 40 ordered from a request for 50 gives
  // 50 here.
  const quantity = (asked ?? quoted)?.quantity ?? 0;
  return {
    referenceId: from?.document ?? 0,
    referenceCode: (request ?? rfq)?.code ?? '',
    referenceQty: quantity,
    requestQuantity: quantity,
    remarks: asked?.purpose ?? quoted?.description ?? '',
  };
}

function lineRow(world: World, line: OrderLine) {
  const { amount, vatAmount, total } = figuresOf(line);
  // VAT is kept either as money or as a percentage, and vatIn tells how to read line.vat. At a
  // price of 250 with 15 per cent, vatPercentage is 15 and baseVatAmount is 250 * 15 / 100 = 37.5.
  // With a vat of 30 in money, vatPercentage is 0 and baseVatAmount is 30.
  const isMoney = line.vatIn === 'money';
  return {
    rowId: line.id,
    ...itemFields(item(line.item)),
    ...referenceFields(world, line),
    orderQty: line.quantity,
    basePrice: line.price,
    finalPrice: amount,
    vatPercentage: isMoney ? 0 : line.vat,
    baseVatAmount: isMoney ? line.vat : (line.price * line.vat) / 100,
    vatAmount,
    totalValue: total,
    purchaseDescription: line.description,
    controllingUnitId: line.costs.controlling,
    controllingUnitName: nameIn(CONTROLLING_UNITS, line.costs.controlling),
    profitCenterId: line.costs.profit,
    costCenterId: line.costs.center,
    costCenterName: nameIn(COST_CENTERS, line.costs.center),
    costElementId: line.costs.element,
    costElementName: nameIn(COST_ELEMENTS, line.costs.element),
    restQty: Math.max(restOf(world, line), 0),
  };
}

/** An order has no purpose of its own. */
function purposeOf(world: World, order: Order) {
  // Just the first line is asked, so an order drawn from several documents shows the purpose of
  // the first. The order must have a line, as sourceOf cannot take undefined apart.
  const { request, rfq } = sourceOf(world, order.lines[0]!);
  return request?.purpose ?? rfq?.title ?? '';
}

function whole(world: World, order: Order) {
  // The order's partner has to be listed in SUPPLIERS, or this throws. The bank may be missing,
  // and then the four bank fields below are undefined.
  const { address, bank } = SUPPLIERS.find(({ id }) => id === order.partner)!;
  const { payment, charges, supplierReference } = order;
  // leadDay is the time from the order's date to the end of its validity, turned from milliseconds
  // into days. The last shipment and the supplier's reference date are optional and go out as null
  // when unset, so that midnight is not called without a day.
  return {
    ...head(world, order),
    purchaseOrderNo: order.code,
    purchaseOrderTypeId: order.type,
    purchaseOrderTypeName: nameIn(ORDER_TYPES, order.type),
    deliveryAddress: order.address,
    referenceTypeId: order.reference,
    referenceTypeName: nameIn(REFERENCE_TYPES, order.reference),
    purpose: purposeOf(world, order),
    supplierAddress: address,
    supplierBankAccount: bank?.account,
    supplierRoutingNo: bank?.routing,
    supplierBankName: bank?.name,
    supplierBankBranchName: bank?.branch,
    currencyId: order.currency,
    currencyName: currency(order.currency).name,
    incotermsId: order.incoterm,
    incotermsName: nameIn(INCOTERMS, order.incoterm),
    leadDay: msBetween(order.dated, order.validUntil) / DAY,
    paymentDaysAfterDelivery: payment.daysAfterDelivery,
    lastShipmentDate: order.lastShipment ? midnight(order.lastShipment) : null,
    paymentTerms: payment.terms,
    paymentTermsName: nameIn(PAYMENT_TERMS, payment.terms),
    cashOrAdvancePercent: payment.advance,
    supplierReference: supplierReference.text,
    referenceDate: supplierReference.date ? midnight(supplierReference.date) : null,
    freight: charges.freight,
    grossDiscount: charges.discount,
    commission: charges.commission,
    othersCharge: charges.other,
    otherTerms: order.terms,
    totalQty: quantityOf(order.lines),
    receiveQty: receivedInAll(world, order),
    attachmentList: order.files.map((attachmentId) => ({ attachmentId })),
    rowList: order.lines.map((line) => lineRow(world, line)),
  };
}

/** Until it is approved, an order is no business of its supplier's. */
const mayRead = (world: World, me: Person, { id, site, partner }: Order) =>
  worksFor(me, site) || (partner === me.partner && isApproved(world, id));

/**
 * An order that the caller may not see is simply absent from this list, so the routes answer for
 * it just as they do for an id that does not exist.
 */
const readable = ({ world, me }: Call) =>
  orders(world).filter((order) => mayRead(world, me, order));

/** Newest first. */
function landing({ world, query }: Call, found: Order[]) {
  const isAsked = isAskedIn(query);
  // The search looks at the order's code and its supplier's name. Reversing does not sort by date;
  // it relies on the orders being held oldest first. It turns the array that filter has just made,
  // so the list passed in keeps its order.
  const wanted = found
    .filter(({ dated }) => isAsked(dated))
    .filter(({ code, partner }) => matches(query.text('search'), code, nameIn(SUPPLIERS, partner)))
    .reverse();
  return paged(wanted, query, (order) => landingRow(world, order));
}

/**
 * Serves the type 'Purchase Order', for which transactionId is an order's id. The details are
 * grouped by kind and not sorted by date: approvals, deliveries, receipts, then bills, each
 * followed by its payment, and the closing last.
 */
function tracking(call: Call) {
  const { world, query } = call;
  const order = readable(call).find(({ id }) => id === query.int('transactionId'));
  if (!order) return refused('There is no such purchase order.');
  // Without an approval there are no steps, and the history goes straight from the placing to the
  // deliveries.
  const steps = approvalOf(world, order.id)?.steps ?? [];
  return {
    supplyTrackingStatus: {
      isConfirmed: true,
      isPurchaseOrderCompleted: isApproved(world, order.id),
      ...laterStages(world, [order]),
    },
    supplyTrackingDetails: [
      { status: 'Order placed', date: midnight(order.dated) },
      ...steps.map(({ approver, approvedAt }) => {
        const { name } = person(world, approver);
        // A step that is still pending has no date key at all, which sets it apart from one that
        // is done.
        return approvedAt
          ? { status: `Approved by ${name}`, date: approvedAt }
          : { status: `Waits for ${name}` };
      }),
      ...deliveriesOf(world, order.id).map(({ code, on }) => ({
        status: `Sent: ${code}`,
        date: midnight(on),
      })),
      ...receiptsOf(world, order.id).map(({ code, dated }) => ({
        status: `Received: ${code}`,
        date: midnight(dated),
      })),
      ...billsOfOrder(world, order.id).flatMap(({ code, dated, isRejected, paid }) => [
        { status: `Billed${isRejected ? ', but rejected' : ''}: ${code}`, date: midnight(dated) },
        ...(paid ? [{ status: `Paid: ${code}`, date: midnight(paid.on) }] : []),
      ]),
      ...(order.closedAt ? [{ status: 'Order closed', date: order.closedAt }] : []),
    ],
  };
}

export const purchaseOrders: Subject = {
  'GET /PurchaseOrder/GetPurchaseOrderLanding': forStaff((call) => {
    const { world, query } = call;
    // A 0 in the query stands for no filter: purchaseOrderTypeId 0 lets each type pass, while 2
    // keeps just the orders of type 2.
    const isWanted = (id: number, field: string) => [0, id].includes(query.int(field));
    // The status is not a stored field but is worked out for each order, and 'All' lets any status
    // pass. These filters come on top of readable and can only narrow its result.
    const found = readable(call)
      .filter(({ site }) => isAt(site, siteIn(query)))
      .filter(({ type }) => isWanted(type, 'purchaseOrderTypeId'))
      .filter(({ reference }) => isWanted(reference, 'referenceTypeId'))
      .filter((order) => ['All', orderStatusOf(world, order)].includes(query.text('status')));
    return landing(call, found);
  }),

  // The token says who asks, whatever the query claims.
  'GET /PurchaseOrder/GetPurchaseOrderLandingBySupplier': (call) =>
    call.me.partner === undefined
      ? refused('This is for suppliers only.')
      : landing(call, readable(call)),

  'GET /PurchaseOrder/GetPurchaseOrderDetails': (call) => {
    const order = readable(call).find(({ id }) => id === call.query.int('purchaseOrderId'));
    return order ? whole(call.world, order) : refused('There is no such purchase order.');
  },

  'GET /RequestForQuotation/GetP2PSupplyChainTracking': by('type', { 'Purchase Order': tracking }),
};

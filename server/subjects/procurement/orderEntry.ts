/*
 * Feeds the purchase order form with its types, references, items, ledgers and cost objects. The
 * user picks an order type and a kind of reference, then a request or an RFQ, and then gets the
 * lines it still offers; without a reference the catalogue is listed instead. What is open on a
 * document comes from offeredOf in each of these steps, so the reference lists and the item lists
 * agree. Nothing is saved here.
 */
import { matches, option } from '../../core/answers';
import { costCentersOf, profitCentersOf } from '../../world/costObjects';
import { nameIn } from '../../world/organisation';
import { findBidders, lastBid, moneyOf } from '../../world/procurement/bids';
import {
  CATEGORIES,
  classOf,
  item,
  ITEM_TYPES,
  itemsFor,
  type Item,
} from '../../world/procurement/items';
import { offeredOf, type Offered } from '../../world/procurement/ordering';
import {
  CONTROLLING_UNITS,
  FROM_REQUEST,
  FROM_RFQ,
  LEDGERS,
  ORDER_TYPES,
  referencesOf,
} from '../../world/procurement/orders';
import { sellersOf } from '../../world/procurement/purchases';
import { approvedRequests } from '../../world/procurement/requests';
import { FOREIGN, ORGANISATIONS } from '../../world/procurement/sites';
import { statementOf } from '../../world/procurement/statements';
import { SUPPLIERS } from '../../world/procurement/suppliers';
import type { Call, Subject } from '../subject';
import { forStaff } from './bids';
import { isAt, itemFields, siteIn } from './wire';

// What the form of a purchase order asks for, until it is saved.

const typeOf = (id: number) => ORDER_TYPES.find((one) => one.id === id);

/**
 * Catalogue items and the lines of documents both pass through here, which gives them the same
 * label and code to search by.
 */
function itemOption(one: Item) {
  // Six fields are taken out to be renamed, for instance uoMid to uoMId. Whatever else itemFields
  // returns stays in classes and is passed on under its own name, so a field added there also
  // turns up in these answers.
  const { itemId, itemName, itemCode, uoMid, uoMname, itemDescription, ...classes } =
    itemFields(one);
  return {
    value: itemId,
    label: itemName,
    code: itemCode,
    uoMId: uoMid,
    uoMName: uoMname,
    description: itemDescription,
    ...classes,
  };
}

/** An RFQ's line goes by other names than a request's. */
function offeredRow({ item: id, quantity, open, price, vat }: Offered) {
  // The plain names are added to the renamed ones for an RFQ's line, so such a row carries the
  // item's id both as value and as itemId.
  const { itemId, itemName, itemCode } = itemFields(item(id));
  const row = { ...itemOption(item(id)), refQty: quantity, restofQty: open };
  // The missing price is what marks a request's line. The test is for undefined and not for a
  // falsy value, so a price of 0 would still give an RFQ's row.
  if (price === undefined) return row;
  const names = { itemId, itemName, itemCode };
  return {
    ...row,
    ...names,
    rfqQuantity: quantity,
    restQuantity: open,
    rate: price,
    vatPercentage: vat,
  };
}

/** Of an RFQ all that its supplier has won, also where nothing of it is left; of a request what is open. */
const linesOf = ({ world }: Call, reference: number, document: number, partner: number) =>
  offeredOf(world, reference, document, partner)
    .filter(({ open }) => open > 0 || reference === FROM_RFQ)
    .map(offeredRow);

/** Without a reference, everything that this type of order may buy. */
const items = forStaff((call) => {
  const { query } = call;
  // A referenceNoId of 0 stands for no reference and leads to the catalogue. Any other number is
  // looked up as a document of the kind in referenceTypeId.
  const document = query.int('referenceNoId');
  const requestType = typeOf(query.int('purchaseOrderTypeId'))?.requestType ?? 0;
  const rows =
    document === 0
      ? itemsFor(requestType).map(itemOption)
      : linesOf(call, query.int('referenceTypeId'), document, query.int('partnerId'));
  // The search comes last, on rows of either origin, which works because both carry label and
  // code.
  return rows.filter(({ label, code }) => matches(query.text('search'), label, code));
});

/** Approved requests of which something can still be ordered. */
const requestReferences = forStaff(({ world, query }) => {
  // This route names the order type in words, where the item lists send its id. An unknown name
  // leaves requestType undefined, so no request matches and the list is empty.
  const requestType = ORDER_TYPES.find(
    ({ name }) => name === query.text('purchaseOrderType'),
  )?.requestType;
  // In both filters 0 means that any type or category will do.
  const [type, category] = [query.int('itemTypeId'), query.int('itemCategoryId')];
  // One line has to meet all the conditions by itself. A request with an open line of another
  // category and a used-up line of the wanted one is not listed.
  const isWanted = ({ item: id, open }: Offered) => {
    const of = classOf(item(id));
    return open > 0 && [0, of.type.id].includes(type) && [0, of.category.id].includes(category);
  };
  // The checks on type, site and code come before offeredOf, which is then asked only about the
  // requests that are left. The partner is 0 because a request is not tied to a supplier. The
  // final reverse turns round the order in which approvedRequests gives them.
  return approvedRequests(world)
    .filter((one) => one.type === requestType && isAt(one.site, siteIn(query)))
    .filter(({ code }) => matches(query.text('search'), code))
    .filter(({ id }) => offeredOf(world, FROM_REQUEST, id, 0).some(isWanted))
    .map(({ id, code, site }) => ({
      ...option({ id, name: code }),
      code: site.org === FOREIGN ? 'USD' : 'BDT',
    }))
    .reverse();
});

/** The RFQs that this supplier has won, while something of them is left. */
const wonReferences = forStaff(({ world, query }) => {
  // The partner serves twice: it picks the invitations to look at, and it is passed to offeredOf,
  // which offers nothing to a supplier that did not win. An invitation alone is therefore not
  // enough to be listed.
  const partner = query.int('businessPartnerId');
  return findBidders(world, (invitation) => invitation.partner === partner)
    .filter(({ rfq }) => isAt(rfq.site, siteIn(query)) && matches(query.text('search'), rfq.code))
    .filter(({ rfq }) => offeredOf(world, FROM_RFQ, rfq.id, partner).some(({ open }) => open > 0))
    .map((bidder) => ({
      ...option({ id: bidder.rfq.id, name: bidder.rfq.code }),
      code: moneyOf(world, bidder).code,
      purchaseOrganization: nameIn(ORGANISATIONS, bidder.rfq.site.org),
      csType: statementOf(world, bidder.rfq.id)?.type,
      grossDiscount: lastBid(world, bidder)?.discount,
    }))
    .reverse();
});

/**
 * The five item list paths share one handler. It does not see which path was called, so without a
 * reference the purchaseOrderTypeId in the query alone decides what is listed.
 */
export const orderEntry: Subject = {
  'GET /EProcurement/GetPurchaseOrderTypeDDL': () => ORDER_TYPES.map(option),
  'GET /EProcurement/GetPurchaseOrderReferenceTypeDDL': ({ query }) =>
    referencesOf(query.int('purchaseOrderTypeId')).map(option),
  'GET /EProcurement/GetItemTypeDDL': () => ITEM_TYPES.map(option),
  'GET /EProcurement/GetItemCategoryByTypeIdDDL': ({ query }) =>
    CATEGORIES.filter(({ type }) => type === query.int('itemTypeId')).map(option),
  'GET /EProcurement/GetBusinessTransactionsAndLedger': () =>
    LEDGERS.map(({ id, name, transaction }) => ({
      generalLedgerId: id,
      generalLedgerName: name,
      businessTransactionId: transaction,
    })),

  'GET /EProcurement/GetPurchaseOrderReferenceNoDDL': requestReferences,
  'GET /PurchaseOrder/GetPurchaseOrderRFQReferenceDDL': wonReferences,
  'GET /PurchaseOrder/GetRFQItemlistForPO': forStaff((call) =>
    linesOf(
      call,
      FROM_RFQ,
      call.query.int('requestForQuotationId'),
      call.query.int('businessPartnerId'),
    ),
  ),
  'GET /PurchaseOrder/StandardPurchaseOrderItemList': items,
  'GET /PurchaseOrder/PurchaseContractItemList': items,
  'GET /PurchaseOrder/ServicePurchaseOrderItemList': items,
  'GET /PurchaseOrder/AssetPurchaseOrderItemList': items,
  'GET /PurchaseOrder/PurchaseReturnOrderItemList': items,
};

/** The cost elements are shared with the expense claims. */
export const erpOrderEntry: Subject = {
  'GET /procurement/PurchaseOrder/GetControllingUnit': ({ query }) =>
    CONTROLLING_UNITS.filter(({ unit }) => unit === query.int('UnitId')).map(option),
  'GET /procurement/PurchaseOrder/GetCostCenter': ({ query }) =>
    costCentersOf(query.int('UnitId')).map(option),
  'GET /fino/CostSheet/ProfitCenterDetails': ({ query }) =>
    profitCentersOf(query.int('UnitId'), 0).map(({ id, name }) => ({
      profitCenterId: id,
      profitCenterName: name,
    })),

  'GET /wms/InventoryTransaction/GetSupplierListWithRanks': forStaff(({ world, query }) =>
    sellersOf(world, query.int('itemId')).map((partner, place) => ({
      rank: place + 1,
      name: nameIn(SUPPLIERS, partner),
    })),
  ),

  // One answer for the whole order.
  'POST /procurement/PurchaseOrder/IsPossiblePOAutoApproval': forStaff(({ body }) => {
    // The ledger of the first row speaks for all rows. An empty list or an unknown ledger gives
    // false, so the order is then not announced as approving itself.
    const [first] = body.list();
    const ledger = LEDGERS.find(({ id }) => id === first?.int('glId'));
    return [{ isPossible: ledger?.needsNobody ?? false }];
  }),
};

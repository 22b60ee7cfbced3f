/*
 * Shows the goods received for purchase orders, as a landing list, one receipt in full and a
 * report for an order, and replaces the files attached to a receipt. A receipt holds no site of
 * its own here, so both the right to read it and the site filter go through its order. Most routes
 * start from readable, while the report starts from the order and checks its site directly. The
 * attachment route is the one that changes the world.
 */
import { isAskedIn, matches, paged, refused } from '../../core/answers';
import { checkFiles } from '../../world/files';
import { nameIn } from '../../world/organisation';
import { person } from '../../world/people';
import { item } from '../../world/procurement/items';
import { journalCodeOf } from '../../world/procurement/ledger';
import { findOrder, orderOf } from '../../world/procurement/orders';
import {
  LOCATIONS,
  receipts,
  receiptsOf,
  receivedOf,
  type Receipt,
} from '../../world/procurement/receipts';
import { valued } from '../../world/procurement/receiving';
import { WAREHOUSES, worksFor } from '../../world/procurement/sites';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf, sum, tidy } from '../../world/sums';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { forStaff } from './bids';
import { isAt, siteFields, siteIn } from './wire';

const siteOf = (world: World, receipt: Receipt) => orderOf(world, receipt).site;

/**
 * Filters by the site of the order behind each receipt, so a receipt must have an order that
 * orderOf can find.
 */
const readable = ({ world, me }: Call) =>
  receipts(world).filter((receipt) => worksFor(me, siteOf(world, receipt)));

/**
 * Adds up the values of the receipt's lines. The receipt's VAT is not added here and goes out as
 * its own field, vatAmount.
 */
const totalOf = (world: World, receipt: Receipt) =>
  sum(valued(world, receipt).map(({ value }) => value));

const head = (receipt: Receipt) => ({
  inventoryTransactionId: receipt.id,
  inventoryTransactionCode: receipt.code,
  transactionDate: midnight(receipt.dated),
  gateEntryNo: receipt.gateEntry,
});

const landingRow = (world: World, receipt: Receipt) => ({
  inventoryTransactionId: receipt.id,
  inventoryTransactionCode: receipt.code,
  inventoryTransactionDate: midnight(receipt.dated),
  totalItem: receipt.lines.length,
  plantName: siteFields(siteOf(world, receipt)).plantName,
  referenceCode: orderOf(world, receipt).code,
});

function whole(world: World, receipt: Receipt) {
  const order = orderOf(world, receipt);
  const { businessUnitName, warehouseName } = siteFields(order.site);
  // The header names BDT as its currency, so the order's other charges are converted with the
  // currency's inTaka rate: 10 at a rate of 120 would give 1200. They are the charges of the whole
  // order, so each receipt of that order shows the same figure. The one who received and the one
  // who ordered are looked up separately.
  return {
    header: {
      ...head(receipt),
      transactionGroupName: 'Receive Inventory',
      transactionTypeName: 'Receive For PO To Open Stock',
      referenceTypeName: 'PO (Purchase Order)',
      referenceId: order.id,
      referenceCode: order.code,
      businessPartnerName: nameIn(SUPPLIERS, order.partner),
      businessUnitName,
      warehouseName,
      warehouseAddress: WAREHOUSES.find(({ id }) => id === order.site.warehouse)?.address,
      personnelName: person(world, receipt.by).name,
      requestedByName: person(world, order.by).name,
      adjustmentJournalCode: journalCodeOf(receipt),
      challan: receipt.challan.number,
      challanDateTime: midnight(receipt.challan.date),
      vatChallan: receipt.vatChallan,
      vatAmount: receipt.vat,
      othersCharge: tidy(order.charges.other * currency(order.currency).inTaka),
      totalAmount: totalOf(world, receipt),
      totalQuantity: quantityOf(receipt.lines),
      currencyCode: 'BDT',
      comments: receipt.comments,
    },
    attachmentList: receipt.files.map((attachmentId) => ({ attachmentId })),
    rowList: valued(world, receipt).map(({ ordered, quantity, location, value }) => {
      const { name, uom } = item(ordered.item);
      // An unknown location leaves the bin and the name undefined and does not fail the answer.
      const place = LOCATIONS.find(({ id }) => id === location);
      return {
        itemName: name,
        uoMname: uom.name,
        numTransactionQuantity: quantity,
        monTransactionValue: value,
        strBinNo: place?.bin,
        inventoryLocationName: place?.name,
      };
    }),
  };
}

export const goodsReceipts: Subject = {
  'GET /PurchaseReceive/GetReceiveInventoryLanding': forStaff((call) => {
    const { world, query } = call;
    const isAsked = isAskedIn(query);
    // Rows are built before the search, because it compares the codes of both the receipt and its
    // order, and the row holds the two. That is why paged gets finished rows and a function that
    // hands them back unchanged.
    const wanted = readable(call)
      .filter((receipt) => isAt(siteOf(world, receipt), siteIn(query)))
      .filter(({ dated }) => isAsked(dated))
      .map((receipt) => landingRow(world, receipt))
      .filter((row) =>
        matches(query.text('search'), row.inventoryTransactionCode, row.referenceCode),
      )
      .reverse();
    return paged(wanted, query, (row) => row);
  }),

  'GET /PurchaseReceive/GetInventoryTransactionDetails': (call) => {
    const id = call.query.int('inventoryTransactionId');
    const receipt = readable(call).find((one) => one.id === id);
    return receipt ? whole(call.world, receipt) : refused('There is no such receipt.');
  },

  'GET /PurchaseReceive/GetInventoryReceiveReportDetails': forStaff(({ world, me, query }) => {
    const order = findOrder(world, query.int('poId'));
    // The report asks for an order and not a receipt, so readable does not apply and the site is
    // checked here. A missing order and one of another site get the same answer.
    if (!order || !worksFor(me, order.site)) return refused('There is no such purchase order.');
    // The details have one entry for each receipt and the summary one for each order line. An
    // order with nothing received yet has no details but still lists its lines in the summary.
    return {
      itemDetails: receiptsOf(world, order.id).map((receipt) => ({
        ...head(receipt),
        challanNo: receipt.challan.number,
        challanDate: midnight(receipt.challan.date),
        totalQuantity: quantityOf(receipt.lines),
        totalAmount: totalOf(world, receipt),
      })),
      itemSummary: order.lines.map((line) => ({
        itemName: item(line.item).name,
        uomName: item(line.item).uom.name,
        orderQuanttity: line.quantity,
        receiveQuanttity: receivedOf(world, line.id),
      })),
    };
  }),

  // The whole set of a receipt's files: what is not sent again is gone.
  'POST /PurchaseReceive/CreateInventoryDocumentAttachment': forStaff(
    acting((call) => {
      const rows = call.body.list();
      // The first row names the receipt, and the check below makes sure that the others name the
      // same one. An empty list names none and is refused, so it cannot be used to remove the last
      // file.
      const receipt = readable(call).find(({ id }) => id === rows[0]?.int('referenceId'));
      // The set drops files sent twice and keeps the order in which they first came.
      const files = [...new Set(rows.map((row) => row.text('documentId')))];
      if (!receipt || rows.some((row) => row.int('referenceId') !== receipt.id))
        throw new Refusal('There is no such receipt.');
      // Runs before the assignment, so if it throws, the receipt keeps its former files.
      checkFiles(call.world, files);
      receipt.files = files;
      return 'Attachment saved.';
    }),
  ),
};

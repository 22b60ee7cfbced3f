/*
 * Shows a comparative statement to its approvers and saves the figures they grant. The landing
 * compares the bidders and, for an item-wise statement, sums up each item; the details then open
 * one item and divide its bids into selected and not selected. An edit names a bid by partnerRfqId
 * and rowId and brings the approved figures. The takes keep what the purchaser gave, and approved
 * values are laid over them when the item totals are built.
 */
import { refused } from '../../core/answers';
import { person } from '../../world/people';
import { approvedFigures, setApprovedFigures } from '../../world/procurement/awards';
import { findBidder, moneyOf, ratesFor, whoHasBid } from '../../world/procurement/bids';
import { findQuotation, type Quotation } from '../../world/procurement/quotations';
import {
  statementOf,
  statementStatusOf,
  totalInTaka,
  type Statement,
} from '../../world/procurement/statements';
import { quantityOf, twoDecimals } from '../../world/sums';
import type { Id, World } from '../../world/world';
import { acting, type Subject } from '../subject';
import { byRank, itemBids, ofRfq, supplierStatement } from './comparing';
import { landingRow, lineRow } from './quotations';
import { isAt, siteIn } from './wire';

/** A statement is in the currency of the first bid that it takes. */
const statementMoney = (world: World, rfq: Quotation, { takes }: Statement) =>
  moneyOf(world, findBidder(rfq, takes[0]!.invitation)!);

/** What the list of pending documents tells of a statement. */
export function pendingStatement(world: World, id: Id) {
  // Both must exist: the id is that of an approval's document, here the RFQ, and a statement has
  // to have been made for it.
  const [rfq, statement] = [findQuotation(world, id)!, statementOf(world, id)!];
  const { rfqDate, requestTypeName } = landingRow(world, rfq);
  return {
    strCode: rfq.code,
    rfqTitle: rfq.title,
    transectionDate: rfqDate,
    typeName: requestTypeName,
    quantity: quantityOf(rfq.lines),
    csType: statement.type,
    currencyCode: statementMoney(world, rfq, statement).code,
    requestBy: person(world, statement.by).name,
    quotationEntryStart: statement.at,
    strNarration: statement.notes,
  };
}

/**
 * placeNoForCs is 0 for a bidder that the statement gave no place.
 */
const bidderRows = (world: World, rfq: Quotation, { places }: Statement) =>
  whoHasBid(world, rfq)
    .map((bidder) => {
      const { partnerRfqId, totalAmount, ...bid } = supplierStatement(world, bidder);
      // Worked out in the bidder's own currency and converted afterwards: a total of 1000 with
      // transport 50 and discount 30 gives 1020, which is then multiplied by inTaka.
      const grandTotal = totalAmount + bid.transportCost - bid.grossDiscount;
      return {
        ...bid,
        partnerRfqid: partnerRfqId,
        totalValue: totalAmount,
        convertedGrandTotalValue: grandTotal * moneyOf(world, bidder).inTaka,
        placeNoForCs: places.find(({ invitation }) => invitation === partnerRfqId)?.place ?? 0,
      };
    })
    .sort(byRank);

/** The approver asks by item, so two lines of one item are shown as one. */
const linesOf = (rfq: Quotation, item: Id) => rfq.lines.filter((line) => line.item === item);

/**
 * One supplier can bid on several lines of an item, or be given several, and still counts once.
 */
const countOf = (invitations: Id[]) => new Set(invitations).size;

/** The totals follow what the approvers have set. The amount holds the VAT. */
function itemRow(world: World, rfq: Quotation, statement: Statement, item: Id) {
  const lines = linesOf(rfq, item);
  // Approved figures replace the purchaser's before the test for zero, so a supplier cut to
  // nothing drops out of quantity, supplier count and amount. With takes of 4 and 6, and the 4
  // approved as 0, the row tells 6 from one supplier. A take without approved figures keeps its
  // own, as spreading undefined adds nothing.
  const takes = statement.takes
    .filter((take) => lines.some(({ id }) => id === take.line))
    .map((take) => ({ ...take, ...take.approved }))
    .filter(({ quantity }) => quantity > 0);
  const offers = lines.flatMap(({ id }) => ratesFor(world, rfq, id));
  return {
    ...lineRow(world, rfq, lines[0]!),
    rfqquantity: quantityOf(lines),
    totalBidder: countOf(offers.map(({ invitation }) => invitation.id)),
    totalTakenQuantity: quantityOf(takes),
    totalTakenSupplier: countOf(takes.map(({ invitation }) => invitation)),
    totalAmount: twoDecimals(
      totalInTaka(world, rfq, takes) / statementMoney(world, rfq, statement).inTaka,
    ),
  };
}

function itemDetails(world: World, rfq: Quotation, statement: Statement, item: Id) {
  const lines = linesOf(rfq, item);
  // itemBids is given the line's position in the whole RFQ, which can differ from its position
  // among the item's lines.
  const bids = lines.flatMap((line) => itemBids(world, rfq, rfq.lines.indexOf(line)));
  // The slot alone has to tell which supplier's bid on which line is meant, as no invitation is
  // compared here.
  const takeOf = ({ rowId }: { rowId: Id }) => statement.takes.find(({ slot }) => slot === rowId);

  const selectedSupplierList = bids.flatMap((bid) => {
    const take = takeOf(bid);
    if (!take) return [];
    // Without approved figures the quantity and rate are told as null, which is distinct from an
    // approved 0, while the VAT falls back to the take's.
    const approved = approvedFigures(world, statement, take);
    // The first port is the one that counts: the purchaser's choice, or else the cheapest.
    const ports = bid.portList.filter(({ id }) => !take.port || id === take.port.id);
    return {
      ...bid,
      quantity: quantityOf(lines),
      takenQuantity: take.quantity,
      supplierRate: take.rate,
      approvedQuantity: approved?.quantity ?? null,
      approvedRate: approved?.rate ?? null,
      vatPercentage: (approved ?? take).vat,
      portList: ports
        .map((port) => ({ ...port, freightCharge: take.port?.freight ?? 0 }))
        .sort((a, b) => a.rate - b.rate),
    };
  });
  return { selectedSupplierList, notSelectedSupplierList: bids.filter((bid) => !takeOf(bid)) };
}

/** A comparative statement as its approvers read and change it. */
export const approving: Subject = {
  'GET /Approval/GetCSApprovalLanding': ofRfq(({ world, query }, rfq) => {
    const statement = statementOf(world, rfq.id);
    // No statement, or a site other than the one asked for, gives an empty list and not an error.
    if (!statement || !isAt(rfq.site, siteIn(query))) return [];
    const items = [...new Set(rfq.lines.map(({ item }) => item))];
    const isItemWise = statement.type === 'Item Wise CS';
    const landing = {
      ...landingRow(world, rfq),
      status: statementStatusOf(world, rfq),
      approvalNotes: statement.notes,
      createdByName: person(world, statement.by).name,
      partnerList: bidderRows(world, rfq, statement),
      rowList: isItemWise ? items.map((item) => itemRow(world, rfq, statement, item)) : [],
    };
    return [landing];
  }),

  'GET /Approval/GetItemWiseCSApprovalDetails': ofRfq(({ world, query }, rfq) => {
    const statement = statementOf(world, rfq.id);
    // A missing statement fails this test too, thanks to the optional chaining, so itemDetails
    // always gets one.
    if (statement?.type !== 'Item Wise CS') return refused('This RFQ has no item-wise CS.');
    return itemDetails(world, rfq, statement, query.int('itemId'));
  }),

  'POST /ComparativeStatement/EditComparativeStatement': acting(({ world, me, body }) => {
    const figures = body.list('itemList').map((row) => ({
      invitation: row.int('partnerRfqId'),
      slot: row.int('rowId'),
      quantity: row.number('approvedQuantity'),
      rate: row.number('approvedRate'),
      vat: row.number('vatPercentage'),
    }));
    // The rows go in one call, so setApprovedFigures sees the edit as a whole.
    setApprovedFigures(world, me, body.int('requestForquotationId'), figures);
    return 'The approved values have been saved.';
  }),
};

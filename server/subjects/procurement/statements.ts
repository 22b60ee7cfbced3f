/*
 * Reads comparative statements back for staff: the list of RFQs with their status, what one
 * statement holds, and its costs. A statement is of one of two types, and its type decides whether
 * supplierWise or itemWise lays it out. Both join the takes stored in the statement with the RFQ's
 * lines, and both reuse row shapes from the neighbouring subjects. Costs are listed for one
 * invitation, or for all if PartnerRfqid is 0.
 */
import { refused } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import { approvedFigures } from '../../world/procurement/awards';
import { amountsOf, findBidder, whoHasBid } from '../../world/procurement/bids';
import { quotations, type Quotation } from '../../world/procurement/quotations';
import {
  COST_HEADS,
  costsOf,
  statementOf,
  statementStatusOf,
  totalInTaka,
  type Cost,
  type Statement,
} from '../../world/procurement/statements';
import { currency } from '../../world/procurement/suppliers';
import { quantityOf, twoDecimals } from '../../world/sums';
import type { World } from '../../world/world';
import type { Subject } from '../subject';
import { forStaff, lastBidLines } from './bids';
import { itemStatement, ofRfq, supplierStatement } from './comparing';
import { landingRow, lineRow, partnerRow } from './quotations';
import { isAt, siteIn } from './wire';

/**
 * There is a row for an RFQ without a statement too; its type is then an empty string.
 * totalSupplier counts those invited, totalBidder those who have bid.
 */
const statementRow = (world: World, rfq: Quotation) => ({
  ...landingRow(world, rfq),
  status: statementStatusOf(world, rfq),
  totalBidder: whoHasBid(world, rfq).length,
  totalSupplier: rfq.invited.length,
  comparativeStatementType: statementOf(world, rfq.id)?.type ?? '',
});

/** What an approver has set stands in place of the purchaser's figures. */
function supplierWise(world: World, rfq: Quotation, { places, takes }: Statement) {
  // The bid lines of each place are fetched once here, ahead of the walk over the RFQ's lines. A
  // place is taken to name a bidder of this RFQ, which the assertion depends on.
  const holders = places.map(({ place, invitation }) => {
    const bidder = findBidder(rfq, invitation)!;
    return { place, bidder, offers: lastBidLines(world, bidder) };
  });
  const itemList = rfq.lines.map((line, at) => {
    // Offers are matched to RFQ lines by position, so lastBidLines must return one for each line,
    // in the RFQ's order. The take is then found by id, its slot being the rowId of the offer.
    const bids = holders.map(({ place, offers }) => {
      const offer = offers[at]!;
      const take = takes.find(({ slot }) => slot === offer.rowId)!;
      // The approved figures replace quantity, rate and VAT together and are not mixed with the
      // purchaser's. The amounts are worked out from whichever set was chosen, so they agree with
      // the quantity and rate shown.
      const figures = take.approved ?? take;
      const { amount, vatAmount } = amountsOf(figures);
      return {
        ...offer,
        serialNo: place,
        rfqquantity: figures.quantity,
        supplierRate: figures.rate,
        vatPercentage: figures.vat,
        totalAmount: amount,
        totalVatAmount: vatAmount,
      };
    });
    // These three are taken out because the reply gives them other names; the rest of the line
    // goes in unchanged.
    const { rfqquantity, referenceQuantity, description, ...facts } = lineRow(world, rfq, line);
    // csQuantity and the currency are those of the first entry in places, and are left undefined
    // if the statement has none. quantity is what the RFQ asks for, so 10 beside a csQuantity of 6
    // means that a part was taken.
    return {
      ...facts,
      quantity: rfqquantity,
      csQuantity: bids[0]?.rfqquantity,
      currencyCode: bids[0]?.currencyCode,
      requestQuantity: referenceQuantity,
      remarks: description,
      firstAndSecondPlaceList: bids,
    };
  });
  // The place is the purchaser's choice and is added to the supplier's own figures, whose rank may
  // differ from it.
  const supplierPlaceNoList = holders.map(({ place, bidder }) => ({
    ...supplierStatement(world, bidder),
    placeNoForCs: place,
  }));
  return { supplierPlaceNoList, itemList };
}

/** Every line of the RFQ, taken or not. Its amount is in taka, as its rates are, and with VAT. */
function itemWise(world: World, rfq: Quotation, statement: Statement) {
  const itemDataList = rfq.lines.map((line) => {
    // A line nobody was given has no takes, and its totals are then formed from an empty list.
    const taken = statement.takes.filter((take) => take.line === line.id);
    // A take without approved figures is left out, and so is one approved at zero.
    // totalApprovedSupplier can therefore be lower than totalTakenSupplier.
    const approved = taken
      .flatMap((take) => approvedFigures(world, statement, take) ?? [])
      .filter((one) => one.quantity > 0);
    // The amount is summed from the takes, not from the approved figures. 2 at 400 with 10% VAT
    // and 1 at 450 without any make 880 + 450 = 1330.
    return {
      ...itemStatement(world, rfq, line),
      totalAmount: twoDecimals(totalInTaka(world, rfq, taken)),
      totalTakenQuantity: quantityOf(taken),
      totalTakenSupplier: taken.length,
      totalApprovedQuantity: quantityOf(approved),
      totalApprovedSupplier: approved.length,
    };
  });
  return { itemDataList };
}

function costRow(rfq: Quotation, cost: Cost) {
  // A cost stores just the invitation, so the supplier's id and name are looked up by way of the
  // bidder. The cost must belong to this RFQ, or no bidder would be found.
  const partner = partnerRow(rfq, findBidder(rfq, cost.invitation)!.invitation);
  return {
    intCostComponentTransactionRowId: cost.id,
    intRequestForQuotationId: rfq.id,
    intPartnerRfqid: cost.invitation,
    intBusinessPartnerId: partner.businessPartnerId,
    strBusinessPartnerName: partner.businessPartnerName,
    intCostComponentId: cost.head,
    strCostComponentName: nameIn(COST_HEADS, cost.head),
    intCurrencyId: cost.currency,
    strCurrencyCode: currency(cost.currency).code,
    numAmount: cost.amount,
    // Nobody has billed it yet.
    monOutstanding: 0,
    isActive: true,
  };
}

/** The list of comparative statements, and what a made one holds. */
export const madeStatements: Subject = {
  'GET /ComparativeStatement/GetComparativeStatementLanding': forStaff(({ world, query }) =>
    quotations(world)
      .filter(({ site }) => isAt(site, siteIn(query)))
      .map((rfq) => statementRow(world, rfq))
      .filter(({ status }) => ['All', status].includes(query.text('status')))
      .reverse(),
  ),

  'GET /ComparativeStatement/GetCSInfoDetails': ofRfq(({ world }, rfq) => {
    const statement = statementOf(world, rfq.id);
    if (!statement) return refused('This RFQ has no CS.');
    // Anything other than the supplier-wise type is laid out by item. The two return differently
    // named lists, so the app can tell them apart by their keys.
    const lists = statement.type === 'Supplier Wise CS' ? supplierWise : itemWise;
    return { approvalNotes: statement.notes, ...lists(world, rfq, statement) };
  }),

  'GET /ComparativeStatement/GetByCostComponentPartner': ofRfq(({ world, query }, rfq) =>
    costsOf(world, rfq.id)
      .filter(({ invitation }) => [0, invitation].includes(query.int('PartnerRfqid')))
      .map((cost) => costRow(rfq, cost)),
  ),
};

/*
 * Answers requests about procurement bills: the register, a single invoice, approval, the journal
 * of a receipt and the supplier's ledger book. The handlers look up a bill, receipt or order in
 * the world, check that the caller may see it, and reshape it into the field names of the reply.
 * Amounts and set-offs come from the same world functions in the register and in the invoice, so
 * the two views agree. Nothing is stored here; the one change of state, an approval, is handed to
 * `approveBill`.
 */
import { option, periodIn, refused } from '../../core/answers';
import { nameIn, UNITS } from '../../world/organisation';
import { approveBill } from '../../world/procurement/billing';
import {
  amountOf,
  bills,
  billsOfOrder,
  billTypeOf,
  BILL_TYPES,
  findBill,
  receiptsIn,
  setOff,
  worthOf,
  type Bill,
} from '../../world/procurement/bills';
import { item } from '../../world/procurement/items';
import { bookOf, journalCodeOf, postingsOf } from '../../world/procurement/ledger';
import { orderOf, orderTotal } from '../../world/procurement/orders';
import { purchasesBefore } from '../../world/procurement/purchases';
import { findReceipt } from '../../world/procurement/receipts';
import { valued } from '../../world/procurement/receiving';
import { worksFor } from '../../world/procurement/sites';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { sum, tidy } from '../../world/sums';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { forStaff } from './bids';
import { siteFields } from './wire';

/**
 * Rejection is tested first, so it wins over an approval. Payment plays no part: a paid bill still
 * reads as approved. `approvedWord` changes the wording of that one state.
 */
function statusOf({ approved, isRejected }: Bill, approvedWord = 'Approved') {
  if (isRejected) return 'Rejected';
  return approved ? approvedWord : 'Pending';
}

/**
 * Without an `approvedWord`, undefined is passed on and `statusOf` falls back to its default.
 * Until approval the date is null and the approved amount 0, while `adjustmentAmount` is worked
 * out for pending bills as well.
 */
const registerRow = (world: World, bill: Bill, approvedWord?: string) => ({
  billRegisterId: bill.id,
  billRegisterCode: bill.code,
  billRegisterDate: midnight(bill.dated),
  billType: billTypeOf(bill),
  billTypeName: nameIn(BILL_TYPES, billTypeOf(bill)),
  partnerName: nameIn(SUPPLIERS, orderOf(world, bill).partner),
  billStatus: statusOf(bill, approvedWord),
  approvalDate: bill.approved ? midnight(bill.approved.on) : null,
  monTotalAmount: amountOf(world, bill),
  monApproveAmount: bill.approved?.amount ?? 0,
  adjustmentAmount: setOff(world, bill),
  requsetPosted: bill.paid !== undefined,
  remarks: bill.comments,
});

/** By `approvalType`; 0 asks for all. */
const STATES: Record<number, string> = { 1: 'Pending', 2: 'Approved', 3: 'Rejected' };

/**
 * Compares with the default wording of `statusOf`, so the words in `STATES` must stay equal to
 * those it returns. A number that is neither 0 nor in `STATES` gives undefined, which matches no
 * bill, and the list comes out empty.
 */
const isIn = (state: number) => (bill: Bill) => state === 0 || statusOf(bill) === STATES[state];

function headerOf(world: World, bill: Bill) {
  const order = orderOf(world, bill);
  // Relies on the order's partner being in `SUPPLIERS`; an unknown one would throw here. The bank
  // may be missing, and then the bank fields are undefined, the account name included.
  const { name, bank } = SUPPLIERS.find(({ id }) => id === order.partner)!;
  const site = siteFields(order.site);
  const total = amountOf(world, bill);
  // What the receipts on the bill are worth together, kept apart from the bill's own amount. For
  // the two receipts in the tests it is 1290 + 800 = 2090.
  const charged = sum(receiptsIn(world, bill).map((receipt) => worthOf(world, receipt)));
  // The deduction is what approval took off: 1290 asked and 1200 approved gives 90. The net
  // payment starts from the approved amount, or from the full amount while there is no approval,
  // and then loses the advance: 2090 - 500 = 1590.
  return {
    billRegisterId: bill.id,
    billTypeId: billTypeOf(bill),
    billCode: bill.code,
    invoiceNumber: bill.number,
    billPaymentDate: midnight(bill.dated),
    billStatus: statusOf(bill),
    monTotalAmount: total,
    totalReferenceAmount: charged,
    grossInvoiceAmount: total,
    deductionAmount: bill.approved ? tidy(total - bill.approved.amount) : 0,
    advanceAdjustmentAmount: setOff(world, bill),
    netPaymentAmount: tidy((bill.approved?.amount ?? total) - setOff(world, bill)),
    businessPartnerId: order.partner,
    supplierName: name,
    supplierBankName: bank?.name,
    supplierBankBranchName: bank?.branch,
    supplierBankAccNo: bank?.account,
    supplierBankAccName: bank && name,
    sbuname: nameIn(UNITS, order.site.unit),
    plantName: site.plantName,
    warehouseName: site.warehouseName,
    purchaseOrderNo: order.code,
    purchaseOrganizationName: site.purchaseOrganizationName,
    remarks: bill.comments,
    billImages: bill.files,
  };
}

/**
 * Gives one row for each valued line of each receipt, so a receipt with two lines yields two rows
 * with the same `journalId`. That id is the receipt's own, and `journal` below looks it up as
 * such. The earlier purchases are those before the receipt's order, found by its code; a purchase
 * without a code gets an empty string.
 */
const chargedLines = (world: World, bill: Bill) =>
  receiptsIn(world, bill).flatMap((receipt) =>
    valued(world, receipt).map(({ ordered, quantity, value }) => ({
      referenceId: receipt.id,
      referenceName: receipt.code,
      journalId: receipt.id,
      journalCode: journalCodeOf(receipt),
      itemName: item(ordered.item).name,
      uomName: item(ordered.item).uom.name,
      transectionQty: quantity,
      transectionValue: value,
      lastPoInfo: purchasesBefore(world, ordered.item, orderOf(world, receipt).code).map(
        ({ rate, partner, code }) => ({
          lastPrice: rate,
          supplierName: nameIn(SUPPLIERS, partner),
          purchaseOrderCode: code ?? '',
        }),
      ),
    })),
  );

/** An operation on one bill, which answers only those who work in its unit. */
const ofBill = (answer: (world: World, bill: Bill) => unknown) => (call: Call) => {
  const bill = findBill(call.world, call.query.int('billId'));
  // The site is looked at only once a bill is found. Both must stay constants, because TypeScript
  // relies on that to know that `bill` exists in the branch where `isOpen` holds.
  const isOpen = bill && worksFor(call.me, orderOf(call.world, bill).site);
  // An unknown bill and one of another unit get the same refusal, so the reply does not tell which
  // it was.
  return isOpen ? answer(call.world, bill) : refused('There is no such bill.');
};

function journal({ world, me, query }: Call) {
  const receipt = findReceipt(world, query.int('adjustmentJournalId'));
  // An unknown receipt or one from another site gives an empty list here, not a refusal as in
  // `ofBill`. A found one gives a list of one journal.
  if (!receipt || !worksFor(me, orderOf(world, receipt).site)) return [];
  const supplier = nameIn(SUPPLIERS, orderOf(world, receipt).partner);
  const worth = worthOf(world, receipt);
  // Amounts keep their sign in the rows, so a posting of -1290 is marked "Credit" and still shows
  // -1290. The supplier's name stands only on postings that have a partner, which is how a reader
  // can tell its row from the others.
  return [
    {
      objHeader: {
        adjustmentJournalCode: journalCodeOf(receipt),
        journalDate: midnight(receipt.dated),
        numAmount: worth,
        amount: `BDT ${worth.toFixed(2)}`,
        paidTo: supplier,
        narration: `Goods received: ${receipt.code}`,
      },
      objRow: postingsOf(world, receipt).map(({ ledger, partner, detail, amount }) => ({
        generalLedgerName: ledger,
        businessPartnerName: partner === undefined ? '' : supplier,
        subGLName: detail,
        debitCredit: amount < 0 ? 'Credit' : 'Debit',
        amount,
      })),
    },
  ];
}

/**
 * Keys join the HTTP method and the path. `ofBill` looks up one bill before answering, while the
 * lists filter by the caller's sites themselves, on top of the unit named in the query. The
 * landing is reversed after `map`, which has made a new array, so the world's own list keeps its
 * order.
 */
export const billRegister: Subject = {
  'GET /BillPayment/GetBillTypeDDL': forStaff(() => BILL_TYPES.map(option)),

  'GET /BillPayment/GetBillRegisterLanding': forStaff(({ world, me, query }) =>
    bills(world)
      .filter((bill) => worksFor(me, orderOf(world, bill).site))
      .filter((bill) => orderOf(world, bill).site.unit === query.int('businessUnitId'))
      .filter((bill) => billTypeOf(bill) === query.int('billTypeId'))
      .filter(isIn(query.int('approvalType')))
      .map((bill) => registerRow(world, bill))
      .reverse(),
  ),

  'GET /BillPayment/GetSupplierInvoiceById': ofBill((world, bill) => ({
    header: headerOf(world, bill),
    rowList: chargedLines(world, bill),
  })),

  'POST /BillPayment/BillApproved': acting(({ world, me, body }) => {
    // The list must hold exactly one row. An empty one leaves `row` undefined and a second one
    // lands in `more`; either is refused before anything is approved.
    const [row, ...more] = body.list('bill');
    if (!row || more.length > 0) throw new Refusal('Approve one bill.');
    // Who may approve, and up to what amount, is not checked in this handler. `approveBill` gets
    // the caller and the amount for that.
    const bill = approveBill(world, me, row.int('billId'), row.number('approvedAmount'));
    return `${bill.code} approved.`;
  }),

  // Only here an approved bill is called "Approve".
  'GET /PurchaseReceive/BillRegisterByPo': forStaff(({ world, me, query }) =>
    billsOfOrder(world, query.int('poId'))
      .filter((bill) => worksFor(me, orderOf(world, bill).site))
      .map((bill) => registerRow(world, bill, 'Approve')),
  ),

  'GET /PurchaseReceive/GetSupplierAdvancesByBill': ofBill((world, bill) => {
    // The type of the bill is not checked, so an ordinary bill is answered as well as an advance.
    // The order's total is multiplied by its currency's rate, which puts it in taka.
    const order = orderOf(world, bill);
    return {
      billApproveDate: bill.approved ? midnight(bill.approved.on) : null,
      billCode: bill.code,
      advanceDate: midnight(bill.dated),
      amount: amountOf(world, bill),
      approveAmount: bill.paid?.amount ?? 0,
      pocode: order.code,
      totalPOAmount: tidy(orderTotal(order) * currency(order.currency).inTaka),
      plant: siteFields(order.site).plantName,
      partnerName: nameIn(SUPPLIERS, order.partner),
      remarks: bill.comments,
      billImages: bill.files,
    };
  }),

  'GET /PurchaseReceive/GetAdjustmentJournalByIdForReport': forStaff(journal),
};

export const partnerBook: Subject = {
  'GET /fino/BankBranch/GetPartnerBook': ({ world, me, query }) => {
    const unit = query.int('BusinessUnitId');
    // Access goes by the caller's ERP units here, not by `worksFor`, and a unit outside them gives
    // an empty list.
    if (!me.erpUnits.includes(unit)) return [];
    const { first, last } = periodIn(query);
    // The balance is the supplier's side of the account: credits for goods raise it and debits for
    // payments lower it. In the tests 1290 and 800 are credited and 500 and 1590 debited, which
    // ends at 0.
    return bookOf(world, query.int('PartnerId'), unit, first, last).map((entry) => ({
      strBankJournalDate: midnight(entry.on),
      numDebit: entry.debit,
      numCredit: entry.credit,
      numBalance: entry.balance,
      strGeneralLedgerCode: entry.ledger.code,
      strGeneralLedgerName: entry.ledger.name,
      strNarration: entry.narration,
    }));
  },
};

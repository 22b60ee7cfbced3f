/*
 * Checks what screens say when their data does not arrive. The first test lets the requests die
 * from the start and looks for a false zero or a false "nothing here"; the second lets a document
 * load, goes one screen further and kills only the reload on the way back. Both arm the sandbox
 * just before the step whose requests are to die, so the order of the calls decides which load is
 * hit.
 */
import { screen } from '@testing-library/react-native';
import { openAs } from '@testing/buying';
import { go } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';

/**
 * Who is signed in, the route with its params, and then the buttons to press before looking.
 */
type Case = [as: string, at: To, ...presses: string[]];

const ORDER = { purchaseOrderId: 1 };
const RFQ = { requestForQuotationId: 1 };
const INVOICE = { billType: 1 };
const CAR = { intBookingId: 1, supperviserOrAdminStatus: 'Supervisor' } as const;

// The title uses the first two entries of a row; a third, where there is one, is a tab or button
// behind which the data is asked for.
test.each<Case>([
  ['rahim', ['ExpenseDetails', { expenseId: 1 }]],
  ['rahim', ['ExpenseApplicationMainIndex']],
  ['rahim', ['IOUApplicationMainIndex']],
  ['rahim', ['AllApplicationFromDash']],
  ['rahim', ['NotificationIndex', {}]],
  ['rahim', ['CafeteriaManageIndex']],
  ['rahim', ['SellShareMainIndex']],
  ['rahim', ['SellShareDetails']],
  ['rahim', ['EmpolyeeSelfDetails', { empDashboardData: undefined }]],
  ['rahim', ['CarRequisitionDetails', { intBookingId: 1 }]],
  ['rahim', ['HrCoreBottomTab'], 'Approval'],
  ['salma', ['PayslipDetails']],
  ['nadia', ['EmpMangement']],
  ['nadia', ['MeetingDetails', { meeting: { meetingId: 1 } }]],
  ['nadia', ['FuelRequistionCreate', { fuelRequsitionId: 1 }]],
  ['babul', ['VehicleLogBookMainIndex'], 'DASHBOARD'],
  ['jamal', ['MachineHealthDetails', { assetHealthCheckId: 1, isTodayCreated: true }]],
  ['jamal', ['NFTDetails', { intNptid: 1 }]],
  ['jamal', ['CreateEditNFT', { intNptid: 1 }]],
  ['jamal', ['ProductionDetails', { intOeeProdWasteHeaderId: 1 }]],
  ['jamal', ['CreateProduction', { intOeeProdWasteHeaderId: 1, isDraft: true }]],
  ['jamal', ['SaveHealthCheckStatus', { AssetHealthCheckId: 1 }]],
  ['nadia', ['StandbyReqApprovalDetails', CAR]],
  ['imran', ['DetailsItemForPurchase', { purchaseRequestId: 1 }]],
  ['imran', ['CreateEditPurchase', { prId: 1 }]],
  ['imran', ['RQDetails', RFQ]],
  ['imran', ['CreateEditRQ', { rfqId: 1 }]],
  ['imran', ['PODetails', ORDER]],
  ['imran', ['POOtherInfoDetails', { poData: undefined }]],
  ['imran', ['PurchaseOrderCreate', { poId: 1 }]],
  ['imran', ['GrnDetails', { grnId: 1 }]],
  ['imran', ['GrnPODetails', { grnData: { header: { referenceId: 1 } } }]],
  ['nadia', ['PurchaseRequestApproveItemDetails', { purchaseRequestId: 1, itemApprovalId: 1 }]],
  ['nadia', ['PurchaseOrderApprovalDetails', { ...ORDER, itemApprovalId: 1 }]],
  ['nadia', ['CSItemWiseDetails', { landingData: { transectionId: 1 }, plantValue: 71 }]],
  ['nadia', ['CSsupplierWiseStatement', { rfqId: 1, partnerRfqId: 1, supplierInfo: {} }]],
  ['imran', ['ForeignNegotiationSupplierDetails', { negotiationDetails: RFQ, rfqLanding: {} }]],
  ['imran', ['BillSummaryDetails', { billId: 1, billSummaryLanding: INVOICE }]],
  ['imran', ['AdjustmentJournal', { adjRowData: { journalId: 1 } }]],
  ['imran', ['SingleApproveBillDetails', { billRegisterId: 1 }]],
  ['imran', ['SupplierLedger', { businessPartnerId: 1 }], 'Show'],
  ['imran', ['SuppliersStatementForeign', RFQ]],
  ['imran', ['RFQDetailsForCS', { rfqDetails: undefined }]],
  ['imran', ['ItemWiseCSCreate', { rfqId: 1 }]],
  ['ambertide', ['OrderDelivery', { purchaseOrderData: ORDER }]],
  ['ambertide', ['DeliverDetails', { purchaseOrderData: ORDER }]],
  ['ambertide', ['OrderQuantityAndDeliverSummary', ORDER]],
])('without an answer %s at %j is told neither 0 nor that there is nothing', async (...given) => {
  const [as, at, ...presses] = given;
  // Armed before the app opens, so that the first load already goes without an answer. The high
  // count leaves enough for repeated requests and for those the presses set off.
  sandbox.next({ path: '/', do: 'dead', times: 100 });
  await openAs(as, ...at);
  await go(...presses);
  // Finds a zero standing by itself, such as "0", "0.00", "0%" or "Total: 0 Taka". "10" does not
  // match, because a digit comes before its 0, and neither does "0.5", because only zeros may
  // follow the point.
  const wrong = /(^|[\s-])0([.,]0+)?(%|\s|$)|no data|has been created yet/i;
  expect(screen.queryAllByText(wrong)).toEqual([]);
  // The absence of wrong words is not enough, as a blank screen would pass too: a notice or a "--"
  // has to be there.
  expect(screen.queryAllByText(/could not be loaded|--/)).not.toEqual([]);
});

const LINES: [number, number][] = [[5001, 40]];

// `open` is a function because the table is built when the file loads, while the document has to
// be raised inside the running test. `onward` is what gets pressed to leave the document for a
// further screen.
test.each<[string, onward: string | RegExp, path: string, open: () => To]>([
  [
    'request',
    'Approver',
    'DetailsById',
    () => {
      const purchaseRequestId = sandbox.play('raise request', 'imran', { lines: LINES });
      return ['DetailsItemForPurchase', { purchaseRequestId }];
    },
  ],
  [
    'RFQ',
    /^Ball Bearing/,
    'QuotationDetails',
    () => {
      const requestForQuotationId = sandbox.play('raise quotation', 'imran', { lines: LINES });
      return ['RQDetails', { requestForQuotationId }];
    },
  ],
  [
    'order',
    /^Ball Bearing/,
    'OrderDetails',
    () => {
      const purchaseOrderId = sandbox.play('raise order', 'imran', { lines: LINES });
      return ['PODetails', { purchaseOrderId }];
    },
  ],
])('a %s on show stays there when it does not come again', async (_, onward, path, open) => {
  await openAs('imran', ...open());
  await go(onward);
  // Set only now: the first load has to succeed, or there would be nothing on show to keep.
  sandbox.next({ path, do: 'dead' });
  await go('Back');
  // One note and one plant name: the old content stays under the warning and is not drawn twice.
  expect(screen.queryAllByText('This may not be the latest.')).toHaveLength(1);
  expect(screen.queryAllByText(/^North Works/)).toHaveLength(1);
});

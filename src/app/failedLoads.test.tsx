import { screen } from '@testing-library/react-native';
import { openAs } from '@testing/buying';
import { go } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';

type Case = [as: string, at: To, ...presses: string[]];

const ORDER = { purchaseOrderId: 1 };

test.each<Case>([
  ['rahim', ['ExpenseDetails', { expenseId: 1 }]],
  ['rahim', ['ExpenseApplicationMainIndex']],
  ['rahim', ['IOUApplicationMainIndex']],
  ['rahim', ['NotificationIndex', {}]],
  ['rahim', ['CafeteriaManageIndex']],
  ['rahim', ['SellShareMainIndex']],
  ['rahim', ['SellShareDetails']],
  ['rahim', ['EmpolyeeSelfDetails', { empDashboardData: undefined }]],
  ['rahim', ['CarRequisitionDetails', { intBookingId: 1 }]],
  ['rahim', ['HrCoreBottomTab'], 'Approval'],
  ['salma', ['PayslipDetails']],
  ['nadia', ['EmpMangement']],
  ['nadia', ['FuelRequistionCreate', { fuelRequsitionId: 1 }]],
  ['babul', ['VehicleLogBookMainIndex'], 'DASHBOARD'],
  ['jamal', ['MachineHealthDetails', { assetHealthCheckId: 1, isTodayCreated: true }]],
  ['jamal', ['NFTDetails', { intNptid: 1 }]],
  ['imran', ['PODetails', ORDER]],
  ['imran', ['POOtherInfoDetails', { poData: undefined }]],
  ['imran', ['PurchaseOrderCreate', { poId: 1 }]],
  ['imran', ['GrnDetails', { grnId: 1 }]],
  ['imran', ['SingleApproveBillDetails', { billRegisterId: 1 }]],
  ['imran', ['SupplierLedger', { businessPartnerId: 1 }], 'Show'],
  ['imran', ['SuppliersStatementForeign', { requestForQuotationId: 1 }]],
  ['imran', ['RFQDetailsForCS', { rfqDetails: undefined }]],
  ['imran', ['ItemWiseCSCreate', { rfqId: 1 }]],
  ['ambertide', ['OrderDelivery', { purchaseOrderData: ORDER }]],
  ['ambertide', ['DeliverDetails', { purchaseOrderData: ORDER }]],
])('without an answer %s at %j is told neither 0 nor that there is nothing', async (...given) => {
  const [as, at, ...presses] = given;
  sandbox.next({ path: '/', do: 'dead', times: 100 });
  await openAs(as, ...at);
  await go(...presses);
  const wrong = /(^|[\s-])0([.,]0+)?(%|\s|$)|no data|has been created yet/i;
  expect(screen.queryAllByText(wrong)).toEqual([]);
  expect(screen.queryAllByText(/could not be loaded|--/)).not.toEqual([]);
});

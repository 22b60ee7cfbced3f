/*
 * Tests the sales operations as the user rafiq sees them: what a customer owes, and how market
 * shares are entered, summed and corrected. Scenes are set with `sandbox.play`, then read back
 * through requests.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';

/**
 * Signs in anew for each request, so that no session is carried over from before a reset.
 */
const erp: Client['erp'] = (...asked) => signedIn('rafiq').erp(...asked);

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T13:00:00' }));

test('a customer owes what has left the gate, less what was paid', async () => {
  const statement = (type: number) =>
    erp(
      `/oms/CustomerSalesTarget/GetCustomerStatementOnCrLimitForSales?distributionChannelId=46&intType=${type}&employeeId=1108`,
    );
  // Two deliveries of the same goods, of which only the first passes the gate: it owes 208,000 and
  // the second 0.
  sandbox.play('pass milestones', sandbox.play('deliver goods', 8561), 'out of the gate');
  sandbox.play('deliver goods', 8561);
  expect(await statement(1)).toMatchObject([
    { strCustomerName: 'Hoque Traders', monOutstanding: 208_000, DaysDuration: 30 },
    { monOutstanding: 0 },
  ]);
  expect(await statement(2)).toHaveLength(2);
});

test('a month is summed in the list, changed in its rows, and entered once', async () => {
  const at = '/tms/LigterLoadUnload';
  // The period touches June by its last day only, yet the whole of June counts, while May stays
  // out.
  const june = 'BusinessUnitId=52&FromDate=2026-06-30&ToDate=2026-07-02';
  const territoryId = sandbox.play('enter market share', 'rafiq', '2026-06', [40, 2.5]);
  sandbox.play('enter market share', 'rafiq', '2026-05', [1]);
  const list = () => erp(`${at}/GetMarketShareSalesContributionPagination?${june}`);
  expect(await list()).toMatchObject({ data: [{ territoryId, monthId: 6, quantity: 42.5 }] });

  const rows = await erp<object[]>(
    `${at}/GetMarketShareByTerritoryNDate?${june}&TerritoryId=${territoryId}`,
  );
  const changed = rows.map((row) => ({ ...row, quantity: 7 }));
  await erp(`${at}/EditMarketShareSalesContribution`, changed, { method: 'PUT' });
  // Two rows of 7 each make 14.
  expect(await list()).toMatchObject({ data: [{ quantity: 14 }] });
  // The same rows sent as new are refused, because their company already has a quantity for June.
  expect(await erp(`${at}/CreateMarketShareSalesContribution`, rows)).toMatchObject({
    statuscode: 500,
    message: 'Quistral Cement has its quantity of that month already.',
  });
});

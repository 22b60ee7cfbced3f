/*
 * Drives the payslip screens through the whole app against a sandbox server. Every test sets the
 * day before it opens the app, because the slip opens on the month before that day. Replies are
 * staged with `sandbox.next` ahead of the press that uses them, and `sandbox.received` tells
 * afterwards what was asked. Saved files end in the shared mock `saved`, which is cleared before
 * each test so that counts and last calls are its own.
 */
import { allAnswered, openApp, see, setDay, tapOnly } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { act, screen, waitFor } from '@testing-library/react-native';
import { delay } from '@/platform/clock';
import { NavigationService } from '@/session/NavigationService';

jest.mock('react-native-blob-util');
const { saved } = jest.requireMock<{ saved: jest.Mock }>('react-native-blob-util');

const PDF = '/PdfAndExcelReport/';

async function pickMonth(month: string) {
  await tapOnly('Calendar');
  await tapOnly(month);
}

beforeEach(() => saved.mockClear());

test('the figures and the file belong to the run and the month on show', async () => {
  setDay('2026-04-10T10:00:00');
  await openApp({ as: 'salma', at: ['PayslipDetails'] });
  await see('March, 2026');
  await see('House Rent');
  // The salary run is the one that opens, so its chip cannot be pressed. On 10 April the arrows
  // end at March.
  expect(screen.getByLabelText('SAL-2026-03')).toBeDisabled();
  expect(screen.getByLabelText('Next month')).toBeDisabled();

  await tapOnly('BONUS-2026-03');
  // Checked without waiting: the salary run's lines must be gone before the bonus lines are seen.
  expect(screen.queryByText('House Rent')).toBeNull();
  await see('Festival Bonus');
  await tapOnly('Download Payslip');
  await tapOnly('OK');

  // A slow February is overtaken by January.
  sandbox.next({ path: 'QuillmoranAllDDL', do: 'stall', ms: 400 });
  // The stalled request is February's. The second press moves on to January, and `allAnswered`
  // then lets the late answer arrive, so the checks after it would notice February overwriting
  // January.
  await tapOnly('Previous month');
  await tapOnly('Previous month');
  await see('January, 2026');
  await allAnswered();
  expect(screen.getByLabelText('Previous month')).toBeDisabled();
  // January has a run, as the file below shows, yet no text on the screen begins with its code.
  expect(screen.queryByText(/^SAL-/)).toBeNull();
  await tapOnly('Download Payslip');
  await see('Your payslip download complete');

  // The first download was made with the bonus run chosen, the second in January. Each request
  // must carry the id of the run on show at the press.
  const runs = sandbox.received(PDF).map(({ query }) => query.intSalaryGenerateRequestId);
  expect(runs).toEqual(['2026032', '2026011']);
  const [file] = saved.mock.lastCall;
  expect(file).toMatchObject({
    path: '/Download/DG-0009_January_2026_payslip.pdf',
    description: 'document',
  });
  // The `s` flag lets the dot cross line breaks, which the bytes of a PDF contain.
  expect(file.bytes.toString()).toMatch(/^%PDF.*SAL-2026-01/s);
});

test('an expired token does not cost the download, and a failure is not told as a success', async () => {
  setDay('2026-01-10T10:00:00');
  await openApp({ as: 'salma', at: ['PayslipDetails'] });
  await see('December, 2025');
  sandbox.expire('salma', 'access');
  await tapOnly('Download Payslip');
  await tapOnly('OK');

  sandbox.next({ path: PDF, do: 'fail' });
  await tapOnly('Download Payslip');
  // Three requests: the one refused for the expired token, its repeat after the refresh, and the
  // one that is made to fail.
  await waitFor(() => expect(sandbox.received(PDF)).toHaveLength(3));
  // An absence cannot be waited for, so a wrong message or a second save gets 100 ms to appear.
  await act(() => delay(100));
  await allAnswered();
  expect(sandbox.received('GenerateRefreshToken')).toHaveLength(1);
  expect(screen.queryByText('Your payslip download complete')).toBeNull();
  expect(saved).toHaveBeenCalledTimes(1);
});

test.each(['SalaryPaySlipByEmployeeId', 'SalaryGenerateHeaderByEmployeeId'])(
  'without its %s a slip shows no figures, until its month is picked again',
  async (partName) => {
    setDay('2026-06-10T10:00:00');
    sandbox.next({ path: 'SalarySelectQueryAll', query: { partName }, do: 'fail' });
    await openApp({ as: 'salma', at: ['PayslipDetails'] });
    await see('The pay slip of May, 2026 could not be loaded.');
    // Matches any text that is a figure other than 0, such as "-1,250.5". Zeros and blanks may
    // stay.
    expect(screen.queryAllByText(/^-?[1-9][\d,.]*$/)).toEqual([]);

    // Picking the month already on show must load it again. House Rent comes from the elements and
    // Bank from the header, so both halves have arrived.
    await pickMonth('May');
    await see('House Rent');
    await see('Bank');
  },
);

test('a month that is not paid yet says so, and offers no download', async () => {
  setDay('2026-04-10T10:00:00');
  await openApp({ as: 'salma', at: ['PayslipDetails'] });
  await pickMonth('June');
  await see('No Payslip found in June, 2026');
  expect(screen.queryByText('Download Payslip')).toBeNull();
  // A month without runs has no id to ask with, so no request for figures goes out.
  expect(
    sandbox.received('SalarySelectQueryAll').map(({ query }) => query.intMonthId),
  ).not.toContain('6');
});

test("the client edition's slip outlasts a lost line, but not another month", async () => {
  setDay('2026-06-10T10:00:00');
  await openApp({ as: 'nadia', at: ['PayslipDetailsKyv', { empId: 1101 }] });
  await see('May, 2026');
  expect(sandbox.received('PaySlipReport')[0]?.query.intEmployeeId).toBe('1101');

  // Two lost answers: one for the reload on coming back, which must leave May standing, and one
  // for April, which must not be covered up by May's slip.
  sandbox.next({ path: 'PaySlipReport', do: 'dead', times: 2 });
  act(() => NavigationService.navigate('AttendanceLog'));
  await see('Attendance Log');
  act(() => NavigationService.goBack());
  await allAnswered();
  await see('May, 2026');

  await pickMonth('April');
  await allAnswered();
  await see('The pay slip of April, 2026 could not be loaded.');
});

/*
 * Checks the dashboards for employee, supervisor and management, each reached by switching the
 * role on the same screen. Leave decided by one person has to show in another's counts and
 * calendar, and charts are read from the library inside their own frames, not from pixels. Some
 * answers and scripts are replaced on the way to the page, to see that foreign markup stays text
 * and a changed script stays unused. The salary range is moved by mouse, touch and keys, and its
 * result compared with the request sent.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import {
  button,
  expect,
  field,
  openService,
  signIn,
  signInAt,
  test,
  text,
  watchOpened,
} from './test';

const NOW = '2026-06-10T13:00:00';

/**
 * Waits for the dialog to go, since it would otherwise catch the presses meant for the dashboard
 * behind it.
 */
async function switchTo(page: Page, role: string) {
  await button(page, 'Switch role').click();
  await page.getByRole('dialog').getByRole('button', { name: role }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

/**
 * A card has no name of its own, so it is found by its heading and taken as the element two levels
 * above.
 */
const card = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).locator('../..');

type Library = {
  getChart(id: string): { data: { labels: string[]; datasets: { data: number[] }[] } } | undefined;
};

/** What the library in a chart's frame has drawn. It is there only if its hash was right. */
const drawn = (page: Page, title: string) => async () => {
  const frame = await (
    await page.getByTitle(title, { exact: true }).elementHandle()
  ).contentFrame();
  return frame?.evaluate(() => {
    // Yields undefined while the library or its chart is missing, so a poll can simply try again.
    // Otherwise labels and values are paired into one object, such as { Permanent: 73, Probation:
    // 5, Intern: 4 }.
    const data = (window as { Chart?: Library }).Chart?.getChart('chart')?.data;
    return (
      data &&
      Object.fromEntries(data.labels.map((label, at) => [label, data.datasets[0]?.data[at]]))
    );
  });
};

test("Omar approves Salma's leave; it stands in his counts and her calendar, and she takes her pay slip", async ({
  page: salma,
  otherPage: omar,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  sandbox.play('apply', 'salma', { kind: 'leave', from: '2026-06-10', days: 2 });
  await Promise.all([signInAt(salma, 'salma', NOW), signInAt(omar, 'omar', NOW)]);
  await expect(text(salma, 'Leave Application')).toBeVisible();

  await switchTo(omar, 'Supervisor');
  // The text of neighbouring elements is joined without spaces. The leave covers 10 and 11 June,
  // so once it is approved both zeros turn into ones.
  await expect(card(omar, 'Leave')).toContainText('Today0Tomorrow0');
  await button(omar, 'GO TO APPROVAL').click();
  await expect(text(omar, 'Leave Approval')).toBeVisible();
  // Cut off from the network, the list must say that it could not be loaded and not look empty.
  // Back online, the same screen has to be usable again.
  await omar.context().setOffline(true);
  await expect(text(omar, 'This list could not be loaded.')).toBeVisible();
  await omar.context().setOffline(false);
  await button(omar, /Leave/).click();
  await button(omar, /Salma Begum/).click();
  await button(omar, 'Approve').click();
  await button(omar, 'CONFIRM').click();
  // After the decision the app returns to the list, and each Back then goes one level up, until
  // the dashboard shows the new counts.
  await expect(omar).toHaveURL(/LeaveApprovalMainIndex$/);
  await button(omar, 'Back').click();
  await expect(omar).toHaveURL(/ApprovalMainIndexFromSupDash$/);
  await button(omar, 'Back').click();
  await expect(card(omar, 'Leave')).toContainText('Today1Tomorrow1');
  await expect(text(omar, 'Approval').last().locator('..')).toHaveText('0Approval');

  await button(salma, /^View Payslip/).click();
  await expect(text(salma, 'May, 2026')).toBeVisible();
  const saving = salma.waitForEvent('download');
  // One file is awaited although the button is pressed twice. Its name is made of the employee's
  // code, the month and the year.
  await button(salma, 'Download Payslip').dblclick();
  const file = await saving;
  expect(file.suggestedFilename()).toBe('DG-0009_May_2026_payslip.pdf');
  expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF.*Salma Begum/s);
  await button(salma, 'OK').click();

  await button(salma, 'Back').click();
  // The employee's own calendar has to show the leave that was approved on the other page, on both
  // of its days.
  await expect(field(salma, '10 June, Leave, today')).toBeVisible();
  await expect(field(salma, '11 June, Leave')).toBeVisible();
});

// The same walk from two starting points: one user has the dashboard right after signing in, the
// other must first open the HR Core service.
for (const [login, place] of [
  ['omar', 'in the drawer'],
  ['nadia', 'on the HR Core tab'],
] as const) {
  test(`${login} walks through the three roles ${place}`, async ({ page, sandbox }) => {
    sandbox.reset(undefined, { at: NOW });
    await signInAt(page, login, NOW);
    if (login === 'nadia') {
      await openService(page, 'HR Core');
    }
    await text(page, 'My Payslip').scrollIntoViewIfNeeded();

    await switchTo(page, 'Supervisor');
    await expect(text(page, 'Today Attendance')).toBeInViewport();
    await button(page, 'View my all employees').click();
    await expect(text(page, /^Total employee \d+$/)).toBeVisible();
    await button(page, 'Back').click();

    await switchTo(page, 'Management');
    // The chart is drawn some time after its frame appears, so its data is asked for again until
    // it fits.
    await expect
      .poll(drawn(page, 'Employee status chart'))
      .toEqual({ Permanent: 73, Probation: 5, Intern: 4 });
    await expect.poll(drawn(page, 'Turnover chart')).toHaveProperty('2022');
    await expect.poll(drawn(page, 'Attendance chart')).toHaveProperty('Late');

    // A second message replaces the chart, and a label is never more than a text.
    const name = '</script><img src=x onerror="throw 1">';
    // A single slice whose name would close the script and run code if it were written into the
    // frame as markup. It must come back from the chart as a plain label, character for character,
    // with the value 4.
    const answer = { totalEmployeeCount: 9, attendanceDonutChartData: [{ name, value: 4 }] };
    sandbox.next({ path: 'AttendanceGraphData', do: 'answer', answer });
    await button(page, 'Day: Today').click();
    await button(page, 'Yesterday').click();
    // The browser scrolls back to the button once the choices have faded: no press may overtake that.
    await expect(button(page, 'Day: Yesterday')).toBeFocused();
    await expect.poll(drawn(page, 'Attendance chart')).toEqual({ [name]: 4 });

    await button(page, 'View All').click();
    await expect(page).toHaveURL(/EmployeeSalary/);
    await expect(text(page, 'Information Technology')).toBeVisible();
    await button(page, 'Back').click();
    await switchTo(page, 'Employee');
    await expect(text(page, 'My Leaves')).toBeVisible();
  });
}

test('a chart script that was tampered with does not run', async ({ page, faults }) => {
  await page.route('**/pages/chart.js', async (route) => {
    // Fetches the real script and adds one comment line. The code would still work, but its hash
    // no longer fits, so the browser has to refuse it.
    const response = await route.fetch();
    await route.fulfill({ response, body: `${await response.text()}\n// changed` });
  });
  await signIn(page, 'omar');
  await switchTo(page, 'Management');
  // One refusal for each of the three charts on the management dashboard.
  await expect.poll(() => faults.filter((fault) => fault.includes('integrity'))).toHaveLength(3);
  // The figures beside the chart do not depend on the library and must still be there.
  await expect(text(page, 'Permanent')).toBeVisible();
  expect(await drawn(page, 'Employee status chart')()).toBeUndefined();
  // Taking the expected faults out leaves the list empty at the end of the test.
  expect(faults.splice(0)).toHaveLength(3);
});

test.describe(() => {
  test.use({ hasTouch: true });

  test('the salary range follows mouse, finger and keyboard', async ({ page, sandbox }) => {
    await signIn(page, 'omar');
    await switchTo(page, 'Management');
    await expect(field(page, 'Lowest salary')).toHaveValue('15000');
    const [lower, upper] = [field(page, 'Lower salary marker'), field(page, 'Upper salary marker')];
    const valueOf = async (marker: typeof lower) => (await marker.getAttribute('aria-valuenow'))!;
    const placeOf = async (marker: typeof lower) => {
      const { x, y, width, height } = (await marker.boundingBox())!;
      return { x: x + width / 2, y: y + height / 2 };
    };
    // Read before anything moves, as the top of the range; the gap and the last request are both
    // worked out from it.
    const highest = await valueOf(upper);

    await lower.hover();
    const from = await placeOf(lower);
    await page.mouse.down();
    // Moves down as well as to the right: the marker may follow only the horizontal part, and the
    // field must show the value of its new place.
    await page.mouse.move(from.x + 60, from.y + 40, { steps: 5 });
    await page.mouse.up();
    expect((await placeOf(lower)).x).toBeCloseTo(from.x + 60, 0);
    await expect(field(page, 'Lowest salary')).toHaveValue(await valueOf(lower));

    // As far as it goes: ten points short of the other marker.
    const touch = await page.context().newCDPSession(page);
    const grip = await placeOf(upper);
    // Sends raw touch events through the browser's protocol, so that a finger can be dragged over
    // several points. At touchEnd no points are passed, since no finger is left on the screen.
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: (typeof grip)[]) =>
      touch.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', grip);
    // Drags far past the lower marker, to see that the upper one stops before it and does not
    // cross.
    for (const x of [300, 150, 20]) await send('touchMove', { x, y: grip.y });
    await send('touchEnd');
    // Ten points turned into salary, rounded up. 390 / 1.19 is about 327.7, so with a highest
    // salary of 115000 the range is 100000 and the gap 3052.
    const gap = Math.ceil((10 * (Number(highest) - 15_000)) / (390 / 1.19));
    await expect(field(page, 'Highest salary')).toHaveValue(
      String(Number(await valueOf(lower)) + gap),
    );

    // The keys put both markers back at their ends, whatever the drags left, and one step to the
    // right then lifts the minimum just above the lowest salary.
    await upper.press('End');
    await lower.press('Home');
    await lower.press('ArrowRight');
    await expect(text(page, '78')).toBeVisible(); // all but the four interns
    // Only the last request counts, because the moves before it may have sent their own.
    expect(sandbox.received('SalaryRange').at(-1)?.query).toMatchObject({
      MinSalary: await valueOf(lower),
      MaxSalary: highest,
    });
  });
});

test("a notice's HTML runs nothing, and its links go through the app's one door", async ({
  page,
  sandbox,
}) => {
  // Three ways to run code: a script, an image that fails to load, and a link with a javascript
  // address. The telephone link beside them is the one that should work.
  const strDetails = `<script>throw 1</script><img src="data:," onerror="throw 2">
    <p><a href="javascript:throw 3">Trap</a> <a href="tel:999">Ring us</a></p>`;
  sandbox.next({
    path: 'GetAnnouncement',
    do: 'answer',
    answer: [{ strTitle: 'Picnic', strDetails }],
  });
  const opened = await watchOpened(page);
  await signIn(page, 'salma');
  await text(page, 'Picnic').click();
  await text(page, 'Trap').click();
  await text(page, 'Ring us').click();
  // Both links were pressed, but only the telephone number may have been opened; the other must
  // leave no trace in the list.
  await expect.poll(() => opened).toEqual(['tel:999']);
});

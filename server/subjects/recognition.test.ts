/*
 * Checks the monthly allowance of points through the same routes that the client calls. Each test
 * resets the sandbox to a fixed time, plays gifts straight into the world, and then compares the
 * answers with sums that can be done by hand. The times matter, since allowance, expiry and
 * history all depend on the month.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../testing/client';

const [RAHIM, NADIA, IMRAN] = [1101, 1102, 1103];

const summary = (who: Client, monthId: number, yearId = 2028) =>
  who.get('/Culture/GetPointSummary', { employeeId: who.id, monthId, yearId });

// Only the sum is too much in the first case: 10.5 would fit into the 20 points left, but two
// gifts make 21. In the second and third, Nadia's gift alone would be fine.
test.each([
  ['more than is left', [NADIA, IMRAN], 10.5, /only 20 points left/],
  ['oneself among the receivers', [NADIA, RAHIM], 5, /yourself/],
  ['a supplier among them', [NADIA, 1113], 5, /not found/],
  ['too few points', [NADIA], 4, /5 to 20/],
])('a gift with %s is refused as a whole', async (_, to, transactionPoints, reason) => {
  sandbox.reset('nothing yet', { at: '2028-02-20T10:00:00' });
  // Four gifts of 20 use 80 of the month's 100 points.
  sandbox.play('appreciate', 'rahim', ['babul', 'jamal', 'omar', 'mitu'], { points: 20 });
  const rahim = signedIn('rahim');
  const body = to.map((id) => ({ toEmployeeId: id, acknowledgmentTypeId: 1, transactionPoints }));
  expect(JSON.stringify(await rahim.post('/Culture/CreateCultureTransaction', body))).toMatch(
    reason,
  );
  // Still 80 used: the acceptable gift to Nadia was not kept when its neighbour was refused.
  expect(await summary(rahim, 2)).toMatchObject({ totalAvailablePoints: 20, totalUsedPoints: 80 });
});

test('each month has its own allowance, and every figure follows the ledger', async () => {
  // One hour before the new year, so that these 40 points count for December and leave 60 there,
  // without touching February.
  sandbox.reset('nothing yet', { at: '2027-12-31T23:00:00' });
  sandbox.play('appreciate', 'rahim', ['nadia', 'imran'], { points: 20 });
  sandbox.clock('2028-02-20T10:00:00');
  sandbox.play('appreciate', 'rahim', ['nadia'], { purpose: 9, points: 7.5 });
  const [rahim, nadia] = [signedIn('rahim'), signedIn('nadia')];

  expect(await summary(rahim, 12, 2027)).toMatchObject({ totalAvailablePoints: 60 });
  expect(await summary(nadia, 2)).toMatchObject({ totalRecognitionPoints: 7.5 });
  // 100 less 7.5 leaves 92.5. 2028 is a leap year, so from the 20th to the 29th it is 9 days, and
  // the hour of the day takes nothing off.
  expect(await summary(rahim, 2)).toMatchObject({
    totalAvailablePoints: 92.5,
    expiryDate: '2028-02-29T00:00:00',
    expiryDaysLeft: 9,
    employeeList: [{ employeeId: NADIA, acknowledgmentType: 'Teamwork', sharedPoints: 7.5 }],
  });
  expect(await nadia.get('/Culture/GetCulturePointHistory', { employeeId: NADIA })).toEqual({
    yearlyPoints: [
      { year: 2028, monthlyPoints: [{ monthName: 'February', totalPoints: 7.5 }] },
      { year: 2027, monthlyPoints: [{ monthName: 'December', totalPoints: 20 }] },
    ],
  });
  // Type 1 asks for what was sent, and 2 for one row per colleague. Nadia's 20 and 7.5 add up to
  // 27.5 across both years.
  const sent = { employeeId: RAHIM, typeId: 1, appreciateOrEmployee: 2 };
  expect(await rahim.get('/Culture/GetCultureAppreciationHistory', sent)).toMatchObject([
    {
      employeeId: NADIA,
      totalSharedPoints: 27.5,
      lastSharedDateTime: expect.stringMatching(/^2028/),
    },
    { employeeId: IMRAN, totalSharedPoints: 20 },
  ]);
});

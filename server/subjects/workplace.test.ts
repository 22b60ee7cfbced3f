import { sandbox } from '@testing/sandbox';
import { signedIn } from '../testing/client';

const NOW = '2026-06-10T12:00:00';
const [NADIA, IMRAN] = [1102, 1103];

beforeEach(() => sandbox.reset('nothing yet', { at: NOW }));

describe('a desk', () => {
  const book = (who: string, deskId: number, from: string, to: string) => {
    const [fromTime, toTime] = [from, to].map((time) => `2026-06-10T${time}:00.393Z`);
    return signedIn(who).post('/Employee/SaveEmployeeDeskBook', { deskId, fromTime, toTime });
  };

  test.each([
    ['overlaps another’s booking', 9301, '14:30', '15:30', /Nadia Karim has booked this desk/],
    ['begins as that one ends', 9301, '15:00', '16:00', /Desk booked/],
    ['overlaps one’s own, elsewhere', 9701, '17:30', '18:30', /You have booked desk 303/],
    ['has passed', 9301, '09:00', '10:00', /has passed/],
    ['ends before it begins', 9301, '16:00', '15:00', /later than the beginning/],
  ])('whose booking %s', async (_, desk, from, to, answer) => {
    sandbox.play('book desk', 'nadia', '301', { from: '14:00', to: '15:00' });
    sandbox.play('book desk', 'rahim', '303', { from: '17:00', to: '18:00' });
    expect(JSON.stringify(await book('rahim', desk, from, to))).toMatch(answer);
  });

  test('that is left early is free again', async () => {
    const BookingId = sandbox.play('book desk', 'nadia', '301', { to: '15:00', isIn: true });
    const floor = async () => {
      const all = await signedIn('rahim').get<{ totalOccupied: number }[]>(
        '/Employee/GetListOfResources',
      );
      return all[0]?.totalOccupied;
    };
    expect(await floor()).toBe(1);
    sandbox.advance(30);
    const out = { checkInOrOut: 'out', BookingId };
    await signedIn('nadia').post('/Employee/HotDeskAssignByBooking', undefined, out);
    expect(await floor()).toBe(0);
    expect(await book('rahim', 9301, '13:00', '14:00')).toMatchObject({ statusCode: 200 });
  });
});

describe('a share', () => {
  const post = async (who: string, call: string, body: object) =>
    JSON.stringify(await signedIn(who).post(`/ShareExchange/${call}`, body));

  test('is offered, asked for and sold by the rules, and only once', async () => {
    sandbox.play('give out shares', 'nadia', 4, 10);
    const offer = (shareQty: string) =>
      post('nadia', 'CreateAdvertise', { companyShareId: 841, shareQty });
    expect(await offer('0')).toMatch(/at least one/);
    expect(await offer('11')).toMatch(/only 10/);
    const advertiseId = sandbox.play('advertise shares', 'nadia', 4, 6);
    expect(await offer('5')).toMatch(/only 4/);

    expect(await post('nadia', 'RequestToBuyThisShare', { advertiseId })).toMatch(/your own/);
    for (const answer of [/has your request/, /already/])
      expect(await post('rahim', 'RequestToBuyThisShare', { advertiseId })).toMatch(answer);

    const sale = { advertiseId, buyerEmployeeId: 1101 };
    expect(await post('imran', 'SoldThisShare', sale)).toMatch(/not your shares/);
    expect(await post('nadia', 'SoldThisShare', { ...sale, buyerEmployeeId: IMRAN })).toMatch(
      /not asked/,
    );
    for (const answer of [/changed hands/, /have been sold/])
      expect(await post('nadia', 'SoldThisShare', sale)).toMatch(answer);
    const held = (who: string) => signedIn(who).get('/ShareExchange/EmployeeShareDashBoard');
    expect(await held('nadia')).toMatchObject({ totalShareCount: 4 });
    expect(await held('rahim')).toMatchObject({ totalShareCount: 6, totalShareValue: 723 });
  });
});

test('a meal is cancelled only while it has not been taken', async () => {
  sandbox.play('book meals', 'nadia', { count: 2 });
  const nadia = signedIn('nadia');
  const take = () => nadia.get('/Cafeteria/TakeMyTodayKyvMeal', { takeMealQty: 1 });
  const cancel = { PartId: 2, ToDate: '2026-06-10', EnrollId: NADIA };
  const entry = () => nadia.post('/Cafeteria/CafeteriaEntry', undefined, cancel);
  expect(await take()).toMatchObject({ autoId: 1, autoName: 'Green' });
  expect(await entry()).toMatchObject({ statusCode: 200 });
  expect(await take()).toMatchObject({ autoId: 0, autoName: 'Red' });
  // A failing status, as the app would empty its form after any other.
  expect(await entry()).toBe(500);
});

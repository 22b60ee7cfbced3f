/*
 * Drives the share screens against the sandbox server and checks both what is shown and what was
 * sent. A test first sets up shares, adverts or a prepared answer, then opens a screen and taps
 * through it. Requests are counted as well as compared, because a double press must not send
 * twice.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, choose, onView, openApp, retype, see } from '@testing/app';
import { isShown, openScreen, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { lookUnder } from '@/patterns/acting/words';
import type { To } from '@/patterns/screens';

/**
 * The expected bodies and queries are built from these ids, so they must match the sandbox's
 * people.
 */
const [RAHIM, NADIA, IMRAN] = [1101, 1102, 1103];
const LIST = 'GetSharesToBuy';

/**
 * Rahim is the user in all tests but the sale, which needs the seller, Nadia.
 */
const open = (...at: To) => openScreen('rahim', ...at);

/**
 * Both presses fall into one act, so the second comes before the screen can show that the first is
 * under way.
 */
async function twice(name: string) {
  const button = await screen.findByText(name);
  await act(async () => [fireEvent.press(button), fireEvent.press(button)].at(0));
  await allAnswered();
}

/** An advert of Nadia's over ten shares of Dreswick. */
function offered(...bidders: string[]) {
  // The sandbox is emptied first, so Nadia's advert is the only one. The bidders ask in the order
  // given, which is also the order of their buttons in the bid list.
  sandbox.reset('nothing yet');
  sandbox.play('give out shares', 'nadia', 4, 30);
  const id = sandbox.play('advertise shares', 'nadia', 4, 10);
  for (const login of bidders) sandbox.play('ask for shares', login, id);
  return id;
}

describe('the dashboard', () => {
  // The quantity is 0 by default, so that a cell wrongly showing it would add a second "0" to the
  // screen.
  const holding = (name: string, shareQty = 0) => ({ businessUnitName: name, shareQty });

  // With 3 holdings there is no "View All"; with 4 the last one, D Ltd, appears only after it is
  // tapped.
  test.each([3, 4])('shows three of %i holdings, and the others on request', async (count) => {
    const shareDetails = ['A Ltd', 'B Ltd', 'C Ltd', 'D Ltd']
      .slice(0, count)
      .map((one) => holding(one));
    const answer = { totalShareCount: 0, shareDetails };
    sandbox.next({ path: 'EmployeeShareDashBoard', do: 'answer', answer });
    await open('ShareExchangeMainIndex');
    // The total alone: a cell stays empty for none.
    expect(screen.getAllByText('0')).toHaveLength(1);
    expect([isShown('C Ltd'), isShown('D Ltd'), isShown('View All')]).toEqual([
      true,
      false,
      count > 3,
    ]);
    if (count > 3) {
      await tap('View All');
      await see('D Ltd');
    }
  });

  test('still leads on when it cannot be loaded', async () => {
    // The failure is set before the screen opens, as it applies to the next request on that path.
    sandbox.next({ path: 'EmployeeShareDashBoard', do: 'fail' });
    await open('ShareExchangeMainIndex');
    expect(isShown('Unit')).toBe(true);
    await tap('Selling Portal');
    expect(onView()).toBe('SellShareMainIndex');
  });
});

describe('buying', () => {
  test('a status asks at once, a company with "View"; the answer to the last question stays', async () => {
    offered();
    await open('BuyShareMainIndex');
    await choose('BU Unit', 'Quistral Cement');
    // Still only the query from opening the screen: choosing the company has sent nothing, and
    // Nadia's advert stays until "View".
    expect(queries(LIST)).toHaveLength(1);
    expect(isShown('Seller: Nadia Karim')).toBe(true);
    await tap('View');
    expect(isShown('Seller: Nadia Karim')).toBe(false);

    // The answer for "Lost" is held back until "Gained" has been asked for as well, so the two
    // questions overlap.
    sandbox.next({ path: LIST, do: 'stall', held: true });
    await choose('Status', 'Lost');
    await choose('Status', 'Gained');
    sandbox.release();
    await allAnswered();
    // The first query, from opening, is cut off. "New" is the one sent by "View", and company 52
    // stays in force when the status changes.
    expect(queries(LIST).slice(1)).toEqual(
      ['New', 'Lost', 'Gained'].map(
        (status) => `employeeId=${RAHIM}&businessUnitId=52&sellerEmployeeId=0&status=${status}`,
      ),
    );
  });

  test('a request goes out once, and the filters begin anew', async () => {
    const advertiseId = offered();
    await open('BuyShareMainIndex');
    await choose('Seller', 'Nadia Karim');
    await tap('Seller: Nadia Karim');
    await see('I want to buy this share Dreswick. Qty:10 Rate:120.5');
    await twice('CONFIRM');
    await see('The seller has your request');
    const request = { advertiseId, companyShareId: 841, employeeId: RAHIM, createdBy: RAHIM };
    expect(bodies('RequestToBuyThisShare')).toEqual([request]);
    // This text is the card's and the next one the chosen filter's. Both must go, which shows that
    // the seller was cleared too.
    expect(isShown('Seller: Nadia Karim')).toBe(false);
    expect(isShown('Nadia Karim')).toBe(false);
  });

  test('a request without an answer stands where the words send one', async () => {
    offered();
    await open('BuyShareMainIndex');
    await choose('Seller', 'Nadia Karim');
    sandbox.next({ path: 'RequestToBuyThisShare', do: 'cut' });
    await tap('Seller: Nadia Karim');
    await tap('CONFIRM');
    // The user cannot know whether the request arrived, so the words send him to "Requested". The
    // mark on the card shows that it did arrive, though its answer was lost.
    await see(lookUnder('Requested'));
    await see('Seller: Nadia Karim');
    expect(isShown('(Requested)')).toBe(true);
  });

  test('a refusal keeps list and filters; nobody is asked about their own shares', async () => {
    const id = offered();
    sandbox.play('give out shares', 'rahim', 52, 5);
    sandbox.play('advertise shares', 'rahim', 52, 5);
    await open('BuyShareMainIndex');
    // Rahim's own advert is on the list, but tapping it must not bring up the question.
    await tap('Seller: Rahim Uddin');
    expect(isShown('Confirmation')).toBe(false);

    // This request is made behind the open screen, so its list is out of date and the server
    // refuses the second one.
    sandbox.play('ask for shares', 'rahim', id);
    await tap('Seller: Nadia Karim');
    await tap('CONFIRM');
    await see('Something Went Wrong!');
    expect(isShown('Seller: Nadia Karim')).toBe(true);
  });
});

describe('selling', () => {
  // The screen is told that 12 are available while the emptied sandbox has given Rahim none. The
  // field therefore accepts 12 and the server still refuses, which is the case wanted here.
  const holding = { companyShareId: 841, businessUnitId: 4, availableShareQty: 12 };

  test('no more than the available shares can be typed, and a refusal keeps them', async () => {
    sandbox.reset('nothing yet');
    await open('CreateSellingAdvertise', { data: holding });
    const field = screen.getByLabelText('Advertisement Quantity');
    // The quantity is required, so saving an empty form sends nothing.
    await tap('Save');
    expect(bodies('CreateAdvertise')).toEqual([]);
    // 135 is above the 12 available and empties the field, while 12 is exactly the limit and
    // stays.
    for (const [typed, held] of [
      ['1', '1'],
      ['135', ''],
      ['12', '12'],
    ] as const) {
      await retype(field, typed);
      expect(field).toHaveDisplayValue(held);
    }
    await twice('Save');
    await see('You can offer only 0 of these shares');
    expect(field).toHaveDisplayValue('12');
    expect(bodies('CreateAdvertise')).toEqual([
      {
        companyShareId: 841,
        businessUnitId: 4,
        employeeId: RAHIM,
        createdBy: RAHIM,
        shareQty: '12',
      },
    ]);
  });

  test('an advert is sold once, to the colleague who was confirmed', async () => {
    const id = offered('rahim', 'imran');
    const item = {
      advertiseId: id,
      companyShareId: 841,
      businessUnitName: 'Dreswick',
      shareQty: 12, // of which the colleague gets ten
    };
    await openApp({ as: 'nadia', at: ['SellShareFromDetails', { item }] });
    await see('Imran Kabir');
    // The second button is Imran's, as he asked after Rahim.
    await act(async () => fireEvent.press(screen.getAllByText('Sell')[1]!));
    // The 10 is from the bid, not the 12 of the item, and the rate is 0 because the item has none.
    await see('Sell the share to Imran Kabir [1103] . Dreswick(Qty:10 Rate:0)');
    await twice('SELL');
    await see('The shares have changed hands');
    expect(bodies('SoldThisShare')).toEqual([
      {
        advertiseId: id,
        companyShareId: 841,
        businessUnitId: 4,
        sellerEmployeeId: NADIA,
        buyerEmployeeId: IMRAN,
        buyerEmployeeName: 'Imran Kabir',
        buyerDesignation: 'Purchaser',
        shareQty: 10,
        createdBy: NADIA,
      },
    ]);
    expect(onView()).not.toBe('SellShareFromDetails');
  });

  test('only a pending advert that somebody wants can be opened', async () => {
    await open('SellShareMainIndex');
    await tap('Number of Request: 0');
    expect(onView()).toBe('SellShareMainIndex');
    await choose('Status', 'Sold');
    // The rows are empty until the new status is answered, so the tap has to wait for it.
    await allAnswered();
    await tap('Number of Request: 1');
    expect(onView()).toBe('SellShareMainIndex');
    await choose('Status', 'Pending');
    await allAnswered();
    // More than one pending advert may have a single request, so the first is taken.
    await act(async () => fireEvent.press(screen.getAllByText('Number of Request: 1')[0]!));
    expect(onView()).toBe('SellShareFromDetails');
  });
});

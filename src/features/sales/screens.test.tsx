/*
 * Plays sales screens as a signed-in person and checks both what is on show and what the sandbox
 * was asked or sent. A test first arranges data or the next answer of a path, then opens a screen
 * and works it by its labels. The order matters: an answer has to be queued before the step that
 * asks for it, and a held one stays out until `sandbox.release()`. Expected values lean on the day
 * set before each test and on the sandbox's own people and companies.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { allAnswered, BELOW, onView, openApp, retype, see, setDay, type } from '@testing/app';
import { go, isShown, openScreen, pick, pickDay, queries, tap, valueOf } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';

/**
 * These numbers don't fit every field of the same person: Rafiq is 1108 as respondent here, but
 * 3108 as `actionById` of a complaint and 2108 as `actionby` of a market share.
 */
const [RAFIQ, FARIDA] = [1108, 1104];

// Expected dates hang on this day: a lead is created on 2026-06-15, and the delivery report runs
// from 2026-05-16 to 2026-06-15.
beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

/**
 * Fills in what both complaint tests share and stops there, so that each adds its own photo and
 * presses Save itself.
 */
async function beginComplaint() {
  await openScreen('rafiq', 'ComplainCreate');
  await pickDay('Occurrence Date', '2026-06-14');
  await type('Respondent Contact', '01711223344');
  await pick('Issue Type', 'Short Weight');
  await type('Issue Title', 'কম ওজন');
  await type('Issue Details', 'Two kilos short');
}

/**
 * Fires the presses one after the other and looks for no result in between, which lets a test
 * press Save while an upload is still held.
 */
const press = async (...names: string[]) => {
  for (const name of names) await act(async () => fireEvent.press(screen.getByText(name)));
};

test('a complaint waits for the photo that is on its way', async () => {
  await beginComplaint();
  // The channel is picked again after the product, because the change has to drop the product. A
  // product left in the body would fail the `toEqual` below.
  await pick('Distribution Channel', 'Corporate & Project');
  await pick('Product', 'Bulk Cement');
  await pick('Distribution Channel', 'Dealer Sales');

  // Has to be queued before the photo is confirmed, or the upload would get its normal answer at
  // once.
  sandbox.next({ path: 'EProcurement/UploadFile', do: 'stall', held: true });
  await press('+  Add', 'CONFIRM', 'Save');
  // Save has been pressed although the upload is unanswered. No complaint may go out before the
  // release, as it would lack its attachment.
  expect(isShown('Save')).toBe(false);
  sandbox.release();
  await see('Create  Successfully');
  // One element in the outer array means one request, so the wait must not lead to a second
  // complaint. The picked day 2026-06-14 travels as midnight UTC.
  expect(bodies('CreateComplain')).toEqual([
    {
      requestDateTime: '2026-06-14T00:00:00.000Z',
      complainCategoryId: 8572,
      complainCategoryName: 'Short Weight',
      issueTitle: 'কম ওজন',
      accountId: 1,
      businessUnitId: 52,
      description: 'Two kilos short',
      attachment: expect.stringContaining('certificate'),
      actionById: 3108,
      statusRemarks: '',
      contactNo: '01711223344',
      respondentTypeId: 1,
      respondentTypeName: 'Employee',
      respondentId: RAFIQ,
      respondentName: 'Rafiq Islam',
      // The product went with its channel.
      distributionChannelId: 46,
    },
  ]);
});

test('of two photos picked in a row, the complaint has the one that was picked last', async () => {
  await beginComplaint();
  for (const id of [901, 902])
    sandbox.next({ path: 'EProcurement/UploadFile', do: 'answer', answer: [{ id }], held: true });
  // Both uploads are still open when Save is pressed: the first photo is to get 901, the second
  // 902.
  await press('+  Add', 'CONFIRM', '+  Add', 'CONFIRM', 'Save');
  // Now both answers arrive, and the complaint has to take 902 whichever of them is dealt with
  // first.
  sandbox.release();
  await allAnswered();
  expect(bodies('CreateComplain')).toEqual([expect.objectContaining({ attachment: 902 })]);
});

describe('market share', () => {
  test('only companies with a quantity are entered', async () => {
    await openScreen('rafiq', 'MarketShareEntryCreateEdit');
    await pick('Month', 'June');
    await pick('Year', '2026');
    // A typed 0 counts as no quantity, so the first Save ends in a hint instead of a request.
    await type('Quantity of Quistral Cement', '0');
    await go('Save');
    await see('Add Quantity');
    // Leading zeros fall away: "007" is sent as the number 7.
    await type('Quantity of রূপসা সিমেন্ট', '007');
    await go('Save');
    await see('Market share saved');
    // The outer array holds the requests, the inner one the rows of the single request. The
    // company with 0 is missing from it.
    expect(bodies('CreateMarketShare')).toEqual([
      [expect.objectContaining({ companyId: 8583, quantity: 7, monthId: 6, territoryId: 8521 })],
    ]);
    // An array in `toMatchObject` has to match in length too, so the territory was asked for once.
    expect(asked('GetUserWiseRegion')).toMatchObject([{ userId: String(RAFIQ) }]);
  });

  test('nothing is entered without a territory', async () => {
    // An empty answer says that there is no territory, which is a different case from a question
    // that failed.
    sandbox.next({ path: 'GetUserWiseRegion', do: 'answer', answer: [] });
    await openScreen('rafiq', 'MarketShareEntryCreateEdit');
    await see('No sales territory was found for you.');
    // Without a territory the form offers no Save, and nothing that depends on a territory is
    // asked either.
    expect([isShown('Save'), asked('ByTerritoryId')]).toEqual([false, []]);
  });

  test('a company of two months is asked for each of them, also once other days are picked', async () => {
    sandbox.play('enter market share', 'rafiq', '2026-05', [40]);
    sandbox.play('enter market share', 'rafiq', '2026-06', [50]);
    await openScreen('rafiq', 'MarketShareEntryMainIndex');
    await pickDay('From Date', '2026-05-01');
    await pickDay('To Date', '2026-06-15');
    await go('Show');
    // From Date now lies after May, but the list on show is still that of both months. The edit
    // opened next has to cover May and June all the same.
    await pickDay('From Date', '2026-06-01');
    await go(/^May 2026/, 'Edit');
    await retype('Quantity of Quistral Cement in May 2026', '41');
    // The same company has a field for each month. Typing 41 for May must leave June at 50, so a
    // field can't be told by its company alone.
    expect(valueOf('Quantity of Quistral Cement in June 2026')).toBe('50');
    await go('Edit');
    expect(bodies('EditMarketShare')).toMatchObject([
      expect.arrayContaining([expect.objectContaining({ monthId: 5, quantity: 41 })]),
    ]);
  });

  test('a list that is asked for before the own territory has come is not that of all', async () => {
    // Keeps the territory out until the list has been asked for.
    sandbox.next({ path: 'GetUserWiseRegion', do: 'stall', held: true });
    await openApp({ as: 'rafiq', at: ['MarketShareEntryMainIndex'] });
    await see('Market Share Entry');
    for (const label of ['From Date', 'To Date']) await pickDay(label, '2026-06-01');
    // Show is pressed before the territory is known. The question for the list has to wait for it,
    // since without `TerritoryId` it would bring the entries of everybody.
    await act(async () => fireEvent.press(screen.getByLabelText('Show')));
    sandbox.release();
    await allAnswered();
    expect(asked('Pagination')).toMatchObject([{ TerritoryId: '8521' }]);
  });

  test('a territory that did not come is asked for again, and its list is not that of all', async () => {
    sandbox.play('enter market share', 'rafiq', '2026-06', [40, 2.5]);
    // Both failures are used up before Try again is pressed, so that press is the first to get a
    // territory.
    sandbox.next({ path: 'GetUserWiseRegion', do: 'fail', times: 2 });
    await openScreen('rafiq', 'MarketShareEntryMainIndex');
    for (const label of ['From Date', 'To Date']) await pickDay(label, '2026-06-01');
    await tap('Show');
    // A failed question must not pass for "no territory", which would fetch the list of all.
    expect(asked('Pagination')).toEqual([]);
    await go('Try again');
    expect(asked('Pagination')).toMatchObject([{ TerritoryId: '8521' }]);
  });

  test('somebody without a territory sees those of all, and is not asked about again', async () => {
    // Here the answer did come and is empty, so it counts as known: Show asks for the list without
    // asking for the territory a second time.
    sandbox.next({ path: 'GetUserWiseRegion', do: 'answer', answer: [] });
    await openScreen('rafiq', 'MarketShareEntryMainIndex');
    for (const label of ['From Date', 'To Date']) await pickDay(label, '2026-06-01');
    await tap('Show');
    expect([asked('GetUserWiseRegion').length, asked('Pagination').length]).toEqual([1, 1]);
    // The key has to be absent, not merely empty.
    expect(asked('Pagination')[0]).not.toHaveProperty('TerritoryId');
  });

  test('a change sends every row, and is on show in the list', async () => {
    sandbox.play('enter market share', 'rafiq', '2026-05', [40, 2.5]);
    await openScreen('rafiq', 'MarketShareEntryMainIndex');
    // Opening the screen asks for no list; that waits for the days and for Show.
    expect(asked('Pagination')).toEqual([]);
    // The last day of May is enough for the entry of May to be listed.
    await pickDay('From Date', '2026-05-31');
    await pickDay('To Date', '2026-06-15');
    await go('Show', /^May 2026/, 'Edit');
    expect(valueOf('Quantity of Quistral Cement in May 2026')).toBe('40');
    // An emptied field is sent as 0 when editing, whereas a new entry leaves such a company out.
    // The untouched 2.5 goes along, as a change carries both rows.
    await retype('Quantity of Quistral Cement in May 2026', '');
    await go('Edit');
    expect(bodies('EditMarketShare')).toMatchObject([
      [
        { companyId: 8581, quantity: 0, actionby: 2108 },
        { companyId: 8582, quantity: 2.5 },
      ],
    ]);
    await go('Back');
    // With 40 turned into 0, the list shows the 2.5 that is left, so it doesn't stay at its
    // earlier state.
    await see('Quantity: 2.5');
    expect(asked('GetUserWiseRegion')[0]).toMatchObject({ userId: '2108' });
  });
});

describe('a programme bill', () => {
  // Food counts per mason: 10 × (150 + 20 + 30) = 2000. The hall, decoration and sound system add
  // 5000 + 1500 + 500, which makes 9000.
  const COSTS = {
    'Number of Mason': '10',
    'Per Unit Food Cost': '150',
    'Mineral Water': '20',
    'Soft Drink': '30',
    'Hall Rent': '5000',
    Decoration: '1500',
    'Sound System': '500',
  };

  test('adds up as it is typed', async () => {
    await openScreen('rafiq', 'MasonProgramCreate');
    await see('Program Create');
    await pick('Program Type', 'Mason Program');
    for (const [label, text] of Object.entries(COSTS)) await type(label, text);
    const totals = () => ['Total Food Cost', 'Grand Total', 'Amount in word'].map(valueOf);
    expect(totals()).toEqual(['2000', '9000', 'nine thousand (Tk Only)']);

    // Each row has the text typed as Hall Rent, what the field keeps of it, and the grand total.
    // The other costs make 4000, so "12.5" gives 4012.5. A lone "." or "1,2" stays in the field
    // but adds nothing, while "1,200" loses its comma and counts as 1200.
    for (const [typed, kept, total] of [
      ['12.', '12.', '4012'],
      ['12.5', '12.5', '4012.5'],
      ['0.03', '0.03', '4000.03'], // which binary fractions miss by a speck
      ['.', '.', '4000'],
      ['-5', '', '4000'],
      ['150 ', '150 ', '4150'],
      ['1,2', '1,2', '4000'],
      ['1,200', '1200', '5200'],
      ['', '', '4000'],
    ] as const) {
      await retype('Hall Rent', typed);
      expect([valueOf('Hall Rent'), valueOf('Grand Total')]).toEqual([kept, total]);
    }
  });

  test('leaves out what was never entered', async () => {
    await openScreen('rafiq', 'MasonProgramCreate');
    await pick('Program Type', 'IHB Program');
    await pickDay('Program Date', '2026-06-14');
    await pick('Channel', 'Dealer Sales');
    await type('Number of Participant', '3');
    await type('Per Unit Food Cost', '12.5');
    await type('Program Venue', 'Ghat');
    await go('Save');
    await see('Created successfully');
    // The food costs 3 × 12.5 = 37.5. Totals travel as text and the unit cost as a number, and
    // costs that were never typed have no key in the row.
    expect(bodies('MassonBillEntry')).toEqual([
      {
        objHeader: expect.objectContaining({ programTypeId: 2, totalCost: '37.5' }),
        objRow: [
          {
            autoId: 0,
            siteProgramId: 0,
            perUnitFoodCost: 12.5,
            totalFoodCost: '37.5',
            othersCost: 0,
            totalCost: '37.5',
          },
        ],
      },
    ]);
    // Compared as whole strings, so the order of the parameters counts as well.
    expect(queries('GetUserWiseRegion')).toEqual([
      `businessUnitId=52&userId=${RAFIQ}&typeName=Territory&distributionChannelId=46&regionId=8501&areaId=8511&territoryId=8521`,
    ]);
  });
});

test('the delivery report asks for a month, and drops the answer for a tab that was left', async () => {
  sandbox.play('deliver goods', 8561);
  await openScreen('rafiq', 'CustomerReportMainIndex');
  await see('Hoque Traders');
  expect(queries('GetChallanStatus')).toEqual([
    `intUnitid=52&intRATid=0&intEnrollid=${RAFIQ}&intCustomerid=0&isReceived=false&fromDate=2026-05-16&toDate=2026-06-15`,
  ]);
  // Holds the answer for Delivery, the first tab pressed. By the time it is released Pending is on
  // show, and the late answer must not replace that tab's rows.
  sandbox.next({ path: 'GetChallanStatus', do: 'stall', held: true });
  for (const tab of ['Delivery', 'Pending'])
    await act(async () => fireEvent.press(screen.getByRole('tab', { name: tab })));
  sandbox.release();
  await allAnswered();
  await tap(/Hoque Traders/);
  expect(screen.getByLabelText('DC Create: done')).toBeTruthy();
  expect(screen.getAllByLabelText(/not yet/)).toHaveLength(6);
});

// Each row has the type, the cells of customer B and the cells of the total. B has paid 200 ahead,
// yet the total outstanding stays 1500.00 and doesn't sink to 1300.00.
test.each([
  [1, ['0', '-200.00', '0'], ['1500.00', '1500.00', '']],
  [2, ['0', '-200.00'], ['1500.00', '1500.00']],
])('credit of type %i: who has paid ahead lowers no total', async (value, ahead, total) => {
  const answer = [
    { strCustomerName: 'A', monCreditLimit: 1500, monOutstanding: 1500, DaysDuration: 0 },
    { strCustomerName: 'B', monOutstanding: -200 },
  ];
  sandbox.next({ path: 'GetCustomerStatement', do: 'answer', answer });
  const distributionChannel = { value: 46, label: 'Dealer Sales' };
  await openScreen('rafiq', 'CustomerCreditLimitDetails', {
    distributionChannel,
    type: { value, label: 'Limit' },
  });
  // The cells come as one flat list. With the name, type 1 has 4 cells to a row, so the last 8 are
  // those of B and of the total.
  const cells = screen.getAllByRole('cell').map(({ props }) => (props.children ?? '') as unknown);
  const width = ahead.length + 1;
  expect(cells.slice(-2 * width)).toEqual(['B', ...ahead, 'Total', ...total]);
});

describe('a lead', () => {
  async function fillIn() {
    await type('Company Name', 'Hilsa & Sons');
    await pick('Industry', 'Information Technology (IT)');
    await type('No. Of Employee', '-3');
    // A negative number is refused as a whole and leaves the field empty.
    expect(valueOf('No. Of Employee')).toBe('');
    await type('No. Of Employee', '25');
    await type('No. Branch', '1');
    await type('Address', 'Chandpur');
    await pick('Tentative Budget', '50,000 - 2,00,000');
    await type(/^Describe/, 'Stock');
    await type('Name', 'Tuhin');
    await type('Mobile No.', '01511');
    await type(/^Which software/, 'None');
  }

  test('goes to the CRM without a token, and an unanswered one stays in the form', async () => {
    await openScreen('rahim', 'MakeCustomerIR');
    await fillIn();
    // Save is pressed three times on one filling-in: no answer, then a refusal with its own text,
    // then success. The third works only if the form has kept its entries.
    sandbox.next({ path: 'CRMLeadAccountSave', do: 'dead' });
    await go('Save');
    await see(NOT_CONFIRMED);
    sandbox.next({ path: 'CRMLeadAccountSave', do: 'fail', text: 'Hilsa & Sons is a customer' });
    await go('Save');
    await see('Hilsa & Sons is a customer');
    await go('Save');
    expect(onView()).toBe(BELOW);
    // The two failed attempts were received as well, so the third request is the one that went
    // through.
    const [, , sent] = sandbox.received('CRMLeadAccountSave');
    expect(sent!.headers).not.toHaveProperty('authorization');
    expect(sent!.body).toMatchObject({
      noOfEmp: 25,
      industryId: 0,
      industryName: 'Information Technology (IT)',
      tentativeBudget: '50,000 - 2,00,000',
      email: '',
      currentIssues: '',
      isRejected: true,
      isNewLead: true,
      createdAt: '2026-06-15',
    });
  });

  test('is listed by its state', async () => {
    // The inner call runs first and refers the lead; what it returns is the lead that the outer
    // call settles.
    sandbox.play(
      'settle lead',
      sandbox.play('refer lead', 'rahim', { company: 'Won' }),
      'Rewarded',
    );
    sandbox.play('refer lead', 'rahim', { company: 'Waiting' });
    await openScreen('rahim', 'InternalReferenceLanding');
    await tap('Reward');
    expect([isShown('Won'), isShown('Rewarded'), isShown('Waiting')]).toEqual([true, true, false]);
    sandbox.next({ path: 'CRMLeadLanding', do: 'fail' });
    await tap('Processing');
    await see('This list could not be loaded.');
    // After a failed load nobody knows whether there are leads, so the first one isn't offered.
    expect(isShown('+ Create IR')).toBe(false);
    await tap('Dismissed');
    // Dismissed is empty, but there are leads under other states. An empty tab alone doesn't bring
    // the offer.
    expect([isShown(/^Nothing found/), isShown('+ Create IR')]).toEqual([true, false]);
  });

  test('is offered to be the first only where there is none', async () => {
    await openScreen('rahim', 'InternalReferenceLanding');
    await tap('+ Create IR');
    expect(onView()).toBe('MakeCustomerIR');
  });
});

test('an approved user is gone from the list, which begins anew', async () => {
  for (let n = 1; n <= 31; n++) sandbox.play('register builder', `Builder ${n}`);
  await openScreen('farida', 'IhApprovalLanding');
  // Nothing scrolls in a test, so the end of the list is reported by hand to get page 2.
  await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
  await allAnswered();
  expect(asked('GetIHBUser').at(-1)).toMatchObject({ pageNumber: '2' });
  await tap(/^Builder 31 /);
  await go('Approve', 'CONFIRM');
  await see('Approved successfully');
  expect(bodies('UpdateIHBUserApproval')).toEqual([
    [expect.objectContaining({ intBusinessUnitId: 4, isApproveIhb: true, updatedBy: FARIDA })],
  ]);
  // Asking for page 1 again matters because the approved user leaves a gap: later entries move up
  // by one, and going on from page 2 would skip one.
  expect(isShown(/^Builder 31 /)).toBe(false);
  expect(asked('GetIHBUser').at(-1)).toMatchObject({ pageNumber: '1', businessUnitId: '4' });
});

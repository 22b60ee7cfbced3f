/*
 * Runs the plant's screens in the rendered app against a sandbox server, and checks both what is
 * shown and what is sent. A test first plays the stored entries it needs with `sandbox.play`, then
 * brings up a screen with `open` and works it by its labels. A late, failing or refused answer is
 * lined up with `sandbox.next` before the step that asks for it. `bodies` gives all that one test
 * has sent to a path, refused sends included, so comparing the whole list also proves that the
 * earlier presses sent nothing. Time comes from a mocked clock, since much of what is allowed here
 * depends on the day and the minute.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  choose,
  leaveField,
  onView,
  openApp,
  retype,
  see,
  setDay,
  type,
} from '@testing/app';
import { chosenIn, go, isShown, pick, tap, valueOf } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import type { To } from '@/patterns/screens';
import { clock } from '@/platform/clock';
import * as dateDialog from '@/platform/dateDialog';
import { chooseUnit } from '@/session/workingUnit';

const NPT = 'CreateNPTEntry';
/**
 * Serves both to read what was sent and to line up a refused or cut answer to a save.
 */
const ENTRY = 'OeeProductionWasteEntry';

// At 13:00 a draft of the morning shift can still be changed, which ends after 15:00. Tests about
// another hour set the day again.
beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

/**
 * Returns only when all questions are answered. A failure lined up before this call therefore
 * meets the screen's own first loads, one lined up after it meets the steps that follow.
 */
async function open(...at: To) {
  const before = () => chooseUnit({ value: 52, label: 'Quistral Cement', sbuId: 352 });
  await openApp({ as: 'jamal', at: at as To, before });
  await allAnswered();
}

/**
 * Moves the time under a screen that is already open, for the tests that pass midnight.
 * `jest.mocked` changes only the type, so `clock.now` has to be a mock before this is called.
 */
const itIs = (time: string) => jest.mocked(clock.now).mockReturnValue(new Date(time));

/**
 * Must go from the top down: another floor empties the machine below it.
 */
async function chooseMachine() {
  await pick('Plant Name', 'Quistral Mill');
  await pick('Shop Floor/Section', 'Grinding Section');
  await pick('Work Center/Machine', 'Ball Mill 1');
}

test.each([
  ['CreateProduction', 'Production Date'],
  ['CreateEditNFT', 'Loss Time Date'],
] as const)('%s knows no day after today', async (screenName, label) => {
  // The spy still calls the real dialog, so the screen works as usual while its props are
  // recorded.
  const dates = jest.spyOn(dateDialog, 'DateDialogBox');
  await open(screenName);
  // A dialog is rendered many times, and only the last props hold the settled limit. If none had
  // this label, the result is undefined and the expectation fails.
  const latest = dates.mock.calls.filter(([props]) => props.label === label).at(-1)?.[0].max;
  expect(latest).toBe('2026-06-15');
});

describe('lost time', () => {
  // Needs the row form to be open, which `Add Time` does. A refused row leaves it open, an
  // accepted one closes it.
  async function addRow(category: string, minutes: string) {
    await pick('Category', category);
    await retype('Loss Time (Minute)', minutes);
    await go('Add');
  }

  test('a new entry needs a machine before rows, and takes each category once', async () => {
    await open('CreateEditNFT');
    await go('Add Time');
    await see('Please fill up the required fields');
    await chooseMachine();
    await pick('Sub-Machine', 'Main Drive');
    await act(async () => fireEvent(screen.getByLabelText('Loss Time Date'), 'pick', '2026-06-14'));
    await pick('Shift Category', /^Night/);
    await pick('Shift Name', 'Duronto');
    // The head is complete by now, so the missing rows alone stop this save.
    await go('Save');
    await see('NPT can not be emtpy!');

    await go('Add Time');
    // A negative number is not kept for later correction: the message comes at once and the field
    // is emptied.
    await type('Loss Time (Minute)', '-5');
    await see('Loss Time cannot be a negative value');
    expect(valueOf('Loss Time (Minute)')).toBe('');
    await addRow('Mechanical', '');
    await see('Please fill in all required fields.');
    await addRow('Mechanical', '1,5');
    await see('"1,5" is not a number');
    // Zero is a valid loss, unlike an empty field. This row is accepted and later goes out with 0
    // minutes.
    await addRow('Mechanical', '0');
    await go('Add Time');
    // A duplicate is judged by category and sub-category together. Mechanical without a
    // sub-category is already there with id 0, so it is refused; once Belt is picked, the same 15
    // minutes are accepted under 9062.
    await addRow('Mechanical', '15');
    await see('Sub Category Already Added');
    await pick('Sub-Category', 'Belt');
    await go('Add');

    await go('Save');
    expect(onView()).toBe(BELOW);
    // One body in all, so the save without rows sent nothing. The picked day goes out as midnight
    // of that same date, and new heads and rows carry the id 0.
    expect(bodies(NPT)).toEqual([
      {
        header: expect.objectContaining({
          intNptid: 0,
          intSubMachineId: 9021,
          dteLossTimeDate: '2026-06-14T00:00:00.000Z',
          intShiftId: 3,
        }),
        row: [
          expect.objectContaining({ intRowId: 0, intSubCategoryId: 0, intLossTimeInMinutes: 0 }),
          expect.objectContaining({ intSubCategoryId: 9062, intLossTimeInMinutes: 15 }),
        ],
      },
    ]);
  });

  test('another floor empties all below it, and takes the rows of its categories along', async () => {
    await open('CreateEditNFT');
    await chooseMachine();
    await pick('Sub-Machine', 'Main Drive');
    await act(async () => fireEvent(screen.getByLabelText('Loss Time Date'), 'pick', '2026-06-14'));
    await go('Add Time');
    await addRow('Mechanical', '15');
    // Picking the floor that is already chosen must change nothing. Only the different floor below
    // empties the machine and sub-machine and drops the row, whose category belonged to the old
    // floor.
    await pick('Shop Floor/Section', 'Grinding Section');
    expect([chosenIn('Sub-Machine'), isShown(/^Mechanical/)]).toEqual(['Main Drive', true]);
    await pick('Shop Floor/Section', 'Packing & Dispatch');
    expect([chosenIn('Work Center/Machine'), chosenIn('Sub-Machine')]).toEqual(['', '']);
    expect(isShown(/^Mechanical/)).toBe(false);
    await see('The items of the earlier choice were removed.');
  });

  test('an edited entry keeps its head and its ids, and loses the rows that were removed', async () => {
    const id = sandbox.play('lose time', 'jamal', {
      rows: [
        [9051, 30],
        [9052, 15],
      ],
    });
    await open('NFTDetails', { intNptid: id });
    await see('Total 45 minute');
    await go('Edit');
    // Removes the row of 30 minutes: the total goes from 30 + 15 = 45 to 15, and the new row of 20
    // makes it 35.
    await tap(/^Remove Mechanical/);
    await go('Add Time');
    await addRow('Waiting for Material', '20');
    await go('Update');
    await see('Updated Successfully');
    await see('Total 35 minute');
    // `toMatchObject` ignores further properties but not the length of an array, so two rows prove
    // that the removed one is not sent. The date goes back without the `Z` that a newly picked one
    // has.
    expect(bodies(NPT)[0]).toMatchObject({
      header: { intNptid: id, dteLossTimeDate: '2026-06-15T00:00:00' },
      row: [{ intNptid: id }, { intNptid: id, intRowId: 0 }],
    });
  });
});

describe('production', () => {
  // The route says `isDraft: true` even where the stored entry is final. That is how a screen
  // opened from an outdated list looks, so the screen has to go by the loaded entry.
  const reopened = (id: number) =>
    ['CreateProduction', { intOeeProdWasteHeaderId: id, isDraft: true }] as const;

  // Fills in what a save needs, with a shift of 480 minutes; the targets and loading minutes
  // expected below are worked out from that. The 12.5 shows that fractions are taken.
  async function fillIn(item: string) {
    await chooseMachine();
    await pick('Item Name', item);
    await pick('Shift Incharge', 'Farida Noor');
    await pick('Operator', 'Jamal Hossain');
    await pick('Shift Category', /^Morning/);
    await type('Shift Time', '480');
    await pick('Shift Name', 'Durjoy');
    for (const label of ['Actual Output (Qty)', 'Good Production (Qty)', 'Actual RPM'])
      await type(label, '12.5');
  }

  test('is saved only for a configured item, and never with half a number', async () => {
    await open('CreateProduction');
    // The trial item has a capacity of 0 per hour, which makes the target 0 and stops even a
    // draft.
    await fillIn('White Cement (trial)');
    await see(/^Capacity per Hr-0 ,Shift Target Qty- 0.0,/);
    await go('Draft');
    await see('You have to configure the item first.');
    await type('Planned Down Time', '-5');
    await see('Planned Down Time cannot be a negative value');

    await pick('Item Name', 'Portland Cement');
    // A lone minus sign is what a half-typed negative number looks like. It must stop the draft
    // instead of going out as nothing or zero.
    await retype('Actual RPM', '-');
    await go('Draft');
    expect(bodies(ENTRY)).toEqual([]);
    await retype('Actual RPM', '15');
    await go('Draft');
    // The target is 120 per hour for 480 / 60 = 8 hours, so 960. The refused -5 has left no trace:
    // the planned down time goes out as 0.
    expect(bodies(ENTRY)).toMatchObject([
      {
        oeeHeader: {
          intOeeProdWasteHeaderId: 0,
          dteProductionDate: '2026-06-15',
          intBomId: 9041,
          numShiftTargetQuantity: 960,
          numPlannedDowntimeMin: 0,
          isDraft: true,
          strDownTimeReason: '',
        },
        oeeRows: [],
      },
    ]);
  });

  test('does not call a capacity missing that could not be loaded', async () => {
    // Both failures are used up before the second `Save` goes through. The first one must blame
    // the loading, not tell the user to configure the item.
    sandbox.next({ path: 'GetNptCapacity', do: 'fail', times: 2 });
    await open('CreateProduction');
    await fillIn('Portland Cement');
    await go('Save');
    await see(/^The capacity of this machine could not be loaded. Try again/);
    await go('Save');
    expect(bodies(ENTRY)).toMatchObject([{ oeeHeader: { numCapacityPerHr: 120 } }]);
  });

  test('drops a late capacity of the item chosen before', async () => {
    await open('CreateProduction');
    // Holds back the answer for the item chosen first until `release`, so that it arrives after
    // the answer for the second item.
    sandbox.next({ path: 'GetNptCapacity', query: { itemId: '9032' }, do: 'stall', held: true });
    await chooseMachine();
    await choose('Item Name', /^Portland Composite/);
    await choose('Item Name', 'Portland Cement');
    await see(/120.0 Ton/);
    sandbox.release();
    // Without this wait the last check could pass before the late answer has come in at all.
    await allAnswered();
    await see(/120.0 Ton/);
  });

  test('waits for the lost time of its own day, and keeps no draft of an earlier one', async () => {
    sandbox.play('lose time', 'jamal', { day: '2026-06-14', rows: [[9051, 30]] });
    const query = { nptShiftDate: '2026-06-14' };
    // Only questions about the 14th get no answer, so the screen still opens normally on the 15th.
    sandbox.next({ path: 'GetNPTLossTime', query, do: 'dead', times: 2 });
    await open('CreateProduction');
    await see(/There is no NPT/);
    await act(async () =>
      fireEvent(screen.getByLabelText('Production Date'), 'pick', '2026-06-14'),
    );
    await fillIn('Portland Cement');
    // A load that failed must not read as a day without lost time.
    expect(isShown(/There is no NPT/)).toBe(false);
    await go('Draft');
    await see(/^A draft of an earlier day/);
    await go('Save');
    await see(/^The NPT of this production could not be loaded/);
    expect(bodies(ENTRY)).toEqual([]);
    await go('Save');
    // The second `Save` gets the answer: 480 minutes less the 30 lost leave 450 for loading. A
    // final entry may be of an earlier day, a draft may not.
    expect(bodies(ENTRY)).toMatchObject([
      { oeeHeader: { numNptLossTimeInMinutes: 30, numLoadingMinute: 450, isDraft: false } },
    ]);
  });

  test('can be saved however the server says that no time was lost', async () => {
    sandbox.play('lose time', 'jamal', { rows: [[9051, 30]] });
    await open('CreateProduction');
    await fillIn('Portland Cement');
    // The morning has 30 lost minutes that are already loaded. The evening has none, so each
    // answer below has to be understood by itself.
    await pick('Shift Category', /^Evening/);
    // An error that the server answers with counts as no time lost, unlike the dead connection in
    // the test above, which stops the save.
    const ways = [{ do: 'refuse', text: 'No NPT found' }, { do: 'fail' }] as const;
    const empty = [[], 0, null].map((answer) => ({ do: 'answer', answer }) as const);
    for (const way of [...ways, ...empty]) {
      sandbox.next({ path: 'GetNPTLossTime', ...way });
      // The save is refused each time so that the form stays open for the next round. Its body is
      // recorded nevertheless.
      sandbox.next({ path: ENTRY, do: 'refuse' });
      await go('Save');
    }
    // Those of the morning are known, and a refusal does not take them back.
    await pick('Shift Category', /^Morning/);
    sandbox.next({ path: 'GetNPTLossTime', do: 'refuse' });
    await go('Save');
    const lost = (body: unknown) =>
      (body as { oeeHeader: Record<string, number> }).oeeHeader.numNptLossTimeInMinutes;
    // Five zeros for the five ways of the evening, then the 30 that were known for the morning.
    expect(bodies(ENTRY).map(lost)).toEqual([0, 0, 0, 0, 0, 30]);
  });

  test('counts the lost time that a colleague has entered while the form was filled in', async () => {
    await open('CreateProduction');
    await fillIn('Portland Cement');
    await see(/There is no NPT/);
    sandbox.play('lose time', 'farida', { rows: [[9051, 100]] });
    // The form still says that there is no lost time. `Save` must ask once more, or it would send
    // 0 and 480 instead of 100 and 480 - 100 = 380.
    await go('Save');
    expect(bodies(ENTRY)).toMatchObject([
      { oeeHeader: { numNptLossTimeInMinutes: 100, numLoadingMinute: 380 } },
    ]);
  });

  test('its checks speak up as fields are entered', async () => {
    await open('CreateProduction');
    expect(asked('QuillmoranAllDDL')).toHaveLength(1); // for both lists of employees
    await pick('Operator', 'Jamal Hossain');
    // One person cannot hold both posts. The field entered last is emptied, and the operator
    // stays.
    await pick('Shift Incharge', 'Jamal Hossain');
    await see('Can not select due to selected as Operator');
    expect(chosenIn('Shift Incharge')).toBe('');
    // 1440 is a whole day, 24 x 60 minutes, and still kept. One minute more and zero are both
    // emptied once the field is left.
    for (const [typed, kept] of [
      ['1440', '1440'],
      ['1441', ''],
      ['0', ''],
    ] as const) {
      await retype('Shift Time', typed);
      act(leaveField);
      expect(valueOf('Shift Time')).toBe(kept);
    }

    await go('Add');
    await pick('Wastage Category', 'Torn Bags');
    await type('Wastage Qty', '3');
    // The refused -1 leaves the 3 standing, so `Add & New` adds the row with 3, as the last line
    // of this test shows.
    await retype('Wastage Qty', '-1');
    await see('Wastage Qty cannot be a negative value');
    await go('Add & New');
    await pick('Wastage Category', 'Torn Bags');
    await type('Wastage Qty', '0');
    // The category is there already, so the row is refused, and the typed 0 stays in the field.
    // `Back` then leaves the first row as it was.
    await go('Add');
    await see('Item Already Added');
    expect(valueOf('Wastage Qty')).toBe('0');
    await go('Back');
    await see('Qty: 3');
  });

  test('a draft goes back whole, with the rows that are left', async () => {
    const id = sandbox.play('enter production', 'jamal', {
      isDraft: true,
      waste: [
        [9071, 12.5],
        [9072, 3],
      ],
    });
    await open(...reopened(id));
    // The item of a stored draft is fixed; only its figures and rows can change.
    expect(screen.getByRole('combobox', { name: 'Item Name' })).toBeDisabled();
    await tap('Remove Torn Bags');
    await go('Update Draft');
    await see('Updated successfully!');
    const [{ oeeHeader, oeeRows }] = bodies(ENTRY) as [{ oeeHeader: object; oeeRows: object[] }];
    // The head carries the stored id, so the draft is replaced and not entered twice. The list of
    // rows is the complete new one: 9071 was removed and is simply not in it.
    expect(oeeHeader).toMatchObject({ intOeeProdWasteHeaderId: id, StrBomname: 'OPC, 5% gypsum' });
    expect(oeeRows).toMatchObject([{ intWasteCategoryId: 9072, intOeeProdWasteHeaderId: id }]);
  });

  test.each([
    ['Update Draft', 'Something Went Wrong!'],
    ['Save', NOT_CONFIRMED], // final: it cannot be saved twice
  ])('a draft whose answer to "%s" is lost says "%s"', async (button, said) => {
    await open(...reopened(sandbox.play('enter production', 'jamal', { isDraft: true })));
    // The answer is lost after the press, so the app cannot know whether the entry was stored. For
    // a final save it must say just that, not that it went wrong.
    sandbox.next({ path: ENTRY, do: 'cut' });
    await go(button);
    await see(said);
  });

  test('is kept as a draft only if that can be taken up again', async () => {
    setDay('2026-06-15T15:20:00', 'nothing yet');
    // Gives the form an entry to learn the end of the morning shift from, as `useShiftEnd` reads
    // it from stored entries. At 15:20 the hour after that shift is over.
    sandbox.play('enter production', 'jamal');
    await open('CreateProduction');
    await fillIn('Portland Cement');
    await go('Draft');
    await see(/up to an hour after its shift. Save the entry instead.$/);
    expect(bodies(ENTRY)).toEqual([]);
    // This test stores no entry of the evening, so the end of that shift stays unknown and does
    // not forbid a draft.
    await pick('Shift Category', /^Evening/);
    await go('Draft');
    expect(bodies(ENTRY)).toMatchObject([{ oeeHeader: { isDraft: true, numActualRpm: 12.5 } }]);
  });

  test('a draft that is still open at midnight can then only be saved for good', async () => {
    setDay('2026-06-15T23:53:00', 'nothing yet');
    const id = sandbox.play('enter production', 'jamal', { isDraft: true, shift: 9083 });
    await open(...reopened(id));
    // The screen was opened while the draft could still be changed. The day must therefore be
    // judged when the button is pressed, not when the screen opens.
    itIs('2026-06-16T00:00:11');
    await go('Update Draft');
    await see(/^A draft of an earlier day/);
    await go('Save');
    expect(bodies(ENTRY)).toMatchObject([{ oeeHeader: { isDraft: false } }]);
  });

  // The limit is inclusive: at 15:00 the draft can still be changed, a minute later it cannot.
  test.each([
    ['2026-06-15T15:00:00', true],
    ['2026-06-15T15:01:00', false],
  ])('at %s, a draft of the morning can be saved and deleted: %p', async (now, isOpen) => {
    setDay(now, 'nothing yet');
    await open(...reopened(sandbox.play('enter production', 'jamal', { isDraft: true })));
    // Waits for something from the loaded entry. Before that, the missing buttons would prove
    // nothing.
    await see('Reason: Worn nozzle');
    expect([isShown('Update Draft'), screen.queryByLabelText('Delete') !== null]).toEqual([
      isOpen,
      isOpen,
    ]);
  });

  test.each([
    ['a draft whose day is over', true, /^A draft can be changed only on its own day/],
    ['an entry that a colleague has finished', false, /^This production has been saved for good/],
  ])('%s says so, and takes no corrections', async (_, isDraft, words) => {
    const waste: [number, number][] = [[9071, 3]];
    // The finished entry is of today, so only its being final can lock it; the draft is of
    // yesterday, so only its day can.
    const day = isDraft ? '2026-06-14' : '2026-06-15';
    const id = sandbox.play('enter production', 'jamal', { day, isDraft, waste });
    await open(...reopened(id));
    await see(words);
    // `getAllBy` queries throw when they find nothing, so the loop below cannot pass on an empty
    // list.
    const fields = [...screen.getAllByRole('combobox'), ...screen.getAllByLabelText(/Qty|RPM/)];
    fields.forEach((field) => expect(field).toBeDisabled());
    expect(['Add', 'Save'].map(isShown)).toEqual([false, false]);
    expect(screen.queryByLabelText('Remove Torn Bags')).toBeNull();
  });

  test('a draft that does not load can neither be saved nor deleted', async () => {
    // Has to come before `open`, because the entry is asked for as the screen comes up.
    sandbox.next({ path: 'GetOeeProductWastById', do: 'fail' });
    await open(...reopened(sandbox.play('enter production', 'jamal', { isDraft: true })));
    expect([isShown('Save'), screen.queryByLabelText('Delete')]).toEqual([false, null]);
  });
});

describe('machine checks', () => {
  test('a sheet is saved whole, once something is marked', async () => {
    const shopFloorOrSection = { value: 9001, label: 'Grinding Section' };
    await open('SaveHealthCheckStatus', { AssetHealthCheckId: 9101, shopFloorOrSection });
    await pick('Section', 'Utility');
    await go('Save');
    await see('Fill up any Machine status');
    // Marks the second machine only and comments on the third, to show below that one mark is
    // enough and that unmarked rows go along.
    fireEvent.press(screen.getAllByLabelText('Damage')[1]!);
    await retype(screen.getAllByLabelText('Comments')[2]!, 'কম');
    sandbox.next({ path: 'CreateAssetHealth', do: 'refuse' });
    await go('Save');
    await see('Something Went Wrong!');
    await go('Save');
    expect(onView()).toBe(BELOW);
    // The first send was refused, so this is the second. All three rows are in it, the untouched
    // one with an empty status.
    expect(bodies('CreateAssetHealth')[1]).toMatchObject([
      { assetHealthCheckRowId: 9111, workStatus: '', shopfloorId: 9001 },
      { workStatus: 'Damage', dteCheckedDatetime: '2026-06-15T13:00:00', healthCheckedId: 0 },
      { workStatus: '', remarks: 'কম', strSectionName: 'Utility' },
    ]);
  });

  test("a check that is changed over midnight does not become the next day's", async () => {
    sandbox.play('check machine', 'jamal', 9101);
    const check = { AssetHealthCheckId: 9101, healthCheckTransactionIdDetails: 1 };
    await open('SaveHealthCheckStatus', check);
    fireEvent.press(screen.getAllByLabelText('Damage')[0]!);
    // The check was made on the 15th and is open when the day changes. `Update` has to compare the
    // days itself and send nothing.
    itIs('2026-06-16T00:00:11');
    await go('Update');
    await see(/^This check is of 15 Jun, 2026/);
    expect(bodies('EditAssetHealth')).toEqual([]);
  });

  test("yesterday's check is only read", async () => {
    sandbox.play('check machine', 'jamal', 9101);
    setDay('2026-06-16T00:01:00', 'nothing yet');
    const check = { assetHealthCheckId: 9101, dteCheckedDate: '2026-06-15T13:00:00' };
    await open('MachineHealthDetails', check);
    expect(screen.queryByLabelText('Edit')).toBeNull();
    // The question is cut down to the day of the check, the 15th, though it is the 16th now.
    expect(asked('GetHealthCheckedTransactionById')).toMatchObject([{ CheckDate: '2026-06-15' }]);
  });

  test('another choice empties the sheets; a search begins with the third letter', async () => {
    await open('CreateAssetHealthCheck');
    await pick('Plant', 'Quistral Mill');
    await pick('Shop Floor/Section', 'Grinding Section');
    await pick('Work Center/Machine', 'Ball Mill 1', 'ba');
    // The two letters "ba" are too few, so the list is asked for with an empty search.
    expect(asked('GetAllRIDI').at(-1)).toMatchObject({ AutoId: '9001', search: '' });
    await go('Show check sheets');
    await see('Main Drive');
    await pick('Work Center/Machine', 'Roller Press');
    expect(isShown('Main Drive')).toBe(false);
    // Another machine hides the old sheets but loads no new ones until they are asked for again.
    expect(asked('GetTodayHealthCheck')).toHaveLength(1);
  });
});

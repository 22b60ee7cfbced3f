/*
 * Walks through giving as a user would, from the form over the picker and the preview to the
 * request that leaves the app. The tests run as Rahim against a sandbox in place of the server;
 * `bodies` and `asked` read back what reached it. `sandbox.next` settles how the coming send is
 * answered, so it has to be called before the swipe. `peers` looks into the shared store, where a
 * choice could outlive its form.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import {
  allAnswered,
  BELOW,
  onView,
  openApp,
  paste,
  retype,
  see,
  setDay,
  type,
} from '@testing/app';
import { tapOnly } from '@testing/app';
import { go, isShown, queries, search, tap } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { lookUnder } from '@/patterns/acting/words';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';

const SEND = 'CreateCultureTransaction';
const CONTACTS = 'QuillmoranAllLanding';
const WARNING = 'You can give min 5 or max 20 points.';
/**
 * Just the two fields the form cannot do without; `asPeer` copes with the others missing.
 */
const nadia = { EmployeeId: 1102, EmployeeName: 'Nadia Karim' };

/**
 * Read from the store and not from the screen, so leftovers show up even where no chip is drawn.
 */
const peers = () => rootStore.empListArray.map((one) => one.EmployeeName);
/**
 * The swipe also answers to an accessibility action, which spares the tests from playing the
 * gesture.
 */
const confirm = () =>
  act(async () => fireEvent(screen.getByLabelText('Send the recognition'), 'accessibilityAction'));

async function pick(...names: string[]) {
  // One after the other on purpose: the order of picking is the order of the gifts sent.
  for (const name of names) {
    await search(name);
    await tap(name);
  }
}

/**
 * Without `empDetails` the form opens for several peers. It waits for a purpose and for all
 * answers, so that no test types into a form still loading.
 */
async function openFor(empDetails?: typeof nadia) {
  await openApp({ as: 'rahim', at: ['CreateAppreciate', { empDetails }] });
  await see('Good Job');
  await allAnswered();
}

// The clock is fixed because results depend on it: the card shows 30 Jun, 2026, and the summary is
// asked for month 6 of 2026.
beforeEach(() => setDay('2026-06-30T19:00:00', 'nothing yet'));

test('peers left over from another gift get nothing, be it for one colleague or for several', async () => {
  await openFor();
  await tap('Select your peers');
  await search('Rahim');
  expect(isShown('Rahim Uddin')).toBe(false); // nobody recognises himself
  await pick('Imran Kabir');
  await tap('Next');
  // First case: the form is left with Imran still chosen and opened anew, and has to start empty.
  await act(async () => NavigationService.goBack());
  await act(async () => NavigationService.navigate('CreateAppreciate', {}));
  expect([onView(), peers()]).toEqual(['CreateAppreciate', []]);

  await tap('Select your peers');
  await pick('Imran Kabir');
  await tap('Next');
  // Second case: the form for Nadia is opened while Imran is still chosen. The request below must
  // name her alone.
  await act(async () => NavigationService.navigate('CreateAppreciate', { empDetails: nadia }));
  await type('Give Points', '7.5');
  // With the colleague given, there is neither a way to the picker nor a button to remove her.
  expect([isShown('Select your peers'), screen.queryByLabelText(/^Remove/)]).toEqual([false, null]);
  await tap('Preview');
  await see('30 Jun, 2026');
  await confirm();
  await see('Appreciation sent successfully');

  const stamp = expect.stringMatching(/Z$/);
  // Compared in full, so there must be exactly one request with one gift in it, and no message
  // field, as none was typed. The fraction in 7.5 has to arrive unrounded.
  expect(bodies(SEND)).toEqual([
    [
      {
        transactionId: 0,
        fromEmployeeId: 1101,
        fromEmployeeName: 'Rahim Uddin',
        toEmployeeId: 1102,
        toEmployeeName: 'Nadia Karim',
        transactionDateTime: stamp,
        transactionTypeId: 1,
        transactionType: 'Rewards Points',
        acknowledgmentTypeId: 1,
        acknowledgmentType: 'Thank You',
        transactionPoints: 7.5,
        createdAt: stamp,
        createdBy: 1101,
      },
    ],
  ]);
  // After success the user is two screens back, below the form, and the choice is cleared.
  expect([onView(), peers()]).toEqual([BELOW, []]);
});

test('points outside 5 to 20 lead nowhere, and a message ends at 250 characters', async () => {
  await openFor(nadia);
  // No entry, one just below and one above the limits, and a word. `points` is part of the
  // comparison so that a failure names its case.
  for (const points of ['', '4.9', '21', 'ten']) {
    await retype('Give Points', points);
    await tap('Preview');
    expect([points, isShown(WARNING), isShown(/NaN/), onView()]).toEqual([
      points,
      true,
      false,
      'CreateAppreciate',
    ]);
  }
  // The paste fills the message to the limit exactly, so "b" would be the 251st character and must
  // not get in.
  await paste('Message', 'a'.repeat(250));
  await type('Message', 'b');
  await see(/limit 250\/250$/);
  await retype('Give Points', '20');
  expect(isShown(WARNING)).toBe(false);
  await tap('Preview');
  await see('a'.repeat(250));
});

test('a failed gift keeps its peers; swiped anew, it goes out once, in the order of picking', async () => {
  await openFor();
  await tap('Select your peers');
  // Nothing is chosen yet, so the picker has no button to go on with.
  expect(isShown('Next')).toBe(false);
  await pick('Shirin Alam', 'Babul Mia', 'Nadia Karim', 'Farida Noor', 'Imran Kabir');
  await go('Next', '2 more peers');
  // Looked up inside the dialog, because Babul is among the first three and his chip carries the
  // same label.
  fireEvent.press(
    within(screen.getByLabelText('Selected Peers')).getByLabelText('Remove Babul Mia'),
  );
  await go('Back to recognition', 'Teamwork');
  await type('Give Points', '5.1');
  await see('4 Peers * 5.1 Points = 20.4 Points');
  await tap('Preview');

  sandbox.next({ path: SEND, do: 'fail' });
  await confirm();
  await see('Try again.');
  // The four peers outlast the failure, so the user can swipe again without picking anew.
  expect([isShown('SWIPE STARTED'), peers().length]).toEqual([true, 4]);

  sandbox.next({ path: SEND, do: 'stall', held: true });
  // Tried over and over, since the swipe may not take the action right after a failure. The second
  // request is held back, so its send stays busy for the next step.
  await waitFor(() => {
    fireEvent(screen.getByLabelText('Send the recognition'), 'accessibilityAction');
    expect(bodies(SEND)).toHaveLength(2); // as soon as the thumb is back
  });
  // Falls into the send that is still held and must not add a third request.
  await confirm();
  sandbox.release();
  await see('Appreciation sent successfully');
  // In the order of picking, with Babul, the second, left out.
  const gift = [1107, 1102, 1104, 1103].map((toEmployeeId) => ({
    toEmployeeId,
    acknowledgmentTypeId: 9,
  }));
  // The first is the failed try and the second the one that went through: the same gift, and no
  // third.
  expect(bodies(SEND)).toMatchObject([gift, gift]);
});

test('the preview cannot be left while its gift is on the way, but can after a failure', async () => {
  await openFor(nadia);
  await type('Give Points', '10');
  await tap('Preview');
  sandbox.next({ path: SEND, do: 'fail' });
  await confirm();
  await see('Try again.');
  // The failure has ended the send, so this Back must work without delay.
  await tap('Back');
  expect(onView()).toBe('CreateAppreciate');

  await tap('Preview');
  sandbox.next({ path: SEND, do: 'stall', held: true });
  await confirm();
  await waitFor(() => expect(bodies(SEND)).toHaveLength(2));
  // Both ways out are tried, the page's own Back and the hardware key, and neither may leave the
  // preview.
  await tapOnly('Back');
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(onView()).toBe('SendAppreciatePreview');
  await see('Still sending. Please wait.');

  sandbox.release();
  await see('Appreciation sent successfully');
  expect([onView(), peers(), bodies(SEND).length]).toEqual([BELOW, [], 2]);
});

test('without an answer one is sent to where the gift would stand, and its form does not call it lost', async () => {
  await openFor();
  await tap('Select your peers');
  await pick('Nadia Karim');
  await tap('Next');
  await type('Give Points', '10');
  await tap('Preview');
  sandbox.next({ path: SEND, do: 'cut' });
  await confirm();
  await see(lookUnder('Appreciation'));
  await allAnswered();
  // The gift of 10 was booked although its answer got lost: the balance reread after the failure
  // is 90.
  expect([isShown('100'), isShown('90')]).toEqual([false, true]);
  await tap('Back');
  // The first Back returns to the form; this one would leave it, and it has to ask, as nobody
  // knows whether the gift was saved.
  await tap('Back');
  await see('This may have been saved. Leave all the same?');
  await tap('CANCEL');
  await tap('Preview');
  // A refusal is a clear answer: nothing was saved this time, so the question on leaving becomes
  // the plain one again.
  sandbox.next({ path: SEND, do: 'refuse', text: 'You have only 5 points left this month' });
  await confirm();
  await see('You have only 5 points left this month');
  await tap('Back');
  await tap('Back');
  await see(/^Leave without saving/);
});

test("the picker's arrow leaves the choice as it was, and has nothing to ask", async () => {
  await openFor();
  await tap('Select your peers');
  await pick('Imran Kabir', 'Nadia Karim');
  await go('Next', 'Select your peers');
  // Changes the choice on the picker without confirming it. Back then has to drop the change, not
  // the two peers taken over before.
  await pick('Imran Kabir', 'Farida Noor');
  await tap('Back');
  expect([onView(), peers()]).toEqual(['CreateAppreciate', ['Imran Kabir', 'Nadia Karim']]);
});

test('the single screen searches by its own rule, and never offers the user', async () => {
  await openApp({ as: 'rahim', at: ['SendAppreciate'] });
  // The points are valid, so the missing peer is all that keeps the button disabled.
  await type('Give Points', '5');
  expect(screen.getByLabelText('Preview')).toBeDisabled();
  await tap('Select your peers');
  expect(isShown('Preview')).toBe(false);

  async function find(text: string) {
    await paste('Search text', text);
    await allAnswered();
  }
  await find('Na');
  // The ampersand has to reach the server as part of the text and not start a parameter of its
  // own, as the list of requests below confirms.
  await find('a&EmpId=1');
  expect(isShown('Nadia Karim')).toBe(true); // nobody is found, so the own unit stays
  // The user himself matches this text, and still must not be offered.
  await find('Rahim U');
  expect(isShown('Rahim Uddin')).toBe(false);
  await find('Farida Noor');
  await tap('Farida Noor');
  await tap('Close');
  // Unit and text of the requests in order: 4 is the own unit, 0 stands for all. The last comes
  // from Close, which clears the text and so loads the own unit again.
  expect(asked(CONTACTS).map((one) => `${one.BusinessUnitId} ${one.SearchText}`)).toEqual([
    '4 ',
    '4 Na',
    '0 a&EmpId=1',
    '0 Rahim U',
    '0 Farida Noor',
    '4 ',
  ]);

  await tap('Preview');
  await confirm();
  await see('Appreciation sent successfully');
  expect(bodies(SEND)).toMatchObject([[{ toEmployeeId: 1104 }]]);
  expect(queries('GetPointSummary')[0]).toBe(
    'employeeId=1101&businessUnitId=4&monthId=6&yearId=2026',
  );
});

/*
 * Runs the recognition history screens inside the whole app against a sandbox server, with only
 * the capture and the share sheet mocked. Each test starts from the same three appreciations.
 * Answers can be held back and released, which lets a test look at a screen between question and
 * answer. The recorded questions then show what was asked, and in which order.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, openApp, see, setDay, tapOnly } from '@testing/app';
import { go, isShown, queries, tap } from '@testing/quickly';
import { asked, sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { captureView } from '@/platform/capture';
import { sharePicture } from '@/platform/share';

// Jest hoists these calls above the imports, so the screens receive the mocks as well.
jest.mock('@/platform/capture', () => ({ captureView: jest.fn(async () => 'file:///card.jpg') }));
jest.mock('@/platform/share', () => ({ sharePicture: jest.fn() }));

const HISTORY = 'GetCultureAppreciationHistory';
const SUMMARY = 'GetPointSummary';

const chosenTabs = () => screen.getAllByRole('tab', { selected: true });
/**
 * Shortens each question to grouping and purpose: "1/3" is one by one for purpose 3, "2/0" is by
 * colleague for every purpose.
 */
const questions = () =>
  asked(HISTORY).map((one) => `${one.appreciateOrEmployee}/${one.acknowledgmentTypeId}`);

async function open(...at: To) {
  await openApp({ as: 'rahim', at });
  await screen.findByLabelText('Back');
  await allAnswered();
}

/** Presses, and keeps the answer to what that asks until `release`. */
async function tapAndHold(name: string, path: string) {
  // Waiting for the count to grow by one makes sure the question is out before the test looks at
  // the screen or releases the answer.
  const before = asked(path).length;
  sandbox.next({ path, do: 'stall', held: true });
  await tapOnly(name);
  await waitFor(() => expect(asked(path)).toHaveLength(before + 1));
}

async function release() {
  sandbox.release();
  await allAnswered();
}

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations given to the mocks above.
  jest.clearAllMocks();
  setDay('2026-11-10T14:05:00', 'nothing yet');
  // Rahim receives 15 and 5 points, of which only the 15 come with a message, and gives 20 to
  // Babul.
  sandbox.play('appreciate', 'nadia', ['rahim'], { purpose: 3, points: 15, message: 'Well led' });
  sandbox.play('appreciate', 'imran', ['rahim'], { purpose: 9, points: 5 });
  sandbox.play('appreciate', 'rahim', ['babul'], { purpose: 2, points: 20 });
});

test('a chip lights up with its rows, outlasts a card, and is forgotten with its tab', async () => {
  await open('MyAcknowledgeIndex');
  // The title shows 15 + 5 = 20, and one of the two rows has a message chip.
  expect([isShown('20'), screen.getAllByText('Message').length]).toEqual([true, 1]);
  expect(queries(HISTORY)).toEqual([
    'employeeId=1101&businessUnitId=4&typeId=2&appreciateOrEmployee=1&acknowledgmentTypeId=0&filterBy=LastSent&search=',
  ]);

  await tapAndHold('Dedication', HISTORY);
  // The first selected tab is the one in the band, the second is the chip.
  expect(chosenTabs()[1]).toHaveTextContent('All');
  await release();
  // Nobody gave Dedication, so the rows go, and no notice of an empty list takes their place.
  expect([isShown('Nadia Karim'), isShown('No data found')]).toEqual([false, false]);

  await go('Leadership', 'Nadia Karim', 'Back');
  expect(chosenTabs()[1]).toHaveTextContent('Leadership');
  await go('POINTS HISTORY');
  expect(['2026 Calendar', 'November'].map(isShown)).toEqual([true, true]);
  await go('APPRECIATE', 'All');
  // In order: the opening, Dedication, Leadership, the tab mounted afresh, and the second press on
  // All. Coming back from the card asked nothing.
  expect(questions()).toEqual(['1/0', '1/6', '1/3', '1/0', '1/0']);
  expect(asked(SUMMARY)).toHaveLength(1);
});

// A received card shows the giver twice, as the colleague in the head and as the signature. A sent
// card shows Rahim only as the signature. The ids run from giver to receiver.
test.each([
  ['MyAcknowledgeIndex', 'Nadia Karim', 15, 'Nadia Karim', 2, '1102&toEmployeeId=1101'],
  ['PeerAppreciate', 'Babul Mia', 20, 'Rahim Uddin', 1, '1101&toEmployeeId=1106'],
] as const)(
  'from %s, cards are signed by the giver',
  async (list, peer, points, giver, times, ids) => {
    await open(list);
    await tap(peer);
    expect(screen.getAllByText(giver)).toHaveLength(times);
    await go('Back', 'EMPLOYEE', peer);
    await see(`You have received total ${points} points with 1 time.`);
    expect([screen.getAllByText(giver).length, isShown(/Powered by/)]).toEqual([times, false]);
    expect(queries('SummaryDetails')).toEqual([`summaryTypeId=2&fromEmployeeId=${ids}`]);
  },
);

test('sent rows belong to their tab, and a return shows the first tab anew', async () => {
  await open('PeerAppreciate');
  await see('2:05 PM | 10 Nov, 2026');
  await tapAndHold('EMPLOYEE', HISTORY);
  expect(isShown('Babul Mia')).toBe(false);
  // Leaves the employee tab while its answer is still held, so that the answer arrives late and
  // must not fill the new tab.
  await tapOnly('LEADERSHIP');
  await release();
  expect(isShown('Babul Mia')).toBe(false);

  await go('EMPLOYEE', 'Last sent 10 Nov, 2026', 'Back');
  expect(chosenTabs()[0]).toHaveTextContent('APPRECIATE');
  await go('Good Job', 'Back');
  // The last two are the returns from the two details screens, both asking for the first tab
  // although the first return came from EMPLOYEE.
  expect(questions()).toEqual(['1/0', '2/0', '1/3', '2/0', '1/0', '1/0']);
});

test('the figures are those of the month in the heading, which never leaves the year', async () => {
  await open('PointSummary');
  await tapAndHold('Previous month', SUMMARY);
  // October stands in the heading at once, and November's 80 is already gone.
  expect(['October 2026', '80', /Nov/].map(isShown)).toEqual([true, false, false]);
  await release();

  await tapAndHold('Next month', SUMMARY);
  // Pressed while October is still shown, so it asks for November again and not for December.
  await tapOnly('Next month');
  expect(['October 2026', 'Valid till 31 Oct, 2026'].map(isShown)).toEqual([true, true]);
  await release();
  expect(['November 2026', '80', 'Babul Mia'].map(isShown)).toEqual([true, true, true]);

  sandbox.next({ path: SUMMARY, do: 'fail' });
  await tap('Next month');
  expect(['December 2026', '80', /, 2026/].map(isShown)).toEqual([true, false, false]);
  expect(screen.queryByLabelText('Next month')).toBeNull();
  // The opening and four presses make four questions, because the doubled press on Next added
  // none.
  expect(asked(SUMMARY).map((one) => one.monthId)).toEqual(['11', '10', '11', '12']);
});

describe('sharing a card', () => {
  async function drawCard() {
    await open('AppreciateDetails', { item: { acknowledgmentType: 'Good Job' } });
    // The test renderer performs no layout, so the event that starts the capture is fired by hand.
    await act(async () => fireEvent(screen.getByTestId('card'), 'layout'));
  }

  test('waits for the one picture, and opens one sheet for a double press', async () => {
    let taken = (_address: string) => {};
    // The promise hands out its own resolver, so the test decides when the picture is ready.
    jest.mocked(captureView).mockReturnValueOnce(new Promise((resolve) => (taken = resolve)));
    await drawCard();
    await go('Share', 'Share');
    expect(sharePicture).not.toHaveBeenCalled();
    await act(async () => taken('file:///late.jpg'));
    expect(jest.mocked(sharePicture).mock.calls).toMatchObject([[{ address: 'file:///late.jpg' }]]);
    await tap('Share');
    // The third press shares the stored picture, so the capture has still run only once.
    expect(captureView).toHaveBeenCalledTimes(1);
  });

  // When the picture fails, only the second press reaches the sheet, which makes one call. When
  // the sheet fails, both presses reach it, which makes two.
  test.each([
    ['picture', captureView, 1],
    ['sheet', sharePicture, 2],
  ])('says so when the %s fails, and can be tried again', async (_, failing, sheets) => {
    // Rejects a single time, so the second press meets the working mock.
    jest.mocked(failing).mockRejectedValueOnce(new Error('no'));
    await drawCard();
    await tap('Share');
    await see('Try again.');
    await tap('Share');
    expect(sharePicture).toHaveBeenCalledTimes(sheets);
  });
});

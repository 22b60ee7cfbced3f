/*
 * Plays the loading screen against a sandbox server, from the scan to the completed load. Tests
 * prepare trucks and deliveries with `sandbox.play`, and queue a fault with `sandbox.next` just
 * before the step it should hit. They check what is on view and, where it matters, which queries
 * were sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, see, setDay } from '@testing/app';
import { scan } from '@testing/phone';
import { go, isShown, openScreen, pick, queries } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { askInFront } from '@/patterns/loading/inFront';
import { clock } from '@/platform/clock';

beforeEach(() => setDay('2026-06-15T13:00:00', 'nothing yet'));

/**
 * The same user in each test, whose id is the 3108 expected below as `actionBy`.
 */
const open = () => openScreen('rafiq', 'LoadingPointMainIndex');

/**
 * Waits for every answer, so a test that holds one back must call `scan` by itself.
 */
async function read(card: string) {
  await scan(card);
  await allAnswered();
}

/** Two customers, of whom each gets some of the same item. */
function aLoad(card = 'ট 11 & 42') {
  // The default card has a letter outside ASCII, spaces and an ampersand, which would split the
  // query if it were sent unencoded.
  const truck = sandbox.play('register truck', 'lanternway', { number: card });
  // The quantities are 1.5 and 2. Both customers get the same good, so the item table must merge
  // them into one row of 3.5.
  const [first, second] = [8561, 8562].map((customer, at) =>
    sandbox.play('deliver goods', customer, { items: [{ good: 8541, quantity: 1.5 + at / 2 }] }),
  ) as [number, number];
  sandbox.play('assign truck', truck, first, second);
  return { truck, card, codes: [`DC-${first}`, `DC-${second}`] };
}

/** The lines of both tables, which have three columns. */
function lines() {
  // Headings and totals count as cells too, and one without content becomes an empty text, which
  // keeps the count at three to a line.
  const cells = screen.getAllByRole('cell').map(({ props }) => String(props.children ?? ''));
  // Of six cells, those at 0 and 3 each start a line; the others give an empty list, which
  // `flatMap` drops.
  return cells.flatMap((_, at) => (at % 3 === 0 ? cells.slice(at, at + 3).join(' | ') : []));
}

test('a load is shown whole, and completed under its own card', async () => {
  const { card, codes } = aLoad();
  await open();
  await read(card);
  expect(lines()).toEqual([
    'Item Name | UOM | Quantity',
    'Portland Composite Cement, 50 kg | Bag | 3.50',
    'Total |  | 3.50',
    'Customer Name | DC No. | Quantity',
    `Hoque Traders | ${codes[0]} | 1.5`,
    `M/S Bismillah Iron & Cement Store | ${codes[1]} | 2`,
    'Total |  | 3.50',
  ]);
  // No TLM is chosen yet, so the form stops this before the question appears.
  await go('Completed');
  expect(isShown('Are you sure want to complete this?')).toBe(false);
  await pick('TLM', 'TLM -3');
  // Fails one attempt only. The second goes through, so the same query is expected twice.
  sandbox.next({ path: 'CompletePacker', do: 'fail' });
  await go('Completed', 'CONFIRM');
  await see('Try again!');
  await go('Completed', 'CONFIRM');
  await see('Load completed');
  expect(onView()).toBe(BELOW);
  const sent = `shipmentId=${card}&actionBy=3108&typeId=1&tlm=3`;
  expect(queries('CompletePacker')).toEqual([sent, sent]);
});

test('a load that may be completed is not completed once more, with what has come since', async () => {
  const { card, truck } = aLoad();
  await open();
  await read(card);
  await pick('TLM', 'TLM -3');
  sandbox.next({ path: 'CompletePacker', do: 'cut' });
  await go('Completed', 'CONFIRM');
  await see('Try again!');
  // Changes the load between the two attempts, so the reading before the second no longer matches
  // what is on show.
  const later = sandbox.play('deliver goods', 8561);
  sandbox.play('assign truck', truck, later);
  await go('Completed', 'CONFIRM');
  await see(/^This has changed meanwhile/);
  // The new delivery is visible, and the one query is that of the first attempt: the second
  // confirmation sent nothing.
  expect([isShown(`DC-${later}`), queries('CompletePacker').length]).toEqual([true, 1]);
});

test('a load that has been read stays on show when it cannot be read again', async () => {
  const { card, codes } = aLoad();
  await open();
  await read(card);
  await pick('TLM', 'TLM -3');
  // The second try comes at once.
  const waits = jest.spyOn(clock, 'later').mockImplementation((ms, run) => {
    // Only the wait of 5000 ms is cut to nothing; other delays keep their length, and the returned
    // function still cancels the timer.
    const timer = setTimeout(run, ms === 5000 ? 0 : ms);
    return () => clearTimeout(timer);
  });
  // Twice, because the reading is tried again: with a single failure the second try would succeed
  // and no warning would appear.
  sandbox.next({ path: 'GetDeliveryPrintInfo', do: 'dead', times: 2 });
  await act(async () => askInFront());
  await see('This may not be the latest.');
  waits.mockRestore();
  expect([codes[0]!, 'Completed'].map(isShown)).toEqual([true, true]);
});

test('the challan of a card that was closed never stands under the next one', async () => {
  const [early, late] = [aLoad('early'), aLoad('late')];
  // Already completed, which is why neither the choice nor the button may show for this card.
  sandbox.play('complete load', late.truck);
  await open();
  // Holds back the early card's answer until the late card has been scanned, so it arrives when it
  // is no longer wanted.
  sandbox.next({ path: 'GetDeliveryPrintInfo', do: 'stall', held: true });
  await scan(early.card);
  await act(async () => fireEvent.press(screen.getByText('Close')));
  await scan(late.card);
  sandbox.release();
  await allAnswered();
  expect([isShown(early.codes[0]!), isShown(late.codes[0]!)]).toEqual([false, true]);
  expect([isShown('TLM'), isShown('Completed')]).toEqual([false, false]);
  await go('Close');
  // The leading space makes this another card: it is sent as it was read, untrimmed, and finds
  // nothing.
  await read(' late');
  await see('No Data Found');
  expect(queries('GetDeliveryPrintInfo').at(-1)).toBe('strCardNumber= late');
});

test('a card that is read again can be completed only once its present load is on show', async () => {
  const { card, codes } = aLoad();
  await open();
  await read(card);
  await pick('TLM', 'TLM -3');
  await go('Close');
  sandbox.next({ path: 'GetDeliveryPrintInfo', do: 'stall', held: true });
  await scan(card);
  const complete = () => act(async () => fireEvent.press(screen.getByText('Completed')));
  const question = 'Are you sure want to complete this?';
  // The load from the first reading is on show while the second is held, yet pressing the button
  // must not raise the question.
  expect(isShown(codes[0]!)).toBe(true);
  await complete();
  expect(isShown(question)).toBe(false);
  sandbox.release();
  await allAnswered();
  // The same press now works without choosing a TLM again, since the form keeps it from one card
  // to the next.
  await complete();
  expect(isShown(question)).toBe(true);
});

/*
 * Runs through three vain sends of a foreign bid in the app and watches the list's two scroll
 * methods to tell whether the head or a line was brought into view.
 */
import { fireEvent } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { retype, see, setDay } from '@testing/app';
import { open } from '@testing/buying';
import { card, go, pick, pickDay, search } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';

test('a vain send shows the terms if one is missing, and else the line that is to blame', async () => {
  setDay('2026-02-10T12:00:00', 'nothing yet');
  // Three lines, so that index 1 is neither the top nor the end.
  const lines: [number, number][] = [5001, 5002, 5003].map((item) => [item, 10]);
  const rfq = { site: { org: 12 }, purpose: 'Bearings', lines };
  sandbox.play('raise quotation', 'imran', rfq);
  await open('QuotiationNegotiationMainIndex');
  await go('Bearings', /^O'Farrow/);
  const toTop = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  const toLine = jest.spyOn(FlatList.prototype, 'scrollToIndex');
  const roller = () => card('Roller Bearing 22212');
  const rate = (text: string) => retype(roller().getByLabelText('Rate (USD)'), text);

  // The rate is at fault already, yet the missing terms go first: no line is scrolled to.
  await rate('20,5');
  await go('Save');
  expect([toTop.mock.lastCall, toLine.mock.calls]).toMatchObject([[{ offset: 0 }], []]);

  await pick('Mode of Shipment', 'By Air');
  await pick('Incoterm', /^CFR/);
  await pickDay('EDT Date', '2026-03-01');
  await pickDay('ETA Date', '2026-03-20');
  await go('Save');
  // With the terms filled in, the same rate is now to blame.
  expect(toLine.mock.calls).toMatchObject([[{ index: 1 }]]);

  // A port without a rate is another fault in the same line, which has to be scrolled to a second
  // time.
  await rate('');
  fireEvent.press(roller().getByRole('combobox', { name: 'Port' }));
  await search('Singapore');
  await go('Singapore', 'Save');
  await see('Please add Rate for Singapore');
  expect(toLine.mock.calls).toMatchObject([[{ index: 1 }], [{ index: 1 }]]);
});

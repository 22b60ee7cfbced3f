/*
 * Plays one partner's trucks through assigning and loading, beside a delivery that another partner
 * has asked for.
 */
import { sandbox } from '@testing/sandbox';

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T13:00:00' }));

test('a truck takes all of its deliveries or none, until they are loaded', () => {
  const truck = sandbox.play('register truck', 'lanternway');
  const [free, own, taken] = [8561, 8562, 8563].map((customer) =>
    sandbox.play('deliver goods', customer),
  ) as [number, number, number];
  sandbox.play('request truck', 'lanternway', own);
  sandbox.play('request truck', 'ambertide', taken);
  expect(() => sandbox.play('assign truck', truck, free, taken)).toThrow('Another partner');
  // The refused assignment has left the free delivery off the truck as well, so there is nothing
  // to complete.
  expect(() => sandbox.play('complete load', truck)).toThrow('no load for this card');

  sandbox.play('assign truck', truck, free, own);
  const other = sandbox.play('register truck', 'lanternway');
  // Until loading is complete a delivery can change trucks; the first truck is left with the free
  // one.
  sandbox.play('assign truck', other, own);
  sandbox.play('complete load', truck);
  expect(() => sandbox.play('complete load', truck)).toThrow('complete already');
  expect(() => sandbox.play('assign truck', other, free)).toThrow('loaded already');
  sandbox.play('complete load', other);
});

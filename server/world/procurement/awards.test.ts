/*
 * Plays one RFQ from raising to approval and checks who may be ordered from, and at which figures.
 * Three suppliers bid, the statement gives places to two, and the first approver may tick one
 * bidder before the rest of the approvals follow. Without a tick the first place wins; a ticked
 * bidder wins even without a place, with the statement's quantities at its own rates.
 */
import { createStage } from '../../stage';
import { moves } from '../moves';
import { person } from '../people';
import { approvalOf, turnOf } from './approvals';
import { approveStatement, awardsOf } from './awards';
import { findQuotation } from './quotations';

const NOBODY = { event() {}, push() {}, mail() {} };

/** Ten and six are asked for, and the statement takes eight and five. 4005 has priced one line. */
test.each([
  ['nobody', undefined, '4004: 8 at 110, 5 at 60'],
  ['the second place', 4001, '4001: 8 at 100, 5 at 50'],
  ['a bidder without a place', 4005, '4005: 8 at 120'],
])('what can be ordered when the first approver ticks %s', (_, ticked, expected) => {
  const { world } = createStage(NOBODY, 'nothing yet', '2026-03-05T10:00:00');
  const id = moves['raise quotation'](world, 'imran', {
    lines: [
      [5001, 10],
      [5002, 6],
    ],
  });
  moves.bid(world, 'imran', id, { partner: 4001, rates: [100, 50] });
  moves.bid(world, 'imran', id, { partner: 4004, rates: [110, 60] });
  moves.bid(world, 'imran', id, { partner: 4005, rates: [120, 0] });
  moves['close bidding'](world, id);
  // The dearer 4004 gets the first place, so a win without a tick comes from the place and not
  // from the price.
  moves['make statement'](world, 'imran', id, { places: [4004, 4001], quantities: [8, 5] });

  const rfq = findQuotation(world, id)!;
  const tick = rfq.invited.find(({ partner }) => partner === ticked);
  const step = turnOf(approvalOf(world, id))?.id;
  if (tick) approveStatement(world, person(world, 'nadia'), id, step, tick.id);
  // One approval is not enough: there are no awards until every step is approved.
  expect(awardsOf(world, rfq)).toEqual([]);

  moves['approve document'](world, id);
  const awards = awardsOf(world, rfq).map(({ invitation, lines }) => {
    const takes = lines.map(({ quantity, rate }) => `${quantity} at ${rate}`);
    return `${invitation.partner}: ${takes.join(', ')}`;
  });
  expect(awards).toEqual([expected]);
});

/*
 * Fills the sample world with comparative statements at different stages. `stated` has an RFQ bid
 * on and then makes its statement, and the ordinary day plays this with supplier-wise and
 * item-wise sketches. All days count back from today, so a larger number is an earlier event.
 */
import { ago } from '../time';
import type { Id, World } from '../world';
import { biddenAbroad, biddenLocally } from './bidChapters';
import { procurementMoves } from './moves';
import { statementMoves, type StatementSketch } from './statementMoves';
import { AMBERTIDE, MEGHNA, O_FARROW, TINDERVALE } from './suppliers';

/** Bidding lasts three days; the purchaser makes the statement on the fourth. */
function stated(
  world: World,
  bidden: (world: World, days: number, purpose: string) => Id,
  days: number,
  purpose: string,
  sketch: StatementSketch,
) {
  // For 16 days, the RFQ is made 20 days ago and the statement 16 days ago.
  const rfq = bidden(world, days + 4, purpose);
  ago(world, { days }, () => statementMoves['make statement'](world, 'imran', rfq, sketch));
  return rfq;
}

function anOrdinaryDay(world: World) {
  const won = stated(world, biddenLocally, 16, 'Spares for the coal mill', {
    places: [AMBERTIDE, O_FARROW],
  });
  const lost = stated(world, biddenAbroad, 16, 'Bearings & cable for the old crane', {
    places: [O_FARROW, TINDERVALE],
  });
  // Approval is played at 15 days, one day after the statements, which must exist by then. The
  // later ones are not approved here.
  for (const rfq of [won, lost])
    ago(world, { days: 15 }, () => procurementMoves['approve document'](world, rfq));

  stated(world, biddenAbroad, 5, 'Bearings & cable for the ship unloader', {
    places: [TINDERVALE, O_FARROW],
    quantities: [180, 4000],
    notes: 'Tindervale ships sooner, and with the maker’s certificate.',
    costs: [
      [TINDERVALE, 651, 412_500],
      [TINDERVALE, 652, 18_250.5],
      [O_FARROW, 651, 420_000],
    ],
  });
  // Item-wise, with one entry for each line. A bare number such as 50 goes through the supplier's
  // first port, with no freight.
  stated(world, biddenAbroad, 4, 'Bearings & cable for the cooling tower', {
    split: [
      { [TINDERVALE]: { quantity: 150, port: 'Port Klang', freight: 340 }, [O_FARROW]: 50 },
      { [O_FARROW]: { quantity: 4000, freight: 900 } },
    ],
  });
  stated(world, biddenLocally, 3, 'Spares for the clinker cooler', {
    places: [AMBERTIDE, O_FARROW],
    quantities: [40, 10, 25],
  });
  stated(world, biddenLocally, 2, 'Spares for the bag filter (ব্যাগ ফিল্টার)', {
    split: [{ [MEGHNA]: 30, [AMBERTIDE]: 10 }, { [AMBERTIDE]: 12 }, { [O_FARROW]: 25 }],
    notes: 'Each item from who is cheapest. মেঘনা has only 30 bearings in stock.',
  });

  // These two get bids but no statement.
  biddenAbroad(world, 5, 'Bearings & cable for the stacker');
  biddenLocally(world, 4, 'Spares for the weigh feeder');
}

export const statementChapters = { 'an ordinary day': anOrdinaryDay };

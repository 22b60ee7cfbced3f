/*
 * Merges the move tables of the subjects, and one `tell` move written here, into the flat object
 * `moves`, where a move is found by its name alone. `joined` compares the names across the tables
 * first and then copies the functions over, keeping their parameter types. It runs while the
 * module loads, so a name used twice stops whatever imports `moves` at once and not only when the
 * move is played.
 */
import { attendanceMoves } from './attendance/moves';
import { deskMoves } from './desks/chapters';
import { expenseMoves } from './expenses/moves';
import { documentMoves } from './documents/chapters';
import { hrMoves } from './hr/moves';
import { mealMoves } from './meals/chapters';
import { meetingMoves } from './meetings/moves';
import { talkMoves } from './meetings/talk';
import { paperCardMoves } from './paperCards';
import { person } from './people';
import { plantMoves } from './plant/moves';
import { haulMoves } from './transport/haulMoves';
import { transportMoves } from './transport/moves';
import { bidMoves } from './procurement/bidMoves';
import { billMoves } from './procurement/billMoves';
import { deliveryMoves } from './procurement/deliveryMoves';
import { procurementMoves } from './procurement/moves';
import { orderMoves } from './procurement/orderMoves';
import { quotationMoves } from './procurement/quotationMoves';
import { receiptMoves } from './procurement/receiptMoves';
import { statementMoves } from './procurement/statementMoves';
import { recognitionMoves } from './recognition/chapters';
import { salesMoves } from './sales/moves';
import { shareMoves } from './shares/chapters';
import { taskMoves } from './tasks/chapters';
import { tell, type News } from './tell';
import { requestMoves } from './transport/requestMoves';
import type { World } from './world';

/**
 * `never[]` accepts functions whatever further parameters they want; with `unknown[]`, a move that
 * asks for a string would not fit.
 */
type Moves = Record<string, (world: World, ...args: never[]) => unknown>;
/**
 * Walks down the tuple: `[A, B]` becomes `A & B & unknown`, which is simply `A & B`.
 */
type All<Tables> = Tables extends [infer First, ...infer Rest] ? First & All<Rest> : unknown;

/** A spread would let one subject's `approve` silently replace another's. */
function joined<Tables extends Moves[]>(...tables: Tables) {
  const names = tables.flatMap(Object.keys);
  // `indexOf` gives the first place of a name, so a repeated one betrays itself: in `['a', 'b',
  // 'a']` the last stands at 2 but is found at 0.
  const twice = names.find((name, place) => names.indexOf(name) !== place);
  if (twice) throw new Error(`Two moves are called "${twice}"`);
  // The fresh `{}` keeps the subjects' own tables unchanged. The cast restores the types that
  // `Object.assign` loses with a spread list.
  return Object.assign({}, ...tables) as All<Tables>;
}

/** What somebody else does meanwhile, so that a test needs no second phone: `play('tell', …)`. */
export const moves = joined(
  // One line for each subject.
  { tell: (world: World, login: string, news: News) => tell(world, person(world, login), news).id },
  hrMoves,
  attendanceMoves,
  expenseMoves,
  procurementMoves,
  quotationMoves,
  bidMoves,
  statementMoves,
  plantMoves,
  transportMoves,
  orderMoves,
  receiptMoves,
  deliveryMoves,
  billMoves,
  paperCardMoves,
  meetingMoves,
  talkMoves,
  documentMoves,
  taskMoves,
  recognitionMoves,
  mealMoves,
  deskMoves,
  shareMoves,
  salesMoves,
  haulMoves,
  requestMoves,
);

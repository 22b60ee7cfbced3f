/*
 * Fills the plant's records by playing its moves as `jamal`, either for a few days or for seventy.
 */
import { ago } from '../time';
import type { World } from '../world';
import { plantMoves } from './moves';

const { 'lose time': lose, 'enter production': produce, 'check machine': check } = plantMoves;

export const plantChapters = {
  'an ordinary day'(world: World) {
    // Goes from the oldest day to the latest, with 910, 820 and 730 good pieces.
    for (const days of [3, 2, 1])
      ago(world, { days }, () => {
        check(world, 'jamal', 9101);
        check(world, 'jamal', 9102, ['Working', 'Working']);
        lose(world, 'jamal', {
          rows: [
            [9052, 25, 'লোডশেডিং', 9063],
            [9053, 15],
          ],
        });
        produce(world, 'jamal', { good: 640 + 90 * days });
      });
    lose(world, 'jamal');
    produce(world, 'jamal', { isDraft: true, product: 9032 });
  },
  'long lists'(world: World) {
    // Covers 4 to 73 days back, clear of the three days used above.
    for (let n = 0; n < 70; n++)
      ago(world, { days: 4 + n }, () => {
        check(world, 'jamal', 9101);
        lose(world, 'jamal');
        produce(world, 'jamal');
      });
  },
};

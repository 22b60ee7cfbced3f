import { asRecord, type Answer, type Id } from '@/network/answers';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';

const NO_ROWS: never[] = [];

/** One of the lists that an answer about the user holds. `isEmpty` only if that list did come. */
export function useBoard<Board extends object, Row extends object>(
  ask: (employeeId: Id) => Promise<Answer<Board>>,
  pick: (board: Board) => Row[] | undefined,
) {
  const userId = useUser().intEmployeeId;
  const { data, ...load } = useLoad(
    async () => {
      const board = asRecord<Board>(await ask(userId));
      return board && rowsOf<Row>(pick(board));
    },
    { again: [userId] },
  );
  return { ...load, rows: data ?? NO_ROWS, isEmpty: data?.length === 0 };
}

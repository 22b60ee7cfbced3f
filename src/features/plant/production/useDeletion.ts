import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { deleteOeeProductionId } from './operations';

/** Deletes an entry at the first press. */
export const useDeletion = (id: Id) =>
  useAction({
    decides: () => [{ intOeeProdWasteHeaderId: id }],
    call: () => deleteOeeProductionId(id),
    says: {
      done: 'Deleted successfully',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

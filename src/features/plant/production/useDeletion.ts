/*
 * Builds the delete action for one production entry, passing its id to deleteOeeProductionId and
 * supplying the messages for success and failure; an optional still goes through to useAction.
 */
import type { Id } from '@/network/answers';
import type { Still } from '@/patterns/acting/still';
import { useAction } from '@/patterns/acting/useAction';
import { deleteOeeProductionId } from './operations';

/** Deletes an entry at the first press. */
export const useDeletion = (id: Id, still?: Still<[]>) =>
  useAction({
    still,
    decides: () => [{ intOeeProdWasteHeaderId: id }],
    call: () => deleteOeeProductionId(id),
    says: {
      done: 'Deleted successfully',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

import { useUser } from '@/session/useUser';
import type { Still } from '../acting/still';
import { useAction, type ActionRules } from '../acting/useAction';
import { serverText, serverTextOr } from '../acting/words';
import { decisionsOf, questionOf, type Verdict } from './decisions';
import type { ApprovalKind } from './kind';
import { getWaiting, listedRowsOf, postDecisions } from './operations';

type Rules = Pick<ActionRules<[]>, 'after' | 'rereadAfterFailure' | 'back'> & {
  /** Where it is not the list that is on show. */
  still?: Still<[]>;
  /** The question says how many. */
  counts?: boolean;
  asks?: boolean;
};

/** Asks, sends one decision for each row, and tells how it went. */
export function useDecision<Row extends object>(
  kind: ApprovalKind<Row>,
  { counts, asks = true, still, ...then }: Rules,
) {
  const user = useUser();
  return useAction<[verdict: Verdict, rows: Row[]]>({
    ask(verdict, rows) {
      if (!asks || !kind.noun) return undefined;
      return { text: questionOf(kind.noun, verdict, counts ? rows.length : undefined) };
    },
    still: still ?? { shown: (_verdict, rows) => rows, read: () => getWaiting(kind, user) },
    decides: (_verdict, rows) => listedRowsOf(kind, rows),
    call: (verdict, rows) => postDecisions(kind, decisionsOf(kind, rows, verdict, user)),
    as: 'text',
    says: { done: serverText, otherwise: serverTextOr('Something went wrong. Please try again.') },
    ...then,
  });
}

import { useRef, useState } from 'react';
import type { Id } from '@/network/answers';
import { judge } from '@/network/judge';
import { NOT_ANSWERED } from '@/patterns/acting/still';
import { NotSent, useAction, type ActionRules } from '@/patterns/acting/useAction';
import { putOutOfReach } from '@/patterns/loading/outOfReach';
import { rowsOf } from '@/patterns/loading/useLoad';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { useBuyer } from '../../common/buyer';
import { getCSLandingData } from '../operations';

export const CREATED = 'Create successful';

const MADE_MEANWHILE =
  'This RFQ has a statement by now, so nothing was sent. Please look at the list.';

/**
 * Creates a statement. One that a colleague has made meanwhile would be replaced by it, together with its
 * approvals. One's own may be: the answer to it was lost, or it is sent again with its costs.
 */
export function useCreation<Rows>(rfqId: Id, create: (rows: Rows) => Promise<unknown>) {
  const { businessUnitId } = useBuyer();
  const hasOwn = useRef(false);

  async function refuseSecond() {
    const listed = rowsOf(await getCSLandingData(businessUnitId, 0, 0, 0, 'All'));
    if (!listed) throw new NotSent(NOT_ANSWERED);
    const row = listed.find((one) => one.requestForQuotationId === rfqId);
    if (!row?.comparativeStatementType) return;
    // The hub behind the form would offer to make one all the same.
    putOutOfReach([{ requestForQuotationId: rfqId }]);
    throw new NotSent(MADE_MEANWHILE);
  }

  return async (rows: Rows) => {
    if (!hasOwn.current) await refuseSecond();
    const answer = await create(rows);
    if (['done', 'none'].includes(judge(answer).is)) hasOwn.current = true;
    return answer;
  };
}

/** Sends an RFQ's statement. A success leads past the RFQ's hub, to the list of statements. */
export const useSaveStatement = <Input extends unknown[], Answer>(
  requestForQuotationId: Id,
  rules: Pick<ActionRules<Input, Answer>, 'call'> & Partial<ActionRules<Input, Answer>>,
) =>
  useAction({
    changes: () => [{ requestForQuotationId }],
    says: { done: CREATED },
    back: 2,
    ...rules,
  });

/** `besides` is what else there is to know before the yes. */
export const creationQuestion = (besides = '') => ({
  text: ['Are you sure to Create This CS?', besides].filter(Boolean).join('\n\n'),
  word: 'Create',
});

/**
 * The button of a local statement, and its question, which is put together at the press. The entries are checked
 * only after the yes.
 */
export function useConfirmedSave(
  checkAndSave: () => void,
  isSaving: boolean,
  besides: () => string,
) {
  const [question, setQuestion] = useState(creationQuestion);
  const [isAsking, setIsAsking] = useState(false);
  function ask() {
    setQuestion(creationQuestion(besides()));
    setIsAsking(!isSaving);
  }
  const button: [string, () => void] = ['Save Statement', ask];
  const dialog = (
    <CustomModalNew
      isModalShow={isAsking}
      setIsModalShow={setIsAsking}
      modalText={question.text}
      deleteText={question.word}
      onPressCallApi={checkAndSave}
    />
  );
  return { button, dialog };
}

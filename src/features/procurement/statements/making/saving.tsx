import { useState } from 'react';
import type { Id } from '@/network/answers';
import { useAction, type ActionRules } from '@/patterns/acting/useAction';
import { CustomModalNew } from '@/ui/CustomModalNew';

export const CREATED = 'Create successful';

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

/** The button of a local statement, and its question. The entries are checked only after the yes. */
export function useConfirmedSave(checkAndSave: () => void, isSaving: boolean) {
  const [isAsking, setIsAsking] = useState(false);
  const button: [string, () => void] = ['Save Statement', () => setIsAsking(!isSaving)];
  const dialog = (
    <CustomModalNew
      isModalShow={isAsking}
      setIsModalShow={setIsAsking}
      modalText="Are you sure to Create This CS?"
      deleteText="Create"
      onPressCallApi={checkAndSave}
    />
  );
  return { button, dialog };
}

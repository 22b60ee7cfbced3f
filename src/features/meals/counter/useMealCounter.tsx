import { useEffect, useRef, useState, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { isRecord } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { lookUnder } from '@/patterns/acting/words';
import { useUser } from '@/session/useUser';
import type { Cover } from '@/ui/ContainerNew';
import { amountOf } from '@/ui/format/fallbacks';
import { ScanPane } from '@/ui/ScanPane';
import { showToast } from '@/ui/toast';
import {
  checkMyTodayMeal,
  takeMyTodayMeal,
  type MealCheckReply,
  type MealTakeReply,
} from '../operations';
import { CloseButton, MealDialog, type MealForm, type MealResult } from './MealDialog';

export type MealCounter = {
  isScanning: boolean;
  /** Shows the scanner, or hides it again. */
  toggle: () => void;
  /** For the page's `cover`. */
  scanner: Cover | false;
  dialog: ReactNode;
};

/** From the code at the counter to the meal: scan, check, take. `onTaken` runs also where that is not sure. */
export function useMealCounter(onTaken?: () => void): MealCounter {
  const { intEmployeeId } = useUser();
  const [isScanning, setScanning] = useState(false);
  const [isAsking, setAsking] = useState(false);
  /** How many may be chosen from. It is 0 also while a single meal is taken without a question. */
  const [pending, setPending] = useState(0);
  const [result, setResult] = useState<MealResult>();
  const form = useForm<MealForm>({ defaultValues: { mealCount: '0' } });
  /** The code that is being dealt with. A check whose code has been let go of counts for nothing. */
  const held = useRef<{ code: string }>(undefined);
  // A screen that is gone could not tell of a meal that was taken.
  useEffect(() => () => void (held.current = undefined), []);

  function showDialog() {
    setScanning(false);
    setAsking(true);
  }

  function close() {
    held.current = undefined;
    setScanning(false);
    setAsking(false);
  }

  const take = useAction({
    call: async (quantity: number) => {
      const answer = await takeMyTodayMeal(intEmployeeId, quantity);
      held.current = undefined;
      setPending(0);
      const isLost = judge(answer).is === 'none';
      const message = isLost ? lookUnder('Consume Meal') : 'Something went wrong.';
      setResult(
        isRecord(answer) && !isLost ? (answer as MealTakeReply) : { message, isUnknown: true },
      );
      // Also where the dialog was closed meanwhile: what became of the meals has to be seen.
      showDialog();
      return answer;
    },
    as: () => ({ is: 'done' }), // what came of it stands in the dialog
    says: {},
    after: () => onTaken?.(),
  });

  async function read(code: string) {
    // The back key has hidden the question about this code, and it still stands.
    if (held.current?.code === code) return pending > 0 ? showDialog() : undefined;
    const mine = { code };
    held.current = mine;
    setPending(0);
    const answer = await checkMyTodayMeal(intEmployeeId, code);
    if (held.current !== mine) return;

    const { is, text } = judge(answer);
    if (is !== 'done') {
      close();
      return showToast(text ?? 'Try again.', 'error');
    }
    const left = Math.max(amountOf((answer as MealCheckReply).autoId), 0);
    form.setValue('mealCount', String(left));
    setResult(undefined);
    showDialog();
    if (left > 1) setPending(left);
    else take.run(left);
  }

  return {
    isScanning,
    toggle: () => setScanning(!isScanning),
    scanner: isScanning && {
      element: (
        <ScanPane vibrates onRead={(code) => void read(code)}>
          <CloseButton onPress={close} wide />
        </ScanPane>
      ),
      onClose: close,
    },
    dialog: (
      <MealDialog
        open={isAsking}
        onHide={() => setAsking(false)}
        onClose={close}
        form={form}
        pending={pending}
        take={take}
        result={result}
      />
    ),
  };
}

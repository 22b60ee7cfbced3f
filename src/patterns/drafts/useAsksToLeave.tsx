import { NavigationContext, useRoute } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useBackCloses } from '@/platform/backKey';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { showOverScreens } from '@/ui/layers/overScreens';
import { leaveQuestions, underWay, type LeaveQuestion } from '../screens';
import { useLatest } from '../useLatest';

export const QUESTION = 'Leave without saving? What you have added will be lost.';
export const WHILE_SENT = 'This is still being sent. Leave all the same?';

/**
 * Asks before the user leaves this screen with unsaved work, by a button of its own or by the phone's back
 * key. What the app closes by itself is not asked about. `useOwnDraft`, `useDraft` and `useNewFiles` see to
 * what they hold; a form with a table of its own says when that is filled. `after` is the leaving button's
 * `onLeave`, for work that only this button throws away.
 */
export function useAsksToLeave(losesWork: (after?: () => void) => boolean) {
  const navigation = use(NavigationContext);
  const { key } = useRoute();
  const losesNow = useLatest(losesWork);
  /** Closes the question, while there is one. */
  const withdraw = useRef<() => void>(undefined);

  const ask: LeaveQuestion = (leave, after) => {
    if (!losesNow.current(after)) return false;
    if (withdraw.current) return true; // a double press
    withdraw.current = () => {};
    const isSent = [...underWay].some(({ screen }) => screen === key);
    showOverScreens((close) => {
      const end = () => {
        withdraw.current = undefined;
        close();
      };
      withdraw.current = end;
      return (
        // So that it does not lie over a screen that a notification opens.
        <NavigationContext value={navigation}>
          <CustomModalNew
            isModalShow
            setIsModalShow={end}
            modalText={isSent ? WHILE_SENT : QUESTION}
            deleteText="Leave"
            onPressCallApi={leave}
          />
        </NavigationContext>
      );
    });
    return true;
  };

  const asking = useLatest(ask);
  useEffect(() => {
    const question = [key, (...way: Parameters<LeaveQuestion>) => asking.current(...way)] as const;
    leaveQuestions.add(question);
    return () => {
      leaveQuestions.delete(question);
      withdraw.current?.(); // a slow save may close the form below its question
    };
  }, [asking, key]);
  useBackCloses(() => ask(() => navigation?.goBack()));
}

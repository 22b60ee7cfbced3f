import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useRef, type ContextType } from 'react';
import { useBackCloses } from '@/platform/backKey';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { showOverScreens } from '@/ui/layers/overScreens';
import { isAskedFirst, leaveQuestions, type LeaveQuestion } from '../screens';
import { useLatest } from '../useLatest';
import { beingSent, inDoubt } from './unfinished';

const QUESTION = 'Leave without saving? What you have added will be lost.';
const WHILE_SENT = 'This is still being sent. Leave all the same?';
const IN_DOUBT = 'This may have been saved. Leave all the same?';

/**
 * Stands before the user's own ways out of this screen: its buttons and the phone's back key. What the app
 * closes by itself is not asked about.
 */
export function useLeaveQuestion(question: LeaveQuestion) {
  const navigation = use(NavigationContext);
  const screen = use(NavigationRouteContext)?.key;
  const asking = useLatest(question);
  useEffect(() => {
    const own = [screen, (...way: Parameters<LeaveQuestion>) => asking.current(...way)] as const;
    leaveQuestions.add(own);
    return () => void leaveQuestions.delete(own);
  }, [asking, screen]);
  useBackCloses(() => navigation?.canGoBack() && question(() => navigation.goBack()));
}

type DialogProps = {
  of: ContextType<typeof NavigationContext>;
  text: string;
  /** The button that leaves. */
  leaving?: string;
  onLeave: () => void;
  onClose: () => void;
};

/** Belongs to its screen, so that it does not lie over another that a notification opens. */
export const LeaveDialog = ({
  of: navigation,
  text,
  leaving = 'Leave',
  onLeave,
  onClose,
}: DialogProps) => (
  <NavigationContext value={navigation}>
    <CustomModalNew
      isModalShow
      setIsModalShow={onClose}
      modalText={text}
      deleteText={leaving}
      onPressCallApi={onLeave}
    />
  </NavigationContext>
);

/**
 * Asks before the user leaves this screen while it is being sent, which every `Page` does, or with unsaved
 * work. `useOwnDraft`, `useDraft`, `useNewFiles`, `useOneUpload`, `useAttachment` and a `Page` with a `form` see
 * to what they hold; for other work, the screen says when there is any. `after` is the leaving button's
 * `onLeave`, for work that only this button throws away.
 */
export function useAsksToLeave(losesWork: (after?: () => void) => boolean) {
  const navigation = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  const losesNow = useLatest(losesWork);
  const isBeingSent = () => [...beingSent].some(({ screen, asks }) => asks && screen === key);
  /** Closes the question, while there is one. */
  const withdraw = useRef<() => void>(undefined);
  useEffect(() => () => withdraw.current?.(), []); // a slow save may close the form below its question

  const ask: LeaveQuestion = (leave, after) => {
    const isSent = isBeingSent();
    if (!isSent && !losesNow.current(after)) return false;
    if (withdraw.current) return true; // a double press
    withdraw.current = () => {};
    showOverScreens((close) => {
      const end = () => {
        if (withdraw.current === end) withdraw.current = undefined;
        close();
      };
      withdraw.current = end;
      function confirm() {
        end();
        // It may have been refused meanwhile, and is then as unsaved as before.
        const isAskedAgain = isSent && !isBeingSent() && isAskedFirst(key, leave, after);
        if (!isAskedAgain) leave();
      }
      const text = isSent ? WHILE_SENT : inDoubt.has(key ?? '') ? IN_DOUBT : QUESTION;
      return <LeaveDialog of={navigation} text={text} onLeave={confirm} onClose={end} />;
    });
    return true;
  };
  useLeaveQuestion(ask);
}

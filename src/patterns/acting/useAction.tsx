import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { judge, type Outcome } from '@/network/judge';
import { whoIsIn } from '@/store/whoIsIn';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { beingSent, inDoubt } from '../leaving/unfinished';
import { showWhole } from '../lists/whole';
import { askInFront } from '../loading/inFront';
import { isOvertaken, putOutOfReach } from '../loading/outOfReach';
import { useLatest } from '../useLatest';
import { useStill, type Still } from './still';
import { lookUnder, toastFor, type Says } from './words';

/** Thrown inside a `call` by what it waits for, when nothing may go out without that. It is said. */
export class NotSent extends Error {}

type Question = { text: string; word?: string };

export type ActionRules<Input extends unknown[], Answer = unknown> = {
  call: (...input: Input) => Promise<Answer>;
  /** Asked first, in the confirmation dialog: the screen has to draw `dialog`. */
  ask?: Question | ((...input: Input) => Question | undefined);
  /** Why this must not be sent, if there is a reason: it is said, and nothing goes out. */
  refuse?: (...input: Input) => string | undefined;
  /**
   * Looks again, right before anything is sent. If this is no longer what is on show, or no answer comes,
   * nothing goes out: that is said, and the new state comes on show for the next press.
   */
  still?: Still<Input>;
  /**
   * How the answer is read: a kind that `judge` knows, or a rule of the screen's own. A `call` that has
   * judged its answers itself is taken at its word: `(outcome) => outcome`.
   */
  as?: Parameters<typeof judge>[1] | ((answer: Answer) => Outcome);
  says: Says;
  /**
   * Sent twice, it does no more than once: it sets or asks something. Without an answer anything else
   * may not simply be tried again, and that is said. A deletion leaves this out: its list tells.
   */
  isRepeatable?: boolean | ((...input: Input) => boolean);
  /** The tab of the list under which a new entry stands, if not under the first; its day in a list of days. */
  tab?: (...input: Input) => string | Date | undefined;
  /**
   * What this changes, removes or uses up: rows as their list held them, or their ids, `[{ expenseId }]`.
   * Once it is done, or may be, they are out of reach in every list until a fresh answer.
   */
  changes?: (...input: Input) => readonly unknown[];
  /**
   * As `changes`, for a decision or a deletion. Without an answer its screen closes too: it may be done,
   * and only a fresh list can tell.
   */
  decides?: (...input: Input) => readonly unknown[];
  /**
   * Waited for once it is done, before anything is said: what is still on show sends nothing meanwhile.
   * Without an answer it may be done all the same: that is said first, and then reloaded.
   */
  reload?: () => Promise<unknown>;
  /** Runs once the action is done, before the screen closes. */
  after?: (...input: Input) => void;
  /**
   * Reads again what this was about, after any failure: it may be done all the same, or some of several
   * rows. Until that has come they are out of reach, and a further press only reads once more.
   */
  rereadAfterFailure?: () => Promise<unknown>;
  /**
   * How many screens close once it is done: 2 for a form that was reached through the details. A
   * function is asked after a failure too.
   */
  back?: number | ((outcome: Outcome) => number);
  /** For one action over many rows: names what a press is about. Only the same name has to wait. */
  about?: (...input: Input) => string;
};

export type Action<Input extends unknown[] = []> = {
  /** Does nothing while the action runs. However quick the answer, a double press sends once. */
  run: (...input: Input) => void;
  busy: boolean;
  dialog: ReactNode;
};

/**
 * Ask first, send once, judge the answer, say it, go on. After anything but "done" the screen stays
 * as it is, with all that was typed, unless its `back` or `decides` says otherwise.
 */
export function useAction<Input extends unknown[] = [], Answer = unknown>(
  rules: ActionRules<Input, Answer>,
): Action<Input> {
  const now = useLatest(rules);
  const { close, closedBy, isInFront } = useOwnScreen();
  const { key: screen } = useRoute();
  const [running] = useState(() => new Set<string | undefined>());
  const [busy, setBusy] = useState(false);
  const [asking, setAsking] = useState(false);
  // Outlives `asking`, so that the dialog keeps its words while it fades.
  const [waiting, setWaiting] = useState<Question & { input: Input }>();
  // Without an answer an edit may be stored: what differs then is one's own work.
  const mayBeOwn = useRef(false);

  const changedBy = (input: Input) =>
    (now.current.decides ?? now.current.changes)?.(...input) ?? [];
  const isStill = useStill(now, changedBy, close);

  /** A form that is sent from its preview asks, too, when it is left. */
  function formScreens() {
    const { back } = now.current;
    return closedBy(typeof back === 'number' ? back : 1);
  }

  function refusalOf(input: Input) {
    const { refuse, rereadAfterFailure } = now.current;
    const refusal = refuse?.(...input);
    if (refusal || !rereadAfterFailure || !isOvertaken(changedBy(input))) return refusal;
    void rereadAfterFailure();
    return 'The latest list has not come yet. Please try again.';
  }

  async function send(input: Input) {
    const about = now.current.about?.(...input);
    if (running.has(about)) return;
    const refusal = refusalOf(input);
    if (refusal) return showToast(refusal, now.current.says.tone ?? 'error');
    running.add(about);
    setBusy(true);
    const { isRepeatable: repeats } = now.current;
    const isRepeatable = typeof repeats === 'function' ? repeats(...input) : repeats;
    const mayAdd = !isRepeatable && !now.current.decides;
    // Whoever leaves and does not find it yet would make a second one. A tick in a list keeps nobody.
    const sending = { screen, asks: mayAdd || Boolean(now.current.back) };
    beingSent.add(sending);
    formScreens().forEach((key) => inDoubt.delete(key));
    const sender = whoIsIn();
    const isGone = () => whoIsIn() !== sender;
    // After a quick answer, the second half of a double press would send again, or the opposite.
    raiseShields();
    let isClosing = false;
    try {
      const { call, as, says, reload, still } = now.current;
      if (still && !mayBeOwn.current && !(await isStill(still, input, isGone))) return;
      const answer = await call(...input);
      beingSent.delete(sending);
      // What the last user sent concerns nobody who has signed in, or out, since.
      if (isGone()) return;
      const outcome = typeof as === 'function' ? as(answer) : judge(answer, as);
      const isInDoubt = outcome.is === 'none';
      mayBeOwn.current = isInDoubt && isRepeatable === true && now.current.changes !== undefined;
      const { decides, rereadAfterFailure } = now.current;
      if (outcome.is === 'done' || isInDoubt || rereadAfterFailure) putOutOfReach(changedBy(input));
      // The list that somebody has gone back to meanwhile was asked before this was done.
      if ((outcome.is === 'done' || isInDoubt) && !isInFront()) askInFront();
      if (outcome.is === 'done') {
        if (reload) await reload();
        if (isGone()) return;
        now.current.after?.(...input);
      }
      const { back = 0 } = now.current;
      const isOver = outcome.is === 'done' || (isInDoubt && decides !== undefined);
      const closing = typeof back === 'function' ? back(outcome) : isOver ? back : 0;
      isClosing = closing > 0 && close(closing);
      const tab = now.current.tab?.(...input);
      if (isInDoubt && mayAdd) {
        formScreens().forEach((key) => inDoubt.add(key));
        showWhole(tab);
      }
      const named = typeof tab === 'string' && { none: lookUnder(tab) };
      const toast = toastFor(outcome, { ...named, ...says }, isRepeatable);
      if (toast) showToast(toast.text, toast.type);
      if (outcome.is === 'done' || isClosing) return;
      if (isInDoubt && reload) await reload();
      else await rereadAfterFailure?.();
    } catch (reason) {
      if (!(reason instanceof NotSent)) throw reason;
      if (!isGone()) showToast(reason.message, now.current.says.tone ?? 'error');
    } finally {
      beingSent.delete(sending);
      // A screen that slides out can still be pressed: it stays latched.
      if (!isClosing) running.delete(about);
      setBusy(running.size > 0);
    }
  }

  function run(...input: Input) {
    const { ask, about } = now.current;
    if (running.has(about?.(...input))) return;
    const question = typeof ask === 'function' ? ask(...input) : ask;
    if (!question) return void send(input);
    // The input is kept with the question: what is confirmed is what was asked about.
    setWaiting({ ...question, input });
    setAsking(true);
  }

  const dialog = waiting && (
    <CustomModalNew
      isModalShow={asking}
      setIsModalShow={setAsking}
      modalText={waiting.text}
      deleteText={waiting.word}
      onPressCallApi={() => void send(waiting.input)}
    />
  );
  return { run, busy, dialog };
}

/** By the time of a slow answer the user may have left, or a notification have opened something on top. */
function useOwnScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  /** This screen, and as many below it as belong to `count`. */
  function closedBy(count: number) {
    const keys = (navigation.getState()?.routes ?? []).map((route) => route.key);
    const end = keys.indexOf(key) + 1;
    return keys.slice(Math.max(0, end - Math.max(1, count)), end);
  }

  /** Closes this screen and those below it, never another. */
  function close(count: number) {
    const stack = isOpen.current ? navigation.getState() : undefined;
    if (!stack || stack.routes.findIndex((route) => route.key === key) < 1) return false;
    // An impatient further press would land on the screen below.
    raiseShields();
    navigation.dispatch({ ...StackActions.pop(count), source: key, target: stack.key });
    return true;
  }
  return { close, closedBy, isInFront: navigation.isFocused };
}

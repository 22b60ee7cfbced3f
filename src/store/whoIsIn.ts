import { reaction } from 'mobx';
import { rootStore } from './RootStore';

/**
 * Tells one signed-in person from the next, whatever becomes of their tokens; nothing while nobody
 * is signed in. Work that waits compares it before and after.
 */
export function whoIsIn() {
  const { token, strUrl, intUserId, intEmployeeId } = rootStore.user;
  return token ? `${strUrl} ${intUserId} ${intEmployeeId}` : undefined;
}

/** Counts sign-ins and sign-outs, so that even the same person, back again, is somebody new. */
let visit = 0;
reaction(whoIsIn, () => visit++);

/** Answers a function that tells whether nobody has signed in or out since. */
export function sameVisit() {
  const mine = visit;
  return () => visit === mine;
}

/**
 * Waits for `work` of whoever is in now. Once they have left it never ends: the next step of what they
 * began would go out in the next one's name, or show on the next one's screen. So nothing after it runs,
 * not even a `finally`, and a latch that outlives its screen opens by `reaction(whoIsIn, …)`.
 */
export async function whileIn<T>(work: Promise<T>): Promise<T> {
  const isStillIn = whoIsIn() ? sameVisit() : () => true; // a sign-in is nobody's yet
  const result = await work;
  return isStillIn() ? result : new Promise<never>(() => {});
}

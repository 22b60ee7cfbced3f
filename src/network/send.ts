import { rootStore } from '@/store/RootStore';
import { sameVisit, whileIn } from '@/store/whoIsIn';
import type { Call } from './buildRequest';
import { exchange } from './exchange';
import type { Reading } from './readReply';
import { isBeingRenewed, pauseRenewal, renew } from './renewal';
import { endSignIn } from './signInEnd';

const EXPIRED = 401;
const WITHDRAWN = 406;

/**
 * The one way of the signed-in user's calls; never throws. After a 401 the token is renewed and the
 * call goes out once more, which is safe also where it acts: the server did nothing. A 406 ends the
 * sign-in, but only on the word of the tenant, whose sign-in it is. Somebody who has
 * left gets no answer, unless `answersAnyway`.
 */
export function send(call: Call, answersAnyway = false): Promise<Reading> {
  const isStillIn = sameVisit();

  async function attempt(isRepeat: boolean): Promise<Reading> {
    const { user } = rootStore;
    const { reading, shownTo } = await exchange(call, user);
    if (reading.is !== 'failure' || !shownTo || !isStillIn()) return reading;
    const { body } = reading;
    if (body !== EXPIRED && body !== WITHDRAWN) return reading;

    // A refusal of a token that has been replaced meanwhile says nothing about the new one. The
    // server replaces it first: its refusal can overtake the answer to the renewal.
    if (body === WITHDRAWN && isBeingRenewed(user)) await renew();
    const isReplaced = () => rootStore.user.token !== user.token;
    if (!isReplaced()) {
      if (body === WITHDRAWN) {
        if (shownTo === 'tenant') endSignIn();
      } else if (isRepeat) pauseRenewal();
      else await renew();
    }
    return !isRepeat && isReplaced() && isStillIn() ? attempt(true) : reading;
  }

  return answersAnyway ? attempt(false) : whileIn(attempt(false));
}

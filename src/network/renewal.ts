import { clock } from '@/platform/clock';
import type { UserInfo } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import { saveNow } from '@/store/snapshot';
import { asRecord, asText, isNotAllowed } from './answers';
import { exchange } from './exchange';
import { answerOf } from './readReply';
import { endSignIn } from './signInEnd';

type TokenPair = { accessToken: string; refreshToken: string };

type Renewal = {
  tokens?: { token: string; refreshToken: string };
  /** The server refused the pair. An answer that failed to arrive is no refusal. */
  isDead: boolean;
};

const PAUSE = 60_000;

const running = new Map<string, Promise<Renewal>>();
let paused: { token: string | null; until: number } | undefined;

/** Spends the pair. Not an `operation`, since every operation stands on this. */
async function refreshTokenApi(user: UserInfo, pair: TokenPair) {
  const call = { method: 'post', path: '/Auth/GenerateRefreshToken', body: pair } as const;
  return answerOf((await exchange(call, user)).reading);
}

/**
 * Trades a user's token pair for a new one, and stores nothing. A refresh token works once, so all
 * who ask meanwhile share the one call.
 */
export async function askRenewal(user: UserInfo): Promise<Renewal> {
  const { token, refreshToken } = user;
  if (!token || !refreshToken) return { isDead: true };

  async function ask(accessToken: string, refreshToken: string): Promise<Renewal> {
    const answer = await refreshTokenApi(user, { accessToken, refreshToken });
    running.delete(refreshToken);
    const pair = asRecord<TokenPair>(answer);
    const token = asText(pair?.accessToken);
    if (!token) return { isDead: isNotAllowed(answer) };
    const tokens = { token, refreshToken: asText(pair?.refreshToken) ?? refreshToken };
    return { tokens, isDead: false };
  }

  const renewal = running.get(refreshToken) ?? ask(token, refreshToken);
  running.set(refreshToken, renewal);
  return renewal;
}

export const isBeingRenewed = ({ refreshToken }: UserInfo) => running.has(refreshToken ?? '');

/** Renews the stored tokens. A dead refresh token ends the sign-in; a bad line does not. */
export async function renew() {
  const { user } = rootStore;
  if (paused?.token === user.token && clock.moment().getTime() < paused.until) return;

  const { tokens, isDead } = await askRenewal(user);
  // Another caller has stored them, or the user has left.
  if (rootStore.user.token !== user.token) return;
  if (isDead) endSignIn();
  if (!tokens) return;
  rootStore.userInfoSave({ ...rootStore.user, ...tokens });
  saveNow(); // the old pair is spent: a restart must not find it
}

/** The stored token is fresh and was refused all the same: for a while another would not help. */
export function pauseRenewal() {
  paused = { token: rootStore.user.token, until: clock.moment().getTime() + PAUSE };
}

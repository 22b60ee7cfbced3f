import { asRecord, asText, isNotAllowed } from '@/network/answers';
import type { UserInfo } from '@/store/models/user';
import { refreshTokenApi, type TokenPair } from './operations';

export type Renewal = {
  tokens?: { token: string; refreshToken: string };
  /** The server refused the pair. An answer that failed to arrive is no refusal. */
  isDead: boolean;
};

const running = new Map<string, Promise<Renewal>>();

/**
 * Trades a user's token pair for a new one, and stores nothing. A refresh token works once, so all
 * who ask meanwhile share the one call.
 */
export async function askRenewal(user: UserInfo): Promise<Renewal> {
  const { token, refreshToken } = user;
  if (!token || !refreshToken) return { isDead: true };

  async function ask(accessToken: string, refreshToken: string): Promise<Renewal> {
    const answer = await refreshTokenApi.as(user)({ accessToken, refreshToken });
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

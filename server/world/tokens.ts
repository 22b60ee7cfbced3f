import { randomUUID } from 'node:crypto';
import { person, type Person } from './people';
import { DAY, HOUR } from './time';
import type { Id, World } from './world';

/** One sign-in on one device. */
export type Session = {
  employee: Id;
  accessToken: string;
  refreshToken: string;
  /** By the machine's clock: setting the world to another day signs nobody out. */
  issuedMs: number;
  lost?: 'access' | 'refresh' | 'everything';
};

const LIFE_MS = { access: 12 * HOUR, refresh: 30 * DAY };

const isYoung = (session: Session, token: keyof typeof LIFE_MS) =>
  Date.now() - session.issuedMs < LIFE_MS[token];

export function openSession(world: World, { id }: Person): Session {
  const session = {
    employee: id,
    accessToken: `access-${randomUUID()}`,
    refreshToken: `refresh-${randomUUID()}`,
    issuedMs: Date.now(),
  };
  world.sessions.push(session);
  return session;
}

export const sessionsOf = (world: World, { id }: Person) =>
  world.sessions.filter(({ employee }) => employee === id);

/** The token's owner; 401 when a refresh may help, 406 when only signing in again does. */
export function bearerOf(world: World, token: string): Person | 401 | 406 {
  const session = world.sessions.find(({ accessToken }) => accessToken === token);
  if (session?.lost === 'everything') return 406;
  if (!session || session.lost || !isYoung(session, 'access')) return 401;
  return person(world, session.employee);
}

/** A pair works once, so an app that refreshes twice is found out. */
export function rotate(world: World, accessToken: string, refreshToken: string) {
  const old = world.sessions.find(
    (one) => one.accessToken === accessToken && one.refreshToken === refreshToken,
  );
  if (!old || (old.lost && old.lost !== 'access') || !isYoung(old, 'refresh')) return undefined;
  old.lost = 'refresh';
  return openSession(world, person(world, old.employee));
}

/** Losing the refresh token includes the access token. What is lost stays lost. */
export function lose(sessions: Session[], what: NonNullable<Session['lost']>) {
  for (const session of sessions) if (what !== 'access' || !session.lost) session.lost = what;
}

export function ageSessions(world: World, ms: number) {
  for (const session of world.sessions) session.issuedMs -= ms;
}

import type { Hub } from './core/hub';
import type { Phones } from './core/phones';
import type { Trouble } from './core/troubles';
import { createStage } from './stage';
import { userRecord } from './subjects/userRecord';
import { expireTokens } from './world/applicants/applicants';
import type { Mail } from './world/mail';
import { moves } from './world/moves';
import { person } from './world/people';
import type { Story } from './world/stories';
import { tell } from './world/tell';
import { MINUTE, now, setClock, type Time } from './world/time';
import { ageSessions, lose, sessionsOf } from './world/tokens';
import type { World } from './world/world';

type Moves = typeof moves;
type ArgumentsOf<Move> = Move extends (world: World, ...args: infer Args) => unknown ? Args : never;
type Parts = { url: string; hub: Hub; phones: Phones; onMail: (mail: Mail) => void };

/** What tests and people can do to the servers, and the stage that they do it on. */
export function createControl({ url, hub, phones, onMail }: Parts) {
  const outside = { event: hub.send, push: phones.push, mail: onMail };
  let stage = createStage(outside);
  const who = (login: string) => person(stage.world, login);

  const control = {
    reset(story?: Story, { at }: { at?: Time } = {}) {
      stage = createStage(outside, story, at);
      phones.forget();
    },
    /** Sets the world's time, when one is given, and answers it. */
    clock(at?: Time) {
      if (at) setClock(stage.world, at);
      return now(stage.world);
    },
    advance(minutes: number) {
      stage.world.aheadMs += minutes * MINUTE;
      ageSessions(stage.world, minutes * MINUTE);
    },

    received: (path = '') =>
      stage.received.filter((one) => `/${one.root}${one.path}`.includes(path)),
    unanswered: () => [...stage.unanswered],
    /** Oldest first. */
    mail: (address?: string) => stage.world.mailbox.filter(({ to }) => !address || to === address),
    phones: (login?: string) =>
      stage.world.registrations
        .filter(({ employee }) => !login || employee === who(login).id)
        .map(({ employee, token }) => ({
          login: person(stage.world, employee).login,
          token,
          isListening: phones.isListening(token),
          messages: phones.messagesOf(token),
        })),
    connections: hub.count,

    /** The record that a sign-in would answer, with live tokens. */
    userRecord: (login: string) => userRecord(stage.world, who(login), url),
    expire(login: string, what: 'access' | 'refresh' | 'everything' = 'access') {
      // A partner who is still registering has a login, but is nobody yet.
      if (!expireTokens(stage.world, login)) lose(sessionsOf(stage.world, who(login)), what);
    },
    next: (trouble: Trouble) => stage.troubles.add(trouble),
    release: () => stage.troubles.release(),
    /** A whole notification (row, count and push message) with this data; answers its id. */
    push(login: string, data: Record<string, string | number> = {}) {
      const { title = 'A message', body = 'Sent through the control door.' } = data;
      return tell(stage.world, who(login), { title: `${title}`, text: `${body}`, push: data }).id;
    },
    event: hub.send,
    dropConnections: hub.drop,
    play<Name extends keyof Moves>(name: Name, ...args: ArgumentsOf<Moves[Name]>) {
      if (!Object.hasOwn(moves, name))
        throw new Error(`The moves are: ${Object.keys(moves).join(', ')}`);
      const move = moves[name] as (world: World, ...all: unknown[]) => ReturnType<Moves[Name]>;
      return move(stage.world, ...args);
    },
  };

  return { control, stage: () => stage };
}

/*
 * Issues signed id tokens for the accounts on offer and finds the person to whom a token belongs.
 * No tokens are kept: the owner is found by making each person's token again and comparing the
 * texts.
 */
import { createHmac, randomBytes } from 'node:crypto';
import type { World } from '../world/world';
import { open, type Subject } from './subject';

/**
 * Made anew when the module loads, so a token from an earlier run matches nobody after a restart.
 */
const signingKey = randomBytes(32);
const STRANGER = { name: 'Somebody Else', email: 'somebody.else@mail.example' };

const encoded = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

/**
 * The same name and address give the same token within a run, because no time or random part goes
 * in. `ownerOfIdToken` depends on that. A person whose name or address changes no longer matches
 * an older token.
 */
function idTokenOf(name: string, email: string) {
  const claims = `${encoded({ alg: 'HS256', typ: 'JWT' })}.${encoded({ name, email })}`;
  return `${claims}.${createHmac('sha256', signingKey).update(claims).digest('base64url')}`;
}

export const ownerOfIdToken = (world: World, token: string) =>
  world.people.find(
    ({ name, googleMail }) => googleMail !== undefined && idTokenOf(name, googleMail) === token,
  );

/** The accounts that the browser offers in place of the phone's own; the last belongs to nobody. */
export const google: Subject = {
  'GET /accounts': open(({ world }) =>
    [
      ...world.people.flatMap(({ name, googleMail: email }) => (email ? { name, email } : [])),
      STRANGER,
    ].map(({ name, email }) => ({ name, email, idToken: idTokenOf(name, email) })),
  ),
};

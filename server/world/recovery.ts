/*
 * Lets somebody set a new password with a code sent by mail. The calls have an order:
 * mailRecoveryCode makes the record, verifyCode trades the right code for a proof, and
 * recoverPassword wants both. Each person has one record at a time, and the last two steps find it
 * through recoveryOf, which also watches its age and the wrong tries.
 */
import { mailCode } from './mail';
import type { Person } from './people';
import { MINUTE, msBetween, now, type Time } from './time';
import { lose, sessionsOf } from './tokens';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from './world';

/** Somebody's last mailed code. `proof` is handed out once it has been typed correctly. */
type Recovery = { person: Person; code: string; mailed: Time; wrongTries: number; proof?: Id };

const LIFE_MS = 10 * MINUTE;
const TRIES = 5;

const recoveries = recordsOf<Recovery>();

const forget = (world: World, one: Person) =>
  remove(recoveries(world), ({ person }) => person === one);

/**
 * Only the typed address is put in lower case, so a person's stored mail must be in lower case to
 * be found.
 */
function ownerOf(world: World, address: string) {
  const owner = world.people.find(({ mail }) => mail === address.toLowerCase());
  if (!owner) throw new Refusal('No account has this email address');
  return owner;
}

export function mailRecoveryCode(world: World, address: string) {
  const person = ownerOf(world, address);
  // The old record goes with its code and proof, so a lookup never meets two for one person.
  forget(world, person);
  const code = mailCode(world, address.toLowerCase(), 'Your code to recover your password');
  recoveries(world).push({ person, code, mailed: now(world), wrongTries: 0 });
}

function recoveryOf(world: World, address: string, code: string) {
  const owner = ownerOf(world, address);
  const recovery = recoveries(world).find(({ person }) => person === owner);
  // Exactly ten minutes still passes. The fifth wrong try brings the count to 5, and from then on
  // even the right code is refused.
  if (!recovery || recovery.wrongTries >= TRIES || msBetween(recovery.mailed, now(world)) > LIFE_MS)
    throw new Refusal('This OTP has expired. Ask for a new one');
  if (recovery.code === code) return recovery;
  recovery.wrongTries += 1; // the one thing that a refusal changes
  throw new Refusal('Invalid OTP');
}

/**
 * Typing the right code again returns the same proof, not a new one.
 */
export const verifyCode = (world: World, address: string, code: string) =>
  (recoveryOf(world, address, code).proof ??= nextId(world));

type NewPassword = { address: string; code: string; proof: Id; password: string };

/** A code serves once, and whoever was signed in with the old password is so no more. */
export function recoverPassword(world: World, { address, code, proof, password }: NewPassword) {
  const recovery = recoveryOf(world, address, code);
  // Until the code is verified the proof is undefined, which no number equals.
  if (recovery.proof !== proof) throw new Refusal('This OTP has not been verified');
  // Refused before anything changes, so the same code and proof can be used again with a longer
  // password.
  if (password.length < 6) throw new Refusal('Use at least 6 characters');
  recovery.person.password = password;
  lose(sessionsOf(world, recovery.person), 'everything');
  forget(world, recovery.person);
}

/*
 * Sends a fresh code by mail and keeps a copy in the world's mailbox.
 */
import { randomInt } from 'node:crypto';
import { now, type Time } from './time';
import type { World } from './world';

export type Mail = { to: string; subject: string; code: string; at: Time };

/** Mails six new digits, and answers them. */
export function mailCode(world: World, to: string, subject: string) {
  // The upper bound is exclusive, and the lower rules out leading zeros.
  const mail = { to, subject, code: String(randomInt(100_000, 1_000_000)), at: now(world) };
  world.mailbox.push(mail);
  world.outside.mail(mail);
  return mail.code;
}

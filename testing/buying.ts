import type { To } from '@/patterns/screens';
import { chooseUnit } from '@/session/workingUnit';
import { allAnswered, openApp } from './app';

/** Opens a screen for somebody who works in Dreswick, and waits for all that it asks. */
export async function openAs(as: string, ...at: To) {
  const before = () => chooseUnit({ value: 4, label: 'Dreswick', sbuId: 304 });
  await openApp({ as, at, before });
  await allAnswered();
}

/** The same for the purchaser. */
export const open = (...at: To) => openAs('imran', ...at);

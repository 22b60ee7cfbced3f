import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { clock } from '@/platform/clock';
import { showToast } from '../toast';
import type { Guard } from './figures';

/** Keys that were pressed before the keyboard went down still arrive. */
const LATE_KEYS = 1000;

/** A mobile number, too. */
const isSized = (text: string) => /^[+-]?[\d.][\d\s.-]*$/.test(text);

/** On the way to 0.5, or what is left of a 200 that is to be a 100. */
const isZero = (text: string) => /^[0.]+$/.test(text);

const unfit = (text: string) => `"${text}" is too ${Number(text) > 0 ? 'high' : 'low'}`;

type Field = {
  /** What stands there. */
  text: string;
  write: (text: string) => void;
  refuse: Guard | undefined;
};

/**
 * From the touch of a text field to its leaving. A guard judges each key; but whoever types a figure looks
 * at his paper, and behind a refused digit the next would begin another number. So a figure that is refused
 * for its size ends the entry: the field is as it was, or empty, and the keyboard goes down. A 0 is refused
 * only as the field is left.
 */
export function useEntry({ text, write, refuse }: Field) {
  const [before, setBefore] = useState<string>();
  const endedAt = useRef(-Infinity);

  const isFocused = before !== undefined;
  const refused = isFocused && text !== before && isZero(text) ? refuse?.(text) : undefined;
  const tooLow = refused && (refused.say ?? unfit(text));

  function begin() {
    endedAt.current = -Infinity;
    setBefore(text);
  }

  function type(typed: string) {
    const now = clock.moment().getTime();
    if (now - endedAt.current < LATE_KEYS) return;
    const refusal = refuse?.(typed);
    // The limit may have sunk below what stands there: who takes back digits is on the way to it.
    const isShortened = typed.length < text.length && refuse?.(text) !== undefined;
    if (!refusal || isZero(typed) || isShortened) return write(typed);

    const ends = refusal.field !== 'entered' && isSized(typed);
    if (refusal.field === 'entered') write(typed);
    else if (refusal.field === 'emptied') write('');
    else if (ends && isFocused) write(before);
    showToast(refusal.say ?? (ends ? unfit(typed) : ''), refusal.tone ?? 'error');
    if (!ends) return;
    endedAt.current = now;
    Keyboard.dismiss();
  }

  function end() {
    if (tooLow) {
      write('');
      showToast(tooLow, 'warning');
    }
    setBefore(undefined);
  }

  return { isFocused, begin, type, end, tooLow };
}

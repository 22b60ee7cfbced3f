/*
 * Listens for one phrase with the browser's own recognizer, under whichever of its two names
 * exists. Results go to `onPhrase`, and the recognizer's end goes to `onEnd`.
 */
import { clock } from '../clock';
import { reportFailure, type Dictate } from './types';

/** What is used of the browser's recognizer, for which there are no types. */
type Recognizer = {
  lang: string;
  onresult: ((event: { results: SpeechRecognitionResultList }) => void) | null;
  onerror: ((event: { error: string }) => void) | null;
  onend: (() => void) | null;
  start: () => void;
  abort: () => void;
};

type Offers = Partial<
  Record<'SpeechRecognition' | 'webkitSpeechRecognition', new () => Recognizer>
>;

export const dictate: Dictate = (lang, { onPhrase, onEnd }) => {
  const { SpeechRecognition, webkitSpeechRecognition } = window as Offers;
  const Offered = SpeechRecognition ?? webkitSpeechRecognition;
  if (!Offered) {
    reportFailure('this browser has none');
    // The caller still gets a function back, and hears of the end through the clock.
    return clock.later(0, onEnd);
  }

  const recognizer = new Offered();
  recognizer.lang = lang;
  recognizer.onresult = ({ results }) => {
    const best = results[0]?.[0]?.transcript;
    if (best) onPhrase(best);
  };
  // Only reports: the browser sends an end after an error, and that tells the caller.
  recognizer.onerror = ({ error }) => reportFailure(error);
  recognizer.onend = onEnd;
  recognizer.start();
  return () => {
    // An abort sends events too, so the handlers have to go first.
    recognizer.onresult = recognizer.onerror = recognizer.onend = null;
    recognizer.abort();
  };
};

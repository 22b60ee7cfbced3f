/*
 * Listens for one phrase with the phone's recognizer, after asking for the microphone. Every
 * ending goes through `end` or `letGo`, which share `isOver`, so `onEnd` is told at most once and
 * not after a stop.
 */
import { ExpoSpeechRecognitionModule as recognizer } from 'expo-speech-recognition';
import { asking } from '../permission';
import { reportFailure, type Dictate } from './types';

const hasMicrophone = asking({
  get: () => recognizer.getPermissionsAsync(),
  request: () => recognizer.requestPermissionsAsync(),
});

export const dictate: Dictate = (lang, { onPhrase, onEnd }) => {
  let isOver = false;
  let listening: { remove: () => void }[] = [];

  function letGo() {
    isOver = true;
    listening.splice(0).forEach((one) => one.remove());
  }

  function end(failure?: string) {
    if (isOver) return;
    if (failure) reportFailure(failure);
    letGo();
    onEnd();
  }

  async function start() {
    if (!(await hasMicrophone())) return end('not-allowed');
    // The caller may have stopped it while the permission was being asked.
    if (isOver) return;
    listening = [
      recognizer.addListener('result', ({ isFinal, results: [best] }) => {
        if (isFinal && best?.transcript) onPhrase(best.transcript);
      }),
      recognizer.addListener('error', ({ error }) => end(error)),
      recognizer.addListener('end', () => end()),
    ];
    recognizer.start({ lang, interimResults: false });
  }

  start().catch(() => end('no start'));
  return () => {
    // Has to be read before `letGo` empties the list. The listeners go before the abort, so its
    // events reach nobody.
    const isListening = listening.length > 0;
    letGo();
    if (isListening) recognizer.abort();
  };
};

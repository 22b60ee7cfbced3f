// The recognizer of `testing/sound.ts`: it hears what a test `say`s.
import { microphoneStanding, sound } from '@testing/sound';

export const ExpoSpeechRecognitionModule = {
  getPermissionsAsync: microphoneStanding,
  requestPermissionsAsync: microphoneStanding,
  start: ({ lang }: { lang: string }) => void (sound.listensIn = lang),
  abort: () => void (sound.listensIn = undefined),
  addListener(event: string, hear: (news?: object) => void) {
    sound.hearers.set(event, hear);
    return { remove: () => sound.hearers.delete(event) };
  },
};

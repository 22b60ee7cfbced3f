import { act } from '@testing-library/react-native';

type Status = { currentTime?: number; didJustFinish?: boolean; error?: string };
export type Playing = { address: string; tell: (status: Status) => void };

const fresh = () => ({
  allowsMicrophone: true,
  /** How many are running, and the milliseconds that each reports. */
  recordings: 0,
  recorded: 0,
  /** Those that can be heard: a paused one is not among them. */
  players: new Set<Playing>(),
  /** Those that keep the screen from timing out. */
  keepingAwake: new Set<string>(),
  /** The language of the recognizer, while it listens. */
  listensIn: undefined as string | undefined,
  hearers: new Map<string, (news?: object) => void>(),
});

/** Microphone, loudspeaker and speech recognizer under Jest; as new for each test. */
export const sound = fresh();

export const resetSound = () => void Object.assign(sound, fresh());

export const microphoneStanding = async () => ({ granted: sound.allowsMicrophone });

/** The addresses of all that is being played. */
export const audible = () => [...sound.players].map(({ address }) => address);

/** Whatever is being played gets this far. */
export const playOn = (status: Status) =>
  act(async () => sound.players.forEach(({ tell }) => tell(status)));

/** The recognizer hears a phrase, and ends. */
export const say = (transcript: string) =>
  act(async () => {
    sound.hearers.get('result')?.({ isFinal: true, results: [{ transcript }] });
    sound.hearers.get('end')?.();
    sound.listensIn = undefined;
  });

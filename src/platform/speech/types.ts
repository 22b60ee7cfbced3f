export type Language = 'en-US' | 'bn';

type Listener = {
  /** The best reading of what was said, once it is final. */
  onPhrase: (text: string) => void;
  /** It listens no more: the speaker fell silent, or it failed. Not told after a stop. */
  onEnd: () => void;
};

/** Listens for one phrase. Answers a function that stops it, after which nothing is heard. */
export type Dictate = (language: Language, listener: Listener) => () => void;

/** Only the kind of failure: nothing that was said goes to the console. */
export const reportFailure = (kind: string) => console.warn('Voice typing failed:', kind);

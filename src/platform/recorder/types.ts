/** It belongs to no screen, and runs until it is stopped. So long a phone's screen stays on. */
export type Recording = {
  /** The milliseconds so far; once it is stopped, all of them. */
  length: () => number;
  /** Whether it has missed a stretch: a phone pauses it while the app is not in front. */
  hasGap: () => boolean;
  /** Answers the address of the file, which is of no use before; nothing if it came to no file. */
  stop: () => Promise<string | undefined>;
};

export type Recorder = {
  /** Asks for the microphone unless it is allowed already. A refusal shows nothing. */
  permission: () => Promise<boolean>;
  /** Nothing when the microphone is refused, missing or taken. */
  start: () => Promise<Recording | undefined>;
  /** Deletes the file of a recording that nobody needs any more. */
  drop: (file: string) => void;
};

/** Clear for speech, and half a megabyte a minute to send. */
export const BIT_RATE = 64_000;

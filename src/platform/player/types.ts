export type Listener = {
  /** Hears the position in milliseconds, every tenth of a second. */
  onProgress?: (position: number) => void;
  /** Once, unless it is stopped first. `failed`: the file could not be fetched or played. */
  onEnd: (how: 'played out' | 'failed') => void;
};

/** After its end or a stop, these do nothing. */
export type Playback = { pause: () => void; resume: () => void; stop: () => void };

/** Plays a local or a remote file from its beginning. */
export type Play = (address: string, listener: Listener) => Playback;

export const PROGRESS_INTERVAL = 100;

import { useEffect, useRef, useState } from 'react';
import { getImageURL } from '@/network/fileAddresses';
import { play } from '@/platform/player';
import type { Playback } from '@/platform/player/types';

/** Plays the discussion's audio documents, one at a time, and none once the tab is left. */
export function usePlayer() {
  const [playing, setPlaying] = useState<number>();
  const playback = useRef<Playback>(undefined);
  useEffect(() => () => playback.current?.stop(), []);

  function onStopPlay() {
    playback.current?.stop();
    setPlaying(undefined);
  }

  function onStartPlay(documentId: number) {
    playback.current?.stop();
    setPlaying(documentId);
    playback.current = play(getImageURL(documentId), {
      // One that fails keeps its stop button, and nothing is said.
      onEnd: (how) => how === 'played out' && setPlaying(undefined),
    });
  }

  return { playing, onStartPlay, onStopPlay };
}

export type Player = ReturnType<typeof usePlayer>;

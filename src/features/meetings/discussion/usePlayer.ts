import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { getImageURL } from '@/network/fileAddresses';
import { play } from '@/platform/player';
import type { Playback } from '@/platform/player/types';

/** Plays the discussion's audio documents, one at a time, and none once their stop button is gone. */
export function usePlayer() {
  const [playing, setPlaying] = useState<number>();
  const playback = useRef<Playback>(undefined);

  const onStopPlay = useCallback(() => {
    playback.current?.stop();
    setPlaying(undefined);
  }, []);
  useFocusEffect(useCallback(() => onStopPlay, [onStopPlay]));

  function onStartPlay(documentId: number) {
    playback.current?.stop();
    setPlaying(documentId);
    let hasBegun = false;
    playback.current = play(getImageURL(documentId), {
      onProgress: (position) => (hasBegun ||= position > 0),
      // No failure is said. One that breaks off keeps its stop button; one that never loaded does not.
      onEnd: (how) => (how === 'played out' || !hasBegun) && setPlaying(undefined),
    });
  }

  return { playing, onStartPlay, onStopPlay };
}

export type Player = ReturnType<typeof usePlayer>;

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { Receiver } from '@/platform/position/types';
import { useLatest } from '../useLatest';
import { getLocation } from './position';

type Rules = {
  enabled?: boolean;
  /** Without it a refused permission is silence. */
  onRefused?: () => void;
};

/** Watches the position while the screen is in front. Answers a function that starts it afresh. */
export function useWatch(receive: Receiver, { enabled = true, onRefused }: Rules = {}) {
  const now = useLatest({ receive, onRefused });
  const stop = useRef<() => void>(undefined);

  const restart = useCallback(() => {
    stop.current?.();
    stop.current = getLocation(
      (position) => now.current.receive(position),
      () => now.current.onRefused?.(),
    );
  }, [now]);

  useFocusEffect(
    useCallback(() => {
      if (enabled) restart();
      return () => stop.current?.();
    }, [enabled, restart]),
  );

  return restart;
}

import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { clock } from '@/platform/clock';
import { play } from '@/platform/player';
import { PROGRESS_INTERVAL, type Playback } from '@/platform/player/types';
import { recorder } from '@/platform/recorder';
import { useObserved } from '@/session/useObserved';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import type { MeetingRecord } from '../records';
import { beginTake, isRecording, keptTake } from './take';

/** `recorded` is also where a playback ends. */
export type Phase = 'idle' | 'starting' | 'recording' | 'recorded' | 'playing' | 'paused';

const two = (number: number) => String(Math.floor(number)).padStart(2, '0');

/** Minutes, seconds and hundredths: "01:05:30". */
export const timeText = (ms: number) =>
  [ms / 60_000, (ms / 1000) % 60, (ms / 10) % 100].map(two).join(':');

function askForMicrophone() {
  void recorder.permission().then((isHeld) => {
    if (!isHeld) console.warn('All required permissions not granted');
  });
}

/** One visit of the recorder: it takes up the recording that is there, or makes one, and plays it back. */
export function useRecorder(meeting: MeetingRecord) {
  const take = useObserved(keptTake);
  const [reached, setPhase] = useState<Phase>(() => (isRecording() ? 'starting' : 'recorded'));
  const [shown, setTime] = useState(() => take?.length() ?? 0);
  // It can vanish below this screen: without a microphone, or sent by a visit that was left.
  const [phase, time] = take ? [reached, shown] : ['idle' as const, 0];
  const playback = useRef<Playback>(undefined);

  useFocusEffect(askForMicrophone);
  useEffect(() => () => playback.current?.stop(), []);

  useEffect(() => {
    void take?.started.then((hasStarted) => {
      if (hasStarted) return setPhase((was) => (was === 'starting' ? 'recording' : was));
      showToast('The microphone is not available.', 'error');
    });
  }, [take]);

  useEffect(() => {
    if (phase !== 'recording' || !take) return undefined;
    return clock.every(PROGRESS_INTERVAL, () => setTime(take.length()));
  }, [phase, take]);

  function onStartRecord() {
    setPhase('starting');
    setTime(0);
    beginTake(meeting);
  }

  /** Also for a recording that has ended already. Answers its file. */
  async function onStopRecord() {
    playback.current?.stop();
    setPhase('recorded');
    const made = await take?.end();
    setTime(take?.length() ?? 0);
    return made;
  }

  function onStartPlay() {
    const file = take?.file();
    if (!file) return;
    setPhase('playing');
    setTime(0);
    playback.current?.stop();
    playback.current = play(file, {
      onProgress: setTime,
      onEnd(how) {
        if (how === 'failed') console.warn('startPlayer error');
        setPhase('recorded');
        setTime(take?.length() ?? 0);
      },
    });
  }

  function onPausePlay() {
    playback.current?.pause();
    setPhase('paused');
  }

  function onResumePlay() {
    playback.current?.resume();
    setPhase('playing');
  }

  async function stopAndTell() {
    const hadStarted = phase === 'recording';
    if (!(await onStopRecord()) && hadStarted) showToast('Something went wrong.', 'error');
  }

  const presses: Record<Phase, () => unknown> = {
    idle: onStartRecord,
    starting: stopAndTell,
    recording: stopAndTell,
    recorded: onStartPlay,
    playing: onPausePlay,
    paused: onResumePlay,
  };

  return {
    phase,
    /** In milliseconds: of the recording, or of its playback. */
    time,
    take,
    hasGap: take?.hasGap() ?? false,
    meeting: take?.meeting ?? meeting,
    /** The main button. */
    press: () => {
      // A double press would end the one recording of this visit as it begins.
      if (phase === 'idle') raiseShields();
      presses[phase]();
    },
    onStopRecord,
    /** Once it was sent or cancelled. */
    discard: () => take?.drop(),
  };
}

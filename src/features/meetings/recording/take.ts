import { when } from 'mobx';
import { recorder } from '@/platform/recorder';
import type { Recording } from '@/platform/recorder/types';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import type { MeetingRecord } from '../records';

/** One recording. It goes on when its screen closes, and stays with the meeting in which it began. */
export type Take = {
  meeting: MeetingRecord;
  /** False if the microphone could not be had. */
  started: Promise<boolean>;
  /** In milliseconds. */
  length: () => number;
  hasGap: () => boolean;
  /** Ends it if it still runs, and answers its file. */
  end: () => Promise<string | undefined>;
  /** Ends it, and deletes its file: it was sent, or is not wanted. */
  drop: () => void;
};

let running: Take | undefined;

export const runningTake = () => running;

const isRecord = () => rootStore.audioRecord?.isRecord === true;

export const useIsRecording = () => useObserved(isRecord);

export function beginTake(meeting: MeetingRecord): Take {
  if (running) return running;
  rootStore.audioRecordSave({ isRecord: true });
  const starting = recorder.start();
  let recording: Recording | undefined;

  // The flag alone ends it, so that signing out, which clears the flag, does so too.
  const file = new Promise<string | undefined>((answer) =>
    when(
      () => !isRecord(),
      () => {
        running = undefined;
        answer(starting.then((begun) => begun?.stop()));
      },
    ),
  );

  function end() {
    if (running === take) rootStore.audioRecordSave({ isRecord: false });
    return file;
  }

  function drop() {
    stopWaiting();
    void end().then((made) => made && recorder.drop(made));
  }

  const maker = whoIsIn();
  const stopWaiting = when(() => whoIsIn() !== maker, drop);

  const started = starting.then((begun) => {
    recording = begun;
    if (!begun) void end();
    return begun !== undefined;
  });

  const take: Take = {
    meeting,
    started,
    length: () => recording?.length() ?? 0,
    hasGap: () => recording?.hasGap() ?? false,
    end,
    drop,
  };
  return (running = take);
}

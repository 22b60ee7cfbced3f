import { observable, runInAction, when } from 'mobx';
import { unsentWork } from '@/patterns/leaving/unfinished';
import { recorder } from '@/platform/recorder';
import type { Recording } from '@/platform/recorder/types';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import type { MeetingRecord } from '../records';

/**
 * One recording. It goes on when its screen closes, stays with the meeting in which it began, and is kept
 * until it is dropped.
 */
export type Take = {
  meeting: MeetingRecord;
  /** False if the microphone could not be had. */
  started: Promise<boolean>;
  /** In milliseconds. */
  length: () => number;
  hasGap: () => boolean;
  /** Its file, once it has ended. */
  file: () => string | undefined;
  /** Ends it if it still runs, and answers its file. */
  end: () => Promise<string | undefined>;
  /** Runs what sends its file, and remembers that, as the user can leave the screen meanwhile. */
  send: <Answer>(post: () => Promise<Answer>) => Promise<Answer>;
  isOnWay: () => boolean;
  /** Ends it, and deletes its file: it was sent, or is not wanted. */
  drop: () => void;
};

const kept = observable.box<Take | undefined>(undefined, { deep: false });
const keep = (take: Take | undefined) => runInAction(() => kept.set(take));

/** The one that runs, or that was neither sent nor cancelled. */
export const keptTake = () => kept.get();
unsentWork.add(() => keptTake() !== undefined);

export const isRecording = () => rootStore.audioRecord?.isRecord === true;

export const useIsRecording = () => useObserved(isRecording);

export function beginTake(meeting: MeetingRecord) {
  if (keptTake()) return;
  rootStore.audioRecordSave({ isRecord: true });
  const starting = recorder.start();
  let recording: Recording | undefined;
  let made: string | undefined;
  let isOnWay = false;

  // The flag alone ends it, so that signing out, which clears the flag, does so too.
  const ended = when(() => !isRecording()).then(async () => {
    made = await (await starting)?.stop();
    if (!made) drop();
    return made;
  });

  function end() {
    if (keptTake() === take) rootStore.audioRecordSave({ isRecord: false });
    return ended;
  }

  function drop() {
    stopWaiting();
    void end().then((file) => file && recorder.drop(file));
    if (keptTake() === take) keep(undefined);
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
    file: () => made,
    end,
    send(post) {
      isOnWay = true;
      return post().finally(() => (isOnWay = false));
    },
    isOnWay: () => isOnWay,
    drop,
  };
  keep(take);
}

// The microphone and the loudspeaker of `testing/sound.ts`.
import { microphoneStanding, sound, type Playing } from '@testing/sound';

export const RecordingPresets = {};
export const getRecordingPermissionsAsync = microphoneStanding;
export const requestRecordingPermissionsAsync = microphoneStanding;

class AudioRecorder {
  async prepareToRecordAsync() {}
  /**
   * Goes up here and down in `stop`, so it counts the recorders that are running.
   */
  record = () => void (sound.recordings += 1);
  getStatus = () => ({ durationMillis: sound.recorded });
  release() {}
  async stop() {
    sound.recordings -= 1;
    return { url: `data:audio/mp4;base64,${btoa('Good morning')}` };
  }
}

export const AudioModule = { AudioRecorder };

export function createAudioPlayer(address: string) {
  // This one object is what `play` adds and `pause` takes out, so two players of the same address
  // stay apart. Its `tell` does nothing until a listener is added, and again once that is removed.
  const own: Playing = { address, tell() {} };
  return {
    addListener(_event: string, tell: Playing['tell']) {
      own.tell = tell;
      return { remove: () => (own.tell = () => {}) };
    },
    play: () => sound.players.add(own),
    pause: () => sound.players.delete(own),
    remove() {},
    release() {},
  };
}

import { BIT_RATE, type Recorder, type Recording } from './types';

export const recorder: Recorder = {
  /** A browser asks by itself, at the moment when the microphone opens. */
  permission: async () => true,

  async start() {
    try {
      return recordingOf(await navigator.mediaDevices.getUserMedia({ audio: true }));
    } catch {
      return undefined;
    }
  },

  drop: (file) => URL.revokeObjectURL(file),
};

/** In the browser's own format, which is mostly Opus in WebM. */
function recordingOf(stream: MediaStream): Recording {
  const device = new MediaRecorder(stream, { audioBitsPerSecond: BIT_RATE });
  const file = new Promise<Blob>((answer) => (device.ondataavailable = ({ data }) => answer(data)));
  device.start();
  const began = performance.now();
  let ended: number | undefined;

  return {
    length: () => (ended ?? performance.now()) - began,
    hasGap: () => false,
    async stop() {
      ended = performance.now();
      device.stop();
      stream.getTracks().forEach((track) => track.stop());
      const sound = await file;
      return sound.size > 0 ? URL.createObjectURL(sound) : undefined;
    },
  };
}

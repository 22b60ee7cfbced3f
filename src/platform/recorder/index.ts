import {
  AudioModule,
  getRecordingPermissionsAsync,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  type AudioRecorder,
} from 'expo-audio';
import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { clock } from '../clock';
import { asking } from '../permission';
import { stayAwake } from '../stayAwake';
import { BIT_RATE, type Recorder, type Recording } from './types';

/** AAC in an MPEG-4 file, from the microphone. */
const SETTINGS = { ...RecordingPresets.HIGH_QUALITY, numberOfChannels: 1, bitRate: BIT_RATE };

/** From this version on, Android refuses the storage permissions without asking. */
const ANDROID_13 = 33;

/** In milliseconds. A mere look at a permission pauses the app too, for less than this. */
const SHORTEST_GAP = 2000;

const hasMicrophone = asking({
  get: getRecordingPermissionsAsync,
  request: requestRecordingPermissionsAsync,
});

export const recorder: Recorder = {
  async permission() {
    const isAllowed = await hasMicrophone();
    if (isAllowed && Number(Platform.Version) < ANDROID_13) {
      const { WRITE_EXTERNAL_STORAGE: write, READ_EXTERNAL_STORAGE: read } =
        PermissionsAndroid.PERMISSIONS;
      // The file lies in the app's own folder, so a refusal stops nothing.
      await PermissionsAndroid.requestMultiple([write, read]).catch(() => {});
    }
    return isAllowed;
  },

  async start() {
    if (!(await hasMicrophone())) return undefined;
    // Not the package's hook, which would end the recording with the screen that began it.
    let device: AudioRecorder | undefined;
    try {
      device = new AudioModule.AudioRecorder(SETTINGS);
      // Only here does the package read the settings' part for Android.
      await device.prepareToRecordAsync(SETTINGS);
      device.record();
      return recordingOn(device);
    } catch {
      device?.release();
      return undefined;
    }
  },

  drop: (file) => void BlobUtil.fs.unlink(file).catch(() => {}),
};

function recordingOn(device: AudioRecorder): Recording {
  // A screen that times out would pause the recording.
  const letSleep = stayAwake();
  const began = clock.moment().getTime();
  const measure = () => ({
    recorded: device.getStatus().durationMillis,
    passed: clock.moment().getTime() - began,
  });
  let whole: ReturnType<typeof measure> | undefined;

  return {
    length: () => (whole ?? measure()).recorded,
    hasGap() {
      const { recorded, passed } = whole ?? measure();
      return passed - recorded >= SHORTEST_GAP;
    },
    async stop() {
      whole = measure();
      letSleep();
      try {
        // Android answers the status, against the package's types: a failed stop has no `url`.
        const status = (await device.stop()) as unknown as { url?: string };
        return status.url;
      } catch {
        return undefined;
      } finally {
        device.release();
      }
    },
  };
}

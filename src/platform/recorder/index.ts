import {
  AudioModule,
  getRecordingPermissionsAsync,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  type AudioRecorder,
} from 'expo-audio';
import { PermissionsAndroid, Platform } from 'react-native';
import { asking } from '../permission';
import { BIT_RATE, type Recorder, type Recording } from './types';

/** AAC in an MPEG-4 file, from the microphone. */
const SETTINGS = { ...RecordingPresets.HIGH_QUALITY, numberOfChannels: 1, bitRate: BIT_RATE };

/** From this version on, Android refuses the storage permissions without asking. */
const ANDROID_13 = 33;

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
};

function recordingOn(device: AudioRecorder): Recording {
  let whole: number | undefined;
  const length = () => whole ?? device.getStatus().durationMillis;
  return {
    length,
    async stop() {
      whole = length();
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

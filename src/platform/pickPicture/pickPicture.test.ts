/*
 * Answers Android's permission request in three ways, and checks that the camera opens and a
 * picture comes back only after `granted`.
 */
import { launchCameraAsync } from 'expo-image-picker';
import { PermissionsAndroid } from 'react-native';
import { CAMERA_RATIONALE } from '../cameraPermission/types';
import { pickPicture } from '.';

// Without this the camera's calls would add up from row to row.
afterEach(() => jest.clearAllMocks());

test.each([
  ['granted', 1],
  ['denied', 0],
  ['never_ask_again', 0],
] as const)('after the answer %p the camera opens %d times', async (answer, times) => {
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
  const picture = await pickPicture('camera', { rationale: CAMERA_RATIONALE });
  expect(launchCameraAsync).toHaveBeenCalledTimes(times);
  expect(picture !== undefined).toBe(times > 0);
});

/*
 * Asks for the camera through expo-image-picker, or, where a rationale is given, through Android's
 * own request, which can show that text with these buttons.
 */
import { requestCameraPermissionsAsync } from 'expo-image-picker';
import { PermissionsAndroid } from 'react-native';
import type { HasCameraPermission } from './types';

const BUTTONS = { buttonNeutral: 'Ask Me Later', buttonNegative: 'Cancel', buttonPositive: 'OK' };

export const hasCameraPermission: HasCameraPermission = async (rationale) => {
  if (!rationale) return (await requestCameraPermissionsAsync()).granted;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  const answer = await PermissionsAndroid.request(PERMISSIONS.CAMERA, { ...rationale, ...BUTTONS });
  // "Never ask again" is an answer of its own, and counts as a refusal here.
  return answer === RESULTS.GRANTED;
};

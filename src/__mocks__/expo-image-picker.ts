import type { ImagePickerResult } from 'expo-image-picker';

// A user who allows the camera, and picks "certificate.png" or takes a photo without a name.
const picked = (fileName: string | null) =>
  jest.fn(async (): Promise<ImagePickerResult> => ({
    canceled: false,
    assets: [{ uri: 'file:///original', width: 0, height: 0, fileName }],
  }));

export const launchImageLibraryAsync = picked('certificate.png');
export const launchCameraAsync = picked(null);
export const requestCameraPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const CameraType = { back: 'back', front: 'front' };

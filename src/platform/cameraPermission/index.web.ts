import type { HasCameraPermission } from './types';

/** A browser asks by itself, at the moment when the camera opens. */
export const hasCameraPermission: HasCameraPermission = async () => true;

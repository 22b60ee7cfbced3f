import type { Rationale } from '../permission';

/** Asks unless the permission is held. A refusal shows nothing. */
export type HasCameraPermission = (rationale?: Rationale) => Promise<boolean>;

export const CAMERA_RATIONALE: Rationale = {
  title: 'App Camera Permission',
  message: 'App needs access to your camera ',
};

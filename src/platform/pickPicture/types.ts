import type { Rationale } from '../permission';

export type PictureSource = 'photos' | 'camera';

export type PictureOptions = {
  /** The camera that opens first; the back one by default. */
  facing?: 'front' | 'back';
  /**
   * The user chooses a square under a `round` mask, or any `free` rectangle. A browser does not ask:
   * it takes the picture's middle for the one, and all of it for the other.
   */
  crop?: 'round' | 'free';
  /** Of the JPEG, from 0 to 1; 0.7 by default. */
  quality?: number;
  /** Why the camera is wanted. Its permission is always asked before it opens. */
  rationale?: Rationale;
  /** A phone keeps a copy in its photo library, too. */
  keep?: boolean;
};

/** A JPEG on this device, at most 1000 by 1000, ready to be uploaded. */
export type PickedPicture = { uri: string; fileName: string; type: 'image/jpeg' };

/** Answers nothing when the user cancels, refuses the camera, or picks what is no picture. */
export type PickPicture = (
  from: PictureSource,
  options?: PictureOptions,
) => Promise<PickedPicture | undefined>;

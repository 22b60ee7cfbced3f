export type PictureSource = 'photos' | 'camera';

/** A JPEG on this device, ready to be uploaded. */
export type PickedPicture = { uri: string; fileName: string; type: 'image/jpeg' };

/** Answers nothing when the user cancels, refuses the camera, or picks what is no picture. */
export type PickPicture = (from: PictureSource) => Promise<PickedPicture | undefined>;

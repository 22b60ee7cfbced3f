/** Takes a picture with the front camera: a PNG as Base64, or nothing when the user backs out. */
export type CaptureFace = () => Promise<string | undefined>;

/** A PNG is large, and a face needs no more. */
export const FACE_WIDTH = 480;

// A test holds a code before it with `scan` of `testing/phone.ts`.
export const CameraView = () => null;

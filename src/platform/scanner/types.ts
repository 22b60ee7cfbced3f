export type CameraProps = {
  /** Hears the text of a QR code for as long as it is in view: many times a second. */
  onCode: (text: string) => void;
  /** There is no camera, or it was refused. */
  onUnavailable: () => void;
};

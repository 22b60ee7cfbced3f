export type SharedPicture = {
  /** As `captureView` answers it. */
  address: string;
  name: string;
  message: string;
};

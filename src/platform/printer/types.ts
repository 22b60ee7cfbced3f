/** What fits on the 58 mm paper of a pocket printer: a picture of this width prints at once. */
export const PAPER_DOTS = 384;

export type Printer = {
  /** Takes the Base64 text of a JPEG, without a prefix. Settles once the paper is out, or fails. */
  print: (jpeg: string) => Promise<void>;
};

/** Whether the app may look for a printer. Asks unless that is allowed already. */
export type RequestNearbyDevicePermission = () => Promise<boolean>;

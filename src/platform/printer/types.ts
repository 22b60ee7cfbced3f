/** What fits on the 58 mm paper of a pocket printer: a picture of this width prints at once. */
export const PAPER_DOTS = 384;

/** Its message tells the user why. */
export class NotPrinted extends Error {}

export type Printer = {
  /**
   * Takes the Base64 text of a JPEG, without a prefix. Settles once the paper is out, or fails, if it can
   * say why with a `NotPrinted`.
   */
  print: (jpeg: string) => Promise<void>;
};

/** Whether the app may look for a printer. Asks unless that is allowed already. */
export type RequestNearbyDevicePermission = () => Promise<boolean>;

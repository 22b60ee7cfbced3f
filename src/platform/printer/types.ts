export type Printer = {
  /** Takes the Base64 text of a JPEG, without a prefix. Settles once the paper is out, or fails. */
  print: (jpeg: string) => Promise<void>;
};

/** Whether the app may look for a printer. Asks unless that is allowed already. */
export type RequestNearbyDevicePermission = () => Promise<boolean>;

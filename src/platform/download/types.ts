export type Download = {
  address: string;
  headers?: Record<string, string>;
  folder: 'Downloads' | 'Pictures';
  /** It may come from anybody: the door sees to it that the file stays in its folder. */
  name: string;
  /** Stands under the name in the system's notification. */
  description?: string;
};

export type KeptPicture = {
  /** As `captureAsPng` answers it, or that of a JPEG whose name ends in ".jpg". */
  address: string;
  name: string;
};

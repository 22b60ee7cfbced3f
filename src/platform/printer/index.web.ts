import { clock } from '../clock';
import { element } from '../element.web';
import type { Printer, RequestNearbyDevicePermission } from './types';

export const requestNearbyDevicePermission: RequestNearbyDevicePermission = async () => true;

const UNSEEN = 'position: fixed; width: 0; height: 0; border: 0; visibility: hidden';

/** A page reaches no pocket printer. The browser shows the receipt, and offers its own printers. */
export const PocketPrinter: Printer = {
  print: (jpeg) =>
    new Promise((printed, failed) => {
      const frame = element('iframe', {
        srcdoc: `<body style="margin: 0"><img src="data:image/jpeg;base64,${jpeg}" style="width: 80mm">`,
        onload() {
          try {
            frame.contentWindow?.print();
            printed();
          } catch (fault) {
            failed(fault as Error);
          }
        },
      });
      frame.style.cssText = UNSEEN;
      document.body.append(frame);
      // A phone's browser still reads it after `print` has returned.
      clock.later(60_000, () => frame.remove());
    }),
};

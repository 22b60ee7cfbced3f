import type { View } from 'react-native';
import { captureView } from '@/platform/capture';
import { sharePicture } from '@/platform/share';
import { showToast } from '@/ui/toast';

const name = 'VCARD';

export const sayNotShared = () => showToast('Try again.', 'error');

/** Offers a picture of a card to other apps. Once `captured` has run, the view may go. */
export async function shareView(view: View | null, message: string, captured?: () => void) {
  if (!view) return;
  try {
    const address = await captureView(view, name);
    captured?.();
    await sharePicture({ address, name, message });
  } catch {
    sayNotShared();
  }
}

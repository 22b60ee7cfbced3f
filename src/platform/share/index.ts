import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import type { SharedPicture } from './types';

/** Ends when the share sheet has closed, shared or not. The message is the sheet's title. */
export const sharePicture = ({ address, message }: SharedPicture) =>
  shareAsync(address, { mimeType: 'image/jpeg', dialogTitle: message });

/** Android's sheet takes an address only as a message. */
export async function shareLink(link: string) {
  await Share.share({ message: link });
}

import { sandboxURL } from '@/config';
import { device } from '../device';
import type { Push, PushMessageData } from './types';

const token = `browser-${device.id}`;

// The sandbox plays the push service. A page counts as always being in the background: otherwise
// nobody could watch a message arrive.
export const push: Push = {
  token: async () => token,
  onBackgroundMessage(handle) {
    const messages = new EventSource(`${sandboxURL}/sandbox/phone?token=${token}`);
    messages.onmessage = ({ data }: MessageEvent<string>) =>
      void handle({ data: JSON.parse(data) as PushMessageData });
  },
  // The sandbox shows no notifications by itself.
  takeLaunchPress: async () => undefined,
  onPress: () => () => {},
};

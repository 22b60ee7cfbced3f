// Who keeps the screen of `testing/sound.ts` on.
import { sound } from '@testing/sound';

export const activateKeepAwakeAsync = async (tag: string) => void sound.keepingAwake.add(tag);
export const deactivateKeepAwake = async (tag: string) => void sound.keepingAwake.delete(tag);

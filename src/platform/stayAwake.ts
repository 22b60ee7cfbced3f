import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let holders = 0;

/** For the phone's doors: the screen does not time out until the answered function is called. */
export function stayAwake() {
  const tag = String(++holders);
  activateKeepAwakeAsync(tag).catch(() => {});
  return () => void deactivateKeepAwake(tag).catch(() => {});
}

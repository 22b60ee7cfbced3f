/*
 * Plays one audio file through expo-audio and holds the screen awake while it is not paused. Each
 * status update becomes either progress or the end, and the end runs the same `stop` that the
 * caller is given.
 */
import { createAudioPlayer, type AudioPlayer } from 'expo-audio';
import { stayAwake } from '../stayAwake';
import { PROGRESS_INTERVAL, type Play } from './types';

export const play: Play = (address, { onProgress, onEnd }) => {
  let player: AudioPlayer | undefined = createAudioPlayer(address, {
    updateInterval: PROGRESS_INTERVAL,
  });
  let letSleep: (() => void) | undefined;

  const listening = player.addListener('playbackStatusUpdate', (status) => {
    // The package counts in seconds: 1.5 is told as 1500.
    if (!status.didJustFinish && !status.error) return onProgress?.(status.currentTime * 1000);
    // Comes before `onEnd`, so the listener is gone and the player released when the caller hears
    // of the end.
    stop();
    onEnd(status.error ? 'failed' : 'played out');
  });

  function resume() {
    if (!player) return;
    player.play();
    // A screen that times out would pause the playback.
    letSleep ??= stayAwake();
  }

  function pause() {
    player?.pause();
    letSleep?.();
    letSleep = undefined;
  }

  function stop() {
    listening.remove();
    pause();
    player?.remove(); // only takes it off the package's list
    player?.release();
    // From here on `resume` finds no player and returns.
    player = undefined;
  }

  resume();
  return { pause, resume, stop };
};

import { createAudioPlayer, type AudioPlayer } from 'expo-audio';
import { PROGRESS_INTERVAL, type Play } from './types';

export const play: Play = (address, { onProgress, onEnd }) => {
  let player: AudioPlayer | undefined = createAudioPlayer(address, {
    updateInterval: PROGRESS_INTERVAL,
  });

  const listening = player.addListener('playbackStatusUpdate', (status) => {
    if (!status.didJustFinish && !status.error) return onProgress?.(status.currentTime * 1000);
    stop();
    onEnd(status.error ? 'failed' : 'played out');
  });

  function stop() {
    listening.remove();
    player?.pause();
    player?.remove(); // only takes it off the package's list
    player?.release();
    player = undefined;
  }

  player.play();
  return { pause: () => player?.pause(), resume: () => player?.play(), stop };
};

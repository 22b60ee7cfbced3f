import { clock } from '../clock';
import { PROGRESS_INTERVAL, type Listener, type Play } from './types';

export const play: Play = (address, { onProgress, onEnd }) => {
  const sound = new Audio(address);
  let isOver = false;

  function stop() {
    isOver = true;
    sound.pause();
  }

  const end: Listener['onEnd'] = (how) => {
    if (isOver) return;
    stop();
    onEnd(how);
  };

  function resume() {
    if (isOver) return;
    // A pause that comes before the file has loaded is told as an "AbortError".
    sound.play().catch(({ name }: DOMException) => name === 'AbortError' || end('failed'));
  }

  // The browser's own reports come only four times a second.
  function report() {
    if (isOver) return;
    if (!sound.paused) onProgress?.(sound.currentTime * 1000);
    clock.later(PROGRESS_INTERVAL, report);
  }

  sound.onended = () => end('played out');
  sound.onerror = () => end('failed');
  resume();
  report();
  return { pause: () => sound.pause(), resume, stop };
};

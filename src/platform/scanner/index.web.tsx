/*
 * Shows the camera's picture and looks for a QR code in it about five times a second, until the
 * component goes. The effect runs once and owns the stream; `frameOf` copies the current picture
 * through a canvas for jsQR to decode.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { delay } from '../clock';
import { element } from '../element.web';
import type { CameraProps } from './types';

/** Many a computer has no camera, and none can see its own screen. */
export const takesTypedCodes: boolean = true;

const BETWEEN_LOOKS = 200;
const FILLING = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
} as const;

/** Not the phone's package, whose decoder for the browser comes from a foreign server. */
export function CodeCamera({ onCode, onUnavailable }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  // The effect never runs again, so it needs these to reach the callbacks of the latest render.
  const tell = useEffectEvent(onCode);
  const giveUp = useEffectEvent(onUnavailable);

  useEffect(() => {
    let isClosed = false;
    let stream: MediaStream | undefined;
    const letGo = () => stream?.getTracks().forEach((track) => track.stop());

    async function watch(view: HTMLVideoElement) {
      stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
      view.srcObject = stream;
      const { default: decode } = await import('jsqr');
      // The pause comes after each look, so the first look is immediate. If the component went
      // while the browser was still asking for the camera, there is no look at all.
      for (; !isClosed; await delay(BETWEEN_LOOKS)) {
        const frame = frameOf(view);
        const code = frame && decode(frame.data, frame.width, frame.height);
        if (code) tell(code.data);
      }
    }

    if (video.current) {
      // The cleanup finds no stream if it runs before the camera has opened; then this `finally`
      // turns the camera off.
      watch(video.current)
        .catch(() => isClosed || giveUp())
        .finally(letGo);
    }
    return () => {
      isClosed = true;
      letGo();
    };
  }, []);

  return <video ref={video} autoPlay muted playsInline aria-hidden style={FILLING} />;
}

function frameOf(view: HTMLVideoElement) {
  const { videoWidth: width, videoHeight: height } = view;
  // Until the video knows its size the width is 0, and `getImageData` would throw, which would end
  // the watch.
  if (width === 0) return undefined;
  const pen = element('canvas', { width, height }).getContext('2d', { willReadFrequently: true });
  pen?.drawImage(view, 0, 0);
  return pen?.getImageData(0, 0, width, height);
}

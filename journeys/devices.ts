import type { Page } from '@playwright/test';

// Call these after the page has loaded: the app looks for a device only when it needs it.

/** The microphone hums, and the camera sees this PNG on a white wall. */
export const fitDevices = (page: Page, picture: Buffer = Buffer.alloc(0)) =>
  page.evaluate((png) => {
    function hum() {
      const room = new AudioContext();
      const [tone, microphone] = [room.createOscillator(), room.createMediaStreamDestination()];
      tone.connect(microphone);
      tone.start();
      return microphone.stream;
    }

    async function view() {
      const seen = Object.assign(new Image(), { src: `data:image/png;base64,${png}` });
      await seen.decode();
      const wall = Object.assign(document.createElement('canvas'), { width: 480, height: 640 });
      const stream = wall.captureStream();
      const pen = wall.getContext('2d')!;
      pen.fillStyle = 'white';
      pen.fillRect(0, 0, wall.width, wall.height);
      pen.drawImage(seen, 90, 170);
      return stream;
    }

    navigator.mediaDevices.getUserMedia = async (wanted) =>
      wanted?.audio === true ? hum() : view();
  }, picture.toString('base64'));

/** Voice typing hears, at once, the phrase of the language in which it listens. */
export const fitVoice = (page: Page, phrases: Record<string, string>) =>
  page.evaluate((said) => {
    const SpeechRecognition = class {
      lang = '';
      onresult?: (event: object) => void;
      onend?: () => void;
      abort() {}
      start() {
        setTimeout(() => {
          this.onresult?.({ results: [[{ transcript: said[this.lang] }]] });
          this.onend?.();
        });
      }
    };
    Object.assign(window, { SpeechRecognition });
  }, phrases);

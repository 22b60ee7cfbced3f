const RATE = 8000;
const HEADER = 44;
const NOTES = [523, 659, 784, 659, 784, 1047];
const NOTE = RATE / 2;

/** Three seconds of sound, as a WAV file of one channel and eight bits. */
export function chime() {
  const length = NOTES.length * NOTE;
  const file = Buffer.alloc(HEADER + length);
  file.write('RIFF....WAVEfmt ');
  file.writeUInt32LE(file.length - 8, 4);
  file.writeUInt32LE(16, 16); // the length of the format's block
  file.writeUInt16LE(1, 20); // uncompressed
  file.writeUInt16LE(1, 22); // channels
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE, 28); // bytes a second
  file.writeUInt16LE(1, 32); // bytes a sample
  file.writeUInt16LE(8, 34);
  file.write('data', 36);
  file.writeUInt32LE(length, 40);

  NOTES.forEach((pitch, note) => {
    for (let at = 0; at < NOTE; at++) {
      const wave = Math.sin((2 * Math.PI * pitch * at) / RATE) * (1 - at / NOTE);
      file[HEADER + note * NOTE + at] = 128 + Math.round(40 * wave);
    }
  });
  return file;
}

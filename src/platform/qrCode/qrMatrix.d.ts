declare module 'react-native-qrcode-svg/src/genMatrix' {
  /** The rows of the code; 1 is a dark square. */
  export default function genMatrix(text: string, errorCorrection: 'M'): (0 | 1)[][];
}

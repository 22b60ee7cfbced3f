import QRCode from 'react-native-qrcode-svg';

/** Draws nothing for a text that is too long for any code. */
export function QrCode({ text, size }: { text: string; size: number }) {
  return <QRCode value={text} size={size} onError={() => {}} />;
}

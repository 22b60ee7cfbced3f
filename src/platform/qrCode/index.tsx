import QRCode from 'react-native-qrcode-svg';

export function QrCode({ text, size }: { text: string; size: number }) {
  return <QRCode value={text} size={size} />;
}

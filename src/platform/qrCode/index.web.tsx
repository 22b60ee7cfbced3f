// Only the package's arithmetic: its drawing would bring the whole SVG library along.
import genMatrix from 'react-native-qrcode-svg/src/genMatrix';

function dotsOf(text: string) {
  try {
    return genMatrix(text, 'M');
  } catch {
    return undefined;
  }
}

/** Draws nothing for a text that is too long for any code. */
export function QrCode({ text, size }: { text: string; size: number }) {
  const rows = dotsOf(text);
  if (!rows) return null;
  const squares = rows.flatMap((row, y) =>
    row.map((dot, x) => (dot === 1 ? `M${x} ${y}h1v1h-1z` : '')),
  );
  return (
    <svg width={size} height={size} viewBox={`0 0 ${rows.length} ${rows.length}`} aria-hidden>
      <rect width="100%" height="100%" fill="white" />
      <path d={squares.join('')} />
    </svg>
  );
}

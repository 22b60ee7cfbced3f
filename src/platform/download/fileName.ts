/** Room for 255 bytes, also in a script that takes three for a letter. */
const LONGEST = 80;

/**
 * A name that stays in its folder. The download manager reads its path as an address, so "%2F" would
 * be a separator there too, and "#" or "?" would end it.
 */
export function safeFileName(name: string) {
  const plain = name.replace(/[\p{Cc}/\\%#?:*"<>|]/gu, '_').trim();
  // The end holds the extension; a leading dot would hide the file.
  const kept = Array.from(plain).slice(-LONGEST).join('');
  return kept.replace(/^[.\s]+/, '') || 'file';
}

/** "scan.jpg" as "scan (2).jpg". */
export const numbered = (name: string, number: number) =>
  name.replace(/(\.[^.]*)?$/, ` (${number})$1`);

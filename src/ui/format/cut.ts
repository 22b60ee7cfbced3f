/** A text of more than `limit` characters shows its first `kept` and three dots. */
export function cut(text: string, limit: number, kept = limit) {
  const characters = Array.from(text);
  return characters.length > limit ? `${characters.slice(0, kept).join('').trim()}...` : text;
}

/** `cursor` is missing until the input has reported one. */
export type Typed = { text: string; cursor?: number };

/** Puts a dictated phrase where the cursor stands, with a blank on each side, and the cursor behind it. */
export function handleText({ text, cursor = text.length }: Typed, phrase: string): Typed {
  if (text === '') return { text: phrase, cursor: phrase.length };
  const before = text.slice(0, cursor);
  const upToCursor = before === '' ? `${phrase} ` : `${before} ${phrase} `;
  return { text: upToCursor + text.slice(cursor), cursor: upToCursor.length };
}

/** What is left in the input once `sent` has gone: all that was typed while it was on its way. */
export const without = ({ text }: Typed, sent: string): Typed => ({
  text: text.startsWith(sent) ? text.slice(sent.length).trimStart() : text,
});

/*
 * Builds small web pages from template strings. `html` joins the literal parts with the values,
 * `textOf` escapes whatever is not already `Markup`, and `webPage` wraps the result in a styled
 * page as `Content`.
 */
import { content } from './answers';

const STYLE = `
  body { margin: 0; padding: 12px; background: #eef1f4; color: #1d2939; font: 15px/1.55 system-ui, sans-serif }
  main { max-width: 640px; margin: auto; padding: 24px 22px; background: #fff; border-radius: 6px;
    box-shadow: 0 1px 4px #0002; overflow-wrap: anywhere }
  h1 { margin: 0 0 12px; font-size: 22px; color: #1f843c }
  h2 { margin: 20px 0 0; font-size: 16px }
  p { margin: 6px 0 }
  img { max-width: 100% }`;

class Markup {
  constructor(readonly text: string) {}
}

type Piece = string | number | Markup | Markup[] | undefined;

/**
 * Lists are joined without commas. Undefined becomes nothing, which `html` relies on: a template
 * has one literal part more than it has values, so the last part is paired with undefined.
 */
const textOf = (piece: Piece): string => {
  if (piece instanceof Markup) return piece.text;
  if (Array.isArray(piece)) return piece.map(textOf).join('');
  return String(piece ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
};

/** Markup in which every value is escaped, unless it is markup itself. */
export const html = (texts: TemplateStringsArray, ...pieces: Piece[]) =>
  new Markup(texts.map((text, n) => text + textOf(pieces[n])).join(''));

export const webPage = (title: string, body: Markup | Markup[]) =>
  content(
    'text/html; charset=utf-8',
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width">
    <link rel="icon" href="data:,"><title>${textOf(title)}</title><style>${STYLE}</style>
    <main>${textOf(body)}</main></html>`,
  );

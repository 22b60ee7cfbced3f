// What is wrong with a screen as the phone lays it out.
import { WINDOW } from './natives';
import type { Place } from './twin';
import { around, isDialog, isText, spokenName, wordsOf, type View } from './view';

/** More than this, in points, is no matter of rounding or of a letter's width. */
const NOTICEABLE = 9;

const points = (length: number) => String(Math.round(length));

/** Letters, or what names a view that has none. */
const nameOf = (view: View) => `"${(spokenName(view) || view.kind).slice(0, 40)}"`;

/** Around words that wrap, a phone draws the box as narrow as they are. Its neighbours get the rest. */
const wraps = (view: View): boolean =>
  (view.letters?.lines.length ?? 0) > 1 || view.children.some(wraps);

export function standingElsewhere(places: Map<View, Place>) {
  const wider = (view: View) => places.get(view)!.width - view.width;
  const narrower = (view: View) => (wraps(view) ? Math.max(0, wider(view)) : 0);

  const shifted = (view: View) => places.get(view)!.left - view.left;

  /** In a box that differs, what goes with it is as fine as what has kept its place in the window. */
  function distance(view: View) {
    const { parent } = view;
    const least = (by: (one: View) => number) =>
      Math.min(Math.abs(by(view)), parent ? Math.abs(by(view) - by(parent)) : Infinity);
    const row = parent ? parent.children.filter((child) => places.has(child)) : [view];
    const spare = row.reduce((sum, one) => sum + narrower(one), 0);
    // Whether a piece still fits into a line can hang on a hair's breadth.
    const moved = parent?.props.flexWrap === 'wrap' ? 0 : least(shifted);
    return Math.max(moved, least(wider)) - spare - view.width / 50;
  }

  return [...places.keys()]
    .filter((view) => !isDialog(view) && distance(view) > NOTICEABLE)
    .filter(({ parent }) => !parent || isDialog(parent) || distance(parent) <= NOTICEABLE)
    .map((view) => {
      const { left, width } = places.get(view)!;
      const here = `${points(view.width)} wide at ${points(view.left)}`;
      return `${nameOf(view)} is ${here}, but in a browser ${points(width)} at ${points(left)}`;
    });
}

const rightOf = ({ left, width }: View) => left + width;

export const outsideTheWindow = (views: readonly View[]) =>
  views
    .filter((view) => isText(view) && wordsOf(view) !== '' && view.width > 0)
    .filter((view) => view.left < -1 || rightOf(view) > WINDOW.width + 1)
    .filter((view) => !around(view).some(({ kind }) => kind === 'AndroidHorizontalScrollView'))
    .map(
      (view) =>
        `${nameOf(view)} goes from ${points(view.left)} to ${points(rightOf(view))}, ` +
        `and the window to ${WINDOW.width}`,
    );

type Colour = { red: number; green: number; blue: number; strength: number };

function colourOf(value: unknown): Colour | undefined {
  if (typeof value !== 'number') return undefined;
  const [red, green, blue] = [16, 8, 0].map((bits) => ((value >> bits) & 255) / 255);
  return { red: red!, green: green!, blue: blue!, strength: (value >>> 24) / 255 };
}

/** As the eye sees it: the formula of the web's guidelines for contrast. */
function lightOf({ red, green, blue }: Colour) {
  const [r, g, b] = [red, green, blue].map((part) =>
    part <= 0.04 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * r! + 0.7152 * g! + 0.0722 * b!;
}

function contrast(one: Colour, other: Colour) {
  const [low, high] = [lightOf(one), lightOf(other)].toSorted((a, b) => a - b);
  return (high! + 0.05) / (low! + 0.05);
}

/** Below this, letters are as good as gone. Pale ones are a matter of taste. */
const VISIBLE = 1.35;
const WHITE: Colour = { red: 1, green: 1, blue: 1, strength: 1 };
const BLACK: Colour = { red: 0, green: 0, blue: 0, strength: 1 };

const PICTURES = /Gradient|Image|^RNSVG|Map|Camera|WebView/;

export function unreadable(views: readonly View[]) {
  const isPaint = ({ kind, props: { backgroundColor, opacity = 1 } }: View) =>
    PICTURES.test(kind) || (colourOf(backgroundColor)?.strength ?? 0) * Number(opacity) > 0.5;
  const paint = views.filter(isPaint);
  const order = new Map(views.map((view, at) => [view, at]));

  /** What was painted last under this point, before the letters. */
  function groundAt(x: number, y: number, letters: View) {
    if (x > WINDOW.width) return undefined;
    const isUnder = (view: View) =>
      order.get(view)! <= order.get(letters)! &&
      x >= view.left &&
      x <= rightOf(view) &&
      y >= view.top &&
      y <= view.top + view.height;
    const ground = paint.findLast(isUnder);
    if (!ground) return WHITE;
    return PICTURES.test(ground.kind) ? undefined : colourOf(ground.props.backgroundColor);
  }

  return views.flatMap((view) => {
    const line = view.letters?.lines[0];
    if (!line || wordsOf(view) === '') return [];
    const ink = colourOf(line.pieces.find(({ text }) => text.trim())?.run.color) ?? BLACK;
    if (ink.strength < 0.5) return [];
    const from = view.left + startOf(view, line.width);
    const isLost = [0.02, 0.5, 0.98].some((part) => {
      const ground = groundAt(from + line.width * part, view.top + line.height / 2, view);
      return ground && contrast(ink, ground) < VISIBLE;
    });
    return isLost ? [`${nameOf(view)} cannot be told from what lies behind it`] : [];
  });
}

/** Where a line of letters begins in its box. */
function startOf({ props, width }: View, line: number) {
  if (props.textAlign === 'center') return (width - line) / 2;
  if (props.textAlign === 'right') return width - line;
  return 0;
}

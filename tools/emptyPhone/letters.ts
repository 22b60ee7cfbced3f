// How much room texts take in Android's own fonts.
import { readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { iconFonts, letterFonts } from './fonts';
import type { View } from './view';

/** Letters of one look. */
export type Run = {
  text: string;
  size: number;
  weight: 400 | 500 | 700;
  /** The font of an icon. Its glyphs are squares. */
  icons?: string;
  /**
   * Without it, the line's height follows from the size.
   */
  lineHeight?: number;
  /**
   * Added once for every letter, the last one included.
   */
  spacing: number;
  color?: unknown;
};
/**
 * Here x counts from the start of the line.
 */
type Piece = { text: string; x: number; width: number; run: Run };
/**
 * The width leaves out blanks at the end, though they stay among the pieces.
 */
type Line = { pieces: Piece[]; width: number; height: number };
export type Letters = { width: number; height: number; lines: Line[] };

const fonts = new Map<string, Font>();
function fontOf(text: string, { weight }: Run) {
  // One Bengali letter sends the whole part to the Bengali font, which has a single weight here.
  const file = /[\u0980-\u09ff]/.test(text)
    ? letterFonts.bengali[400]
    : letterFonts.letters[weight];
  const font = fonts.get(file) ?? (create(readFileSync(file)) as Font);
  fonts.set(file, font);
  return font;
}

/**
 * Widths in ems, so a word is laid out once per weight and then serves every size. Icons return
 * before the lookup, so the key needs no family.
 */
const measured = new Map<string, number>();
function widthOf(text: string, run: Run) {
  // Counts code points, so a character outside the basic plane is one and not two.
  const count = Array.from(text).length;
  if (run.icons) return run.size * count;
  const key = `${run.weight}${text}`;
  let width = measured.get(key);
  if (width === undefined) {
    const font = fontOf(text, run);
    width = font.layout(text).advanceWidth / font.unitsPerEm;
    measured.set(key, width);
  }
  // A word of 5 letters and 2.5 ems at size 14 with spacing 0.5 takes 35 + 2.5 = 37.5.
  return width * run.size + run.spacing * count;
}

const sizeIn = (value: unknown) => (typeof value === 'number' ? value : undefined);

/**
 * Goes down to the nearest weight that has a file: 600 becomes 500, and 900 becomes 700. Undefined
 * lets the outer text's weight through.
 */
function weightOf(value: unknown): Run['weight'] | undefined {
  if (value === undefined) return undefined;
  const weight = value === 'bold' ? 700 : value === 'normal' ? 400 : Number(value);
  return weight >= 700 ? 700 : weight >= 500 ? 500 : 400;
}

type Text = Pick<View, 'kind' | 'props'> & { children: Text[] };

/** The letters of a text, each with the look that it has from the texts around it. */
export function runsOf({ kind, props, children }: Text, outer: Omit<Run, 'text'> = PLAIN): Run[] {
  if (kind === 'RCTRawText') return [{ ...outer, text: String(props.text) }];
  const look = {
    size: sizeIn(props.fontSize) ?? outer.size,
    weight: weightOf(props.fontWeight) ?? outer.weight,
    icons: String(props.fontFamily) in iconFonts ? String(props.fontFamily) : outer.icons,
    lineHeight: sizeIn(props.lineHeight) ?? outer.lineHeight,
    spacing: sizeIn(props.letterSpacing) ?? outer.spacing,
    color: props.color ?? outer.color,
  };
  const runs = children.flatMap((child) => runsOf(child, look));
  if (props.textTransform !== 'uppercase') return runs;
  // Done before measuring, since capitals have other widths, and on nested texts as well.
  return runs.map((run) => ({ ...run, text: run.text.toUpperCase() }));
}

/**
 * May stand below runsOf, because a default argument is looked up only at the call.
 */
const PLAIN = { size: 14, weight: 400, spacing: 0 } as const;

/** Words with the dash that may end a line, blanks, and line ends. */
const PARTS = /\n|[^\S\n\u00a0]+|[^\s\u2010-\u2014/-]+[\u2010-\u2014/-]?|[\s\S]/gu;

/** Breaks the letters into lines of at most this width, as Android does. */
export function setLetters(runs: readonly Run[], room: number, most = Infinity): Letters {
  // Fills each line as far as it goes before starting the next. The pieces and x belong to the
  // open line until endLine stores them.
  const lines: Line[] = [];
  let pieces: Piece[] = [];
  let x = 0;

  function endLine() {
    // A line without pieces takes its height from the highest of all the runs.
    const heights = (pieces.length > 0 ? pieces.map(({ run }) => run) : runs).map(heightOf);
    const last = pieces.findLast(({ text }) => text.trim() !== '');
    lines.push({ pieces, width: last ? last.x + last.width : 0, height: Math.max(0, ...heights) });
    [pieces, x] = [[], 0];
  }
  function put(text: string, run: Run) {
    const width = widthOf(text, run);
    pieces.push({ text, x, width, run });
    x += width;
  }
  // The small allowance absorbs rounding errors in the summed widths.
  const fits = (text: string, run: Run) => x + widthOf(text, run) <= room + 0.01;

  for (const run of runs) {
    for (const part of run.text.match(PARTS) ?? []) {
      // Blanks are put without asking for room, so they may hang over the edge and never open a
      // line by themselves.
      if (part === '\n') endLine();
      else if (part.trim() === '' || fits(part, run)) put(part, run);
      else {
        // At the start of a line there is nothing to end, and doing so would add an empty one.
        if (x > 0) endLine();
        // A word that is longer than the line goes on in the next one.
        let rest = Array.from(part);
        // Each round takes at least one letter, so the loop ends even without room: with room 0,
        // three letters make three lines.
        while (rest.length > 1 && !fits(rest.join(''), run)) {
          let count = 1;
          while (fits(rest.slice(0, count + 1).join(''), run)) count += 1;
          put(rest.slice(0, count).join(''), run);
          endLine();
          rest = rest.slice(count);
        }
        put(rest.join(''), run);
      }
    }
  }
  // An empty text still has one line, which gives it a height and the maximum below something to
  // work on.
  if (pieces.length > 0 || lines.length === 0) endLine();
  // Lines past the limit count neither for the width nor for the height.
  const shown = lines.slice(0, most);
  return {
    width: Math.max(...shown.map(({ width }) => width)),
    height: shown.reduce((sum, { height }) => sum + height, 0),
    lines: shown,
  };
}

/**
 * Size 14 gives 16.38.
 */
const heightOf = ({ lineHeight, size }: Run) => lineHeight ?? size * 1.17;

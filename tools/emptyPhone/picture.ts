// A picture of what the phone shows: every box and every line of letters stands where the phone puts it.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { chromium } from '@playwright/test';
import { launchOptions } from '../browser';
import { facesOf, iconFonts, letterFonts } from './fonts';
import { setLetters, type Letters } from './letters';
import { typedIn } from './layout';
import { WINDOW } from './natives';
import { escaped } from './twin';
import { isDialog, isInput, isSwitch, scrolls, seenChildren, type View } from './view';

type Props = View['props'];

function colour(value: unknown) {
  // Android colours are numbers with eight bits each of alpha, red, green and blue: 0xFF336699
  // becomes `rgb(51 102 153 / 1.00)`. The unsigned shift keeps alpha right for numbers that arrive
  // negative. Anything else gives undefined, so that each caller picks its own fallback.
  if (typeof value !== 'number') return undefined;
  const [red, green, blue] = [16, 8, 0].map((bits) => (value >> bits) & 255);
  return `rgb(${red} ${green} ${blue} / ${((value >>> 24) / 255).toFixed(2)})`;
}

/** The app's own pictures, by the names that Android gives to them. */
const pictures = new Map(
  readdirSync('src/assets', { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.(png|jpg)$/.test(file))
    .map((file) => {
      const name = `src/assets/${file}`.replace(/(@\dx)?\.\w+$/, '').toLowerCase();
      return [name.replaceAll('/', '_').replaceAll(/[^a-z0-9_]/g, ''), `src/assets/${file}`];
    }),
);

function imageIn({ source, src, contentFit, resizeMode }: Props) {
  // Either property may hold one source or a list; the first that is set counts, and none at all
  // leaves an empty uri.
  const [{ uri = '' } = {}] = [source, src].flat(2).filter(Boolean) as { uri?: string }[];
  const file = pictures.get(uri);
  const data = file ? `data:image/png;base64,${readFileSync(file, 'base64')}` : uri;
  const fit = [contentFit, resizeMode].find((one) => typeof one === 'string') ?? 'cover';
  // An image that cannot be loaded takes itself out, so no broken-image sign gets into the
  // picture. CSS says `fill` for what React Native calls `stretch`; the other names pass
  // unchanged.
  return `<img src="${escaped(data)}" onerror="this.remove()" style="object-fit:${fit === 'stretch' ? 'fill' : fit}">`;
}

/**
 * In the order in which CSS reads the four values of `border-radius`.
 */
const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
const SIDES = ['Top', 'Right', 'Bottom', 'Left'];

const pixels = (value: unknown) => (typeof value === 'number' ? `${value}px` : String(value));

function cssOf(view: View) {
  const { props, width, height } = view;
  // Boxes are nested and positioned absolutely, while a view's left and top count from the window.
  // So the parent's place is taken off: 36 inside a parent at 16 gives `left:20px`. Dialogs and
  // the root are drawn outside any other box and keep their figures.
  const isWindow = isDialog(view) || !view.parent;
  const { left, top } = isWindow ? { left: 0, top: 0 } : view.parent!;
  const css = [
    `left:${view.left - left}px;top:${view.top - top}px;width:${width}px;height:${height}px`,
    `background:${colour(props.backgroundColor) ?? 'none'};opacity:${Number(props.opacity ?? 1)}`,
    `border-radius:${CORNERS.map((corner) => pixels(props[`border${corner}Radius`] ?? props.borderRadius ?? 0)).join(' ')}`,
  ];
  for (const side of SIDES) {
    const thick = props[`border${side}Width`] ?? props.borderWidth;
    const paint = colour(props[`border${side}Color`] ?? props.borderColor) ?? 'black';
    if (thick) css.push(`border-${side.toLowerCase()}:${pixels(thick)} solid ${paint}`);
  }
  // Stands after the plain background in the same style, and so replaces it.
  if (Array.isArray(props.colors))
    css.push(`background:linear-gradient(${props.colors.map(colour).join()})`);
  // A browser's letters may be a hair wider than the box that fits them.
  if ((props.overflow === 'hidden' && !view.letters) || scrolls(view)) css.push('overflow:hidden');
  return css.join(';');
}

/** The first that is set. */
const paddingOf = (props: Props, ...keys: string[]) =>
  Number([...keys, 'padding'].map((key) => props[key]).find((value) => value !== undefined) ?? 0);

function linesOf({ lines }: Letters, view: View) {
  const { props, width, height } = view;
  const tall = lines.reduce((sum, line) => sum + line.height, 0);
  const isCentred = props.textAlignVertical === 'center' || isInput(view);
  const from = paddingOf(props, 'paddingLeft', 'paddingHorizontal');
  // Two lines of 16 in a centred box of 40 start at 4 and at 20. Otherwise the first line starts
  // below the top padding.
  let top = isCentred ? (height - tall) / 2 : paddingOf(props, 'paddingTop', 'paddingVertical');
  return lines.flatMap((line) => {
    // A line of 60 in a box of 100 leaves 40 free: it starts at 20 when centred and at 40 when set
    // to the right.
    const free = width - line.width;
    const start =
      props.textAlign === 'center' ? free / 2 : props.textAlign === 'right' ? free : from;
    const pieces = line.pieces.map(({ text, x, run }) => {
      const font = `${run.icons ? 400 : run.weight} ${run.size}px/${line.height}px ${run.icons ?? 'letters,bengali'}`;
      const place = `left:${start + x}px;top:${top}px`;
      return `<span style="${place};font:${font};color:${colour(run.color) ?? 'black'}">${escaped(text)}</span>`;
    });
    top += line.height;
    return pieces;
  });
}

/** Dialogs lie over everything else. */
function boxesOf(root: View) {
  // Grows while the boxes are built: a dialog met inside a window leaves nothing in its place and
  // is put at the end of this list.
  const windows = [root];
  const box = (view: View): string => {
    if (isDialog(view) && !windows.includes(view)) {
      windows.push(view);
      return '';
    }
    const parts = seenChildren(view).map(box);
    // The lines made from a view's letters take the place of its children's boxes; both together
    // would draw the text twice.
    if (view.letters) parts.splice(0, Infinity, ...linesOf(view.letters, view));
    if (isInput(view)) parts.push(...linesOf(setLetters(typedIn(view), view.width), view));
    if (/Image/.test(view.kind)) parts.push(imageIn(view.props));
    return `<div class="${isSwitch(view) ? 'switch' : ''}" style="${cssOf(view)}">${parts.join('')}</div>`;
  };
  let boxes = '';
  // The loop also reaches windows that are added while it runs, so a dialog within a dialog is
  // drawn too, after and therefore above the one that holds it.
  for (const window of windows) boxes += box(window);
  return boxes;
}

/**
 * With `border-box`, borders lie within the width and height that the layout gave. `pre` keeps a
 * line from being broken again by the browser. The switch needs `!important` to win over the
 * inline style from `cssOf`.
 */
const RULES = `
body{margin:0;text-rendering:geometricPrecision}
div,span{box-sizing:border-box;position:absolute;white-space:pre}
img{height:100%;width:100%}
.switch{background:#9cb!important;border-radius:14px!important}`;

export async function savePicture(root: View, file: string) {
  const browser = await chromium.launch(launchOptions());
  // The viewport is the phone's window, and the scale gives the saved picture two pixels for each
  // unit of layout.
  const page = await browser.newPage({ viewport: WINDOW, deviceScaleFactor: 2 });
  const fonts = facesOf({ ...letterFonts, ...iconFonts });
  await page.setContent(`<style>${fonts}${RULES}</style>${boxesOf(root)}`);
  await page.screenshot({ path: path.resolve(file) });
  await browser.close();
}

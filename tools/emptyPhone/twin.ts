// The same views as a browser lays them out, in the same letters. All screens were made there, so what
// stands elsewhere on the phone is a surprise to everybody.
import { chromium } from '@playwright/test';
import { launchOptions } from '../browser';
import { facesOf, letterFonts } from './fonts';
import { runsOf } from './letters';
import { linesOf } from './layout';
import { INSETS, WINDOW } from './natives';
import { isDialog, isDrawing, isInput, isSwitch, isText, seenChildren, type View } from './view';

/** Where a view stands in the browser's window. */
export type Place = { left: number; width: number };

const PLACING =
  /^(width|height|min|max|flex|align|justify|position$|inset|top|left|right|bottom|padding|margin|border\w*Width|gap|rowGap|columnGap|aspectRatio|overflow|display)/;
const FIGURE = /^(flexGrow|flexShrink|aspectRatio)$/;

/** React Native's names for what CSS calls otherwise. */
const renamed = (key: string) =>
  key
    .replace(/Horizontal$/, 'Inline')
    .replace(/Vertical$/, 'Block')
    .replace(/(Start|End)$/, 'Inline$1')
    .replaceAll(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** `padding` gives way to `paddingHorizontal`, and that to `paddingLeft`. */
const rank = (key: string) =>
  /^(padding|margin|flex|gap|inset|borderWidth)$/.test(key)
    ? 0
    : /(Horizontal|Vertical)$/.test(key)
      ? 1
      : 2;

function cssOf({ props }: View) {
  const placing = Object.entries(props).filter(([key]) => PLACING.test(key));
  return placing
    .toSorted(([one], [other]) => rank(one) - rank(other))
    .map(([key, value]) => {
      if (key === 'flex') return `flex:${Number(value)} 1 0%`;
      const size = typeof value === 'number' && !FIGURE.test(key) ? `${value}px` : String(value);
      return `${renamed(key)}:${size}`;
    })
    .join(';');
}

export const escaped = (text: string) =>
  text.replaceAll(/[&<>"]/g, (one) => `&#${one.charCodeAt(0)};`);

const lettersOf = (view: View) =>
  runsOf(view)
    .map(({ text, size, weight, icons, lineHeight, spacing }) => {
      if (icons) return `<i style="width:${size}px"></i>`;
      const line = lineHeight === undefined ? 'normal' : `${lineHeight}px`;
      const font = `${weight} ${size}px/${line} letters,bengali`;
      return `<span style="font:${font};letter-spacing:${spacing}px">${escaped(text)}</span>`;
    })
    .join('');

/** The page's text, and the views in the order of its elements. */
function pageOf(root: View) {
  const views: View[] = [];
  function element(view: View): string {
    views.push(view);
    const css = cssOf(view);
    if (isText(view)) {
      const lines = linesOf(view);
      const cut = lines === 1 ? 'one' : lines < Infinity ? 'few' : '';
      return `<p class="${cut}" style="-webkit-line-clamp:${lines};${css}">${lettersOf(view)}</p>`;
    }
    if (isInput(view)) return `<input style="${css}">`;
    // These two have a size of their own.
    if (isDrawing(view) || isSwitch(view))
      return `<div style="${css};width:${view.width}px;height:${view.height}px"></div>`;
    const kind = isDialog(view) ? 'dialog' : view.kind === 'RNCSafeAreaView' ? 'safe' : '';
    return `<div class="${kind}" style="${css}">${seenChildren(view).map(element).join('')}</div>`;
  }
  return { html: element(root), views };
}

/** What every view and text begins with in the web build. */
const RULES = `
body{margin:0;text-rendering:geometricPrecision}
div{align-items:stretch;border:0 solid;box-sizing:border-box;display:flex;flex-basis:auto;flex-direction:column;flex-shrink:0;min-height:0;min-width:0;position:relative}
p{border:0 solid;box-sizing:border-box;margin:0;overflow-wrap:break-word;position:relative;white-space:pre-wrap}
p.one{max-width:100%;overflow:hidden;text-overflow:ellipsis;white-space:pre}
p.few{-webkit-box-orient:vertical;display:-webkit-box;max-width:100%;overflow:clip}
i{display:inline-block}
input{border:0 solid;box-sizing:border-box;margin:0;min-width:0;padding:0}
.dialog{height:100%;left:0;position:fixed;top:0;width:100%}
.safe{padding-top:${INSETS.top}px}`;

const SCRIPT = `
const fontsReady = Promise.all([...document.fonts].map((font) => font.load()));
function placesIn(html) {
  document.body.innerHTML = html;
  return [...document.body.querySelectorAll('div,p,input')].map((one) => {
    const { left, width } = one.getBoundingClientRect();
    return { left, width };
  });
}`;

/** Answers a function that tells where a browser would place each view that can be seen. */
export async function browserTwin() {
  const browser = await chromium.launch(launchOptions());
  const page = await browser.newPage({ viewport: WINDOW, deviceScaleFactor: WINDOW.scale });
  await page.setContent(`<style>${facesOf(letterFonts)}${RULES}</style><script>${SCRIPT}</script>`);
  await page.evaluate('fontsReady.then(() => undefined)');

  return async (root: View) => {
    const { html, views } = pageOf(root);
    const places = await page.evaluate<Place[]>(`placesIn(${JSON.stringify(html)})`);
    return new Map(views.map((view, at) => [view, places[at]!]));
  };
}

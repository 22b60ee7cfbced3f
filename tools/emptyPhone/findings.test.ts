/*
 * Builds small view trees by hand and checks what the finders report of them: boxes that stand
 * otherwise than in a browser, texts past the window's edge, and letters that do not stand out. A
 * tree is made from the inside out, since each view becomes the parent of the children it is
 * given. The first finder compares the tree with a map of browser places, while the other two take
 * the list that seenIn makes of it.
 */
import { outsideTheWindow, standingElsewhere, unreadable } from './findings';
import type { Letters, Run } from './letters';
import { seenIn, type View } from './view';

/**
 * The bitwise or turns the colour into a signed 32-bit number, here -16744448. The finder's shifts
 * and masks read the same four bytes from it.
 */
const GREEN = 0xff00_8000 | 0;
const WHITE = 0xffff_ffff | 0;

type Given = Partial<View> & Pick<View, 'left' | 'width'>;

/**
 * What the caller gives replaces the defaults. The finders go up through parent, so it is set here
 * on every child.
 */
function view({ props = {}, children = [], ...given }: Given): View {
  const place = { tag: 0, kind: 'RCTView', owner: null, x: 0, y: 0, top: 0, height: 20 };
  const made: View = { ...place, props, children, ...given };
  for (const child of children) child.parent = made;
  return made;
}

function text(
  words: string,
  left: number,
  width: number,
  { lines = 1, color = 0xff00_0000 | 0 } = {},
) {
  const run: Run = { text: words, size: 14, weight: 400, spacing: 0, color };
  const line = { pieces: [{ text: words, x: 0, width, run }], width, height: 20 };
  // All lines are one shared object, which is enough where only their number counts.
  const letters: Letters = { width, height: 20 * lines, lines: Array(lines).fill(line) };
  const raw = view({ kind: 'RCTRawText', left, width, props: { text: words } });
  return view({ kind: 'RCTText', left, width, letters, children: [raw] });
}

/** Each view with its left edge and width in a browser. */
const inBrowser = (...places: [View, left: number, width: number][]) =>
  new Map(places.map(([one, left, width]) => [one, { left, width }]));

// The first box is 66 narrower than in the browser, the second 66 wider and 66 further left, all
// far above the limit of 9. The words and the row agree, so they are not named.
test('what shares a row otherwise than in a browser is told once, with both widths', () => {
  const words = text('Amount', 0, 50);
  const narrow = view({ left: 0, width: 93, children: [words] });
  const wide = view({ left: 109, width: 225 });
  const row = view({ left: 0, width: 334, children: [narrow, wide] });
  const places = inBrowser([row, 0, 334], [narrow, 0, 159], [words, 0, 50], [wide, 175, 159]);
  expect(standingElsewhere(places)).toEqual([
    '"Amount" is 93 wide at 0, but in a browser 159 at 0',
    '"RCTView" is 225 wide at 109, but in a browser 159 at 175',
  ]);
});

// The label wraps and is 179 - 129 = 50 narrower. That much is forgiven to the whole row, so the
// neighbour may start 50 earlier and be 50 wider.
test('the box around words that wrap may be narrower, and leave its room to a neighbour', () => {
  const label = text('Advance Adjustment Amount', 0, 129, { lines: 2 });
  const amount = text('BDT 0', 320, 38);
  const rest = view({ left: 145, width: 213, children: [amount] });
  const row = view({ left: 0, width: 358, children: [label, rest] });
  const places = inBrowser([row, 0, 358], [label, 0, 179], [rest, 195, 163], [amount, 320, 38]);
  expect(standingElsewhere(places)).toEqual([]);
});

// With a window of 390, the text from 380 ends at 420 and is told, unless a strip that scrolls
// sideways holds it.
test.each([
  ['in the window', 'RCTView', 300, 0],
  ['beyond it', 'RCTView', 380, 1],
  ['beyond it in a strip that scrolls', 'AndroidHorizontalScrollView', 380, 0],
])('a text %s', (_, kind, left, found) => {
  const box = view({ kind, left: 0, width: 390, children: [text('Late', left, 40)] });
  expect(outsideTheWindow(seenIn(box))).toHaveLength(found);
});

// The ground is probed near both ends of the line and in its middle. From 370 these points are
// 370.4, 380 and 389.6, and the last lies past the card's edge at 380, on white.
test.each([
  ['on a green card', 0, []],
  ['half beside it', 370, ['"Total" cannot be told from what lies behind it']],
])('white letters %s', (_, left, found) => {
  const letters = text('Total', left, 20, { color: WHITE });
  const card = view({
    left: 0,
    width: 380,
    props: { backgroundColor: GREEN },
    children: [letters],
  });
  expect(unreadable(seenIn(card))).toEqual(found);
});

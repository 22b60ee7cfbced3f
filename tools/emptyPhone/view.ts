import type { Letters } from './letters';

/** A native view that the app has asked for, with its place in the window once that is laid out. */
export type View = {
  tag: number;
  kind: string;
  props: Record<string, unknown>;
  /** React's side of it, where events go. */
  owner: unknown;
  children: View[];
  parent?: View;
  /** From its parent's corner. */
  x: number;
  y: number;
  /** From the window's corner. */
  left: number;
  top: number;
  width: number;
  height: number;
  letters?: Letters;
};

export const isText = ({ kind }: View) => kind === 'RCTText';
export const isInput = ({ kind }: View) => kind === 'AndroidTextInput';
export const isSwitch = ({ kind }: View) => kind === 'AndroidSwitch';
export const isDrawing = ({ kind }: View) => kind.startsWith('RNSVG');
export const isTab = ({ props }: View) => props.role === 'tab';
export const isDialog = ({ kind }: View) => kind === 'RCTModalHostView';
export const scrolls = ({ kind }: View) => kind.endsWith('ScrollView');

/** Over the page beside an open drawer. No drawer opens here, nor does what fades it run. */
const isShade = ({ children }: View) => children[0]?.props.accessibilityLabel === 'Close drawer';

const isHidden = (view: View) =>
  view.props.display === 'none' ||
  view.props.opacity === 0 ||
  view.kind === 'RNSScreenStackHeaderConfig' ||
  isShade(view);

/** What can be seen of its children: of a stack of screens only the one on top. */
export function seenChildren({ kind, children }: View) {
  const seen = children.filter((child) => !isHidden(child));
  return kind === 'RNSScreenStack' ? seen.slice(-1) : seen;
}

/** It and all that can be seen in it, from the ground up. */
export function seenIn(view: View, all: View[] = []) {
  all.push(view);
  for (const child of seenChildren(view)) seenIn(child, all);
  return all;
}

/** What it lies in, from the inside out. */
export function around(view: View) {
  const boxes: View[] = [];
  for (let box = view.parent; box; box = box.parent) boxes.push(box);
  return boxes;
}

/** What a screen reader says of it. */
export const spokenName = (view: View) =>
  typeof view.props.accessibilityLabel === 'string' ? view.props.accessibilityLabel : wordsOf(view);

/** Without the glyphs of icons, which are letters of no alphabet. */
export const wordsOf = (view: View) =>
  textOf(view)
    .replaceAll(/[\ue000-\uf8ff\u{f0000}-\u{fffff}•]/gu, '')
    .trim();

const textOf = ({ kind, props, children }: View): string =>
  kind === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

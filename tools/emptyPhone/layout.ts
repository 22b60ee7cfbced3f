// Places views with the engine that React Native has on a phone.
import {
  Align,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
  loadYoga,
  type MeasureFunction,
  type Node,
} from 'yoga-layout/load';
import { runsOf, setLetters } from './letters';
import { INSETS, WINDOW } from './natives';
import { isDialog, isDrawing, isInput, isSwitch, isText, seenChildren, type View } from './view';

/**
 * The value is never, so that setters with different value types fit into one table. The caller
 * has to cast.
 */
type Put = (node: Node, value: never) => unknown;

/**
 * The empty name is the property without a side, as in margin or borderWidth.
 */
const SIDES = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Left: Edge.Left,
  Right: Edge.Right,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
};
/**
 * Makes one table entry for each side, so that marginLeft, for example, leads to setMargin with
 * Edge.Left.
 */
const sides = (name: (side: string) => string, set: (edge: Edge) => Put) =>
  Object.fromEntries(Object.entries(SIDES).map(([side, edge]) => [name(side), set(edge)]));

const ALIGN = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
};
const JUSTIFY = {
  'flex-start': Justify.FlexStart,
  center: Justify.Center,
  'flex-end': Justify.FlexEnd,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};
const DIRECTION = {
  row: FlexDirection.Row,
  column: FlexDirection.Column,
  'row-reverse': FlexDirection.RowReverse,
  'column-reverse': FlexDirection.ColumnReverse,
};
const OVERFLOW = {
  visible: Overflow.Visible,
  hidden: Overflow.Hidden,
  scroll: Overflow.Scroll,
};

/** The part of a style that places a view. */
const styles: Record<string, Put> = {
  ...sides(
    (side) => `margin${side}`,
    (edge) => (node, value) => node.setMargin(edge, value),
  ),
  ...sides(
    (side) => `padding${side}`,
    (edge) => (node, value) => node.setPadding(edge, value),
  ),
  ...sides(
    (side) => `border${side}Width`,
    (edge) => (node, value) => node.setBorder(edge, value),
  ),
  inset: (node, value) => node.setPosition(Edge.All, value),
  left: (node, value) => node.setPosition(Edge.Left, value),
  right: (node, value) => node.setPosition(Edge.Right, value),
  top: (node, value) => node.setPosition(Edge.Top, value),
  bottom: (node, value) => node.setPosition(Edge.Bottom, value),
  width: (node, value) => node.setWidth(value),
  height: (node, value) => node.setHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  maxHeight: (node, value) => node.setMaxHeight(value),
  flex: (node, value) => node.setFlex(value),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  aspectRatio: (node, value) => node.setAspectRatio(Number(value)),
  gap: (node, value) => node.setGap(Gutter.All, value),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
  alignItems: (node, value) => node.setAlignItems(ALIGN[value]),
  alignSelf: (node, value) => node.setAlignSelf(ALIGN[value]),
  justifyContent: (node, value) => node.setJustifyContent(JUSTIFY[value]),
  flexDirection: (node, value) => node.setFlexDirection(DIRECTION[value]),
  flexWrap: (node, value) => node.setFlexWrap(value === 'wrap' ? Wrap.Wrap : Wrap.NoWrap),
  overflow: (node, value) => node.setOverflow(OVERFLOW[value]),
  // Any value but absolute counts as relative.
  position: (node, value) =>
    node.setPositionType(value === 'absolute' ? PositionType.Absolute : PositionType.Relative),
};

/**
 * In points, whatever room the layout offers.
 */
const SWITCH = { width: 47, height: 27 };

/** What a text asks for is rounded up to a whole pixel, so that none of its words wraps. */
const wholePixels = (points: number) => Math.ceil(points * WINDOW.scale) / WINDOW.scale;

/** At most. */
export const linesOf = ({ props: { numberOfLines: lines } }: View) =>
  typeof lines === 'number' && lines > 0 ? lines : Infinity;

/**
 * Gives a measuring function to views whose size comes from their own content, and undefined to
 * those that are sized by style and children. The runs are gathered once, but the lines are broken
 * anew at each call, because the engine may ask several times with different widths.
 */
function sizeOf(view: View): MeasureFunction | undefined {
  if (isSwitch(view)) return () => SWITCH;
  if (!isText(view) && !isInput(view)) return undefined;
  const runs = isText(view) ? runsOf(view) : typedIn(view);
  const mayWrap = isText(view) || view.props.multiline === true;
  return (width, widthMode, height, heightMode) => {
    // In the Undefined mode there is no limit, and the width passed along means nothing.
    const room = widthMode === MeasureMode.Undefined ? Infinity : width;
    // A field of one line gets endless room, so its words never break at the edge.
    const letters = setLetters(runs, mayWrap ? room : Infinity, linesOf(view));
    // An exact size is kept as it is. Otherwise 50.1 points become 138 pixels, which is 50.18
    // points, but never more than the room.
    return {
      width: widthMode === MeasureMode.Exactly ? width : Math.min(wholePixels(letters.width), room),
      height: heightMode === MeasureMode.Exactly ? height : wholePixels(letters.height),
    };
  };
}

/** What stands in a field. */
export function typedIn({ props }: View) {
  // An empty field shows its placeholder in the placeholder's colour, and a single blank if it has
  // none. The result is shaped like a text with one raw child, so that runsOf can read it.
  const { text, placeholder, placeholderTextColor } = props;
  const shown = text ? props : { ...props, color: placeholderTextColor };
  const letters = { kind: 'RCTRawText', props: { text: text || placeholder || ' ' }, children: [] };
  return runsOf({ kind: 'RCTText', props: shown, children: [letters] });
}

/** The room that Android leaves around what is typed, where the style does not say. */
const AROUND_INPUT = { paddingLeft: 4, paddingRight: 4, paddingTop: 10, paddingBottom: 11 };
/**
 * The scale comes along with the window's size, but has no setter in the table and is passed over.
 */
const WHOLE_WINDOW = { position: 'absolute', left: 0, top: 0, ...WINDOW };

/**
 * Adds to a view's own props what its kind brings with it. Where the own props are spread last
 * they win over the defaults.
 */
function styleOf(view: View): Record<string, unknown> {
  const { kind, props } = view;
  if (isDialog(view)) return WHOLE_WINDOW;
  if (isDrawing(view)) return { width: props.bbWidth, height: props.bbHeight, ...props };
  if (isInput(view)) {
    // A single padding in the props, on whichever side, drops all four defaults.
    const isSet = Object.keys(props).some((key) => key.startsWith('padding'));
    return isSet ? props : { ...AROUND_INPUT, ...props };
  }
  if (kind === 'RNCSafeAreaView') {
    // Unless the top edge is off, the inset replaces a paddingTop from the props.
    const { top } = (props.edges ?? {}) as { top?: string };
    return top === 'off' ? props : { ...props, paddingTop: INSETS.top };
  }
  return props;
}

/** Tells each view that can be seen its place. */
export type LayOut = (root: View) => void;

/**
 * Loading the engine is asynchronous, but the function it resolves to is not, and it can be used
 * for one tree after another with the same config.
 */
export async function layoutEngine(): Promise<LayOut> {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setErrata(Errata.All); // as React Native does
  // Yoga then rounds places and sizes to whole pixels, steps of 1/2.75 point.
  config.setPointScaleFactor(WINDOW.scale);

  // Makes the nodes for a view and what is below it. Props without a setter, such as colours, are
  // skipped.
  function build(view: View) {
    const node = yoga.Node.create(config);
    for (const [key, value] of Object.entries(styleOf(view)))
      if (value !== undefined && value !== null) styles[key]?.(node, value as never);
    const size = sizeOf(view);
    // Yoga allows no children under a node that measures itself, so those of a text stay out of
    // the tree. Those of a drawing stay out too.
    if (size) node.setMeasureFunc(size);
    else if (!isDrawing(view))
      seenChildren(view).forEach((child, at) => node.insertChild(build(child), at));
    return node;
  }

  // Copies the results to the views, parents first, because a child adds its offset to its
  // parent's place in the window. Children and nodes are matched by index, so seenChildren must
  // give the same order here as in build.
  function place(view: View, node: Node, parent?: View) {
    const { left: x, top: y, width, height } = node.getComputedLayout();
    const [right, down] = shiftOf(view);
    // A dialog starts from the window's corner, wherever its parent stands.
    const from = isDialog(view) || !parent ? { left: 0, top: 0 } : parent;
    // A parent at 16 and a child with x 8 and translateX 4 give 28. What is inside the child moves
    // along, as it starts from this sum.
    const at = { left: from.left + x + right, top: from.top + y + down };
    Object.assign(view, { parent, x, y, width, height, ...at });
    if (isText(view)) {
      const padding = [Edge.Left, Edge.Right].map((edge) => node.getComputedPadding(edge));
      const room = width - padding.reduce((sum, one) => sum + one, 0);
      // The lines are broken once more for the final width, as the last measuring may have been
      // for another. One pixel of slack keeps the engine's rounding from wrapping a word that had
      // fitted.
      view.letters = setLetters(runsOf(view), room + 1 / WINDOW.scale, linesOf(view));
    } else if (node.getChildCount() > 0)
      seenChildren(view).forEach((child, at) => place(child, node.getChild(at), view));
  }

  return (root) => {
    const node = build(root);
    node.calculateLayout(WINDOW.width, WINDOW.height);
    place(root, node);
    // The nodes live in the engine's own memory, which the garbage collector does not clear. They
    // can go only after place has read them.
    node.freeRecursive();
  };
}

/** How far a view is moved after all have their places. */
function shiftOf({ props }: View) {
  // Only the list form of transform is read.
  const steps = Array.isArray(props.transform)
    ? (props.transform as Record<string, unknown>[])
    : [];
  // Steps of one kind add up, so 10 and -4 move the view by 6. A value that is no number, such as
  // a percentage, counts as 0.
  const by = (key: string) =>
    steps.reduce((sum, step) => sum + (typeof step[key] === 'number' ? step[key] : 0), 0);
  return [by('translateX'), by('translateY')] as const;
}

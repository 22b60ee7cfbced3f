// Android's half of React Native's renderer: it keeps the views that the app asks for, places them,
// and answers where they are.
import type { LayOut } from './layout';
import { INSETS, WINDOW } from './natives';
import { seenIn, type View } from './view';

type Props = View['props'];
type Tell = (owner: unknown, event: string, facts: object) => void;
type Answer = (...figures: number[]) => void;

/**
 * The place of a view until a layout has given it one.
 */
const NOWHERE = { x: 0, y: 0, left: 0, top: 0, width: 0, height: 0 };

/** React takes a property back by sending it without a value. */
const merged = (props: Props, changes: Props | null) =>
  Object.fromEntries(
    Object.entries({ ...props, ...changes }).filter(
      ([, value]) => value !== null && value !== undefined,
    ),
  );

export function shadowTree(layOut: LayOut, tell: Tell) {
  let root: View = {
    ...NOWHERE,
    tag: 1,
    kind: 'Window',
    props: { width: WINDOW.width, height: WINDOW.height },
    owner: null,
    children: [],
  };
  // False from a change until `tree` is next asked for. Layout is put off till then, so several
  // changes in a row cost only one.
  let isPlaced = true;
  let drawn = 0;
  let isToTell = false;
  // React may hold an older clone of a view; its tag leads to the one in the present tree, which
  // has the valid place.
  let byTag = new Map<number, View>();
  const told = new Map<number, string>();
  /** What was set behind React's back, such as by animations. It outlives the next drawing. */
  const moved = new Map<number, Props>();

  function tree() {
    if (!isPlaced) {
      isPlaced = true;
      byTag = new Map(seenIn(root).map((view) => [view.tag, view]));
      // Before the layout, since these properties may change it. Tags that are no longer in the
      // tree are passed over.
      for (const [tag, props] of moved) Object.assign(byTag.get(tag)?.props ?? {}, props);
      layOut(root);
    }
    return root;
  }

  function tellPlaces() {
    // Cleared before anybody is told, so that a drawing set off by a layout handler gets a round
    // of its own.
    isToTell = false;
    tree();
    for (const { tag, kind, props, owner, x, y, width, height } of byTag.values()) {
      const place = { x, y, width, height };
      // Such as "0,8,320,48". A view hears of its place again only when one of the four figures
      // has changed.
      const said = Object.values(place).join();
      if (!props.onLayout || told.get(tag) === said) continue;
      told.set(tag, said);
      tell(owner, 'topLayout', { layout: place });
      if (kind === 'RNCSafeAreaProvider') {
        tell(owner, 'topInsetsChange', { insets: INSETS, frame: place });
      }
    }
  }

  // Places everything first if need be. For a view that is not in the tree it gives undefined, and
  // the measuring methods then do not answer.
  const placeOf = ({ tag }: View) => (tree(), byTag.get(tag));
  const copy = (view: View, children: View[], changes: Props | null = null): View => ({
    ...view,
    children,
    props: changes ? merged(view.props, changes) : view.props,
  });

  const fabric = {
    createNode: (tag: number, kind: string, _root: number, props: Props, owner: unknown): View => ({
      ...NOWHERE,
      tag,
      kind,
      props: merged({}, props),
      owner,
      children: [],
    }),
    cloneNode: (view: View) => copy(view, view.children),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, children),
    cloneNodeWithNewProps: (view: View, props: Props) => copy(view, view.children, props),
    // The second argument may be the children or already the properties; in the latter case the
    // clone starts without children.
    cloneNodeWithNewChildrenAndProps: (view: View, first: View[] | Props, second?: Props) =>
      Array.isArray(first) ? copy(view, first, second) : copy(view, [], first),
    appendChild(parent: View, child: View) {
      parent.children.push(child);
      return parent;
    },
    createChildSet: (): View[] => [],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot(_root: number, set: View[]) {
      root = { ...root, children: set };
      isPlaced = false;
      drawn += 1;
      // Drawings that follow at once share one pending round of `tellPlaces`.
      if (!isToTell) setImmediate(tellPlaces);
      isToTell = true;
    },
    measure(view: View, answer: Answer) {
      const at = placeOf(view);
      // The figures are taken now, but the answer comes later, never within the call itself. The
      // first two are x and y, the last two the place in the window.
      if (at) setImmediate(answer, at.x, at.y, at.width, at.height, at.left, at.top);
    },
    measureInWindow(view: View, answer: Answer) {
      const at = placeOf(view);
      if (at) setImmediate(answer, at.left, at.top, at.width, at.height);
    },
    measureLayout(view: View, other: View, _onFail: () => void, answer: Answer) {
      const [at, from] = [placeOf(view), placeOf(other)];
      // A view at left 36, measured against one at 16, is answered 20.
      if (at && from)
        setImmediate(answer, at.left - from.left, at.top - from.top, at.width, at.height);
    },
    getBoundingClientRect(view: View) {
      const { left, top, width, height } = placeOf(view) ?? NOWHERE;
      return [left, top, width, height];
    },
    setNativeProps({ tag }: View, props: Props) {
      // Adds to what was set before on the same tag. This does not count as a drawing, so an
      // animation that goes through here does not keep `settled` waiting by the drawn count.
      moved.set(tag, { ...moved.get(tag), ...props });
      isPlaced = false;
    },
    // Equal to the default priority below, whatever event is being handled.
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
  };

  return { fabric, tree, drawn: () => drawn };
}

// A text outside a `Text` is an error on the phone, but neither the browser nor the test renderer
// minds it. So every drawing is looked through as React commits it, however briefly it stays.
import { complain } from './complaints';

/** What is read of React's own record of a drawn element. */
type Fiber = {
  tag: number;
  type: string | { displayName?: string; name?: string } | null;
  memoizedProps: unknown;
  child: Fiber | null;
  sibling: Fiber | null;
  /** The same element in the drawing before. */
  alternate: Fiber | null;
};

const BARE_TEXT = 6;
const HOLDS_TEXT = /^(Text|TextInput|RCTText|RCTVirtualText)$/;

export const onCommit = (_renderer: unknown, root: { current: Fiber }) =>
  lookThrough(root.current, false, []);

function lookThrough(parent: Fiber, mayHoldText: boolean, path: string[]) {
  if (parent.child === parent.alternate?.child) return; // nothing below it has changed
  for (let fiber = parent.child; fiber; fiber = fiber.sibling) {
    const { tag, type, memoizedProps } = fiber;
    if (tag === BARE_TEXT && !mayHoldText) {
      const place = path.slice(-8).join(' > ');
      complain(`The text ${JSON.stringify(memoizedProps)} stands outside a <Text>, in ${place}`);
    }
    if (typeof type === 'string') {
      lookThrough(fiber, HOLDS_TEXT.test(type), path);
    } else {
      const name = type?.displayName ?? type?.name;
      lookThrough(fiber, mayHoldText, name ? [...path, name] : path);
    }
  }
}

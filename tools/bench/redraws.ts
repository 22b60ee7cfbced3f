import type { Page } from '@playwright/test';

/** What is needed of React's own record of a component. */
type Fiber = {
  type: unknown;
  memoizedProps: { children?: unknown } | null;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
};

type Redrawn = { renders: number; texts: string[] };
type Counting = { redrawn: Redrawn };

/** Listens where React's developer tools would, so that the release build is measured as it is. */
export const countRedrawn = (page: Page) =>
  page.addInitScript(() => {
    const counting = Object.assign(window, { redrawn: { renders: 0, texts: [] } } as Counting);

    function visit(fiber: Fiber) {
      const { type, memoizedProps: props, alternate: before } = fiber;
      const isText = typeof type === 'string' && typeof props?.children === 'string';
      if (isText && props !== before?.memoizedProps)
        counting.redrawn.texts.push(String(props.children));
      if (fiber.child === before?.child) return; // React skipped all below
      for (let child = fiber.child; child; child = child.sibling) visit(child);
    }

    Object.assign(window, {
      __REACT_DEVTOOLS_GLOBAL_HOOK__: {
        supportsFiber: true,
        inject: () => 1,
        onCommitFiberRoot(_: number, root: { current: Fiber }) {
          counting.redrawn.renders++;
          visit(root.current);
        },
      },
    });
  });

/** How often React has drawn since the last call, and the texts that it went through. */
export const redrawnSince = (page: Page) =>
  page.evaluate(() => {
    const counting = window as unknown as Counting;
    const { redrawn } = counting;
    counting.redrawn = { renders: 0, texts: [] };
    return redrawn;
  });

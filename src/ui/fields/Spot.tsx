import { createContext, use, useEffect, useRef, type RefObject } from 'react';
import { View, type ViewProps } from 'react-native';

export type SpotRef = RefObject<View | null>;

type Scrolled = {
  control: object;
  /** Where its fields stand at the moment, by their names. */
  spots: Map<string, SpotRef>;
  showMissing: () => void;
};

/** The form whose page scrolls to the first field that is missing. */
export const ScrolledForm = createContext<Scrolled | undefined>(undefined);

const Around = createContext<SpotRef>({ current: null });

/** A box that is scrolled into view when a field in it is missing. `Fields` makes one of each line. */
export function Spot(props: ViewProps) {
  const view = useRef<View>(null);
  return (
    <Around value={view}>
      <View ref={view} collapsable={false} {...props} />
    </Around>
  );
}

/**
 * After a failed check the form calls the first of its fields that can take the cursor. On a page that
 * scrolls, each answers by showing the topmost one that is missing: a cursor would stop the scrolling, and
 * pass over the pick lists.
 */
export function useSpot(
  { control, name }: { control: object; name: string },
  answer: (to: { focus: () => void }) => void,
) {
  const form = use(ScrolledForm);
  const spot = use(Around);
  const own = form?.control === control ? form : undefined;
  useEffect(() => {
    if (!own) return;
    answer({ focus: own.showMissing });
    own.spots.set(name, spot);
    return () => void own.spots.delete(name);
  }, [own, name, spot, answer]);
  return own !== undefined;
}

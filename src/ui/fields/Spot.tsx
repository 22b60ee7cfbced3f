import { createContext, use, useEffect, useRef, useState } from 'react';
import type { ReactNode, RefObject } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { View, type ScrollView, type ViewProps } from 'react-native';

// How a form's page brings the topmost field that is missing into view: a red line is all that is said of it.

type SpotRef = RefObject<View | null>;

type Scrolled = {
  control: object;
  /** Where its fields stand at the moment, by their names. */
  spots: Map<string, SpotRef>;
  showMissing: () => void;
};

const ScrolledForm = createContext<Scrolled | undefined>(undefined);

const Around = createContext<SpotRef>({ current: null });

const ROOM_ABOVE = 56;

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  scroller: RefObject<ScrollView | null>;
  children: ReactNode;
};

/** What a page with a form scrolls. `Page` makes it. */
export function FormBody<Values extends FieldValues>({ form, scroller, children }: Props<Values>) {
  const body = useRef<View>(null);
  const [scrolled] = useState(() => {
    const spots = new Map<string, SpotRef>();
    function showMissing() {
      let first = Infinity;
      for (const [name, { current: view }] of spots) {
        if (!body.current || !form.getFieldState(name as Path<Values>).invalid) continue;
        view?.measureLayout(body.current, (_left, top) => {
          first = Math.min(first, top);
          scroller.current?.scrollTo({ y: Math.max(first - ROOM_ABOVE, 0) });
        });
      }
    }
    return { control: form.control, spots, showMissing };
  });
  return (
    <ScrolledForm value={scrolled}>
      <View ref={body} collapsable={false}>
        {children}
      </View>
    </ScrolledForm>
  );
}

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

/*
 * Wraps the content of a form in one measurable view and hands down the form's control, a map of
 * named spots and the function that scrolls to the topmost invalid one.
 */
import { useRef, useState, type ReactNode, type RefObject } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { View, type ScrollView } from 'react-native';
import { ScrolledForm, type SpotRef } from '@/ui/fields/Spot';

const ROOM_ABOVE = 56;

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  scroller: RefObject<ScrollView | null>;
  children: ReactNode;
};

/** Brings the topmost field that is missing into view: a red line is all that is said of it. */
export function FormBody<Values extends FieldValues>({ form, scroller, children }: Props<Values>) {
  const body = useRef<View>(null);
  // Built once, so the map keeps its entries over later renders.
  const [scrolled] = useState(() => {
    const spots = new Map<string, SpotRef>();
    function showMissing() {
      let first = Infinity;
      for (const [name, { current: view }] of spots) {
        if (!body.current || !form.getFieldState(name as Path<Values>).invalid) continue;
        // The order of the answers does not matter: tops of 300 and then 120 scroll to 244 and
        // then to 64, and a top of 40 to 0.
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

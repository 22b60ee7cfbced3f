import { useRef, useState, type RefCallback } from 'react';
import type { FieldValues, Path, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View, type ScrollView } from 'react-native';
import { keepCursorOut, NamesBelow } from '@/ui/fields/useField';
import { holdsMuch } from '../drafts/gathered';
import { useAsksToLeave } from '../drafts/useAsksToLeave';
import { Fields, type Field } from './Fields';

type Names<Values extends FieldValues> = Iterable<Path<Values>>;

/** The `ref` of the view around these fields. */
export type PlaceOf<Values extends FieldValues> = (names: Names<Values>) => RefCallback<View>;

const ROOM_ABOVE = 56;

/**
 * For a form of more than a screenful. A red line is all that is said of a missing field, so the first
 * is brought into view: `handleSubmit(send, showMissing)`. The page has the `scroller`, and its content
 * the `ref={page}`. Nor is such a form left unasked once several fields are filled.
 */
export function useFirstMissing<Values extends FieldValues>(form: UseFormReturn<Values>) {
  keepCursorOut(form.control);
  useAsksToLeave(() => holdsMuch(form));
  const scroller = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const [places] = useState(() => new Set<{ view: View | null; names: Names<Values> }>());

  function showMissing() {
    let first = Infinity;
    for (const { view, names } of places) {
      if (!page.current || ![...names].some((name) => form.getFieldState(name).invalid)) continue;
      view?.measureLayout(page.current, (_left, top) => {
        first = Math.min(first, top);
        scroller.current?.scrollTo({ y: Math.max(first - ROOM_ABOVE, 0) });
      });
    }
  }

  const place: PlaceOf<Values> = (names) => (view) => {
    const held = { view, names };
    places.add(held);
    return () => void places.delete(held);
  };

  return { scroller, page, place, showMissing };
}

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  place: PlaceOf<Values>;
  fields: readonly Field<Values>[];
};

/** Fields to which the form can scroll, also those that the screen draws itself: at most a screenful. */
export function FieldBlock<Values extends FieldValues>({ form, place, fields }: Props<Values>) {
  const [names] = useState(() => new Set<Path<Values>>());
  return (
    <View ref={place(names)} collapsable={false}>
      <NamesBelow value={names}>
        <Fields form={form} fields={fields} />
      </NamesBelow>
    </View>
  );
}

/** The same for any number of fields: the form scrolls to the very line. */
export const FieldLines = <Values extends FieldValues>({ fields, ...others }: Props<Values>) => (
  <View style={styles.lines}>
    {fields.map(
      (field, at) => field !== false && <FieldBlock key={at} fields={[field]} {...others} />,
    )}
  </View>
);

const styles = StyleSheet.create({ lines: { gap: 20 } }); // as between `Fields`

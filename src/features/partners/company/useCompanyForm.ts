import { useRef, useState } from 'react';
import { useForm, type Path } from 'react-hook-form';
import type { ScrollView, View } from 'react-native';
import { readDraft } from '../draft';
import { valuesOf, type CompanyValues } from './values';

/** Some fields that stand together, and where. */
type Place = { view: View | null; names: Path<CompanyValues>[] };

const ROOM_ABOVE = 56;

/**
 * The form is filled from the draft once, as it opens. The step before it may still be replacing
 * that draft, which must not cost the partner what was typed meanwhile.
 */
export function useCompanyForm() {
  const [draft] = useState(readDraft);
  const [defaultValues] = useState(() => valuesOf(draft));
  const form = useForm({ defaultValues, shouldFocusError: false });
  const scroller = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const [places] = useState(() => new Set<Place>());

  /** A red line is all that is said, and the form is many screens long: the first is brought into view. */
  function showMissing() {
    let first = Infinity;
    for (const { view, names } of places) {
      if (!page.current || !names.some((name) => form.getFieldState(name).invalid)) continue;
      view?.measureLayout(page.current, (_left, top) => {
        first = Math.min(first, top);
        scroller.current?.scrollTo({ y: Math.max(first - ROOM_ABOVE, 0) });
      });
    }
  }

  return {
    form,
    header: draft.header,
    scroller,
    page,
    /** The `ref` of the view around these fields. */
    place: (names: Place['names']) => (view: View | null) => {
      const place = { view, names };
      places.add(place);
      return () => void places.delete(place);
    },
    whenFilled: (send: () => void) => void form.handleSubmit(() => send(), showMissing)(),
  };
}

export type CompanyForm = Pick<ReturnType<typeof useCompanyForm>, 'form' | 'header' | 'place'>;

import { observable, runInAction } from 'mobx';
import { useCallback, useEffect, useId, useRef, useState, type ComponentType } from 'react';
import { useForm, type DefaultValues, type FieldValues, type UseFormReturn } from 'react-hook-form';
import { useObserved } from '@/session/useObserved';
import { NoRecord } from '../details/NoRecord';
import type { Restored } from '../forms/restored';
import { rowsWithNews, showNews } from '../forms/showNews';
import { hasGrown, holdsNewRows } from '../leaving/gathered';
import { useAsksToLeave } from '../leaving/useAsksToLeave';
import type { ScreenProps } from '../screens';
import { useLatest } from '../useLatest';

// Forms whose further screens write into their fields and their lists.

export type FormDraft<Values extends FieldValues, Rows> = {
  /** What a further screen is opened with: `['AddSupplierOfRFQ', { draft: draft.key }]`. */
  key: string;
  form: UseFormReturn<Values>;
  /** The form's lists, as they are now. A screen that draws them takes `useRows`. */
  rows: () => Rows;
  change: (change: (rows: Rows) => Partial<Rows>) => void;
  /** Puts in what a stored record has, which is no unsaved work. */
  fill: (rows: Partial<Rows>) => void;
};

/** One of a draft's lists; a change of another redraws nothing. `pick` has to be a constant. */
export function useRows<Rows, Picked>(draft: { rows: () => Rows }, pick: (rows: Rows) => Picked) {
  return useObserved(useCallback(() => pick(draft.rows()), [draft, pick]));
}

/**
 * Fills the form with a stored record when that has come, and not again while it stands. Answers the record
 * that is on show, and for the action that writes it back a `still`, to which `read` has to be added. By
 * `keyOf` a row is known again, whatever was changed in it here or by somebody else.
 */
export function useFilling<Values extends FieldValues, Rows extends object, Stored extends object>(
  draft: FormDraft<Values, Rows>,
  loaded: Stored | undefined,
  read: (stored: Stored) => { values: Restored<NoInfer<Values>>; rows: NoInfer<Rows> },
  keyOf?: (row: never) => unknown,
) {
  const { form, fill } = draft;
  const reading = useLatest(read);
  useEffect(() => {
    if (!loaded) return;
    const { values, rows } = reading.current(loaded);
    form.reset(values);
    fill(rows);
  }, [form, fill, loaded, reading]);

  const [news, setNews] = useState<Stored>();
  const stored = news ?? loaded;
  function show([now]: Stored[]) {
    if (!stored || !now) return;
    const [before, after] = [read(stored), read(now)];
    const merged = rowsWithNews(draft.rows(), before.rows, after.rows, keyOf);
    showNews(form, before.values, after.values);
    fill(after.rows);
    draft.change(() => merged);
    setNews(now);
  }
  return { stored, still: { shown: () => stored, show } };
}

/** One of a draft's lists after a row was removed. */
export const without = <Row,>(rows: readonly Row[], gone: Row) =>
  rows.filter((row) => row !== gone);

/** Empties one of a draft's lists, and answers what was in it. */
export function takeAll<Rows, Name extends keyof Rows>(
  { rows, change }: { rows: () => Rows; change: (change: () => Partial<Rows>) => void },
  name: Name,
) {
  const taken = rows()[name];
  change(() => ({ [name]: [] }) as Partial<Rows>);
  return taken;
}

/**
 * The drafts of one kind of form, whose further screens write into its fields and its lists. A draft
 * lives as long as its form is open, and the user is asked before rows are thrown away with it; for lines
 * that outlast the form, take `useDraft`.
 */
export function formDrafts<Values extends FieldValues, Rows extends object>(noRows: Rows) {
  type Draft = FormDraft<Values, Rows>;
  const open = new Map<string, Draft>();

  /** For the form itself. */
  function useOwnDraft(defaultValues?: DefaultValues<Values>): Draft {
    const key = useId();
    const form = useForm<Values>({ defaultValues });
    const first = useRef(noRows);
    const [draft] = useState((): Draft => {
      const held = observable.box(noRows, { deep: false });
      const rows = () => held.get();
      const change: Draft['change'] = (to) =>
        runInAction(() => held.set({ ...rows(), ...to(rows()) }));
      const fill: Draft['fill'] = (stored) => {
        change(() => stored);
        first.current = rows();
      };
      return { key, form, rows, change, fill };
    });
    useAsksToLeave(
      () =>
        holdsNewRows(draft.rows(), first.current) ||
        hasGrown(form.getValues(), defaultValues ?? {}),
    );
    useEffect(() => {
      open.set(draft.key, draft);
      return () => void open.delete(draft.key);
    }, [draft]);
    return draft;
  }

  /** For a further screen that has something to show also without a form below it. */
  const draftOf = (key: string | undefined) => open.get(key ?? '');

  /**
   * Makes a further screen; `More` is what it is opened with beside the draft. Opened without a form
   * below it, it has only its title.
   */
  function furtherScreen<More = unknown>(
    title: string,
    Body: ComponentType<{ title: string; draft: Draft; params: Partial<More> }>,
  ) {
    return function FurtherScreen({ route }: ScreenProps<{ draft: string } & More>) {
      const draft = draftOf(route.params.draft);
      return draft ? (
        <Body key={draft.key} title={title} draft={draft} params={route.params} />
      ) : (
        <NoRecord title={title} />
      );
    };
  }

  return { useOwnDraft, draftOf, furtherScreen };
}

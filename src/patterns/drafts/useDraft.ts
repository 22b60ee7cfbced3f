import { useFocusEffect, useRoute } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { useEffect, useId, useMemo, useState } from 'react';
import { useObserved } from '@/session/useObserved';
import type { DraftOwnersStore } from '@/store/models/selections';
import { rootStore } from '@/store/RootStore';
import { useAsksToLeave } from '../leaving/useAsksToLeave';
import { useLatest } from '../useLatest';

// Lines that a form and its further screens gather in the store's tree: chosen people, a request's items.
// What only one kind of form gathers needs no place there: see `formDrafts`.

/** One of the tree's keyed maps. It holds the lines of one owner at a time. */
export type Shelf<Line> = {
  name: keyof typeof DraftOwnersStore.properties;
  /** In the order in which they were put; the same list until something changes. */
  lines: () => readonly Line[];
  keyOf: (line: Line) => unknown;
  /** A line whose key is there already changes nothing. */
  put: (line: Line) => void;
  remove: (line: Line) => void;
  clear: () => void;
};

export type Draft<Line> = Pick<Shelf<Line>, 'put' | 'remove'> & {
  lines: readonly Line[];
  /** Throws the lines away. */
  end: () => void;
};

export type DraftOptions<Line> = {
  /** The lines that an edited record already has: they are put in when the screen opens. */
  stored?: readonly Line[];
  /** The next form of the same name finds the lines again, unless they were thrown away by `end`. */
  outlasts?: boolean;
};

/**
 * What a form and its further screens fill together. The lines go with the form, and the user is asked
 * before that. Those that outlast it are asked about by a button that has an `onLeave`: it throws them
 * away, and the phone's back key does not.
 */
export function useDraft<Line>(
  shelf: Shelf<Line>,
  name: string,
  { stored, outlasts = false }: DraftOptions<Line> = {},
): Draft<Line> {
  // The route's key alone would do, if a route could not be opened again with another record.
  const visit = `${useRoute().key} ${useId()}`;
  const owner = outlasts ? name : `${name} in ${visit}`;
  const draft = useLines(shelf, owner, (after) => !outlasts || after !== undefined, stored);
  const { end } = draft;
  useEffect(() => (outlasts ? undefined : end), [outlasts, end]);
  return draft;
}

/**
 * For a further screen: the draft of the form that opened it. Where it works `alone` on a record,
 * with no form below, each visit starts from that record's `stored` lines.
 */
export function useJoinedDraft<Line>(
  shelf: Shelf<Line>,
  alone?: { on: string; stored?: readonly Line[] },
) {
  const { key: visit } = useRoute();
  const [form] = useState(() => ownerOf(shelf) ?? visit);
  const owner = alone ? `${alone.on} in ${visit}` : form;
  return useLines(shelf, owner, () => alone !== undefined, alone?.stored);
}

/** `goes` says whether leaving this screen throws the lines away. */
function useLines<Line>(
  shelf: Shelf<Line>,
  owner: string,
  goes: (after?: () => void) => boolean,
  stored: readonly Line[] = [],
): Draft<Line> {
  const draft = useMemo(() => openDraft(shelf, owner), [shelf, owner]);
  const lines = useObserved(draft.read);
  const preset = useLatest(stored);
  useAsksToLeave((after) => {
    if (!goes(after)) return false;
    const known = new Set(preset.current.map(shelf.keyOf));
    return draft.read().some((line) => !known.has(shelf.keyOf(line)));
  });
  useFocusEffect(draft.take);
  useEffect(() => preset.current.forEach(draft.put), [draft, preset]);
  return { lines, put: draft.put, remove: draft.remove, end: draft.end };
}

const ownerOf = <Line>({ name }: Shelf<Line>) => rootStore.draftOwners?.[name] ?? undefined;

function openDraft<Line>(shelf: Shelf<Line>, owner: string) {
  // A notification can open another form on top of this one, and that takes the shelf. This screen
  // then goes on with what it saw last, and puts that back when it is in front again.
  let seenLast: readonly Line[] = [];
  const isMine = () => ownerOf(shelf) === owner;

  function take() {
    if (isMine()) return;
    runInAction(() => {
      shelf.clear();
      seenLast.forEach(shelf.put);
      rootStore.draftOwnersSave({ ...rootStore.draftOwners, [shelf.name]: owner });
    });
  }

  const onOwnShelf = (change: (line: Line) => void) => (line: Line) => {
    take();
    change(line);
  };

  return {
    take,
    read: () => (isMine() ? (seenLast = shelf.lines()) : seenLast),
    put: onOwnShelf(shelf.put),
    remove: onOwnShelf(shelf.remove),
    end: () => {
      seenLast = [];
      // A slow save can end after the next form has begun.
      if (isMine()) shelf.clear();
    },
  };
}

import { useFocusEffect, useRoute } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { useEffect, useMemo, useState } from 'react';
import { useObserved } from '@/session/useObserved';
import type { DraftOwnersStore } from '@/store/models/selections';
import { rootStore } from '@/store/RootStore';
import { useLatest } from '../useLatest';
import { useAsksToLeave } from './useAsksToLeave';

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
  /** Throws the lines away: after a success, and when the form is left by its own arrow. */
  end: () => void;
};

/**
 * What a form and its further screens fill together. `owner` names the form and what it is about,
 * such as `loan 17 of 42`: the same owner finds its lines again, any other starts empty. The
 * `stored` lines, those that an edited record already has, are put in when the screen opens.
 *
 * The user is asked before a way out throws other lines away: every way does where `owner` names this
 * visit, by its route's key, and else the button whose `onLeave` is `end`.
 */
export function useDraft<Line>(
  shelf: Shelf<Line>,
  owner: string,
  stored: readonly Line[] = [],
): Draft<Line> {
  const draft = useMemo(() => openDraft(shelf, owner), [shelf, owner]);
  const lines = useObserved(draft.read);
  const preset = useLatest(stored);
  const visit = useRoute().key;
  useAsksToLeave((after) => {
    // A picker without a form below is its own owner, and closes with what was chosen.
    const endsHere = owner !== visit && owner.includes(visit);
    if (!endsHere && after !== draft.end) return false;
    const known = new Set(preset.current.map(shelf.keyOf));
    return draft.read().some((line) => !known.has(shelf.keyOf(line)));
  });
  useFocusEffect(draft.take);
  useEffect(() => preset.current.forEach(draft.put), [draft, preset]);
  return { lines, put: draft.put, remove: draft.remove, end: draft.end };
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
  return useDraft(shelf, alone ? `${alone.on} in ${visit}` : form, alone?.stored);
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

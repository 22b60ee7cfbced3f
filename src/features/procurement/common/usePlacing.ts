import { useRef, useState } from 'react';
import { sayRemoved } from '@/patterns/forms/under';
import { areMany } from '@/patterns/leaving/gathered';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import type { Sought } from '@/ui/CustomFlatList';

type Rules<Line, Typed> = {
  /** A line is not placed singly beside another with its key. */
  keyOf: (line: Line) => string;
  /**
   * What a line's inputs hold when it is placed. `before` was typed for it in an earlier placing. Of the
   * lines that are placed together with it, `nth` others with the same key stand above it.
   */
  start: (line: Line, before: Typed | undefined, nth: number) => Typed;
  /** Keeps what was typed, by key. By default it is forgotten with the reference. */
  known?: Map<string, Typed>;
};

export type Placed<Line, Typed> = {
  /** Of this placing: a line that is placed anew gets a fresh card. */
  id: number;
  line: Line;
  /** Its card writes here as it is typed, which redraws no other. */
  typed: Typed;
};

export type Placing<Line, Typed> = {
  /** In the order in which they were placed. */
  placed: readonly Placed<Line, Typed>[];
  /** Appends a line; false when it was there already. */
  place: (line: Line) => boolean;
  /** Appends those of these lines that are not there yet. */
  placeAll: (lines: readonly Line[]) => void;
  remove: (id: number) => void;
  /** For another reference. */
  clear: () => void;
  /** What these lines lack, in the words of `lackIn`. The first line that lacks it comes into view. */
  check: (lackIn: (lines: readonly Typed[]) => string | undefined) => string | undefined;
  /** For the list in which the lines stand. */
  sought?: Sought;
};

/** The lines that were taken over from a reference document, each with what was typed for it. */
export function usePlacing<Line, Typed extends object>(
  rules: Rules<Line, Typed>,
): Placing<Line, Typed> {
  const { keyOf, start } = rules;
  const [placed, setPlaced] = useState<readonly Placed<Line, Typed>[]>([]);
  const [sought, setSought] = useState<Sought>();
  const own = useRef(new Map<string, Typed>());
  const lastId = useRef(0);

  // What is known comes back when its line is placed again, unless the document itself holds the line.
  useAsksToLeave(() =>
    areMany(
      placed.flatMap(({ line, typed }) => {
        const again = start(line, rules.known?.get(keyOf(line)), 0);
        const names = Object.keys(typed) as (keyof Typed)[];
        return names.map((name) => [typed[name], again[name]] as const);
      }),
    ),
  );

  const placing = (line: Line, typed: Typed) => ({ id: ++lastId.current, line, typed });

  function remembered(line: Line) {
    const known = rules.known ?? own.current;
    const typed = start(line, known.get(keyOf(line)), 0);
    known.set(keyOf(line), typed);
    return placing(line, typed);
  }

  /** After a search the same lines come as other records: then each placed one stands for one with its key. */
  function missing(lines: readonly Line[]) {
    const left = placed.filter(({ line }) => !lines.includes(line)).map(({ line }) => keyOf(line));
    return lines.filter((line) => {
      if (placed.some((one) => one.line === line)) return false;
      const at = left.indexOf(keyOf(line));
      if (at >= 0) left.splice(at, 1);
      return at < 0;
    });
  }

  return {
    placed,
    place(line) {
      const isNew = !placed.some((one) => keyOf(one.line) === keyOf(line));
      if (isNew) setPlaced([...placed, remembered(line)]);
      return isNew;
    },
    placeAll(lines) {
      const keys = new Set(placed.map(({ line }) => keyOf(line)));
      const added = missing(lines).map((line) => {
        // A reference may list a key twice: the later line must not write into the earlier one's inputs.
        const isTwin = keys.has(keyOf(line));
        keys.add(keyOf(line));
        if (!isTwin) return remembered(line);
        const nth = lines.filter((one) => keyOf(one) === keyOf(line)).indexOf(line);
        return placing(line, start(line, undefined, nth));
      });
      setPlaced([...placed, ...added]);
    },
    remove: (id) => setPlaced((was) => was.filter((one) => one.id !== id)),
    clear() {
      if (placed.length > 0) sayRemoved();
      own.current.clear();
      setPlaced([]);
    },
    check(lackIn) {
      const lack = lackIn(placed.map(({ typed }) => typed));
      const row = lack ? placed.findIndex(({ typed }) => lackIn([typed]) === lack) : -1;
      if (row >= 0) setSought({ row });
      return lack;
    },
    sought,
  };
}

import { useNavigation } from '@react-navigation/native';
import { compareStructural } from 'mobx';
import { useLayoutEffect, useRef } from 'react';
import { raiseShields } from '@/ui/layers/PressShield';

type Rows = readonly object[];

const NONE: Rows = [];

/** One row may have changed where it stands, as by a tick. A row that was put in moves all below it. */
function haveMoved(before: Rows, now: Rows) {
  const others = before.filter((row, at) => !compareStructural(row, now[at]));
  return others.length > (now.length > before.length ? 0 : 1);
}

/**
 * A reload can bring another row under the finger just before it presses. When the answer to the same
 * question has moved the rows, the next press waits a moment.
 */
export function useMovedRows(rows: Rows, question: string) {
  const navigation = useNavigation();
  const shown = useRef({ rows: NONE, question });
  useLayoutEffect(() => {
    const before = shown.current;
    const isSame = before.question === question;
    shown.current = { rows: isSame ? rows : NONE, question };
    if (isSame && navigation.isFocused() && haveMoved(before.rows, rows)) raiseShields();
  }, [rows, question, navigation]);
}

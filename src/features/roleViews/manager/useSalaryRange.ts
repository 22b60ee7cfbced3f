import { useEffect, useRef, useState } from 'react';
import { asRecord } from '@/network/answers';
import { useAsking } from '@/patterns/loading/useAsking';
import { clock } from '@/platform/clock';
import { useUser } from '@/session/useUser';
import { useEntry } from '@/ui/fields/useEntry';
import { amountOf, plain } from '@/ui/format/fallbacks';
import type { Span } from '@/ui/TwoMarkerSlider';
import { getSalaryRange, getSalaryRangeByEmpId } from './operations';
import type { SalaryRangeCount } from './records';

/** Only the last answer counts, so a marker has to rest this long before its place is asked about. */
const REST = 120;

function boundsOf({ fixedMinimumSalary: min, fixedMaximumSalary: max }: SalaryRangeCount = {}) {
  return typeof max === 'number' ? ([amountOf(min), max] satisfies Span) : undefined;
}

const numberOr = (other: number, text: string) => (text === '' ? other : Number(text));

/** The range on the slider and in its two fields, and how many earn within it. */
export function useSalaryRange() {
  const { intAccountId } = useUser();
  const [data, setData] = useState<SalaryRangeCount>();
  const [markers, setMarkers] = useState<Span>([0, 0]);
  const [texts, setTexts] = useState({ lower: '', upper: '' });
  const bounds = boundsOf(data);

  const latest = useRef({ callOff() {} });
  useEffect(() => () => latest.current.callOff(), []);

  /** Drops whatever was asked, or was about to be. */
  function nextTurn() {
    latest.current.callOff();
    return (latest.current = { callOff() {} });
  }

  /** Of the count on show. */
  const asked = useRef<Span>(undefined);

  /** Without a span it asks for the whole range. `then` runs only on an answer. */
  async function ask(
    span: Span | undefined,
    then?: (answer: SalaryRangeCount) => void,
    keepsCount = false,
  ) {
    const turn = nextTurn();
    asked.current = span;
    const answer = asRecord<SalaryRangeCount>(
      await (span ? getSalaryRangeByEmpId(intAccountId, ...span) : getSalaryRange(intAccountId)),
    );
    if (latest.current !== turn) return true;
    if (answer || !keepsCount) setData(answer);
    if (answer) then?.(answer);
    return answer !== undefined;
  }

  function settle(span: Span | undefined) {
    setMarkers(span ?? [0, 0]);
    setTexts({ lower: plain(span?.[0]), upper: plain(span?.[1]) });
  }

  // What nobody asked for leaves the markers and what is typed.
  useAsking(
    (_question, _isLatest, unasked) =>
      unasked && data
        ? ask(asked.current, undefined, true)
        : ask(undefined, (answer) => settle(boundsOf(answer))),
    {},
  );

  function drag(span: Span) {
    setMarkers(span);
    nextTurn().callOff = clock.later(REST, () => void ask(span, () => settle(span)));
  }

  /** From there up to the bound that stands beside it. */
  function typeLower(text: string) {
    if (!bounds) return;
    const typed = Number(text);
    const [lowest, highest] = bounds;
    const upper = numberOr(highest, texts.upper);
    setTexts({ ...texts, lower: text });
    void ask([numberOr(lowest, text), upper], (answer) => {
      if (amountOf(answer.fixedMinimumSalary) !== 0 && typed <= upper) setMarkers([typed, upper]);
    });
  }

  /** The first digits of a bound lie below the lower one: nothing is asked until it is passed. */
  function typeUpper(text: string) {
    if (!/^\d*$/.test(text)) return;
    setTexts({ ...texts, upper: text });
    if (!bounds) return;
    const span: Span = [numberOr(bounds[0], texts.lower), numberOr(bounds[1], text)];
    if (span[1] >= span[0]) void ask(span, () => setMarkers(span));
  }

  const isTooHigh = (text: string) => bounds !== undefined && !(Number(text) < bounds[1]);
  const lower = useEntry({
    text: texts.lower,
    write: typeLower,
    refuse: (text) => (isTooHigh(text) ? { field: 'kept', tone: 'warning' } : undefined),
  });
  /** Above the highest salary, and before it is known, nobody is counted. */
  function enterLower(text: string) {
    lower.type(text);
    if (!bounds || isTooHigh(text)) void ask([0, 0]);
  }

  return {
    count: data?.numberOfEmployee,
    bounds,
    markers,
    texts,
    drag,
    lower: { ...lower, type: enterLower },
    typeUpper,
  };
}

/*
 * Lists what the user has given, under tabs that either name a purpose or gather the rows by
 * colleague. The tab state lives in a hook that also counts presses and returns, and these counts
 * drive the loading. A row opens a details screen with `isAppreciate` set, which makes that screen
 * treat the user as the giver.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { storedTime } from '@/ui/format/dates';
import { dateOr, orText, timeOr } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { BY_COLLEAGUE, EVERY_PURPOSE, ONE_BY_ONE, SENT } from '../operations';
import { getAppreciationHistory } from '../operations';
import { PURPOSE_FILTERS } from '../purposes';
import type { AppreciationHistoryRow } from '../records';
import { AppreciationRow, PeerRow } from './rows';

/** A tab's value is a purpose, but for this one. */
const EMPLOYEE = -1;

/**
 * The tab's value is sent as the purpose, so only the employee tab, whose -1 is no purpose, needs
 * a case of its own.
 */
const TABS = [
  { label: 'APPRECIATE', value: EVERY_PURPOSE },
  { label: 'EMPLOYEE', value: EMPLOYEE },
  ...PURPOSE_FILTERS.map(({ label, value }) => ({ label: label.toUpperCase(), value })),
];

/** What the user has given. */
export function PeerAppreciate() {
  const user = useUser();
  const open = useOpen();
  const { tab, presses, returns, handleMenuList } = useTab();
  const byColleague = tab === EMPLOYEE;
  // The employee tab asks by colleague with every purpose, while LEADERSHIP asks one by one with
  // purpose 3. A change of tab or a press drops the old rows, which matters because `row` picks
  // its layout by the current tab and not by the rows.
  const list = useList(
    () =>
      getAppreciationHistory(user, {
        typeId: SENT,
        appreciateOrEmployee: byColleague ? BY_COLLEAGUE : ONE_BY_ONE,
        acknowledgmentTypeId: byColleague ? EVERY_PURPOSE : tab,
      }),
    // Asking on focus would ask for the tab that is just being put back.
    { when: 'open', again: [tab, presses], refresh: [returns] },
  );

  function row(item: AppreciationHistoryRow) {
    const params = { item, isAppreciate: true };
    return byColleague ? (
      <PeerRow
        row={item}
        beforeDate="Last sent "
        onPress={() => open(['EmpAppreciationDetails', params])}
      />
    ) : (
      <AppreciationRow
        row={item}
        when={timeAndDate(orText(item.transactionDateTime))}
        onPress={() => open(['AppreciateDetails', params])}
      />
    );
  }

  return (
    <RecordList
      title="Peer Appreciate"
      tabs={
        <Tabs
          look="band"
          of={TABS}
          value={tab}
          onChange={handleMenuList}
          onAgain={handleMenuList}
        />
      }
      list={list}
      card={row}
      look="lines"
      wait="nowhere"
      empty={{ from: 'never' }}
      add={['CreateAppreciate', {}]}
    />
  );
}

/**
 * For example "2:05 PM | 10 Nov, 2026".
 */
const timeAndDate = (at: string) => `${timeOr(storedTime(at))} | ${dateOr(at)}`;

/** The chosen tab, which is the first one again at each return to the screen. */
function useTab() {
  // One state object, so a return changes the tab and the count in a single update and leads to
  // one question, not two.
  const [state, setState] = useState({ tab: EVERY_PURPOSE, presses: 0, returns: 0 });
  // Stays false until the screen first loses focus, so the opening focus is not taken for a
  // return. A ref will do, as nothing is drawn from it.
  const wasCovered = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // The updater form is needed because this callback is created once and would otherwise see
      // the first state for good.
      if (wasCovered.current)
        setState((was) => ({ ...was, tab: EVERY_PURPOSE, returns: was.returns + 1 }));
      return () => void (wasCovered.current = true);
    }, []),
  );
  const handleMenuList = (tab: number) =>
    setState((was) => ({ ...was, tab, presses: was.presses + 1 }));
  return { ...state, handleMenuList };
}

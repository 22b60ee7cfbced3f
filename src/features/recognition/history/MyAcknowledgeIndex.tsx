/*
 * Shows what the user has received, in three tabs: single appreciations, totals by colleague, and
 * points by month. The screen itself asks only for the total in its title; the chosen tab's
 * component asks for its own rows when it mounts. A pressed row opens a details screen without
 * `isAppreciate`, and those screens take that to mean received.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { rowsOf, useList, useLoad, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { BY_COLLEAGUE, EVERY_PURPOSE, ONE_BY_ONE, RECEIVED } from '../operations';
import { getAppreciationHistory, getPointHistory, getPointSummary } from '../operations';
import { PointBadge } from '../parts/PointBadge';
import { PURPOSE_FILTERS } from '../purposes';
import type { CulturePointHistoryYear, MonthlyPoints } from '../records';
import { AppreciationRow, PeerRow } from './rows';

/**
 * Each value has to equal the entry's place in the array, since the screen finds the body by
 * index. The bodies can be named before their definitions because function declarations are
 * hoisted.
 */
const TABS = [
  { label: 'APPRECIATE', value: 0, Body: AppreciateIndex },
  { label: 'EMPLOYEE', value: 1, Body: EmployeeIndex },
  { label: 'POINTS HISTORY', value: 2, Body: PointHistory },
];

const CHIPS = [{ label: 'All', value: EVERY_PURPOSE }, ...PURPOSE_FILTERS];

/** What colleagues have given the user. A tab that is left forgets all that it held. */
export function MyAcknowledgeIndex() {
  const user = useUser();
  // Asked for here and not in a tab, so changing tabs does not repeat the question.
  const summary = useRecord(() => getPointSummary(user), { when: 'open' }).record;
  const [tab, setTab] = useState(0);
  // Each tab has its own component type, so a change unmounts the old body together with its state
  // and rows. The index stays within the array as long as the tab bar hands back the values in
  // `TABS`.
  const { Body } = TABS[tab]!;
  return (
    <Page
      title={plain(summary?.totalRecognitionPoints)}
      bar={{ subtitle: 'My recognition points', thropy: true, elevation: false }}
      isScrollView={false}
    >
      <Tabs look="band" of={TABS} value={tab} onChange={setTab} />
      <Body />
    </Page>
  );
}

function AppreciateIndex() {
  const user = useUser();
  const open = useOpen();
  // Counting the presses lets the chosen chip ask again.
  const [{ purpose, presses }, setAsked] = useState({ purpose: EVERY_PURPOSE, presses: 0 });
  // Pressing All twice keeps the purpose at 0 but moves the count from 1 to 2, and the count is
  // what the loader below watches.
  const handleMenuList = (chip: number) => setAsked({ purpose: chip, presses: presses + 1 });

  // The highlight arrives together with its rows.
  const { data: shown, ...load } = useLoad(
    async () => {
      const answer = await getAppreciationHistory(user, {
        typeId: RECEIVED,
        appreciateOrEmployee: ONE_BY_ONE,
        acknowledgmentTypeId: purpose,
      });
      // The purpose travels with the rows it was asked for, so the two change in a single step.
      const rows = rowsOf(answer);
      return rows && { purpose, rows };
    },
    { when: 'open', refresh: [presses] },
  );

  // While Dedication is on its way, `shown.purpose` is still 0 and All stays lit. With `||` in
  // place of `??` that 0 would give way to the new purpose and light the chip too early. Before
  // the first answer the asked purpose is used.
  return (
    <LoadedList
      list={{ ...load, rows: shown?.rows ?? [] }}
      headerComponent={
        <Tabs
          look="filled"
          of={CHIPS}
          value={shown?.purpose ?? purpose}
          onChange={handleMenuList}
          onAgain={handleMenuList}
        />
      }
      RenderItems={({ item }) => (
        <AppreciationRow row={item} onPress={() => open(['AppreciateDetails', { item }])} />
      )}
    />
  );
}

function EmployeeIndex() {
  const user = useUser();
  const open = useOpen();
  // No purpose is passed, as these rows are totals by colleague over whatever was given.
  const list = useList(
    () => getAppreciationHistory(user, { typeId: RECEIVED, appreciateOrEmployee: BY_COLLEAGUE }),
    { when: 'open' },
  );
  return (
    <LoadedList
      list={list}
      RenderItems={({ item }) => (
        <PeerRow row={item} onPress={() => open(['EmpAppreciationDetails', { item }])} />
      )}
    />
  );
}

function PointHistory() {
  const user = useUser();
  const { record, ...load } = useRecord(() => getPointHistory(user));
  // Each list row is a whole year, and its months are drawn inside it as plain views.
  return (
    <LoadedList
      list={{ ...load, rows: asList<CulturePointHistoryYear>(record?.yearlyPoints) }}
      contentContainerStyle={styles.years}
      RenderItems={({ item: { year, monthlyPoints } }) => (
        <View style={styles.year}>
          <View style={styles.title}>
            <BlockHead title={`${plain(year)} Calendar`} />
          </View>
          {asList<MonthlyPoints>(monthlyPoints).map((month, at) => (
            <View key={at} style={styles.month}>
              <CustomTextNew text={month.monthName} txtSize={15} />
              <PointBadge points={month.totalPoints} />
            </View>
          ))}
        </View>
      )}
    />
  );
}

/**
 * The hidden overflow clips the tinted title to the rounded corners of the year's box.
 */
const styles = StyleSheet.create({
  years: { padding: 16 },
  year: {
    marginBottom: 16,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 12,
    overflow: 'hidden',
  },
  title: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: COLORS.lightGray4 },
  month: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: COLORS.iconGrayBackground,
  },
});

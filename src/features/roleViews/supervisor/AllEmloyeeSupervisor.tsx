/*
 * Lists a supervisor's employees with their attendance and lets the user search them by name. The
 * team is loaded for the current user, and the search text then filters the loaded rows here.
 * Which row is opened is kept at this level and shared by all cards, so that a new search can
 * reset it.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useSearch } from '@/patterns/lists/useSearch';
import { useLoad } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { SpinnerRow } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { date_formater } from '@/ui/format/dates';
import { orText, plain } from '@/ui/format/fallbacks';
import { EmployeeAttendanceCard } from './EmployeeAttendanceCard';
import { getSupervisorDashboardData, type EmployeeAttendanceRow } from './operations';

export function AllEmloyeeSupervisor() {
  const user = useUser();
  const { data: team, ...load } = useLoad(() => getSupervisorDashboardData(user));
  // The team's own date wins; date_formater stands in while there is none. The header and the
  // cards show the same one.
  const date = team?.date ?? date_formater();
  const [opened, setOpened] = useState<EmployeeAttendanceRow>();
  const search = useSearch();
  const wanted = search.inputText.toLowerCase();
  // Undefined until the team's rows are there, so the list falls back to []. Both sides are in
  // lower case, and an empty search keeps every row. The header counts these filtered rows.
  const rows = useMemo(
    () => team?.rows?.filter((row) => orText(row.employeeName).toLowerCase().includes(wanted)),
    [team, wanted],
  );

  function setInputText(text: string) {
    // The opened row may not match the new text, so it is closed before the search changes.
    setOpened(undefined);
    search.setInputText(text);
  }

  return (
    <RecordList
      title="My Employees"
      list={{ ...load, rows: rows ?? [] }}
      search={{ ...search, setInputText, inBar: true }}
      wait="nowhere"
      empty={{ from: 'start' }}
      tabs={
        <>
          {load.busy && <SpinnerRow isLoading />}
          <View style={styles.head}>
            <CustomTextNew text={date} txtWeight="600" />
            <CustomTextNew text={`Total employee ${plain(rows?.length)}`} subTxt />
          </View>
        </>
      }
      card={(row) => (
        <View style={styles.card}>
          <EmployeeAttendanceCard
            row={row}
            date={date}
            identifier="employeeId"
            opened={opened}
            setOpened={setOpened}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 14,
    paddingBottom: 6,
  },
  card: { marginBottom: 10 },
});

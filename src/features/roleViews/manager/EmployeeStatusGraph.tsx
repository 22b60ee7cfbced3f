/*
 * Shows this year's head count: men and women with their percentages on top, and a donut of the
 * employment statuses below. A single request, made by the card itself, feeds both halves, so they
 * change together.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { Donut } from './charts/Donut';
import { EmployeeStatusDonutPage, LEGEND_HEIGHT } from './charts/pages';
import { getEmployeeStatusData } from './operations';
import { Stat, thisYear, yearCaption } from './parts';
import type { StatusSlice } from './records';

export function EmployeeStatusGraph() {
  const { intAccountId } = useUser();
  // The empty record stands in until an answer comes, so the fields below can be read without
  // checks. The year is worked out inside the callback, when the request is made.
  const { record = {} } = useRecord(() => getEmployeeStatusData(intAccountId, thisYear()));
  const rows = asList<StatusSlice>(record.employeeStatusGraphs);

  // The donut's `total` and `base` are the same figure here, as no span of days multiplies it.
  // `LEGEND_HEIGHT` comes from the module that holds the page, so change the two together.
  return (
    <Panel title="Employee Status" caption={yearCaption('Calender')}>
      <View style={styles.genders}>
        <Stat
          value={plain(record.totalMale)}
          caption={`Male (${plain(record.malePercentage)}%)`}
          style={styles.half}
        />
        <View style={styles.divider} />
        <Stat
          value={plain(record.totalFemale)}
          caption={`Female (${plain(record.femalePercentage)}%)`}
          style={styles.half}
        />
      </View>
      <Donut
        page={EmployeeStatusDonutPage}
        title="Employee status chart"
        width="100%"
        legendHeight={LEGEND_HEIGHT}
        slices={rows.map(({ graphText, graphValue }) => ({ label: graphText, value: graphValue }))}
        total={record.totalEmployee}
        base={record.totalEmployee}
      />
    </Panel>
  );
}

const styles = StyleSheet.create({
  genders: { flexDirection: 'row' },
  half: { flex: 1 },
  divider: { width: 1, backgroundColor: COLORS.iconGrayBackground },
});

/*
 * Draws employee turnover in two panels that get their figures in different ways. One is handed a
 * finished record and turns it into three tiles and a bar for each department. The other loads the
 * yearly ratios of the user's account and passes them to a chart page. Figures shown as text go
 * through `plain`, while bar widths and chart values have to be numbers and go through `amountOf`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { amountOf, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { Chart } from './charts/Chart';
import { TurnoverLinePage } from './charts/pages';
import { getTurnoverRatioGrapData } from './operations';
import { bar, Stat } from './parts';
import type { DepartmentTurnover, Turnover } from './records';

/**
 * The default covers undefined only, not null. With the empty record the panel still draws its
 * tiles and headings, so it is there before the figures are.
 */
export function EmployeeTurnover({ turnover = {} }: { turnover: Turnover | undefined }) {
  // Kept beside `departments` because the heading tells a missing list from an empty one: an empty
  // array puts a 0 into the text, a missing list puts no number there.
  const listed = turnover.departmentWiseTurnoverRateViewModel;
  const departments = asList<DepartmentTurnover>(listed);
  // Value, caption and background of each tile. The caption is also the React key, so no two may
  // be alike.
  const tiles = [
    [plain(turnover.totalEmployee), 'Total Employee', COLORS.lightPrimary2],
    [plain(turnover.totalLeft), 'Employee Left', '#EAECF5'],
    [`${plain(turnover.turnoverRate)}%`, 'Turnover Rate', '#FEF3F2'],
  ] as const;

  return (
    <Panel
      title="Employee Turnover"
      caption="Employee turnover is the measurement of the number of employees who leave an organization during a specified time period."
    >
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tiles}
      >
        {tiles.map(([value, caption, backgroundColor]) => (
          <Stat
            key={caption}
            value={value}
            caption={caption}
            style={[styles.tile, { backgroundColor }]}
          />
        ))}
      </ScrollView>
      <CustomTextNew
        text={`Turnover rate by top ${listed ? departments.length : ''} department`}
        txtWeight="600"
        padTop={6}
      />
      {departments.map((department, at) => (
        <Department key={at} row={department} />
      ))}
    </Panel>
  );
}

function Department({ row: { departmentName, turnoverRatio } }: { row: DepartmentTurnover }) {
  // Only the bar's width uses this number; the text beside it shows the value as sent. A negative
  // ratio is held at 0%, and one of 120 is cut off at the end of the track, because `bar` hides
  // its overflow.
  const ratio = amountOf(turnoverRatio);
  return (
    <View>
      <CustomTextNew text={plain(departmentName)} txtSize={13} />
      <View style={styles.line}>
        <View style={[bar, styles.track]}>
          <View style={[styles.filled, { width: `${Math.max(ratio, 0)}%` }]} />
        </View>
        <CustomTextNew text={`${plain(turnoverRatio)}%`} txtStyle={styles.ratio} />
      </View>
    </View>
  );
}

export function TurnoverStatusGraph() {
  const { intAccountId } = useUser();
  // The points keep the order of the rows. Until there are rows, Chart has no message for its
  // page.
  const { rows } = useList(() => getTurnoverRatioGrapData(intAccountId));
  return (
    <Panel title="Turnover rate by last five years" style={styles.graph}>
      <Chart
        page={TurnoverLinePage}
        title="Turnover chart"
        points={rows.map(({ years, yearlyTurnover }) => ({ label: years, value: yearlyTurnover }))}
        style={styles.chart}
      />
    </Panel>
  );
}

/**
 * The tiles grow to fill a wide panel. Three of at least 100 with two gaps of 8 need 316, and in
 * less room than that the row scrolls sideways.
 */
const styles = StyleSheet.create({
  tiles: { flexGrow: 1, gap: 8 },
  tile: {
    flexGrow: 1,
    minWidth: 100,
    minHeight: 72,
    padding: 10,
    paddingBottom: 12,
    borderRadius: 12,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  track: { flex: 1, backgroundColor: COLORS.bar },
  filled: { borderRadius: 5, backgroundColor: '#0BA5EC' },
  ratio: { minWidth: 52, fontSize: 13, lineHeight: 20, fontWeight: '600', textAlign: 'right' },
  graph: { gap: 0, paddingBottom: 0 },
  chart: { height: 250 },
});

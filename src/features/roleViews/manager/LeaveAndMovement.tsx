/*
 * Compares how many employees are on leave and on movement today, tomorrow and yesterday. The same
 * list of days is walked twice, first for the bars and then for the written figures, with the
 * colour key between them. Both walks build the names of the server's fields from the day's key.
 */
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import type { AwayDay } from '../away';
import { Keyed, TwoPartBar } from './parts';
import type { TopLevelDashboardViewModel } from './records';

/**
 * The key is part of field names and must keep the server's spelling: 'tommorrow' becomes
 * `tommorrowLeave` and `tommorrowLeavePercentage`. The second text is only drawn.
 */
const DAYS: [AwayDay, string][] = [
  ['today', 'Today'],
  ['tommorrow', 'Tommorow'],
  ['yesterday', 'Yesterday'],
];

/**
 * Leave, then movement: the order of `counts` in each bar and of the two keys in the legend.
 */
const colours = ['#3290ED', '#FEC84B'] as const;

export function LeaveAndMovement({ top }: { top: TopLevelDashboardViewModel | undefined }) {
  // Before the answer comes both parts are undefined, and the `?.` reads below pass that on, so
  // the panel is drawn with its days in place.
  const { leaveStatusViewModel: leave, movementStatusViewModel: movement } = top ?? {};
  // A count of 3 with a share of 5 for today reads "3 (5%) Today".
  const figures = (count: unknown, share: unknown, caption: string) => (
    <CustomTextNew
      text={`${plain(count)} (${plain(share)}%) ${caption}`}
      txtStyle={styles.figures}
    />
  );

  return (
    <Panel title="Leave & Movement">
      {DAYS.map(([day, caption]) => (
        <TwoPartBar
          key={day}
          caption={caption}
          colours={colours}
          counts={[leave?.[`${day}Leave`], movement?.[`${day}Movement`]]}
        />
      ))}
      <View style={[styles.columns, styles.legend]}>
        <Keyed colour={colours[0]}>
          <CustomTextNew text="Leave" txtWeight="600" />
        </Keyed>
        <Keyed colour={colours[1]}>
          <CustomTextNew text="Movement" txtWeight="600" />
        </Keyed>
      </View>
      {DAYS.map(([day, caption]) => (
        <View key={day} style={styles.columns}>
          {figures(leave?.[`${day}Leave`], leave?.[`${day}LeavePercentage`], caption)}
          {figures(movement?.[`${day}Movement`], movement?.[`${day}MovementPercentage`], caption)}
        </View>
      ))}
    </Panel>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  legend: { marginTop: 8 },
  figures: { width: '50%', paddingLeft: 18, fontSize: 13 },
});

/*
 * Shows a supervisor three boxes of team counts, the total of pending approvals and the first few
 * employees. Two loads run side by side: the team's answer feeds the boxes and the employee cards,
 * the approvals feed the total. Either can fail without taking the other's panel away. The
 * component also keeps which employee card is open and shares one spinner between both loads.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getPendingApprovals, totalOf } from '@/features/approvals/public';
import { NoRows, Panel, PanelLink, PanelTitle } from '@/patterns/cards/Panel';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { figureIn, plain } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { EmployeeAttendanceCard } from './EmployeeAttendanceCard';
import {
  getSupervisorDashboardData,
  type EmployeeAttendanceRow,
  type TeamCounts,
} from './operations';

/**
 * `lines` maps each label shown to the count field behind it. The labels are drawn in the order in
 * which they are written here.
 */
type CountBox = {
  title: string;
  colour: string;
  icon: string;
  lines: Record<string, keyof TeamCounts>;
};

/**
 * The boxes appear in this order, and each title also serves as the React key, so titles must
 * differ. The field names have to match the answer letter for letter, `tommorrowLeave` included; a
 * corrected spelling would find no count.
 */
const BOXES: CountBox[] = [
  {
    title: 'Today Attendance',
    colour: COLORS.primary,
    icon: 'assignment-ind',
    lines: { Present: 'todayPresent', Late: 'todayLate', Absent: 'todayAbsent' },
  },
  {
    title: 'Leave',
    colour: COLORS.leave,
    icon: 'luggage',
    lines: { Today: 'todayLeave', Tomorrow: 'tommorrowLeave', Yesterday: 'yesterdayLeave' },
  },
  {
    title: 'Movement',
    colour: COLORS.movement,
    icon: 'directions-car',
    lines: {
      Today: 'todayMovement',
      Tomorrow: 'tommorrowMovement',
      Yesterday: 'yesterdayMovement',
    },
  },
];

/**
 * The dashboard cuts the list to this many; the link under the cards opens the screen for all
 * employees.
 */
const EMPLOYEES_SHOWN = 5;

/** The supervisor's cards on a dashboard. */
export function SupervisorDashboardMainIndex() {
  const open = useOpen();
  const user = useUser();
  // `team` is undefined until an answer with counts arrives, so every use below allows for that.
  // The remaining parts in `load` tell `NoRows` and the spinner how the request stands.
  const { data: team, ...load } = useLoad(() => getSupervisorDashboardData(user));
  // With 'keep', a failed reload leaves the earlier total standing: 77 stays 77. An empty list is
  // a proper answer and brings the total to 0.
  const pending = useLoad(async () => rowsOf(await getPendingApprovals(user)), {
    bad: 'keep',
  });
  // Held here and not in the cards, because one value for the whole list is what limits it to a
  // single open row.
  const [opened, setOpened] = useState<EmployeeAttendanceRow>();
  // `slice` makes a new array on each render but keeps the row objects themselves, so the identity
  // check in the cards still holds.
  const rows = team?.rows?.slice(0, EMPLOYEES_SHOWN) ?? [];

  return (
    <>
      {BOXES.map(({ title, lines, ...badge }) => (
        <Panel key={title} style={styles.box}>
          <View style={styles.line}>
            <RoundBadge {...badge} size={40} iconSize={22} />
            <PanelTitle text={title} />
          </View>
          <Facts
            values="beside"
            facts={Object.entries(lines).map(([label, field]) => ({
              label,
              value: plain(team?.counts[field]),
            }))}
          />
        </Panel>
      ))}
      <Panel style={styles.line}>
        <View style={styles.approvals}>
          <CustomTextNew
            text={figureIn(pending.data)(totalOf(pending.data ?? []))}
            txtStyle={styles.total}
          />
          <CustomTextNew text="Approval" subTxt />
        </View>
        <CustomButtonNew
          btnText="GO TO APPROVAL"
          onBtnPress={() => open(['ApprovalMainIndexFromSupDash'])}
          bgColor={COLORS.white}
          btnstyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </Panel>
      <Panel title="My Employees">
        {rows.length === 0 && <NoRows of={load} />}
        {rows.map((row, at) => (
          <EmployeeAttendanceCard
            key={at}
            row={row}
            date={team?.date ?? ''}
            identifier="employeeCode"
            opened={opened}
            setOpened={setOpened}
          />
        ))}
        <PanelLink
          text="View my all employees"
          icon="arrow-forward"
          colour={COLORS.graySubText}
          onPress={() => open(['AllEmloyeeSupervisor'])}
        />
      </Panel>
      <View style={styles.spinner}>
        <LoadingContainer isLoading={load.busy || pending.busy} size="large" />
      </View>
    </>
  );
}

/**
 * The spinner is positioned absolutely, so the panels do not move when it comes and goes.
 */
const styles = StyleSheet.create({
  box: { gap: 4, paddingBottom: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  approvals: { flex: 1 },
  total: { color: COLORS.textNewBold, fontSize: 28, lineHeight: 36, fontWeight: '700' },
  button: { borderWidth: 1, borderColor: COLORS.primary },
  buttonText: { color: COLORS.primary, fontWeight: '600' },
  // In the middle of what a phone shows of the view at first.
  spinner: { position: 'absolute', top: 260, left: 0, right: 0 },
});

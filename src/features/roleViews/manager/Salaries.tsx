/*
 * Shows the departments with their headcount and salaries, once as a dashboard card and once as a
 * page of its own. Both hand a dashboard record to the same private component, which draws the
 * total and one line for each department. The card gets its record from whoever renders it, while
 * the page loads one for the current user.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { Panel, PanelLink } from '@/patterns/cards/Panel';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { getTopLabelDashboardData } from './operations';
import { AmountRow, ROWS_SHOWN, yearCaption } from './parts';
import type { DepartmentSalaryRow, TopLevelDashboardViewModel } from './records';
import { totalSalary } from './sums';

const TITLE = 'Department Wise Employee & Salaries';

type Props = { top: TopLevelDashboardViewModel | undefined };

/**
 * Loads nothing and reports no failure, so both are up to the component that passes `top`, which
 * may still be undefined here.
 */
export function SalariesCard({ top }: Props) {
  const open = useOpen();
  return (
    <Panel title={TITLE} caption={yearCaption('calender')}>
      <Departments top={top} most={ROWS_SHOWN} />
      <PanelLink text="View All" icon="arrow-forward" onPress={() => open(['EmployeeSalary'])} />
    </Panel>
  );
}

export function EmployeeSalary() {
  const user = useUser();
  // The record goes to the list and the rest of the load's state to LoadFailed. The list is drawn
  // either way, also while `data` is undefined.
  const { data, ...load } = useLoad(() => getTopLabelDashboardData(user));
  return (
    <Page title={TITLE} style={styles.page}>
      <LoadFailed of={load} />
      <Departments top={data} />
    </Page>
  );
}

/** The total is of all departments, however many are shown. */
function Departments({ top, most }: Props & { most?: number }) {
  // Without `most`, slice(0, undefined) below runs to the end, which is how the page gets all its
  // lines. With six departments the card draws four.
  const rows = asList<DepartmentSalaryRow>(top?.departmentWiseEmployeeSalaryCount);
  return (
    <View>
      <CustomTextNew
        text={`Total Salary: ৳ ${plain(totalSalary(rows))} `}
        txtStyle={styles.total}
      />
      <Lines>
        {rows.slice(0, most).map((row, at) => (
          <AmountRow
            key={at}
            before={<Icon name="backup-table" size={30} color={COLORS.primary} />}
            title={plain(row.department)}
            under={`${plain(row.employeeCount)} Emplpyee`}
            amount={`৳${plain(row.salary)}`}
          />
        ))}
      </Lines>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  total: {
    marginBottom: 4,
    padding: 12,
    borderRadius: 12,
    backgroundColor: COLORS.lightPrimary2,
    color: COLORS.statusBar,
    fontSize: 15,
    fontWeight: '600',
  },
});

/*
 * Lists the first few upcoming birthdays from the dashboard answer its parent loaded, with photo,
 * name, department and a date without the year. It asks for nothing itself and has no way to show
 * the rest.
 */
import { StyleSheet } from 'react-native';
import { asList } from '@/network/answers';
import { NoRows, Panel } from '@/patterns/cards/Panel';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { date_formaterWithoutYear } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { ROWS_SHOWN } from './parts';
import type { BirthdayEmployeeRow, TopLevelDashboardViewModel } from './records';

export function Birthdays({ top }: { top: TopLevelDashboardViewModel | undefined }) {
  // Kept apart from `people` to tell an empty answer from none: only a list of length 0 shows
  // `NoRows`, while an answer that has not come leaves the panel blank.
  const listed = top?.upcomingBirthdayEmployeeList;
  const people = asList<BirthdayEmployeeRow>(listed).slice(0, ROWS_SHOWN);
  return (
    <Panel title="Upcoming Birthday">
      {listed?.length === 0 && <NoRows />}
      <Lines style={people.length > 0 ? styles.rows : styles.none}>
        {people.map((one, at) => (
          <PersonRow
            key={at}
            photo={one.profileUrl}
            name={orText(one.employeeName)}
            lines={[orText(one.department)]}
            right={
              <CustomTextNew
                text={date_formaterWithoutYear(one.dateOfBirth ?? null)}
                txtColor={COLORS.primary}
                txtWeight="600"
              />
            }
            style={styles.row}
          />
        ))}
      </Lines>
    </Panel>
  );
}

/**
 * Each row pads itself by 10 above and below; the margin of -8 takes most of that back at the two
 * ends of the list, leaving 2.
 */
const styles = StyleSheet.create({
  rows: { marginVertical: -8 },
  none: { marginTop: -10 },
  row: { paddingVertical: 10 },
});

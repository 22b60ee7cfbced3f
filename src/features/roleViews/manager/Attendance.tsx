/*
 * Shows the shares of present, absent and late employees as a donut for a chosen day or the last
 * seven. Picking a choice sets `day`, which makes `useLoad` ask again; the answer is stored
 * together with the number of days it covers, and both go to the donut.
 */
import { useState } from 'react';
import { asList, asRecord } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { TitleChoice } from '@/patterns/cards/TitleChoice';
import { useLoad } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { amountOf } from '@/ui/format/fallbacks';
import { Donut } from './charts/Donut';
import { AttendanceDonutPage } from './charts/pages';
import { getAttendancePercent } from './operations';
import type { AttendanceShares, AttendanceSlice } from './records';

/**
 * These numbers are also what is sent to the server as the chosen day.
 */
const [TODAY, YESTERDAY, LAST_WEEK] = [1, 2, 3];

const DAYS = [
  { value: TODAY, label: 'Today' },
  { value: YESTERDAY, label: 'Yesterday' },
  { value: LAST_WEEK, label: 'Last 7 days' },
];

// The page colours by position: the two agree while the server lists Present, Absent, Late.
const colours = new Map([
  ['Present', '#34A853'],
  ['Late', '#F63D68'],
  ['Absent', '#FEC84B'],
]);
/**
 * Trimmed, since a name with stray blanks would miss its key. A status outside the three gives
 * undefined.
 */
const getColors = (status: string) => colours.get(status.trim());

export function Attendance() {
  const { intAccountId } = useUser();
  const [day, setDay] = useState(TODAY);
  // The last choice's figures stay until the next ones come, and so does what they are shares of.
  const { data } = useLoad(
    async () => {
      const answer = await getAttendancePercent(intAccountId, day);
      const shares = asRecord<AttendanceShares>(answer);
      // The day count must travel with its answer, because `day` changes at once and the figures
      // later. With 40 employees the base is 40 for a single day and 280 for seven, while `total`
      // stays 40.
      return shares && { ...shares, days: day === LAST_WEEK ? 7 : 1 };
    },
    { refresh: [day] },
  );
  const rows = asList<AttendanceSlice>(data?.attendanceDonutChartData);

  return (
    <Panel
      title="Attendance Calendar"
      beside={<TitleChoice label="Day" options={DAYS} value={day} onPick={setDay} />}
    >
      <Donut
        page={AttendanceDonutPage}
        title="Attendance chart"
        width="85%"
        slices={rows.map(({ name, value }) => ({ label: name, value }))}
        total={data?.totalEmployeeCount}
        base={amountOf(data?.totalEmployeeCount) * (data?.days ?? 1)}
        colourOf={getColors}
      />
    </Panel>
  );
}

import { StyleSheet, View, type DimensionValue } from 'react-native';
import { Dot } from '@/patterns/cards/Dot';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { Stat } from '../parts';
import { shareOf } from '../sums';
import { Chart, type Point } from './Chart';

type Props = {
  page: string;
  title: string;
  width: DimensionValue;
  /** The room that the page keeps under the donut. */
  legendHeight?: number;
  slices: Point[];
  /** Stands in the hole. */
  total: unknown;
  /** What the list's shares are of. The page labels its slices with shares of their sum. */
  base: unknown;
  /** With it each line of the list has a dot. */
  colourOf?: (label: string) => string | undefined;
};

/** A donut of employees by status, over the same as a list. */
export function Donut({
  page,
  title,
  width,
  legendHeight = 0,
  slices,
  total,
  base,
  colourOf,
}: Props) {
  return (
    <>
      <View>
        <Chart page={page} title={title} points={slices} style={[styles.chart, { width }]} />
        <View style={[styles.hole, { bottom: legendHeight }]}>
          <Stat value={plain(total)} caption="Total Employee " />
        </View>
      </View>
      <Lines style={styles.list}>
        <View style={[styles.line, styles.head]}>
          <CustomTextNew text="Status" subTxt txtSize={13} txtWeight="600" />
          <CustomTextNew text="Employees" subTxt txtSize={13} txtWeight="600" />
        </View>
        {slices.map(({ label, value }, at) => (
          <View key={at} style={styles.line}>
            {colourOf && <Dot colour={colourOf(plain(label))} />}
            <View style={styles.label}>
              <CustomTextNew text={plain(label)} />
            </View>
            <CustomTextNew text={plain(value)} txtColor={COLORS.textNewBold} txtWeight="600" />
            <CustomTextNew text={`(${shareOf(value, base)} %)`} txtStyle={styles.share} />
          </View>
        ))}
      </Lines>
    </>
  );
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'center', height: 270 },
  hole: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
  list: { marginVertical: -8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 10 },
  head: { justifyContent: 'space-between' },
  label: { flex: 1 },
  share: { minWidth: 48, color: COLORS.graySubText, fontSize: 13, textAlign: 'right' },
});

/*
 * Draws one day's arrival and departure side by side, the date over the first and the hours worked
 * over the second. `date` and `worked` come ready to print, while the two times come raw and are
 * worded by `timeOr` inside `Punch`. `InOutTimes` gives `Punch` its label, colour and arrow, so
 * both halves share one layout.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { timeOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

type Props = {
  date: string;
  /** The hours worked, or the words that stand in for them. */
  worked: string;
  /**
   * As the server gives it, such as '13:05:00', which is shown as '1:05 PM'.
   */
  inTime: unknown;
  outTime: unknown;
  style?: StyleProp<ViewStyle>;
};

/** When somebody came and went on one day. */
export function InOutTimes({ date, worked, inTime, outTime, style }: Props) {
  return (
    <View style={[styles.times, style]}>
      <View style={styles.half}>
        <View style={styles.head}>
          <CustomTextNew text={date} txtWeight="600" />
        </View>
        <Punch label="Check In" colour="#2E90FA" arrow="north" time={inTime} />
      </View>
      <View style={styles.divider} />
      <View style={styles.half}>
        <View style={styles.head}>
          <View style={styles.worked}>
            <CustomTextNew text={worked} txtSize={12} lineHight={18} txtWeight="600" />
          </View>
        </View>
        <Punch label="Check Out" colour="#F79009" arrow="south" time={outTime} />
      </View>
    </View>
  );
}

/**
 * The colour goes to the label and the arrow; the time keeps its own. `texts` takes the free width
 * and so pushes the arrow to the edge.
 */
function Punch({
  label,
  colour,
  arrow,
  time,
}: {
  label: string;
  colour: string;
  arrow: string;
  time: unknown;
}) {
  return (
    <View style={styles.punch}>
      <View style={styles.texts}>
        <CustomTextNew text={label} txtColor={colour} txtSize={13} lineHight={18} txtWeight="500" />
        <CustomTextNew text={timeOr(time)} txtStyle={styles.time} />
      </View>
      <Icon name={arrow} size={20} color={colour} />
    </View>
  );
}

/**
 * The heights agree: one line of hours is 18 plus 3 above and below, the 24 of `head`, and a label
 * of 18 with a time of 22 makes the 40 of `texts`. A taller line of hours would push Check Out
 * below Check In.
 */
const styles = StyleSheet.create({
  times: { flexDirection: 'row', gap: 14 },
  half: { flex: 1, gap: 6 },
  head: { minHeight: 24, flexDirection: 'row', alignItems: 'center' },
  // On a narrow phone the hours take two lines.
  worked: {
    flexShrink: 1,
    paddingVertical: 3,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: COLORS.newGray,
  },
  divider: { width: 1, backgroundColor: COLORS.iconGrayBackground },
  punch: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minHeight: 40 },
  time: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});

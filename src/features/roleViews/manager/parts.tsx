import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Dot } from '@/patterns/cards/Dot';
import { clock } from '@/platform/clock';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { amountOf } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { getPercentage } from './sums';

/** How much of a long list a card shows. */
export const ROWS_SHOWN = 4;

export const thisYear = () => clock.now().getFullYear();

/** The cards spell its last word in two ways. */
export const yearCaption = (calendar: 'Calender' | 'calender') =>
  `The result shows from ${thisYear()} ${calendar}`;

type StatProps = { value: string; caption: string; style?: StyleProp<ViewStyle> };

/** A large figure over its caption. It keeps its room while the figure is missing. */
export const Stat = ({ value, caption, style }: StatProps) => (
  <View style={[styles.stat, style]}>
    <CustomTextNew text={value} txtStyle={styles.value} />
    <CustomTextNew text={caption} subTxt txtSize={12} lineHight={18} />
  </View>
);

type RowProps = { before?: ReactNode; title: string | undefined; under: string; amount: string };

/** A line of a list, with an amount of money at its end. */
export const AmountRow = ({ before, title, under, amount }: RowProps) => (
  <View style={styles.row}>
    {before}
    <View style={styles.texts}>
      <CustomTextNew text={title} txtWeight="600" lineHight={20} />
      <CustomTextNew text={under} subTxt txtSize={12} lineHight={18} />
    </View>
    <CustomTextNew text={amount} txtColor={COLORS.textNewBold} txtWeight="600" />
  </View>
);

export const Keyed = ({ colour, children }: { colour: string; children: ReactNode }) => (
  <View style={styles.keyed}>
    <Dot colour={colour} />
    <View>{children}</View>
  </View>
);

type BarProps = { caption: string; counts: [unknown, unknown]; colours: readonly [string, string] };

/** Two counts as the parts of one bar. It is grey only when both are known to be 0. */
export function TwoPartBar({ caption, counts: [first, second], colours }: BarProps) {
  const [firstWidth, secondWidth] = getPercentage(first, second);
  const firstColour = first === 0 && second === 0 ? COLORS.borderBottom : colours[0];
  const secondColour = amountOf(second) === 0 ? COLORS.white : colours[1];
  return (
    <View style={styles.captioned}>
      <CustomTextNew text={caption} txtSize={13} txtWeight="500" />
      <View style={bar}>
        <View style={{ width: firstWidth, backgroundColor: firstColour }} />
        <View style={{ width: secondWidth, backgroundColor: secondColour }} />
      </View>
    </View>
  );
}

export const bar: ViewStyle = {
  flexDirection: 'row',
  height: 10,
  borderRadius: 5,
  overflow: 'hidden',
};

const styles = StyleSheet.create({
  stat: { alignItems: 'center', justifyContent: 'flex-end', minHeight: 48 },
  value: { color: COLORS.textNewBold, fontSize: 22, lineHeight: 30, fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  texts: { flex: 1 },
  keyed: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  captioned: { gap: 6 },
});

/*
 * Shows interns and employees on probation, each split in two by time served: under or over 3
 * months for the one, 6 for the other. The parent loads the counts; `Bands` draws each pair as a
 * bar with a legend beneath.
 */
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { Keyed, TwoPartBar, yearCaption } from './parts';
import type { InternsAndProbation } from './records';

/**
 * Position carries the meaning: 0 is below the limit, 1 is above. The bar and the legend both read
 * this pair, so they cannot disagree.
 */
const colours = [COLORS.primary, '#F97066'] as const;

export function InternAndProbation({ counts = {} }: { counts: InternsAndProbation | undefined }) {
  return (
    <Panel title="Intern & Probation" caption={yearCaption('calender')}>
      <Bands
        caption="Intern"
        period="3 months"
        counts={[counts.internBellowThreeMonth, counts.internAboveThreeMonth]}
      />
      <Bands
        caption="Probation"
        period="6 months"
        counts={[counts.probationBellowSixMonth, counts.probationAboveSixMonth]}
      />
    </Panel>
  );
}

/**
 * `period` is taken out because only the legend needs it; the rest, caption and counts, is passed
 * on whole to `TwoPartBar`.
 */
function Bands({
  period,
  ...bar
}: {
  caption: string;
  period: string;
  /**
   * Below first, then above, in the order of `colours`. Swapped counts would compile and be drawn
   * under the wrong words.
   */
  counts: [unknown, unknown];
}) {
  const band = (at: 0 | 1, side: string) => (
    <Keyed colour={colours[at]}>
      <CustomTextNew text={`${plain(bar.counts[at])} employee`} txtWeight="600" />
      <CustomTextNew text={`${side} ${period}`} subTxt txtSize={12} />
    </Keyed>
  );
  return (
    <View style={styles.bands}>
      <TwoPartBar {...bar} colours={colours} />
      <View style={styles.legend}>
        {band(0, 'Below')}
        {band(1, 'Above')}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bands: { gap: 10, marginTop: 4 },
  legend: { flexDirection: 'row' },
});

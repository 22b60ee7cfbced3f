/*
 * Lists the user's KPIs under a summary of their score, with one switch that changes how every
 * item is drawn. The groups are flattened into pairs of perspective and row, and each pair goes
 * either to the full card or to the short view. The switch sits in the list's header but sets
 * state held here, which is how it reaches the items.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Band } from '@/ui/Band';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { SwitchLine } from '@/ui/SwitchLine';
import { COLORS } from '@/ui/theme';
import { kpisIn, type Scores } from './figures';
import { KpiCard } from './KpiCard';
import type { ScoreKind } from './kind';
import type { KpiGroup, KpiRow } from './operations';
import { ScoreSummary } from './ScoreSummary';

/** The user's score, and under it every KPI: in short, or in full. */
export function MyScoreIndex({ kind, scores }: { kind: ScoreKind; scores: Scores }) {
  // Lives as long as this component does, so leaving the tab and coming back starts again with the
  // short view.
  const [isDetailed, setDetailed] = useState(false);
  // Each item is spread straight into KpiCard or MyScoreShortView, so the names bsc and row in
  // their props must stay those that kpisIn gives.
  return (
    <CustomFlatList
      data={kpisIn(scores.groups)}
      headerComponent={
        <ScoreSummary scores={scores} caption={kind.own}>
          <SwitchLine label="Details View" isOn={isDetailed} onChange={setDetailed} />
        </ScoreSummary>
      }
      RenderItems={({ item }) => (
        <>
          {isDetailed ? (
            <KpiCard reading={kind.reading} {...item}>
              <View style={styles.individual}>
                <Bicycle />
                <CustomTextNew text="Individual KPI" subTxt txtSize={13} lineHight={19} />
              </View>
            </KpiCard>
          ) : (
            <MyScoreShortView {...item} />
          )}
          <Band />
        </>
      )}
    />
  );
}

const Bicycle = () => <Icon name="bicycle" size={25} color={COLORS.graySubText} />;

/**
 * Takes no reading, so the captions and absent words of a ScoreKind show only in the full card.
 */
const MyScoreShortView = ({ bsc, row }: { bsc: KpiGroup['bsc']; row: KpiRow }) => (
  <View style={styles.short}>
    <View style={styles.line}>
      <View style={styles.words}>
        <CustomTextNew text={orText(bsc)} subTxt txtSize={13} lineHight={19} />
        <CustomTextNew text={orNA(row.kpi)} txtSize={15} txtWeight="600" lineHight={22} />
      </View>
      <Bicycle />
    </View>
    <View style={styles.chip}>
      <Amount caption="Target" value={row.numTarget} />
      <Amount caption="Achievement" value={row.numAchivement} />
    </View>
  </View>
);

/**
 * The value is unknown so that a row's field can be handed over as it came; orText turns it into
 * text, with "0" as the word for an absent one.
 */
const Amount = ({ caption, value }: { caption: string; value: unknown }) => (
  <View>
    <CustomTextNew text={caption} subTxt txtSize={13} lineHight={19} />
    <CustomTextNew text={orText(value, '0')} txtWeight="600" lineHight={21} />
  </View>
);

/**
 * The chip's alignSelf keeps it as wide as its two amounts; otherwise it would stretch across the
 * column.
 */
const styles = StyleSheet.create({
  individual: { alignItems: 'center', paddingTop: 8 },
  short: { gap: 10, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1 },
  chip: {
    flexDirection: 'row',
    gap: 24,
    alignSelf: 'flex-start',
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: COLORS.lightGray4,
  },
});

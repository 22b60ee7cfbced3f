/*
 * Draws one KPI as a card: three captioned lines, then a box of traits and, unless the caller
 * leaves it out, a box with target and achievement. What differs between screens comes in as a
 * reading, which chooses the words for absent values, the test for a rising arrow, the icons and
 * some captions. The values pass through one text helper that consults the reading, so the layout
 * itself knows nothing of the screens. The card holds no state and loads nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { dividerColor } from '@/ui/looks/status';
import { COLORS } from '@/ui/theme';
import type { KpiGroup, KpiRow } from './operations';

/**
 * Joins the names of both levels because bsc belongs to the group and the other fields shown
 * belong to the row, yet one absent function answers for them all.
 */
type Field = keyof KpiGroup | keyof KpiRow;

/** How a screen reads a KPI. They differ on purpose. */
export type KpiReading = {
  /** Stands for a value that is missing or 0; without one, a 0 is shown and a missing value is not. */
  absent?: (field: Field) => string;
  /**
   * Gets the raw value of arrowText. Whatever it does not accept is drawn as falling, in red.
   */
  isRising: (arrowText: unknown) => boolean;
  /**
   * Read by position, so the order matters: the first icon is for rising, the second for falling.
   */
  arrows: readonly [up: string, down: string];
  bsc?: string;
  kpi?: string;
  /** How wide the captions of the first three lines are, against their values. */
  captions?: number;
};

/**
 * Without "as const" this would be a plain string array, which does not fit the readonly pair that
 * arrows asks for.
 */
const CIRCLED = ['arrow-circle-up', 'arrow-circle-down'] as const;

/** The user's own KPIs. */
export const ownKpis: KpiReading = {
  absent: () => 'N/A',
  // An exact comparison: "Up" or "up " would be drawn as falling.
  isRising: (arrowText) => arrowText === 'up',
  arrows: CIRCLED,
};

/** One of them, on the page where its achievements are entered. */
export const enteredKpi: KpiReading = {
  // The card puts a percent sign after progress, so an absent one reads "0%" here.
  absent: (field) => (field === 'progress' ? '0' : 'N/A'),
  isRising: (arrowText) => trimmed(arrowText) === 'up',
  arrows: ['arrow-upward', 'arrow-downward'],
};

/** Those of the business unit. */
export const unitKpis: KpiReading = {
  // The whole string has to match; "circle-up" alone counts as falling.
  isRising: (arrowText) => arrowText === 'circle-up success',
  arrows: CIRCLED,
};

/**
 * Partial on purpose of the lookup below: a field without an entry, such as numWeight, takes the
 * fallback after the ?? there.
 */
const scoreWords: Partial<Record<Field, string>> = {
  bsc: 'N/A',
  kpi: 'N/A',
  benchmark: 'N/A',
  progress: '0',
  score: '0',
  numTarget: '0',
  numAchivement: '0',
};

/**
 * The spread comes first so that this absent replaces the one of ownKpis, while its arrow test and
 * icons stay. An absent score gives "0" and an absent kpi "N/A".
 */
export const scoredKpis: KpiReading = { ...ownKpis, absent: (field) => scoreWords[field] ?? '' };

type Props = {
  reading: KpiReading;
  /**
   * Passed apart from the row, which does not carry the name of its perspective.
   */
  bsc: KpiGroup['bsc'];
  row: KpiRow;
  /** The perspective's colour: at the left of its name, or across the card's top. */
  stripe?: 'beside' | 'above';
  /** Target and achievement at the right: side by side, or one under the other. */
  figures?: 'beside' | 'under' | 'none';
  /** Stands under them. */
  children?: ReactNode;
};

/**
 * Without a stripe neither form is drawn. The children sit in the column of the figures, so with
 * figures set to "none" they are not drawn either.
 */
export function KpiCard({ reading, bsc, row, stripe, figures = 'beside', children }: Props) {
  // The presence of absent decides the path: unitKpis has none, so its values go through plain,
  // while the other readings hand orText the word for that very field.
  const textOf = (field: Field, value: unknown) =>
    reading.absent ? orText(value, reading.absent(field)) : plain(value);
  const text = (field: keyof KpiRow) => textOf(field, row[field]);
  const isRising = reading.isRising(row.arrowText);
  const [up, down] = reading.arrows;
  // Taken from the raw bsc and not from the text shown, so a reading that renames captions leaves
  // the colour alone.
  const backgroundColor = dividerColor(bsc);

  // The value has flex 1, so a caption of 0.3 takes 0.3 / 1.3, about 23% of the width left after
  // the gap; with 0.4 it is 0.4 / 1.4, about 29%.
  const line = (caption: string, value: string) => (
    <View style={styles.line}>
      <Text style={[styles.caption, { flex: reading.captions ?? 0.3 }]}>{caption}</Text>
      <Text style={[styles.value, styles.wide]}>{value}</Text>
    </View>
  );
  const trait = (caption: string, value: string, mark?: ReactNode) => (
    <View style={styles.trait}>
      <Text style={styles.caption}>{caption}</Text>
      <View style={styles.marked}>
        <Text style={[styles.value, styles.right]}>{value}</Text>
        {mark}
      </View>
    </View>
  );
  const large = (caption: string, value: string) => (
    <View style={styles.figure}>
      <Text style={styles.caption}>{caption}</Text>
      <Text style={styles.large}>{value}</Text>
    </View>
  );

  return (
    <View>
      {stripe === 'above' && <View style={[styles.above, { backgroundColor }]} />}
      <View style={styles.card}>
        <View>
          {stripe === 'beside' && <View style={[styles.beside, { backgroundColor }]} />}
          {line(reading.bsc ?? 'BSC', textOf('bsc', bsc))}
        </View>
        {line('Objective', text('objective'))}
        {line(reading.kpi ?? 'KPI', text('kpi'))}
        <View style={styles.boxes}>
          <View style={[styles.box, styles.wide]}>
            {trait('SRF', text('strFrequency'))}
            {trait('Weight', text('numWeight'))}
            {trait('Benchmark', text('benchmark'))}
            {trait(
              'Progress',
              `${text('progress')}%`,
              <Icon
                name={isRising ? up : down}
                size={16}
                color={isRising ? COLORS.primary : COLORS.red}
              />,
            )}
            {trait('Score', text('score'))}
          </View>
          {figures !== 'none' && (
            <View style={styles.wide}>
              <View style={[styles.box, styles.figures, figures === 'under' && styles.under]}>
                {large('Target', text('numTarget'))}
                {large('Achievement', text('numAchivement'))}
              </View>
              {children}
            </View>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The "beside" stripe is placed absolutely, 10 to the left of the first line. Inside the card's
 * padding of 16 it thus covers 6 to 10 from the edge and takes no room from the text. The "under"
 * style must come after "figures" in the style array, since it overrides its direction and
 * wrapping.
 */
const styles = StyleSheet.create({
  above: { height: 5 },
  card: { gap: 6, padding: 16 },
  beside: { position: 'absolute', left: -10, width: 4, height: '100%', borderRadius: 2 },
  line: { flexDirection: 'row', gap: 8 },
  wide: { flex: 1, minWidth: 0 },
  caption: { color: COLORS.graySubText, fontSize: 13, lineHeight: 20 },
  value: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '500' },
  boxes: { flexDirection: 'row', gap: 10, marginTop: 6 },
  box: { padding: 10, borderRadius: 8, backgroundColor: COLORS.lightGray4 },
  trait: { flexDirection: 'row', justifyContent: 'space-between', gap: 6 },
  marked: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  right: { flexShrink: 1, textAlign: 'right' },
  figures: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 6,
  },
  under: { flexDirection: 'column', flexWrap: 'nowrap', justifyContent: 'flex-start' },
  figure: { maxWidth: '100%' },
  large: { color: COLORS.textNewBold, fontSize: 20, lineHeight: 28, fontWeight: '700' },
});

/*
 * Draws the head of a score report: the total score, a line for each perspective, and the progress
 * as a number and as a coloured strip. The perspectives are added up from the groups, while score
 * and progress come from the totals row, so the two halves are not derived from each other. The
 * caller's children stand at the right of the progress number.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { Gradient } from '@/platform/gradient';
import { Band } from '@/ui/Band';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figure } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { calculateCategoryScores, calculateProgress, type Scores } from './figures';

/**
 * Runs from left to right over the filled part and not over the whole track, so even a short fill
 * ends in green.
 */
const RED_TO_GREEN = [
  'rgba(232, 115, 115, 1)',
  'rgba(255, 214, 0, 1)',
  'rgba(0, 179, 39, 1)',
] as const;

type Props = {
  scores: Scores;
  caption: string;
  /** Stand beside the progress. */
  children?: ReactNode;
};

/** The score, that of each perspective, and how far the targets have been reached. */
export function ScoreSummary({ scores: { groups, totals }, caption, children }: Props) {
  // An achievement of 30 against a target of 40 gives 75, used both as the text and as the width
  // of the fill. A target of 0 gives 0.
  const progress = calculateProgress(totals);
  // A score of 0 is a number and passes; null or missing totals do not, and "0" is shown. The
  // check also narrows totals, which is why its score can be read without a question mark below.
  const hasScore = typeof totals?.score === 'number';
  // The name can serve as key because calculateCategoryScores gives each perspective once. A
  // negative progress is held at 0 for the width, though the text shows it as it is.
  return (
    <>
      <View style={styles.summary}>
        <View style={styles.line}>
          <View>
            <Image source={IMAGES.kpi} aria-hidden resizeMode="contain" style={styles.picture} />
            <View style={styles.score}>
              <Text style={styles.large}>{hasScore ? figure(totals.score, 2) : '0'}</Text>
              <CustomTextNew text={caption} subTxt />
            </View>
          </View>
          <View style={styles.groups}>
            {calculateCategoryScores(groups).map(({ name, score }) => (
              <View key={name} style={styles.group}>
                <Text style={styles.name}>{name}</Text>
                <Text style={styles.bold}>{figure(score, 2)}</Text>
              </View>
            ))}
          </View>
        </View>
        <View style={styles.line}>
          <Text style={[styles.large, styles.progress]}>{`${figure(progress, 2)}%`}</Text>
          <View style={styles.beside}>{children}</View>
        </View>
        <CustomTextNew text="Progress" subTxt />
        <View style={styles.strip}>
          <View style={styles.track}>
            <Gradient
              colors={RED_TO_GREEN}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              // More than was asked for runs on beyond the track, to the screen's edge.
              style={[styles.fill, { width: `${Math.max(progress, 0)}%` }]}
            />
          </View>
        </View>
      </View>
      <Band />
    </>
  );
}

/**
 * The strip's margin of -16 undoes the padding of the summary, and its own padding of 16 puts the
 * track back in place, so only the clipping edge moves out. On a track 300 wide, a progress of 150
 * asks for 450 and is cut at 316.
 */
const styles = StyleSheet.create({
  summary: { gap: 8, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 120, height: 100 },
  score: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  large: { color: COLORS.textNewBold, fontSize: 22, lineHeight: 30, fontWeight: '700' },
  groups: { flex: 1, gap: 6 },
  group: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: COLORS.lightGray4,
  },
  name: { flexShrink: 1, color: COLORS.textNewColor, fontSize: 13, lineHeight: 20 },
  bold: { color: COLORS.textNewBold, fontSize: 13, lineHeight: 20, fontWeight: '600' },
  progress: { flex: 1 },
  beside: { width: 160 },
  strip: { marginHorizontal: -16, paddingHorizontal: 16, overflow: 'hidden' },
  track: { height: 15, borderRadius: 8, backgroundColor: 'rgba(234, 236, 240, 1)' },
  fill: { height: 15, borderRadius: 8 },
});

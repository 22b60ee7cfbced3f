/*
 * Builds the list card of a day from its row. dayCard works in two steps: a kind fixes the time
 * label once, and the function it gets back takes a row and its selection and returns name, badge
 * and lines. The lines form an array, which is why each carries a key. The badge keeps what stands
 * before the first comma of the formatted date, or the whole text if there is no comma. The
 * application may be missing, so its fields are read with care and the fallbacks fill the gaps.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import type { OwnCard } from '@/patterns/approvals/ApprovalCard';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { timeFormaterToPmAm } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { firstText, requestOf } from '../facts';
import type { PunchedDayRow } from './day';

/** Grey words at the left, and what belongs to them at the right. */
const Line = ({ words, children }: { words: string | undefined; children: ReactNode }) => (
  <View style={styles.line}>
    <CustomTextNew text={words} txtStyle={styles.words} />
    {children}
  </View>
);

/**
 * Leaves the choice of stage to the caller: the list card takes waitingStage before currentStage,
 * while DayTrack asks the rules of its kind. Both get the same layout this way.
 */
export const StageLine = ({ stage }: { stage: string | undefined }) => (
  <Line words="Waiting Stage">
    <CustomTextNew text={stage} txtStyle={styles.stage} />
  </Line>
);

/** A day in the list. `timeLabel` is what the kind calls the time of its first punch. */
export const dayCard =
  (timeLabel: string) =>
  ({ application, ...row }: PunchedDayRow, isSelected: boolean): OwnCard => ({
    name: row.employeeName,
    employeeId: application?.intEmployeeId,
    badge: (
      <CustomTextNew
        text={dateOr(application?.dteAttendanceDate).split(',')[0]}
        txtStyle={styles.day}
      />
    ),
    lines: [
      <Line key="status" words={requestOf(orText(row.status))}>
        <StatusChip text={orText(row.status)} />
      </Line>,
      <StageLine key="stage" stage={firstText(row.waitingStage, row.currentStage)} />,
      <View key="time" style={styles.foot}>
        <View>
          <CustomTextNew text={timeLabel} subTxt txtSize={12} lineHight={18} />
          <CustomTextNew
            text={timeFormaterToPmAm(trimmed(application?.dteAttendanceTime))}
            txtWeight="600"
            lineHight={20}
          />
        </View>
        <Icon name="north" size={18} color={COLORS.primary} />
        {isSelected && (
          <Icon name="check-circle" size={23} color={COLORS.primary} style={styles.tick} />
        )}
      </View>,
    ],
  });

/**
 * In a line the grey words keep their width and the stage may shrink, so a long stage wraps
 * instead of squeezing its label.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 26,
  },
  words: { flexShrink: 0, color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  stage: { flexShrink: 1, fontSize: 13, lineHeight: 19, fontWeight: '500', textAlign: 'right' },
  day: {
    flexShrink: 0,
    marginLeft: 'auto',
    paddingLeft: 8,
    color: COLORS.graySubText,
    fontSize: 13,
  },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 4,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
  },
  tick: { marginLeft: 'auto' },
});

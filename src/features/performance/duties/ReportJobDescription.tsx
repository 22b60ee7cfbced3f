/*
 * Lets the user tick reasons against a duty, add a comment and send both as one list of lines. The
 * lines reported before come from the server, where the comment is one line among the reasons,
 * told apart by its `reportId`. Ticks are kept as differences from that answer and the comment in
 * a form, so what the user has done survives when the answer arrives late. Submitting joins the
 * two again and goes back once the server accepts.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { about, useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { buttonPair } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import {
  COMMENT,
  getReportListAgainstJD,
  saveEmployeeReportAgainstJD,
  type JdData,
  type JdReport,
} from './operations';

/** Tells what is wrong with a duty. Opened again, it shows what has been told. */
export function ReportJobDescription({ route }: ScreenProps<{ jdData: JdData }>) {
  const { jdData } = route.params;
  const { intEmployeeId } = useUser();
  const leave = useGoBack();
  // The list belongs to this employee and this duty.
  const { rows } = useList<JdReport>(() => getReportListAgainstJD(intEmployeeId, jdData), {
    ...about(intEmployeeId, jdData?.jd?.jdId),
    // A return from a notification must not undo what has been ticked and typed.
    when: 'open',
  });
  // The comment's line is taken out here, as it is shown in the text field and not as a box to
  // tick.
  const reasons = rows.filter(({ reportId }) => reportId !== COMMENT);
  const stored = rows.find(({ reportId }) => reportId === COMMENT);

  // Holds only the ids whose box was pressed an odd number of times, not the ticked ones.
  const [flipped, setFlipped] = useState<readonly JdReport['reportId'][]>([]);
  // A box is ticked when exactly one of the two holds: stored and not flipped, or flipped and not
  // stored. A stored tick that was pressed once gives true !== true, so it is off.
  const isTicked = ({ reportId, isCheck }: JdReport) =>
    Boolean(isCheck) !== flipped.includes(reportId);
  const updateCheckbox = ({ reportId }: JdReport) =>
    setFlipped((was) =>
      was.includes(reportId) ? was.filter((one) => one !== reportId) : [...was, reportId],
    );

  // `values` fills in the stored comment when the list arrives. `keepDirtyValues` keeps that from
  // replacing text the user has already typed.
  const form = useForm({
    values: { comment: orText(stored?.report) },
    resetOptions: { keepDirtyValues: true },
  });

  // Without an answer it is unknown whether the lines were stored. Opening the report again loads
  // what the server holds, along with the ids of its lines.
  const report = useAction({
    call: (lines: JdReport[]) => saveEmployeeReportAgainstJD(intEmployeeId, jdData, lines),
    says: {
      done: serverText,
      otherwise: 'Try again',
      none: 'No answer from the server. Please open this report again before you send it once more.',
    },
    back: 1,
  });

  function submitReport({ comment }: { comment: string }) {
    // Only ticked reasons are sent, so unticking a reason means leaving out its line. A comment
    // alone is not enough to submit.
    const ticked = reasons.filter(isTicked);
    if (ticked.length === 0) return showToast('Please Select at least one report', 'warning');
    // The comment keeps the `autoId` of its stored line, for example 77, and a new one goes with
    // 0.
    const own = { autoId: stored?.autoId ?? 0, reportId: COMMENT, report: comment };
    report.run(comment ? [...ticked, own] : ticked);
  }

  // While a report is being sent, the spread of false adds no props, so both buttons are gone and
  // it can't be sent twice.
  return (
    <Page
      title="Report"
      isKeyboardAware
      isHeld={report.busy}
      {...(!report.busy &&
        buttonPair(['Go Back', leave], ['Submit', () => void form.handleSubmit(submitReport)()]))}
    >
      <Card style={styles.card}>
        <CustomTextNew text="Report this job Description" role="heading" txtStyle={styles.title} />
        <CustomTextNew text={jdData?.jd?.jobDescription} subTxt lineHight={21} />
        <View>
          {reasons.map((reason, at) => (
            <View key={at} style={styles.reason}>
              {/* Only the box can be pressed. */}
              <Choice
                role="checkbox"
                mark="box"
                label={orText(reason.report)}
                isChosen={isTicked(reason)}
                onPress={() => updateCheckbox(reason)}
                style={styles.box}
              >
                {null}
              </Choice>
              <View style={styles.words}>
                <CustomTextNew text={reason.report} txtSize={15} lineHight={21} />
              </View>
            </View>
          ))}
        </View>
        <CustomInputNew name="comment" control={form.control} label="Add Any Comments" multiline />
      </Card>
    </Page>
  );
}

/**
 * The box is 44 wide so that it is easy to hit, since the words beside it do not react to a press.
 */
const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16, marginTop: 16 },
  title: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  reason: { flexDirection: 'row', alignItems: 'center', marginLeft: -10 },
  box: { width: 44, justifyContent: 'center', gap: 0 },
  words: { flex: 1 },
});

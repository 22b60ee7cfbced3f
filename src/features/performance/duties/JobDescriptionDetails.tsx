/*
 * Shows one duty in full and lets the user star, like or dislike it, or go on to report it or set
 * its priority. The route's `jdData` says which duty is meant and supplies the heading, while the
 * marks and facts come from the record that `useDuty` loads. A press on a mark goes through `mark`
 * to `useMarking`, which saves it from the loaded duty and has `reload` to fetch that duty again.
 */
import { StyleSheet, View } from 'react-native';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Rule } from '@/ui/Lines';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import type { JdData, JobDescriptionRow } from './operations';
import { PriorityTag, Thumb } from './parts';
import { useDuty } from './useDuty';
import { pressed, useMarking } from './useMarking';

export function JobDescriptionDetails({ route }: ScreenProps<{ jdData: JdData }>) {
  const { jdData } = route.params;
  const open = useOpen();
  // The duty in the route may have been held for a while, so its marks are not used for display or
  // saving.
  const { record, reload } = useDuty(jdData);
  const marking = useMarking({ load: reload });
  const jd = record?.jobDescription ?? undefined;
  // Marks are saved together: those of an old duty would undo the last change, so it is loaded first.
  const isOutOfReach = useIsOutOfReach(jd);
  // A press while another mark is being sent is dropped, because `busy` ends the expression before
  // `run`. Without a usable duty `run` gets undefined: that press saves nothing and loads the
  // duty, and the next press can save.
  const mark = (change: JobDescriptionRow) =>
    marking.busy || marking.run(isOutOfReach ? undefined : jd, change);
  const facts = record?.jdDetails;
  // A duty that has not loaded counts as not starred.
  const isBookmark = Boolean(jd?.isBookmark);
  // The order here is the order on screen. A missing value is shown as N/A, so a failed load still
  // gives all nine lines.
  const values = [
    ['Role ID', jd?.roleCode],
    ['KPI (Key Performance Indictor)', facts?.strategicKpi],
    ['KPI Formula', facts?.kpiformula],
    ['Performance Driver', facts?.performanceDriver],
    ['Critical Success Factor (CSF)', facts?.criticalSuccessFactor],
    ['Competency (Technical or Functional or Leadership)', facts?.competency],
    ['Employee Competencies', facts?.employeeCompetency],
    ['Technical/Functional Training', facts?.training],
    ['Soft Skill', facts?.softSkill],
  ] as const;

  // The heading reads the route's duty, so it stands even when loading has failed. The thumbs and
  // the priority tag read the loaded one.
  return (
    <RecordDetails
      title="Job Description Details"
      bar={{
        alterIcon: isBookmark ? 'star' : 'star-outline',
        // Sends the opposite of the star now shown: a starred duty sends `isBookmark` false.
        alterIconPress: () => mark({ isBookmark: !isBookmark }),
      }}
      pinned={<LoadingContainer isLoading={marking.busy} />}
      above={
        <>
          <CustomTextNew text={jdData?.jd?.jobDescription} role="heading" txtStyle={styles.duty} />
          <View style={styles.controls}>
            <Thumb of="like" jd={jd} onPress={() => mark(pressed('like', jd))} />
            <CustomTextNew text=" | " subTxt />
            <Thumb of="dislike" jd={jd} onPress={() => mark(pressed('dislike', jd))} />
            <CustomTextNew text="Expression" subTxt txtSize={13} />
            <Box
              onPress={() => jdData && open(['ReportJobDescription', { jdData }])}
              style={styles.report}
            >
              <Icon name="error-outline" size={20} color={COLORS.darkGray} />
              <CustomTextNew text="Report" subTxt txtSize={13} />
            </Box>
            <View style={styles.end}>
              <PriorityTag jd={jd} />
              <IconButton
                name="more-vert"
                label="Priority and responsibility"
                color={COLORS.graySubText}
                onPress={() => jdData && open(['JobDescriptitonMatrix', { jdData }])}
              />
            </View>
          </View>
          <Rule />
        </>
      }
      facts={values.map(([label, value]) => ({
        label,
        value: <CustomTextNew text={orNA(value)} txtStyle={styles.value} />,
      }))}
    />
  );
}

/**
 * `flexGrow` gives `end` the width left over in its line, which keeps the priority tag and the
 * menu button at the right even when the controls wrap. The negative margins let the row reach 12
 * past the block on either side.
 */
const styles = StyleSheet.create({
  duty: {
    paddingVertical: 10,
    color: COLORS.textNewBold,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '700',
  },
  value: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '700' },
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginLeft: -12 },
  report: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  end: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginRight: -12,
  },
});

/*
 * Lists the duties of the user's job and lets each be starred, liked or disliked in place, or
 * opened. One record holds all roles, and it is flattened into rows that keep their role beside
 * them. The rows share one `useMarking`, so a mark pressed in a row goes up through `onMark`, is
 * saved together with that duty's other marks, and uses the list's own reload.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { Reachable } from '@/patterns/loading/outOfReach';
import { useRecord } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { getJdLandData, type JobDescriptionRow, type JobRole } from './operations';
import { MarkTags, Thumb } from './parts';
import { pressed, useMarking } from './useMarking';

/**
 * `role` stays with the duty because the screens opened from a row need the role's id as well.
 * `isLast` is about the role, not the whole list.
 */
type Duty = { role: JobRole; jd: JobDescriptionRow; isLast: boolean };

/**
 * A role with three duties gives `isLast` false, false, true. A role without duties adds no row.
 */
const dutiesOf = (role: JobRole): Duty[] =>
  asList<JobDescriptionRow>(role.jobDescriptionRows).map((jd, at, all) => ({
    role,
    jd,
    isLast: at === all.length - 1,
  }));

/** Every duty of the user's job, role after role. */
export function JobDescriptionIndex() {
  const { intEmployeeId } = useUser();
  const { record, ...load } = useRecord(() => getJdLandData(intEmployeeId));
  // One marking for the whole list means that a second press during a save is not sent: Like and
  // Add star pressed together save only the like.
  const marking = useMarking({ load: load.reload });
  // Roles with two and three duties become five rows, in the order of the answer.
  const rows = asList<JobRole>(record?.jobDescriptions).flatMap(dutiesOf);
  return (
    <RecordList
      title="Job Description"
      list={{ ...load, rows }}
      card={(duty) => (
        <Reachable row={duty.jd}>
          <DutyRow {...duty} onMark={(change) => marking.run(duty.jd, change)} />
        </Reachable>
      )}
      look="lines"
      wait="over"
      empty={{ from: 'never' }}
    />
  );
}

/**
 * `onMark` is already bound to the row's duty, so the row passes only the field that changes.
 */
type RowProps = Duty & { onMark: (change: JobDescriptionRow) => void };

function DutyRow({ role: { roleID, roleCode }, jd, isLast, onMark }: RowProps) {
  const open = useOpen();
  // Both screens opened from here find their duty by this pair, the role's id and the duty's own
  // `jdId`.
  const jdData = { roleID, jd };
  const onPress = () => open(['JobDescriptionDetails', { jdData }]);
  // A missing bookmark counts as no star, so the first press sends true.
  const isBookmark = Boolean(jd.isBookmark);
  // The line below is left out after a role's last duty. The same `onPress` sits on two boxes: the
  // outer one also surrounds the buttons of the head, the inner one holds just the tags and the
  // text.
  return (
    <View style={[styles.row, !isLast && styles.lined]}>
      <IconButton
        name={isBookmark ? 'star' : 'star-outline'}
        label={isBookmark ? 'Remove star' : 'Add star'}
        color={isBookmark ? COLORS.yellow : COLORS.deepGray}
        onPress={() => onMark({ isBookmark: !isBookmark })}
      />
      <Box onPress={onPress} holdsButtons style={styles.duty}>
        <View style={styles.head}>
          <View style={styles.role}>
            <StatusChip text={orText(roleCode)} colours={{}} style={styles.code} />
          </View>
          <Thumb
            of="like"
            jd={jd}
            colour={COLORS.primary}
            onPress={() => onMark(pressed('like', jd))}
          />
          <View style={styles.bar} />
          <Thumb of="dislike" jd={jd} onPress={() => onMark(pressed('dislike', jd))} />
          <IconButton
            name="more-vert"
            label="Priority and responsibility"
            color={COLORS.graySubText}
            onPress={() => open(['JobDescriptitonMatrix', { jdData }])}
          />
        </View>
        <Box onPress={onPress} style={styles.texts}>
          {(jd.responsibilityMatrix || jd.eisenhowerMatrix) && (
            <View style={styles.tags}>
              <MarkTags jd={jd} />
            </View>
          )}
          <CustomTextNew text={jd.jobDescription} numberOfLines={2} lineHight={21} />
        </Box>
      </Box>
    </View>
  );
}

/**
 * `role` takes the free width of the head, which pushes the thumbs and the menu button to the
 * right edge. `maxWidth` keeps a long role code from running under them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 6, paddingLeft: 4 },
  lined: { borderBottomWidth: 1, borderBottomColor: COLORS.iconGrayBackground },
  duty: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center' },
  role: { flex: 1, alignItems: 'flex-start' },
  code: { maxWidth: '100%' },
  bar: { width: 1, height: 18, backgroundColor: COLORS.offDay },
  texts: { gap: 8, paddingRight: 16, paddingBottom: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
});

/*
 * Lists the current user's skills and lets each one be deleted from its card. The list is loaded
 * by employee id, and its `reload` is handed down to the cards. A card deletes through the same
 * operation that adds a skill, then reloads the list, so a row goes away because the server no
 * longer returns it and not by a local change.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { createEmployeeSkill, getEmployeeSkillLandingData, type SkillRow } from './operations';
import { GREY_TAG, levelBackground } from './tags';

export function EmpolyeeSkills() {
  const { intEmployeeId } = useUser();
  const list = useList(() => getEmployeeSkillLandingData(intEmployeeId));

  return (
    <RecordList
      title="Skills"
      list={list}
      card={(skill) => <Skill key={skill.skillid} skill={skill} reload={list.reload} />}
      wait="nowhere"
      empty={{ from: 'never' }}
      add={['EmployeeAddEditSkill']}
    />
  );
}

/**
 * Each card has an action of its own, so a running delete on one card does not count as running on
 * another.
 */
function Skill({ skill, reload }: { skill: SkillRow; reload: () => Promise<void> }) {
  const { intEmployeeId } = useUser();
  const name = orNA(skill.strSkillName);

  // The action lasts until the row is gone, so that its bin cannot send a second time.
  const remove = useAction({
    // The id and `isActive: false` carry the meaning here; the other skill fields are sent blank.
    // `finally` waits for the promise of `reload`, which is what keeps the action open until the
    // new rows have been asked for. The reload runs after a failed delete too.
    call: () =>
      createEmployeeSkill({
        skillid: skill.skillid,
        strSkillName: '',
        skillCategoryID: 0,
        description: '',
        employeeID: intEmployeeId,
        proficiencyLevel: '',
        isActive: false,
      }).finally(reload),
    says: { done: 'Deleted successfully!' },
  });

  // The name goes through `orNA` once, so the heading and the spoken label of the bin agree.
  return (
    <View style={styles.skill}>
      <View style={styles.line}>
        <CustomTextNew text={name} txtStyle={styles.name} />
        <IconButton
          name="delete-outline"
          label={`Delete ${name}`}
          color={COLORS.graySubText}
          onPress={remove.run}
          style={styles.bin}
        />
      </View>
      <View style={styles.line}>
        <StatusChip
          text={trimmed(skill.skillCategoryName)}
          colours={GREY_TAG}
          style={styles.category}
        />
        <View style={[styles.level, { backgroundColor: levelBackground(skill.proficiencyLevel) }]}>
          <CustomTextNew
            text={trimmed(skill.proficiencyLevel)}
            txtSize={11}
            lineHight={24}
            txtWeight="500"
          />
        </View>
      </View>
      <CustomTextNew text={trimmed(skill.description)} subTxt lineHight={20} />
    </View>
  );
}

/**
 * The negative margin lets the bin's press area reach 10 beyond its place without making the line
 * higher. The level has a fixed width of 80, so the coloured tags are equally wide from card to
 * card.
 */
const styles = StyleSheet.create({
  skill: {
    gap: 8,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  bin: { margin: -10 },
  category: { flexShrink: 1 },
  level: { alignItems: 'center', width: 80, borderRadius: 12 },
});

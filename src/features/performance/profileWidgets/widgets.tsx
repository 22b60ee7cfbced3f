/*
 * Draws the short lists of the own profile: core values, competencies and tasks. Each widget hands
 * Landing a request, a way to draw one row, two limits and the screen with the full list. Landing
 * loads the rows for the current user, cuts them to the first limit and uses the second to decide
 * on the link. Tasks arrive wrapped in a page, so firstTasks takes the rows out before Landing
 * sees them.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { asRecord, type Answer } from '@/network/answers';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen, type To } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA, orText } from '@/ui/format/fallbacks';
import { Lines, Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { getMyTasks, type BusinessTask, type TaskPage } from '../routine/operations';
import { ChipLine, Dotted, PriorityPill, RoleChip, Traits } from '../routine/parts';
import { getCompetencyLanding, getCoreValuesLanding, ROWS_ASKED_FOR } from './operations';

type Props<Row> = {
  ask: (user: UserInfo) => Promise<Answer<Row[]>>;
  /**
   * The place counts from 1, so it can be printed as it is.
   */
  row: (row: Row, place: number) => ReactElement;
  /**
   * Rows past this number are loaded but not drawn.
   */
  shown: number;
  /** With more rows than this, a link leads to all of them. */
  linkOver: number;
  link: string;
  to: To;
};

/** The first rows of a list, on the own profile. */
function Landing<Row extends object>({ ask, row, shown, linkOver, link, to }: Props<Row>) {
  const user = useUser();
  const open = useOpen();
  const { rows } = useList(() => ask(user));
  // The link depends on the rows loaded, not on the rows drawn. Four competencies, with shown 5
  // and linkOver 3, are all drawn and have the link below them; four tasks, with both limits at 3,
  // lose the last row. A linkOver must stay below ROWS_ASKED_FOR: a page of 6 rows can never be
  // more than 6.
  return (
    <>
      <Lines>{rows.slice(0, shown).map((one, at) => row(one, at + 1))}</Lines>
      {rows.length > linkOver && (
        <View style={styles.link}>
          <TextLink text={link} iconBehind="arrow-forward" onPress={() => open(to)} />
        </View>
      )}
    </>
  );
}

/**
 * Number and name form one text, and the whole row can be pressed. The place is the key, so a row
 * that came without an id still has one.
 */
export function BehaviorLibrayLanding() {
  const open = useOpen();
  return (
    <Landing
      ask={getCoreValuesLanding}
      row={({ intCoreValueId: id, strCoreValueName: name }, place) => (
        <Box key={place} onPress={() => open(['CoreValuesDetails', { id }])} style={styles.row}>
          <CustomTextNew text={`${place}. ${orText(name)}`} lineHight={20} />
        </Box>
      )}
      shown={5}
      linkOver={5}
      link="View All Behavior in List"
      to={['BehaviorLibrayIndex']}
    />
  );
}

/**
 * The link comes with the fourth row although five are drawn, so linkOver is not to be derived
 * from shown.
 */
export function CompetencyLanding() {
  const open = useOpen();
  return (
    <Landing
      ask={getCompetencyLanding}
      row={({ competencyId: id, competencyName: name }, place) => (
        <View key={place} style={styles.line}>
          <CustomTextNew text={`${place}.`} lineHight={20} />
          {/* Only the name can be pressed. */}
          <Box onPress={() => open(['CopetencyDetails', { id }])} style={[styles.row, styles.name]}>
            <CustomTextNew text={orText(name)} lineHight={20} />
          </Box>
        </View>
      )}
      shown={5}
      linkOver={3}
      link="View All Competency in List"
      to={['CompetencyIndex']}
    />
  );
}

/**
 * Landing expects a list, while getMyTasks answers with a page that holds the rows in data. A null
 * there becomes undefined, the same as no answer.
 */
const firstTasks = async (user: UserInfo) =>
  asRecord<TaskPage>(await getMyTasks(user, 1, ROWS_ASKED_FOR))?.data ?? undefined;

/**
 * TaskCard is a const declared further down. That works because the row function runs when the
 * widget is drawn, after the whole module has been loaded.
 */
export const MyTasksLanding = () => (
  <>
    <Rule />
    <Landing
      ask={firstTasks}
      row={(task, place) => <TaskCard key={place} task={task} />}
      shown={3}
      linkOver={3}
      link="View all tasks"
      to={['MyTasksIndex']}
    />
  </>
);

/**
 * Unlike the rows of the other two widgets, a card cannot be pressed; the link below the list is
 * the way on. The name is held to one line, so a long one is cut instead of stretching the card.
 */
const TaskCard = ({ task }: { task: BusinessTask }) => (
  <View style={styles.card}>
    <CustomTextNew text={orNA(task.strTaskName)} numberOfLines={1} txtStyle={styles.task} />
    <Dotted of={[task.empRoleWiseSystem, task.strVca]} />
    <ChipLine>
      <RoleChip name={orNA(task.roleName)} />
      <PriorityPill of={task.priority} />
      <Traits difficulty={task.strDifficulty} frequency={task.strFrequency} />
    </ChipLine>
  </View>
);

const styles = StyleSheet.create({
  link: { alignItems: 'center', paddingVertical: 12 },
  row: { justifyContent: 'center', minHeight: 44, paddingVertical: 8 },
  name: { flexShrink: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  card: { gap: 6, paddingVertical: 12 },
  task: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});

/*
 * Lists the user's business tasks page by page, under a summary of their counts. Every page that
 * brings rows is also kept in latest, from which the summary and the end of the list are worked
 * out. The rows themselves live in the paged list. A press on a row hands its task to the details
 * screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { asList, asRecord } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { amountOf, figure, orNA } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { getMyTasks, type BusinessTask, type TaskPage } from './operations';
import { ChipLine, Dotted, PriorityPill, RoleChip, TraitLine } from './parts';

/**
 * Goes to the server and to the paged list alike; both have to reckon with the same size.
 */
const PAGE_SIZE = 15;

export function MyTasksIndex() {
  const user = useUser();
  // The last page that had rows. It starts empty, so no total is known before the first answer.
  const [latest, setLatest] = useState<TaskPage>({});
  // What a page returns depends on its number. With an answer but no data, page 1 gives an empty
  // list, while page 2 gives undefined. Later pages hand on their data as it came, apart from
  // null, which becomes undefined.
  const tasks = usePagedList<BusinessTask>(
    async (page) => {
      const answer = await getMyTasks(user, page, PAGE_SIZE);
      const data = asRecord<TaskPage>(answer)?.data;
      // A page that comes empty, as tasks have gone meanwhile, has no counts.
      if (asList(data).length > 0) setLatest(answer as TaskPage);
      // A first page without rows empties the list; no answer at all leaves it as it was.
      return page === 1 && answer !== undefined ? asList<BusinessTask>(data) : (data ?? undefined);
    },
    { pageSize: PAGE_SIZE, keyOf: (task) => task.intTaskId, bad: 'keep' },
  );
  // With a total of 32 and pages of 15, there is more after 15 and after 30 rows, and nothing more
  // at 32. The total is that of the latest page with rows, so it follows tasks that are added or
  // removed while scrolling.
  const hasMore = tasks.rows.length < amountOf(latest.totalCount);

  // Withholding the more function is what ends the paging. The summary waits for rows, since its
  // counts are read from one of them.
  return (
    <RecordList
      title="Business Operational Task"
      list={{ ...tasks, more: hasMore ? tasks.more : undefined }}
      tabs={tasks.rows.length > 0 && <Summary of={latest} />}
      card={(task) => <TaskRow task={task} />}
      look="lines"
      moreWithin={0.3}
      wait="over"
      empty={{ from: 'never' }}
    />
  );
}

/**
 * The total stands on the page, but the role id and the counts by importance and frequency are
 * read from the first row of that page. Without a row an empty object takes its place, so each
 * count goes through figure as undefined.
 */
function Summary({ of: { data, totalCount } }: { of: TaskPage }) {
  const first = asList<BusinessTask>(data)[0] ?? {};
  // The names are matched by position, so both lists must be changed together and in the same
  // order.
  const [high, medium, low, monthly, quarterly, yearly] = [
    first.importanceHigh,
    first.importanceMedium,
    first.importanceLow,
    first.frequecyMonthly,
    first.frequecyQuertly,
    first.frequencyYearly,
  ].map((count) => figure(count));
  // The titles serve as keys below and must differ from each other. The const assertion keeps each
  // line a pair, so that title and content can be taken apart by place.
  const lines = [
    ['Task', `-  ${figure(totalCount)} (Total job role id ${figure(first.intRoleId)})`],
    ['Importance', `-  ${high} High, ${medium} Medium, ${low} Low`],
    ['Frequency', `-  ${monthly} Monthly, ${quarterly} Quarterly, ${yearly} Yearly`],
  ] as const;
  return (
    <>
      <View style={styles.summary}>
        {lines.map(([title, content]) => (
          <View key={title} style={styles.line}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.content}>{content}</Text>
          </View>
        ))}
      </View>
      <Rule />
    </>
  );
}

/**
 * The whole row is the button, and the icon at its end has no press of its own. The complete task
 * is passed on because the details screen does not load it again. The process is read from
 * empRoleWiseProcess here, whereas the profile card and the details screen use strVca.
 */
function TaskRow({ task }: { task: BusinessTask }) {
  const open = useOpen();
  return (
    <Box onPress={() => open(['MyTaskDetails', { details: task }])} style={styles.row}>
      <View style={styles.texts}>
        <CustomTextNew text={orNA(task.strTaskName)} txtStyle={styles.name} />
        <Dotted of={[task.empRoleWiseSystem, task.empRoleWiseProcess]} />
        <TraitLine difficulty={task.strDifficulty} frequency={orNA(task.strFrequency)} />
        <ChipLine>
          <RoleChip name={orNA(task.roleName)} />
          <PriorityPill of={task.priority} />
        </ChipLine>
      </View>
      <Icon name="more-vert" color={COLORS.graySubText} />
    </Box>
  );
}

/**
 * The texts take the width the icon leaves, so a long name wraps instead of pushing the icon out.
 * In the summary the content shrinks beside its title for the same reason.
 */
const styles = StyleSheet.create({
  summary: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  line: { flexDirection: 'row', gap: 6 },
  title: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 21, fontWeight: '500' },
  content: {
    flexShrink: 1,
    color: COLORS.graySubText,
    fontSize: 14,
    lineHeight: 21,
    fontStyle: 'italic',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 14,
    paddingLeft: 16,
    paddingRight: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
  texts: { flex: 1, gap: 6 },
  name: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});

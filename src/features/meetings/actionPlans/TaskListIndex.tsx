/*
 * Shows the agenda of a meeting as cards, one per agenda item, that unfold to the item's action
 * plans. One loaded list feeds everything: the list component builds the cards, holds which one is
 * unfolded, and passes handlers down. Ticking an item and starring a plan are server calls made
 * from the card and the row; both get the list's reload, so what is shown comes from newly loaded
 * rows and not from a local copy. Adding a plan and opening one happen on other screens, which get
 * the meeting and the item or plan as parameters.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList, asRecord } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { Reachable } from '@/patterns/loading/outOfReach';
import { about, useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { SpinnerRow } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { starOf } from '@/ui/looks/star';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { DoneMark, useAgendaTick } from '../agenda';
import { getMeetingTaskDetails, getMeetingTasklist, STATUS_OF, toDoUpdate } from '../operations';
import { hasStatus, isCompleted, partsOf } from '../records';
import type { MeetingAgendaTaskGroup, MeetingDetailsRecord, MeetingTaskRecord } from '../records';

type Props = {
  /**
   * Read through `partsOf` here, and handed on whole to the screens that are opened.
   */
  meetingDetails: MeetingDetailsRecord | undefined;
  /** The other tabs show the agenda's ticks too. */
  onTick: () => Promise<unknown>;
};

/** The tab "Action Plan": the agenda, and under one of its items that item's action plans. */
export function TaskListIndex({ meetingDetails, onTick }: Props) {
  const { meeting } = partsOf(meetingDetails);
  const { meetingId } = meeting;
  const userId = useUser().intEmployeeId;
  const open = useOpen();
  // The position of the unfolded card, undefined while all are folded. One number serves the whole
  // list, so with card 0 unfolded a press on card 2 folds 0 and unfolds 2, and a second press on 2
  // leaves none.
  const [expanded, setExpanded] = useState<number>();
  const list = useList(() => getMeetingTasklist(meetingId, userId), about(meetingId));
  const { busy, reload } = list;

  // Joins a group to the state of the list. The tick waits for both reloads, this list's and that
  // of the other tabs, while a star on a plan reloads this list alone.
  const card = (group: MeetingAgendaTaskGroup, at: number) => (
    <AgendaCard
      group={group}
      isExpanded={at === expanded}
      onPress={() => setExpanded(at === expanded ? undefined : at)}
      onTick={() => Promise.all([reload(), onTick()])}
      onAdd={
        hasStatus(meeting, 'Expired', 'Canceled')
          ? undefined
          : () => {
              setExpanded(at); // or the new one would stand there unseen
              open(['CreateNewTaskIndex', { meetingDetials: meetingDetails, taskDetails: group }]);
            }
      }
    >
      {asList<MeetingTaskRecord>(group.actionList).map((itemTask, place) => (
        <Reachable key={place} row={itemTask}>
          <PlanRow
            plan={itemTask}
            onStar={reload}
            onPress={() =>
              open([
                'MeetingTaskDetails',
                { itemTask, agendaName: group.agendaName, meetingDetails },
              ])
            }
          />
        </Reachable>
      ))}
    </AgendaCard>
  );

  return (
    <LoadedList
      list={list}
      RenderItems={({ item, index }) => card(item, index)}
      headerComponent={busy ? <SpinnerRow isLoading /> : null}
      contentContainerStyle={styles.list}
    />
  );
}

type CardProps = {
  group: MeetingAgendaTaskGroup;
  /**
   * Decided by the list, since the card can't know whether another one has been unfolded.
   */
  isExpanded: boolean;
  onPress: () => void;
  onTick: () => Promise<unknown>;
  /**
   * Undefined once the meeting is expired or cancelled, and then the link isn't drawn.
   */
  onAdd: (() => void) | undefined;
  /**
   * The rows of the plans. They are handed over folded or not, but mounted only while the card is
   * unfolded, so the hooks in a folded card's rows don't run.
   */
  children: ReactNode;
};

function AgendaCard({ group, isExpanded, onPress, onTick, onAdd, children }: CardProps) {
  const tick = useAgendaTick(group, onTick);
  // Taken from the loaded group and not kept as state: the checkbox turns when the reload brings
  // the new status, and stays as it was if the call fails.
  const isDone = isCompleted(group.agendaStatus);
  const word = isDone ? 'Complete' : 'Incomplete';
  // The name line repeats the card's own `onPress` because it is the element that carries
  // `aria-expanded`. The checkbox and the link have handlers of their own.
  return (
    <Card onPress={onPress} holdsButtons style={styles.card}>
      <View style={styles.line}>
        <Box
          role="checkbox"
          aria-label={word}
          aria-checked={isDone}
          onPress={tick.run}
          style={styles.tick}
        >
          <DoneMark isDone={isDone} />
          <CustomTextNew text={word} txtColor={isDone ? COLORS.primary : COLORS.graySubText} />
        </Box>
        {onAdd && <TextLink text="Action Plan" icon="add" onPress={onAdd} />}
      </View>
      <Box onPress={onPress} aria-expanded={isExpanded} style={[styles.line, styles.nameLine]}>
        <CustomTextNew text={group.agendaName} txtStyle={styles.agenda} />
        <Icon name={isExpanded ? 'expand-less' : 'expand-more'} color={COLORS.graySubText} />
      </Box>
      {isExpanded && children}
    </Card>
  );
}

type RowProps = { plan: MeetingTaskRecord; onPress: () => void; onStar: () => Promise<unknown> };

function PlanRow({ plan, onPress, onStar }: RowProps) {
  // `isImportant` is the value in the loaded row; the star sends its opposite, so a plan where it
  // is unset gets true at the first press.
  const { meetingId, taskId, isImportant } = plan;
  const userId = useUser().intEmployeeId;
  // Two requests in one action, in this order: read the stored plan, then write. If the row still
  // says Pending but the stored plan is Completed, Completed goes out with the star; the row's own
  // status would undo the colleague's work.
  const star = useAction({
    async call() {
      // The status goes along, and a colleague may have completed it since the list came.
      const stored = asRecord<MeetingTaskRecord>(await getMeetingTaskDetails(meetingId, taskId));
      // Thrown before the update is called, so without a stored status nothing is written.
      if (!stored) throw new NotSent('Something went wrong.');
      return toDoUpdate(STATUS_OF.actionPlan, taskId, stored.taskStatus, !isImportant, userId);
    },
    isRepeatable: true,
    says: { done: 'Successful' },
    reload: onStar,
  });
  // The star stands beside the pressable texts and not inside them, so pressing it doesn't open
  // the details as well.
  return (
    <View style={styles.plan}>
      <Box onPress={onPress} style={styles.planTexts}>
        <CustomTextNew
          text={plan.taskName}
          txtColor={COLORS.textNewBold}
          txtSize={15}
          lineHight={22}
        />
        <CustomTextNew text={`Due Date ${dateOr(plan.dueDateTime)}`} subTxt txtSize={13} />
        <PersonRow
          photo={plan.imageUrlId}
          photoStyle={styles.face}
          name={plan.responsiblePersonName}
          lines={[orText(plan.responsiblePersonId)]}
          style={styles.person}
        />
      </Box>
      <IconButton
        {...starOf(plan.isImportant)}
        label={plan.isImportant ? 'Remove star' : 'Add star'}
        onPress={star.run}
        style={styles.star}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 100 },
  card: { paddingTop: 4, paddingBottom: 0 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  tick: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingRight: 12 },
  nameLine: { paddingBottom: 14 },
  agenda: { flex: 1, color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  plan: { flexDirection: 'row', borderTopWidth: 1, borderColor: COLORS.iconGrayBackground },
  planTexts: { flex: 1, gap: 2, paddingVertical: 12 },
  person: { marginTop: 8 },
  face: { width: 36, height: 36, borderRadius: 18, backgroundColor: COLORS.newGray },
  star: { marginTop: 2, marginRight: -10 },
});

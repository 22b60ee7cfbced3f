/*
 * Shows one task in full and offers what can be done with it: edit, tick, delete, choose one's own
 * priority, set aside, and look up its meeting. The list's row arrives by the route and serves
 * mainly to say which task to load; the facts come from the loaded record. The user's side of a
 * delegation decides which labels and sections appear. Tick and status change end in a reload, so
 * the screen follows the server's copy and does not alter its own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRecord, trimmed } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { useRecord } from '@/patterns/loading/useLoad';
import { useCloseScreen, useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { useSendChange } from '../changes';
import { getToDoDetailsById } from '../operations';
import { creatorOf, PersonBox, responsibleOf, StatusLine } from '../parts';
import type { ToDoRecord } from '../records';
import { DelegatorBanner } from './DelegatorBanner';
import { MeetingLogsSheet } from './MeetingLogsSheet';
import { rolesOf } from './rules';
import { StatusChange } from './StatusChange';

const TITLE = 'Task Details';

export function TodoDetails({ route }: ScreenProps<{ todo: ToDoRecord }>) {
  const { todo } = route.params;
  if (!todo) return <NoRecord title={TITLE} />;
  // The key ties all state below to one task: with another id the component starts afresh, with no
  // open meeting sheet or old record left over.
  return <OneTask key={todo.intToDoId} row={todo} />;
}

/** Tick and bin leave the screen after a refusal in this spelling only, not after a "StatusCode". */
const isRefusal = (reply: unknown) => isRecord(reply) && reply.statusCode === 500;

/**
 * Tick and bin are built from the same parts and differ in how they end. The tick reloads the task
 * in place; the bin asks first and then goes back one screen, so it has nothing to reload.
 */
function useCompleteDelete(task: ToDoRecord, reload: () => Promise<void>) {
  const send = useSendChange();
  const close = useCloseScreen();
  // isComplete is the value to send, not the present one. For a task that is done, the tick passes
  // false to reopen it, while the bin passes true and leaves the flag as it is.
  const handleCompleteDelete = (action: 'Complete' | 'Delete', isComplete: boolean) => ({
    changes: () => [{ intToDoId: task.intToDoId }],
    async call() {
      const reply = await send(task, { form: 'short', action, isComplete });
      // The reply is returned even when the screen closes, so the words of the refusal still reach
      // the user on the screen below.
      if (isRefusal(reply)) close();
      return reply;
    },
    isRepeatable: true,
    says: serverWords,
  });
  return {
    tick: useAction({ ...handleCompleteDelete('Complete', !task.isComplete), reload }),
    remove: useAction({
      ...handleCompleteDelete('Delete', Boolean(task.isComplete)),
      ask: { text: 'Are you sure, you want to delete to-do?', word: 'Confirm' },
      back: 1,
    }),
  };
}

function OneTask({ row }: { row: ToDoRecord }) {
  const open = useOpen();
  const { record, reload } = useRecord<ToDoRecord>(() => getToDoDetailsById(row.intToDoId));
  // A record without an id counts as not loaded. The facts then read from an empty object and come
  // out blank, and StatusChange, finding no id, disables its button.
  const loaded = record?.intToDoId === undefined ? undefined : record;
  const task = loaded ?? {};
  // Its forms repeat the whole task: from an old one they would undo the last change.
  const isOutOfReach = useIsOutOfReach(record);
  // isGivenToMe turns "Responsible Person" into "Delegated by" and the plain priority into the
  // user's own. isGivenByMe takes the status section away.
  const { isGivenToMe, isGivenByMe, hasBanner } = rolesOf(task, useUser().intEmployeeId);
  // Until the task is there, the list's row says which one is meant; its tick shows as empty.
  const { tick, remove } = useCompleteDelete(loaded ?? { ...row, isComplete: false }, reload);

  const [showsMeeting, setShowsMeeting] = useState(false);
  // The "Details" link needs an id above 0. An absent id becomes NaN in that test and null becomes
  // 0, so neither shows a link.
  const meetingId = task.meetingInformation?.meetingId;
  const meetingLink = <TextLink text="Details" onPress={() => setShowsMeeting(true)} />;

  // The receiver of a task sees the priority they chose themselves, not strPriority, which marks
  // the task as delegated. Without onPress the row is still drawn but does not open the setup
  // screen.
  const ownPriority = (
    <OwnPriority
      task={task}
      onPress={isOutOfReach ? undefined : () => open(['PrioritySetup', { todoItem: task }])}
    />
  );
  // An empty task would read "Not Compleate" here, so StatusLine gets this word only after loading
  // and a blank until then.
  const status = task.isComplete ? 'Compleated' : 'Not Compleate';

  // The meeting's id comes from the loaded task, but its agenda name from the row. The start date
  // shows for "Schedule" alone, even if another priority still has one stored.
  return (
    <RecordDetails
      title={TITLE}
      bar={
        isOutOfReach
          ? undefined
          : { alterIcon: 'edit', alterIconPress: () => open(['EditTodoMaster', task]) }
      }
      remove={remove}
      above={
        <>
          {hasBanner && <DelegatorBanner task={task} />}
          <View style={styles.head}>
            <BlockHead title="Task LOGS" />
          </View>
        </>
      }
      facts={[
        {
          label: 'Type',
          value: task.strToDoType,
          badge: Number(meetingId) > 0 ? meetingLink : undefined,
        },
        { label: 'Project Name', value: task.strProjectOrJd, when: Boolean(task.strProjectOrJd) },
        { label: 'To-do Name', value: task.strToDoName },
        {
          label: isGivenToMe ? 'Delegated by' : 'Responsible Person',
          value: <PersonBox {...(isGivenToMe ? creatorOf(task) : responsibleOf(task))} />,
          when: Boolean(task.strResponsePerson),
        },
        { label: 'Priority', value: isGivenToMe ? ownPriority : task.strPriority },
        {
          label: 'Start Date',
          value: dateOr(task.dteStartDate),
          when: trimmed(task.strPriority) === 'Schedule',
        },
        { label: 'Due Date', value: dateOr(task.dteDueDate) },
      ]}
    >
      <Rule />
      <StatusLine
        word={loaded ? status : ''}
        isComplete={Boolean(task.isComplete)}
        onPress={tick.run}
      />
      {!isGivenByMe && <StatusChange task={task} reload={reload} />}
      <MeetingLogsSheet
        open={showsMeeting}
        onClose={() => setShowsMeeting(false)}
        meetingId={meetingId}
        agendaName={row.meetingInformation?.agendaName}
      />
    </RecordDetails>
  );
}

/**
 * An empty own priority is no error: the row then shows a red prompt to choose one, in the place
 * where the value would stand.
 */
function OwnPriority({ task, onPress }: { task: ToDoRecord; onPress?: () => void }) {
  const priority = orText(task.strDelegatedPriority);
  return (
    <Box onPress={onPress} style={styles.own}>
      <CustomTextNew
        text={priority || 'Please select to-do priority'}
        txtColor={priority ? COLORS.textNewBold : COLORS.red}
        txtSize={15}
        lineHight={22}
      />
      <Icon name="right" color={COLORS.graySubText} style={styles.arrow} />
    </Box>
  );
}

/**
 * In own, each negative margin is matched by a padding of the same size, 32 above and 12 below.
 * The text stays where it was while the area that takes the press grows; change the numbers in
 * pairs.
 */
const styles = StyleSheet.create({
  head: { paddingTop: 14 },
  // It reaches over the fact's label and padding, so that the whole row takes the press.
  own: {
    alignSelf: 'stretch',
    marginTop: -32,
    marginBottom: -12,
    paddingTop: 32,
    paddingBottom: 12,
  },
  arrow: { position: 'absolute', top: 21, right: 0 },
});

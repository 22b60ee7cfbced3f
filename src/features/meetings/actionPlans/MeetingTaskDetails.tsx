/*
 * Shows one action plan, with ways to edit and delete it. The plan handed over by the opener
 * supplies the ids, and a copy read from the server supplies the facts on show. The meeting is
 * fetched as well if the opener did not pass it, because the agenda's name and the edit form's
 * member picker draw on it.
 */
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { useRecord } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { PersonRow } from '@/ui/PersonRow';
import { createMeetingTask, getMeetingTaskDetails } from '../operations';
import { partsOf, type MeetingDetailsRecord, type MeetingTaskRecord } from '../records';
import { createdOn } from '../sections';
import { deletedPlan } from './bodies';
import { useMeetingOf } from './useMeetingOf';

type Params = {
  itemTask: MeetingTaskRecord;
  /** These two come only from the meeting's own tab. */
  agendaName?: string;
  meetingDetails?: MeetingDetailsRecord;
};

const TITLE = 'Action Plan Details';

export function MeetingTaskDetails({ route }: ScreenProps<Params>) {
  const { itemTask, ...others } = route.params;
  if (!itemTask) return <NoRecord title={TITLE} />;
  // A different plan gets a new mount, so nothing read for the last one is shown under it.
  return <OnePlan key={itemTask.taskId} itemTask={itemTask} {...others} />;
}

function OnePlan({ itemTask, ...given }: Params) {
  const { meetingId, taskId, agendaId } = itemTask;
  const userId = useUser().intEmployeeId;
  const { record: plan } = useRecord<MeetingTaskRecord>(
    () => getMeetingTaskDetails(meetingId, taskId),
    { when: 'open' },
  );
  // Openers other than the meeting's tab pass no details, so the meeting is then found by the
  // plan's meetingId.
  const meetingDetails = useMeetingOf(given.meetingDetails, meetingId).details;
  const item = partsOf(meetingDetails).agendaList.find((one) => one.agendaId === agendaId);
  // The name passed along wins. Otherwise it is looked up by agendaId, and stays undefined until
  // the meeting has loaded.
  const agendaName = given.agendaName ?? item?.agendaName;

  const remove = useAction({
    decides: () => [{ taskId }],
    ask: { text: 'Are you sure to delete this task?' },
    // Deleting goes through the same operation as saving; the body from `deletedPlan` makes the
    // difference. `plan` is still undefined if the button is used before the read has ended.
    call: () => createMeetingTask([deletedPlan(itemTask, plan, userId)]),
    says: { done: serverText, otherwise: 'Try again.' },
    back: 1,
  });

  // A change without an answer may be done: these are then the old values.
  const isOutOfReach = useIsOutOfReach(itemTask);
  // A colleague may have changed or completed it since its list came.
  const edited = { ...itemTask, ...plan };
  // Built from the loaded plan alone, like the other facts, so a person who has since been
  // replaced does not appear while it loads.
  const responsible = plan && (
    <PersonRow
      photo={plan.imageUrlId}
      name={plan.responsiblePersonName}
      lines={[orText(plan.responsiblePersonId)]}
      style={styles.person}
    />
  );
  // The edit form receives `edited`, in which loaded fields replace those from the list. If the
  // list said 7 is responsible and the server says 9, the form starts with 9. Before the load,
  // spreading undefined adds nothing and the list's values stand.
  return (
    <RecordDetails
      title={TITLE}
      edit={
        isOutOfReach
          ? undefined
          : ['CreateNewTaskIndex', { itemTask: edited, agendaName, meetingDetails }]
      }
      remove={remove}
      above={
        <View style={styles.head}>
          <BlockHead title={orText(agendaName)} hint={createdOn(plan?.createdDateTime)} />
        </View>
      }
      facts={[
        { label: 'Action Plan Name', value: plan?.taskName },
        { label: 'Due Date', value: dateOr(plan?.dueDateTime) },
        { label: 'Responsible Person', value: responsible },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 61, paddingTop: 10, paddingBottom: 4 },
  person: { alignSelf: 'stretch', marginTop: 6 },
});

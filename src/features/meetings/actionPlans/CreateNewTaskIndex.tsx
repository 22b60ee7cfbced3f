/*
 * Adds an action plan to an agenda item, or edits one that exists. The name and due date live in
 * the form, the responsible person in a draft that the AttendeOfTasks screen fills, and `edited`
 * holds the stored plan as last read. Submitting checks the fields, then the member, and joins all
 * of it into one body for createMeetingTask. For an edit the action can also read the stored plan
 * again, and `showNow` brings what changed into the open form.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { showNews } from '@/patterns/forms/showNews';
import { Page } from '@/patterns/Page';
import { useChosenPeople, type Person } from '@/patterns/people/chosen';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { ButtonBar } from '@/ui/ButtonBar';
import { Facts } from '@/ui/Facts';
import { _todayDate } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { ChosenRows } from '../attendees/ChosenRows';
import { createMeetingTask, getMeetingTaskDetails } from '../operations';
import type { MeetingAgendaTaskGroup, MeetingDetailsRecord, MeetingTaskRecord } from '../records';
import { savedPlan, type PlanValues } from './bodies';

type Params = {
  /** The meeting, in either spelling. */
  meetingDetials?: MeetingDetailsRecord;
  meetingDetails?: MeetingDetailsRecord;
  /** The agenda item that gets new action plans. */
  taskDetails?: MeetingAgendaTaskGroup;
  /** The action plan to edit, and the name of its agenda item. */
  itemTask?: MeetingTaskRecord;
  agendaName?: string;
};

export function CreateNewTaskIndex({ route: { params } }: ScreenProps<Params>) {
  // The form and its state take their starting values only when mounted. The key makes another
  // plan or agenda item start afresh instead of showing the values of the one before.
  return (
    <PlanForm key={`${params.itemTask?.taskId} ${params.taskDetails?.agendaId}`} {...params} />
  );
}

const BLANK: PlanValues = { taskName: '', dueDate: '' };

const valuesOf = (plan: MeetingTaskRecord): PlanValues => ({
  taskName: orText(plan.taskName),
  dueDate: orText(plan.dueDateTime),
});

/**
 * Shapes the stored responsible person like one picked from the list, so that both can stand in
 * the same draft.
 */
const responsibleOf = (plan: MeetingTaskRecord): Person => ({
  EmployeeId: plan.responsiblePersonId,
  EmployeeName: plan.responsiblePersonName,
  intProfilePicFileUrlId: plan.imageUrlId,
  intBusinessUnitId: 0,
});

function PlanForm({ taskDetails, itemTask, agendaName, ...params }: Params) {
  const userId = useUser().intEmployeeId;
  const meetingDetials = params.meetingDetials ?? params.meetingDetails;
  // A plan counts as edited only with a taskId above 0. A missing id gives NaN, which fails the
  // test just as 0 does, and the form then adds.
  const [edited, setEdited] = useState(Number(itemTask?.taskId) > 0 ? itemTask : undefined);
  // The spread comes last, so an edited plan's own ids win over the route's. This matters when the
  // form is opened from a plan's details, where no `taskDetails` is passed.
  const plan: MeetingTaskRecord = {
    meetingId: meetingDetials?.meeting?.meetingId,
    agendaId: taskDetails?.agendaId,
    agendaName: taskDetails?.agendaName,
    ...edited,
  };
  const stored = Number(edited?.responsiblePersonId) > 0 ? edited : undefined;

  const form = useForm<PlanValues>({
    defaultValues: stored ? valuesOf(stored) : BLANK,
  });
  // The picker gets the meeting's id besides its details, because an opener may have had no
  // details to pass on.
  const member = useChosenPeople(
    'action plan',
    ['AttendeOfTasks', { meetingDetials, meetingId: plan.meetingId }],
    { stored: stored && [responsibleOf(stored)] },
  );
  const [lacksMember, setLacksMember] = useState(false);
  // Adding a member means a visit to the picker, and the return gives this screen focus, which
  // frees the buttons again. The callback must stay the same between renders, or the flag would be
  // cleared as soon as it is set.
  useFocusEffect(useCallback(() => setLacksMember(false), []));

  function showNow(now: MeetingTaskRecord) {
    const [chosen] = member.lines;
    // The member follows the server only while the user has left it alone. If 7 was stored and the
    // server now has 9, a form showing 7 changes to 9, but one where 8 was picked keeps 8.
    if (edited && chosen?.EmployeeId === edited.responsiblePersonId) {
      member.lines.forEach(member.remove);
      member.put(responsibleOf(now));
    }
    // Both the values known before and the new ones are handed over, as the new ones alone would
    // not tell what changed on the server.
    showNews(form, edited ? valuesOf(edited) : BLANK, valuesOf(now));
    setEdited(now);
  }

  const [addsAnother, setAddsAnother] = useState(false);
  const save = useAction({
    changes: () => [{ taskId: edited?.taskId }],
    still: {
      shown: () => edited,
      read: () => getMeetingTaskDetails(plan.meetingId, edited?.taskId),
      // These are the parts in which a difference matters: name, due date, responsible person and
      // status.
      counts: (one: MeetingTaskRecord) => [valuesOf(one), one.responsiblePersonId, one.taskStatus],
      // The answer is a list, of which the first plan is taken; an empty one changes nothing.
      // Fields it lacks are kept from `edited`.
      show: ([now]: MeetingTaskRecord[]) => now && showNow({ ...edited, ...now }),
    },
    call(values: PlanValues, responsible: number, another: boolean) {
      // `back` below is worked out during render and cannot see this call's arguments, so the
      // choice between staying and leaving is kept in state.
      setAddsAnother(another);
      return createMeetingTask([savedPlan(plan, values, responsible, userId)]);
    },
    isRepeatable: edited !== undefined,
    says: { done: serverText, otherwise: 'Try again.' },
    // The member draft ends after either button. Only "Add & New" stays on the screen, with empty
    // fields for the next plan; an update goes back two screens, past the details it was opened
    // from.
    after(_values, _responsible, another) {
      member.end();
      if (!another) return;
      form.reset(BLANK);
      raiseShields(); // a second press would mark the emptied fields as missing
    },
    back: edited ? 2 : addsAnother ? 0 : 1,
  });

  // handleSubmit runs the callback only when the fields are valid, so a missing member is reported
  // after missing fields, not together with them.
  const submit = (another: boolean) => () =>
    void form.handleSubmit((values) => {
      const responsible = member.lines.at(0);
      if (responsible) return save.run(values, Number(responsible.EmployeeId), another);
      // Disables both buttons until the screen regains focus.
      setLacksMember(true);
      showToast('Add member', 'error');
    })();

  const footer = (
    <ButtonBar
      of={[
        !edited && { text: 'Add & New', isOutlined: true, onPress: submit(true) },
        { text: edited ? 'Update' : 'Add', onPress: submit(false) },
      ]}
      disabled={save.busy || lacksMember}
    />
  );
  return (
    <Page
      title={edited ? 'Edit Action Plan' : 'Add Action Plan'}
      footer={footer}
      isHeld={save.busy}
    >
      <View style={styles.form}>
        <Facts facts={[{ label: 'Agenda Title', value: taskDetails?.agendaName ?? agendaName }]} />
        <Fields
          form={form}
          fields={[
            {
              name: 'taskName',
              as: 'lines',
              label: 'Action Plan Name',
              placeholder: 'Action Plan Name',
              required: true,
            },
            {
              name: 'dueDate',
              as: 'date',
              label: 'Due Date',
              earliest: _todayDate(),
              required: true,
            },
          ]}
        />
        <View style={styles.responsible}>
          <BlockHead
            title="Responsible to"
            hint="These members will get permission for the accomplish tick."
            action={{ text: 'Add Member', icon: 'add', onPress: member.open }}
          />
        </View>
        <ChosenRows lines={member.lines} remove={member.remove} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, paddingHorizontal: 16, paddingTop: 6 },
  responsible: { paddingTop: 16 },
});

/*
 * Shows a few facts of one to-do above a priority field and sends the chosen priority, with a
 * start date if there is one, as a change of that to-do. The task comes with the route, while the
 * input lives in a draft whose single row is read when Save is pressed. useAction then checks the
 * row for a priority and sends it through useSendChange.
 */
import { StyleSheet } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import type { ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { dateOr } from '@/ui/format/fallbacks';
import { useSendChange } from '../changes';
import { creatorOf, PersonBox } from '../parts';
import type { ToDoRecord } from '../records';
import { blankValues, useOwnDraft, type TaskRow } from './draft';
import { PriorityBlock, TASK_PRIORITIES } from './PriorityBlock';

const TITLE = 'Priority Setup';

/** A task is not passed on a second time. */
const OWN_PRIORITIES = TASK_PRIORITIES.filter(({ title }) => title !== 'Delegate');

/** The responsible person's own priority. It opens empty, also where one was set before. */
export function PrioritySetup({ route }: ScreenProps<{ todoItem: ToDoRecord }>) {
  const { todoItem } = route.params;
  if (!todoItem) return <NoRecord title={TITLE} />;
  // The key ties the draft to one task: another intToDoId mounts a new form with blank values
  // instead of carrying the old choice over.
  return <OwnPriorityForm key={todoItem.intToDoId} task={todoItem} />;
}

function OwnPriorityForm({ task }: { task: ToDoRecord }) {
  const draft = useOwnDraft(blankValues());
  const send = useSendChange();
  const save = useAction({
    changes: () => [{ intToDoId: task.intToDoId }],
    // The blank row has an empty priority, which is falsy, so saving an untouched form gives this
    // message. A start date is not asked for, not even with "Schedule".
    refuse: ({ priority }: TaskRow) => (priority ? undefined : 'Set priority'),
    // A date not yet chosen is null in the draft and becomes undefined here.
    call: ({ priority, startDate }) =>
      send(task, { form: 'priority', priority, start: startDate ?? undefined }),
    isRepeatable: true,
    says: serverWords,
    back: 1,
  });

  return (
    <RecordDetails
      title={TITLE}
      isHeld={save.busy}
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={() => save.run(draft.form.getValues('rows.0'))}
      facts={[
        { icon: 'list', label: 'To-do Name', value: task.strToDoName },
        { icon: 'person', label: 'Delegated by', value: <PersonBox {...creatorOf(task)} /> },
        { icon: 'event', label: 'Due Date', value: dateOr(task.dteDueDate) },
      ]}
    >
      <Card style={styles.card}>
        <PriorityBlock
          draft={draft}
          of={OWN_PRIORITIES}
          marks="presses"
          latestStart={task.dteDueDate}
        />
      </Card>
    </RecordDetails>
  );
}

const styles = StyleSheet.create({ card: { marginBottom: 24, paddingBottom: 20 } });

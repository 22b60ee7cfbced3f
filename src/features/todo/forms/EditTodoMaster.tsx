/*
 * Edits one stored task without overwriting what somebody else changed in the meantime. The task
 * from the route is turned into form values, and on saving it is read again and compared in the
 * parts that a change would send. If those have moved on, the form takes in the news; otherwise
 * the form is turned into a Change and sent along with the copy just read. The task in state is
 * what both the comparison and the change start from, so it must match what the form was last
 * filled with.
 */
import { useRef, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { Fields } from '@/patterns/forms/Fields';
import { showNews } from '@/patterns/forms/showNews';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { storedDay } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { readTask, useSendChange, type Change } from '../changes';
import { getToDoMasterJdDDL, getToDoMasterProjectDDL } from '../operations';
import type { ToDoRecord } from '../records';
import {
  BLANK_ROW,
  nameField,
  nobodyFor,
  projectField,
  useOwnDraft,
  wireType,
  type TaskRow,
  type TaskValues,
} from './draft';
import { PriorityBlock } from './PriorityBlock';
import { TypeCard, type TypeWords } from './TypeCard';

const TITLE = 'New Task';

const WORDS: TypeWords = {
  hint: 'The to-do type will define what type of task you are creating, assigning, and setting the milestone.',
  icon: 'list',
  types: [
    { value: 'Project Based', label: 'Project Based Task' },
    { value: 'Instant', label: 'Instant Task' },
  ],
};

export function EditTodoMaster({ route: { params: task } }: ScreenProps<ToDoRecord>) {
  // The route's params are the task itself, with no wrapper around it. Without an id a change
  // could not say which task it is for, so no form is shown.
  if (task.intToDoId === undefined) return <NoRecord title={TITLE} />;
  return <EditForm key={task.intToDoId} task={task} />;
}

/**
 * An absent, null or zero id all count as nobody. The answer decides about the picture and about
 * how many screens a save closes.
 */
const hasColleague = (task: ToDoRecord) => Number(task.intResponsePersonId) > 0;

/**
 * Turns a stored task into the form's shape: absent texts are passed through orText, and absent
 * days become null, which is what the checks on saving look for.
 */
function valuesOf(task: ToDoRecord): TaskValues {
  // New tasks are saved with the project's label and the id 0, so the label says that there is one.
  const label = orText(task.strProjectOrJd);
  // A task stored with the id 0 and the label "Bridge" gives { value: 0, label: "Bridge" }.
  // Testing the id instead would leave the drop-down empty and lose the project at the next save.
  const project = label ? { value: task.intProjectOrJd ?? 0, label } : null;
  const row = {
    todoName: orText(task.strToDoName),
    priority: orText(task.strPriority),
    startDate: storedDay(task.dteStartDate) || null,
    dueDate: storedDay(task.dteDueDate) || null,
    responsePerson: {
      EmployeeId: task.intResponsePersonId ?? undefined,
      EmployeeName: task.strResponsePerson,
      intProfilePicFileUrlId: hasColleague(task) ? task.intResponsePersonImage : 0,
    },
  };
  const type = orText(task.strToDoType);
  // The stored project goes to the drop-down that belongs to the type, and the other stays null. A
  // type with no drop-down leaves both null. CHOICE_OF stands further down, which works because
  // this runs only after the module has loaded.
  const choice = CHOICE_OF.get(type.trim());
  const none = { projectName: null, jobType: null };
  return { type, ...none, ...(choice && { [choice]: project }), rows: [row] };
}

/** As the form holds them, by their paths. */
function fieldsOf(task: ToDoRecord) {
  // The one row is spread into paths such as "rows.0.dueDate", next to type, projectName and
  // jobType. In this flat form two readings of a task can be set against each other field by
  // field.
  const { rows, ...others } = valuesOf(task);
  const ofRow = Object.entries(rows[0] ?? {}).map(([name, value]) => [`rows.0.${name}`, value]);
  return { ...others, ...(Object.fromEntries(ofRow) as object) };
}

/** What a change sends from the form although nobody touched it: a start date is not among it. */
function sentOf(task: ToDoRecord) {
  // The colleague counts by id, so a new picture or spelling of the name is no reason to stop a
  // save.
  const { rows, ...others } = valuesOf(task);
  return [
    others,
    rows.map((row) => [row.todoName, row.priority, row.dueDate]),
    task.intResponsePersonId,
  ];
}

/** The drop-down that a type shows. */
const CHOICE_OF = new Map<string, 'projectName' | 'jobType'>([
  ['Project Based', 'projectName'],
  ['Job Description', 'jobType'],
]);

/** A stored start date, a text, bounds no due date, and the colleague may have moved it since. */
const pickedStart = ({ startDate }: Pick<TaskRow, 'startDate'>) =>
  startDate instanceof Date ? startDate : undefined;

function changeOf(values: TaskValues, task: ToDoRecord): Change {
  // The form holds one row, but indexing an array may give undefined, so a blank row stands in.
  const [row = BLANK_ROW] = values.rows;
  const type = wireType(values.type);
  const choice = CHOICE_OF.get(values.type.trim());
  // For a type without a drop-down the project is undefined if the type is still the stored one
  // and null if it has changed. "Instant" kept as "Instant" gives undefined, so a project stored
  // with it is not reported as taken away.
  const withoutChoice = type === wireType(orText(task.strToDoType)) ? undefined : null;
  return {
    form: 'edit',
    type,
    name: row.todoName,
    priority: row.priority,
    start: pickedStart(row),
    due: row.dueDate ?? undefined,
    project: choice ? values[choice] : withoutChoice,
    person: row.responsePerson?.EmployeeId,
  };
}

/** A due date that a later start has emptied would go out as it was stored. */
function lacking({ rows: [row = BLANK_ROW] }: TaskValues, task: ToDoRecord) {
  // The first gap found is the one reported, in the order priority, start, due date, colleague.
  if (!row.priority) return 'Set priority';
  // Only null counts as lacking. A stored start date that nobody touched is a text and passes.
  if (row.priority.trim() === 'Schedule' && row.startDate === null) return 'Set Start Date';
  // A task that was stored without a due date may be saved without one again; the demand is made
  // only where there was one to lose.
  if (row.dueDate === null && storedDay(task.dteDueDate)) return 'Set Due Date';
  return nobodyFor(row);
}

function EditForm({ task: given }: { task: ToDoRecord }) {
  // Starts as the task from the route and is replaced when a newer one has been read, so later
  // checks compare with what the user has really seen.
  const [task, setTask] = useState(given);
  /** By this press. A later one, as after a lost answer, reads anew. */
  const justRead = useRef<ToDoRecord>(undefined);
  const draft = useOwnDraft(valuesOf(task));
  const { form } = draft;
  const type = useWatch({ control: form.control, name: 'type' });
  // Follows the watched type, so picking another type swaps the drop-down at once. The value of
  // the hidden one stays in the form, but changeOf reads only the one that belongs to the type.
  const choice = CHOICE_OF.get(type.trim());

  const jobTypes = useLoad(async () => rowsOf(await getToDoMasterJdDDL()));
  const projects = useLoad(async () => rowsOf(await getToDoMasterProjectDDL()));

  const send = useSendChange();
  const save = useAction({
    changes: () => [{ intToDoId: task.intToDoId }],
    refuse: (values: TaskValues) => lacking(values, task),
    still: {
      // The reading below returns the fresh task and also leaves it in the ref. That way call can
      // hand the very copy that was compared to send.
      shown: () => task,
      read: async () => (justRead.current = await readTask(task)),
      counts: sentOf,
      // Here task is still the version the form was filled from, so the two sets of fields show
      // what has changed since. Should the list be empty, now falls back to task and there is no
      // difference to show.
      show([now = task]: ToDoRecord[]) {
        // This press ends with the news and not with a send, so the copy must not be left for a
        // later one.
        justRead.current = undefined;
        showNews(form, fieldsOf(task), fieldsOf(now));
        setTask(now);
      },
    },
    call(values: TaskValues) {
      // The copy is taken out of the ref before sending. If the send fails and is repeated, an old
      // copy cannot be used a second time.
      const stored = justRead.current;
      justRead.current = undefined;
      return send(task, changeOf(values, task), stored);
    },
    isRepeatable: true,
    says: serverWords,
    // A delegated task may have changed hands, so the screen that opened the form closes too.
    back: hasColleague(task) ? 2 : 1,
  });

  // At most one drop-down is drawn, because choice has a single value; the entry that does not
  // apply is false or undefined. The name has the fixed place 0, as does PriorityBlock by default.
  return (
    <Page
      title={TITLE}
      isKeyboardAware
      isHeld={save.busy}
      isFloatBottomButton
      btnText="SAVE"
      singleFloatBtmBtnPress={() => void form.handleSubmit((values) => save.run(values))()}
    >
      <View style={styles.form}>
        <TypeCard words={WORDS} type={type} onPick={(other) => form.setValue('type', other)} />
        <View style={styles.fields}>
          <Fields
            form={form}
            fields={[
              choice === 'projectName' && projectField(projects),
              choice === 'jobType' && {
                name: 'jobType',
                as: 'choice',
                label: 'JD Type',
                required: true,
                from: jobTypes,
              },
              nameField(0),
            ]}
          />
        </View>
        <Card style={styles.priority}>
          <PriorityBlock draft={draft} marks="presses" earliestDue={pickedStart} />
        </Card>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 24 },
  fields: { paddingHorizontal: 16, paddingTop: 20, paddingBottom: 12 },
  priority: { paddingBottom: 20 },
});

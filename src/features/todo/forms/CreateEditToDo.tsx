/*
 * Creates one or several tasks of a common type in a single save. The type and project are held
 * once for the form, while name, priority, dates and colleague belong to a row. The form lives in
 * a draft, which PriorityBlock also needs to let another screen fill in the colleague. On saving,
 * the form's own rules run first, then the check for a colleague, and then all rows go out in one
 * call.
 */
import { useState } from 'react';
import { useFieldArray, useWatch } from 'react-hook-form';
import { StyleSheet, View, type ScrollView } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { buttonPair, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { _todayDate } from '@/ui/format/dates';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { isDelegated } from '../changes';
import { createToDoMaster, getToDoMasterProjectDDL } from '../operations';
import type { ToDoCreateItem } from '../records';
import {
  BLANK_ROW,
  blankValues,
  nameField,
  nobodyFor,
  projectField,
  useOwnDraft,
  wireType,
} from './draft';
import type { TaskValues } from './draft';
import { PriorityBlock, type PriorityBlockProps } from './PriorityBlock';
import { TypeCard, type TypeWords } from './TypeCard';

const WORDS: TypeWords = {
  hint: "The task type plays a crucial role in determining the nature of the task you're working on.",
  icon: 'sticky-note-2',
  change: 'Change Type',
  types: [
    { value: 'Project Based', label: 'Project Based' },
    { value: 'Instant', label: 'Instant Task' },
  ],
};

/**
 * The type is compared trimmed, so blanks around the name given by the route do not hide the
 * project field.
 */
const isOfProject = (type: string) => type.trim() === 'Project Based';

/** A start date goes out also while it is hidden; a colleague and a project only while they are shown. */
const payloadFunction = ({ type, projectName, rows }: TaskValues, userId: Id) =>
  rows.map((row): ToDoCreateItem => ({
    intToDoId: 0,
    strToDoType: wireType(type),
    strToDoName: row.todoName,
    intEmployeeId: userId,
    dteDueDate: row.dueDate ?? undefined,
    strPriority: row.priority || undefined,
    intResponsePersonId: isDelegated(row.priority) ? row.responsePerson?.EmployeeId : undefined,
    intProjectOrJd: 0,
    strProjectOrJd: (isOfProject(type) && projectName?.label) || '',
    intCreatedBy: userId,
    dteStartDate: row.startDate ?? undefined,
  }));

/**
 * For "Schedule" with a start on 14 March, the due date can be no earlier than 14 March. With
 * another priority the limit is today, even if the row still holds a hidden start date from
 * before.
 */
const earliestDue: PriorityBlockProps['earliestDue'] = ({ priority, startDate }) =>
  priority === 'Schedule' && startDate !== null ? startDate : _todayDate();

/** Several new tasks of one type, saved at once. In spite of its name it edits none. */
export function CreateEditToDo({ route }: ScreenProps<{ name: string }>) {
  const userId = useUser().intEmployeeId;
  // The route's name sets the first type, and without a name it is "Instant". The draft is kept
  // whole, not just its form, because PriorityBlock passes its key on.
  const draft = useOwnDraft(blankValues(route.params.name ?? 'Instant'));
  const { form } = draft;
  const type = useWatch({ control: form.control, name: 'type' });
  // The ids from this array serve as keys for the cards, while the fields are addressed by
  // position. Keying by position would tie a card's local state, such as its open priority sheet,
  // to a place instead of a task.
  const rows = useFieldArray({ control: form.control, name: 'rows' });
  // The projects are loaded whatever the type is, so the list is not first asked for when the user
  // switches to "Project Based".
  const projects = useLoad(async () => rowsOf(await getToDoMasterProjectDDL()));

  const save = useAction({
    // The rows are gone through in order and the first complaint is the one returned. If no row
    // has one, find gives undefined and nothing is refused.
    refuse: ({ rows: all }: TaskValues) => all.map(nobodyFor).find(Boolean),
    // All rows travel as one array, so there is one answer for the lot and no loop that could stop
    // halfway.
    call: (values) => createToDoMaster(payloadFunction(values, userId)),
    says: serverWords,
    back: 1,
  });
  // Page hands its scroller over through this setter. It is null until then, hence the optional
  // call when a project is missing.
  const [page, setPage] = useState<ScrollView | null>(null);
  // save.run is reached only with values that passed the form's rules. When they fail, the second
  // function runs instead and nothing is sent.
  const submit = () =>
    void form.handleSubmit(
      (values) => save.run(values),
      // A missing name takes the cursor; the project's red line would stay out of sight.
      (missing) => missing.projectName && page?.scrollTo({ y: 0 }),
    )();

  // The remove button appears on the last card alone, and not on the first: with three tasks it is
  // "Remove task 3". Rows thus go from the end, and the positions of the others, by which their
  // fields and the colleague screen know them, do not shift. Labels count from 1, form paths from
  // 0.
  return (
    <Page
      title="New Task"
      isKeyboardAware
      scroller={setPage}
      isHeld={save.busy}
      // The first does just what the second does.
      {...buttonPair(['Save & New', submit], ['Save', submit])}
    >
      <View style={styles.form}>
        <TypeCard words={WORDS} type={type} onPick={(other) => form.setValue('type', other)} />
        {isOfProject(type) && (
          <View style={styles.project}>
            <Fields form={form} fields={[projectField(projects)]} />
          </View>
        )}
        {rows.fields.map(({ id }, at) => (
          <Card key={id} testID={`task ${at + 1}`} style={styles.row}>
            <Fields form={form} fields={[nameField(at)]} />
            <PriorityBlock draft={draft} at={at} marks="priority" earliestDue={earliestDue} />
            {at > 0 && at === rows.fields.length - 1 && (
              <IconButton
                removes
                name="cancel"
                label={`Remove task ${at + 1}`}
                size={22}
                color={COLORS.absent}
                onPress={() => rows.remove(at)}
                style={styles.remove}
              />
            )}
          </Card>
        ))}
        <View style={styles.more}>
          <TextLink text="Add More task" icon="add" onPress={() => rows.append(BLANK_ROW)} />
        </View>
      </View>
    </Page>
  );
}

/**
 * The remove button is laid over the corner of its card, so its coming and going moves none of the
 * fields.
 */
const styles = StyleSheet.create({
  form: { gap: 4, paddingHorizontal: 16, paddingTop: 6, paddingBottom: 24 },
  project: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  row: { gap: 20, paddingBottom: 20 },
  remove: { position: 'absolute', top: 0, right: 0 },
  more: { alignItems: 'flex-start', paddingVertical: 16 },
});

/*
 * Draws the priority of one task row together with the fields that this priority calls for. A
 * press in the sheet writes to the form, and the watched value then decides whether a start date,
 * a colleague or a due date is shown. The values live in the caller's draft, so they outlast the
 * hiding of a field and can be set from another screen. Local state covers just the open sheet and
 * the last press.
 */
import { useState, type ReactNode } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { ScrollView, StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { PRIORITIES, type PriorityOption } from '@/ui/looks/priorities';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { Choice } from '@/ui/Choice';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomDatePickerNew } from '@/ui/fields/CustomDatePickerNew';
import { FieldLabel, fieldStyles, PickedValue } from '@/ui/fields/fieldParts';
import { dateFormater, type DateInput } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IdMark } from '@/ui/PersonRow';
import { Sheet } from '@/ui/Sheet';
import { COLORS, SIZES } from '@/ui/theme';
import type { TaskDraft, TaskRow } from './draft';

/** "Don’t Do" is a status of its own, with a reason. */
export const TASK_PRIORITIES = PRIORITIES.slice(0, 3);

export type PriorityBlockProps = {
  draft: TaskDraft;
  /** The row's place, from 0. */
  at?: number;
  /**
   * The options on offer. The height of the sheet is worked out from their number.
   */
  of?: readonly PriorityOption[];
  /**
   * What the sheet's radio mark follows: the row's `priority`, or the `presses`. Then none is marked
   * at first, and a second press takes the mark away while the priority stays.
   */
  marks: 'priority' | 'presses';
  /**
   * The last day that the start date may have; the due date is not bound by it.
   */
  latestStart?: DateInput;
  /** Without it there is no due date to pick. */
  earliestDue?: (row: Pick<TaskRow, 'priority' | 'startDate'>) => DateInput;
};

/** A row's priority, and the fields that it calls for. A field that is hidden keeps its value. */
export function PriorityBlock(props: PriorityBlockProps) {
  // A form with a single row can leave at out and gets the paths under "rows.0".
  const { draft, at = 0, of = TASK_PRIORITIES, marks, latestStart, earliestDue } = props;
  const { control, getValues, setValue } = draft.form;
  const { field } = useController({ control, name: `rows.${at}.priority` });
  // Watched, not just read, so that picking a new start redraws the block and moves the earliest
  // due date along.
  const startDate = useWatch({ control, name: `rows.${at}.startDate` });
  // The comparisons below use the trimmed text: a stored "Schedule " with a blank at its end still
  // brings up the start date.
  const priority = trimmed(field.value);
  const [isOpen, setOpen] = useState(false);
  const [pressed, setPressed] = useState<string>();

  // Pressing "Schedule" twice sets pressed to "Schedule" and then to undefined, but the form
  // receives "Schedule" both times. The priority can be changed here, not emptied.
  function priorityHandler(title: string) {
    setOpen(false);
    setPressed(title === pressed ? undefined : title);
    field.onChange(title);
  }

  // Moving the start may leave the due date before it. With a new start on 14 March, a due date of
  // 12 March is emptied, while one of 14 March stays.
  function pickStart(day: Date) {
    setValue(`rows.${at}.startDate`, day);
    const due = dateFormater(getValues(`rows.${at}.dueDate`));
    // Both days go through dateFormater first, since a form value may be a Date or a text. The
    // comparison holds only as long as its results sort in the order of the days. Where no due
    // date is offered, the stored one is left alone.
    if (earliestDue && due && due < dateFormater(day)) setValue(`rows.${at}.dueDate`, null);
  }

  // The due date waits until some priority is chosen, and its lower limit is worked out anew at
  // each drawing. For three options the sheet takes (100 + 3 * 92) = 376 points, given as a share
  // of the screen's height.
  return (
    <View>
      <View style={styles.fields}>
        <Line label="Priority" text={priority} icon="caretdown" onPress={() => setOpen(true)} />
        {priority === 'Schedule' && (
          <CustomDatePickerNew
            control={control}
            name={`rows.${at}.startDate`}
            label="Start Date"
            onChange={pickStart}
            maximumDate={latestStart}
          />
        )}
        {priority === 'Delegate' && <ResponsePerson draft={draft} at={at} />}
        {priority !== '' && earliestDue && (
          <CustomDatePickerNew
            control={control}
            name={`rows.${at}.dueDate`}
            label="Due Date"
            minimumDate={earliestDue({ priority, startDate })}
          />
        )}
      </View>
      <Sheet
        open={isOpen}
        onClose={() => setOpen(false)}
        title="Priority"
        share={(SHEET_FRAME + of.length * OPTION_ROOM) / SIZES.height}
      >
        <ScrollView>
          {of.map(({ title, subtitle, color }) => (
            <Choice
              key={title}
              label={title}
              hint={subtitle}
              isChosen={title === (marks === 'priority' ? priority : pressed)}
              onPress={() => priorityHandler(title)}
              style={[styles.option, { backgroundColor: color }]}
            />
          ))}
        </ScrollView>
      </Sheet>
    </View>
  );
}

/**
 * The colleague is picked on another screen, which gets the draft's key and the row's number in
 * place of a callback. That number counts from 1, so the row at 0 is item 1.
 */
function ResponsePerson({ draft, at }: { draft: TaskDraft; at: number }) {
  const open = useOpen();
  const { control } = draft.form;
  // Read through the form's controller, so a colleague set in the draft elsewhere appears here
  // without being passed back.
  const person = useController({ control, name: `rows.${at}.responsePerson` }).field.value;
  return (
    <Line
      label="Response person"
      text={orText(person?.EmployeeName)}
      mark={<IdMark id={person?.EmployeeId} />}
      placeholder={person ? undefined : 'Search'}
      icon="vcard-o"
      onPress={() => open(['ResponsePersonOfTodo', { draft: draft.key, item: at + 1 }])}
    >
      {person && <CustomImageNew imageId={person.intProfilePicFileUrlId} imgStyle={styles.face} />}
    </Line>
  );
}

type LineProps = {
  label: string;
  text: string;
  placeholder?: string;
  icon: string;
  onPress: () => void;
  /** Stands before the text. */
  children?: ReactNode;
  /** Stands after it, and is never cut. */
  mark?: ReactNode;
};

/** Looks like the kit's fields, and opens something of its own. */
function Line({ label, icon, onPress, children, mark, ...value }: LineProps) {
  return (
    <Box
      aria-label={value.text ? `${label}: ${value.text}` : label}
      onPress={onPress}
      style={[fieldStyles.picker, fieldStyles.line]}
    >
      <FieldLabel label={label} />
      <View style={styles.value}>
        {children}
        <View style={styles.text}>
          <PickedValue {...value} />
        </View>
        {mark}
        <Icon name={icon} color={COLORS.graySubText} />
      </View>
    </Box>
  );
}

const SHEET_FRAME = 100;
/**
 * The room for one option is its least height of 82 and the gap of 10 below it. The option style
 * derives its height from this number, so changing the gap means changing both places there. A
 * longer hint can make an option taller, and then the list scrolls.
 */
const OPTION_ROOM = 92;

const styles = StyleSheet.create({
  fields: { gap: 20 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
  face: { width: 26, height: 26, borderRadius: 13, backgroundColor: COLORS.newGray },
  option: { gap: 12, minHeight: OPTION_ROOM - 10, marginBottom: 10, padding: 12, borderRadius: 12 },
});

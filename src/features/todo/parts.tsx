/*
 * Holds the pieces for showing a task's state and its people: a tick, the status line built around
 * it, a remark in italics and a boxed person. `creatorOf` and `responsibleOf` turn a record's
 * fields into the props of `PersonRow`, which `PersonBox` then draws.
 */
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import type { ToDoRecord } from './records';

type TickProps = { label: string; isComplete: boolean; disabled?: boolean; onPress: () => void };

/**
 * Keeps no state of its own: a press only calls `onPress`, and the mark changes when the parent
 * passes a new `isComplete`. The press event is not handed on, so a handler with optional
 * parameters does not receive it by accident. `label` is what a screen reader, and the tests, know
 * the tick by.
 */
export function Tick({ label, isComplete, disabled, onPress }: TickProps) {
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      aria-checked={isComplete}
      disabled={disabled}
      onPress={() => onPress()}
      style={styles.tick}
    >
      <Icon
        name={isComplete ? 'check-circle' : 'radio-button-unchecked'}
        color={isComplete ? COLORS.primary : COLORS.graySubText}
      />
    </Pressable>
  );
}

/** Whether a task is complete, beside the tick that completes it. */
export function StatusLine({ word, ...tick }: Omit<TickProps, 'label'> & { word: string }) {
  // `isComplete` steers both the tick and the remark below it, but `word` is given separately, so
  // the caller must keep the two in agreement.
  return (
    <View style={styles.status}>
      <Tick label="Status" {...tick} />
      <View style={styles.words}>
        <CustomTextNew text="Status" subTxt txtSize={13} lineHight={18} />
        <CustomTextNew text={word} txtColor={COLORS.textNewBold} txtSize={15} lineHight={22} />
        {!tick.isComplete && <Aside text="*Please check the box if your to-do is complete" />}
      </View>
    </View>
  );
}

/** A remark in italics. */
export const Aside = ({ text }: { text: string }) => (
  <CustomTextNew text={text} txtStyle={styles.aside} />
);

type Person = ComponentProps<typeof PersonRow>;

/**
 * Empty parts are dropped before joining, so the comma only stands between two: 12 and `Clerk`
 * give `12, Clerk`, while 12 with an empty designation gives `12`.
 */
export const creatorOf = (task: ToDoRecord): Person => ({
  photo: task.intEmployeeImage,
  name: task.strEmployeeName,
  lines: [[orText(task.intEmployeeId), orText(task.strEmployeeDesig)].filter(Boolean).join(', ')],
});

export const responsibleOf = (task: ToDoRecord): Person => ({
  photo: task.intResponsePersonImage,
  name: task.strResponsePerson,
  lines: [orText(task.intResponsePersonId)],
});

/** A person as the value of a fact. */
export const PersonBox = (person: Person) => <PersonRow {...person} style={styles.person} />;

const styles = StyleSheet.create({
  tick: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  status: { flexDirection: 'row', gap: 4, marginLeft: -10, paddingVertical: 12 },
  words: { flex: 1, gap: 2 },
  aside: { color: COLORS.graySubText, fontSize: 13, lineHeight: 18, fontStyle: 'italic' },
  person: {
    alignSelf: 'stretch',
    marginTop: 4,
    padding: 10,
    borderRadius: 8,
    backgroundColor: COLORS.lightGray2,
  },
});

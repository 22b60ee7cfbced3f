/*
 * Lets the user give a duty a priority, a responsibility, or both, and saves them with one button.
 * The two choices live in this screen's state as titles, and the same `Options` component draws
 * both groups. On saving, only the chosen fields go to `useMarking`, which adds them to the marks
 * of the freshly loaded duty. A successful save leaves the screen, and a failed one keeps it open
 * with the choices as they were.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PRIORITIES, type PriorityOption } from '@/ui/looks/priorities';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { JdData } from './operations';
import { useDuty } from './useDuty';
import { useMarking } from './useMarking';

/**
 * `color` is optional because the responsibilities have none, while a priority may bring its own
 * background.
 */
type Option = Pick<PriorityOption, 'title' | 'subtitle'> & { color?: string };

/**
 * A title is more than a caption: it is the value sent to the server as `responsibilityMatrix`, so
 * a change of wording changes what is stored.
 */
const RESPONSIBILITIES: readonly Option[] = [
  {
    title: 'Accountable',
    subtitle:
      'See the task, process step or decision is accomplished, not necessarily do the work or make decision.',
  },
  {
    title: 'Responsible',
    subtitle: "Role's required to do work or make the decision.",
  },
  {
    title: 'Consult Before',
    subtitle: 'Consulted prior to accomplishing the work or making decision.',
  },
  {
    title: 'Inform After',
    subtitle: 'Keep undated after the work is completed or the decision made.',
  },
];

/** Both choices start empty. What is not chosen here keeps its stored mark. */
export function JobDescriptitonMatrix({ route }: ScreenProps<{ jdData: JdData }>) {
  const { record, reload } = useDuty(route.params.jdData);
  // `back: 1` goes back one screen, and only after a save that worked.
  const marking = useMarking({ load: reload, back: 1 });
  // Undefined means that nothing is chosen. The stored marks are not filled in here.
  const [priority, setPriority] = useState<string>();
  const [responsibility, setResponsibility] = useState<string>();

  function handleSaveData() {
    // With both groups empty there is nothing to change, so the user is told and no request is
    // made.
    if (!priority && !responsibility)
      return showToast('Please Select Eisenhower or Responsibility matrix', 'warning');
    // An empty choice spreads nothing, so its field is absent and the stored mark survives:
    // choosing only 'Inform After' over a stored 'Schedule' saves both. If the duty has not
    // loaded, `run` gets undefined and loads it instead of saving.
    marking.run(record?.jobDescription ?? undefined, {
      ...(priority && { eisenhowerMatrix: priority }),
      ...(responsibility && { responsibilityMatrix: responsibility }),
    });
  }

  // `isHeld` blocks the page while a save is under way, so the choice on screen stays the one that
  // was sent.
  return (
    <Page
      title="Job Description Matrix"
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={handleSaveData}
      isHeld={marking.busy}
      contentContainerStyle={styles.page}
    >
      <BlockHead title="Priority" hint="You can prioritize with Eisenhower matrix" />
      <Options of={PRIORITIES} chosen={priority} onChoose={setPriority} isGrid />
      <Rule />
      <BlockHead
        title="Responsibility Matrix"
        hint="Select your responsiblility roles for this job description."
      />
      <Options of={RESPONSIBILITIES} chosen={responsibility} onChoose={setResponsibility} />
    </Page>
  );
}

type OptionsProps = {
  /**
   * Titles must differ within a group, as they serve both as key and as the mark of what is
   * chosen.
   */
  of: readonly Option[];
  chosen: string | undefined;
  /** A press on the chosen one leaves none. */
  onChoose: (title: string | undefined) => void;
  /** Two beside each other. */
  isGrid?: boolean;
};

const Options = ({ of, chosen, onChoose, isGrid }: OptionsProps) => (
  <View role="radiogroup" style={styles.options}>
    {of.map(({ title, subtitle, color }) => {
      // Works out the toggle: pressing the chosen title passes undefined, pressing another
      // replaces it.
      const isChosen = title === chosen;
      return (
        <Choice
          key={title}
          label={title}
          hint={subtitle}
          isChosen={isChosen}
          onPress={() => onChoose(isChosen ? undefined : title)}
          colour={isChosen ? COLORS.primary : COLORS.transparentDark}
          style={[
            styles.option,
            isGrid && styles.half,
            { backgroundColor: color },
            isChosen && styles.chosen,
          ]}
        >
          <CustomTextNew text={title} txtStyle={styles.title} />
        </Choice>
      );
    })}
  </View>
);

/**
 * Two halves of 48.5% fill 97% of the line, and `space-between` turns the remaining 3% into the
 * gap. Every option has a border of width 1 from the start, so choosing one changes its colour
 * without moving the layout.
 */
const styles = StyleSheet.create({
  page: { gap: 14, paddingHorizontal: 16, paddingTop: 16 },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  option: {
    // The mark stands at the right of the words.
    flexDirection: 'row-reverse',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    width: '100%',
    padding: 12,
    borderWidth: 1,
    borderColor: COLORS.transparent,
    borderRadius: 12,
  },
  half: { width: '48.5%' },
  chosen: { borderColor: COLORS.primary },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 24, fontWeight: '700' },
});

/*
 * Shows a form for one new skill and saves it for the current user. Name, category and description
 * live in the form, while the proficiency level is separate state with its own check. Both buttons
 * go through `add`, which validates and then runs `save`; they differ only in whether the screen
 * closes afterwards. Each finished save also makes the category options load again.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { useCloseScreen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Choice } from '@/ui/Choice';
import { CustomTextNew } from '@/ui/CustomTextNew';
import type { DropDownOption } from '@/ui/fields/options';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { createEmployeeSkill, getEmployeeSkillCategoryDDL, LEVELS, type Level } from './operations';

type Values = { name: string; category: DropDownOption | null; description: string };

/**
 * What happens after a successful save: "Add" leaves, "Add & New" stays with emptied fields.
 */
type Next = 'leave' | 'stay';

/** Only adds, in spite of its name. */
export function EmployeeAddEditSkill() {
  const user = useUser();
  const close = useCloseScreen();
  const form = useForm<Values>({ defaultValues: { name: '', category: null, description: '' } });
  // Undefined means that no level is chosen. Pressing the chosen level again brings it back to
  // undefined, which a plain radio group would not allow.
  const [level, setLevel] = useState<Level>();
  // Counts finished saves. Only the change matters: going from 0 to 1 alters the `refresh` list of
  // the categories.
  const [saves, setSaves] = useState(0);
  const categories = useOptions(() => getEmployeeSkillCategoryDDL(user.intAccountId), {
    none: 'keep',
    refresh: [saves],
  });

  // The arguments of `save.run` reach both callbacks. `call` uses the first two, and `next`
  // matters only to `after`. The count goes up in `finally`, so it rises after a failed call as
  // well, and the outcome still passes through to the action.
  const save = useAction<[Values, Level, Next]>({
    call: ({ name, category, description }, proficiencyLevel) =>
      createEmployeeSkill({
        skillid: 0,
        strSkillName: name,
        skillCategoryID: category?.value,
        description,
        employeeID: user.intEmployeeId,
        proficiencyLevel,
        isActive: true,
      }).finally(() => setSaves((count) => count + 1)),
    says: { done: 'Successfully Added', otherwise: 'Something went wrong!' },
    after(_values, _level, next) {
      form.reset();
      if (next === 'leave') close();
    },
  });

  // The form's own rules are checked first, so the warning about the level appears only once the
  // required fields are filled. `handleSubmit` returns a function, hence the call at the end.
  const add = (next: Next) =>
    void form.handleSubmit((values) => {
      if (level) save.run(values, level, next);
      else showToast('Please Select Proficiency Levels', 'warning');
    })();

  // `isHeld` follows the running save, and both buttons share that one action.
  return (
    <Page
      title="Add/Edit Skills"
      isKeyboardAware
      isHeld={save.busy}
      isBottomDoubleButton
      firstBtnTxt="Add & New"
      firstBtmBtnPress={() => add('stay')}
      firstBtnStyle={styles.outlined}
      firstBtnTxtStyle={styles.outlinedText}
      secondBtnTxt="Add"
      secondBtmBtnPress={() => add('leave')}
    >
      <View style={styles.form}>
        <Fields
          form={form}
          fields={[
            { as: 'text', name: 'name', label: 'Name', required: true },
            {
              as: 'choice',
              name: 'category',
              label: 'Skill Category',
              from: categories,
              required: true,
            },
            { as: 'lines', name: 'description', label: 'Description', required: true },
          ]}
        />
        <View role="radiogroup">
          <CustomTextNew text="Skill Proficiency Levels" role="heading" txtStyle={styles.heading} />
          {LEVELS.map((one) => (
            <Choice
              key={one}
              label={one}
              mark="tick"
              isChosen={one === level}
              onPress={() => setLevel(one === level ? undefined : one)}
            />
          ))}
        </View>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { gap: 28, padding: 16, paddingTop: 24 },
  heading: { paddingBottom: 6, color: COLORS.primary, fontSize: 16, fontWeight: '600' },
  outlined: { borderWidth: 1, borderColor: COLORS.primary, backgroundColor: COLORS.white },
  outlinedText: { color: COLORS.primary },
});

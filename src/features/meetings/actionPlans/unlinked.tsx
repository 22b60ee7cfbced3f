/*
 * Two self-contained pages that take no parameters and load nothing. The first holds a form whose
 * button runs the checks of its fields and goes no further; the second shows a title and an
 * animation.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { TextLink } from '@/ui/blocks';
import { EmptyAnimation } from '@/ui/EmptyAnimation';

// Two routes to which no screen leads. Action plans have `CreateNewTaskIndex` and its details.

/** It checks its fields, and neither sends nor stores anything. */
export function CreateEditTask() {
  // The link between fields and button: `Fields` works on this form, and `trigger` runs the checks
  // on it. `trigger` returns a promise, and `void` drops it because nothing here depends on the
  // result.
  const form = useForm();
  const required = true;
  return (
    <Page title="Create Task" isKeyboardAware>
      <View style={styles.form}>
        <Fields
          form={form}
          fields={[
            {
              name: 'taskName',
              as: 'text',
              label: 'Task Name',
              placeholder: 'Task Name',
              required,
            },
            {
              name: 'responsiblePerson',
              as: 'choice',
              label: 'Responsible Person',
              placeholder: 'Choose',
              options: [],
              required,
            },
            { name: 'dueDate', as: 'date', label: 'Due Date', required },
            { name: 'location', as: 'text', label: 'Location', placeholder: 'Location', required },
          ]}
        />
        <TextLink text="Save Button" onPress={() => void form.trigger()} />
      </View>
    </Page>
  );
}

export const TaskMeetDetails = () => (
  <Page title="Task Details">
    <EmptyAnimation />
  </Page>
);

const styles = StyleSheet.create({ form: { gap: 32, padding: 16 } });

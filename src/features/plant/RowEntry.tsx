import { StyleSheet } from 'react-native';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { useFinish } from '@/patterns/drafts/useFinish';
import { Fields, type Field } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { buttonPair } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';

type Props<Values extends FieldValues> = {
  title: string;
  form: UseFormReturn<Values>;
  fields: readonly Field<Values>[];
  /** Hands a row to the entry below, or answers why not. */
  add: (values: Values) => string | undefined;
  /** Said once a row is added. */
  done: string;
};

/** The screen on which rows are added to an entry, one or several. */
export function RowEntry<Values extends FieldValues>(props: Props<Values>) {
  const { title, form, fields, add, done } = props;

  function append() {
    const refusal = add(form.getValues());
    if (refusal) return refusal;
    showToast(done, 'success');
    raiseShields(); // a second press would find an empty form, or the entry's own button
    return undefined;
  }

  function addAndNew() {
    const refusal = append();
    if (refusal) showToast(refusal, 'warning');
    else form.reset();
  }

  return (
    <Page
      title={title}
      isKeyboardAware
      {...buttonPair(['Add & New', addAndNew], ['Add', useFinish(append, 'warning')])}
    >
      <Card style={styles.card}>
        <Fields form={form} fields={fields} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({ card: { marginHorizontal: 12 } });

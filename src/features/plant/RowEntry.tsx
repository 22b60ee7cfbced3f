import { StyleSheet } from 'react-native';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { useAddButtons } from '@/patterns/drafts/useFinish';
import { Fields, type Field } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { Card } from '@/ui/Card';
import { showToast } from '@/ui/toast';
import type { ItemsDraft } from './addedItems';

type Props<Values extends FieldValues, Item extends object> = {
  title: string;
  form: UseFormReturn<Values>;
  fields: readonly Field<Values>[];
  /** That of the entry below. */
  draft: ItemsDraft<Item>;
  /** The row that was entered, or why it cannot be added to these. */
  itemOf: (values: Values, among: readonly Item[]) => Item | string;
  /** Said once a row is added. */
  done: string;
};

/** The screen on which rows are added to an entry, one or several. */
export function RowEntry<Values extends FieldValues, Item extends object>(
  props: Props<Values, Item>,
) {
  const { title, form, fields, draft, itemOf, done } = props;

  function append() {
    const item = itemOf(form.getValues(), draft.rows().addedItems);
    if (typeof item === 'string') return item;
    draft.change(({ addedItems }) => ({ addedItems: [...addedItems, item] }));
    showToast(done, 'success');
    return undefined;
  }

  return (
    <Page title={title} form={form} {...useAddButtons(append, () => form.reset(), 'warning')}>
      <Card style={styles.card}>
        <Fields form={form} fields={fields} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({ card: { marginHorizontal: 12 } });

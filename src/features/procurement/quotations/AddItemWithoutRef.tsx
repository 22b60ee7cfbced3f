/*
 * Adds items to an RFQ that has no purchase request behind it, one at a time. The item is searched
 * within the plant and warehouse of the draft's form, and is kept with its quantity and
 * description in a form of this screen. append checks that form and copies it into
 * withoutRefSelectedItem; startAnew empties it for the next item. Both are handed to
 * useAddButtons, which makes the page's buttons of them.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAddButtons } from '@/patterns/drafts/useFinish';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { isQuantity, mistyped } from '@/ui/fields/figures';
import { useBuyer } from '../common/buyer';
import { ItemFacts } from '../common/ItemFacts';
import { QuantityInput } from '../common/lineParts';
import { DescriptionButton } from './DescriptionButton';
import { furtherScreen, type FurtherProps } from './draft';
import { getItemsForRFQWithoutRef, type RfqItemOption } from './operations';

/**
 * null stands for no item yet, so that the field has a value from the start and a reset can return
 * to it.
 */
type Values = { item: RfqItemOption | null; quantity: string; description: string };

export const AddItemWithoutRef = furtherScreen('Add Item', Picker);

function Picker({ title, draft }: FurtherProps) {
  const { businessUnitId } = useBuyer();
  const { plant, warehouse } = draft.form.getValues();
  const items = useOptions(
    (text) => getItemsForRFQWithoutRef(businessUnitId, plant?.value, warehouse?.value, text),
    { search: { from: 3 } },
  );
  // These defaults are also what startAnew goes back to, since reset without values restores them.
  const form = useForm<Values>({ defaultValues: { item: null, quantity: '', description: '' } });
  const { control } = form;
  const item = useWatch({ control, name: 'item' });
  const [isDescription, setIsDescription] = useState(false);

  // Picking the same item again keeps its description, but closes the input in either case. The
  // old item has to be compared before the new one is set.
  function choose(option: RfqItemOption) {
    // What was written of another item must not go with this one unseen.
    if (option.value !== item?.value) form.setValue('description', '');
    form.setValue('item', option);
    setIsDescription(false);
  }

  /** Answers why the line cannot be added, if it cannot. */
  function append() {
    // Takes the item out, so that typed holds just the quantity and the description.
    const { item: picked, ...typed } = form.getValues();
    // The quantity is judged before the item: with both missing, the user first hears of the
    // quantity. A message from mistyped goes before the general one.
    if (!isQuantity(typed.quantity)) return mistyped([typed.quantity]) ?? 'Please enter quantity.';
    if (!picked) return 'Please select an item.';
    // Works on the rows as they are at this moment and puts the line at the end. What was typed is
    // spread last, so it replaces fields of the same name in the picked item.
    draft.change((rows) => ({
      withoutRefSelectedItem: [...rows.withoutRefSelectedItem, { ...picked, ...typed }],
    }));
    return undefined;
  }

  // The reset empties item, quantity and description, but isDescription lies outside the form and
  // would leave the input open for the next item.
  function startAnew() {
    form.reset();
    setIsDescription(false);
  }

  return (
    <Page title={title} isKeyboardAware {...useAddButtons(append, startAnew)}>
      <View style={styles.page}>
        <CustomDropDownNew
          name="item"
          label="Item"
          control={control}
          onChange={choose}
          {...items}
        />
        {item && <ItemFacts item={item} typeLabel="Item Type:" />}
        <View style={styles.quantity}>
          <QuantityInput form={form} name="quantity" label="Quantity">
            {item && <DescriptionButton isOpen={isDescription} onChange={setIsDescription} />}
          </QuantityInput>
          <CustomTextNew text={item?.baseUomName} subTxt txtSize={13} />
        </View>
        {isDescription && (
          <CustomInputNew name="description" label="Description" control={control} multiline />
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: 16, paddingTop: 20 },
  quantity: { gap: 4 },
});

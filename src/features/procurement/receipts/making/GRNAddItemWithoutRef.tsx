/*
 * Renders a form with a searched item and a quantity, and shows the facts of the item once it is
 * picked. Both buttons run the same handler, which checks the quantity, then the item, and answers
 * with a message.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { about } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { buttonPair } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { isQuantity, mistyped } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { ItemFacts, type ItemClass } from '../../common/ItemFacts';
import type { SiteValues } from '../../common/siteFields';
import { getGRNItemDDL } from '../operations';

/**
 * The quantity stays text as typed, so that isQuantity and mistyped can judge it; the item is null
 * until one is picked.
 */
type Values = { item: DropDownOption<ItemClass> | null; quantity: string };

/** An item that arrives without an order. No receipt takes one yet, and no screen leads here. */
export function GRNAddItemWithoutRef({
  route,
}: ScreenProps<Pick<SiteValues, 'plant' | 'warehouse'>>) {
  const at = route.params;
  const { businessUnitId } = useBuyer();
  // The request carries the plant and the warehouse of the route beside the searched text.
  const items = useOptions((text) => getGRNItemDDL(businessUnitId, at, text), {
    ...about(at.plant?.value, at.warehouse?.value),
    search: { from: 3 },
  });
  // The null matters: the facts are drawn wherever item is not null, so an undefined default would
  // draw ItemFacts without an item.
  const form = useForm<Values>({ defaultValues: { item: null, quantity: '' } });
  const item = useWatch({ control: form.control, name: 'item' });

  // Reads the form at the moment of the press. The quantity comes first, so with both fields empty
  // only the quantity is asked for.
  function handleAddBtn() {
    const { item: picked, quantity } = form.getValues();
    // Where mistyped has no message of its own for the text, the general request for a quantity is
    // shown.
    if (!isQuantity(quantity))
      return showToast(mistyped([quantity]) ?? 'Please enter quantity.', 'error');
    if (!picked) return showToast('Please select an item.', 'error');
    showToast('Nothing was added: a receipt takes only what was ordered.', 'warning');
  }

  return (
    <Page
      title="Add Item"
      bar={{ elevation: false }}
      isKeyboardAware
      {...buttonPair(['Add & New', handleAddBtn], ['Add', handleAddBtn])}
    >
      <View style={styles.page}>
        <Fields
          form={form}
          fields={[
            { name: 'item', as: 'choice', label: 'Item', from: items, required: true },
            item !== null && <ItemFacts item={item} typeLabel="Item Type:" />,
            { name: 'quantity', as: 'number', label: 'Quantity', required: true },
          ]}
        />
        <CustomTextNew text="Pcs" subTxt txtSize={13} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ page: { gap: 4, paddingHorizontal: 16, paddingTop: 20 } });

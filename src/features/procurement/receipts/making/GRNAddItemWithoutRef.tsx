import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { formDrafts } from '@/patterns/drafts/formDrafts';
import { useAddButtons } from '@/patterns/drafts/useFinish';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { isQuantity } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { useBuyer } from '../../common/buyer';
import { ItemFacts, type ItemClass } from '../../common/ItemFacts';
import type { SiteValues } from '../../common/siteFields';
import { getGRNItemDDL } from '../operations';

type ItemOption = DropDownOption<ItemClass>;
type Values = { item: ItemOption | null; quantity: string };

/** Of receipts without an order. No form offers one yet, so nothing opens this screen. */
const unorderedDrafts = formDrafts<
  SiteValues,
  { withoutRefSelectedItem: readonly (ItemOption & { quantity: string })[] }
>({ withoutRefSelectedItem: [] });

export const GRNAddItemWithoutRef = unorderedDrafts.furtherScreen(
  'Add Item',
  ({ title, draft }) => {
    const { businessUnitId } = useBuyer();
    const items = useOptions(
      (text) => getGRNItemDDL(businessUnitId, draft.form.getValues(), text),
      {
        search: { from: 3 },
      },
    );
    const form = useForm<Values>({ defaultValues: { item: null, quantity: '' } });
    const item = useWatch({ control: form.control, name: 'item' });

    /** Answers why the line cannot be added, if it cannot. */
    function append() {
      const { item: picked, quantity } = form.getValues();
      if (!isQuantity(quantity)) return 'Please enter quantity.';
      if (!picked) return 'Please select an item.';
      draft.change(({ withoutRefSelectedItem: held }) => ({
        withoutRefSelectedItem: [...held, { ...picked, quantity }],
      }));
      return undefined;
    }

    return (
      <Page
        title={title}
        bar={{ elevation: false }}
        isKeyboardAware
        {...useAddButtons(append, () => form.reset())}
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
  },
);

const styles = StyleSheet.create({ page: { gap: 4, paddingHorizontal: 16, paddingTop: 20 } });

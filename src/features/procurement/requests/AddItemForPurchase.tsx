/*
 * Picks one item with its quantity and purpose and puts it in the draft cart, from which the
 * request form takes its lines. The route's `prInfo` decides which of two choosers is drawn and
 * goes along with every item search. All choices sit in a single form; a valid submit turns them
 * into a cart entry, which `refusalOf` checks against the lines already held before it is put.
 * Nothing is sent as a request from here: the cart is the sole way back to the form that opened
 * this screen.
 */
import { useForm, useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useJoinedDraft } from '@/patterns/drafts/useDraft';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { useCloseScreen, type ScreenProps } from '@/patterns/screens';
import { buttonPair } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notBelowZero } from '@/ui/fields/figures';
import { Spot } from '@/ui/fields/Spot';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../common/buyer';
import { ItemFacts } from '../common/ItemFacts';
import { cart, itemClassOf, refusalOf, type CartEntry } from './cart';
import {
  getItemCategories,
  getItemSubCategories,
  getItemTypes,
  isStandard,
  searchOtherItems,
  searchStandardItems,
  type ItemFilter,
  type ItemOption,
  type PrInfo,
} from './itemSearch';

type Values = ItemFilter & { item: ItemOption | null; quantity: string; purpose: string };

/**
 * Serves twice: as the form's first values and as the part that is emptied after an add. The
 * filter fields are left out on purpose, since whatever is named here gets cleared between two
 * items.
 */
const NO_ITEM = { item: null, quantity: '', purpose: '' };
const TITLE = 'Add Item';
const SEARCH = { from: 3, startsEmpty: true };

const onlyQuantities = notBelowZero({ field: 'kept' });

/**
 * The option is spread first, so the fields below win over its own. One quantity fills two fields:
 * "12" gives 12 for both the requested and the remaining amount. A `rowId` of 0 marks a line that
 * is not stored yet, and `refusalOf` relies on that. Without a category the `&&` stops before
 * `Number`, which would turn undefined into NaN.
 */
const entryFrom = (item: ItemOption, values: Values): CartEntry => ({
  ...item,
  id: String(item.value),
  value: Number(item.value),
  rqstQuantity: Number(values.quantity),
  itemPurpose: values.purpose,
  rowId: 0,
  restQuantity: Number(values.quantity),
  itemCategoryId: values.itemCategory && Number(values.itemCategory.value),
  itemSubCategoryId: values.itemSubCategory && Number(values.itemSubCategory.value),
});

export function AddItemForPurchase({ route }: ScreenProps<{ prInfo: PrInfo }>) {
  const { prInfo } = route.params;
  // The picker is a component of its own so that its hooks run just when there is a `prInfo` to
  // search with.
  return prInfo ? <ItemPicker prInfo={prInfo} /> : <NoRecord title={TITLE} />;
}

function ItemPicker({ prInfo }: { prInfo: PrInfo }) {
  const draft = useJoinedDraft(cart);
  const form = useForm<Values>({ defaultValues: NO_ITEM });
  const item = useWatch({ control: form.control, name: 'item' });
  const close = useCloseScreen();

  // The order matters: a refused entry returns before the cart or the form is touched, so the
  // typed values stay for correction, and `after` runs only once the entry is in. A quantity of
  // "0" passes the required rule but is refused here, as 0 is not above 0.
  function add(after?: () => void) {
    // Read afresh: the second half of a double press finds the item gone.
    const values = form.getValues();
    if (!values.item) return;
    const entry = entryFrom(values.item, values);
    const refusal = refusalOf(entry, draft.lines);
    if (refusal) return showToast(refusal, 'warning');
    draft.put(entry);
    raiseShields(); // a second press would mark the emptied fields red
    // `values` comes first and `NO_ITEM` over it, so type, category and sub-category survive. The
    // next item can then be picked from the same sub-category, which `refusalOf` demands anyway.
    form.reset({ ...values, ...NO_ITEM });
    showToast('Item Added Successfully', 'success');
    after?.();
  }
  // The outer call makes a button's handler, the inner one is the press. `handleSubmit` validates
  // first, so `add` is not reached while a required field is empty.
  const adding = (after?: () => void) => () => void form.handleSubmit(() => add(after))();

  const ItemChoice = isStandard(prInfo.requestTypeId) ? StandardItem : OtherItem;
  return (
    <Page
      title={TITLE}
      form={form}
      {...buttonPair(['Add & New', adding()], ['Add', adding(close)])}
    >
      <View style={styles.page}>
        <Card style={styles.card}>
          <ItemChoice form={form} prInfo={prInfo} />
          {item && <ItemFacts item={itemClassOf(item)} typeLabel="Item-Type:" />}
        </Card>
        <Card style={styles.card}>
          <Spot>
            <FigureInput
              name="quantity"
              control={form.control}
              rules={{ required: true }}
              label="Request Quantity"
              keyboardType="number-pad"
              multiline
              refuse={onlyQuantities}
            />
            <CustomTextNew text={item?.baseUomName} subTxt txtSize={13} padTop={4} />
          </Spot>
          <Fields
            form={form}
            fields={[{ name: 'purpose', as: 'lines', label: 'Item Purpose', required: true }]}
          />
        </Card>
      </View>
    </Page>
  );
}

type ChoiceProps = { form: UseFormReturn<Values>; prInfo: PrInfo };

/**
 * `as const` keeps 'choice' a literal type; as a plain string it would not fit the kinds of field
 * that `Fields` tells apart.
 */
const choice = { as: 'choice', required: true } as const;

/** By type, category and sub-category first. */
function StandardItem({ form, prInfo }: ChoiceProps) {
  const buyer = useBuyer();
  const [itemType, itemCategory, itemSubCategory] = useWatch({
    control: form.control,
    name: ['itemType', 'itemCategory', 'itemSubCategory'],
  });
  // One object serves both as the search's filter and as what the item list hangs on, so the two
  // cannot drift apart.
  const filter = { itemType, itemCategory, itemSubCategory };

  const types = useOptions(() => getItemTypes(), { none: 'keep' });
  const categories = useOptions(() => getItemCategories(buyer, itemType?.value), {
    when: 'open',
    under: { itemType },
  });
  // The whole filter is passed, but `under` leaves out the sub-category: that is the field being
  // filled from this list, and a list should not hang on its own pick.
  const subCategories = useOptions(() => getItemSubCategories(buyer, filter), {
    when: 'open',
    under: { itemType, itemCategory },
  });
  const items = useOptions((text) => searchStandardItems(buyer, prInfo, filter, text), {
    when: 'open',
    under: filter,
    none: 'keep',
    search: SEARCH,
  });

  return (
    <Fields
      form={form}
      fields={[
        { ...choice, name: 'itemType', label: 'Item Type', from: types },
        { ...choice, name: 'itemCategory', label: 'Item Category', from: categories },
        { ...choice, name: 'itemSubCategory', label: 'Item Sub Category', from: subCategories },
        { ...choice, name: 'item', label: 'Item', from: items },
      ]}
    />
  );
}

function OtherItem({ form, prInfo }: ChoiceProps) {
  const buyer = useBuyer();
  // No filter fields are drawn for these requests, so the form has no category or sub-category and
  // the entry gets no ids for them. `refusalOf` then compares null with null and lets such items
  // stand together.
  const items = useOptions((text) => searchOtherItems(buyer, prInfo, text), {
    when: 'open',
    search: SEARCH,
  });
  return <Fields form={form} fields={[{ ...choice, name: 'item', label: 'Item', from: items }]} />;
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 32 },
  card: { gap: 20 },
});

/*
 * Adds a single item to the order without a source document, or reopens the line that the order
 * already has for it. Three forms take part: the order's own, one for the chosen item and one for
 * the figures typed. `choose` fills the figures from the line held or from a fresh start, and
 * `finish` checks them, adds the booking and joins the line to the draft's rows. For a service the
 * cost pickers come first, as the item list stays disabled until `useIsBooked` agrees.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useFinish } from '@/patterns/drafts/useFinish';
import { useOptions } from '@/patterns/forms/useOptions';
import { rowsOf } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { notBelowZero } from '@/ui/fields/figures';
import { useBuyer } from '../../common/buyer';
import { ItemFacts } from '../../common/ItemFacts';
import { QuantityInput } from '../../common/lineParts';
import { getPurchaseOrderItemList } from '../operations';
import { lackIn, NO_INPUTS, VAT_PERCENT, type LineInputs } from './amounts';
import { booked, CostPickers, useBooking, useIsBooked } from './CostPickers';
import { furtherScreen, type FurtherProps } from './draft';
import { PriceFields } from './LineFields';
import { entryOf, inputsOf, joined, lineFor, offerOf, type OfferedItem } from './lines';
import { currencyCodeOf, isService, scopeOf } from './rules';
import { useSupplierRanks } from './useSupplierRanks';

/** Adds one item that no document asks for, or changes its line. */
export const POAddItemWithoutRef = furtherScreen('Add Item', Picker);

/**
 * This guard is about negative figures only. A zero quantity or price is refused later by
 * `lackIn`, which wants both above zero.
 */
const notNegative = (what: string) =>
  notBelowZero({ field: 'kept', say: `${what} can not be negative` });

function Picker({ title, draft }: FurtherProps) {
  const { form, rows, change } = draft;
  const scope = scopeOf(form.getValues(), useBuyer());
  const currency = currencyCodeOf(form.getValues());
  // The 0 goes where the other pickers pass a reference's value, as there is no document here. If
  // `rowsOf` gives undefined, the optional call passes that on instead of an empty list.
  const items = useOptions(
    async (text) =>
      rowsOf(await getPurchaseOrderItemList(scope, 0, text))?.map((row) => offerOf(row)),
    { search: { from: 0 } },
  );
  const isBooked = useIsBooked(draft);
  const { showRanks, ranks } = useSupplierRanks();

  // The item has a form of its own, so that resetting the typed figures does not clear the choice.
  const choice = useForm<{ productItem: OfferedItem | null }>();
  const item = useWatch({ control: choice.control, name: 'productItem' });
  // The booking is worked out with the line that the order holds for this item, if there is one.
  const chosen = useBooking(draft, item ? lineFor(rows().lines, item) : undefined);
  // The kind of VAT that was picked last is the one input that the next line finds again.
  const start = () => ({ ...NO_INPUTS, vatDDL: form.getValues('vatDDL') ?? VAT_PERCENT });
  // The form takes its defaults from the first render alone. Later items get theirs through
  // `typed.reset` in `choose`.
  const typed = useForm<LineInputs>({ defaultValues: start() });

  function choose(option: OfferedItem) {
    if (option.value === item?.value) return; // what was typed for it stays
    const held = lineFor(rows().lines, option);
    choice.setValue('productItem', option);
    // A reset replaces the defaults as well as the values. `PriceFields` reads its proposed VAT
    // from those defaults, so setting the values one by one would leave it with the previous
    // item's VAT.
    typed.reset(held ? inputsOf(held) : start());
  }

  const finish = useFinish(() => {
    // With no item chosen there are no figures to judge, so `NO_INPUTS` is judged in their place
    // and the refusal still comes from `lackIn`.
    const lack = lackIn(item ? [typed.getValues()] : [NO_INPUTS]);
    if (!item || lack) return lack;
    // Both forms are read at the press, not at the last render, so the line gets the latest
    // figures.
    const added = entryOf(item, booked(typed.getValues(), form.getValues(), chosen));
    // `change` hands in the draft's rows, and the new line is joined to those rather than to a
    // list remembered from rendering.
    change(({ lines }) => ({ lines: joined(lines, [added]) }));
    return undefined;
  }, 'warning');
  // A line is known by its item's code.
  const isKeyed = item?.code !== '';

  // `onKind` below writes the picked kind of VAT to the order's form, where `start` finds it for
  // the next item. Leaving it out would put each fresh line back on the kind the order had before.
  return (
    <Page
      title={title}
      form={typed}
      isFloatBottomButton
      btnText="Add Item"
      singleFloatBtmBtnPress={() => isKeyed && finish()}
    >
      <View style={styles.page}>
        {isService(form.getValues()) && <CostPickers draft={draft} chosen={chosen} />}
        <CustomDropDownNew
          name="productItem"
          label="Item"
          control={choice.control}
          isDisable={!isBooked}
          onChange={choose}
          {...items}
        />
        {item && (
          <>
            <ItemFacts item={item} typeLabel="Item Type:" />
            <Card style={styles.card}>
              <View style={styles.link}>
                <TextLink text="Supplier List" onPress={() => showRanks(item.value)} />
              </View>
              <View>
                <QuantityInput
                  form={typed}
                  name="itemQty"
                  label="Quantity"
                  refuse={notNegative('Quantity')}
                />
                <CustomTextNew text={item.uoMname} subTxt txtSize={13} />
              </View>
              <PriceFields
                form={typed}
                currency={currency}
                label={`Base Price (${currency})`}
                refuse={notNegative('Base Price')}
                vatLabel="VAT"
                onKind={(kind) => form.setValue('vatDDL', kind)}
              />
              <CustomInputNew name="description" label="Description" control={typed.control} />
            </Card>
          </>
        )}
      </View>
      {ranks}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 40 },
  card: { gap: 16, marginTop: 0 },
  link: { alignSelf: 'flex-end' },
});

/*
 * Lets a supplier pick items and give each a rate and a quantity, then saves them all in one
 * request. The options come from a search made for the signed-in user, and the placing state holds
 * the chosen items with their typed texts. Saving checks those texts first and shows the first
 * lack as a toast. Only a complete set is turned into a body, together with the user, and sent.
 */
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { mistyped, notBelowZero } from '@/ui/fields/figures';
import { amountOf } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { PlacedLines, type InputsProps } from '../common/PlacedLines';
import { usePlacing } from '../common/usePlacing';
import { supplierConfigs, type TypedOffer } from './configs';
import { getSupplyItems, saveSupplierConfigs } from './operations';
import type { SupplyItem } from './records';

/** Why these offers cannot be saved yet. */
function lackIn(offers: readonly TypedOffer[]) {
  const figures = offers.flatMap(({ rate, quantity }) => [rate, quantity]);
  // The length is tested because every is true for an empty list, which would let a save without
  // items through. A rate of 12 with a quantity of 0 is not whole either.
  const isWhole = offers.length > 0 && figures.every((text) => amountOf(text) > 0);
  // Text that is no number is reported first, as the request to add a rate and quantity would not
  // explain it.
  return mistyped(figures) ?? (isWhole ? undefined : 'Please add item rate and quantity!');
}

/** A supplier offers items, each at a rate and up to a quantity. */
export function SupplierItemSetupCreateEdit() {
  const user = useUser();
  const { data, ...items } = useOptions((search) => getSupplyItems(user.intErpUserId, search), {
    search: { from: 0 },
  });
  const placing = usePlacing<SupplyItem, TypedOffer>({
    keyOf: ({ itemId, value }) => String(itemId ?? value),
    // Values from before are taken up again if there are any. Otherwise both fields start as empty
    // texts, which lackIn does not accept.
    start: (_, before) => before ?? { rate: '', quantity: '' },
  });

  const save = useAction({
    call: () => saveSupplierConfigs(supplierConfigs(placing.placed, user)),
    says: serverWords,
    back: 1,
  });

  function saveHandler() {
    const lack = placing.check(lackIn);
    if (lack) showToast(lack, 'warning');
    else save.run();
  }

  return (
    <Page
      title="Item Setup Create"
      bar={{ elevation: false }}
      isScrollView={false}
      isHeld={save.busy}
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={saveHandler}
    >
      <PlacedLines
        lines={data}
        placing={placing}
        single={{ label: 'Item', twice: 'Item already added!', ...items }}
        Inputs={OfferInputs}
      />
    </Page>
  );
}

/**
 * Guards against negative figures while typing. A zero is left for lackIn to stop when saving.
 */
const positive = notBelowZero({ field: 'emptied', say: 'Please Enter Positive Number' });

const OfferInputs = ({ form: { control } }: InputsProps<SupplyItem, TypedOffer>) => (
  <>
    {(
      [
        ['Rate (BDT)', 'rate'],
        ['Quantity', 'quantity'],
      ] as const
    ).map(([label, name]) => (
      <View key={name} style={styles.line}>
        <CustomTextNew text={label} subTxt />
        <FigureInput
          name={name}
          control={control}
          aria-label={label}
          refuse={positive}
          inputMainStyle={styles.input}
        />
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  input: { width: '60%' },
});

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

/** A supplier offers items, each at a rate and up to a quantity. */
export function SupplierItemSetupCreateEdit() {
  const user = useUser();
  const { data, ...items } = useOptions((search) => getSupplyItems(user.intErpUserId, search), {
    search: { from: 0 },
  });
  const placing = usePlacing<SupplyItem, TypedOffer>({
    keyOf: ({ itemId, value }) => String(itemId ?? value),
    start: (_, before) => before ?? { rate: '', quantity: '' },
  });

  const save = useAction({
    call: () => saveSupplierConfigs(supplierConfigs(placing.placed, user)),
    says: serverWords,
    back: 1,
  });

  function saveHandler() {
    const isWhole = ({ rate, quantity }: TypedOffer) =>
      amountOf(rate) > 0 && amountOf(quantity) > 0;
    placing.seek(isWhole);
    const odd = mistyped(placing.placed.flatMap(({ typed }) => [typed.rate, typed.quantity]));
    if (!odd && placing.placed.length > 0 && placing.placed.every(({ typed }) => isWhole(typed)))
      save.run();
    else showToast(odd ?? 'Please add item rate and quantity!', 'warning');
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

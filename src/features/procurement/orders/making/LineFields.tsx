import { useEffect } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notAbove, type Guard } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { figure, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { LineFacts, QuantityInput } from '../../common/lineParts';
import type { InputsProps } from '../../common/PlacedLines';
import { amountsOf, VAT_PERCENT, vatIn, type LineInputs } from './amounts';
import type { OfferedItem } from './lines';

type PriceProps = {
  form: UseFormReturn<LineInputs>;
  /** Of the price and the VAT. */
  currency: string;
  /** Of the price, where it names the currency too. */
  label?: string;
  refuse?: Guard;
  /** Of the list with the kinds of VAT. */
  vatLabel?: string;
  /** Hears which kind of VAT the user picks. */
  onKind?: (kind: DropDownOption) => void;
  /** An offer's price stands, and its VAT is always in per cent. */
  isOffer?: boolean;
};

/** A line's price and VAT, and what the VAT comes to. */
export function PriceFields(props: PriceProps) {
  const { form, currency, label, refuse, vatLabel, onKind, isOffer = false } = props;
  const { control } = form;
  const kind = useWatch({ control, name: 'vatDDL' });
  const { vatCalAmount } = useWatch({ control, compute: amountsOf });
  const amount = vatIn(currency);

  // The order's currency may have changed since the kind was chosen.
  const isOutdated = kind.value === amount.value && kind.label !== amount.label;
  useEffect(() => {
    if (isOutdated) form.setValue('vatDDL', vatIn(currency));
  }, [isOutdated, form, currency]);

  function chooseKind(to: DropDownOption) {
    form.setValue('vatDDL', to);
    onKind?.(to);
    if (to.value !== kind.value) form.setValue('vat', '0');
  }

  return (
    <>
      <View style={styles.line}>
        <FigureInput
          name="itemBasePrice"
          label={label ?? 'Base Price'}
          control={control}
          disabled={isOffer}
          refuse={refuse}
          inputMainStyle={styles.wide}
        />
        {!label && <CustomTextNew text={currency} txtStyle={[styles.beside, styles.currency]} />}
      </View>
      <View style={[styles.line, styles.vatLine]}>
        <View style={styles.kind}>
          <CustomDropDownNew
            name="vatDDL"
            label={vatLabel}
            placholder={vatLabel ? undefined : 'VAT'}
            control={control}
            data={isOffer ? [VAT_PERCENT] : [VAT_PERCENT, amount]}
            onChange={chooseKind}
          />
        </View>
        <FigureInput
          name="vat"
          aria-label={kind.label}
          control={control}
          inputMainStyle={styles.typedVat}
          proposed={form.formState.defaultValues?.vat}
        />
        <CustomTextNew
          text={`${figure(vatCalAmount, 2)} ${currency}`}
          txtStyle={[styles.beside, styles.vat]}
        />
      </View>
    </>
  );
}

type Props = InputsProps<OfferedItem, LineInputs> &
  Pick<PriceProps, 'isOffer'> & {
    /** Said of a quantity that is no longer open. */
    tooMuch: string;
  };

/** What is typed on the card of a line that was taken from a reference. */
export function PlacedFields({ line, form, tooMuch, isOffer }: Props) {
  const { itemVatAmount, totalCalAmount } = useWatch({ control: form.control, compute: amountsOf });
  const rest = figure(line.restQty);
  return (
    <>
      <LineFacts label={`Req Qty ${figure(line.requestedQty)}`} text={`Rest Qty ${rest}`} />
      <QuantityInput
        form={form}
        name="itemQty"
        label="PO Qty"
        all={rest}
        refuse={notAbove(line.restQty, { field: 'kept', say: tooMuch })}
      />
      <PriceFields form={form} currency={orText(line.currencyCode)} isOffer={isOffer} />
      {isOffer && (
        <LineFacts
          label={`Vat Amount: ${figure(itemVatAmount, 2)}`}
          text={`Total Amount: ${figure(totalCalAmount, 2)}`}
        />
      )}
      <CustomInputNew name="description" label="Description" control={form.control} multiline />
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  wide: { flex: 1 },
  beside: {
    paddingBottom: 9,
    color: COLORS.textNewBold,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'right',
  },
  // As wide as what stands beside the quantity.
  currency: { width: 68, textAlign: 'center' },
  kind: { width: 106 },
  // On a narrow phone a long amount goes below the field, and leaves it wide enough to read.
  vatLine: { flexWrap: 'wrap' },
  typedVat: { flex: 1, minWidth: 56 },
  vat: { minWidth: 68, marginLeft: 'auto' },
});

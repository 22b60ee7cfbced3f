import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useFinish } from '@/patterns/drafts/useFinish';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { Card } from '@/ui/Card';
import { FigureInput } from '@/ui/fields/FigureInput';
import { showToast } from '@/ui/toast';
import { getPaymentTermsDDL, getRfqCurrencyDDL } from '../../common/lookUps';
import { presetCurrency } from '../../common/sourcing';
import { furtherScreen, type FurtherProps, type OrderValues } from './draft';
import { currencyCodeOf, hasShare, mistypedTerm, winnerOf } from './rules';

/** Writes straight into the order's form: what is entered stays there, however the screen is left. */
export const OtherInfoOfPO = furtherScreen('Other Info of PO', Terms);

const AMOUNT = { as: 'number' } as const;

function Terms({ title, draft: { form, rows } }: FurtherProps) {
  const currencies = useOptions(getRfqCurrencyDDL);
  const paymentTerms = useOptions(getPaymentTermsDDL);
  // On purpose of this visit alone: the share is hidden again at the next, and stays in the form.
  const [isShared, setIsShared] = useState(false);
  const [ofBid] = useState(() => form.getValues('grossDiscount'));

  // What was typed, stored or taken over stands.
  useEffect(() => {
    const { purchaseOrg, currency } = form.getValues();
    if (!currency) form.setValue('currency', presetCurrency(purchaseOrg?.value));
  }, [form]);

  const currency = useWatch({ control: form.control, compute: currencyCodeOf });

  const { lines } = rows();
  // At another currency, the price that won would be another price.
  const isWon = winnerOf(form.getValues()) !== undefined && lines.some((line) => line.currencyCode);

  function chooseCurrency(values: OrderValues) {
    const chosen = currencyCodeOf(values);
    if (lines.length > 0 && chosen !== currency)
      showToast(`The prices now count as ${chosen}.`, 'warning');
  }

  function chooseTerms(values: OrderValues) {
    setIsShared(hasShare(values));
    return {};
  }

  /** An amount over as many lines as it takes. */
  const growing = (name: 'comission' | 'otherCharge', label: string) => (
    <FigureInput
      name={name}
      label={label}
      control={form.control}
      keyboardType="number-pad"
      multiline
    />
  );

  return (
    <Page
      title={title}
      isKeyboardAware
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={useFinish(() => mistypedTerm(form.getValues()), 'warning')}
    >
      <View style={styles.page}>
        <Card>
          <Fields
            form={form}
            fields={[
              { name: 'lastShipmentDate', as: 'date', label: 'Last Shipment Date' },
              {
                name: 'currency',
                as: 'choice',
                label: 'Currency',
                from: currencies,
                locked: isWon,
                // Without one, a bid in dollars would go out as so many taka.
                staysChosen: true,
                sets: chooseCurrency,
              },
              {
                name: 'paymentTerms',
                as: 'choice',
                label: 'Payment Terms',
                from: paymentTerms,
                // A second press is a look at their share.
                staysChosen: true,
                sets: chooseTerms,
              },
              isShared && { ...AMOUNT, name: 'cashOrAdvance', label: 'Cash/Advance (%)' },
              { name: 'supplierRef', as: 'text', label: 'Supplier Reference' },
              { name: 'refDate', as: 'date', label: 'Reference Date' },
              { ...AMOUNT, name: 'freightOrTrans', label: 'Freight/Transports' },
              {
                ...AMOUNT,
                name: 'grossDiscount',
                label: 'Gross Discount (Amount)',
                proposed: ofBid,
              },
              growing('comission', 'Comissions'),
              growing('otherCharge', `Other-Charge (${currency})`),
              { name: 'otherTerms', as: 'lines', label: 'Other Terms' },
            ]}
          />
        </Card>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingTop: 6, paddingBottom: 40 },
});

/*
 * Edits the terms of an RFQ: currency, payment, transport, taxes and conditions. It has no form of
 * its own but works on the draft's, so the Add button only checks what is already there. On
 * opening it fills in a missing currency and copies the warehouse's address. The transport part is
 * shown for a local organisation only, and its checkbox decides whether a provider is asked for.
 */
import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useFinish } from '@/patterns/drafts/useFinish';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { Card } from '@/ui/Card';
import { Choice } from '@/ui/Choice';
import { mistyped } from '@/ui/fields/figures';
import { getPaymentTermsDDL, getRfqCurrencyDDL } from '../common/lookUps';
import { presetCurrency } from '../common/sourcing';
import { COMPANY, EXCLUDED, INCLUDED, PROVIDERS } from './choices';
import { furtherScreen, type FurtherProps, type RfqValues } from './draft';
import { hasAllTerms, isLocal } from './rules';

export const OtherInfoOfRFQ = furtherScreen('Other Info of RFQ', Terms);

/**
 * `as const` keeps the name a literal, which lets the field be matched with the form's values by
 * type.
 */
const inclusion = (name: 'vat' | 'tds' | 'vds', label: string) =>
  ({ name, label, as: 'choice', required: true, options: [INCLUDED, EXCLUDED] }) as const;

const VAT = inclusion('vat', 'VAT/AIT');

const PROVIDER = {
  name: 'transportCostProvider',
  as: 'choice',
  required: true,
  label: 'Transport Provider',
  options: PROVIDERS,
  // Only the company's own transport has an amount.
  sets: ({ transportCostProvider }: RfqValues) =>
    transportCostProvider?.value === COMPANY.value ? {} : { transportAmount: '' },
} as const;

const AMOUNT = {
  name: 'transportAmount',
  as: 'number',
  label: 'Transport Amount',
} as const;

/**
 * The fields whose rules are run when terms are missing, so that they are marked. The transport
 * amount and the delivery address are not among them.
 */
const ASKED = [
  'currency',
  'paymentTerms',
  'transportCostProvider',
  'vat',
  'tds',
  'vds',
  'termsCondition',
] as const;

/** Writes straight into the RFQ's form: what is chosen stays there, however the screen is left. */
function Terms({ title, draft: { form } }: FurtherProps) {
  const currencies = useOptions(getRfqCurrencyDDL);
  const paymentTerms = useOptions(getPaymentTermsDDL);
  const { purchaseOrg, warehouse } = form.getValues();
  const provider = useWatch({ control: form.control, name: 'transportCostProvider' });
  // Worked out on the first render only: the box starts ticked if the organisation is local and a
  // provider was chosen before. After that flipCharge alone changes it.
  const [isCharged, setIsCharged] = useState(isLocal(purchaseOrg) && Boolean(provider));

  // What was chosen or stored stands.
  useEffect(() => {
    // Read inside the effect and not watched, so the preset is set on opening and does not come
    // back while the screen is open. The organisation read here hides the outer one of the same
    // name.
    const { purchaseOrg, currency } = form.getValues();
    if (!currency) form.setValue('currency', presetCurrency(purchaseOrg?.value));
  }, [form]);

  const address = warehouse?.address ?? '';
  // Written even when it is empty. From then on deliveryAddress is no longer undefined, which is
  // how addressOf in CreateEditRQ knows that it must follow a change of warehouse.
  useEffect(() => form.setValue('deliveryAddress', address), [address, form]);

  // Clears provider and amount both ways. Unticking with an amount of 500 would otherwise leave
  // 500 in the form with no field showing it, and ticking again starts without a provider.
  function flipCharge() {
    setIsCharged(!isCharged);
    form.setValue('transportCostProvider', null);
    form.setValue('transportAmount', '');
  }

  // Answers why the screen cannot be finished yet, or undefined if it can.
  const handleAddOtherInfoOfRFQ = useFinish(() => {
    const odd = mistyped([form.getValues('transportAmount')]);
    // One return for two cases: a mistyped amount answers its message, while complete terms answer
    // odd, which is then undefined and means done.
    if (odd || hasAllTerms(form.getValues())) return odd;
    // Marks the empty fields themselves, as the message does not name them.
    void form.trigger(ASKED);
    return 'Please fill all the fields';
  });

  const choice = { as: 'choice', required: true } as const;
  return (
    <Page
      title={title}
      isKeyboardAware
      isFloatBottomButton
      btnText="Add"
      singleFloatBtmBtnPress={handleAddOtherInfoOfRFQ}
    >
      <View style={styles.page}>
        <Card>
          <Fields
            form={form}
            fields={[
              [
                { ...choice, name: 'currency', label: 'Currency', from: currencies },
                { ...choice, name: 'paymentTerms', label: 'Payment Terms', from: paymentTerms },
              ],
              { name: 'deliveryAddress', as: 'lines', label: 'Delivery Address', locked: true },
              isLocal(purchaseOrg) && (
                <Choice
                  role="checkbox"
                  mark="box"
                  key="charge"
                  label="Transport Charge"
                  isChosen={isCharged}
                  onPress={flipCharge}
                />
              ),
              isCharged && PROVIDER,
              isCharged && provider?.value === COMPANY.value ? [AMOUNT, VAT] : VAT,
              [inclusion('tds', 'TDS'), inclusion('vds', 'VDS')],
            ]}
          />
        </Card>
        <Card>
          <Fields
            form={form}
            fields={[
              { name: 'termsCondition', as: 'lines', label: 'Terms & condition', required: true },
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

/*
 * Invites suppliers to an RFQ by adding them to the draft's selectedSuppliers. Both buttons run
 * the same steps, built by addAnd, and differ only in what follows: one empties the field for
 * another supplier, the other closes the screen. The chosen supplier stays in a form of this
 * screen until it passes the checks.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { Page } from '@/patterns/Page';
import { useCloseScreen, useRootNavigation } from '@/patterns/screens';
import { buttonPair } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../common/buyer';
import { getSupplierListDDL, type SupplierOption } from '../common/lookUps';
import { furtherScreen, type FurtherProps } from './draft';

export const AddSupplierOfRFQ = furtherScreen('Add Supplier', Picker);

function Picker({ title, draft }: FurtherProps) {
  const navigation = useRootNavigation();
  const close = useCloseScreen();
  const { businessUnitId } = useBuyer();
  const from = useOptions((text) => getSupplierListDDL(businessUnitId, text), {
    search: { from: 3 },
  });
  const form = useForm<{ supplier: SupplierOption | null }>({ defaultValues: { supplier: null } });
  // Follows the chosen supplier, so the address below the field changes with each pick.
  const address = useWatch({ control: form.control, name: 'supplier' })?.supplierAddress;

  // Makes a press handler out of what is to follow. goOn runs only after the supplier was added;
  // each refusal returns before it, so the field keeps its choice and the screen stays open.
  const addAnd = (goOn: () => void) => () => {
    const supplier = form.getValues('supplier');
    if (!navigation.isFocused()) return; // pressed again on the way out
    // Runs the form's rules, which marks the required field instead of showing a toast.
    if (!supplier) return void form.trigger();
    const invited = draft.rows().selectedSuppliers;
    // Compared by value, since the same supplier found by a second search may be another object.
    if (invited.some(({ value }) => value === supplier.value))
      return showToast('This supplier already added!', 'error');
    // The newest supplier goes last. The list was read from the draft at this press, so it holds
    // those added by earlier presses on this screen.
    draft.change(() => ({ selectedSuppliers: [...invited, supplier] }));
    showToast('Supplier successfull added.', 'success');
    goOn();
  };
  const addSupplierByAddAndSave = addAnd(() => {
    raiseShields(); // a second press would mark the emptied field red
    form.reset();
  });
  const addSupplierByAdd = addAnd(close);

  return (
    <Page
      title={title}
      {...buttonPair(['Add & New', addSupplierByAddAndSave], ['Add', addSupplierByAdd])}
    >
      <View style={styles.page}>
        <Fields
          form={form}
          fields={[{ name: 'supplier', as: 'choice', label: 'Supplier', required: true, from }]}
        />
        <CustomTextNew text={address} subTxt lineHight={20} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ page: { gap: 8, paddingHorizontal: 16, paddingTop: 20 } });

/*
 * Keeps the list of costs of a foreign statement next to a small form for the next cost, and draws
 * the panel in which both appear. The screen calls the hook and hands its result to the panel,
 * which has no state of its own. Adding moves a cost from the form into the list, and the screen
 * saves from that list. The screen also uses the hook to drop a supplier's costs, to ask about an
 * amount left in the form, and to empty the inputs.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useOptions } from '@/patterns/forms/useOptions';
import { rowsOf } from '@/patterns/loading/useLoad';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../../common/buyer';
import { getRfqCurrencyDDL, TAKA } from '../../../common/lookUps';
import { getByCostComponentByUnit } from '../../operations';
import { CostTable } from '../../parts/CostTable';
import type { PlaceHolder } from '../../records';
import { withCost, type Cost, type CostValues, type SupplierChoice } from './costs';
import type { Holders } from './places';

/**
 * Serves as the starting values and as what `clearInputs` goes back to. The currency drop-down is
 * disabled, so taka has to come from here.
 */
const EMPTY = { businessPartnerForCost: null, costHead: null, currency: TAKA, amountInput: '' };

/** The costs of a foreign statement. The screen holds them, since their panel comes and goes. */
export function useCosts() {
  const { businessUnitId } = useBuyer();
  const form = useForm<CostValues>({ defaultValues: EMPTY });
  const [rows, setRows] = useState<readonly Cost[]>([]);
  const currencies = useOptions(getRfqCurrencyDDL);
  // A head without an id gets the value 0. If there are no rows to read, the options are undefined
  // rather than an empty list.
  const heads = useOptions(async () =>
    rowsOf(await getByCostComponentByUnit(businessUnitId))?.map((head) => ({
      value: head.intCostComponentId ?? 0,
      label: orText(head.strCostComponentName),
    })),
  );

  return {
    rows,
    control: form.control,
    currencies,
    heads,
    // `withCost` answers with either a message or the new list. On a message the list and the
    // inputs stay as they are, so the entry can be corrected. After an addition the supplier stays
    // chosen, ready for its next cost.
    addCostHeadHandler: () => {
      const added = withCost(rows, form.getValues());
      if (typeof added === 'string') return showToast(added, 'warning');
      setRows(added);
      form.setValue('costHead', null);
      form.setValue('amountInput', '');
    },
    // Compares the object itself, so of two costs with equal contents just the one pressed goes.
    // The table must pass back the very object from `rows`, not a copy.
    costHeadRemoveHandler: (cost: Cost) => setRows((all) => all.filter((one) => one !== cost)),
    /** A supplier that has lost its place keeps no costs, and can be given none. */
    dropSupplier({ businessPartnerId }: PlaceHolder) {
      setRows((all) => all.filter((one) => one.businessPartnerId !== businessPartnerId));
      // A choice of the other supplier is left alone, so a cost being typed for it is not
      // disturbed.
      if (form.getValues('businessPartnerForCost')?.value === businessPartnerId)
        form.setValue('businessPartnerForCost', null);
    },
    /** Only what is in the list is saved. True if it has asked about a cost that was typed and not added. */
    asksAboutTyped() {
      // The amount decides whether something was typed. Spaces, or a chosen supplier or cost head
      // without an amount, do not hold up the saving.
      if (!form.getValues('amountInput')?.trim()) return false;
      showToast('Please add the cost that you have typed, or clear it', 'warning');
      form.setFocus('amountInput'); // which also brings it into view
      return true;
    },
    clearInputs: () => form.reset(EMPTY),
  };
}

/**
 * The value has to be the partner's id, because `dropSupplier` compares the chosen value with it.
 */
const choiceOf = (holder: PlaceHolder): SupplierChoice => ({
  value: holder.businessPartnerId ?? 0,
  label: orText(holder.businessPartnerName),
  partnerRfqId: holder.partnerRfqId,
});

type Props = { costs: ReturnType<typeof useCosts>; holders: Holders };

/**
 * A free place is undefined in `holders` and is left out of the supplier choices, so a cost can be
 * entered just for a supplier that holds a place.
 */
export function CostEntry({ costs, holders }: Props) {
  const { control } = costs;
  return (
    <Card role="group" aria-label="Cost Entry" style={styles.card}>
      <BlockHead title="Cost Entry" />
      <View style={styles.pair}>
        <View style={styles.half}>
          <CustomDropDownNew
            control={control}
            name="businessPartnerForCost"
            label="Supplier"
            data={holders.flatMap((holder) => (holder ? choiceOf(holder) : []))}
          />
        </View>
        <View style={styles.half}>
          <CustomDropDownNew {...costs.heads} control={control} name="costHead" label="Cost Head" />
        </View>
      </View>
      <View style={styles.pair}>
        <View style={styles.half}>
          <CustomDropDownNew
            {...costs.currencies}
            control={control}
            name="currency"
            label="Currency"
            isDisable
          />
        </View>
        <FigureInput
          control={control}
          name="amountInput"
          label="Amount"
          inputMainStyle={styles.half}
        />
      </View>
      <CustomButtonNew btnText="Add" onBtnPress={costs.addCostHeadHandler} btnstyle={styles.add} />
      <CostTable costs={costs.rows} onRemove={costs.costHeadRemoveHandler} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: 12 },
  pair: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  add: { alignSelf: 'flex-end', minWidth: 110, paddingVertical: 8 },
});

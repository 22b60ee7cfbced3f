/*
 * Lets a buyer set the filter for the list of orders. The fields live in the draft's form, while
 * the status is state of this screen, as the tabs are not a form field. The two meet again in
 * `isFilled` and in `onView`, which writes them into the draft together. Several choices hang on
 * others, so the unit, the plant and the order type are watched and passed to the lists below
 * them.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useGrantedUnits } from '@/patterns/workingUnit/useWorkingUnit';
import { BlockHead } from '@/ui/blocks';
import { Tabs } from '@/ui/Tabs';
import { FilterPage } from '../../common/FilterPage';
import { usePlantField, usePurchaseOrgField, useWarehouseField } from '../../common/siteFields';
import { GetPurchaseOrderReferenceTypeDDL, GetPurchaseOrderTypeDDL } from '../operations';
import { filterDrafts, isFilled } from './filter';

/**
 * These words are both the tabs' texts and the values kept as status, so rewording one changes the
 * filter as well.
 */
const STATUSES = ['All', 'Pending', 'Approved', 'Closed'];

/**
 * Spread after a shared site field, so that it overrides whatever that field says about being
 * required.
 */
const optional = { required: false } as const;

/** Narrows the buyers' list of orders, which opens it. */
export const POFilterLanding = filterDrafts.furtherScreen('Filter', ({ title, draft }) => {
  const { form } = draft;
  // Starts with the status the draft already holds. A tap changes only this copy until `onView`
  // stores it.
  const [status, setStatus] = useState(draft.rows().status);
  const [orderType, sbu, plant] = useWatch({
    control: form.control,
    name: ['orderType', 'sbu', 'plant'],
  });
  const unit = sbu?.value ?? null;

  const orderTypes = useOptions(() => GetPurchaseOrderTypeDDL(), { when: 'open' });
  const units = useGrantedUnits();
  const purchaseOrgField = usePurchaseOrgField({ when: 'open', unit });
  const plantField = usePlantField({ when: 'open', unit });
  const warehouseField = useWarehouseField(plant, { unit });
  // The id is undefined until an order type is chosen; `under` names the field this list depends
  // on.
  const referenceTypes = useOptions(() => GetPurchaseOrderReferenceTypeDDL(orderType?.value), {
    when: 'open',
    under: { orderType },
  });

  // Tapping the chosen status again sets it to undefined, which is no choice at all and not the
  // same value as "All".
  return (
    <FilterPage
      title={title}
      form={form}
      isFilled={(data) => isFilled(data, status)}
      onView={(data) => draft.change(() => ({ data, status }))}
      isBusy={units.busy}
    >
      <Fields
        form={form}
        fields={[
          { name: 'orderType', as: 'choice', label: 'Order Type', from: orderTypes },
          {
            name: 'sbu',
            as: 'choice',
            label: 'SBU',
            from: units,
            // Both belong to a unit, so a new one clears them. Otherwise the filter could pair one
            // unit with the plant of another.
            sets: () => ({ purchaseOrg: null, plant: null }),
          },
          { ...purchaseOrgField, ...optional },
          { ...plantField, ...optional },
          { ...warehouseField, ...optional },
          { name: 'referenceType', as: 'choice', label: 'Reference Type', from: referenceTypes },
        ]}
      />
      <BlockHead title="Select Status" />
      <View style={styles.statuses}>
        <Tabs
          look="pill"
          of={STATUSES}
          value={status}
          onChange={setStatus}
          onAgain={() => setStatus(undefined)}
        />
      </View>
      <Fields
        form={form}
        fields={[
          [
            { name: 'fromDate', as: 'date', label: 'From Date' },
            { name: 'toDate', as: 'date', label: 'To Date' },
          ],
        ]}
      />
    </FilterPage>
  );
});

const styles = StyleSheet.create({
  // The strip brings its own margins, and scrolls from edge to edge.
  statuses: { marginHorizontal: -16, marginVertical: -14 },
});

/*
 * Renders the head fields of a purchase order and keeps the rest of the draft in step with them. A
 * choice acts in two ways: its `sets` handler returns values for other fields, and `useRowsUnder`
 * drops lines that no longer fit the new head. Both work on the one form and the one set of lines
 * in `draft`. Watched values decide which options are asked for and whether the address, the
 * incoterm and the supplier's contact are shown.
 */
import { useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { sayRemoved, useRowsUnder } from '@/patterns/forms/under';
import { about } from '@/patterns/loading/useLoad';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { notBelowZero } from '@/ui/fields/figures';
import { orNA } from '@/ui/format/fallbacks';
import { useBuyer } from '../../common/buyer';
import { getSupplierListDDL, type SupplierOption } from '../../common/lookUps';
import { getIncotermListDDL } from '../../common/rfq';
import { usePlantField, usePurchaseOrgField, useWarehouseField } from '../../common/siteFields';
import { chosenCurrency, isForeignName } from '../../common/sourcing';
import { useCompletion } from '../../common/useCompletion';
import {
  getGLTypeDDL,
  GetPurchaseOrderReferenceTypeDDL,
  GetPurchaseOrderTypeDDL,
} from '../operations';
import { dropLines, type OrderDraft, type OrderValues } from './draft';
import type { PurchaseOrderItemEntry } from './lines';
import { addingBy } from './rules';

const choice = { as: 'choice', required: true } as const;
const days = {
  as: 'wholeNumber',
  required: true,
  refuse: notBelowZero({ field: 'emptied' }),
} as const;

type Props = { draft: OrderDraft; isEdit: boolean };

/** Who orders what kind of thing, where to, and from whom. */
export function HeadCard({ draft, isEdit }: Props) {
  const { form } = draft;
  const { businessUnitId } = useBuyer();
  // Watched, not just read, so that the card renders again on a change: options and optional
  // fields below depend on these values.
  const [orderType, purchaseOrg, plant, warehouse, supplier] = useWatch({
    control: form.control,
    name: ['orderType', 'purchaseOrg', 'plant', 'warehouse', 'supplier'],
  });

  const orderTypes = useOptions(GetPurchaseOrderTypeDDL);
  const purchaseOrgField = usePurchaseOrgField();
  const incoterms = useOptions(getIncotermListDDL);
  const plantField = usePlantField();
  // A search of one or two letters is sent as an empty one: "ab" asks for the unfiltered list,
  // "abc" for its matches.
  const suppliers = useOptions<SupplierOption>(
    (text) => getSupplierListDDL(businessUnitId, text.length > 2 ? text : ''),
    { ...about(businessUnitId), search: { from: 0 } },
  );
  const ledgers = useOptions(() => getGLTypeDDL(businessUnitId), {
    ...about(businessUnitId),
    none: 'keep',
  });
  // These depend on the order type, so they are asked for when the field is opened, with the type
  // chosen by then.
  const referenceTypes = useOptions(() => GetPurchaseOrderReferenceTypeDDL(orderType?.value), {
    when: 'open',
    under: { orderType },
  });
  const warehouseField = useWarehouseField(plant);
  useCompletion(form, 'incoterm', 'label', incoterms.data);
  useCompletion(form, 'generalLedgerType', 'label', ledgers.data);

  // Buyers know it so: once both have been chosen here, a change of either empties what is below both,
  // and not only what stands `under` it.
  const chosen = useRef({ orderType: false, plant: false });
  // Choosing the order type first empties only the reference type. Choosing the plant after it
  // empties the reference type, the warehouse and the address, and so does each later change of
  // either. Values that a stored order brought along do not count as chosen here.
  const emptiedBy = (name: 'orderType' | 'plant') => () => {
    // Has to come before the return, so that the very first choice already empties what is below
    // its own field.
    chosen.current[name] = true;
    return {
      ...(chosen.current.orderType && { referenceType: null }),
      ...(chosen.current.plant && { warehouse: null, deliveryAddress: '' }),
    };
  };

  // A reference was found for a site. What no document asks for can be ordered for another one, too.
  const isTaken = ({ referenceId }: PurchaseOrderItemEntry) => referenceId > 0;
  // Another order type leaves no line standing, whether it has a reference or not.
  useRowsUnder(form.control, ['orderType'], () => dropLines(draft, () => true));
  // A line with `referenceId` 0 survives a change of these three, and one with an id above 0 goes.
  // For the reference type, `dropTyped` deals with the lines that stay here.
  useRowsUnder(form.control, ['purchaseOrg', 'warehouse', 'referenceType'], () =>
    dropLines(draft, isTaken),
  );
  // Lines from an RFQ stand at the price with which their supplier won it.
  useRowsUnder(form.control, ['supplier'], () =>
    addingBy(form.getValues('referenceType')).word === 'RFQ With' ? dropLines(draft, isTaken) : [],
  );
  /** Lines without reference have no place beside references. An emptied type leaves them alone. */
  function dropTyped({ referenceType: type }: OrderValues) {
    // `sets` gets the values with the new choice already in them, while the form still holds the
    // previous one. Choosing the same type again is therefore no change.
    const isOther = type && type.value !== form.getValues('referenceType')?.value;
    // A type whose word is "Without" is the one under which typed lines belong, so they stay.
    if (!isOther || addingBy(type).word === 'Without') return;
    // The notice appears only if a line really went; an order without typed lines changes its type
    // silently.
    if (dropLines(draft, (line) => !isTaken(line)).length > 0) sayRemoved();
  }

  return (
    <Card>
      <View style={styles.blocks}>
        <Fields
          form={form}
          fields={[
            {
              ...choice,
              name: 'generalLedgerType',
              label: 'General Ledger',
              // Not every server tells that of a stored order.
              placeholder: isEdit ? 'Please choose it again' : undefined,
              from: ledgers,
            },
            {
              ...choice,
              name: 'orderType',
              label: 'Order Type',
              from: orderTypes,
              sets: emptiedBy('orderType'),
            },
            {
              ...purchaseOrgField,
              // The prices of the lines that stay were typed in the order's currency.
              sets: () => ({
                currency:
                  draft.rows().lines.length > 0
                    ? { ...chosenCurrency(form.getValues()), isKept: true as const }
                    : null,
              }),
            },
            { ...plantField, sets: emptiedBy('plant') },
            {
              ...warehouseField,
              // The address follows the warehouse and is locked in its own field. A warehouse
              // without one gives an empty text, so that the previous address does not stay
              // behind.
              sets: (values) => ({ deliveryAddress: values.warehouse?.address ?? '' }),
            },
            Boolean(warehouse) && {
              name: 'deliveryAddress',
              as: 'lines',
              label: 'Delivery Address',
              locked: true,
            },
          ]}
        />
        <Fields
          form={form}
          fields={[
            {
              ...choice,
              name: 'referenceType',
              label: 'Reference Type',
              from: referenceTypes,
              sets: dropTyped,
            },
            isForeignName(trimmed(purchaseOrg?.label)) && {
              name: 'incoterm',
              as: 'choice',
              label: 'Incoterm',
              from: incoterms,
            },
            [
              { ...days, name: 'leadTimeDay', label: 'Lead Time(Day)' },
              { ...days, name: 'payDays', label: 'Pay After MRR(Day)' },
            ],
            { ...choice, name: 'supplier', label: 'Supplier', from: suppliers },
          ]}
        />
      </View>
      {supplier?.supplierAddress && (
        <CustomTextNew
          text={`Address: ${supplier.supplierAddress}, Contact: ${orNA(supplier.supplierContact)}`}
          subTxt
          txtSize={13}
          lineHight={19}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ blocks: { gap: 20 } });

/*
 * Lets the user choose a source document and take lines from it into the order being drafted.
 * `ItemFilter` writes the item type and category into a small form that `Picker` owns and watches,
 * and both go into the request for references. The chosen reference then decides which items are
 * asked for and whose facts the sheet shows. `ReferencePage` lays all this out, with `Inputs` for
 * the figures of a line and a link to the supplier ranks beside it.
 */
import { useForm, useWatch, type UseFormReturn } from 'react-hook-form';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useUser } from '@/session/useUser';
import { TextLink } from '@/ui/blocks';
import type { DropDownOption } from '@/ui/fields/options';
import { useBuyer } from '../../common/buyer';
import type { InputsProps } from '../../common/PlacedLines';
import { getPRDetailsData } from '../../common/purchaseRequest';
import { ReferenceSheet, useReferenceFacts } from '../../common/ReferenceSheet';
import {
  getItemCategoryByTypeIdDDL,
  getItemTypeDDL,
  getPurchaseOrderItemList,
  getPurchaseOrderReferenceNoDDL,
} from '../operations';
import type { PurchaseOrderReferenceOption } from '../records';
import type { LineInputs } from './amounts';
import { furtherScreen, type FurtherProps } from './draft';
import { PlacedFields } from './LineFields';
import type { OfferedItem } from './lines';
import { currencyCodeOf, isStandard, scopeOf } from './rules';
import { ReferencePage, useReference, withOwn } from './takingOver';
import { useSupplierRanks } from './useSupplierRanks';

type Filter = { itemType?: DropDownOption | null; itemCategory?: DropDownOption | null };

/** Takes lines over from a purchase request, or from any other document but an RFQ. */
export const POAddItemWithRef = furtherScreen('Add Item', Picker);

function Picker({ title, draft }: FurtherProps) {
  const buyer = useBuyer();
  const { strBusinessUnit } = useUser();
  // `getValues` reads the order without subscribing to it, so a later change of the order does not
  // by itself render this screen again.
  const values = draft.form.getValues();
  const scope = scopeOf(values, buyer);

  const filter = useForm<Filter>();
  // Watched here rather than in `ItemFilter`, because the request for references below needs both
  // values.
  const [type, category] = useWatch({
    control: filter.control,
    name: ['itemType', 'itemCategory'],
  });
  const references = useOptions<PurchaseOrderReferenceOption>(
    async (text) =>
      withOwn(
        draft,
        await getPurchaseOrderReferenceNoDDL(scope, text, type?.value, category?.value),
        text,
      ),
    { again: [category?.value], search: { from: 0 } },
  );
  // The order's own currency goes along, since nothing here brings another. The RFQ picker passes
  // none: there the bid sets it through `useTakenCurrency`.
  const from = useReference<PurchaseOrderReferenceOption>(draft, {
    ask: ({ value }, text) => getPurchaseOrderItemList(scope, value, text),
    currency: currencyCodeOf(values),
  });
  const { reference, choose } = from;
  const { showRanks, ranks } = useSupplierRanks();

  // The request needs the business unit besides the document's id, hence the wrapper.
  const { facts, showFacts, sheet } = useReferenceFacts(reference?.value, (id) =>
    getPRDetailsData(buyer.businessUnitId, id),
  );

  return (
    <ReferencePage
      title={title}
      draft={draft}
      from={from}
      references={references}
      filter={
        isStandard(values) &&
        values.referenceType?.label === 'Purchase Request' && (
          <ItemFilter form={filter} onType={() => choose(null)} />
        )
      }
      details={reference ? [{ text: 'PR Details', onPress: showFacts }] : []}
      singleLabel="Add Individual Items"
      Inputs={Inputs}
      beside={({ value }) => <TextLink text="Supplier List" onPress={() => showRanks(value)} />}
    >
      <ReferenceSheet
        {...sheet}
        label="PR Details"
        kind="Purchase request"
        unit={strBusinessUnit}
        request={facts}
        hasCode
      />
      {ranks}
    </ReferencePage>
  );
}

/**
 * Without `isOffer` the price can be typed, and the VAT may be a percentage or an amount for the
 * whole line. For 3 units at 200, 5 per cent gives a total of 630, while an amount of 50 gives
 * 650, whatever the quantity adds to the price.
 */
const Inputs = (props: InputsProps<OfferedItem, LineInputs>) => (
  <PlacedFields {...props} tooMuch="PO Qty can not be greater than Rest Qty" />
);

type FilterProps = {
  form: UseFormReturn<Filter>;
  /** The request that was chosen may have nothing of this type. */
  onType: () => void;
};

/** Narrows the requests to those for a kind of item. */
function ItemFilter({ form, onType }: FilterProps) {
  const { businessUnitId } = useBuyer();
  const type = useWatch({ control: form.control, name: 'itemType' });
  const types = useOptions(getItemTypeDDL);
  // Categories belong to a type, so the request carries the chosen type's value, which is
  // undefined until one is picked.
  const categories = useOptions(() => getItemCategoryByTypeIdDDL(businessUnitId, type?.value), {
    under: { itemType: type },
  });

  return (
    <Fields
      form={form}
      fields={[
        [
          {
            name: 'itemType',
            as: 'choice',
            label: 'Item Type',
            from: types,
            sets({ itemType }) {
              // Picking a type drops the chosen reference through `choose(null)`. A cleared type
              // drops nothing: the requests are then no longer narrowed by it, so the choice can
              // stay.
              if (itemType) onType();
            },
          },
          { name: 'itemCategory', as: 'choice', label: 'Item Category', from: categories },
        ],
      ]}
    />
  );
}

/*
 * Lets the user take lines from an RFQ into the order being drafted. The order's form values and
 * the buyer give a scope, which bounds the list of references and the search for items.
 * `useReference` holds the chosen reference; the detail links, the facts sheet and the currency
 * check of `useTakenCurrency` all hang on it. `ReferencePage` brings these together and gets
 * `Inputs` for what is typed on a line.
 */
import { trimmed } from '@/network/answers';
import { useOptions } from '@/patterns/forms/useOptions';
import { useOpen } from '@/patterns/screens';
import { useBuyer } from '../../common/buyer';
import type { InputsProps } from '../../common/PlacedLines';
import { ReferenceSheet, useReferenceFacts } from '../../common/ReferenceSheet';
import { getRequestForQuotationDetails } from '../../common/rfq';
import { LOCAL_PROCUREMENT } from '../../common/sourcing';
import {
  getPurchaseOrderItemList,
  getPurchaseOrderRFQReferenceDDL,
  getRFQItemlistForPO,
} from '../operations';
import type { RfqReferenceOption } from '../records';
import type { LineInputs } from './amounts';
import { useTakenCurrency } from './bidTerms';
import { furtherScreen, type FurtherProps } from './draft';
import { PlacedFields } from './LineFields';
import type { OfferedItem } from './lines';
import { scopeOf } from './rules';
import { ReferencePage, useReference, withOwn } from './takingOver';

/** Takes lines over from an RFQ that the supplier has won, at the price that won. */
export const POAddItemRFQWithRef = furtherScreen('Add Item', Picker);

function Picker({ title, draft }: FurtherProps) {
  const open = useOpen();
  const buyer = useBuyer();
  const scope = scopeOf(draft.form.getValues(), buyer);
  const references = useOptions(async () =>
    withOwn(draft, await getPurchaseOrderRFQReferenceDDL(scope, '')),
  );
  const from = useReference<RfqReferenceOption>(draft, {
    // A search text goes to the general item list within the scope. Without one, the items are
    // those listed for this RFQ and the order's supplier.
    ask: ({ value }, text) =>
      text
        ? getPurchaseOrderItemList(scope, value, text)
        : getRFQItemlistForPO(value, scope.supplierId),
  });
  const { reference } = from;

  const { facts, showFacts, sheet } = useReferenceFacts(
    reference?.value,
    getRequestForQuotationDetails,
  );

  // The organization is matched by its label, not by an id. If that label is ever worded
  // differently, the press silently does nothing.
  function showStatement({ value, csType, purchaseOrganization }: RfqReferenceOption) {
    // There is no such view of a foreign statement.
    if (trimmed(purchaseOrganization) !== LOCAL_PROCUREMENT.label) return;
    open([
      'LocalCSDetailsForPOScreen',
      { requestForQuotationId: value, comparativeStatementType: csType },
    ]);
  }

  return (
    <ReferencePage
      title={title}
      draft={draft}
      from={from}
      references={references}
      details={
        reference
          ? [
              { text: 'RFQ Details', onPress: showFacts },
              // The order knows its RFQ's number, but not what sort of statement that has.
              ...(reference.csType
                ? [{ text: 'CS Details', onPress: () => showStatement(reference) }]
                : []),
            ]
          : undefined
      }
      singleLabel="Items"
      placholder="Choose"
      Inputs={Inputs}
      takeTerms={useTakenCurrency(draft, reference)}
      closesEmpty
    >
      <ReferenceSheet
        {...sheet}
        label="RFQ Details"
        kind="Request For Quotation"
        unit={buyer.businessUnitName}
        request={
          facts && {
            ...facts,
            requestDate: facts.rfqDate,
            purchaseRequestTypeName: facts.requestTypeName,
            purpose: facts.rfqTitle,
          }
        }
      />
    </ReferencePage>
  );
}

/**
 * `isOffer` locks the base price and leaves per cent as the one kind of VAT. For 3 units at 200
 * with 5 typed, the VAT is 10 a unit and 30 for the line, so the card shows a total of 630.
 * Declared outside `Picker`, the component stays the same one between renders; made inside, it
 * would be mounted anew each time and its fields would lose focus.
 */
const Inputs = (props: InputsProps<OfferedItem, LineInputs>) => (
  <PlacedFields {...props} isOffer tooMuch="RFQ Qty can not be greater than Rest Qty" />
);

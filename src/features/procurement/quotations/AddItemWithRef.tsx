/*
 * Picks a purchase request as reference, takes a quantity and a description for lines of it, and
 * puts those lines into the RFQ draft. The picked reference sets requestId, which loads the
 * request's lines; usePlacing holds which of them are placed and what was typed for each. The Add
 * button has the typed values checked, refuses a request that the draft already holds, and only
 * then writes to withRefSelectedItem. Until that write everything stays in this screen's own form
 * and placing, so leaving early does not change the draft.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useFinish } from '@/patterns/drafts/useFinish';
import { useOptions } from '@/patterns/forms/useOptions';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { isQuantity, mistyped } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import { figure, orText } from '@/ui/format/fallbacks';
import { useBuyer } from '../common/buyer';
import { LineFacts, QuantityInput } from '../common/lineParts';
import { lineArrow, PlacedLines, type InputsProps } from '../common/PlacedLines';
import { getPRDetailsData } from '../common/purchaseRequest';
import { ReferenceSheet, useReferenceFacts } from '../common/ReferenceSheet';
import { usePlacing } from '../common/usePlacing';
import { DescriptionButton } from './DescriptionButton';
import { furtherScreen, type FurtherProps } from './draft';
import { getItemsForPRReference, getPRReferenceDDL, type PrReferenceLine } from './operations';
import { upToRequested } from './rules';

/**
 * Both are kept as typed, as text; whether the quantity is a number is judged only by lackIn and
 * the input's own check.
 */
type Typed = { quantity: string; description: string };

/** Why these lines cannot be asked for yet. */
function lackIn(lines: readonly Typed[]) {
  // The message of mistyped goes first, as it is about what was typed; the general one follows
  // when a quantity fails isQuantity. With no lines at all `every` holds, so the general message
  // is not given.
  const quantities = lines.map(({ quantity }) => quantity);
  const isWhole = quantities.every(isQuantity);
  return mistyped(quantities) ?? (isWhole ? undefined : 'Please Provide a valid RFQ Quantity');
}

export const AddItemWithRef = furtherScreen('Add Item', Picker);

function Picker({ title, draft }: FurtherProps) {
  const { businessUnitId } = useBuyer();
  const { strBusinessUnit } = useUser();
  // A plain read that does not subscribe: the head of the RFQ is taken as it stands at each render
  // of this screen.
  const { purchaseOrg, plant, warehouse, rfqType } = draft.form.getValues();
  // The lookups get the type's label, not its value, and an empty text when no type is chosen.
  const type = rfqType?.label ?? '';
  const scope = {
    businessUnitId,
    purchaseOrganizationId: purchaseOrg?.value,
    plantId: plant?.value,
    warehouseId: warehouse?.value,
  };

  // A form apart from the draft's, for the reference alone, so that picking one does not mark or
  // change the RFQ.
  const form = useForm<{ item?: DropDownOption }>();
  const requestId = useWatch({ control: form.control, name: 'item' })?.value;
  const references = useOptions((text) => getPRReferenceDDL(scope, type, text), {
    search: { from: 3 },
  });
  // Asks again whenever another request is picked. The test is against undefined and not for
  // truth, so a request with the id 0 would still be asked for.
  const { rows: lines, reload } = useList(() => getItemsForPRReference(scope, type, requestId), {
    again: [requestId],
    enabled: requestId !== undefined,
  });
  // Each line is known by its item code, or by its value as text when it has none. What was typed
  // for it earlier wins over a fresh start, which has an empty quantity and the request's purpose
  // as description.
  const placing = usePlacing<PrReferenceLine, Typed>({
    keyOf: (line) => orText(line.itemCode, String(line.value)),
    start: (line, before) => before ?? { quantity: '', description: orText(line.itemPurpose) },
  });

  function choose(reference: DropDownOption) {
    // The same pick asks again: its lines may have failed to come.
    if (reference.value === requestId) return void reload();
    // What was placed belongs to the former reference and has to go with it: the Add button stamps
    // every placed line with the request that is chosen at that moment.
    form.setValue('item', reference);
    placing.clear();
  }

  const { facts, showFacts, sheet } = useReferenceFacts(requestId, (id) =>
    getPRDetailsData(businessUnitId, id),
  );

  // Answers the reason why nothing was added, or undefined once the lines are in the draft.
  const addBtnHandler = useFinish(() => {
    // Both sides are turned into numbers before they are compared, so 12 and '12' count as the
    // same request. With nothing picked this is NaN, which equals nothing.
    const purchaseRequestId = Number(requestId);
    const held = draft.rows().withRefSelectedItem;
    const lack = placing.check(lackIn);
    if (lack) return lack;
    // A request goes in once as a whole. If the draft holds just one of its lines, its other lines
    // are refused here too.
    if (held.some((line) => Number(line.purchaseRequestId) === purchaseRequestId))
      return 'This PR Reference already added!';
    // The order of the spreads matters: the typed quantity and description replace fields of the
    // same name in the line, and the request's id comes last. The check above finds the lines
    // again by that id.
    const added = placing.placed.map(({ line, typed }) => ({
      ...line,
      ...typed,
      purchaseRequestId,
    }));
    // The new lines go on top: with C held, placing A and B gives A, B, C.
    draft.change(() => ({ withRefSelectedItem: [...added, ...held] }));
    return undefined;
  });

  return (
    <Page
      title={title}
      isScrollView={false}
      isFloatBottomButton
      btnText="Add"
      singleFloatBtmBtnPress={addBtnHandler}
    >
      <PlacedLines
        reference={
          <CustomDropDownNew
            name="item"
            label="Reference"
            control={form.control}
            onChange={choose}
            {...references}
          />
        }
        details={requestId === undefined ? [] : [{ text: 'PR Details', onPress: showFacts }]}
        lines={lines}
        placing={placing}
        single={{ label: 'Add Individual Items', twice: 'Item Already Added' }}
        Inputs={Inputs}
        beside={lineArrow}
      />
      <ReferenceSheet
        {...sheet}
        label="PR Details"
        kind="Purchase request"
        unit={strBusinessUnit}
        request={facts}
      />
    </Page>
  );
}

/**
 * The inputs of one placed line. The text lives in the line's form, while whether the description
 * is open is known only here.
 */
function Inputs({ line, form }: InputsProps<PrReferenceLine, Typed>) {
  const [isDescription, setIsDescription] = useState(false);
  // A line with a description shows the input whatever isDescription says, and has no button to
  // hide it. A line that starts with the request's purpose therefore opens at once.
  const hasDescription = useWatch({ control: form.control, name: 'description' }) !== '';
  // This is the figure to show; the check of the quantity gets the line's own referenceQuantity
  // instead.
  const all = figure(line.referenceQuantity);

  function describe(text: string) {
    // Else the row would close under the thumb when its last letter goes.
    setIsDescription(true);
    form.setValue('description', text);
  }

  return (
    <>
      <LineFacts label="Request Qty" text={`${all} | UOM: ${orText(line.baseUomName)}`} />
      <QuantityInput
        form={form}
        name="quantity"
        label="RFQ Qty"
        all={all}
        refuse={upToRequested(line.referenceQuantity)}
      >
        {!hasDescription && (
          <DescriptionButton isOpen={isDescription} onChange={setIsDescription} />
        )}
      </QuantityInput>
      {(isDescription || hasDescription) && (
        <CustomInputNew
          name="description"
          label="Description"
          control={form.control}
          onChange={describe}
          multiline
        />
      )}
    </>
  );
}

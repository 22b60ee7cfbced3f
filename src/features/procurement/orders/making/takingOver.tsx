import { useState, type ComponentProps, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Answer, Id } from '@/network/answers';
import { useFinish } from '@/patterns/drafts/useFinish';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { about, rowsOf } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { enteredIn } from '@/ui/fields/useField';
import { PlacedLines } from '../../common/PlacedLines';
import { usePlacing } from '../../common/usePlacing';
import type { PurchaseOrderReferenceOption } from '../records';
import { lackIn, NO_INPUTS, type LineInputs } from './amounts';
import { CostPickers, costsOf, useIsBooked } from './CostPickers';
import { keepTyped, type FurtherProps, type OrderDraft } from './draft';
import { entryOf, inputsOf, joined, lineFor, offerOf, withShares } from './lines';
import type { Listed, OfferedItem, Share } from './lines';
import { isService } from './rules';

// Lines are taken over in one way from any reference. What differs is what a screen asks the server,
// and what it tells of the reference.

type Rules<Reference> = {
  /** The reference's lines; with a text, those that match it. */
  ask: (reference: Reference, text: string) => Promise<Answer<Listed[]>>;
  /** The inputs that an offer settles, whatever was typed before. */
  settled?: (item: OfferedItem) => Partial<LineInputs>;
  /** In which the prices are typed. Without it they are the reference's own. */
  currency?: string;
  /** The supplier, where each has lines of its own: what was typed for one is not meant for another. */
  winner?: Id;
};

/** One reference, and those of its lines that are being taken over. */
export function useReference<Reference extends PurchaseOrderReferenceOption>(
  draft: OrderDraft,
  { ask, settled, currency, winner }: Rules<Reference>,
) {
  const [reference, setReference] = useState<Reference | null>(null);
  const { control, setValue } = useForm<{ item: PurchaseOrderReferenceOption | null }>();
  const id = reference?.value;
  /** What one supplier has won is not open to another. */
  const isOpenAgain = ({ referenceId, supplierId }: Share) =>
    referenceId === Number(id) && (winner === undefined || Number(winner) === Number(supplierId));
  const typedFor = (one: Reference | null) => [one?.label, winner].join(' ');

  const offered = useOptions(
    async (text) => {
      const rows = reference ? rowsOf(await ask(reference, text)) : undefined;
      const offers = rows?.map((row) => offerOf(row, currency ?? reference?.code));
      return offers && withShares(offers, draft.rows().shares.filter(isOpenAgain));
    },
    { ...about(id), search: { from: 0 } },
  );
  const placing = usePlacing<OfferedItem, LineInputs>({
    keyOf: ({ code, value, requestedQty, storedId }) =>
      [code || value, requestedQty, storedId].join(' '),
    start(item, before, nth) {
      const held = lineFor(draft.rows().lines, item, id, nth);
      return {
        ...NO_INPUTS,
        ...(before ?? (held && inputsOf(held))),
        ...settled?.(item),
      };
    },
    known: draft.rows().typed[typedFor(reference)],
  });

  function choose(next: Reference | null) {
    // The same pick asks again: its lines may have failed to come.
    if (next && next.value === id) return offered.restart?.();
    if (next) keepTyped(draft, typedFor(next));
    setReference(next);
    setValue('item', next);
    placing.clear();
  }

  return { reference, control, choose, offered, placing };
}

type Chosen<Reference extends PurchaseOrderReferenceOption> = ReturnType<
  typeof useReference<Reference>
>;

type Props<Reference extends PurchaseOrderReferenceOption> = FurtherProps &
  Pick<
    ComponentProps<typeof PlacedLines<OfferedItem, LineInputs>>,
    'details' | 'Inputs' | 'beside'
  > & {
    from: Chosen<Reference>;
    references: Choices<Reference>;
    /** Narrows the references. */
    filter?: ReactNode;
    singleLabel: string;
    /** Stands in both lists until something is chosen. */
    placholder?: string;
    /** What else comes with new lines. Answers why they cannot be added, if they cannot. */
    takeTerms?: () => string | undefined;
    /** "Add Item" closes the screen also where nothing is placed. */
    closesEmpty?: boolean;
    /** Sheets. */
    children?: ReactNode;
  };

export function ReferencePage<Reference extends PurchaseOrderReferenceOption>(
  props: Props<Reference>,
) {
  const {
    title,
    draft,
    from,
    references,
    filter,
    singleLabel,
    placholder,
    takeTerms,
    closesEmpty = false,
    children,
    ...look
  } = props;
  const { reference, control, choose, offered, placing } = from;
  const isBooked = useIsBooked(draft);

  const finish = useFinish(() => {
    const refusal =
      placing.check(lackIn) ?? (placing.placed.length > 0 ? takeTerms?.() : undefined);
    if (refusal) return refusal;
    const { form } = draft;
    const costs = costsOf(form.getValues(), enteredIn(form.control));
    const added = placing.placed.map(({ line, typed }) => entryOf(line, typed, costs, reference));
    draft.change(({ lines }) => ({ lines: joined(lines, added) }));
    return undefined;
  }, 'warning');

  return (
    <Page
      title={title}
      isScrollView={false}
      isFloatBottomButton
      btnText="Add Item"
      singleFloatBtmBtnPress={() => (placing.placed.length > 0 || closesEmpty) && finish()}
    >
      <PlacedLines
        {...look}
        reference={
          <View style={styles.head}>
            {isService(draft.form.getValues()) && <CostPickers draft={draft} inPairs />}
            {filter}
            <CustomDropDownNew
              name="item"
              label="Reference"
              placholder={placholder}
              control={control}
              isDisable={!isBooked}
              onChange={choose}
              {...references}
            />
          </View>
        }
        lines={offered.data}
        placing={placing}
        single={{ ...offered, label: singleLabel, placholder, twice: 'Item already added!' }}
      />
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({ head: { gap: 20 } });

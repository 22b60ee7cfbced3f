import { useState, type ComponentProps, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Answer } from '@/network/answers';
import { useFinish } from '@/patterns/drafts/useFinish';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { about, rowsOf } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { amountOf, orText, plain } from '@/ui/format/fallbacks';
import { PlacedLines } from '../../common/PlacedLines';
import { usePlacing } from '../../common/usePlacing';
import type { PurchaseOrderReferenceOption, RfqReferenceOption } from '../records';
import { lackIn, NO_INPUTS, type LineInputs } from './amounts';
import { booked, CostPickers, useBooking, useIsBooked } from './CostPickers';
import { keepTyped, typedFor, type FurtherProps, type OrderDraft } from './draft';
import { entryOf, inputsKeyOf, inputsOf, isSought, joined, lineFor, offerOf } from './lines';
import { openLines, type Listed, type OfferedItem } from './lines';
import { foundFor, isService } from './rules';

// Lines are taken over in one way from any reference. What differs is what a screen asks the server,
// and what it tells of the reference.

type Rules<Reference> = {
  /** The reference's lines; with a text, those that match it. */
  ask: (reference: Reference, text: string) => Promise<Answer<Listed[]>>;
  /** In which the prices are typed. Without it they are the reference's own, and stand. */
  currency?: string;
};

/** What the stored order takes of references, as long as its head still leads to them. */
const ownShares = ({ form, rows }: OrderDraft) =>
  rows().shares.filter((share) => share.foundFor === foundFor(form.getValues()));

/** The references on offer: also those that are used up, and so not listed, by the order that is corrected. */
export function withOwn(draft: OrderDraft, answer: Answer<RfqReferenceOption[]>, text = '') {
  const listed = rowsOf(answer);
  const own = ownShares(draft)
    .map(({ reference }) => reference)
    .filter(({ value, label }) => Number(value) > 0 && isSought(text, label));
  const byId = new Map([...own, ...(listed ?? [])].map((one) => [Number(one.value), one]));
  return listed && [...byId.values()];
}

/** One reference, and those of its lines that are being taken over. */
export function useReference<Reference extends PurchaseOrderReferenceOption>(
  draft: OrderDraft,
  { ask, currency }: Rules<Reference>,
) {
  const [reference, setReference] = useState<Reference | null>(null);
  const { control, setValue } = useForm<{ item: PurchaseOrderReferenceOption | null }>();
  const id = reference?.value;
  const own = ownShares(draft)
    .filter((share) => share.reference.value === Number(id))
    .map(({ offer }) => offer);
  // Of which less is open than was asked for: some was ordered before, or another supplier has won it.
  // What a search finds of it may be untouched.
  const [begun, setBegun] = useState<Reference>();

  const offered = useOptions(
    async (text) => {
      const rows = reference ? rowsOf(await ask(reference, text)) : undefined;
      const offers = rows?.map((row) => offerOf(row, currency ?? reference?.code));
      const hasLess = ({ restQty, requestedQty }: OfferedItem) =>
        Number(restQty) < Number(requestedQty);
      if (reference && own.length === 0 && offers?.some(hasLess)) setBegun(reference);
      return offers && openLines(offers, own, text);
    },
    { ...about(id), search: { from: 0 } },
  );
  const placing = usePlacing<OfferedItem, LineInputs>({
    keyOf: inputsKeyOf,
    // The order knows best: what was typed for a line that it holds, and not added, was thought better of.
    start(item, before, nth) {
      const held = lineFor(draft.rows().lines, item, id, nth);
      return {
        ...NO_INPUTS,
        vat: plain(item.vatPercentage),
        ...(held ? inputsOf(held) : before),
        ...(!currency && { itemBasePrice: plain(item.rate) }),
      };
    },
    known: typedFor(draft, reference?.label),
  });

  function choose(next: Reference | null) {
    // The same pick asks again: its lines may have failed to come.
    if (next && next.value === id) return offered.restart?.();
    if (next) keepTyped(draft, next.label);
    setReference(next);
    setValue('item', next);
    placing.clear();
  }

  return {
    reference,
    control,
    choose,
    offered,
    placing,
    begun: begun === reference ? begun : undefined,
  };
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
  const { reference, control, choose, offered, placing, begun } = from;
  const isBooked = useIsBooked(draft);
  const [only, ...others] = placing.placed;
  const chosen = useBooking(draft, others.length === 0 ? only?.typed : undefined);

  const finish = useFinish(() => {
    const refusal =
      placing.check(lackIn) ?? (placing.placed.length > 0 ? takeTerms?.() : undefined);
    if (refusal) return refusal;
    // A discount is for the whole bid, and may have gone with an earlier order.
    const source = begun ? { ...begun, grossDiscount: undefined } : reference;
    const values = draft.form.getValues();
    const added = placing.placed.map(({ line, typed }) =>
      entryOf(line, booked(typed, values, chosen), source),
    );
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
        narrowing={
          begun &&
          amountOf(begun.grossDiscount) > 0 && (
            <CustomTextNew text={discountNote(begun)} subTxt txtSize={13} lineHight={20} />
          )
        }
        reference={
          <View style={styles.head}>
            {isService(draft.form.getValues()) && (
              <CostPickers draft={draft} chosen={chosen} inPairs />
            )}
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

const discountNote = ({ label, code, grossDiscount }: PurchaseOrderReferenceOption) =>
  `A part of ${label} is ordered already, or was not won by this supplier, so its discount of ${orText(code)} ${grossDiscount} is left out. If it is still due, enter it under "Other Info".`;

const styles = StyleSheet.create({ head: { gap: 20 } });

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
import { CostPickers, useBooking, useIsBooked } from './CostPickers';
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
    .filter(({ referenceId, referenceCode }) => referenceId > 0 && isSought(text, referenceCode))
    .map(({ referenceId, referenceCode, offer }) => ({
      value: referenceId,
      label: referenceCode,
      code: offer.currencyCode,
    }));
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
  const own = ownShares(draft).filter(({ referenceId }) => referenceId === Number(id));
  // Other orders have taken from these. Only a whole list tells, and not what a search has found.
  const [begun] = useState(() => new Set<Reference>());

  const offered = useOptions(
    async (text) => {
      const rows = reference ? rowsOf(await ask(reference, text)) : undefined;
      const offers = rows?.map((row) => offerOf(row, currency ?? reference?.code));
      const isBegun = offers?.some(
        ({ restQty, requestedQty }) => Number(restQty) < Number(requestedQty),
      );
      if (isBegun && reference && own.length === 0) begun.add(reference);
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

  const isBegun = reference !== null && begun.has(reference);
  return { reference, control, choose, offered, placing, isBegun };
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
  const { reference, control, choose, offered, placing, isBegun } = from;
  const isBooked = useIsBooked(draft);
  const { lines } = draft.rows();
  const [only, ...others] = placing.placed;
  const changed =
    only && others.length === 0 ? lineFor(lines, only.line, reference?.value) : undefined;
  const booking = useBooking(draft, changed);

  const finish = useFinish(() => {
    const refusal =
      placing.check(lackIn) ?? (placing.placed.length > 0 ? takeTerms?.() : undefined);
    if (refusal) return refusal;
    // A discount is for the whole bid, and went with the first order.
    const source = isBegun ? { ...reference!, grossDiscount: undefined } : reference;
    const costs = booking.chosen();
    const added = placing.placed.map(({ line, typed }) => entryOf(line, typed, costs, source));
    draft.change((rows) => ({ lines: joined(rows.lines, added, booking.all()) }));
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
          isBegun &&
          amountOf(reference?.grossDiscount) > 0 && (
            <CustomTextNew text={discountNote(reference!)} subTxt txtSize={13} lineHight={20} />
          )
        }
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

const discountNote = ({ label, code, grossDiscount }: PurchaseOrderReferenceOption) =>
  `A part of ${label} is ordered already. Its discount of ${orText(code)} ${grossDiscount} is not given again.`;

const styles = StyleSheet.create({ head: { gap: 20 } });

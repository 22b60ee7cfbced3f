/*
 * Lists an RFQ's items with the split each has so far, and saves the statement made from them.
 * Both screens rest on useItemList, which owns the draft, loads the items and opens the split
 * screen with the draft's key; a split added there comes back through useSplits and shows on its
 * item's card. The local screen requires notes and goes through a confirmed save, whereas the
 * foreign one builds its rows on Submit and leaves the question about items left out to the save
 * itself.
 */
import type { ComponentProps } from 'react';
import { about, useList } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { createItemWisecCS, getItemWiseStatementForCSLanding } from '../../operations';
import { ItemSummary, NothingTaken, TakenLine } from '../../parts/ItemSummary';
import type { ItemWiseStatement } from '../../records';
import { MakingPage } from '../MakingPage';
import { creationQuestion, useConfirmedSave, useCreation, useSaveStatement } from '../saving';
import { leftOutText, useOwnDraft, useSplits, type Split } from './drafts';
import { foreignItemRows } from './foreignSplit';
import { localItemRows, totalLine } from './localSplit';

type Props = ScreenProps<{ rfqId: number | undefined }>;

const HINT = 'Please select item taken Quantity. Your choices will go an approval process.';
/**
 * Labels the field on both screens, though the text is kept as approvalNotes on the local one and
 * recommendationNotes on the foreign one.
 */
const NOTES = 'Recommendation Notes';

/** The RFQ's items and their splits, which live here until they are saved or the list is left. */
function useItemList(rfqId: number | undefined, splitScreen: SplitScreen) {
  const open = useOpen();
  const draft = useOwnDraft();
  const splits = useSplits(draft);
  const list = useList(() => getItemWiseStatementForCSLanding(rfqId), {
    when: 'open',
    ...about(rfqId),
  });
  return {
    form: draft.form,
    splits,
    list,
    /** Says so, if nobody gets some of the items. */
    leftOut: leftOutText(list.rows, splits),
    create: useCreation(rfqId, createItemWisecCS),
    // Undefined while the line has no split; its card then shows NothingTaken.
    splitOf: ({ rowId }: ItemWiseStatement) => splits.find(({ line }) => line === rowId),
    // Passes the draft's key and not the draft, so that the split screen works on the same draft
    // as this list.
    openSplit: (itemLanding: ItemWiseStatement) =>
      open([splitScreen, { draft: draft.key, itemLanding, rfqId }]),
  };
}

type SplitScreen = 'SingleItemWiseCSCreate' | 'SingleItemWiseCSCreateForeign';

type CardProps = ComponentProps<typeof ItemSummary> & { split: Split | undefined };

const ItemCard = ({ split, ...summary }: CardProps) => (
  <Card role="group" aria-label={orText(summary.item?.itemName)}>
    <ItemSummary {...summary}>
      {split ? (
        <TakenLine
          quantity={`${split.quantity} ${orText(summary.item?.uoMname)} Quantity`}
          suppliers={split.suppliers}
        />
      ) : (
        <NothingTaken />
      )}
    </ItemSummary>
  </Card>
);

/** A local statement by item. An item can be split again; the notes are required. */
export function ItemWiseCSCreate({ route }: Props) {
  const { rfqId } = route.params;
  const items = useItemList(rfqId, 'SingleItemWiseCSCreate');
  const { form, list, splitOf } = items;
  const save = useSaveStatement(rfqId, { call: items.create });

  // handleSubmit runs this callback only once the form is valid, so empty notes stop the save
  // before any rows are built. An empty set of rows ends in a warning, and no request to create a
  // statement is made.
  const checkAndSave = form.handleSubmit(({ approvalNotes = '' }) => {
    const rows = localItemRows(rfqId, list.rows, items.splits, approvalNotes);
    if (rows.length === 0) showToast('Please Add at least one item', 'warning');
    else save.run(rows);
  });
  // handleSubmit gives back a promise, which void drops because the callback is to return nothing.
  const { button, dialog } = useConfirmedSave(
    () => void checkAndSave(),
    save.busy,
    () => items.leftOut,
  );

  return (
    <MakingPage
      title="Item Wise Create"
      list={list}
      button={button}
      isSaving={save.busy}
      head={
        <>
          <CardLine as="small" text={HINT} />
          <CustomInputNew
            control={form.control}
            name="approvalNotes"
            label={NOTES}
            isImportant
            rules={{ required: true }}
          />
        </>
      }
      card={(item) => (
        <ItemCard
          item={item}
          split={splitOf(item)}
          words={{ quantity: 'RFQ Qty' }}
          ratesIn=""
          amount={totalLine(splitOf(item), orText)}
          onPress={() => items.openSplit(item)}
        />
      )}
    >
      {dialog}
    </MakingPage>
  );
}

/**
 * Labels and placeholders for the foreign cards; the local cards override the quantity label
 * alone.
 */
const FOREIGN_WORDS = {
  quantity: 'RFQ QTY',
  noDescription: 'N/A',
  noBidders: '0',
  noQuantity: '0',
  noUnit: 'N/A',
} as const;

/** A foreign statement by item. An item can be split again; only items that nobody gets are asked about. */
export function ItemWiseCSCreateForeign({ route }: Props) {
  const { rfqId } = route.params;
  const items = useItemList(rfqId, 'SingleItemWiseCSCreateForeign');
  const { form, list, leftOut, splits, splitOf } = items;
  const save = useSaveStatement(rfqId, {
    call: items.create,
    // An empty text is falsy, so when each item has its split this returns undefined and there is
    // no question to put.
    ask: () => (leftOut ? creationQuestion(leftOut) : undefined),
  });
  // The notes are optional here, so they are read with getValues and not through handleSubmit.
  // Rows follow the order of the splits, and adding a split again moves it to the end: items A and
  // B, then A once more, are saved as B, A.
  const submit = () =>
    save.run(foreignItemRows(rfqId, splits, form.getValues('recommendationNotes')));

  // A split that gives nobody anything is not kept in the draft, so the count in the head is of
  // items that somebody gets: two such items out of five read 2/5.
  return (
    <MakingPage
      title="Item Wise CS Foreign"
      list={list}
      button={['Submit', submit]}
      isSaving={save.busy}
      head={
        <>
          <CardLine as="small" text={HINT} />
          <CustomInputNew control={form.control} name="recommendationNotes" label={NOTES} />
          <CardLine as="label" text={`You selection ${splits.length}/${list.rows.length} items`} />
        </>
      }
      card={(item) => (
        <ItemCard
          item={item}
          split={splitOf(item)}
          words={FOREIGN_WORDS}
          onPress={() => items.openSplit(item)}
        />
      )}
    >
      {save.dialog}
    </MakingPage>
  );
}

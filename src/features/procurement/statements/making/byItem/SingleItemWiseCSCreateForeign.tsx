/*
 * Divides one foreign item's quantity among its bids, where each share also holds a chosen port
 * and a freight charge for each port. The shares start from the split made before or from the
 * preset, are edited in the form through the cards, and are turned by foreignSplit into what Add
 * puts in the draft. Bids and shares are matched by position.
 */
import { useLayoutEffect, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { about, useList } from '@/patterns/loading/useLoad';
import { getItemWiseStatementDetailsForCS } from '../../operations';
import { ItemSummary, NothingTaken, TakenLine } from '../../parts/ItemSummary';
import { PortChoiceCard } from '../../parts/PortChoiceCard';
import type { ItemBid } from '../../records';
import { MakingPage } from '../MakingPage';
import { furtherScreen, madeSplit, useAddSplit } from './drafts';
import type { SplitParams, SplitProps } from './drafts';
import { faultOf, foreignSplit, madePortShares, presetPortShares } from './foreignSplit';
import { throughPort, type PortShare } from './foreignSplit';

const WORDS = { quantity: 'RFQ QTY', noDescription: 'N/A', noBidders: '0' } as const;

/** Splits one foreign item. At first every bidder has all of it, through its first port. */
function ForeignSplit({ title, draft, params: { itemLanding: item = {}, rfqId } }: SplitProps) {
  const list = useList(() => getItemWiseStatementDetailsForCS(rfqId, item.rowId), {
    when: 'open',
    ...about(rfqId, item.rowId),
  });
  const bids = list.rows;

  const { control, reset, getValues, setValue, formState } = useForm<{ shares: PortShare[] }>({
    defaultValues: { shares: [] },
  });
  const { isDirty, defaultValues } = formState;
  useAsksToLeave(() => isDirty);
  const [made] = useState(() => madeSplit(draft, item));
  // Taken out of item so that the effect can depend on the bare value. Without an itemLanding,
  // item is a new empty object on each render, and depending on it would reset the form every
  // time.
  const { rfqquantity } = item;
  useLayoutEffect(() => {
    reset({ shares: made ? madePortShares(bids, made) : presetPortShares({ rfqquantity }, bids) });
  }, [bids, made, reset, rfqquantity]);
  const shares = useWatch({ control, name: 'shares' });
  const split = foreignSplit(item, bids, shares);

  // The new port and freights are spread over the current share, so the typed quantity stays but
  // typed freight charges are lost. Choosing port 1 of three leaves its quoted charge at position
  // 1 and empty text at 0 and 2.
  const choosePort = (bid: ItemBid, at: number, port: number) =>
    setValue(
      `shares.${at}`,
      { ...getValues(`shares.${at}`), ...throughPort(bid, port) },
      { shouldDirty: true },
    );

  // With an RFQ quantity of 100 and two bidders the preset totals 200, so Add warns until the
  // quantities come to 100 or less.
  const add = useAddSplit(draft, split, faultOf(item, split, shares, made));

  return (
    <MakingPage
      title={title}
      list={{ ...list, rows: bids.slice(0, shares.length) }}
      button={['Add', add]}
      head={
        <ItemSummary item={item} words={WORDS}>
          {split.quantity > 0 ? (
            <TakenLine quantity={`${split.quantity} Quantity`} suppliers={split.suppliers} />
          ) : (
            <NothingTaken />
          )}
        </ItemSummary>
      }
      card={(bid, at) => (
        <PortChoiceCard
          bid={bid}
          unit={item.uoMname}
          control={control}
          quantityField={`shares.${at}.quantity`}
          freightField={(port) => `shares.${at}.freights.${port}` as const}
          proposed={defaultValues?.shares?.[at]?.quantity}
          chosen={shares[at]?.port ?? 0}
          onChoose={(port) => choosePort(bid, at, port)}
        />
      )}
    />
  );
}

export const SingleItemWiseCSCreateForeign = furtherScreen<SplitParams>('Taken QTY', ForeignSplit);

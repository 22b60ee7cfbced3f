/*
 * Makes a local statement in which up to two suppliers hold places and each item has a quantity,
 * with a rate and VAT per place. Holders and lines come from `usePlacedLines`; an effect fills the
 * form from them, and the grids edit that form. On saving, the current values are checked for
 * faults, turned into entries and sent, after which the places are ended. A fault goes to
 * `sayFault` and nothing is sent.
 */
import { useLayoutEffect, useRef } from 'react';
import { useForm, useWatch, type Control } from 'react-hook-form';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { orText } from '@/ui/format/fallbacks';
import { ItemFactsSheet, quantityFact, useLineSheet } from '../../../common/ItemFacts';
import { createSupplierWisecCS } from '../../operations';
import { localBiddingInfo } from '../../parts/biddingInfo';
import { GridCard } from '../../parts/GridCard';
import { PlaceTotals } from '../../parts/PlaceCard';
import { currencyRow, GridInput, PlaceGrid, PlaceName } from '../../parts/PlaceGrid';
import { localTerms } from '../../parts/terms';
import type { SupplierWiseCSItem } from '../../records';
import { MakingPage, useSayFault } from '../MakingPage';
import { useConfirmedSave, useCreation, useSaveStatement } from '../saving';
import { localDoubts, localEntries, localFault } from './bodies';
import { bidAsTyped, filled, gridFigures, offerKey, quantityGuard } from './grid';
import type { GridValues } from './grid';
import type { Holders, Line } from './places';
import { PlacesHead } from './PlacesHead';
import { usePlacedLines } from './usePlaces';

/** A local statement by supplier: one or two places, and for each item a quantity, rates and VAT. */
export function SupplierWiseCSCreate({ route }: ScreenProps<{ rfqId: number | undefined }>) {
  const { rfqId } = route.params;
  const open = useOpen();
  const { places, holders, lines, load } = usePlacedLines(rfqId);
  const facts = useLineSheet<SupplierWiseCSItem>();
  const { sought, sayFault } = useSayFault();

  // Values lie under `lines`, then the line's key: one quantity, and under `offers` a rate and VAT
  // for each offer key.
  const { control, getValues, setValue } = useForm<GridValues>();
  // What the last filling put into the form. `openBid` passes it on together with the typed
  // values, so the two can be compared. It is a ref because nothing drawn depends on it.
  const asLoaded = useRef<GridValues['lines']>(undefined);
  // Runs again whenever the holders or lines change, and starts from the values now in the form so
  // that `filled` has the earlier entries to work with. As a layout effect it sets them before the
  // screen is painted, so no unfilled grid flashes up.
  useLayoutEffect(() => {
    asLoaded.current = filled(getValues('lines'), lines, holders);
    setValue('lines', asLoaded.current);
  }, [getValues, holders, lines, setValue]);

  const create = useCreation(rfqId, createSupplierWisecCS);
  const save = useSaveStatement(rfqId, { call: create, after: places.end });
  // A function, since `getValues` does not cause a render: the doubts and the saving each read the
  // form at the moment they run, not as it was when last drawn.
  const shown = () => ({ rfqId, holders, lines, values: getValues() });
  function checkAndSave() {
    const now = shown();
    const fault = localFault(now);
    if (fault) sayFault(fault);
    else save.run(localEntries(now));
  }
  // `localDoubts` is passed as a callback, so it looks at the entries when it is called and not on
  // every render.
  const { button, dialog } = useConfirmedSave(checkAndSave, save.busy, () => localDoubts(shown()));

  // `at` is the column, 0 for the first place. The bid is shown with what is typed for it, not
  // just as it was loaded, and the typed rate goes along separately, empty if there is none. If
  // there is nowhere to go for this bid, the press does nothing.
  function openBid({ key, item, bids }: Line, at: number) {
    const own = offerKey(holders[at], at);
    const typed = getValues('lines')?.[key];
    const bid = bidAsTyped(bids[at] ?? {}, own, typed, asLoaded.current?.[key]);
    const supplierNewRate = typed?.offers?.[own]?.rate ?? '';
    const to = localBiddingInfo(item, bid, holders[at], { supplierNewRate });
    if (to) open(to);
  }

  return (
    <MakingPage
      title="Supplier Wise CS"
      onLeave={places.end}
      list={{ ...load, rows: lines }}
      sought={sought}
      firstRows={3}
      button={holders.some(Boolean) ? button : undefined}
      isSaving={save.busy}
      head={
        <PlacesHead
          holders={holders}
          control={control}
          onChoose={(place) => open(['FirstAndSecondPlaceSupplier', { place, rfqId }])}
          factsOf={(holder) => ({
            above: <PlaceTotals holder={holder} noTotal="" />,
            onTerms: () => open(localTerms(holder)),
            onRemove: () => places.remove(holder),
          })}
        />
      }
      card={(line) => (
        <GridCard
          item={line.item}
          title={orText(line.item.itemName)}
          onTitlePress={() => facts.show(line.item)}
        >
          <Grid line={line} holders={holders} control={control} onBid={(at) => openBid(line, at)} />
        </GridCard>
      )}
    >
      <ItemFactsSheet
        {...facts.sheet}
        item={facts.line}
        above={[quantityFact('RFQ Quantity', facts.line?.quantity, facts.line?.uoMname)]}
      />
      {dialog}
    </MakingPage>
  );
}

/**
 * `onBid` gets the column counted from 0, unlike a `PlaceNo`, which starts at 1.
 */
type GridProps = {
  line: Line;
  holders: Holders;
  control: Control<GridValues>;
  onBid: (column: number) => void;
};

/** Watches its own item's fields only. The column of a free place takes no entry: none would be saved. */
function Grid({ line, holders, control, onBid }: GridProps) {
  const { key, item, bids } = line;
  // Filling an empty form for this one line gives the values that would stand if nothing had been
  // typed; the inputs receive them as `proposed`. The `!` relies on `filled` returning an entry
  // for the line it is given.
  const proposed = filled({}, [line], holders)[key]!;
  const typed = useWatch({ control, name: `lines.${key}` });
  // There is one column per bid, and its index is also the index of the holder. Amounts are worked
  // out anew from the watched values, so they follow the typing.
  const columns = bids.map((_, at) => {
    const own = offerKey(holders[at], at);
    return { own, ...gridFigures(typed?.quantity, typed?.offers?.[own]) };
  });
  // The field's path uses the same offer key with which the figures and `openBid` look up the
  // entry. A different key here would leave the amounts untouched by typing.
  const input = (field: 'rate' | 'vat', placeholder: string, own: string, at: number) => (
    <GridInput
      proposed={proposed.offers?.[own]?.[field]}
      control={control}
      name={`lines.${key}.offers.${own}.${field}`}
      placeholder={placeholder}
      disabled={!holders[at]}
    />
  );
  // The quantity belongs to the item and spans both columns, so it opens as soon as either place
  // is held.
  const quantity = (
    <GridInput
      control={control}
      name={`lines.${key}.quantity`}
      placeholder="Enter CS Quantity"
      proposed={proposed.quantity}
      refuse={quantityGuard(item)}
      disabled={!holders.some(Boolean)}
    />
  );

  return (
    <PlaceGrid
      columns={columns}
      rows={[
        { title: 'CS Quantity', across: quantity },
        {
          title: 'Bidding Info',
          cell: (_, at) => <PlaceName isFirst={at === 0} onPress={() => onBid(at)} />,
        },
        ...currencyRow(holders),
        { title: 'Supplier Rate', cell: ({ own }, at) => input('rate', 'Enter Rate', own, at) },
        { title: 'Amount', cell: ({ amount }) => amount },
        { title: 'Vat %', cell: ({ own }, at) => input('vat', 'Enter Vat %', own, at) },
        { title: 'Vat Amount', cell: ({ vatAmount }) => vatAmount },
        { title: 'Total Amount', cell: ({ total }) => total },
      ]}
    />
  );
}

/*
 * Makes a foreign statement: suppliers hold places, each item gets a single quantity, and costs
 * can be added per supplier. Places and lines come from `usePlacedLines`, quantities and notes
 * live in the form, and costs in `useCosts`. Submitting runs the form's own rules, then asks about
 * a cost left in the inputs, then looks for faults across all lines, and finally hands entries and
 * cost transactions to `useSubmitForeign`. Removing a holder has to update both the places and the
 * costs.
 */
import { useForm, type Control } from 'react-hook-form';
import { Keyboard, StyleSheet } from 'react-native';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { _todayDate } from '@/ui/format/dates';
import { orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { PortRate } from '../../../common/bids/records';
import { ItemFactsSheet, quantityFact, useLineSheet } from '../../../common/ItemFacts';
import { portsOf } from '../../lists';
import { codedName, GridCard } from '../../parts/GridCard';
import { PlaceGrid, PlaceName, PortsCell } from '../../parts/PlaceGrid';
import { ShipmentFacts } from '../../parts/ShipmentFacts';
import { foreignTerms } from '../../parts/terms';
import type { PlaceBid, PlaceHolder } from '../../records';
import { MakingPage, useSayFault } from '../MakingPage';
import { foreignDoubts, foreignEntries, foreignFault } from './bodies';
import { CostEntry, useCosts } from './CostEntry';
import { costTransactions } from './costs';
import { portFigures, quantityGuard, type GridValues } from './grid';
import type { Line, PlaceNo } from './places';
import { PlacesHead } from './PlacesHead';
import { usePlacedLines } from './usePlaces';
import { useSubmitForeign } from './useSubmitForeign';

/** A foreign statement by supplier: the places, their costs, and a quantity for each item. */
export function SupplierWiseCSCreateForeign({ route }: ScreenProps<{ rfqId: number | undefined }>) {
  const { rfqId } = route.params;
  const open = useOpen();
  const { places, holders, lines, load } = usePlacedLines(rfqId);
  const form = useForm<GridValues>();
  const costs = useCosts();
  // Holds the whole line, not just its item, because the sheet takes the RFQ quantity from the
  // line's first bid.
  const facts = useLineSheet<Line>();
  const { sought, sayFault } = useSayFault();
  const save = useSubmitForeign(rfqId, {
    // Reads the form when called, so the doubts concern the quantities as they stand then.
    besides: () => foreignDoubts({ rfqId, holders, lines, values: form.getValues() }),
    after: places.end,
  });

  // Either place is enough for the Submit button to appear.
  const isChosen = holders.some(Boolean);
  // As a made statement tells of its places.
  const supplierData = { supplierPlaceNoList: holders.map((holder) => holder ?? {}) };
  // Decides whether the items and the cost panel are shown. One bid with a port, on any line, is
  // enough; without one the list is given no rows, even though lines may be loaded.
  const hasPorts = isChosen && lines.some(({ bids }) => bids.flatMap(portsOf).length > 0);

  // The form checks the fields that are drawn; those of the other items are checked here.
  const onSubmit = form.handleSubmit((values) => {
    const shown = { rfqId, holders, lines, values };
    // Asked only while the cost panel is shown, since the question moves the focus to its amount
    // field. It comes before the check for faults, so the cost has to be added or cleared first.
    if (hasPorts && costs.asksAboutTyped()) return;
    // Looks at every line in `lines`, drawn or not. Just when it finds nothing are the entries
    // built, together with the listed costs under today's date.
    const fault = foreignFault(shown);
    if (fault) sayFault(fault);
    else save.run(foreignEntries(shown), costTransactions(rfqId, costs.rows, _todayDate()));
  });

  function submit() {
    // A field in which the cursor was left, with the keyboard hidden, would not come into view again.
    Keyboard.dismiss();
    // `handleSubmit` returns a promise; `void` marks that nothing here waits for it.
    void onSubmit();
  }

  /** The quantities belong to the items, and stay for the next holder. */
  function supplierRemoveHandler(holder: PlaceHolder, place: PlaceNo) {
    // The place and the supplier's costs must go together, or costs would still be sent for a
    // supplier that is no longer in the statement.
    places.remove(holder);
    costs.dropSupplier(holder);
    // The first place offers no removal while the second is held. So when it goes, nobody is left,
    // the cost panel disappears, and a half-typed cost would otherwise wait there for the next
    // supplier.
    if (place === 1) costs.clearInputs();
  }

  return (
    <MakingPage
      title="Supplier Wise CS Foreign"
      onLeave={places.end}
      list={{ ...load, rows: hasPorts ? lines : [] }}
      sought={sought}
      firstRows={4}
      saysEmpty={isChosen}
      button={isChosen ? ['Submit', submit] : undefined}
      isSaving={save.busy}
      head={
        <>
          <PlacesHead
            holders={holders}
            control={form.control}
            onChoose={(place) => open(['FirstAndSecondPlaceSupplierForeign', { place, rfqId }])}
            factsOf={(holder, place) => ({
              below: <ShipmentFacts of={holder} as="text" isWhole />,
              // The terms open for the holder itself. Removal, by contrast, also needs the place,
              // since leaving the first place clears the cost inputs.
              onTerms: () => open(foreignTerms(holder)),
              onRemove:
                place === 1 && holders[1] ? undefined : () => supplierRemoveHandler(holder, place),
            })}
          />
          {hasPorts && <CostEntry costs={costs} holders={holders} />}
        </>
      }
      card={(line) => (
        <ForeignLine
          line={line}
          control={form.control}
          onFacts={() => facts.show(line)}
          onBid={(place) => open(['BiddingInfoForeign', { item: line.item, place, supplierData }])}
        />
      )}
    >
      <ItemFactsSheet
        {...facts.sheet}
        item={facts.line?.item}
        below={[
          quantityFact('RFQ Quantity', facts.line?.bids[0]?.rfqquantity, facts.line?.item.uoMname),
        ]}
      />
      {save.dialog}
    </MakingPage>
  );
}

/**
 * `onBid` passes the column, counted from 0, and the bidding screen receives it as `place`. The
 * picker's `place`, in contrast, is 1 or 2.
 */
type LineProps = {
  line: Line;
  control: Control<GridValues>;
  onFacts: () => void;
  onBid: (column: number) => void;
};

/**
 * One quantity serves both suppliers of the item, so the field stands above the grid and not in
 * its columns. Title and quantity box open the same facts. The `required` rule exists only while
 * this card is mounted, which is why submitting checks the lines once more.
 */
function ForeignLine({ line: { key, item, bids }, control, onFacts, onBid }: LineProps) {
  return (
    <GridCard
      item={item}
      title={codedName(item)}
      titleLines={1}
      onTitlePress={onFacts}
      onQuantityPress={onFacts}
    >
      <FigureInput
        control={control}
        name={`lines.${key}.quantity`}
        refuse={quantityGuard(item)}
        label="CS Quantity"
        isImportant
        rules={{ required: true }}
        rightIcon={() => <CustomTextNew text={`| ${orText(item.uoMname)}`} subTxt txtSize={13} />}
      />
      <PlaceGrid
        columns={bids}
        hasNarrowTitles
        rows={[
          {
            title: 'Index Chat',
            // Column 0 is the first place, in the order of the holders.
            cell: (_, place) => <PlaceName isFirst={place === 0} onPress={() => onBid(place)} />,
          },
          {
            title: 'Supplier Rate',
            // The cell draws one block per port. The bid is handed on with each port because the
            // currency and the figures in taka need it.
            cell: (bid) => <PortsCell bid={bid} lines={(port) => portLines(port, bid)} />,
          },
        ]}
      />
    </GridCard>
  );
}

/**
 * Shows a port's rate twice, as quoted in the bid's currency and as converted, for example "USD 21
 * - BDT" followed by the converted rate. The total below it is in BDT only.
 */
function portLines(port: PortRate, bid: PlaceBid) {
  // Both figures come from the grid's helper, so nothing is calculated here.
  const { rate, total } = portFigures(port, bid);
  const rates = `${orText(bid.currencyCode)} ${plain(port.rate)} - BDT ${rate}`;
  return (
    <>
      <CustomTextNew text={rates} txtStyle={[styles.text, styles.rates]} />
      <CustomTextNew text={`Total ${total} BDT`} txtStyle={styles.text} />
      <CustomTextNew text={port.portName} txtStyle={styles.text} />
      <CustomTextNew text={port.portRemarks} txtStyle={[styles.text, styles.remarks]} />
    </>
  );
}

const styles = StyleSheet.create({
  text: { color: COLORS.textNewBold, fontSize: 12, lineHeight: 17, textAlign: 'center' },
  rates: { fontWeight: '600' },
  remarks: { color: COLORS.graySubText, fontStyle: 'italic' },
});

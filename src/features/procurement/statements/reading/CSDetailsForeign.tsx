/*
 * Builds the foreign version of the statement hub: it loads the statement and its cost list, turns
 * the items into cards or summary rows, and hands them to `Hub`, which draws the page and adds the
 * RFQ, the deletion and the create menu. Whether the statement is supplier-wise decides which kind
 * of item is drawn. The loaded record travels on to the bidding page of a place, so that page can
 * find the supplier by position.
 */
import { View } from 'react-native';
import { about, useList } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { bidsOf } from '../lists';
import { getByCostComponentPartner } from '../operations';
import { CostCard } from '../parts/CostTable';
import { codedName, GridCard } from '../parts/GridCard';
import { ItemSummary, TakenLine } from '../parts/ItemSummary';
import { PlaceGrid, PlaceName, PortsCell } from '../parts/PlaceGrid';
import { ShipmentFacts } from '../parts/ShipmentFacts';
import { foreignTerms } from '../parts/terms';
import type { CsLanding, PlaceBid, PlacedItem, SplitItem } from '../records';
import { Holders, Notes, SummaryRow } from './blocks';
import { Hub } from './Hub';
import { useStatement } from './useStatement';

/** The hub of a foreign RFQ. */
export function CSDetailsForeign({ route: { params: row } }: ScreenProps<CsLanding>) {
  const open = useOpen();
  const { requestForQuotationId: rfqId, comparativeStatementType: type } = row;
  const statement = useStatement(rfqId, type);
  const { record: supplierData, notes, holders, placed, split } = statement;
  // A second question beside the statement's own, held back while `rfqId` is missing. Its `busy`
  // is joined to the statement's below, so the page counts as waiting until both are in.
  const costs = useList(() => getByCostComponentPartner(rfqId), {
    when: 'open',
    ...about(rfqId),
  });

  function placedCard(item: PlacedItem) {
    const quantity = `${plain(item.csQuantity)} ${orText(item.uoMname)}`;
    // `place` is the column's position, counted from 0, and not a place number.
    // `BiddingInfoForeign` uses the same position to index the item's bids and the holders in
    // `supplierData`, so both lists have to keep one order.
    const placeName = (_: PlaceBid, place: number) => (
      <PlaceName
        isFirst={place === 0}
        onPress={() => open(['BiddingInfoForeign', { item, place, rfqId, supplierData }])}
      />
    );
    // Two grids, because their columns differ: the first has the item itself as its one column,
    // for the quantity, and the second has a column for each bid.
    return (
      <GridCard
        item={item}
        title={codedName(item)}
        titleLines={1}
        onTitlePress={() => open(['SupplierFullDetailsForeign', { itemDetails: item }])}
      >
        <PlaceGrid columns={[item]} rows={[{ title: 'CS Quantity', across: quantity }]} />
        <PlaceGrid
          columns={bidsOf(item)}
          rows={[
            { title: 'Bidding Info', cell: placeName },
            { title: 'Port & Rate', cell: portsCell },
          ]}
        />
      </GridCard>
    );
  }

  // Only one of the two lists is drawn. Its length also decides `option` below: with no items
  // there is no intro and so no "Delete".
  const items = statement.isSupplierWise ? placed.map(placedCard) : split.map(splitCard);
  return (
    <Hub
      row={row}
      title="CS Details Foreign"
      site="bare"
      leadsTo={{
        // A function, since the RFQ is loaded by `Hub` and is known only when the link is pressed;
        // the other ways are fixed from the row.
        rfqDetails: (rfqDetails) => ['RFQDetailsForCSForeign', { rfqDetails }],
        suppliers: ['SuppliersStatementForeign', row],
        items: ['ItemStatementForeign', row],
        itemWiseCreate: ['ItemWiseCSCreateForeign', { rfqId }],
        supplierWiseCreate: ['SupplierWiseCSCreateForeign', { rfqId }],
      }}
      option={items.length > 0 ? type : undefined}
      load={{ ...statement.load, busy: statement.load.busy || costs.busy }}
      items={items}
      head={
        <>
          <Holders
            of={holders}
            terms={foreignTerms}
            below={(holder) => <ShipmentFacts of={holder} as="text" />}
          />
          {notes !== '' && <Notes text={notes} />}
          <CostCard title="Cost List" costs={costs} />
        </>
      }
    />
  );
}

/**
 * The currency belongs to the bid and the rate to the port, so each port line takes from both: a
 * rate of 12 in a USD bid reads "USD 12".
 */
const portsCell = (bid: PlaceBid) => (
  <PortsCell
    bid={bid}
    lines={(port) => (
      <>
        <PortFact label="Port" text={orText(port.portName)} />
        <PortFact label="Rate" text={`${orNA(bid.currencyCode)} ${orText(port.rate, '0')}`} />
        <PortFact label="Remarks" text={orText(port.portRemarks)} />
      </>
    )}
  />
);

const PortFact = ({ label, text }: { label: string; text: string }) => (
  <View>
    <CustomTextNew text={label} subTxt txtSize={11} lineHight={15} />
    <CustomTextNew text={text} txtSize={12} lineHight={17} txtWeight="500" />
  </View>
);

/**
 * Used for a statement that is not supplier-wise. It needs nothing from the screen's state, so it
 * can stand outside the component.
 */
const splitCard = (item: SplitItem) => (
  <SummaryRow>
    <ItemSummary
      item={item}
      words={{ quantity: 'RFQ QTY', noDescription: 'N/A', noBidders: '0' }}
      hasArrow
    >
      <TakenLine
        quantity={`${orText(item.totalTakenQuantity, '0')} ${orNA(item.uoMname)} Quantity`}
        suppliers={orNA(item.totalTakenSupplier)}
      />
    </ItemSummary>
  </SummaryRow>
);

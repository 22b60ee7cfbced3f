/*
 * Shows a local statement in two settings: inside the full hub, and alone in a shorter form for
 * order entry. Both screens load it with `useStatement` and pass it to `useLocalParts`, which
 * returns the head, the items and a sheet of item facts; the screen places these in `Hub` or in
 * `StatementList`. The sheet must be drawn by the screen, or a press on an item's title would show
 * nothing. A supplier-wise statement becomes cards with a column for each place, any other becomes
 * summary rows.
 */
import type { Id } from '@/network/answers';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { BarLink } from '@/ui/blocks';
import { cut } from '@/ui/format/cut';
import { orText, plain, sumOf } from '@/ui/format/fallbacks';
import { ItemFactsSheet, quantityFact, useLineSheet } from '../../common/ItemFacts';
import { bidsOf } from '../lists';
import { localBiddingInfo } from '../parts/biddingInfo';
import { GridCard } from '../parts/GridCard';
import { ItemSummary, NothingTaken, TakenLine } from '../parts/ItemSummary';
import { PlaceTotals } from '../parts/PlaceCard';
import { currencyRow, PlaceGrid, PlaceName, type GridRow } from '../parts/PlaceGrid';
import { localTerms } from '../parts/terms';
import type { CsLanding, CsType, PlaceBid, PlacedItem, SplitItem } from '../records';
import { Holders, Notes, SummaryRow } from './blocks';
import { Hub, StatementList } from './Hub';
import { useStatement, type Statement } from './useStatement';

/** The hub of a local RFQ. */
export function ComparativeStatementDetails({ route: { params: row } }: ScreenProps<CsLanding>) {
  const open = useOpen();
  const { requestForQuotationId: rfqId, comparativeStatementType: type } = row;
  const statement = useStatement(rfqId, type);
  const { head, items, sheet } = useLocalParts(statement, 'in full');
  // This only supplies the words for the intro; whether the intro appears is settled by `isMade`.
  const option = statement.isSupplierWise ? type : 'item-wise CS';
  // Either list is enough, since a supplier-wise statement is known by its holders and an
  // item-wise one by its split items. While both are empty, the hub shows neither the intro nor
  // "Delete".
  const isMade = statement.holders.length > 0 || statement.split.length > 0;

  const openApprovers = (transactionyId: Id) =>
    open([
      'PurchaseRequestApproval',
      { transactionyId, fromApplication: 'Request For Quotation', isApprovedBy: true },
    ]);

  return (
    <Hub
      row={row}
      title="CS Details"
      site="labelled"
      bar={(rfq) => ({
        components: (
          <BarLink text="Approver" onPress={() => openApprovers(rfq?.requestForQuotationId)} />
        ),
      })}
      leadsTo={{
        // The RFQ is handed over at the press, because `Hub` loads it; the create screens get just
        // its id and the statement screens the whole row.
        rfqDetails: (rfqDetails) => ['RFQDetailsForCS', { rfqDetails }],
        suppliers: ['SuppliersStatement', row],
        items: ['ItemStatement', row],
        itemWiseCreate: ['ItemWiseCSCreate', { rfqId }],
        supplierWiseCreate: ['SupplierWiseCSCreate', { rfqId }],
      }}
      option={isMade ? option : undefined}
      load={statement.load}
      head={head}
      items={items}
    >
      {sheet}
    </Hub>
  );
}

/**
 * No more than `useStatement` needs, so the opener need not hold a whole landing row.
 */
type OfOrder = { requestForQuotationId: Id; comparativeStatementType: CsType | undefined };

/** The statement alone, for who is entering an order from it. */
export function LocalCSDetailsForPOScreen({ route: { params } }: ScreenProps<OfOrder>) {
  const statement = useStatement(params.requestForQuotationId, params.comparativeStatementType);
  const { head, items, sheet } = useLocalParts(statement, 'in brief');
  return (
    <StatementList
      title="CS Details"
      bar={{ elevation: false }}
      load={statement.load}
      head={head}
      items={items}
    >
      {sheet}
    </StatementList>
  );
}

/** `in brief` leaves out the places' totals and the VAT. */
type Extent = 'in full' | 'in brief';

/**
 * A hook, for it keeps which item's sheet is open; it has to be called on each render, and before
 * any early return. `extent` changes what is drawn and not what is loaded.
 */
function useLocalParts(statement: Statement, extent: Extent) {
  const { isSupplierWise, notes, holders, placed, split } = statement;
  const open = useOpen();
  const { line, show, sheet } = useLineSheet<PlacedItem>();
  const isFull = extent === 'in full';

  function placedCard(item: PlacedItem) {
    const quantity = orText(item.csQuantity);
    // In full, the quantity is one value across all columns; in brief, it is repeated under each
    // place. The order of this array is the order of the grid's rows.
    const rows: GridRow[] = [
      { title: 'CS Quantity', ...(isFull ? { across: quantity } : { cell: () => quantity }) },
      {
        title: 'Bidding Info',
        // `at` ties the column to its holder, so `holders` and the item's bids must run in the
        // same order. For a bid with a rate of zero `to` is undefined, and the place's name is
        // then given no press. No typed rate is passed, so the page opened from here has no "CS
        // Rate" line.
        cell(bid, at) {
          const to = localBiddingInfo(item, bid, holders[at]);
          return <PlaceName isFirst={at === 0} onPress={to && (() => open(to))} />;
        },
      },
      ...currencyRow(holders),
      ...RATE_ROWS,
      ...(isFull ? VAT_ROWS : []),
    ];
    const title = `[${orText(item.itemCode)}] ${nameCutter(item.itemName)}`;
    return (
      <GridCard item={item} title={title} onTitlePress={() => show(item)}>
        <PlaceGrid columns={bidsOf(item)} rows={rows} />
      </GridCard>
    );
  }

  // In brief, `below` yields false, which React draws as nothing. The notes stand for any
  // supplier-wise statement, but for an item-wise one only when it has items.
  return {
    head: (
      <>
        <Holders
          of={holders}
          terms={localTerms}
          hasArrow={isFull}
          below={(holder) => isFull && <PlaceTotals holder={holder} />}
        />
        {(isSupplierWise || split.length > 0) && <Notes text={notes} />}
      </>
    ),
    items: isSupplierWise ? placed.map(placedCard) : split.map(splitCard),
    sheet: (
      <ItemFactsSheet
        {...sheet}
        item={line}
        below={[quantityFact('RFQ Quantity', bidsOf(line)[0]?.rfqquantity, line?.uoMname)]}
      />
    ),
  };
}

/**
 * Shortens the name alone; the item code before it in the card's title is kept whole.
 */
const nameCutter = (name: unknown) => cut(orText(name), 35);

/**
 * Shown in both extents. The amount here is before VAT; the sum with VAT is in the rows below.
 */
const RATE_ROWS: GridRow[] = [
  { title: 'Supplier Rate', cell: (bid) => orText(bid.supplierRate) },
  { title: 'Amount', cell: (bid) => orText(bid.totalAmount) },
];

/**
 * An amount of 100 with 15 of VAT gives 115. Without an amount the result is 0, even if a VAT
 * amount is there, so VAT never stands as a total by itself.
 */
const withVat = ({ totalAmount, totalVatAmount }: PlaceBid) =>
  plain(totalAmount) ? sumOf([totalAmount, totalVatAmount]) : 0;

/**
 * Kept apart from the rate rows so that the brief form can leave out all three together. `withVat`
 * returns a number, hence the `String`.
 */
const VAT_ROWS: GridRow[] = [
  { title: 'Vat %', cell: (bid) => orText(bid.vatPercentage) },
  { title: 'Vat Amount', cell: (bid) => orText(bid.totalVatAmount) },
  { title: 'Total Amount', cell: (bid) => String(withVat(bid)) },
];

function splitCard(item: SplitItem) {
  // Gives undefined, not an empty line, when there is no quantity. The callers below rely on it:
  // for "Taken", `??` then puts `NothingTaken` in its place, while "Approved" simply stays away. A
  // quantity without a supplier count is shown with 0 suppliers.
  const share = (label: string, quantity: unknown, suppliers: unknown) =>
    orText(quantity) ? (
      <TakenLine
        label={label}
        quantity={`${orText(quantity)} ${orText(item.uoMname)}`}
        suppliers={orText(suppliers, '0')}
      />
    ) : undefined;
  return (
    <SummaryRow>
      <ItemSummary
        item={item}
        words={{ quantity: 'RFQ Qty' }}
        ratesIn=""
        amount={`Total Amount ${orText(item.totalAmount)}`}
        hasArrow
      >
        {share('Taken', item.totalTakenQuantity, item.totalTakenSupplier) ?? <NothingTaken />}
        {share('Approved', item.totalApprovedQuantity, item.totalApprovedSupplier)}
      </ItemSummary>
    </SummaryRow>
  );
}

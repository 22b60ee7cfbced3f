/*
 * Lists the goods receipts of the working unit, page by page, with search and filter. The filter
 * lives in a draft that this screen owns and shares by key with GRNLandingFilter: a change made
 * there comes back as filterData, alters the query and so the list. A card opens its receipt by
 * id.
 */
import { useRows } from '@/patterns/drafts/formDrafts';
import { RecordList } from '@/patterns/lists/RecordList';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { useOpen } from '@/patterns/screens';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { useBuyer } from '../../common/buyer';
import { useFilterControls } from '../../common/FilterControls';
import { NoneYet } from '../../common/NoneYet';
import { useSearchedPages } from '../../common/useLanding';
import { getReceiptLanding } from '../operations';
import type { GoodsReceiptLandingRow } from '../records';
import { filterDrafts, filterFacts, filterQuery, isFiltered, type ReceiptFilter } from './filter';

/**
 * Kept outside the component so that useRows gets the same function at each render.
 */
const filterOf = ({ filterData }: { filterData: ReceiptFilter }) => filterData;

/** The goods receipts of the working unit. */
export function GrnIndex() {
  const { businessUnitId } = useBuyer();
  const open = useOpen();
  const draft = filterDrafts.useOwnDraft();
  const filter = useRows(draft, filterOf);
  const narrowed = { businessUnitId, ...filterQuery(filter) };
  const landing = useSearchedPages<GoodsReceiptLandingRow>(
    (pageNo, search) => getReceiptLanding({ ...narrowed, search, pageNo, pageSize: PAGE_SIZE }),
    [narrowed],
  );

  function change() {
    const { plant, warehouse } = filter;
    // The form is set before the screen opens, so values typed there earlier but never applied do
    // not show up as the filter.
    draft.form.reset(plant || warehouse ? filter : {});
    open(['GRNLandingFilter', { draft: draft.key }]);
  }
  // The chips appear in the list only when both plant and warehouse are set, though isFiltered
  // decides on its own whether an empty list counts as narrowed.
  const controls = useFilterControls({
    isFiltered: isFiltered(filter),
    facts: filterFacts(filter),
    share: 1 / 2.2,
    // Only the applied filter is emptied here; the form follows in change, at the next opening.
    onReset: () => draft.change(() => ({ filterData: {} })),
    onChange: change,
  });

  return (
    <RecordList
      title="GRN"
      wait={['over', 'below']}
      {...landing}
      bar={{ components: controls.button }}
      tabs={filter.plant && filter.warehouse && controls.chips}
      card={(receipt) => <ReceiptCard receipt={receipt} />}
      empty={{
        from: 'start',
        isNarrowed: isFiltered(filter),
        shows: (
          <NoneYet
            icon="shopping-bag"
            text="Your currently have no GRN's. Click the Create button to create one now."
            caption="Create GRN"
            onPress={() => open(['CreateGrn'])}
          />
        ),
      }}
      add={['CreateGrn']}
    >
      {controls.sheet}
    </RecordList>
  );
}

function ReceiptCard({ receipt }: { receipt: GoodsReceiptLandingRow }) {
  const open = useOpen();
  return (
    <DocumentCard
      head={<CardLine as="small" text={`Created on ${dateOr(receipt.inventoryTransactionDate)}`} />}
      status={{ text: `Total Item ${orText(receipt.totalItem)}`, colours: {} }}
      onPress={() => open(['GrnDetails', { grnId: receipt.inventoryTransactionId }])}
    >
      <CardLine as="title" text={receipt.plantName} />
      <CardLine text={receipt.inventoryTransactionCode} />
      <CardLine as="small" text={`Ref: ${orText(receipt.referenceCode)}`} />
    </DocumentCard>
  );
}

/*
 * Shows purchase orders page by page, searchable, in one of two lists that share a record list and
 * an order card. The supplier's list asks by the user's ERP id and takes no filter. The unit's
 * list reads the filter kept in a draft and turns it into the query its pages depend on. The
 * filter screen gets the same draft by its key, so what is viewed there takes effect here without
 * a return value. Adding an order first passes a check of the chosen unit.
 */
import { useRows } from '@/patterns/drafts/formDrafts';
import { RecordList } from '@/patterns/lists/RecordList';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { useFilterControls } from '../../common/FilterControls';
import { NoneYet } from '../../common/NoneYet';
import { useSearchedPages } from '../../common/useLanding';
import { getPurchaseOrderLandingBySupplier, getPurchaseOrderLandingData } from '../operations';
import type { PurchaseOrderLandingRow } from '../records';
import {
  filterDrafts,
  filterFacts,
  filterQuery,
  NO_FILTER,
  type PurchaseOrderFilter,
} from './filter';
import { OrderCard } from './OrderCard';
import { unitToChoose } from './rules';

/** The orders of a business unit; or, in the supplier's portal, the supplier's own. */
export const PurchaseOrderIndex = ({ route }: ScreenProps<{ isSupplier: true } | undefined>) =>
  route.params.isSupplier ? <SuppliersOrders /> : <UnitsOrders />;

/**
 * An empty search is sent as PO-, so a list nobody has searched still goes out with that text.
 * Typing X sends X as it is, without the prefix.
 */
const pageQuery = (pageNo: number, text: string) => ({
  search: text || 'PO-',
  pageNo,
  pageSize: PAGE_SIZE,
});

const LIST = { title: 'Purchase Order', wait: ['over', 'below'] } as const;

function SuppliersOrders() {
  const { erpUserId } = useBuyer();
  const landing = useSearchedPages(
    (pageNo, text) =>
      getPurchaseOrderLandingBySupplier({
        userId: erpUserId,
        fromDate: '',
        toDate: '',
        ...pageQuery(pageNo, text),
      }),
    [erpUserId],
  );
  return (
    <RecordList
      {...LIST}
      {...landing}
      card={(order) => <OrderCard order={order} isBuyer={false} />}
      empty={{
        from: 'start',
        shows: <NoneYet icon="shopping-bag" text="You have no purchase order history." />,
      }}
    />
  );
}

const whole = (filter: PurchaseOrderFilter) => filter;

function UnitsOrders() {
  const buyer = useBuyer();
  const isSupplier = Boolean(useUser().intSupplierId);
  const open = useOpen();
  const draft = filterDrafts.useOwnDraft();
  const filter = useRows(draft, whole);
  const query = filterQuery(filter, buyer.businessUnitId);
  const landing = useSearchedPages<PurchaseOrderLandingRow>(
    (pageNo, text) => getPurchaseOrderLandingData({ ...query, ...pageQuery(pageNo, text) }),
    [query],
  );

  function order() {
    // The unit is taken from the filter. With no unit chosen there the refusal is undefined and
    // the form opens; with 52 chosen while one works in 4, a warning shows and nothing opens.
    const unit = filter.data?.sbu;
    const refusal = unitToChoose('order', unit?.value, unit?.label, buyer);
    if (refusal) showToast(refusal, 'warning');
    else open(['PurchaseOrderCreate']);
  }

  const isFiltered = filter.data !== undefined;
  function change() {
    // The form is set to the filter that holds before its screen opens, so choices left there
    // without viewing are gone the next time. Without a filter it starts from an empty object.
    draft.form.reset(filter.data ?? {});
    open(['POFilterLanding', { draft: draft.key }]);
  }
  const controls = useFilterControls({
    isFiltered,
    facts: filterFacts(filter),
    onReset: () => draft.change(() => NO_FILTER),
    onChange: change,
  });

  return (
    <RecordList
      {...LIST}
      {...landing}
      bar={{ components: controls.button }}
      tabs={isFiltered && controls.chips}
      card={(order) => (
        <OrderCard order={order} isBuyer={!isSupplier} businessUnitId={query.businessUnitId} />
      )}
      empty={{
        from: 'start',
        isNarrowed: isFiltered,
        shows: (
          <NoneYet
            icon="shopping-bag"
            text="Your currently have no purchase orders. Click the Create button to create one now."
            caption="Create Statement"
            onPress={order}
          />
        ),
      }}
      add={order}
    >
      {controls.sheet}
    </RecordList>
  );
}

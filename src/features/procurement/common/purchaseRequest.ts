import { asRecord, type Id } from '@/network/answers';
import { operation } from '@/network/operation';
import { useLoad } from '@/patterns/loading/useLoad';
import type { When } from '@/patterns/loading/useAsking';
import { useBuyer } from './buyer';
import type { ItemRow } from './ItemFacts';
import type { StoredSite } from './siteFields';

export type PurchaseRequestRow = ItemRow & {
  requestQuantity?: number;
  approvedQuantity?: number;
  rfqquantity?: number;
  purchaseOrderQuantity?: number;
  purchaseOrderId?: number;
  restQuantity?: number;
  /** The line's purpose. */
  remarks?: string;
};

export type PurchaseRequest = StoredSite & {
  purchaseRequestId?: number;
  purchaseRequestCode?: string;
  purchaseRequestTypeId?: number;
  purchaseRequestTypeName?: string;
  businessUnitName?: string;
  requestDate?: string;
  /** Not every server answers it. */
  requiredDate?: string;
  purpose?: string;
  requestBy?: string;
  isApproved?: boolean;
  isClosed?: boolean;
  remarks?: string;
  rowList?: PurchaseRequestRow[];
};

export const getPRDetailsData = operation<[businessUnitId: Id, requestId: Id], PurchaseRequest>({
  get: '/PurchaseRequest/PurchaseRequestDetailsById',
  query: (businessUnitId, purchaseRequestId) => ({ businessUnitId, purchaseRequestId }),
  failed: 'nothing',
});

/** An answer without an id is none. */
export async function getPurchaseRequest(businessUnitId: Id, id: Id) {
  const request = asRecord<PurchaseRequest>(await getPRDetailsData(businessUnitId, id));
  return Number(request?.purchaseRequestId) > 0 ? request : undefined;
}

/** A request of the working unit. Without an id nothing is asked. */
export function usePurchaseRequest(id: Id, { when }: Pick<When, 'when'> = {}) {
  const { businessUnitId } = useBuyer();
  const { data, ...load } = useLoad(() => getPurchaseRequest(businessUnitId, id), {
    when,
    again: [businessUnitId, id],
    enabled: Boolean(id),
    bad: 'keep',
  });
  return { request: data, ...load };
}

type PurchaseRequestStatus = 'Approved' | 'Pending' | 'Declined';

type Flags = Pick<PurchaseRequest, 'isApproved' | 'isClosed'>;

export function getStatus({ isApproved, isClosed }: Flags): PurchaseRequestStatus {
  if (isClosed) return 'Declined';
  return isApproved ? 'Approved' : 'Pending';
}

const BACKGROUNDS = { Approved: '#039855', Pending: '#EAAA08', Declined: '#767873' };

/** To be spread into a `StatusChip`. */
export function statusChipOf(request: Flags) {
  const text = getStatus(request);
  return { text, colours: { background: BACKGROUNDS[text] } };
}

/** A server that answers no date of its own for it leaves only the day of the request. */
export const requiredDateOf = ({ requiredDate, requestDate }: PurchaseRequest) =>
  requiredDate || requestDate;

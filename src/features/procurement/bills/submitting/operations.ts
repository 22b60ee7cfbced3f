/*
 * Describes the requests for orders, for suppliers and for the two ways to bill. Both lists are
 * asked for in pages of `PAGE_SIZE` with a search text.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { BillAttachmentSupplier, SupplierBillAttachmentPO } from './records';
import type { Biller } from './useBiller';

export const getSupplierBillAttachment = operation<
  [of: Biller['query'], search: string, pageNo: number],
  SupplierBillAttachmentPO[]
>({
  get: apiEndpoints.GetSupplierBillAttachment,
  // The biller's three ids are spread into the query, so whose orders come back is settled in
  // `useBiller`.
  query: (of, search, pageNo) => ({ ...of, search, pageNo, pageSize: PAGE_SIZE }),
  take: 'data',
});

export const getSupplierListForBillAttachment = operation<
  [businessUnitId: Id, search: string, pageNo: number],
  BillAttachmentSupplier[]
>({
  get: apiEndpoints.GetSupplierListForBillAttachment,
  query: (businessUnitId, search, pageNo) => ({
    businessUnitId,
    pageNo,
    pageSize: PAGE_SIZE,
    search,
  }),
});

/**
 * Takes one row for each receipt, with its files as a list inside the row.
 */
export const billSeveralReceipts = operation<[rows: object[]]>({
  post: apiEndpoints.SupplierBillAttachmentMultipleGRN,
  body: (rows) => rows,
});

/**
 * The body is a list here too: one receipt with two files goes out as two rows.
 */
export const billOneReceipt = operation<[rows: object[]]>({
  post: apiEndpoints.SaveSupplierBillAttachment,
  body: (rows) => rows,
});

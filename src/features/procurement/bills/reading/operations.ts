/*
 * Describes the requests of the bill screens: each operation names its endpoint and turns the
 * arguments of a call, in the order of its tuple, into the names the server reads.
 */
import { erpUlvoURL } from '@/config';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { AdjustmentJournalReport, PartnerBookRow, SupplierAdvance } from './records';

export const supplierAdvanceAPI = operation<[billId: Id, businessUnitId: Id], SupplierAdvance>({
  get: apiEndpoints.GetSupplierAdvancesByBill,
  // The account is fixed here; callers give only the bill and the unit.
  query: (billId, businessUnitId) => ({ billId, businessUnitId, AccountId: 1 }),
});

export const adjustmentJournalDetails = operation<
  [adjustmentJournalId: Id, businessUnitId: Id],
  AdjustmentJournalReport
>({
  get: apiEndpoints.GetAdjustmentJournalByIdForReport,
  // The report comes as a list, of which `take` hands on the first entry.
  query: (adjustmentJournalId, BusinessUnitId) => ({
    adjustmentJournalId,
    accountingJournalTypeId: 7,
    BusinessUnitId,
  }),
  take: 'first',
});

export const getPartnerBook = operation<
  [businessUnitId: Id, partnerId: Id, fromDate: string, toDate: string],
  PartnerBookRow[]
>({
  get: apiEndpoints.GetPartnerBook,
  at: erpUlvoURL,
  // Unit and partner are both an `Id`, so the compiler would not notice if a caller swapped them.
  query: (BusinessUnitId, PartnerId, FromDate, ToDate) => ({
    BusinessUnitId,
    PartnerId,
    PartnerType: 1,
    FromDate,
    ToDate,
    GeneralId: 0,
  }),
});

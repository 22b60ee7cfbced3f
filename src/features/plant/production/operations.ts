import { erpQuillmoranURL } from '@/config';
import { asRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { OeeProductionListRow, OeeProductionRecord } from './records';

export const getOeeProductWastLanding = operation<
  [businessUnitId: Id, page: number],
  OeeProductionListRow[]
>({
  get: apiEndpoints.GetOeeProductWastLanding,
  at: erpQuillmoranURL,
  query: (businessUnitId, pageNumber) => ({
    businessUnitId,
    pageNumber,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
  }),
  take: 'data',
});

export const getOeeProductWastById = operation<[businessUnitId: Id, id: Id], OeeProductionRecord>({
  get: apiEndpoints.GetOeeProductWastById,
  at: erpQuillmoranURL,
  query: (businessUnitId, OeeProdWasteHeaderId) => ({ businessUnitId, OeeProdWasteHeaderId }),
});

/**
 * When a shift of this category ends, a time of day; nothing if that is not known. The ERP tells it only of stored
 * entries: of a shift that is over, the last few hold one.
 */
export async function getShiftEnd(businessUnitId: Id, categoryId: Id) {
  const listed = rowsOf(await getOeeProductWastLanding(businessUnitId, 1)) ?? [];
  const entries = await Promise.all(
    listed
      .slice(0, 5)
      .map((row) => getOeeProductWastById(businessUnitId, row.intOeeProdWasteHeaderId)),
  );
  return entries
    .map((entry) => asRecord<OeeProductionRecord>(entry)?.header)
    .find((header) => Number(header?.intShiftCategoryId) === Number(categoryId))?.dteShiftEndTime;
}

export const oeeProductionWasteEntry = operation<[body: object]>({
  post: apiEndpoints.OeeProductionWasteEntry,
  at: erpQuillmoranURL,
  body: (body) => body,
});

export const deleteOeeProductionId = operation<[id: Id]>({
  post: apiEndpoints.DeleteOeeProductionId,
  at: erpQuillmoranURL,
  query: (oeeProdWasteHeaderId) => ({ oeeProdWasteHeaderId }),
});

/** Where a shift worked. */
export type Place = { businessUnitId: Id; plantId: Id; shopfloorId: Id; machineId: Id };

export const getNptCapacityconfig = operation<[Place, itemId: Id, bomId: Id]>({
  get: apiEndpoints.GetNptCapacityconfigByItemAndBomId,
  at: erpQuillmoranURL,
  query: (place, itemId, bomId) => ({ ...place, itemId, bomId }),
});

/** What the machine has lost on that day in such a shift. */
export const getNPTLossTime = operation<[Place, shiftCategoryId: Id, day: string]>({
  get: apiEndpoints.GetNPTLossTime,
  at: erpQuillmoranURL,
  query: ({ machineId, ...place }, shiftCategoryId, nptShiftDate) => ({
    ...place,
    wrokCenterId: machineId,
    shiftCategoryId,
    nptShiftDate,
  }),
});

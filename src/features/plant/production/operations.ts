import { erpQuillmoranURL } from '@/config';
import { asRecord, trimmed, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { rowsOf } from '@/patterns/loading/useLoad';
import { ProductionShiftNames } from '../lookUps';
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
 * When a shift of this category ends, a time of day; nothing while no entry tells. The ERP says it only of those
 * that are stored. The teams work different shifts, so the last entry of each is read.
 */
export async function getShiftEnd(businessUnitId: Id, categoryId: Id) {
  const listed = rowsOf(await getOeeProductWastLanding(businessUnitId, 1)) ?? [];
  const lastOfEach = ProductionShiftNames.flatMap(
    ({ label }) => listed.find(({ strShiftName }) => trimmed(strShiftName) === label) ?? [],
  );
  const entries = await Promise.all(
    lastOfEach.map((row) => getOeeProductWastById(businessUnitId, row.intOeeProdWasteHeaderId)),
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

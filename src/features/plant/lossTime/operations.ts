/*
 * Declares the server calls for NPT entries: the paged list, the single entry, the saving and the
 * deleting. The list and the details are read from one host, while whatever the form reads or
 * writes goes to the other.
 */
import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { NptEntry, NptLandingRow } from './records';

export const getNPTLanding = operation<[businessUnitId: Id, page: number], NptLandingRow[]>({
  get: apiEndpoints.GetNPTLanding,
  at: erpUlvoURL,
  // The page size and the order are fixed here, so that page numbers mean the same from one call
  // to the next.
  query: (businessUnitId, pageNo) => ({
    businessUnitId,
    pageNo,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
  }),
  take: 'data',
});

/**
 * One definition for both hosts, so the endpoint and the query cannot drift apart between the
 * details and the form.
 */
const byId = (at: string) =>
  operation<[businessUnitId: Id, nptId: Id], NptEntry>({
    get: apiEndpoints.GetNPTById,
    at,
    query: (businessUnitId, nptId) => ({ businessUnitId, nptId }),
  });

/** For reading; the form reads where it writes. */
export const getNPTById = byId(erpUlvoURL);
export const getNPTToEdit = byId(erpQuillmoranURL);

export const createNPTEntry = operation<[body: object]>({
  post: apiEndpoints.CreateNPTEntry,
  at: erpQuillmoranURL,
  body: (body) => body,
});

/**
 * A post without a body: the id travels in the query.
 */
export const deleteNPTById = operation<[nptId: Id]>({
  post: apiEndpoints.DeleteNPTById,
  at: erpQuillmoranURL,
  query: (nptId) => ({ nptId }),
});

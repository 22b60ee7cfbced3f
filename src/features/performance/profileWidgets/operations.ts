/*
 * Asks for the first page of core values and of competencies, as the profile widgets need them.
 * Both send the account of the user passed in, and both take the rows out of the data field of the
 * answer.
 */
import type { Answered } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

/** One row more than a widget ever shows tells it that there are more. */
export const ROWS_ASKED_FOR = 6;

/**
 * Sent in place of the user's own business unit.
 */
const ALL_UNITS = 0;

type CoreValueLandingRow = Answered<{ intCoreValueId: number; strCoreValueName: string }>;

export const getCoreValuesLanding = operation<[UserInfo], CoreValueLandingRow[]>({
  get: apiEndpoints.GetCoreValuesLandingPagination,
  // The widget test compares the whole query string, so the order of these keys counts: viewOrder
  // stands last here, but before pageNo for competencies.
  query: (user) => ({
    accountId: user.intAccountId,
    businessUnitId: ALL_UNITS,
    pageNo: 1,
    pageSize: ROWS_ASKED_FOR,
    viewOrder: 'ASC',
  }),
  take: 'data',
});

type CompetencyLandingRow = Answered<{ competencyId: number; competencyName: string }>;

export const getCompetencyLanding = operation<[UserInfo], CompetencyLandingRow[]>({
  get: apiEndpoints.GetCompetencyLandingPagination,
  query: (user) => ({
    accountId: user.intAccountId,
    businessUnitId: ALL_UNITS,
    viewOrder: 'ASC',
    pageNo: 1,
    pageSize: ROWS_ASKED_FOR,
  }),
  take: 'data',
});

/*
 * Reads expense claims from the server: the paged list, and a single claim with its rows. The list
 * takes its filters straight from the caller. A single claim passes through `readRegister`, which
 * checks it before `useRegister` hands it to a screen.
 */
import { erpQuillmoranURL } from '@/config';
import { asList, asRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { about, useLoad, type LoadOptions } from '@/patterns/loading/useLoad';
import type { Unit } from '@/session/workingUnit';
import type { UserInfo } from '@/store/models/user';
import { BANGLADESH, TAKA, type ExpenseLandingRow, type ExpenseRegister } from './claim';

type Landing = {
  user: UserInfo;
  unit: Unit | undefined;
  isBillSubmitted: boolean;
  isApproved: boolean;
  /** Brings the team's claims as well, mixed with the user's own. */
  isSupervisor: boolean;
  page: number;
};

export const getExpenseLanding = operation<[Landing], ExpenseLandingRow[]>({
  get: apiEndpoints.GetExpenseLandingPaginationApps,
  at: erpQuillmoranURL,
  query: ({ user, unit, isBillSubmitted, isApproved, isSupervisor, page }) => ({
    AccountId: user.intAccountId,
    BusinessUnitId: unit?.value,
    ExpenseForId: user.intEmployeeId,
    SbuId: unit?.sbuId,
    CountryId: BANGLADESH,
    CurrencyId: TAKA,
    IsActive: true,
    isBillSubmitted,
    isApproved,
    PageNo: page,
    PageSize: PAGE_SIZE,
    viewOrder: 'desc',
    IsSuppervisor: isSupervisor,
  }),
  take: 'data',
});

/**
 * Typed as unknown on purpose of the check: `readRegister` has to establish the shape before
 * anyone uses it.
 */
const getExpenseById = operation<[expenseId: Id], unknown>({
  get: apiEndpoints.GetExpenseById,
  at: erpQuillmoranURL,
  query: (ExpenseId) => ({ ExpenseId }),
  take: 'first',
});

/** Since a claim may be written back, only an answer with that very claim counts as one. */
export async function readRegister(expenseId: Id): Promise<ExpenseRegister | undefined> {
  const register = asRecord(await getExpenseById(expenseId));
  const objHeader = asRecord<ExpenseRegister['objHeader']>(register?.objHeader);
  // The ids are compared as numbers, so '7' and 7 match. A header without an id gives NaN, which
  // equals nothing, and the answer is dropped.
  if (!objHeader || Number(objHeader.expenseId) !== Number(expenseId)) return undefined;
  return { objHeader, objRow: asList(register?.objRow) };
}

/**
 * `register` stays undefined when the answer was not the claim that was asked for, so callers have
 * to test for it before they write.
 */
export function useRegister(expenseId: Id, when?: LoadOptions['when']) {
  const read = () => readRegister(expenseId);
  const { data, ...load } = useLoad(read, { when, ...about(expenseId), bad: 'keep' });
  return { ...load, register: data };
}

/*
 * Declares the requests of the claim form: saving, deleting, and the three pick lists of a row.
 * Each one turns its typed arguments into the query or body of its endpoint. The endpoints name
 * the unit differently, as `BusinessUnitId`, `UnitId` or `businessUnitId`, so these keys cannot be
 * shared.
 */
import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Unit } from '@/session/workingUnit';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';

/** Who claims, and in which unit. */
export type Claiming = { user: UserInfo; unit: Unit | undefined };

export const createExpenseRegister = operation<[body: object]>({
  post: apiEndpoints.CreateExpenceRegisterApps,
  at: erpQuillmoranURL,
  body: (body) => body,
});

export const deleteExpenseById = operation<[expenseId: Id]>({
  post: apiEndpoints.DeleteExpenseById,
  at: erpQuillmoranURL,
  // The id travels in the query, although this is a post.
  query: (ExpenseId) => ({ ExpenseId }),
});

export const getCostCenters = operation<[Claiming], DropDownOption[]>({
  get: apiEndpoints.GetCostCenterDDL,
  at: erpUlvoURL,
  query: ({ user, unit }) => ({
    AccountId: user.intAccountId,
    BusinessUnitId: unit?.value,
    SBUId: unit?.sbuId,
  }),
});

export const getCostElements = operation<[Claiming, center: Id, search?: string], DropDownOption[]>(
  {
    get: apiEndpoints.GetCostElementByCostCenter,
    at: erpUlvoURL,
    // Without a search text `Search` is undefined and does not appear in the request, which then
    // asks for the centre's whole list.
    query: ({ user, unit }, CostCenterId, Search) => ({
      AccountId: user.intAccountId,
      UnitId: unit?.value,
      CostCenterId,
      Search,
    }),
  },
);

export const getProfitCenters = operation<[Claiming, center: Id], DropDownOption[]>({
  get: apiEndpoints.GetProfitcenterDDLByCostCenterId,
  at: erpUlvoURL,
  // The centre may be 0, which `useCostObjects` passes for the unit whose profit centres hang on
  // none.
  query: ({ user, unit }, costCenterId) => ({
    costCenterId,
    businessUnitId: unit?.value,
    employeeId: user.intEmployeeId,
  }),
});

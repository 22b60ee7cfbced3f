/*
 * Asks the server for business units on behalf of the signed-in user and turns the answer into
 * drop-down options, with the unit's id as the value and its name as the label.
 */
import { asList } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';

type UnitRow = { BusinessUnitId: number; BusinessUnitName: string };

/** The business units whose people the user may list. */
export const getEmpDdlData = operation<[user: UserInfo], DropDownOption[]>({
  get: apiEndpoints.QuillmoranAllDDLMasterData,
  // A user without an employee id is sent as `intId` 0.
  query: (user) => ({
    TableName: 'BusinessUnit',
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    intId: user.intEmployeeId ?? 0,
  }),
  take: (rows) =>
    asList<UnitRow>(rows).map((row) => ({
      value: row.BusinessUnitId,
      label: row.BusinessUnitName,
    })),
  failed: 'nothing',
});

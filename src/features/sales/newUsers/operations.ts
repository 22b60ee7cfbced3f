import { erpQuillmoranURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { firstId } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';

/** Somebody who builds a house of their own, has registered, and waits to be let in. */
export type IhbUser = Answered<{
  intUserId: number;
  strUserName: string;
  strContact: string;
  strEmailAddress: string;
  intAccountId: number;
  intDefaultBusinessUnit: number;
}>;

/** They belong to this unit, whichever the approver works in. */
const IHB_UNIT = 4;

export const getIhbUsers = operation<[accountId: Id, page: number], IhbUser[]>({
  get: apiEndpoints.GetIHBUserForApproval,
  query: (acountId, pageNumber) => ({
    acountId,
    pageNumber,
    businessUnitId: IHB_UNIT,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
  }),
});

export const approveIhbUser = operation<[approver: UserInfo, IhbUser]>({
  post: apiEndpoints.UpdateIHBUserApproval,
  at: erpQuillmoranURL,
  body: ({ intEmployeeId }, { intUserId, intAccountId, intDefaultBusinessUnit }) => [
    {
      intUserId,
      intAccountId: firstId(intAccountId, 1),
      intBusinessUnitId: firstId(intDefaultBusinessUnit, IHB_UNIT),
      isApproveIhb: true,
      updatedBy: intEmployeeId,
    },
  ],
});

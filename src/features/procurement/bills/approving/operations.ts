/*
 * The three requests behind bill approval: the list, the choice of bill types and the approval
 * itself. Callers pass the buyer, from whom the unit and the acting user are taken.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { BillRegister, SupplierInvoice } from '../../common/bills';
import type { Buyer } from '../../common/buyer';

export const getBillRegisterLanding = operation<
  [buyer: Buyer, billTypeId: Id, approvalType: Id],
  BillRegister[]
>({
  get: apiEndpoints.GetBillRegisterLanding,
  // Argument order matters: type and state are both plain ids, so swapping them would still
  // compile.
  query: ({ businessUnitId, erpUserId }, billTypeId, approvalType) => ({
    businessUnitId,
    billTypeId,
    approvalType,
    search: '',
    erpUserId,
  }),
});

export const getBillTypeDDL = operation<[], DropDownOption[]>({ get: apiEndpoints.GetBillTypeDDL });

export const onApprovedBill = operation<
  [buyer: Buyer, bill: SupplierInvoice['header'], approvedAmount: number]
>({
  post: apiEndpoints.BillApproved,
  // The server takes a list of bills; one is sent at a time, with the user beside the list as
  // `actionBy`.
  body: ({ businessUnitId, erpUserId }, bill, approvedAmount) => ({
    actionBy: erpUserId,
    bill: [
      {
        billId: bill?.billRegisterId,
        unitId: businessUnitId,
        billTypeId: bill?.billTypeId,
        approvedAmount,
        remarks: '',
      },
    ],
  }),
});

/*
 * Builds the request bodies that file, change or withdraw a loan. The shared edition extends the
 * short body with interest, guarantors and approval figures; a save otherwise sends the short body
 * alone. Saves read the form, in which numbers are texts, and the withdrawal copies the stored
 * row.
 */
import type { Bodies, Filing, Sending } from '@/patterns/applications/kind';
import { typedNumber } from '@/patterns/applications/rules';
import { clock } from '@/platform/clock';
import type { DropDownOption } from '@/ui/fields/options';
import type { Instalments } from './instalments';
import { isStored, type LoanApplicationRow } from './operations';

export type LoanValues = Instalments & {
  loanType: DropDownOption | null;
  effectiveDate: Date | string;
  description: string;
  /** Employee ids, in the order in which they were picked. */
  guarantors: number[];
};

type Saved = Sending<LoanApplicationRow, LoanValues>;

/**
 * Amounts and count are parsed from their texts here, and the shared body divides the results. The
 * row's id decides between update and create, and 0 stands in for a missing id. The loan is
 * recorded as created by the employee in `who`, but as updated by the signed-in `user`.
 */
function shortSave({ row, who, user, values, fileId }: Saved) {
  // Taken once, so that `applicationDate` and `insertDateTime` are the same moment.
  const now = clock.moment();
  return {
    partType: isStored(row) ? 'LoanUpdate' : 'LoanCreate',
    intAccountId: user.intAccountId,
    loanApplicationId: row.loanApplicationId ?? 0,
    employeeId: who.employeeId,
    loanTypeId: values.loanType?.value,
    loanAmount: typedNumber(values.loanAmount),
    numberOfInstallment: typedNumber(values.installment),
    createdBy: who.employeeId,
    description: values.description,
    fileUrl: fileId,
    applicationDate: now,
    approveBy: '',
    approveLoanAmount: 0,
    approveNumberOfInstallment: 0,
    effectiveDate: values.effectiveDate,
    rejectBy: '',
    referenceNo: '',
    isActive: true,
    insertByUserId: who.employeeId,
    insertDateTime: now,
    updateByUserId: user.intEmployeeId,
    isApprove: false,
    isReject: false,
    remainingBalance: 0,
    numberOfInstallmentAmount: typedNumber(values.amountPerInst),
  };
}

export const saveBodies: Bodies<Saved> = {
  other: shortSave,
  // Guarantors 7 and 12 become the text "7","12" with the quotes included, in the order of
  // picking. The approved amount per instalment leaves the interest out: 12000 over 12 gives 1000,
  // whatever the form shows. The count cannot be 0 here, because the form refuses that before a
  // save.
  shared(saved) {
    const { values, who, user } = saved;
    const short = shortSave(saved);
    // Interest, amount and count go as the texts that were typed.
    return {
      ...short,
      intInterest: values.interest || 0,
      intGurrantorId: values.guarantors.map((id) => `"${id}"`).join(','),
      dteLoanClosingDate: values.effectiveDate,
      intApproveLoanAmount: values.loanAmount,
      intApproveNumberOfInstallment: values.installment,
      intApproveNumberOfInstallmentAmount: short.loanAmount / short.numberOfInstallment,
      businessUnitId: user.intBusinessUnitId,
      workPlaceGrop: who.groupId,
      rowList: [],
    };
  },
};

/**
 * Apart from the account, which comes from `user`, the ids, amounts and dates are those of the
 * row, so the server gets the loan as it was loaded. `partType` and `isActive: false` mark it as
 * withdrawn.
 */
export const withdrawalBody = ({ row, user }: Filing<LoanApplicationRow>) => ({
  partType: 'LoanDelete',
  intAccountId: user.intAccountId,
  loanApplicationId: row.loanApplicationId,
  employeeId: row.employeeId,
  loanTypeId: row.loanTypeId,
  loanAmount: row.loanAmount,
  numberOfInstallment: row.numberOfInstallment,
  createdBy: row.intCreatedBy,
  numberOfInstallmentAmount: row.numberOfInstallmentAmount,
  description: row.Description1,
  fileUrl: row.fileUrl,
  applicationDate: row.applicationDate,
  approveBy: row.approveBy,
  approveLoanAmount: row.approveLoanAmount,
  approveNumberOfInstallment: row.approveNumberOfInstallment,
  effectiveDate: row.effectiveDate,
  rejectBy: row.rejectBy,
  referenceNo: row.referenceNo,
  isActive: false,
  insertByUserId: row.insertByUserId,
  insertDateTime: row.insertDateTime,
  updateByUserId: row.updateByUserId,
  isApprove: false,
  isReject: false,
  remainingBalance: row.remainingBalance,
});

/*
 * Holds the costs added to a statement being drafted and turns them into the records the server
 * takes. The form's values go through withCost, which answers a new list or, if they are refused,
 * a text to show, so a caller must tell the two apart by type. The list it builds is what
 * costTransactions later maps.
 */
import { isFigure, mistyped } from '@/ui/fields/figures';
import type { DropDownOption } from '@/ui/fields/options';
import type { CurrencyOption } from '../../../common/lookUps';
import type { CostComponentTransaction } from '../../records';

export type SupplierChoice = DropDownOption<{ partnerRfqId?: number }>;

export type CostValues = {
  businessPartnerForCost?: SupplierChoice | null;
  costHead?: DropDownOption | null;
  currency?: CurrencyOption | null;
  amountInput?: string;
};

/** A cost while its statement is drafted. */
export type Cost = Pick<
  CostComponentTransaction,
  | 'intPartnerRfqid'
  | 'intCostComponentId'
  | 'strCostComponentName'
  | 'intCurrencyId'
  | 'strCurrencyCode'
  | 'numAmount'
  | 'strBusinessPartnerName'
> & { businessPartnerId: number };

/** The list with one more: by supplier, and within a supplier the newest first. Or why not. */
export function withCost(costs: readonly Cost[], typed: CostValues): Cost[] | string {
  const { businessPartnerForCost: supplier, costHead, currency, amountInput } = typed;
  // A mistyped amount is told before a missing field: "12,5" gets its own message, while an empty
  // amount passes here and is caught below.
  const odd = mistyped([amountInput]);
  if (odd) return odd;
  if (!supplier || !costHead || !currency || !isFigure(amountInput))
    return 'Please fill all the fields';
  const cost: Cost = {
    intPartnerRfqid: supplier.partnerRfqId,
    intCostComponentId: Number(costHead.value),
    strCostComponentName: costHead.label,
    intCurrencyId: Number(currency.value),
    strCurrencyCode: currency.code,
    numAmount: Number(amountInput),
    strBusinessPartnerName: supplier.label,
    businessPartnerId: Number(supplier.value),
  };
  // Amount and currency play no part, so the same head in another currency is refused too.
  const isThere = costs.some(
    ({ intPartnerRfqid, intCostComponentId }) =>
      intPartnerRfqid === cost.intPartnerRfqid && intCostComponentId === cost.intCostComponentId,
  );
  if (isThere) return 'Cost Head already exist this Supplier';
  // The sort is stable, so a cost put in front stays ahead of its supplier's older ones. The given
  // list is not changed.
  return [cost, ...costs].sort((a, b) => a.businessPartnerId - b.businessPartnerId);
}

export const costTransactions = (
  rfqId: number | undefined,
  costs: readonly Cost[],
  today: string,
) =>
  costs.map((cost): CostComponentTransaction => ({
    intCostComponentTransactionRowId: 0,
    intRequestForQuotationId: rfqId,
    intPartnerRfqid: cost.intPartnerRfqid,
    intCostComponentId: cost.intCostComponentId,
    strCostComponentName: cost.strCostComponentName,
    intCurrencyId: cost.intCurrencyId,
    strCurrencyCode: cost.strCurrencyCode,
    numAmount: cost.numAmount,
    numConversionRateInTaka: 0,
    isActive: true,
    dteCreateDate: today,
    intBusinessPartnerId: cost.businessPartnerId,
  }));

import { useEffect, useRef } from 'react';
import { asList } from '@/network/answers';
import { useRows } from '@/patterns/drafts/formDrafts';
import { useOptions } from '@/patterns/forms/useOptions';
import { enteredIn } from '@/ui/fields/useField';
import { orText, sumOf } from '@/ui/format/fallbacks';
import { DOLLAR, getRfqCurrencyDDL, TAKA } from '../../common/lookUps';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';
import type { RfqReferenceOption } from '../records';
import type { OrderDraft, OrderRows } from './draft';
import { addingBy, currencyCodeOf } from './rules';

// What comes with the lines of a bid, beside their prices. Once it has come, it can be changed.

const linesOf = (rows: OrderRows) => rows.lines;

/**
 * Each reference's discount once, however many of its lines there are. A stored order's own stands for
 * all references that it had, and in one of bids goes with the last of their lines.
 */
function discountOf(lines: OrderRows['lines'], stored: PurchaseOrderDetails | undefined) {
  const { word } = addingBy({ value: 0, label: orText(stored?.referenceTypeName) });
  const had = asList<PurchaseOrderLine>(stored?.rowList);
  const known = new Set(had.map(({ referenceId }) => referenceId));
  const isOwn = word !== 'RFQ With' || lines.some(({ referenceId }) => known.has(referenceId));
  const taken = new Map(
    lines
      .filter(({ referenceId }) => !known.has(referenceId))
      .map(({ referenceId, referenceDiscount }) => [referenceId, referenceDiscount]),
  );
  return sumOf([isOwn ? stored?.grossDiscount : 0, ...taken.values()]);
}

/** A currency that came or stayed for the lines goes with the last of them, unless another has been chosen since. */
export function useLeavingCurrency(draft: OrderDraft) {
  const { form } = draft;
  const lines = useRows(draft, linesOf);
  const isEmpty = lines.length === 0;
  // Stored lines have no rate: their order's currency was stored with them, and stays.
  const code = lines.find(({ rate }) => Number(rate) > 0)?.currencyCode;
  const before = useRef(code);
  useEffect(() => {
    const isTheirs =
      before.current === currencyCodeOf(form.getValues()) || form.getValues('currency')?.isKept;
    if (isEmpty && isTheirs) form.setValue('currency', null);
    before.current = code;
  }, [isEmpty, code, form]);
}

/** The gross discount follows the lines, until one is entered by hand. */
export function useTakenDiscount(draft: OrderDraft, stored: PurchaseOrderDetails | undefined) {
  const { form } = draft;
  const discount = discountOf(useRows(draft, linesOf), stored);
  const before = useRef(discount);
  useEffect(() => {
    if (discount !== before.current && !enteredIn(form.control).has('grossDiscount'))
      form.setValue('grossDiscount', discount === 0 ? '' : String(discount));
    before.current = discount;
  }, [discount, form]);
}

/** The first lines bring the currency of their bid. Answers why others cannot join them, if they cannot. */
export function useTakenCurrency({ form, rows }: OrderDraft, reference: RfqReferenceOption | null) {
  const code = reference?.code;
  const isUsual = [undefined, TAKA.code, DOLLAR.code].includes(code);
  const { data: others = [], retry } = useOptions(getRfqCurrencyDDL, { enabled: !isUsual });
  return () => {
    if (!code) return undefined;
    const current = currencyCodeOf(form.getValues());
    if (rows().lines.length > 0)
      return code === current
        ? undefined
        : `This RFQ is in ${code}, and the order in ${current}. They need an order each.`;
    const currency = [TAKA, DOLLAR, ...others].find((one) => one.code === code);
    if (!currency) {
      retry?.();
      return `The currency ${code} has not been found yet. Please try again.`;
    }
    form.setValue('currency', currency);
    return undefined;
  };
}

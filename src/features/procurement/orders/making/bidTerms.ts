import { useEffect, useRef } from 'react';
import { asList } from '@/network/answers';
import { useRows } from '@/patterns/drafts/formDrafts';
import { useOptions } from '@/patterns/forms/useOptions';
import { amountOf, sumOf, tidy } from '@/ui/format/fallbacks';
import { DOLLAR, getRfqCurrencyDDL, TAKA } from '../../common/lookUps';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';
import type { RfqReferenceOption } from '../records';
import type { OrderDraft, OrderRows } from './draft';
import { currencyCodeOf } from './rules';

// What comes with the lines of a bid, beside their prices. Once it has come, it can be changed.

const linesOf = (rows: OrderRows) => rows.lines;

/** Each reference's discount once, however many of its lines there are. */
const discountOf = (lines: OrderRows['lines']) =>
  sumOf([...new Map(lines.map((line) => [line.referenceId, line.referenceDiscount])).values()]);

/** A bid's currency goes with the order's last line, unless another has been chosen since. */
export function useLeavingCurrency(draft: OrderDraft) {
  const { form } = draft;
  const lines = useRows(draft, linesOf);
  const isEmpty = lines.length === 0;
  // Stored lines have no rate: their order's currency was stored with them, and stays.
  const code = lines.find(({ rate }) => Number(rate) > 0)?.currencyCode;
  const before = useRef(code);
  useEffect(() => {
    if (isEmpty && before.current === currencyCodeOf(form.getValues()))
      form.setValue('currency', null);
    before.current = code;
  }, [isEmpty, code, form]);
}

/** The gross discount follows the lines, until another is typed. The `stored` lines' own is in it. */
export function useTakenDiscount(draft: OrderDraft, stored: PurchaseOrderDetails | undefined) {
  const { form } = draft;
  const known = new Set(
    asList<PurchaseOrderLine>(stored?.rowList).map(({ referenceId }) => referenceId),
  );
  const taken = discountOf(useRows(draft, linesOf).filter((line) => !known.has(line.referenceId)));
  const before = useRef(0);
  useEffect(() => {
    if (taken === before.current) return;
    const own = amountOf(stored?.grossDiscount);
    const discount = tidy(own + taken);
    if (amountOf(form.getValues('grossDiscount')) === tidy(own + before.current))
      form.setValue('grossDiscount', discount === 0 ? '' : String(discount));
    before.current = taken;
  }, [taken, form, stored]);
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

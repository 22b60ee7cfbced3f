/*
 * Supplies the small builders from which the approval kinds put together their texts and detail
 * rows. The phrase functions return strings; the fact builders return row objects with a fixed
 * icon and label, and settlement joins several of those into one block.
 */
import { asText } from '@/network/answers';
import type { Fact } from '@/ui/Facts';
import { dateOr } from '@/ui/format/fallbacks';

// The rows and phrases that several kinds have in common.

type Text = string | undefined;

export type Stages = { waitingStage?: string; WaitingStage?: string; currentStage?: string };

/**
 * Gives back the argument itself, not what asText makes of it, and undefined when none passes. The
 * order of the arguments is the order of preference.
 */
export const firstText = (...texts: Text[]) => texts.find(asText);

export const stageOf = (row: Stages) =>
  firstText(row.waitingStage, row.WaitingStage, row.currentStage);

/** As the server gives it: no grouping, no decimals added. */
export const taka = (amount: number | undefined, sign = '৳ ') =>
  amount === undefined || amount === null ? '' : `${sign}${amount}`;

/**
 * An empty date is dropped before joining, so a single date stands without a dash.
 */
export const spanOf = (from: Text, to: Text) =>
  [dateOr(from), dateOr(to)].filter(Boolean).join(' - ');

export const appliedOn = (date: Text) => `Application Date: ${dateOr(date)}`;

/**
 * An absent or empty word is returned as it is, so "Request" never stands alone; "Late" gives
 * "Late Request".
 */
export const requestOf = (word: Text) => word && `${word} Request`;

/**
 * Fixes icon and label first and waits for the value, so waitingStage or reason below is itself a
 * function.
 */
const fact =
  (icon: string, label: string) =>
  (value: Fact['value']): Fact => ({ icon, label, value });

export const applicationDate = (date: Text) => fact('today', 'Application Date')(dateOr(date));
export const dateRange = (from: Text, to: Text) => fact('today', 'Date Range')(spanOf(from, to));
export const waitingStage = fact('pending-actions', 'Waiting Stage');
export const status = fact('pending-actions', 'Status');
export const reason = fact('assignment', 'Reason');
export const file = fact('file-present', 'File');

export const money = (label: string, value: Fact['value']) => fact('currency-bdt', label)(value);

type Amounts = { numPayableAmount?: number; numReceivableAmount?: number };

/** How an IOU was settled: the rows with which an IOU and its adjustment both begin. */
export const settlement = (date: Text, adjusted: number | undefined, amounts?: Amounts): Fact[] => [
  { ...applicationDate(date), heading: 'Adjustment Details' },
  money('Adjusted Amount', adjusted),
  money('Payable Amount', amounts?.numPayableAmount),
  money('Receivable Amount', amounts?.numReceivableAmount),
  { icon: 'file-present', label: 'Bill Attachment', value: '---' },
];

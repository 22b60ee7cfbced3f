/*
 * Builds the facts that both details screens append to their own, with fallbacks for missing
 * values.
 */
import type { Fact } from '@/ui/Facts';
import { dateOr, orNA } from '@/ui/format/fallbacks';
import type { ExpenseRegister } from './claim';

/**
 * Kept to four fields so that an approval list's row fits as well as a full header.
 */
type Summary = Pick<
  ExpenseRegister['objHeader'],
  'fromDate' | 'toDate' | 'totalAmount' | 'comments'
>;

/** What claimant and approver both read of a claim. */
export const claimFacts = (claim: Summary = {}): Fact[] => [
  { icon: 'today', label: 'Start Date', value: dateOr(claim.fromDate, 'N/A') },
  { icon: 'event', label: 'To Date', value: dateOr(claim.toDate, 'N/A') },
  { icon: 'payments', label: 'Total Amount', value: orNA(claim.totalAmount) },
  { icon: 'notes', label: 'Comments', value: orNA(claim.comments) },
];

import type { Fact } from '@/ui/Facts';
import { dateOr, orText } from '@/ui/format/fallbacks';
import type { ExpenseRegister } from './claim';

type Summary = Pick<
  ExpenseRegister['objHeader'],
  'fromDate' | 'toDate' | 'totalAmount' | 'comments'
>;

/** What claimant and approver both read of a claim. */
export const claimFacts = (claim: Summary = {}): Fact[] => [
  { icon: 'today', label: 'Start Date', value: dateOr(claim.fromDate, 'N/A') },
  { icon: 'event', label: 'To Date', value: dateOr(claim.toDate, 'N/A') },
  { icon: 'payments', label: 'Total Amount', value: orText(claim.totalAmount, 'N/A') },
  { icon: 'notes', label: 'Comments', value: orText(claim.comments, 'N/A') },
];

/*
 * Turns an RFQ's status into a colour through a table shared by list and details, with white for a
 * status the table does not hold.
 */
import { asGiven, lookUp, type Word } from '@/ui/looks/lookUp';
import { COLORS } from '@/ui/theme';

function coloursWith(Prepared: string) {
  const colourOf = lookUp<string>(asGiven, {
    Upcoming: COLORS.late,
    Prepared,
    Live: COLORS.absent,
    Closed: COLORS.darkGray,
    Approved: COLORS.primary,
  });
  return (status: Word) => colourOf(status) ?? COLORS.white;
}

// The two screens differ in one word.
export const colourInList = coloursWith(COLORS.maroon);
export const colourInDetails = coloursWith(COLORS.primary);

/*
 * Fills the world with notifications: 32 routine reminders already marked as seen, then four
 * requests to meet that are left as they come. Both go through `ago`, which hands back what its
 * callback made, so the new notice can still be changed.
 */
import { askToMeet } from '../colleagues';
import { person } from '../people';
import { tell } from '../tell';
import { ago } from '../time';
import type { World } from '../world';

const REMINDERS = [
  { title: 'Attendance', text: 'You did not check out yesterday. Please adjust your attendance.' },
  { title: 'Payslip', text: 'Your payslip is ready.' },
  { title: 'Meal Booked', text: 'Your lunch for tomorrow is booked.', feature: 'meal_entry' },
  { title: 'Company Policy', text: 'Please read the Travel & Expense Policy.' },
];

/** Rahim has more than a page of notifications, of every age, and has not seen the last three. */
export function tellOldNews(world: World) {
  const rahim = person(world, 'rahim');
  // Counts down so that the oldest is told first: n = 32 lies 64 days back and n = 1 two days,
  // still older than the earliest request to meet, at 30 hours.
  for (let n = 32; n > 0; n--) {
    const reminder = REMINDERS[n % REMINDERS.length]!;
    ago(world, { days: n * 2 }, () => tell(world, rahim, reminder)).seen = true;
  }

  const meet = (from: string, to: string, hours: number, agenda: string) =>
    ago(world, { hours }, () =>
      askToMeet(world, person(world, from), person(world, to), agenda, '3:30 PM'),
    );
  meet('imran', 'rahim', 30, "Ambertide & Sons' invoice is 5% over the order");
  meet('staff3', 'rahim', 3, 'চা খেতে আসুন');
  meet('nadia', 'rahim', 1, 'Bring the month-end figures');
  meet('omar', 'salma', 2, 'Interview plan for next week');
}

/*
 * Fills a world with gifts of points for two sample situations. Both go through appreciate, which
 * turns logins into people and hands the gifts to the ledger's give, so samples must keep to the
 * same limits as real gifts. Each gift is made under ago, at its own distance from today.
 */
import { person } from '../people';
import { quietly } from '../tell';
import { ago } from '../time';
import type { World } from '../world';
import { give, type Gift } from './ledger';

/**
 * The whole gift goes to each login in `to`, so two names at the default 10 points use up 20 of
 * the giver's allowance. The recipient is set after the spread and therefore wins over a `to` in
 * `gift`.
 */
function appreciate(world: World, login: string, to: string[], gift: Partial<Gift> = {}) {
  const gifts = to.map((one) => ({
    purpose: 1,
    points: 10,
    message: '',
    ...gift,
    to: person(world, one).id,
  }));
  give(world, person(world, login), gifts);
}

export const recognitionMoves = { appreciate };

type Sample = [
  daysAgo: number,
  from: string,
  to: string,
  purpose: number,
  points: number,
  message?: string,
];

/**
 * One giver's points within a calendar month must stay within the allowance of 100, or the chapter
 * fails. All of rahim's rows together come to 65, so no month can break it.
 */
const SAMPLES: Sample[] = [
  [380, 'nadia', 'rahim', 1, 10, 'Thank you for a fine first year with us.'],
  [130, 'farida', 'rahim', 4, 20, 'The audit closed without a single finding.'],
  [95, 'rahim', 'imran', 2, 15, 'Every bill was in before the month closed.'],
  [66, 'nadia', 'rahim', 6, 15, 'You stayed until the last voucher was matched.'],
  [64, 'farida', 'nadia', 3, 20, 'Your team runs like a clock.'],
  [38, 'rahim', 'nadia', 3, 20, 'Thank you for standing up for the team.'],
  [35, 'staff6', 'rahim', 5, 10],
  [33, 'nadia', 'imran', 2, 10, 'Three good offers in two days!'],
  [12, 'imran', 'rahim', 13, 15, 'Your checklist saves me an hour every week.'],
  [6, 'rahim', 'staff6', 6, 10],
  [4, 'staff3', 'rahim', 1, 10, 'হিসাব মেলাতে সাহায্য করার জন্য অনেক ধন্যবাদ।'],
  [2, 'rahim', 'staff3', 2, 5, 'A clear report, and a day early.'],
  [1, 'rahim', 'nadia', 10, 5, 'I learnt a lot from our budget review.'],
  [0, 'rahim', 'babul', 1, 10, 'Thank you for getting us there through the rain.'],
  [0, 'nadia', 'rahim', 2, 20, 'The quarter closed two days early, thanks to you.'],
];

function anOrdinaryDay(world: World) {
  for (const [days, from, to, purpose, points, message = ''] of SAMPLES)
    ago(world, { days }, () => appreciate(world, from, [to], { purpose, points, message }));
}

function aThousandThanks(world: World) {
  for (let n = 0; n < 1000; n++) {
    // Runs through every purpose from 1 to 16 and the points from 5 to 20, just inside what give
    // accepts: n = 15 gives purpose 16 with 20 points, n = 16 starts over at 1 and 5.
    const gift = { purpose: (n % 16) + 1, points: 5 + (n % 16) };
    // Seventy givers take turns, so the same one comes back after 70 days and never gives twice in
    // a month.
    ago(world, { days: n }, () => appreciate(world, `staff${(n % 70) + 1}`, ['rahim'], gift));
  }
}

/** What lies in the past is news to nobody. */
export const recognitionChapters = {
  'an ordinary day': quietly(anOrdinaryDay),
  'a thousand thanks': quietly(aThousandThanks),
};

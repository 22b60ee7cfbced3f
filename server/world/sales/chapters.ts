/*
 * Plays sales situations into a world: an ordinary day with a bit of everything, and long lists to
 * fill the screens. Nearly everything goes through the sales moves, and ago sets a step back in
 * time where its age matters. The order counts within a step, as a delivery, complaint, lead or
 * programme must exist before it is moved on.
 */
import { ago, today } from '../time';
import type { World } from '../world';
import { register } from './builders';
import { MILESTONES, pay } from './deliveries';
import { salesMoves } from './moves';

const {
  'deliver goods': deliver,
  'pass milestones': pass,
  'file complaint': complain,
  'turn complaint': turn,
  'enter market share': enterShares,
  'enter programme': enterProgramme,
  'approve programme': approve,
  'refer lead': refer,
  'settle lead': settle,
  'register builder': registerBuilder,
} = salesMoves;

/**
 * The month as 'YYYY-MM'. Two days that lie 31 apart never share a month, so the shares entered
 * for 62 and 31 days ago fall into different ones.
 */
const monthsAgo = (world: World, days: number) =>
  ago(world, { days }, () => today(world).slice(0, 7));

function anOrdinaryDay(world: World) {
  // Days ago, and how many milestones are behind it.
  for (const [customer, days, passed] of [
    [8561, 24, 6],
    [8562, 12, 6],
    [8565, 9, 5],
    [8563, 5, 4],
    [8561, 3, 2],
    [8562, 1, 1],
    [8564, 0, 0],
    [8566, 2, 3],
  ] as const) {
    const delivery = ago(world, { days }, () => deliver(world, customer));
    // Takes the first so many milestones: 4 reaches 'out of the gate', from where on a delivery
    // counts as owed, while 2 or 3 leave it out of the debt. Only the delivery itself is set back
    // in time; its milestones are passed outside ago.
    pass(world, delivery, ...MILESTONES.slice(0, passed));
  }
  // The gate keeper was quicker than the office.
  pass(world, deliver(world, 8563), 'out of the gate');
  pay(world, 8561, 120_000.25);
  // This customer's one delivery here has not left the gate, so the payment puts them 2000 ahead
  // and their debt below 0.
  pay(world, 8564, 2000);

  ago(world, { days: 20 }, () => turn(world, complain(world, 'rafiq'), 'Close'));
  ago(world, { days: 6 }, () =>
    turn(
      world,
      complain(world, 'rafiq', {
        issueType: 8573,
        title: 'The truck came at midnight, two days late, and nobody was there to unload it',
      }),
      'Investigate',
    ),
  );
  ago(world, { days: 2 }, () =>
    turn(
      world,
      complain(world, 'rafiq', { issueType: 8574, title: 'বিলে দুইবার ধরা হয়েছে' }),
      'Delegate',
    ),
  );
  // Neither set back nor turned, so one complaint stays new.
  complain(world, 'rafiq', { issueType: 8572 });

  enterShares(world, 'rafiq', monthsAgo(world, 62), [4200, 3900, 1250, 310.5]);
  enterShares(world, 'rafiq', monthsAgo(world, 31), [4600, 3750, 1400]);

  ago(world, { days: 15 }, () => approve(world, enterProgramme(world, 'rafiq')));
  ago(world, { days: 4 }, () =>
    enterProgramme(world, 'rafiq', {
      venue: 'সোনারগাঁও ইউনিয়ন পরিষদ মিলনায়তন, দ্বিতীয় তলা',
      guests: 125,
    }),
  );
  ago(world, { days: 3 }, () => enterProgramme(world, 'rafiq', { type: 1 }));

  // Both logins get one lead of each kind: rewarded, dismissed, and a last one that nobody
  // settles.
  for (const login of ['rahim', 'rafiq']) {
    ago(world, { days: 90 }, () => settle(world, refer(world, login), 'Rewarded'));
    ago(world, { days: 40 }, () =>
      settle(
        world,
        refer(world, login, { company: 'Old Quay Shipping Agency', industry: 'Others' }),
        'Dismissed',
      ),
    );
    refer(world, login, {
      company: 'পদ্মা জুয়েলার্স ও সন্স',
      industry: 'Wholesale/Retail/Export-Import',
      address: 'তাঁতিবাজার, ঢাকা',
    });
  }

  registerBuilder(world, 'Delwar Hossain');
  registerBuilder(world, 'মোছাম্মৎ রোকেয়া খাতুন');
  // Calls register directly to set the fields itself: no phone and no unit.
  register(world, { name: 'Tuhin', phone: '', mail: 'tuhin@mail.example', unit: 0 });
}

export const salesChapters = {
  'an ordinary day': anOrdinaryDay,
  'long lists'(world: World) {
    // Seventy of each. The deliveries are no further than 'planned', so they add nothing to what
    // customer 8562 owes.
    for (let n = 0; n < 70; n++) {
      pass(world, deliver(world, 8562), 'planned');
      complain(world, 'rafiq', { title: `Torn bags in load ${n + 1}` });
      registerBuilder(world, `Builder ${n + 1}`);
    }
  },
};

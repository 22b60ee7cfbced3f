/*
 * Gives a world its attendance history: registered phones and places, offices, and a day of
 * punches for several people. Everything goes through the moves, each wrapped in `ago` where it
 * has to lie in the past. Order matters: the demand on punches and an approved phone come before
 * the punches that must meet them. Some filings are approved by farida at once, and the rest are
 * left waiting so that supervisors have something to decide.
 */
import { dayOf } from '../hr/calendar';
import { hrMoves } from '../hr/moves';
import { person } from '../people';
import { quietly } from '../tell';
import { addDays, ago, MINUTE, msBetween, now, today } from '../time';
import type { Id, World } from '../world';
import { attendanceMoves as moves } from './moves';
import { assign } from './places';
import { CUSTOMERS } from './punches';
import { HEADQUARTERS, near } from './town';
import { wifiZones } from './tracking';

const approve = (world: World, id: Id) => hrMoves.approve(world, 'farida', id);

/**
 * Sixteen hex digits are the first eight bytes of login and name together. For rahim that is
 * `rahimCor`, so the model number at the end does not change the id.
 */
const phoneOf = (login: string, name: string) => ({
  id: Buffer.from(`${login}${name}`).toString('hex').slice(0, 16),
  name,
});

/** Only on a day that counts as present anyway: late and absent days are there to be adjusted. */
function lastDayPresent(world: World, login: string) {
  // Starts from yesterday, so that even the punch at 18:06 is already over.
  let day = addDays(today(world), -1);
  // The walk back has no other end than a present day, so the person must have one.
  while (dayOf(world, person(world, login).id, day).status !== 'Present') day = addDays(day, -1);
  return day;
}

/** A day away from the office and a round of customers, which both wait for approval. */
function dayOutside(world: World, login: string) {
  const day = lastDayPresent(world, login);
  const punch = (clock: string, sketch: Parameters<typeof moves.punch>[2]) => {
    // `ago` takes a distance, not a date. If it is now 10:00, yesterday's 08:52 lies 1508 minutes
    // back.
    const minutes = msBetween(`${day}T${clock}:00`, now(world)) / MINUTE;
    ago(world, { minutes }, () => moves.punch(world, login, sketch));
  };
  // People with an even id start at the first customer, those with an odd id at the second. Three
  // customers are just enough for both.
  const [first, second] = CUSTOMERS.slice(person(world, login).id % 2).map(({ name }) => name);

  // Without a company this is remote attendance, and 18:06 is its check-out. The four punches
  // between them are market visits, in and out at each customer, and gather in an application of
  // their own.
  punch('08:52', { point: near(2, -3) });
  punch('10:15', { point: near(1, 1), company: first });
  punch('11:05', { point: near(1.4, 1.6), company: first });
  punch('14:30', { point: near(-2, 3), company: second });
  punch('15:40', { point: near(-2.5, 2.2), company: second });
  punch('18:06', { point: near(-1, 0.5) });
}

/** Something of each of the four kinds, for this person's supervisor. */
function fileOneOfEach(world: World, login: string, office: string) {
  // A number from 0 to 8 that moves each person's place and office apart. With 4, the office lies
  // roughly 3,200 metres east of headquarters.
  const n = person(world, login).id % 9;
  // Approved before the day outside, because a punch carries the id of an approved phone and is
  // refused without one where the unit demands it.
  ago(world, { days: 30 }, () =>
    approve(world, moves.registerPhone(world, login, phoneOf(login, 'Corvid A12'))),
  );
  dayOutside(world, login);
  // These three stay unapproved. The office's id is handed back for whoever wants to assign it.
  return ago(world, { days: 1 }, () => {
    moves.registerPhone(world, login, {
      id: `9f27c41be0d3${person(world, login).id}`,
      name: 'Corvid Note 9',
    });
    moves.registerPlace(world, login, near(12 + n, -20));
    return moves.addOffice(world, login, office, near(-30, 8 * n));
  });
}

function keepAttendance(world: World) {
  // Holds for the whole business unit of rahim, and comes first because a punch looks it up to
  // decide whether to bring a selfie.
  moves.demandOfPunches(world, 'rahim', { needsPhoto: true, needsPhone: true });
  const [head] = ago(world, { days: 60 }, () => {
    for (const login of ['rahim', 'salma']) {
      approve(world, moves.registerPhone(world, login, phoneOf(login, 'Corvid A10')));
      approve(world, moves.registerPlace(world, login, near(25, -14)));
    }
    return [
      moves.addOffice(world, 'farida', 'Dreswick Headquarters', HEADQUARTERS),
      moves.addOffice(world, 'farida', 'North Works & Warehouse', near(140, 35)),
    ].map((id) => approve(world, id));
  });
  const depot = fileOneOfEach(world, 'staff3', 'উত্তরা বিক্রয় কেন্দ্র');
  fileOneOfEach(world, 'staff6', 'Riverside Depot, Gate 2');
  fileOneOfEach(world, 'staff37', 'Chattogram Road Showroom');
  // Headquarters is approved and the depot still pending, so the two people get one assignment of
  // each status, `Approved` and `Process`.
  const wanted = new Map([head!, depot].map((id) => [id, true]));
  for (const login of ['rahim', 'salma'])
    assign(world, person(world, 'farida'), person(world, login).id, wanted);

  // Two readings of the same access point that differ only in zone and signal. Every field is a
  // string, hence the converted coordinates.
  for (const [zoneName, rssi] of Object.entries({ Reception: '82', 'Accounts & Audit': '64' }))
    wifiZones(world).push({
      macaddress: '00:00:5e:00:53:2a',
      floorName: '3rd Floor',
      zoneName,
      wifiName: 'Dreswick-Office',
      rssi,
      longitude: String(HEADQUARTERS.longitude),
      latitude: String(HEADQUARTERS.latitude),
    });
}

/** The bells are left to the applications' news. */
export const attendanceChapters = {
  'an ordinary day': quietly(keepAttendance),
  'a full inbox': quietly((world) => fileOneOfEach(world, 'staff38', 'Savar Yard')),
};

/*
 * Offers named moves that put sales records into a world with little to say: the caller gives a
 * login, a customer or an id, and defaults supply the rest. A sketch is spread over the defaults,
 * so its fields win. The moves store nothing themselves but hand over to the functions of the
 * sales modules, whose refusals reach the caller.
 */
import { person } from '../people';
import { today } from '../time';
import type { Id, World } from '../world';
import { admit, register } from './builders';
import { complain, ISSUE_TYPES, turnComplaint, type Complaint } from './complaints';
import { deliver, reach, soldIn, type Delivery, type Milestone } from './deliveries';
import { refer, settleLead, type Lead } from './leads';
import { GOODS, SHIP_POINTS, territoriesOf } from './market';
import { COMPANIES, enterShares } from './marketShare';
import { approveProgramme, enterProgramme, totalOf, type Programme } from './programmes';

/** Those that enter one record answer its id. */
export const salesMoves = {
  'deliver goods'(world: World, customer: Id, sketch: Partial<Delivery> = {}) {
    const { channel } = soldIn({ customer });
    // The good has to be of the customer's own channel, so it is looked up and not fixed. The
    // first one of that channel is taken; a channel without goods would end in a TypeError here.
    const good = GOODS.find((one) => one.channel === channel)!.id;
    return deliver(world, {
      unit: 52,
      customer,
      shipPoint: SHIP_POINTS[0]!.id,
      items: [{ good, quantity: 400 }],
      ...sketch,
    }).id;
  },
  'pass milestones'(world: World, delivery: Id, ...milestones: Milestone[]) {
    // They are passed one by one in the order given, so an error halfway leaves the earlier ones
    // passed.
    for (const milestone of milestones) reach(world, delivery, milestone);
  },

  'file complaint'(world: World, login: string, sketch: Partial<Complaint> = {}) {
    const one = person(world, login);
    return complain(world, one, {
      unit: one.unit,
      occurred: today(world),
      issueType: ISSUE_TYPES[0]!.id,
      title: 'Lumps in the bags',
      details: 'Eleven bags of the last load are as hard as stone.',
      contact: '01711223344',
      photo: '',
      product: 0,
      channel: 0,
      ...sketch,
    }).id;
  },
  'turn complaint': turnComplaint,

  /** The companies' quantities in their order. Answers the territory, which is the seller's own. */
  'enter market share'(world: World, login: string, month: string, quantities: number[]) {
    const one = person(world, login);
    // '2024-03' gives the year 2024 and the number 3. With '2024' alone the number falls back to
    // 0, which enterShares refuses as no month.
    const [year = 0, number = 0] = month.split('-').map(Number);
    const territory = territoriesOf(one)[0]!.id;
    // Position decides the company: [300, 200] gives 300 to company 8581 and 200 to 8582. A
    // shorter list leaves out the last companies, a fifth quantity finds no company and throws,
    // and a 0 makes enterShares refuse the whole list.
    const rows = quantities.map((quantity, at) => ({
      unit: one.unit,
      territory,
      company: COMPANIES[at]!.id,
      month: number,
      year,
      quantity,
    }));
    enterShares(world, one, rows);
    return territory;
  },

  'enter programme'(world: World, login: string, sketch: Partial<Programme> = {}) {
    const one = person(world, login);
    // Costs in a sketch replace this whole object and are not merged into it, so they have to name
    // all six amounts.
    const bill = {
      unit: one.unit,
      type: 2,
      day: today(world),
      venue: 'Fatullah Community Centre',
      channel: 46,
      territory: territoriesOf(one)[0]!.id,
      guests: 40,
      costs: { food: 150, water: 20, drinks: 30, hall: 5000, decoration: 1500, sound: 500 },
      ...sketch,
    };
    // The total is worked out after the sketch is in, so changed guests or costs still pass the
    // check in enterProgramme. The defaults give 40 × (150 + 20 + 30) = 8000 and 5000 + 1500 + 500
    // = 7000, together 15000.
    return enterProgramme(world, one, { ...bill, total: totalOf(bill) }).id;
  },
  'approve programme': approveProgramme,

  'refer lead': (world: World, login: string, sketch: Partial<Lead> = {}) =>
    refer(world, person(world, login), {
      company: 'Hilsa Cold Storage',
      industry: 'Food & Beverage Industry',
      address: 'Chandpur Ghat Road',
      phone: '01899000111',
      employees: 120,
      branches: 2,
      ...sketch,
    }).id,
  'settle lead': settleLead,

  'register builder': (world: World, name: string, phone = '01512345678') =>
    register(world, { name, phone, mail: 'builder@mail.example', unit: 4 }).id,
  'admit builder': (world: World, login: string, id: Id) => admit(world, person(world, login), id),
};

/*
 * Holds the fixed lists of floors, machines, products, categories, shifts and teams that the loss
 * and production entries are checked against, and checkPlace, which both run before they save. The
 * lists refer to one another by id: a product names its machine, a machine its floor, a floor its
 * plant. The order of SHIFTS matters, because shiftAt picks by position: hour 5 gives (5 + 18) %
 * 24 = 23, which falls in the third slot, Night, while hour 6 gives 0, Morning.
 */
import type { Person } from '../people';
import { PCS } from '../procurement/items';
import { PLANTS, plantsOf } from '../procurement/sites';
import type { Time } from '../time';
import { Refusal, type Id } from '../world';

// What stands on the shop floors, and the lists from which a shift is entered.

export const FLOORS = [
  { id: 9001, plant: 73, name: 'Grinding Section' },
  { id: 9002, plant: 73, name: 'Packing & Dispatch' },
  { id: 9003, plant: 71, name: 'Machine Shop' },
  { id: 9004, plant: 74, name: 'Oven Hall (চুল্লি ঘর)' },
];

/**
 * Each floor has to be an id from FLOORS, since checkPlace accepts a machine only on the floor it
 * names here.
 */
export const MACHINES = [
  { id: 9011, floor: 9001, name: 'Ball Mill 1' },
  { id: 9012, floor: 9001, name: 'Roller Press' },
  { id: 9013, floor: 9002, name: 'Rotary Packer No. 2 (রোটারি প্যাকার), eight spouts' },
  { id: 9014, floor: 9003, name: 'Lathe 4' },
  { id: 9015, floor: 9004, name: 'Tunnel Oven' },
];

export const MACHINE_PARTS = [
  { id: 9021, machine: 9011, name: 'Main Drive' },
  { id: 9022, machine: 9011, name: 'Lubrication Unit' },
  { id: 9023, machine: 9012, name: 'Hydraulics' },
  { id: 9024, machine: 9013, name: 'Conveyor & Bag Applicator' },
  { id: 9025, machine: 9014, name: 'Spindle' },
  { id: 9026, machine: 9015, name: 'Burner' },
];

/**
 * The waste is a share of the target, not a percentage: 0.02 allows 18 on a target of 900. perHour
 * counts in the product's own unit of measure.
 */
type Capacity = { perHour: number; rpm: number; cycle: number; waste: number };

/**
 * A product belongs to exactly one machine, and saveProduction refuses it on any other. One
 * machine may make several products, as 9011 does.
 */
type Product = {
  id: Id;
  machine: Id;
  name: string;
  uom: { id: Id; name: string };
  bom: { id: Id; name: string };
  /** Nothing can be entered for a product before somebody has configured it. */
  capacity?: Capacity;
};

const TON = { id: 566, name: 'Ton' };
const BAG = { id: 567, name: 'Bag' };

/**
 * 9033 has no capacity, so an entry for it is refused until it gets one.
 */
export const PRODUCTS: Product[] = [
  {
    id: 9031,
    machine: 9011,
    name: 'Portland Cement',
    uom: TON,
    bom: { id: 9041, name: 'OPC, 5% gypsum' },
    capacity: { perHour: 120, rpm: 16, cycle: 0.5, waste: 0.02 },
  },
  {
    id: 9032,
    machine: 9011,
    name: 'Portland Composite Cement with slag & fly ash',
    uom: TON,
    bom: { id: 9042, name: 'PCC, 30% slag + fly ash' },
    capacity: { perHour: 135.5, rpm: 17, cycle: 0.44, waste: 0.015 },
  },
  {
    id: 9033,
    machine: 9011,
    name: 'White Cement (trial)',
    uom: TON,
    bom: { id: 9043, name: 'WPC, trial' },
  },
  {
    id: 9034,
    machine: 9013,
    name: 'Cement Bag, 50 kg (৫০ কেজি)',
    uom: BAG,
    bom: { id: 9044, name: 'Paper bag' },
    capacity: { perHour: 2400, rpm: 5, cycle: 0.025, waste: 0.001 },
  },
  {
    id: 9035,
    machine: 9015,
    name: 'Sandwich Bread',
    uom: PCS,
    bom: { id: 9045, name: 'White, 400 g' },
    capacity: { perHour: 900, rpm: 3, cycle: 0.07, waste: 0.03 },
  },
];

/**
 * The category of each loss row is looked up here; the sub-categories below point back to these
 * ids.
 */
export const LOSS_CATEGORIES = [
  { id: 9051, name: 'Mechanical' },
  { id: 9052, name: 'Electrical' },
  { id: 9053, name: 'Waiting for Material' },
];

/** The servers keep blanks around these names. */
export const LOSS_SUB_CATEGORIES = [
  { id: 9061, category: 9051, name: ' Bearing ' },
  { id: 9062, category: 9051, name: 'Belt' },
  { id: 9063, category: 9052, name: ' Power Cut (লোডশেডিং)' },
];

/**
 * A list apart from the loss categories, with ids of its own: wastage rows are looked up here and
 * count quantities, not minutes.
 */
export const WASTE_CATEGORIES = [
  { id: 9071, name: 'Torn Bags' },
  { id: 9072, name: 'Spilled Product' },
  { id: 9073, name: 'Off-spec & Returned' },
];

/** The night shift ends on the next day. */
export const SHIFTS = [
  { id: 9081, name: 'Morning (06-14)', ends: '14:00:00' },
  { id: 9082, name: 'Evening (14-22)', ends: '22:00:00' },
  { id: 9083, name: 'Night (22-06)', ends: '06:00:00' },
];

/** Each lasts eight hours; the first begins at six. */
export const shiftAt = (at: Time) =>
  SHIFTS[Math.floor(((Number(at.slice(11, 13)) + 18) % 24) / 8)]!.name;

/** The teams that take turns. */
export const TEAMS = [
  { id: 1, name: 'Durjoy' },
  { id: 2, name: 'Durbar' },
  { id: 3, name: 'Duronto' },
];

/**
 * Plain names without ids: a machine check passes the name itself as its section.
 */
export const SECTIONS = ['Mechanical', 'Electrical & Instruments', 'Utility'];

/**
 * A floor knows only its plant, so the unit is found by way of PLANTS. A unit without plants gets
 * an empty list.
 */
export const floorsOfUnit = (unit: Id) =>
  FLOORS.filter(({ plant }) => PLANTS.some((one) => one.id === plant && one.unit === unit));

/** Where a shift worked: what lost time and production both begin with. */
export type Place = { unit: Id; plant: Id; floor: Id; machine: Id };

/**
 * Checks the place from the outside in, and each step leans on the one before: the plant must be
 * among those the actor has in the unit, the floor must lie in that plant, the machine must stand
 * on that floor. Machine 9013 with floor 9001 passes the first two for plant 73 and fails the
 * last, because it stands on 9002.
 */
export function checkPlace(actor: Person, { unit, plant, floor, machine }: Place) {
  if (!plantsOf(actor, unit).some(({ id }) => id === plant))
    throw new Refusal('You do not work in this plant.');
  if (!FLOORS.some((one) => one.id === floor && one.plant === plant))
    throw new Refusal('This shop floor belongs to another plant.');
  if (!MACHINES.some((one) => one.id === machine && one.floor === floor))
    throw new Refusal('This machine stands on another shop floor.');
}

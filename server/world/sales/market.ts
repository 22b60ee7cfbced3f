/*
 * Describes the market as fixed lists that point to each other by number. A region holds areas and
 * an area holds territories; each territory belongs to one channel, and each customer to one
 * territory. That chain decides what a customer can buy, since a good belongs to a channel too.
 * The lookups at the end serve the other sales code both to find an entry and to check a number.
 */
import type { Person } from '../people';
import { listed, type Id } from '../world';

// Where is sold, what, and to whom.

/** Each with its own territories, goods and customers. */
export const CHANNELS = [
  { id: 46, name: 'Dealer Sales' },
  { id: 47, name: 'Corporate & Project' },
  { id: 48, name: 'Retail (খুচরা বিক্রয়)' },
];

const REGIONS = [
  { id: 8501, name: 'Dhaka South' },
  { id: 8502, name: 'Chattogram' },
];

const AREAS = [
  { id: 8511, region: 8501, name: 'Narayanganj' },
  { id: 8512, region: 8501, name: 'Keraniganj & Dohar' },
  { id: 8513, region: 8502, name: "Cox's Bazar" },
];

/**
 * An area can hold territories of several channels: 8511 has two of channel 46 and one of 47.
 */
export const TERRITORIES = [
  { id: 8521, area: 8511, channel: 46, name: 'Fatullah' },
  { id: 8522, area: 8511, channel: 46, name: 'সোনারগাঁও' },
  { id: 8523, area: 8511, channel: 47, name: 'Narayanganj Projects' },
  { id: 8524, area: 8512, channel: 46, name: 'Keraniganj' },
  { id: 8525, area: 8513, channel: 46, name: 'Teknaf' },
];

/**
 * Climbs from territory to area to region: 8525 lies in 8513, and that in 8502. It takes for
 * granted that the number exists and throws a plain TypeError otherwise. The returned territory
 * comes without its area number, as the area stands beside it.
 */
export const placeOf = (territory: Id) => {
  const { area, ...own } = TERRITORIES.find(({ id }) => id === territory)!;
  const within = AREAS.find(({ id }) => id === area)!;
  return { territory: own, area: within, region: REGIONS.find(({ id }) => id === within.region)! };
};

/** The areas that somebody sells in; the first is their own. */
const COVERED: Record<string, Id[]> = { rafiq: [8511], farida: [8512, 8511, 8513] };

/**
 * Somebody not listed covers nothing and so gets no territories. The order here is kept: farida
 * gets 8524 first, then the three of area 8511, then 8525.
 */
const areasOf = ({ login }: Person) => COVERED[login] ?? [];

/** Own ones first. */
export const territoriesOf = (one: Person) =>
  areasOf(one).flatMap((covered) => TERRITORIES.filter(({ area }) => area === covered));

/**
 * The rate is for one `uom`: 10 bags at 520 make 5200. No territory belongs to channel 48, so
 * deliver refuses 8544 for every customer listed here.
 */
export const GOODS = [
  { id: 8541, channel: 46, uom: 'Bag', rate: 520, name: 'Portland Composite Cement, 50 kg' },
  { id: 8542, channel: 46, uom: 'Bag', rate: 555, name: 'অর্ডিনারি পোর্টল্যান্ড সিমেন্ট, 50 kg' },
  { id: 8543, channel: 47, uom: 'Ton', rate: 9800, name: 'Bulk Cement' },
  { id: 8544, channel: 48, uom: 'Bag', rate: 290, name: 'White Cement, 25 kg' },
];

export const SHIP_POINTS = [
  { id: 8551, name: 'North Works Gate 2', address: 'Mill Ghat, Narayanganj', packer: 'Packer 2' },
  { id: 8552, name: 'Kanchpur Jetty', address: 'Kanchpur Bridge, Sonargaon', packer: 'ঘাট প্যাকার' },
];

export type Customer = {
  id: Id;
  name: string;
  territory: Id;
  /** In taka. */
  limit: number;
  /** Within how many days a delivery is to be paid; without it, only the sum is limited. */
  days?: number;
};

/**
 * Only 8565 buys through channel 47, by way of territory 8523, so it is the one that can be sent
 * bulk cement.
 */
export const CUSTOMERS: Customer[] = [
  { id: 8561, territory: 8521, limit: 500_000, days: 30, name: 'Hoque Traders' },
  { id: 8562, territory: 8521, limit: 1_250_000.5, name: 'M/S Bismillah Iron & Cement Store' },
  { id: 8563, territory: 8522, limit: 300_000, days: 15, name: 'মেসার্স সোনারগাঁও ট্রেডার্স' },
  { id: 8564, territory: 8522, limit: 80_000, name: 'New Friends Hardware' },
  { id: 8565, territory: 8523, limit: 25_000_000, days: 45, name: 'Shitalakshya Bridge Builders' },
  { id: 8566, territory: 8524, limit: 450_000, name: 'Rupali Enterprise' },
  { id: 8567, territory: 8525, limit: 200_000, days: 7, name: 'Naf River Stores' },
];

export const channelBy = (id: Id) => listed(CHANNELS, id, 'distribution channel');
export const territoryBy = (id: Id) => listed(TERRITORIES, id, 'territory');
export const goodBy = (id: Id) => listed(GOODS, id, 'product');
export const customerBy = (id: Id) => listed(CUSTOMERS, id, 'customer');
export const shipPointBy = (id: Id) => listed(SHIP_POINTS, id, 'ship point');

/*
 * Holds the fixed catalogue of items and the levels by which they are classed. An item names only
 * its sub-category; from there `classOf` climbs by id to the category and the item type, whose
 * `requestType` decides in which request it can be asked for. `itemsFor` makes that climb for each
 * item to pick those of one request type.
 */
import { listed, type Id } from '../world';

/**
 * These ids are not positions: `REQUEST_TYPES` lists them in another order, so look a type up by
 * its id.
 */
export const [ASSET_PR, STANDARD_PR, SERVICE_PR] = [1, 2, 3];

export const REQUEST_TYPES = [
  { id: STANDARD_PR, name: 'Standard PR' },
  { id: SERVICE_PR, name: 'Service PR' },
  { id: ASSET_PR, name: 'Asset PR' },
];

/** An item can be asked for only in a request of its type's `requestType`. */
export const ITEM_TYPES = [
  { id: 501, requestType: STANDARD_PR, name: 'Raw Material' },
  { id: 502, requestType: STANDARD_PR, name: 'Spare Parts' },
  { id: 503, requestType: SERVICE_PR, name: 'Service' },
  { id: 504, requestType: ASSET_PR, name: 'Fixed Asset' },
];

/**
 * `type` must be an id from `ITEM_TYPES`, just as `category` below must be one from here;
 * `classOf` takes both links for granted.
 */
export const CATEGORIES = [
  { id: 521, type: 501, name: 'Minerals' },
  { id: 522, type: 502, name: 'Mechanical' },
  { id: 523, type: 502, name: 'Electrical' },
  { id: 524, type: 503, name: 'Maintenance' },
  { id: 525, type: 504, name: 'Equipment' },
];

export const SUB_CATEGORIES = [
  { id: 541, category: 521, name: 'Additives' },
  { id: 542, category: 522, name: 'Bearings & Belts' },
  { id: 543, category: 522, name: 'Fasteners' },
  { id: 544, category: 523, name: 'Cables' },
  { id: 545, category: 524, name: 'Repairs' },
  { id: 546, category: 525, name: 'Office Equipment' },
];

export const PCS = { id: 561, name: 'Pcs' };
export const KG = { id: 562, name: 'Kg' };
const METRE = { id: 563, name: 'Meter' };
const JOB = { id: 564, name: 'Job' };

export type Item = {
  id: Id;
  code: string;
  name: string;
  subCategory: Id;
  uom: { id: Id; name: string };
  description: string;
};

/**
 * Code, name and description are all strings, so the compiler does not notice if two of them are
 * swapped. The order here must match the destructuring that builds `ITEMS`.
 */
type Entry = [Id, code: string, name: string, subCategory: Id, Item['uom'], description: string];

const NAMED: Entry[] = [
  [5001, 'BRG-6205', 'Ball Bearing 6205', 542, PCS, 'Deep groove, sealed on both sides'],
  [5002, 'BRG-22212', 'Roller Bearing 22212', 542, PCS, 'Spherical, for the conveyor drums'],
  [5003, 'BLT-B.72', 'V-Belt B72', 542, PCS, 'Wrapped, oil resistant'],
  [5004, 'BRG-UCP208', 'Pillow Block Bearing & Housing, cast iron, 40 mm bore', 542, PCS, ''],
  [5005, 'RAW-GYP', 'Gypsum 95%', 541, KG, 'Natural, crushed to 30 mm'],
  [5006, 'RAW-LIM', 'Limestone (চুনাপাথর)', 541, KG, 'At least 85% calcium carbonate'],
  [5007, 'RAW-ASH', 'Fly Ash', 541, KG, 'Class F, dry'],
  [5008, 'CBL-3+1', 'Power Cable 3+1 core', 544, METRE, 'Copper, armoured, 16 mm²'],
  [5009, 'SRV-MOT', 'Motor Rewinding', 545, JOB, 'Up to 30 kW, with a test report'],
  [5010, 'SRV-AC', 'Air Conditioner Servicing', 545, JOB, 'Split units, gas included'],
  [5011, 'AST-LAP', 'Laptop 14"', 546, PCS, '16 GB memory, three years of warranty'],
  [5012, 'AST-DSK', "Manager's Desk", 546, PCS, 'Oak veneer, 160 × 80 cm'],
];

/** Two hundred of one sub-category, for the longest documents. */
const BOLTS = Array.from({ length: 200 }, (_, n): Entry => {
  // Twenty lengths for each of ten diameters, so no size comes twice: n = 0 gives M6x20, 19 gives
  // M6x115, 20 starts again at M8x20, and 199 ends with M24x115.
  const size = `M${6 + 2 * Math.floor(n / 20)}x${20 + 5 * (n % 20)}`;
  return [5101 + n, `HEX-${size}`, `Hex Bolt ${size}`, 543, PCS, 'Zinc plated, grade 8.8'];
});

/**
 * The bolts take the ids 5101 to 5300, so a named item added above needs an id outside that range.
 */
export const ITEMS = [...NAMED, ...BOLTS].map(
  ([id, code, name, subCategory, uom, description]): Item => ({
    id,
    code,
    name,
    subCategory,
    uom,
    description,
  }),
);

export const BOLT_IDS = BOLTS.map(([id]) => id);

export function item(id: Id): Item {
  return listed(ITEMS, id, 'item');
}

/**
 * For item 5001 the way goes from sub-category 542 to category 522 and type 502, a standard
 * request. A sub-category without an entry in the list would throw at the second lookup.
 */
export function classOf(one: Item) {
  const subCategory = SUB_CATEGORIES.find(({ id }) => id === one.subCategory)!;
  const category = CATEGORIES.find(({ id }) => id === subCategory.category)!;
  return { subCategory, category, type: ITEM_TYPES.find(({ id }) => id === category.type)! };
}

/**
 * For `SERVICE_PR` these are 5009 and 5010; for `STANDARD_PR`, the eight named materials and parts
 * and all the bolts.
 */
export const itemsFor = (requestType: Id) =>
  ITEMS.filter((one) => classOf(one).type.requestType === requestType);

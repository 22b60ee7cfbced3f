/*
 * Holds fixed tables of cost elements, profit centres and cost centres, and answers which of them
 * go together. A cost centre is the link: it belongs to one unit and lists the ids of the elements
 * and profit centres that go with it. Lookups take the unit as well as the centre, so a centre of
 * another unit counts as unknown.
 */
import type { Id } from './world';

// What the ERP books a cost on.

type Named = { id: Id; name: string };

export const COST_ELEMENTS: Named[] = [
  { id: 6101, name: 'Local Conveyance' },
  { id: 6102, name: 'Tour & Travel' },
  { id: 6103, name: 'Daily Allowance' },
  { id: 6104, name: 'Entertainment' },
  { id: 6105, name: 'Printing & Stationery' },
  { id: 6106, name: 'Repair & Maintenance of Plant, Machinery and Equipment' },
  { id: 6107, name: 'Sales Promotion' },
];

export const PROFIT_CENTERS: (Named & { unit: Id })[] = [
  { id: 6201, unit: 4, name: 'Corporate Services' },
  { id: 6202, unit: 4, name: 'Trading' },
  { id: 6203, unit: 52, name: 'Bagged Cement' },
  { id: 6204, unit: 52, name: 'Bulk Cement' },
  { id: 6205, unit: 184, name: 'Bakery' },
  { id: 6206, unit: 184, name: 'Frozen Foods' },
];

/** Booked in every cost centre. */
const USUAL = [6101, 6102, 6103, 6104];

/** Marlowend Foods ties no profit centre to a cost centre: any of its own goes with any. */
export const COST_CENTERS: (Named & { unit: Id; elements: Id[]; profitCenters: Id[] })[] = [
  { id: 6001, unit: 4, name: 'Head Office', elements: [...USUAL, 6105], profitCenters: [6201] },
  { id: 6002, unit: 4, name: 'Sales', elements: [...USUAL, 6107], profitCenters: [6201, 6202] },
  { id: 6003, unit: 52, name: 'Kiln', elements: [...USUAL, 6106], profitCenters: [6203, 6204] },
  { id: 6004, unit: 52, name: 'Dealer Sales', elements: [...USUAL, 6107], profitCenters: [6203] },
  { id: 6005, unit: 184, name: 'Kitchen', elements: [...USUAL, 6106], profitCenters: [] },
  { id: 6006, unit: 184, name: 'Outlets', elements: [...USUAL, 6107], profitCenters: [] },
];

export const costCentersOf = (unit: Id) => COST_CENTERS.filter((one) => one.unit === unit);

/**
 * Undefined when the centre is not the unit's: 6001 is found for unit 4 but not for unit 52. The
 * callers' `?.` turns that into an empty list.
 */
const costCenter = (unit: Id, id: Id) => costCentersOf(unit).find((one) => one.id === id);

/**
 * Keeps the order of `COST_ELEMENTS`. Unit 4 with centre 6002 gives 6101 to 6104 and 6107; the
 * centre 0 has no special meaning here and gives none.
 */
export const costElementsOf = (unit: Id, center: Id) =>
  COST_ELEMENTS.filter(({ id }) => costCenter(unit, center)?.elements.includes(id));

/** For the cost centre 0, all of the unit's. */
export const profitCentersOf = (unit: Id, center: Id) =>
  PROFIT_CENTERS.filter((one) =>
    center === 0 ? one.unit === unit : costCenter(unit, center)?.profitCenters.includes(one.id),
  );

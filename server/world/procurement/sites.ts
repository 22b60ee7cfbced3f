import type { Person } from '../people';
import { listed, Refusal, type Id } from '../world';

export const [LOCAL, FOREIGN, FABRICATION] = [11, 12, 13];

export const ORGANISATIONS = [
  { id: LOCAL, name: 'Local Procurement' },
  { id: FOREIGN, name: 'Foreign Procurement' },
  { id: FABRICATION, name: 'Own Fabrication' },
];

export const PLANTS = [
  { id: 71, unit: 4, name: 'North Works' },
  { id: 72, unit: 4, name: 'River Works' },
  { id: 73, unit: 52, name: 'Quistral Mill' },
  { id: 74, unit: 184, name: 'Tongi Bakery' },
];

export const WAREHOUSES = [
  { id: 81, plant: 71, name: 'North Main Store', address: 'Gate 2, North Works, Gazipur' },
  { id: 82, plant: 71, name: 'Spares & Tools Store', address: 'Shed 5, North Works, Gazipur' },
  { id: 83, plant: 72, name: 'River Jetty Store', address: 'Jetty Road, Munshiganj' },
  { id: 84, plant: 73, name: 'Clinker Yard', address: 'Mill Ghat, Narayanganj' },
  { id: 85, plant: 74, name: 'Cold Store (হিমাগার)', address: 'Plot 7, Tongi, Gazipur' },
];

/** Who buys, and where the goods go. Every document of the chain has one. */
export type Site = { unit: Id; org: Id; plant: Id; warehouse: Id };

/** Where the sample documents are, unless they say otherwise: in the purchaser's own unit. */
export const USUAL_SITE: Site = { unit: 4, org: LOCAL, plant: 71, warehouse: 81 };

/** And where the foreign ones are. */
export const ABROAD = { org: FOREIGN, plant: 72, warehouse: 83 };

/** Who is granted a unit may use all its plants, and their warehouses. */
export const plantsOf = (one: Person | undefined, unit: Id) =>
  PLANTS.filter((plant) => plant.unit === unit && one?.erpUnits.includes(unit));

export const warehousesOf = (one: Person | undefined, unit: Id, plant: Id) =>
  plantsOf(one, unit).some(({ id }) => id === plant)
    ? WAREHOUSES.filter((warehouse) => warehouse.plant === plant)
    : [];

/** Whether somebody works for the unit that buys there. A supplier works for none. */
export const worksFor = ({ partner, erpUnits }: Person, { unit }: Pick<Site, 'unit'>) =>
  partner === undefined && erpUnits.includes(unit);

export function checkSite(actor: Person, { unit, org, plant, warehouse }: Site) {
  listed(ORGANISATIONS, org, 'purchase organization');
  if (!warehousesOf(actor, unit, plant).some(({ id }) => id === warehouse))
    throw new Refusal('You cannot buy for this plant and warehouse.');
}

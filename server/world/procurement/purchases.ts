import { addDays, today, type Day } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { ordersBought } from './orders';
import { AMBERTIDE, MEGHNA, O_FARROW, TINDERVALE } from './suppliers';

/** One item as it was bought once. The rate is in taka. */
export type Purchase = {
  item: Id;
  partner: Id;
  quantity: number;
  rate: number;
  on: Day;
  /** The order's; missing in an older purchase. */
  code?: string;
};

/** From before the sandbox's own documents. */
const oldPurchases = recordsOf<Purchase>();

/** A link whose documents buy something adds its line. */
const SOURCES: ((world: World) => Purchase[])[] = [oldPurchases, ordersBought];

/** Oldest first. Of two on one day, the one that was entered later comes later. */
const purchasesOf = (world: World, item: Id) =>
  SOURCES.flatMap((source) => source(world))
    .filter((purchase) => purchase.item === item)
    .sort((a, b) => a.on.localeCompare(b.on));

export const lastPurchaseOf = (world: World, item: Id) => purchasesOf(world, item).at(-1);

/** The last few before this order, the newest first. */
export function purchasesBefore(world: World, item: Id, order: string) {
  const all = purchasesOf(world, item);
  const place = all.findIndex(({ code }) => code === order);
  return all
    .slice(0, place < 0 ? undefined : place)
    .slice(-5)
    .reverse();
}

/** Who has sold this item, by what each took for it last: the cheapest first. */
export function sellersOf(world: World, item: Id) {
  const lastRates = new Map(purchasesOf(world, item).map(({ partner, rate }) => [partner, rate]));
  return [...lastRates].sort(([, a], [, b]) => a - b).map(([partner]) => partner);
}

const OLD: [item: Id, partner: Id, quantity: number, rate: number, daysAgo: number][] = [
  [5001, O_FARROW, 60, 412.5, 95],
  [5001, AMBERTIDE, 24, 385, 410],
  [5002, AMBERTIDE, 8, 3050, 130],
  [5003, MEGHNA, 30, 575, 62],
  [5005, TINDERVALE, 15_000, 4.85, 88],
  [5008, TINDERVALE, 2500, 768, 240],
];

/** The other items have never been bought. */
export function recallOldPurchases(world: World) {
  for (const [item, partner, quantity, rate, daysAgo] of OLD)
    oldPurchases(world).push({
      item,
      partner,
      quantity,
      rate,
      on: addDays(today(world), -daysAgo),
    });
}

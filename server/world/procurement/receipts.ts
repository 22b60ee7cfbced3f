import { quantityOf } from '../sums';
import type { Day } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { WAREHOUSES } from './sites';

type ReceiptLine = {
  id: Id;
  /** The order's line. */
  line: Id;
  /** The line of the supplier's delivery with which the goods came, if it was received from there. */
  delivered?: Id;
  quantity: number;
  location: Id;
};

/** Goods that have arrived for one order. */
export type Receipt = {
  id: Id;
  code: string;
  order: Id;
  by: Id;
  dated: Day;
  /** The supplier's papers. */
  challan: { number: string; date: Day };
  vatChallan: string;
  /** As entered, in taka. */
  vat: number;
  gateEntry: string;
  comments: string;
  files: string[];
  lines: ReceiptLine[];
};

export const receipts = recordsOf<Receipt>();

export const findReceipt = (world: World, id: Id) => receipts(world).find((one) => one.id === id);

export const receiptsOf = (world: World, order: Id) =>
  receipts(world).filter((one) => one.order === order);

/** What has arrived of an order's line. */
export const receivedOf = (world: World, orderLine: Id) =>
  quantityOf(
    receipts(world).flatMap(({ lines }) => lines.filter(({ line }) => line === orderLine)),
  );

/** What has arrived of a whole order, whatever the units of its lines. */
export const receivedInAll = (world: World, { id }: { id: Id }) =>
  quantityOf(receiptsOf(world, id).flatMap(({ lines }) => lines));

/** Where a store puts things. */
export const LOCATIONS = WAREHOUSES.flatMap(({ id: warehouse }) => [
  { id: warehouse * 10 + 1, warehouse, name: 'Ground Floor', bin: `${warehouse}-G1` },
  { id: warehouse * 10 + 2, warehouse, name: 'Upper Racks (উপরের তাক)', bin: `${warehouse}-U4` },
]);

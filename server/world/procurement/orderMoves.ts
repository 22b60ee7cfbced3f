import { storePhoto } from '../papers';
import { person } from '../people';
import { addDays, today } from '../time';
import { listed, type Id, type World } from '../world';
import { classOf, item } from './items';
import { changeOrder, offeredOf, raiseOrder, type OrderWish } from './ordering';
import { FROM_REQUEST, FROM_RFQ, LEDGERS, ORDER_TYPES, orders, WITHOUT_REFERENCE } from './orders';
import { findQuotation, FOB } from './quotations';
import { findRequest } from './requests';
import { FOREIGN, USUAL_SITE, WAREHOUSES, type Site } from './sites';
import { AMBERTIDE, DOLLAR, TAKA } from './suppliers';

/** What matters to a test or a story. */
export type OrderSketch = {
  site?: Partial<Site>;
  partner?: Id;
  /** A price is for one unit; without one, an RFQ's own is taken, or 100. VAT is in per cent. */
  lines?: [item: Id, quantity: number, price?: number, vat?: number][];
  /** On what the lines of a service are booked. */
  costs?: OrderWish['lines'][number]['costs'];
} & Partial<Omit<OrderWish, 'site' | 'partner' | 'lines'>>;

const USUAL_LINES: NonNullable<OrderSketch['lines']> = [
  [5004, 6, 1850, 7.5],
  [5003, 20, 560],
];

const NO_COSTS = { controlling: 0, profit: 0, center: 0, element: 0 };

/** Each throws the rules' refusal. */
export const orderMoves = {
  /**
   * Orders these lines; of a request or an RFQ, by default all that is still open. Answers the order's
   * id: `play('approve document', id)`.
   */
  'raise order'(world: World, login: string, sketch: OrderSketch = {}, of: Id = 0) {
    const [request, rfq] = [findRequest(world, of), findQuotation(world, of)];
    const source = request ?? rfq;
    const reference = request ? FROM_REQUEST : rfq ? FROM_RFQ : WITHOUT_REFERENCE;
    const { site: place, partner = AMBERTIDE, lines: named, costs = NO_COSTS, ...rest } = sketch;
    const site = { ...USUAL_SITE, ...source?.site, ...place };
    const offered = offeredOf(world, reference, of, partner);
    const open = offered.flatMap((one): typeof USUAL_LINES =>
      one.open > 0 ? [[one.item, one.open]] : [],
    );
    const lines = named ?? (source ? open : USUAL_LINES);
    const { requestType } = classOf(item(lines[0]?.[0] ?? 0)).type;

    const wish: OrderWish = {
      site,
      partner,
      reference,
      type: ORDER_TYPES.find((one) => one.requestType === requestType)!.id,
      ledger: LEDGERS[1]!.id,
      dated: today(world),
      validUntil: addDays(today(world), 10),
      address: WAREHOUSES.find(({ id }) => id === site.warehouse)!.address,
      currency: site.org === FOREIGN ? DOLLAR : TAKA,
      incoterm: site.org === FOREIGN ? FOB : 0,
      payment: { terms: 2, daysAfterDelivery: 30, advance: 0 },
      lastShipment: addDays(today(world), 7),
      supplierReference: { text: 'Offer by mail', date: today(world) },
      charges: { freight: 0, discount: 0, commission: 0, other: 0 },
      terms: '',
      lines: lines.map(([id, quantity, price, vat]) => {
        const offer = offered.find((one) => one.item === id);
        return {
          item: id,
          quantity,
          price: price ?? offer?.price ?? 100,
          vat: vat ?? offer?.vat ?? 0,
          vatIn: 'per cent',
          description: '',
          costs,
          document: source?.id,
        };
      }),
      ...rest,
    };
    return raiseOrder(world, person(world, login), wish, [
      storePhoto(world, 'Signed offer.png').key,
    ]).id;
  },

  /** Orders other quantities, line by line. */
  'correct order'(world: World, login: string, id: Id, quantities: number[]) {
    const order = listed(orders(world), id, 'purchase order');
    const lines = order.lines.map(({ from, ...line }, at) => ({
      ...line,
      document: from?.document,
      quantity: quantities[at] ?? line.quantity,
    }));
    changeOrder(world, person(world, login), id, { ...order, lines });
  },
};

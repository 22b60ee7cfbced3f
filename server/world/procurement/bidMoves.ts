import { storePdf, storePhoto } from '../papers';
import { person } from '../people';
import { addDays, today } from '../time';
import type { Id, World } from '../world';
import { placeBid, type BidWish, type LineWish } from './bidding';
import { biddersOf, type Bidder } from './bids';
import { findQuotation, FOB } from './quotations';
import { PORTS } from './shipping';
import { FOREIGN } from './sites';

/** What matters to a test or a story. */
export type BidSketch = Omit<BidWish, 'lines'> & {
  /**
   * One for each line of the RFQ, in its order; 0 leaves a line as it was. Abroad, a line may have
   * rates by port (`{ Singapore: 41, Salalah: 39 }`); a bare number is that of the first port.
   */
  rates: (number | Record<string, number>)[];
  /** In per cent, on every line. */
  vat?: number;
  description?: string;
  /** The supplier's number, when a purchaser enters the bid. */
  partner?: Id;
  /** A photographed price list goes with the offer. */
  withPicture?: boolean;
};

const offerSheet = (world: World, title: string) =>
  storePdf(world, 'Offer.pdf', [
    { style: 'title', text: 'Our offer' },
    { style: 'heading', text: title },
    { style: 'text', text: 'Our rates hold for 30 days.' },
  ]);

/** A supplier on an RFQ to which it has to be invited. */
export function bidderOn(world: World, id: Id, partner: Id | undefined): Bidder {
  const rfq = findQuotation(world, id);
  const bidder = rfq && biddersOf(rfq).find(({ invitation }) => invitation.partner === partner);
  if (!bidder) throw new Error(`Supplier ${partner} is not invited to RFQ ${id}`);
  return bidder;
}

const portsOf = (rates: BidSketch['rates'][number]): LineWish['ports'] =>
  Object.entries(typeof rates === 'number' ? { [PORTS[0]!.name]: rates } : rates).map(
    ([port, rate]) => ({
      port: PORTS.find(({ name }) => name === port)?.id ?? 0,
      rate,
      remark: `Loaded at ${port} within a week`,
    }),
  );

/** Each throws the rules' refusal. */
export const bidMoves = {
  /** Answers the bid's id. */
  bid(world: World, login: string, id: Id, sketch: BidSketch) {
    const actor = person(world, login);
    const {
      rates,
      vat,
      description,
      partner = actor.partner,
      shipment,
      withPicture,
      ...head
    } = sketch;
    const bidder = bidderOn(world, id, partner);
    const { rfq } = bidder;

    const isForeign = rfq.site.org === FOREIGN;
    const lines = bidder.invitation.slots.map(({ id: slot }, place): LineWish => {
      const rate = rates[place] ?? 0;
      if (isForeign) return { slot, description, ports: portsOf(rate) };
      return { slot, description, rate: Number(rate), vat };
    });
    const [departs, arrives] = [addDays(today(world), 7), addDays(today(world), 21)];
    const files = [
      offerSheet(world, rfq.title),
      ...(withPicture ? [storePhoto(world, 'Price list.png')] : []),
    ];
    return placeBid(world, actor, bidder, {
      lines,
      files: files.map(({ key }) => key),
      shipment: { mode: 'By Sea', incoterm: FOB, departs, arrives, ...shipment },
      ...head,
    }).id;
  },
};

/*
 * Runs an exchange on which colleagues offer, ask for and sell shares of the companies. No balance
 * is stored: what somebody holds is worked out from the transfers each time, and an advert counts
 * as sold once a transfer names it. An advert goes from advertise through requestToBuy to sell,
 * and the last two start from openAdvert, which refuses an advert that is unknown or sold.
 */
import { findPerson, type Person } from '../people';
import { quantityOf } from '../sums';
import { tell } from '../tell';
import { now, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

/** Each company has one kind of share, at a fixed rate. */
export const SHARES = [
  { id: 841, unit: 4, company: 'Dreswick', rate: 120.5 },
  { id: 842, unit: 52, company: 'Quistral Cement', rate: 84 },
  { id: 843, unit: 184, company: 'Marlowend Foods', rate: 47.25 },
  {
    id: 844,
    unit: 191,
    company: 'Dreswick Shipping, Inland Waterways & Port Services',
    rate: 1310,
  },
  { id: 845, unit: 192, company: 'কর্ণফুলী টেক্সটাইলস', rate: 65 },
];

export const shareOf = (id: Id) => {
  const share = SHARES.find((one) => one.id === id);
  if (!share) throw new Refusal('No such share');
  return share;
};

export type Advert = { id: Id; seller: Id; share: Id; quantity: number; at: Time };
type Bid = { advert: Id; buyer: Id };
/** Shares that changed hands: first given out by their company, then sold by an advert. */
type Transfer = { share: Id; quantity: number; to: Id; from?: Id; advert?: Id };

export const adverts = recordsOf<Advert>();
const bids = recordsOf<Bid>();
const transfers = recordsOf<Transfer>();

/**
 * Has no from and no advert, so it lowers nobody's holding and can never pass for a sale.
 */
export const giveOut = (world: World, to: Person, share: Id, quantity: number) =>
  transfers(world).push({ share, quantity, to: to.id });

/**
 * Undefined means that the advert is still open. There is one sale at most, since sell refuses an
 * advert that has one.
 */
export const saleOf = (world: World, { id }: Advert) =>
  transfers(world).find(({ advert }) => advert === id);

export const biddersFor = (world: World, { id }: Advert) =>
  bids(world)
    .filter(({ advert }) => advert === id)
    .map(({ buyer }) => buyer);

/**
 * With areSold true it gives the seller's sold adverts, with false those still open.
 */
export const advertsOf = (world: World, seller: Id, areSold: boolean) =>
  adverts(world).filter(
    (one) => one.seller === seller && (saleOf(world, one) !== undefined) === areSold,
  );

/** Every share that somebody holds, or has up for sale. */
export const holdingsOf = (world: World, employee: Id) =>
  SHARES.flatMap((share) => {
    const own = transfers(world).filter((one) => one.share === share.id);
    // What came in less what went out: somebody given 15 who sold 3 holds 12.
    const held =
      quantityOf(own.filter(({ to }) => to === employee)) -
      quantityOf(own.filter(({ from }) => from === employee));
    // Sold adverts have to stay out, as their quantity has left the holding already and would be
    // taken off twice.
    const open = advertsOf(world, employee, false).filter((one) => one.share === share.id);
    // The empty array makes flatMap drop a share of which nothing is held.
    return held > 0 ? { share, held, advertised: quantityOf(open) } : [];
  });

export function advertise(world: World, seller: Person, share: Id, quantity: number) {
  const holding = holdingsOf(world, seller.id).find((one) => one.share.id === share);
  // Open adverts tie up their shares: of 12 held with 2 on offer, 10 are free. This keeps all open
  // adverts together within the holding.
  const free = holding ? holding.held - holding.advertised : 0;
  // Number.isInteger also turns away NaN and fractions, which the comparison with the free shares
  // could let through.
  if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('Offer at least one share');
  if (quantity > free) throw new Refusal(`You can offer only ${free} of these shares`);
  const advert = { id: nextId(world), seller: seller.id, share, quantity, at: now(world) };
  adverts(world).push(advert);
  return advert;
}

function openAdvert(world: World, id: Id) {
  const advert = adverts(world).find((one) => one.id === id);
  if (!advert) throw new Refusal('This advert is not there any more');
  if (saleOf(world, advert)) throw new Refusal('These shares have been sold');
  return advert;
}

export function requestToBuy(world: World, buyer: Person, id: Id) {
  const advert = openAdvert(world, id);
  if (advert.seller === buyer.id) throw new Refusal('These are your own shares');
  // One request for each buyer and advert, so the seller is told only once.
  if (biddersFor(world, advert).includes(buyer.id))
    throw new Refusal('You have asked for them already');
  bids(world).push({ advert: id, buyer: buyer.id });
  const { company } = shareOf(advert.share);
  tell(world, findPerson(world, advert.seller)!, {
    title: 'Share Exchange',
    text: `${buyer.name} wants to buy your ${advert.quantity} shares of ${company}`,
    from: buyer.id,
  });
}

/** The whole advert goes to one of those who asked for it. */
export function sell(world: World, seller: Person, id: Id, buyer: Id) {
  const advert = openAdvert(world, id);
  if (advert.seller !== seller.id) throw new Refusal('These are not your shares');
  if (!biddersFor(world, advert).includes(buyer))
    throw new Refusal('This colleague has not asked for them');
  const { share, quantity } = advert;
  // This one record does three things: it closes the advert, lowers the seller's holding and
  // raises the buyer's. The holding is not checked again, because advertise has kept the quantity
  // back. The other requests stay stored, but openAdvert now stops them from being met.
  transfers(world).push({ share, quantity, from: seller.id, to: buyer, advert: id });
  tell(world, findPerson(world, buyer)!, {
    title: 'Share Exchange',
    text: `${quantity} shares of ${shareOf(share).company} are yours now`,
    from: seller.id,
  });
}

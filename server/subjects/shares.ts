/*
 * Answers the exchange on which employees offer their shares to one another. A holder advertises
 * part of a holding, others ask to buy it, and the seller picks one of them, which makes the sale.
 * Adverts, bidders and sales live in the world; the helpers here only shape them into rows, and
 * `statusFor` works out how an advert stands for the one who looks. The three moves run within
 * `acting`, so a broken rule comes back as a refusal.
 */
import { matches, option } from '../core/answers';
import { person } from '../world/people';
import {
  adverts,
  advertise,
  advertsOf,
  biddersFor,
  holdingsOf,
  requestToBuy,
  saleOf,
  sell,
  shareOf,
  SHARES,
  type Advert,
} from '../world/shares/shares';
import { quantityOf, sum, tidy } from '../world/sums';
import type { Id, World } from '../world/world';
import { acting, type Call, type Subject } from './subject';

/**
 * These fields describe the kind of share and are spread into both holding rows and advert rows,
 * so a change here shows in both.
 */
const shareFields = (id: Id) => {
  const { unit, company, rate } = shareOf(id);
  return { companyShareId: id, businessUnitId: unit, businessUnitName: company, shareRate: rate };
};

/**
 * What is on offer still belongs to the holder: with 100 held and 30 advertised, `shareQty` is 100
 * and `availableShareQty` 70. The value is reckoned on all 100.
 */
const holdingRows = ({ world, me }: Call) =>
  holdingsOf(world, me.id).map(({ share, held, advertised }) => ({
    ...shareFields(share.id),
    shareQty: held,
    shareValue: tidy(held * share.rate),
    advertiseShareQty: advertised,
    availableShareQty: held - advertised,
  }));

/**
 * Here `shareQty` is the quantity on offer, whereas in a holding row it is the quantity held.
 */
const advertRow = (one: Advert) => ({
  ...shareFields(one.share),
  advertiseId: one.id,
  shareQty: one.quantity,
});

/** What an advert is to somebody who might buy it; nothing once it has gone by unnoticed. */
function statusFor(world: World, advert: Advert, viewer: Id) {
  const sale = saleOf(world, advert);
  // Who asked matters before and after the sale. Unsold, an advert is Requested or New; sold, it
  // is Gained by the buyer and Lost to the others who asked. For somebody who never asked, a sold
  // advert has no status, and so it matches none of the lists.
  const hasAsked = biddersFor(world, advert).includes(viewer);
  if (!sale) return hasAsked ? 'Requested' : 'New';
  if (hasAsked) return sale.to === viewer ? 'Gained' : 'Lost';
}

const found = (rows: { id: Id; name: string }[], { query }: Call) =>
  rows.filter(({ name }) => matches(query.text('search'), name)).map(option);

export const shareExchange: Subject = {
  'GET /ShareExchange/EmployeeShareDashBoard': (call) => {
    const rows = holdingRows(call);
    return {
      totalShareCount: sum(rows.map(({ shareQty }) => shareQty)),
      totalShareValue: sum(rows.map(({ shareValue }) => shareValue)),
      shareDetails: rows,
    };
  },

  'GET /ShareExchange/BusinessUnitsOfShare': (call) =>
    found(
      SHARES.map(({ unit, company }) => ({ id: unit, name: company })),
      call,
    ),

  'GET /ShareExchange/SellersOfShare': (call) => {
    // The set keeps a seller with several adverts from being offered more than once.
    const sellers = [...new Set(adverts(call.world).map(({ seller }) => seller))];
    return found(
      sellers.map((id) => person(call.world, id)),
      call,
    );
  },

  'GET /ShareExchange/GetSharesToBuy': ({ world, me, query }) => {
    // Zero stands for no choice: it lets through the adverts of every unit or seller.
    const [unit, seller] = [query.int('businessUnitId'), query.int('sellerEmployeeId')];
    return adverts(world)
      .filter((one) => unit === 0 || shareOf(one.share).unit === unit)
      .filter((one) => seller === 0 || one.seller === seller)
      .filter((one) => statusFor(world, one, me.id) === query.text('status'))
      .map((one) => {
        const { name, designation } = person(world, one.seller);
        return {
          ...advertRow(one),
          status: query.text('status'),
          sellerEmployeeId: one.seller,
          sellerEmployeeName: name,
          sellerEmployeeDesignation: designation,
        };
      });
  },

  'POST /ShareExchange/RequestToBuyThisShare': acting(({ world, me, body }) => {
    requestToBuy(world, me, body.int('advertiseId'));
    return 'The seller has your request';
  }),

  'GET /ShareExchange/GetAllSellingShares': ({ world, me, query }) => {
    // The order of `[false, true]` must match the names on the left: unsold adverts first, sold
    // ones second.
    const [pending, sold] = [false, true].map((areSold) => advertsOf(world, me.id, areSold));
    // Any status other than 'Sold' gives the pending list. Both totals are sent either way; only
    // the rows depend on the choice.
    const isSold = query.text('status') === 'Sold';
    return {
      totalShareQty: sum(holdingsOf(world, me.id).map(({ held }) => held)),
      totalPendingToSellQty: quantityOf(pending!),
      totalSoldQty: quantityOf(sold!),
      allSellingShares: (isSold ? sold : pending)!.map((one) => ({
        ...advertRow(one),
        requestCount: biddersFor(world, one).length,
        status: isSold ? 'Sold' : 'Pending',
      })),
    };
  },

  'GET /ShareExchange/GetAvailableSharesToSell': (call) => {
    const rows = holdingRows(call);
    // The totals are summed from the very rows that are sent, so they agree with the list below
    // them.
    const advertised = sum(rows.map(({ advertiseShareQty }) => advertiseShareQty));
    const held = sum(rows.map(({ shareQty }) => shareQty));
    return {
      totalShareQty: held,
      totalAdvertiseQty: advertised,
      totalAvailableForAdQty: held - advertised,
      allAvailableToSell: rows,
    };
  },

  'POST /ShareExchange/CreateAdvertise': acting(({ world, me, body }) => {
    advertise(world, me, body.int('companyShareId'), body.number('shareQty'));
    return 'Your shares are on offer';
  }),

  'GET /ShareExchange/SharesBidList': ({ world, me, query }) =>
    adverts(world)
      .filter(({ id, seller }) => id === query.int('AdvertiseId') && seller === me.id)
      .flatMap((advert) =>
        biddersFor(world, advert).map((buyer) => ({
          ...advertRow(advert),
          sellerEmployeeId: advert.seller,
          buyerEmployeeId: buyer,
          buyerEmployeeName: person(world, buyer).name,
          buyerDesignation: person(world, buyer).designation,
        })),
      ),

  'POST /ShareExchange/SoldThisShare': acting(({ world, me, body }) => {
    // The seller is whoever is signed in; the body names only the advert and the buyer.
    sell(world, me, body.int('advertiseId'), body.int('buyerEmployeeId'));
    return 'The shares have changed hands';
  }),
};

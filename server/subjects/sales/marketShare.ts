/*
 * Answers the market share requests: lists of entered quantities, and two moves that write them.
 * The figures are read through `sharesIn`, which narrows by business unit, period and perhaps
 * territory, and `shareRow` gives them the field names of the answer. The moves turn the body into
 * plain rows and leave the rules to the world, whose refusals `acting` turns into answers.
 */
import { periodIn } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
import { TERRITORIES } from '../../world/sales/market';
import {
  COMPANIES,
  correctShares,
  enterShares,
  sharesBetween,
  type Share,
} from '../../world/sales/marketShare';
import { sum } from '../../world/sums';
import type { World } from '../../world/world';
import { acting, type Subject } from '../subject';

/** Without a territory, those of all. */
function sharesIn(world: World, query: Fields) {
  // The period goes to `sharesBetween` with the unit; the territory is optional and so is sifted
  // afterwards.
  const { first, last } = periodIn(query);
  return sharesBetween(world, query.int('BusinessUnitId'), first, last).filter(
    ({ territory }) => !query.has('TerritoryId') || territory === query.int('TerritoryId'),
  );
}

/**
 * The last four fields are constant zeros, not figures worked out from the share.
 */
const shareRow = (one: Share) => ({
  intId: one.id,
  companyId: one.company,
  companyName: nameIn(COMPANIES, one.company),
  quantity: one.quantity,
  monthId: one.month,
  yearId: one.year,
  territoryId: one.territory,
  territoryName: nameIn(TERRITORIES, one.territory),
  totalOutlet: 0,
  vuskOutlet: 0,
  coverage: 0,
  sharePerCentage: 0,
});

/** Of the same territory and month. */
const isBeside = (one: Share) => (other: Share) =>
  other.territory === one.territory && other.year === one.year && other.month === one.month;

export const marketShare: Subject = {
  'GET /tms/LigterLoadUnload/GetMarketShareSalesContributionPagination': ({ world, query }) => {
    const found = sharesIn(world, query);
    // One row stays for each territory and month: a share is kept when the first one beside it is
    // itself. Shares of 40 and 2.5 in one June become a single row of 42.5, which still bears the
    // id and company of the first.
    const data = found
      .filter((one, at) => found.findIndex(isBeside(one)) === at)
      .map((first) => ({
        ...shareRow(first),
        quantity: sum(found.filter(isBeside(first)).map(({ quantity }) => quantity)),
      }));
    // The count is of the summed rows, not of the shares behind them.
    return { data, totalCount: data.length };
  },

  'GET /tms/LigterLoadUnload/GetMarketShareByTerritoryNDate': ({ world, query }) =>
    sharesIn(world, query).map(shareRow),

  'GET /tms/LigterLoadUnload/GetMarketShareSalesContributionByTerritoryId': ({ query }) =>
    query.has('TerritoryId')
      ? COMPANIES.map(({ id, name }) => ({ intId: id, companyName: name }))
      : [],

  'POST /tms/LigterLoadUnload/CreateMarketShareSalesContribution': acting(({ world, me, body }) => {
    const rows = body.list().map((row) => ({
      unit: row.int('businessUnitId'),
      territory: row.int('territoryId'),
      company: row.int('companyId'),
      month: row.int('monthId'),
      year: row.int('yearId'),
      quantity: row.number('quantity'),
    }));
    enterShares(world, me, rows);
    return 'Market share saved';
  }),

  'PUT /tms/LigterLoadUnload/EditMarketShareSalesContribution': acting(({ world, me, body }) => {
    // Only the id and the quantity are read, so a changed territory, company or month in a sent
    // row has no effect.
    const rows = body
      .list()
      .map((row) => ({ id: row.int('intId'), quantity: row.number('quantity') }));
    correctShares(world, me, rows);
    return 'Market share changed';
  }),
};

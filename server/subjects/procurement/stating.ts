/*
 * Takes in what purchasers post about a comparative statement: places for suppliers, a split of
 * the items, costs, or its deletion. The bodies are plain lists whose rows repeat the RFQ, so
 * shared reads it once and refuses an empty or mixed list. Each handler then turns the rows into
 * the world's terms and hands them over in one call, which applies the rules of the purchase
 * itself.
 */
import type { Fields } from '../../core/fields';
import { COST_HEADS } from '../../world/procurement/statements';
import {
  deleteStatement,
  enterCosts,
  givePlaces,
  splitItems,
} from '../../world/procurement/stating';
import { Refusal } from '../../world/world';
import { acting, type Subject } from '../subject';

/** Every row of a body repeats what holds for all of them. */
function shared(rows: Fields[], rfqField: string) {
  // The first row speaks for all. The RFQ is compared across the rows because everything is saved
  // under this single id; the notes are not compared, so a differing note in a later row is
  // ignored.
  const [first] = rows;
  if (!first) throw new Refusal('A CS needs at least one item.');
  if (rows.some((row) => row.int(rfqField) !== first.int(rfqField)))
    throw new Refusal('The rows belong to different RFQs.');
  return { rfq: first.int(rfqField), notes: first.text('approvalNotes') };
}

/** A foreign row has neither. */
const pricesIn = (row: Fields) => ({
  rate: row.has('rate') ? row.number('rate') : undefined,
  vat: row.has('vatPercentage') ? row.number('vatPercentage') : undefined,
});

/**
 * A port that is not ticked counts as no port, whatever id or freight charge comes along with it.
 */
const portIn = (port: Fields) =>
  port.flag('isPortSelected')
    ? { id: port.int('id'), freight: port.number('freightCharge') }
    : undefined;

/** Making and deleting a comparative statement. */
export const stating: Subject = {
  'POST /ComparativeStatement/CreateAndUpdateSupplierWiseCS': acting(({ world, me, body }) => {
    const { rfq, notes } = shared(body.list(), 'requestForQuotationId');
    // One entry for each supplier with a place. Its takes name lines of a bid by slot, and these
    // have to belong to the invitation of the same entry.
    const places = body.list().map((entry) => ({
      place: entry.int('placeNoForCs'),
      invitation: entry.int('partnerRfqId'),
      takes: entry.list('csQuantityList').map((row) => ({
        slot: row.int('rowId'),
        quantity: row.number('csQuantity'),
        ...pricesIn(row),
      })),
    }));
    givePlaces(world, me, rfq, places, notes);
    return 'The CS has been saved.';
  }),

  'POST /ComparativeStatement/CreateAndUpdateItemWiseCS': acting(({ world, me, body }) => {
    const { rfq, notes } = shared(body.list(), 'requestForQuotationId');
    // Here a row is one supplier's share of one line, so the invitation stands on each take and
    // not above a group of them. The quantity comes from takenQuantity, and a port can be chosen
    // for each share.
    const takes = body.list().map((row) => ({
      invitation: row.int('partnerRfqId'),
      slot: row.int('rowId'),
      quantity: row.number('takenQuantity'),
      ...pricesIn(row),
      port: portIn(row.record('portList')),
    }));
    splitItems(world, me, rfq, takes, notes);
    return 'The CS has been saved.';
  }),

  'POST /ComparativeStatement/DeleteComparativeStatement': acting(({ world, me, query }) => {
    deleteStatement(world, me, query.int('requestForQuotationId'));
    return 'The CS has been deleted.';
  }),

  'GET /ComparativeStatement/GetByCostComponentByUnit': () =>
    COST_HEADS.map(({ id, name }) => ({ intCostComponentId: id, strCostComponentName: name })),

  'POST /ComparativeStatement/CreateOrUpdateCostComponentTransaction': acting(
    ({ world, me, body }) => {
      // Having no costs is a valid answer, so this must come before shared, which would refuse an
      // empty list. Nothing is entered or removed in this case.
      if (body.list().length === 0) return 'The CS has been saved without costs.';
      // The RFQ goes by another field name in these rows, which is why shared is told what to
      // read. The notes it returns are not used.
      const { rfq } = shared(body.list(), 'intRequestForQuotationId');
      const costs = body.list().map((row) => ({
        invitation: row.int('intPartnerRfqid'),
        head: row.int('intCostComponentId'),
        currency: row.int('intCurrencyId'),
        amount: row.number('numAmount'),
      }));
      enterCosts(world, me, rfq, costs);
      return 'The CS has been saved with its costs.';
    },
  ),
};

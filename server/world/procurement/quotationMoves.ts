/*
 * Raises RFQs and ends their bidding, with defaults for whatever a caller leaves out. A request is
 * either named by its id or sketched, in which case it is raised and approved first. Its site,
 * type and open quantities then shape the wish that goes to `raiseQuotation`.
 */
import { storePdf } from '../papers';
import { person } from '../people';
import { addDays, addMinutes, now, today } from '../time';
import type { Id, World } from '../world';
import { procurementMoves, type RequestSketch } from './moves';
import { findQuotation, FOB, RFQ_TYPES, type Terms } from './quotations';
import { raiseQuotation, type QuotationWish } from './quoting';
import { findRequest } from './requests';
import { FOREIGN, WAREHOUSES } from './sites';
import { AMBERTIDE, DOLLAR, MEGHNA, O_FARROW, TAKA, TINDERVALE } from './suppliers';
import { stillOpen } from './taken';

/** What matters to a test or a story. */
export type QuotationSketch = Partial<Pick<QuotationWish, 'title' | 'suppliers' | 'lines'>> & {
  /** In how many days bidding opens; at once by default. It stays open for three. */
  opensIn?: number;
  /**
   * Merged field by field over the usual terms, while `suppliers` and `lines` replace theirs
   * whole.
   */
  terms?: Partial<Terms>;
};

const MINUTES_A_DAY = 24 * 60;

const technicalSheet = (world: World, title: string) =>
  storePdf(world, 'Technical sheet.pdf', [
    { style: 'title', text: 'Technical sheet' },
    { style: 'heading', text: title },
    { style: 'text', text: 'All goods are to be new, and to come with a test certificate.' },
  ]);

/**
 * Passes no login to the approval, so every step is taken, each by its own approver.
 */
function approvedRequest(world: World, login: string, sketch: RequestSketch) {
  const id = procurementMoves['raise request'](world, login, sketch);
  procurementMoves['approve document'](world, id);
  return id;
}

/** Each throws the rules' refusal. */
export const quotationMoves = {
  /**
   * Asks for rates on all that is still open of an approved request, or of one that is sketched here.
   * Answers the RFQ's id.
   */
  'raise quotation'(
    world: World,
    login: string,
    of: Id | RequestSketch,
    sketch: QuotationSketch = {},
  ) {
    // An id is used as it is: a request named this way gets no approval here.
    const request = typeof of === 'number' ? of : approvedRequest(world, login, of);
    const asked = findRequest(world, request);
    if (!asked) throw new Error(`There is no request ${request}`);
    const { opensIn = 0, title = asked.purpose, terms, ...sketched } = sketch;
    const isForeign = asked.site.org === FOREIGN;
    // Cuts the seconds off, so with `opensIn` 0 the opening is never later than now. An `opensIn`
    // of 5 adds 7200 minutes.
    const opens = addMinutes(`${now(world).slice(0, 16)}:00`, opensIn * MINUTES_A_DAY);
    // `sketched` comes last so that given lines or suppliers win over the defaults. The request's
    // type must occur in `RFQ_TYPES` and its warehouse in `WAREHOUSES`, or the lookups throw.
    // Delivery falls 11 days after the closing day.
    return raiseQuotation(world, person(world, login), {
      site: asked.site,
      type: RFQ_TYPES.find(({ requestType }) => requestType === asked.type)!.id,
      title,
      delivery: addDays(today(world), opensIn + 14),
      opens,
      closes: addMinutes(opens, 3 * MINUTES_A_DAY),
      showsRank: true,
      terms: {
        currency: isForeign ? DOLLAR : TAKA,
        payment: 'Credit',
        address: WAREHOUSES.find(({ id }) => id === asked.site.warehouse)!.address,
        carrier: isForeign ? '' : 'Company',
        transportCost: isForeign ? 0 : 1500,
        includes: { vat: true, tds: false, vds: true },
        conditions: 'Rates hold for 30 days. Damaged goods go back at the supplier’s cost.',
        incoterm: isForeign ? FOB : 0,
        ...terms,
      },
      lines: asked.lines.map((line) => ({
        request,
        item: line.item,
        quantity: stillOpen(world, line, 'quoted'),
        description: line.purpose,
      })),
      suppliers: [isForeign ? TINDERVALE : AMBERTIDE, O_FARROW, MEGHNA],
      files: [technicalSheet(world, title).key],
      ...sketched,
    }).id;
  },

  'close bidding'(world: World, id: Id) {
    const quotation = findQuotation(world, id);
    if (!quotation) throw new Error(`There is no RFQ ${id}`);
    quotation.closes = now(world);
    // An RFQ closed before it opened would otherwise end before it starts. One due to open in five
    // days gets the present moment for both times.
    if (quotation.opens > quotation.closes) quotation.opens = quotation.closes;
  },
};

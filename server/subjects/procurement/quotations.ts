/*
 * Serves requests for quotation: the choices a client needs to fill one in, the landing list, one
 * RFQ in full, and its creation and editing. On the way in, wishIn turns the posted fields into a
 * wish that raiseQuotation or changeQuotation carries out. On the way out, whole builds the same
 * field names from the stored RFQ, so a client can read an RFQ, change some fields and post it
 * back. The two must therefore be changed together.
 */
import { matches, option, paged, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
import { ratesFor } from '../../world/procurement/bids';
import { item, ITEMS, type Item } from '../../world/procurement/items';
import {
  findQuotation,
  INCOTERMS,
  quotations,
  RFQ_TYPES,
  type Invitation,
  type Quotation,
  type QuotationLine,
} from '../../world/procurement/quotations';
import {
  changeQuotation,
  raiseQuotation,
  type QuotationWish,
} from '../../world/procurement/quoting';
import { approvedRequests, findRequest, type Request } from '../../world/procurement/requests';
import { rfqStatusOf } from '../../world/procurement/statements';
import { CURRENCIES, SUPPLIERS } from '../../world/procurement/suppliers';
import { stillOpen } from '../../world/procurement/taken';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { fileRows, filesIn, isAt, itemFields, siteFields, siteIn } from './wire';

/**
 * An edit is read as a full wish and not as a patch, so a line or supplier that is not sent counts
 * as dropped. A referenceId of 0 means a line without a request and becomes undefined, the reverse
 * of what lineRow writes. Suppliers are read by businessPartnerId alone; the invitation's own
 * partnerRfqid is not taken from the body.
 */
const wishIn = (body: Fields): QuotationWish => ({
  site: siteIn(body),
  type: body.int('requestTypeId'),
  title: body.text('rfqTitle'),
  delivery: body.day('deliveryDate'),
  opens: body.time('quotationEntryStart'),
  closes: body.time('validTillDate'),
  showsRank: body.flag('isRankVisible'),
  terms: {
    currency: body.int('currencyId'),
    payment: body.text('paymentTerms'),
    address: body.text('deliveryAddress'),
    carrier: body.text('transportCostProvider'),
    transportCost: body.number('transportCost'),
    includes: {
      vat: body.flag('isVatAitInclude'),
      tds: body.flag('isTdsInclude'),
      vds: body.flag('isVdsInclude'),
    },
    conditions: body.text('termsAndConditions'),
    incoterm: body.int('incotermsId'),
  },
  lines: body.list('rowList').map((row) => ({
    id: row.int('rowId'),
    request: row.int('referenceId') === 0 ? undefined : row.int('referenceId'),
    item: row.int('itemId'),
    quantity: row.number('rfqquantity'),
    description: row.text('description'),
  })),
  suppliers: body.list('partnerList').map((row) => row.int('businessPartnerId')),
  files: filesIn(body),
});

const names = ({ id, code }: Quotation) => ({
  requestForQuotationId: id,
  requestForQuotationCode: code,
});

/**
 * The status is worked out for the moment of asking. The opening and closing times keep their time
 * of day, while the raising and delivery dates are given as midnight.
 */
export const landingRow = (world: World, rfq: Quotation) => ({
  ...names(rfq),
  ...siteFields(rfq.site),
  rfqTitle: rfq.title,
  rfqDate: midnight(rfq.raised),
  status: rfqStatusOf(world, rfq),
  quotationEntryStart: rfq.opens,
  validTillDate: rfq.closes,
  deliveryDate: midnight(rfq.delivery),
  requestTypeName: nameIn(RFQ_TYPES, rfq.type),
  totalItems: rfq.lines.length,
  currencyCode: CURRENCIES.find(({ id }) => id === rfq.terms.currency)?.code,
});

export function lineRow(world: World, rfq: Quotation, { from, ...line }: QuotationLine) {
  // A line may stand without a request, and then the reference fields fall back to 0, an empty
  // text or null. The referenceQuantity here is all that the request's line asks for, whereas
  // openLines uses the same name for what is still open: with 15 of 40 quoted, this says 40 and
  // openLines says 25.
  const request = from && findRequest(world, from.request);
  return {
    rowId: line.id,
    ...names(rfq),
    ...itemFields(item(line.item)),
    rfqquantity: line.quantity,
    description: line.description,
    referenceId: request?.id ?? 0,
    referenceQuantity: request?.lines.find(({ id }) => id === from?.line)?.quantity ?? 0,
    prreferenceCode: request?.code ?? '',
    purchaseRequestCode: request?.code ?? null,
    totalBidder: ratesFor(world, rfq, line.id).length,
  };
}

export function partnerRow(rfq: Quotation, { id, partner }: Invitation) {
  // The invited partner must be listed in SUPPLIERS, or taking the result apart throws. In the
  // row, partnerRfqid is the id of the invitation and businessPartnerId that of the supplier.
  const { name, code, address, phone, mail } = SUPPLIERS.find((one) => one.id === partner)!;
  return {
    partnerRfqid: id,
    ...names(rfq),
    businessPartnerId: partner,
    businessPartnerName: name,
    businessPartnerCode: code,
    businessPartnerAddress: address,
    email: mail,
    contactNumber: phone,
  };
}

function whole(world: World, rfq: Quotation) {
  const { terms } = rfq;
  // The purpose comes from the first line that has a request. Lines without one are passed over,
  // and an RFQ made up of such lines alone gets an empty purpose.
  const request = rfq.lines.find(({ from }) => from)?.from?.request;
  // isTransportCostInclude is derived from the carrier, and wishIn does not read it back, so
  // changing that flag alone has no effect on an edit.
  return {
    ...landingRow(world, rfq),
    requestTypeId: rfq.type,
    requestPurpose: request === undefined ? '' : findRequest(world, request)?.purpose,
    isRankVisible: rfq.showsRank,
    currencyId: terms.currency,
    paymentTerms: terms.payment,
    deliveryAddress: terms.address,
    isTransportCostInclude: terms.carrier !== '',
    transportCostProvider: terms.carrier,
    transportCost: terms.transportCost,
    isVatAitInclude: terms.includes.vat,
    isTdsInclude: terms.includes.tds,
    isVdsInclude: terms.includes.vds,
    termsAndConditions: terms.conditions,
    incotermsId: terms.incoterm,
    incotermsName: nameIn(INCOTERMS, terms.incoterm),
    rowList: rfq.lines.map((line) => lineRow(world, rfq, line)),
    partnerList: rfq.invited.map((invitation) => partnerRow(rfq, invitation)),
    attachmentList: fileRows(rfq.files),
  };
}

function itemOption(one: Item) {
  // Renames the four fields that an option calls differently and passes on the rest, so a field
  // added to itemFields shows up in the options too.
  const { itemId, itemName, uoMid, uoMname, ...facts } = itemFields(one);
  return { value: itemId, label: itemName, baseUomId: uoMid, baseUomName: uoMname, ...facts };
}

/** A line is offered with what no RFQ has taken of it yet. */
const openLines = (world: World, request: Request) =>
  request.lines
    .map((line) => ({
      ...itemOption(item(line.item)),
      rowId: line.id,
      purchaseRequestId: request.id,
      purchaseRequestCode: request.code,
      referenceQuantity: stillOpen(world, line, 'quoted'),
      itemPurpose: line.purpose,
    }))
    .filter(({ referenceQuantity }) => referenceQuantity > 0);

function references({ world, query }: Call) {
  // An RFQ type names the type of request it can be raised from. An unknown type name leaves
  // wanted undefined, so no request that has a type gets through. Both reference routes start
  // here, so asking for the items of a request of another type or site gives an empty list and not
  // a refusal.
  const wanted = RFQ_TYPES.find(({ name }) => name === query.text('transactiontType'));
  return approvedRequests(world)
    .filter(({ site, type }) => type === wanted?.requestType && isAt(site, siteIn(query)))
    .reverse();
}

export const requestsForQuotation: Subject = {
  'GET /EProcurement/GetIncotermListDDL': () => INCOTERMS.map(option),

  'GET /EProcurement/GetPRReferrenceDDL': (call) =>
    references(call)
      .filter(({ code }) => matches(call.query.text('search'), code))
      .filter((request) => openLines(call.world, request).length > 0)
      .map(({ id, code }) => option({ id, name: code })),

  'GET /EProcurement/GetItemsForPRReference': (call) =>
    references(call)
      .filter(({ id }) => id === call.query.int('purchaseRequestId'))
      .flatMap((request) => openLines(call.world, request)),

  'GET /RequestForQuotation/GetRFQItemWithoutReference': ({ query }) =>
    ITEMS.filter(({ name, code }) => matches(query.text('search'), name, code)).map(itemOption),

  'GET /RequestForQuotation/GetRequestForQuotationLanding': ({ world, query }) => {
    // The search covers code and title, and 'All' switches the status filter off. The reversal
    // works on the array that filter made and puts the RFQs held last at the top.
    const found = quotations(world)
      .filter(({ site }) => isAt(site, siteIn(query)))
      .filter(({ code, title }) => matches(query.text('search'), code, title))
      .filter((rfq) => ['All', rfqStatusOf(world, rfq)].includes(query.text('status')))
      .reverse();
    return paged(found, query, (rfq) => landingRow(world, rfq));
  },

  'GET /RequestForQuotation/GetRequestForQuotationDetails': ({ world, query }) => {
    const rfq = findQuotation(world, query.int('requestForQuotationId'));
    return rfq ? whole(world, rfq) : refused('There is no such RFQ.');
  },

  'POST /RequestForQuotation/CreateRequestForQuotation': acting(
    ({ world, me, body }) => `${raiseQuotation(world, me, wishIn(body)).code} created.`,
  ),

  'POST /RequestForQuotation/EditRequestForQuotation': acting(({ world, me, body }) => {
    // The id of the RFQ is read apart from the wish, which has the same shape for creating and
    // editing. A refusal has to be thrown before the next line, as the sentence returned there
    // reports success.
    changeQuotation(world, me, body.int('requestForQuotationId'), wishIn(body));
    return 'RFQ updated.';
  }),
};

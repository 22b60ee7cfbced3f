/*
 * Checks the round trip of an RFQ between its form and the server, together with the rules that
 * guard a save. Form values and rows go through `rfqBody` and then through JSON, so the
 * expectations see the body as it is posted. For a stored RFQ, `valuesOf` and `rowsOf` first build
 * the form from the answer, and the result is compared with that same answer. The cases share a
 * few fixtures and override single fields by spreading, with the later spread winning. The fixed
 * clock makes the expected dates constant.
 */
import { isQuantity } from '@/ui/fields/figures';
import { pickedDay } from '@/ui/format/dates';
import type { RequestForQuotation } from '../common/rfq';
import { rfqBody } from './body';
import { NO_ROWS, type RfqFormLine, type RfqRows, type RfqValues } from './draft';
import { rowsOf, valuesOf } from './restore';
import { hasAllTerms, refusalOf, summaryOf } from './rules';

// Months count from 0, so this is noon on 20 February 2025, local time. `rfqDate` and `issueDate`
// are expected as '2025-02-20', and the chat entry's `createdAt` as six hours after this moment.
beforeAll(() => void jest.useFakeTimers({ now: new Date(2025, 1, 20, 12) }));
// Fake timers would otherwise stay in place after the last test.
afterAll(() => void jest.useRealTimers());

/**
 * The two personal ids differ so that a mix-up shows: `actionBy` must be 3103 and the chat's
 * `personId` 1103.
 */
const sender = {
  accountId: 1,
  erpUserId: 3103,
  employeeId: 1103,
  businessUnitId: 4,
  businessUnitName: 'Dreswick',
  sbuId: 304,
};

/** As it travels: what is undefined is left out. */
const sent = (values: RfqValues, rows: RfqRows, stored?: RequestForQuotation) =>
  JSON.parse(JSON.stringify(rfqBody(values, rows, sender, stored))) as Record<string, unknown>;

/**
 * The label has a blank at each end and the cases below still expect it to count as foreign, so
 * the comparison has to ignore them.
 */
const FOREIGN = { value: 12, label: ' Foreign Procurement ' };
/**
 * The body must turn these choices into booleans by their value: 1 gives true, 0 gives false.
 */
const [YES, NO] = [
  { value: 1, label: 'Included' },
  { value: 0, label: 'Excluded' },
];

/**
 * The least that a save accepts besides its rows. It leaves out the other information, so the
 * currency has to come from a default. The day and the clock time are separate fields that the
 * body joins: 1 March with '3:05 PM' becomes '2025-03-01T15:05:00'.
 */
const head: RfqValues = {
  rfqTitle: 'Bearings',
  rfqType: { value: 1, label: 'Standard RFQ' },
  purchaseOrg: { value: 11, label: 'Local Procurement' },
  plant: { value: 71, label: 'North Works' },
  warehouse: { value: 81, label: 'Main Store', address: 'Gate 2' },
  deliveryDate: pickedDay('2025-03-20'),
  startDate: pickedDay('2025-03-01'),
  startTime: '3:05 PM',
  endDate: pickedDay('2025-03-04'),
  endTime: '12:30 PM',
};

/**
 * Spread over `head` where a case needs complete other information. The amount is text, as typed,
 * and must go out as the number 1500.5.
 */
const terms: RfqValues = {
  currency: { value: 155, label: 'US Dollar', code: 'USD' },
  paymentTerms: { value: 2, label: 'Credit' },
  deliveryAddress: 'Gate 2',
  transportCostProvider: { value: 1, label: 'Company' },
  transportAmount: '1500.5',
  vat: YES,
  tds: NO,
  vds: YES,
  termsCondition: 'Rates hold',
};

/**
 * A line taken from a purchase request. It has a `rowId` but no `requestForQuotationId`, so
 * `isStored` is false and a description would open a chat.
 */
const line = (value: number, purchaseRequestId: number, quantity: string): RfqFormLine => ({
  value,
  label: 'Bearing',
  itemCode: 'B.1',
  baseUomId: 561,
  baseUomName: 'Pcs',
  rowId: 900,
  referenceQuantity: 10,
  purchaseRequestId,
  quantity,
});

/**
 * Suppliers differ by their id alone, so a list of any length can be made with `map(supplier)`.
 */
const supplier = (value: number) => ({
  value,
  label: 'Ambertide',
  code: 'SUP',
  supplierAddress: 'Dhaka',
  supplierContact: '017',
  supplierEmail: 'a@b.example',
});

/**
 * `NO_ROWS` sets `isWithReference`, so the line has to be in `withRefSelectedItem` to be sent. Its
 * description leads to the one expected chat entry.
 */
const rows: RfqRows = {
  ...NO_ROWS,
  withRefSelectedItem: [{ ...line(12, 345, '5'), description: 'Sealed' }],
  selectedSuppliers: [supplier(4001)],
};

describe('a new RFQ', () => {
  test('without other information goes out whole, in the order of its fields', () => {
    // `toEqual` ignores the order of an object's keys but not that of an array, so comparing
    // entries pins the order of the outer fields. The nested rows and partners are compared
    // without regard to key order. Terms that were not filled in are undefined and vanish in the
    // JSON, which is why `paymentTerms` is not in the list.
    expect(Object.entries(sent(head, rows))).toEqual(
      Object.entries({
        requestForQuotationId: 0,
        requestForQuotationCode: '',
        rfqDate: '2025-02-20',
        rfqTitle: 'Bearings',
        currencyId: 141,
        currencyCode: 'BDT',
        quotationEntryStart: '2025-03-01T15:05:00',
        validTillDate: '2025-03-04T12:30:00',
        isTransportCostInclude: false,
        isVatAitInclude: false,
        isTdsInclude: false,
        isVdsInclude: false,
        deliveryDate: '2025-03-20T00:00:00.000Z',
        isApproved: true,
        businessUnitId: 4,
        businessUnitName: 'Dreswick',
        sbuId: 304,
        sbuName: '',
        totalItems: 1,
        totalQuantity: 5,
        status: '',
        rank: 0,
        amount: 0,
        isRankVisible: false,
        purchaseOrganizationId: 11,
        purchaseOrganizationName: 'Local Procurement',
        plantId: 71,
        plantName: 'North Works',
        warehouseId: 81,
        warehouseName: 'Main Store',
        requestTypeId: 1,
        requestTypeName: 'Standard RFQ',
        referenceTypeName: '',
        attachmentList: [],
        actionBy: 3103,
        rowList: [
          {
            rowId: 900,
            partnerRfqid: 0,
            requestForQuotationId: 0,
            requestForQuotationCode: '',
            referenceId: 345,
            prreferenceCode: '',
            itemId: 12,
            itemCode: 'B.1',
            itemName: 'Bearing',
            uoMid: 561,
            uoMname: 'Pcs',
            rfqquantity: 5,
            referenceQuantity: 10,
            description: 'Sealed',
            chatList: [
              {
                rowId: 0,
                headerId: 0,
                sourceType: 'Request For Quotation',
                documentType: 'Text',
                documentValue: 'Sealed',
                actorType: 'Purchaser',
                personId: 1103,
                isActive: true,
                createdBy: 0,
                createdAt: new Date(2025, 1, 20, 18).toISOString(),
              },
            ],
          },
        ],
        partnerList: [
          {
            partnerRfqid: 0,
            requestForQuotationId: 0,
            requestForQuotationCode: '',
            accountId: 0,
            businessUnitId: 4,
            businessPartnerId: 4001,
            businessPartnerName: 'Ambertide',
            businessPartnerCode: 'SUP',
            businessPartnerAddress: 'Dhaka',
            supplierRefNo: '',
            email: 'a@b.example',
            contactNumber: '017',
            issueDate: '2025-02-20',
            docAttachmentLink: '',
            isQuotationReceived: true,
            isEmailSend: true,
            lastActionBy: 0,
            isActive: true,
          },
        ],
        incotermsId: 0,
        transportCostProvider: '',
        transportCost: 0,
      }),
    );
  });

  // Used with a foreign and a local organisation: the same choice must be sent as 11 in the first
  // case and as 0 in the second.
  const FOB = { value: 11, label: 'FOB' };
  // Each case gives its name, changed values, changed rows and the part of the body to expect. In
  // the last one both pairs of ids read 12345 when written together, so lines told apart by joined
  // ids would merge. Both must survive, and 5 + 2.5 gives the total of 7.5.
  test.each<[string, RfqValues, Partial<RfqRows>, object]>([
    [
      'its terms',
      terms,
      {},
      {
        currencyId: 155,
        currencyCode: 'USD',
        paymentTerms: 'Credit',
        deliveryAddress: 'Gate 2',
        isTransportCostInclude: true,
        transportCostProvider: 'Company',
        transportCost: 1500.5,
        isVatAitInclude: true,
        isTdsInclude: false,
        isVdsInclude: true,
        termsAndConditions: 'Rates hold',
      },
    ],
    [
      'the supplier as carrier, and an amount that is no number',
      { transportCostProvider: { value: 0, label: 'Supplier' }, transportAmount: '1,5' },
      {},
      { isTransportCostInclude: true, transportCostProvider: 'Supplier', transportCost: 0 },
    ],
    [
      'a foreign organisation',
      { purchaseOrg: FOREIGN, incoterm: FOB },
      {},
      { currencyId: 155, currencyCode: 'USD', incotermsId: 11 },
    ],
    ['an incoterm left from a foreign organisation', { incoterm: FOB }, {}, { incotermsId: 0 }],
    [
      'item 12 of request 345 and item 123 of request 45',
      {},
      { withRefSelectedItem: [line(12, 345, '5'), line(123, 45, '2.5')] },
      {
        rowList: [
          { rfqquantity: 5, chatList: [] },
          { rfqquantity: 2.5, chatList: [] },
        ],
        totalItems: 2,
        totalQuantity: 7.5,
      },
    ],
  ])('with %s', (_, values, changed, expected) => {
    // `toMatchObject` lets the body have further fields, but an array must have the expected
    // length. An expected `chatList: []` therefore proves that no message is sent.
    expect(sent({ ...head, ...values }, { ...rows, ...changed })).toMatchObject(expected);
  });
});

describe('a stored RFQ', () => {
  // Its `requestForQuotationId` is above 0, which marks the line as stored. The description
  // 'Sealed' must then not open a second chat.
  const row = {
    rowId: 7,
    partnerRfqid: 3,
    requestForQuotationId: 50,
    referenceId: 345,
    itemId: 12,
    itemCode: 'B.1',
    itemName: 'Bearing',
    uoMid: 561,
    uoMname: 'Pcs',
    rfqquantity: 2.5,
    referenceQuantity: 10,
    description: 'Sealed',
  };
  // Kept apart from `row` because their fate depends on the reference: with `referenceId` 0 they
  // come back unchanged, with 345 they are emptied.
  const codes = { requestForQuotationCode: 'RFQ-50', prreferenceCode: 'PR-345' };
  // The two moments lie in the hours after midnight and after noon, where a 12-hour clock shows 12
  // both times. Passing through the form's AM/PM text must still give 00:30 and 12:05 again.
  const stored: RequestForQuotation = {
    requestForQuotationId: 50,
    requestForQuotationCode: 'RFQ-50',
    rfqDate: '2025-01-02T00:00:00',
    rfqTitle: 'Bearings',
    requestTypeId: 3,
    requestTypeName: 'Asset RFQ',
    purchaseOrganizationId: 11,
    purchaseOrganizationName: 'Local Procurement',
    plantId: 71,
    plantName: 'North Works',
    warehouseId: 81,
    warehouseName: 'Main Store',
    quotationEntryStart: '2025-03-01T00:30:00',
    validTillDate: '2025-03-04T12:05:00',
    isRankVisible: true,
    currencyId: 155,
    currencyCode: 'USD',
    paymentTerms: 'Credit',
    deliveryAddress: 'Back gate',
    isTransportCostInclude: true,
    transportCostProvider: 'Company',
    transportCost: 1500,
    isVatAitInclude: true,
    isTdsInclude: false,
    isVdsInclude: true,
    termsAndConditions: 'Rates hold',
    rowList: [row],
    partnerList: [
      {
        partnerRfqid: 3,
        requestForQuotationId: 50,
        requestForQuotationCode: 'RFQ-50',
        businessPartnerId: 4001,
        businessPartnerName: 'Ambertide',
        businessPartnerCode: 'SUP',
        businessPartnerAddress: 'Dhaka',
        supplierRefNo: 'A-1',
        email: 'a@b.example',
        contactNumber: '017',
      },
    ],
    attachmentList: [{ id: 9, attachmentId: '8_sheet.pdf' }],
  };
  // Opens and saves without a change by the user. The same RFQ is passed a third time as `stored`,
  // which supplies the id, the code and the date.
  const again = (rfq: RequestForQuotation) => sent(valuesOf(rfq), rowsOf(rfq), rfq);

  // Each case replaces a few facts of `stored`; the first replaces none. They cover the forms that
  // a provider, an incoterm and a reference can take.
  test.each<[string, RequestForQuotation]>([
    ['carried by the company', {}],
    ['carried by the supplier', { transportCostProvider: 'Supplier', transportCost: 0 }],
    ['carried by nobody', { isTransportCostInclude: false, transportCostProvider: '' }],
    ['with an incoterm', { purchaseOrganizationName: 'Foreign Procurement', incotermsId: 11 }],
    ['without reference', { rowList: [{ ...row, ...codes, referenceId: 0 }] }],
  ])('%s goes back as it came', (_, facts) => {
    // Fields that the body adds, such as `actionBy`, are ignored; each field of the answer must be
    // there with its old value.
    expect(again({ ...stored, ...facts })).toMatchObject({ ...stored, ...facts });
  });

  // The exceptions to the round trip: what is shortened, emptied or dropped on the way. The last
  // case feeds null, a text and a list holding a number where lists of records belong, and expects
  // three empty lists.
  test.each<[string, RequestForQuotation, object]>([
    [
      'the time of delivery',
      { deliveryDate: '2025-03-20T00:00:00' },
      { deliveryDate: '2025-03-20' },
    ],
    [
      'the codes of a line with reference',
      { rowList: [{ ...row, ...codes }] },
      { rowList: [{ requestForQuotationCode: '', prreferenceCode: '' }] },
    ],
    ['a message that its suppliers have', {}, { rowList: [{ chatList: [] }] }],
    [
      'lists that are none',
      { rowList: null, partnerList: 'x', attachmentList: [4] } as never,
      { rowList: [], partnerList: [], attachmentList: [] },
    ],
  ])('goes back without %s', (_, facts, expected) => {
    expect(again({ ...stored, ...facts })).toMatchObject(expected);
  });
});

// The first case lacks items as well, so it also fixes that suppliers are checked first. In the
// second, the line sits in the list that is not in use and does not count. In the third, the 23:00
// inside `endDate` must be ignored: the end is 3:04 PM, one minute before the start.
test.each<[string, RfqValues, Partial<RfqRows>]>([
  ['minimum 3 Supplier', {}, { selectedSuppliers: [1, 2].map(supplier), withRefSelectedItem: [] }],
  ['add Item', {}, { withRefSelectedItem: [], withoutRefSelectedItem: [line(1, 0, '1')] }],
  ['can not be before', { endDate: '2025-03-01T23:00:00', endTime: '3:04 PM' }, {}],
])('a save is refused with "%s"', (reason, values, changed) => {
  const enough = { ...rows, selectedSuppliers: [1, 2, 3].map(supplier) };
  // Shows that the unchanged form passes, so the refusal on the next line can only come from the
  // change.
  expect(refusalOf(head, enough)).toBeUndefined();
  expect(refusalOf({ ...head, ...values }, { ...enough, ...changed })).toContain(reason);
});

test('a quantity is a plain decimal above 0', () => {
  // '0x1' and '1e1' are numbers to JavaScript but not plain decimals. '.5' and '12.' lack digits
  // on one side of the point and are still accepted.
  const texts = ['', ' ', '0', '.', '-', '-1', '1,5', '1.2.3', '0x1', '1e1', '.5', '12.', '2.5'];
  expect(texts.filter(isQuantity)).toEqual(['.5', '12.', '2.5']);
});

// A missing amount does not count as a gap, but a missing provider does, unless the organisation
// is foreign.
test.each<[RfqValues, boolean]>([
  [{ transportAmount: '' }, true],
  [{ transportCostProvider: null }, false],
  [{ transportCostProvider: null, purchaseOrg: FOREIGN }, true],
  [{ deliveryAddress: '' }, false],
  [{ termsCondition: '' }, false],
  [{ tds: null }, false],
])('the terms with %j are complete: %p', (values, expected) => {
  // `head` brings the local organisation, so the provider is required wherever a case does not
  // replace it.
  expect(hasAllTerms({ ...head, ...terms, ...values })).toBe(expected);
});

test('the summary waits for the choices, but not for the transport', () => {
  // One missing choice withholds the whole text, not just its own part.
  expect(summaryOf({ ...terms, paymentTerms: null })).toBeUndefined();
  // An absent provider reads N/A and an empty amount reads 0. The comparison is exact, down to the
  // doubled blanks and the comma without one.
  expect(summaryOf({ ...terms, transportCostProvider: null, transportAmount: '' })).toBe(
    'Your adding entities is USD,  Payment terms  Credit , Delivery Address Gate 2, Transport Provider N/A,Transport Amount 0, VAT Included, TDS Excluded, VDS Included, Terms & Conditions Rates hold',
  );
});

/*
 * Pins down what is posted for a purchase order, from the typed text to the JSON, and how its
 * lines are merged, reopened and restored. Many of the tests start from `head` and `line()`,
 * override the few values that matter and pass them through `sent`, so they judge the body after a
 * JSON round trip. The later ones chain `offerOf`, `withShares`, `entryOf` and `joined`, which is
 * the path from an offered line to one that the order holds. The clock stands still for the whole
 * run, and the expected dates are counted from it.
 */
import { pickedDay } from '@/ui/format/dates';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';
import { lackIn, totalsOf, VAT_PERCENT, vatIn, type AmountInputs } from './amounts';
import { orderBody, autoApprovalProbeRows } from './body';
import { booked } from './CostPickers';
import type { CostValues, OrderValues } from './draft';
import {
  entryOf,
  inputsOf,
  joined,
  lineFor,
  offerOf,
  openLines,
  withShares,
  type PurchaseOrderItemEntry,
} from './lines';
import { rowsOf, valuesOf } from './restore';
import { addingBy, formFullfilled, summaryOf } from './rules';

// Months count from 0, so 11 is December. At noon the local day is also the UTC day for offsets
// under twelve hours, so the expected dates do not hang on the machine's time zone.
beforeAll(() => void jest.useFakeTimers({ now: new Date(2025, 11, 25, 12) }));
afterAll(() => void jest.useRealTimers());

const buyer = {
  accountId: 1,
  erpUserId: 3103,
  businessUnitId: 4,
  businessUnitName: 'Dreswick',
  sbuId: 304,
};

/**
 * The rows carry text as well; typing them as numbers just lets the amounts be read without a
 * cast.
 */
type Body = Record<'objHeaderDTO' | 'objImageListDTO', object> & {
  objRowListDTO: Record<string, number>[];
};
type Lines = readonly PurchaseOrderItemEntry[];

/** As it travels: what is undefined is left out. */
const sent = (values: OrderValues, lines: Lines, stored?: PurchaseOrderDetails) =>
  JSON.parse(
    JSON.stringify(orderBody(values, { lines, attachments: [{ id: '7_a.png' }] }, buyer, stored)),
  ) as Body;

const LOCAL = { value: 11, label: 'Local Procurement' };
/**
 * The blanks around this label matter: the header trims a label before it asks whether the
 * organisation is foreign, so this one must still count.
 */
const FOREIGN = { value: 12, label: ' Foreign Procurement ' };
const FOB = { value: 21, label: 'FOB' };

/**
 * Enough for `formFullfilled` to pass. No currency is chosen, so the tests that leave it so see
 * the default: 141 for the local organisation, 155 for the foreign one.
 */
const head: OrderValues = {
  generalLedgerType: {
    value: 662,
    label: 'Stores',
    generalLedgerId: 662,
    businessTransactionId: 672,
  },
  orderType: { value: 1, label: 'Standard PO' },
  purchaseOrg: LOCAL,
  plant: { value: 71, label: 'North Works' },
  warehouse: { value: 81, label: 'Main Store', address: 'Gate 2' },
  deliveryAddress: 'Gate 2',
  referenceType: { value: 1, label: 'Purchase Request' },
  leadTimeDay: '10',
  payDays: '30',
  supplier: { value: 4001, label: 'Ambertide' },
};

/**
 * Serves three times: as input for a line, as the cost fields expected in a sent row, and as those
 * of a stored row.
 */
const NO_COSTS = {
  controllingUnitId: 0,
  controllingUnitName: '',
  profitCenterId: 0,
  costCenterId: 0,
  costCenterName: '',
  costElementId: 0,
  costElementName: '',
};

const bearing = offerOf({
  value: 5001,
  label: 'Bearing',
  code: 'B.1',
  uoMId: 561,
  uoMName: 'Pcs',
  refQty: 40,
});

/**
 * 10 pieces at 100 with 5 % VAT: 5 on one unit, 50 on the line, 1050 in total.
 */
const usual = {
  itemQty: '10',
  itemBasePrice: '100',
  vatDDL: VAT_PERCENT,
  vat: '5',
  description: 'Sealed',
};

/**
 * `typed` is spread last and so wins over the usual inputs. Two calls with the same item and
 * reference give lines that `joined` takes for the same one, unless their requested quantities
 * tell them apart.
 */
const line = (typed: Partial<typeof usual> = {}, item = bearing, reference = 345) =>
  entryOf(
    item,
    { ...usual, ...NO_COSTS, ...typed },
    { value: reference, label: `PR-${reference}` },
  );

// Quantity, price, kind and VAT as typed; then one unit's VAT, the line's, and its total.
test.each<[string, string, AmountInputs['vatDDL'], string, number, number, number]>([
  ['10', '100', VAT_PERCENT, '5', 5, 50, 1050],
  ['10', '100', vatIn('BDT'), '50', 50, 50, 1050],
  ['10', '100', VAT_PERCENT, '', 0, 0, 1000],
  ['3', '0.1', VAT_PERCENT, '15', 0.015, 0.045, 0.345],
  ['12.5', '33.33', VAT_PERCENT, '7.5', 2.49975, 31.246875, 447.871875],
  ['2', '10', VAT_PERCENT, '1,5', 0, 0, 20],
])('%s at %s with %j of %s', (itemQty, itemBasePrice, vatDDL, vat, unit, ofLine, total) => {
  const entry = { ...line(), itemQty, itemBasePrice, vatDDL, vat };
  const rows = sent(head, [entry, entry]).objRowListDTO;
  const row = { baseVatAmount: unit, vatAmount: ofLine, totalValue: total };
  expect(rows).toMatchObject([row, row]);
  // What the form shows is what was sent.
  const shown = totalsOf([entry, entry]);
  // `net` includes the VAT: two lines of 1050 make 2100, of which 100 is VAT. The comparison is a
  // close one because sums of fractions are not exact in floating point.
  expect(shown.net).toBeCloseTo(rows[0]!.totalValue! * 2, 6);
  expect(shown.vat).toBeCloseTo(rows[0]!.vatAmount! * 2, 6);
});

test('a line needs a quantity and a price above 0', () => {
  const texts = ['', '0', '-1', '1,5', '.', '2.5'];
  // The tried line stands behind a good one, so `lackIn` has to look past the first line. It
  // answers undefined when nothing is lacking.
  const fits = (inputs: object) => lackIn([usual, { ...usual, ...inputs }]) === undefined;
  expect(texts.filter((itemQty) => fits({ itemQty }))).toEqual(['2.5']);
  expect(texts.filter((itemBasePrice) => fits({ itemBasePrice }))).toEqual(['2.5']);
  // VAT may stay empty or be 0. Text such as "1,5" has to be caught here, because it would
  // otherwise count as 0 in the amounts, as the table above shows.
  expect(texts.filter((vat) => fits({ vat }))).toEqual(['', '0', '-1', '2.5']);
});

describe('a new order', () => {
  test('goes out whole, in the order of its fields', () => {
    const { objHeaderDTO, objRowListDTO, objImageListDTO } = sent(head, [line()]);
    // Comparing entries instead of objects makes the order of the keys count too, which `toEqual`
    // ignores on plain objects. The validity date is today plus the lead time: 25 December and 10
    // days give 4 January.
    expect(Object.entries(objHeaderDTO)).toEqual(
      Object.entries({
        generalLedgerId: 662,
        purchaseOrderId: 0,
        purchaseOrderNo: '',
        accountId: 1,
        businessUnitId: 4,
        sbuId: 304,
        plantId: 71,
        plantName: 'North Works',
        priceStructureId: 0,
        warehouseId: 81,
        warehouseName: 'Main Store',
        supplyingWarehouseId: 4001,
        supplyingWarehouseName: 'Ambertide',
        purchaseOrganizationId: 11,
        businessPartnerId: 4001,
        purchaseOrderDate: '2025-12-25',
        purchaseOrderTypeId: 1,
        incotermsId: 0,
        currencyId: 141,
        supplierReference: '',
        returnDate: '2025-12-25',
        referenceDate: '2025-12-25',
        referenceTypeId: 1,
        paymentTerms: 0,
        creditPercent: 0,
        cashOrAdvancePercent: 0,
        otherTerms: '',
        poValidityDate: '2026-01-04',
        lastShipmentDate: '2025-12-25',
        paymentDaysAfterDelivery: 30,
        deliveryAddress: 'Gate 2',
        actionBy: 3103,
        grossDiscount: 0,
        freight: 0,
        commission: 0,
        othersCharge: 0,
        transferBusinessUnitId: 0,
        transferCostElementId: 0,
        transferCostCenterId: 0,
        profitCenterId: 0,
      }),
    );
    expect(objRowListDTO).toEqual([
      {
        rowId: 0,
        referenceId: 345,
        referenceCode: 'PR-345',
        referenceQty: 40,
        itemId: 5001,
        itemName: 'Bearing',
        uoMid: 561,
        uoMname: 'Pcs',
        ...NO_COSTS,
        bomId: 0,
        orderQty: 10,
        basePrice: 100,
        finalPrice: 1000,
        totalValue: 1050,
        actionBy: 3103,
        lastActionDateTime: '2025-12-25',
        vatAmount: 50,
        vatPercentage: 5,
        baseVatAmount: 5,
        discount: 0,
        purchaseDescription: 'Sealed',
      },
    ]);
    // Of an attachment only its id travels, under another name.
    expect(objImageListDTO).toEqual([{ imageId: '7_a.png' }]);
  });

  // Each case lays a few values over `head` and checks just the fields they touch. An incoterm
  // counts only for a foreign organisation, a chosen currency (7) beats the default, and a
  // discount of "1,5" goes out as 0.
  test.each<[string, OrderValues, object]>([
    ['no days to go', { leadTimeDay: '0' }, { poValidityDate: '2025-12-25' }],
    ['an incoterm left from a foreign organisation', { incoterm: FOB }, { incotermsId: 0 }],
    [
      'a foreign organisation',
      { purchaseOrg: FOREIGN, incoterm: FOB },
      { incotermsId: 21, currencyId: 155 },
    ],
    [
      'its terms',
      {
        currency: { value: 7, label: 'Euro' },
        paymentTerms: { value: 3, label: 'Advance' },
        cashOrAdvance: '20',
        refDate: pickedDay('2025-12-20'),
        lastShipmentDate: '2025-12-31T00:00:00',
        grossDiscount: '1,5',
        otherCharge: '12.5',
      },
      {
        currencyId: 7,
        paymentTerms: 3,
        cashOrAdvancePercent: 20,
        referenceDate: '2025-12-20',
        lastShipmentDate: '2025-12-31',
        grossDiscount: 0,
        othersCharge: 12.5,
      },
    ],
  ])('with %s', (_, values, expected) => {
    expect(sent({ ...head, ...values }, [line()]).objHeaderDTO).toMatchObject(expected);
  });

  test('from abroad without an incoterm names none', () => {
    // `purchaseOrderHeader` does set the key, but to undefined, and it is the JSON round trip in
    // `sent` that drops it.
    const { objHeaderDTO } = sent({ ...head, purchaseOrg: FOREIGN }, [line()]);
    expect(objHeaderDTO).not.toHaveProperty('incotermsId');
  });

  test('asks about its approval line by line', () => {
    // March has a one-digit number, so this shows that the month keeps its leading zero.
    jest.setSystemTime(new Date(2025, 2, 5));
    const rows = autoApprovalProbeRows(head, [line()], buyer);
    // Put back before the assertion, so that a failing one does not leave March to the tests that
    // follow.
    jest.setSystemTime(new Date(2025, 11, 25, 12));
    expect(rows).toEqual([
      {
        businessUnitId: 4,
        itemId: 5001,
        monthId: '03',
        yearId: '2025',
        poQty: 10,
        poRate: 100,
        glId: 662,
        subGlId: 672,
      },
    ]);
  });
});

describe('a stored order', () => {
  const row: PurchaseOrderLine = {
    ...NO_COSTS,
    rowId: 7,
    referenceId: 345,
    referenceCode: 'PR-345',
    referenceQty: 40,
    itemId: 5001,
    itemName: 'Bearing',
    uoMid: 561,
    uoMname: 'Pcs',
    orderQty: 12.5,
    basePrice: 33.33,
    finalPrice: 416.625,
    vatPercentage: 7.5,
    baseVatAmount: 2.49975,
    vatAmount: 31.246875,
    totalValue: 447.871875,
    purchaseDescription: 'Sealed',
  };
  // A percentage of 0 beside an amount marks VAT given as money. It is the line's as a whole, so
  // 416.625 + 60 = 476.625.
  const inMoney = { vatPercentage: 0, baseVatAmount: 60, vatAmount: 60, totalValue: 476.625 };
  const service = { costCenterId: 9, costCenterName: 'Sales', profitCenterId: 8 };
  // The fields that come back under the same name with the same value. Those that change on the
  // way, such as the lead days and the reference date, are added in `stored` alone.
  const kept: PurchaseOrderDetails = {
    purchaseOrderId: 50,
    purchaseOrderNo: 'PO-50',
    purchaseOrganizationId: 12,
    plantId: 71,
    plantName: 'North Works',
    warehouseId: 81,
    warehouseName: 'Main Store',
    purchaseOrderTypeId: 1,
    deliveryAddress: 'Back gate',
    referenceTypeId: 1,
    businessPartnerId: 4001,
    currencyId: 7,
    incotermsId: 21,
    paymentDaysAfterDelivery: 30,
    paymentTerms: 3,
    cashOrAdvancePercent: 20,
    supplierReference: 'Offer 12',
    freight: 1500,
    grossDiscount: 120.5,
    commission: 35,
    othersCharge: 0,
    otherTerms: 'In one piece',
  };
  const stored: PurchaseOrderDetails = {
    ...kept,
    purchaseOrganizationName: 'Foreign Procurement',
    leadDay: 10,
    referenceDate: '2025-12-01T00:00:00',
    rowList: [row, { ...row, ...inMoney, ...service }],
  };

  test('saved untouched, goes back as it came, with today as its date and without its files', () => {
    const { lines } = rowsOf(stored);
    const body = sent(valuesOf(stored), lines, stored);
    // `sent` passes an attachment every time, so a full `toEqual` on the outer object also proves
    // that a changed order carries no image list. The validity date is counted from today again:
    // `leadDay` 10 gives 4 January.
    expect(body).toEqual({
      objHeaderDTO: expect.objectContaining({
        ...kept,
        purchaseOrderDate: '2025-12-25',
        poValidityDate: '2026-01-04',
        referenceDate: '2025-12-01',
      }),
      objRowListDTO: stored.rowList!.map((one) => expect.objectContaining(one)),
    });
  });

  test('stands lists that are none', () => {
    // The cast gets these past the type: null and a text where lists belong must both end as empty
    // lists.
    const broken = { ...stored, rowList: null, attachmentList: 'x' } as never;
    expect(rowsOf(broken)).toMatchObject({ lines: [], attachments: [] });
  });
});

test('a new line takes the place of its like, with its row, and the others follow', () => {
  // The belt keeps the item value 5001 and differs in its code alone, which is enough to make it
  // another line.
  const belt = { ...bearing, code: 'V.1' };
  const held = [{ ...line({ itemQty: '1' }), rowId: 7 }, line({ itemQty: '2' }, bearing, 99)];
  // The first of the two like lines replaces the held one and inherits row 7. The second finds its
  // place taken and is appended with row 0, as a new line.
  const added = [line({ itemQty: '3' }), line({ itemQty: '4' }), line({ itemQty: '5' }, belt)];
  expect(joined(held, added).map(({ itemQty, rowId }) => [itemQty, rowId])).toEqual([
    ['3', 7],
    ['2', 0],
    ['4', 0],
    ['5', 0],
  ]);
});

test('of an item on two lines of a reference, the one that is still offered is changed', () => {
  const asked = (requestedQty: number, itemQty: string) =>
    line({ itemQty }, { ...bearing, requestedQty });
  const held = [asked(40, '40'), asked(20, '5')];
  const offered = asked(20, '12');
  // `toBe` asks for the held object itself. Both held lines share item and reference, so the
  // requested 20 is what picks the second.
  expect(lineFor(held, offered, offered.referenceId)).toBe(held[1]);
  expect(joined(held, [offered]).map(({ itemQty }) => itemQty)).toEqual(['40', '12']);
  // With just the line of 40 held, the offer of 20 has no counterpart, so it is appended and the
  // 40 is left alone.
  expect(joined(held.slice(0, 1), [offered]).map(({ itemQty }) => itemQty)).toEqual(['40', '12']);
});

test.each([
  ['the line from which it was taken', [[20, 15]], [20]],
  [
    'each of two lines',
    [
      [40, 10],
      [20, 15],
    ],
    [40, 20],
  ],
  ['no line of which nothing was taken', [[20, 20]], [20]],
  ['a line that does not tell how much was asked for', [[undefined, 10]], [40]],
])('what an order holds is open again on %s', (_, listed, open) => {
  // What was taken from a line is what was asked for less what is left, and a share is given back
  // where the two agree. With shares of 30 and 5, the line of 40 with 10 left gets 30 back, and
  // the line of 20 with 15 left gets 5. A line without an asked quantity takes the first share: 10
  // + 30 = 40.
  const offers = listed.map(([refQty, restofQty]) => offerOf({ code: 'B', refQty, restofQty }));
  const shares = [30, 5].map((restofQty) => offerOf({ code: 'B', restofQty }));
  expect(withShares(offers, shares).map(({ restQty }) => restQty)).toEqual(open);
});

test('a line that its order has used up is open to it beside the other for the same item', () => {
  // The order took all 15 of this line. The other line misses 30, so the share cannot be its own
  // and has to stand as a line by itself.
  const share = { ...offerOf({ code: 'B', refQty: 15, restofQty: 15 }), storedId: 7 };
  const other = offerOf({ code: 'B', refQty: 40, restofQty: 10 });
  const open = (listed: (typeof other)[], text = '') =>
    openLines(listed, [share], text).map(({ restQty, storedId }) => [restQty, storedId]);
  expect(open([other])).toEqual([
    [10, undefined],
    [15, 7],
  ]);
  // Here the used-up line is still listed, with nothing left. It must be reopened in place and not
  // be listed a second time.
  expect(open([other, { ...share, restQty: 0, storedId: undefined }])).toEqual([
    [10, 0],
    [15, 7],
  ]);
  // A share that does not fit the searched text is not added either.
  expect(open([], 'belt')).toEqual([]);
});

test('of an RFQ that was won in part, a share goes to the line of its price', () => {
  const shares = [
    { ...offerOf({ code: 'B', rfqQuantity: 15, restQuantity: 5, rate: 420 }), storedId: 7 },
    { ...offerOf({ code: 'B', rfqQuantity: 40, restQuantity: 14, rate: 405.25 }), storedId: 8 },
  ];
  // 24 asked and 10 left means 14 taken. That is the second share, which also has this price, so
  // 10 + 14 = 24 are open and the offer carries its `storedId` 8.
  const listed = { code: 'B', rfqQuantity: 24, restQuantity: 10, rate: 405.25 };
  const [offer] = withShares([offerOf(listed)], shares);
  expect(offer).toMatchObject({ restQty: 24, storedId: 8 });
  const held = shares.map(({ restQty, storedId, requestedQty }) => ({
    ...line({ itemQty: String(restQty) }, { ...bearing, code: 'B', requestedQty }),
    rowId: storedId,
  }));
  // The line made from the offer lands on row 8 although 24 and not 40 was asked for, so the row
  // decides before the quantity.
  const added = line({ itemQty: '24' }, offer);
  expect(joined(held, [added]).map(({ itemQty }) => itemQty)).toEqual(['5', '24']);

  // The twin of a line that is wholly ordered. Of itself, nothing was taken yet.
  const [twin] = withShares([offerOf({ ...listed, rfqQuantity: 15, restQuantity: 15 })], shares);
  // The first held line was also asked for 15, yet this one is appended: the offer took no share,
  // so it must not overwrite a line that the order already has.
  const further = line({ itemQty: '15' }, twin);
  expect(joined(held, [further]).map(({ itemQty }) => itemQty)).toEqual(['5', '14', '15']);
});

test.each([40, '40' as never])(
  'a line is not ordered twice where its own share is left open, of %p',
  (refQty) => {
    // The listed line still shows its full 40 as open, although the order holds 30 of it. Nothing
    // seems taken, and still the result has to be one line on row 7, not two.
    const share = { ...offerOf({ code: 'B', restofQty: 30 }), storedId: 7 };
    const [offer] = withShares([offerOf({ code: 'B', refQty: 40, restofQty: 40 })], [share]);
    // The quantity comes as a number or as text, and the match must not depend on which.
    const held = { ...line({ itemQty: '30' }, offerOf({ code: 'B', refQty })), rowId: 7 };
    const renewed = joined([held], [line({ itemQty: '40' }, offer)]);
    expect(renewed.map(({ itemQty, rowId }) => [itemQty, rowId])).toEqual([['40', 7]]);
  },
);

test('a line that is changed stays booked on what is not chosen anew', () => {
  const service = { value: 5, label: 'Service PO' };
  const held = { ...line(), ...NO_COSTS, profitCenterId: 8, costCenterId: 9, costElementId: 10 };
  const changedWith = (costs: CostValues) => {
    const values = { ...head, orderType: service, ...costs };
    // The set names the costs chosen anew. Those are read from `values`, the others from the held
    // line.
    const typed = booked(inputsOf(held), values, new Set(Object.keys(costs)));
    return joined([held], [entryOf(bearing, typed, { value: 345, label: 'PR-345' })]);
  };
  expect(changedWith({ profitCenter: { value: 7, label: 'Trading' } })).toMatchObject([
    { profitCenterId: 7, costCenterId: 9, costElementId: 10 },
  ]);
  // A new cost centre clears the cost element, which was chosen under the old one, while the
  // profit centre stays.
  expect(changedWith({ costCenter: { value: 6, label: 'Sales' } })).toMatchObject([
    { profitCenterId: 8, costCenterId: 6, costElementId: 0 },
  ]);
});

test.each([
  ['Without Reference ', 'POAddItemWithoutRef', true],
  ['Request For Quotation', 'POAddItemRFQWithRef', false],
  ['Purchase Request', 'POAddItemWithRef', false],
  ['', 'POAddItemWithRef', false],
])('lines of %p are added by %s; without a supplier: %p', (label, route, expected) => {
  // The value is 1 in each case, so the label alone decides, with or without blanks at its end. An
  // empty label falls back to the route with a reference.
  const values = { ...head, referenceType: { value: 1, label } };
  expect(addingBy(values.referenceType).route).toBe(route);
  expect(formFullfilled(values)).toBe(true);
  expect(formFullfilled({ ...values, supplier: null })).toBe(expected);
  expect(formFullfilled({ ...values, payDays: '' })).toBe(false);
});

test('the summary names what is there', () => {
  // The match is exact to the blank, and `OtherInfoCard` draws this text as it is.
  expect(summaryOf({ currency: { value: 141, label: 'Taka' }, grossDiscount: '120' })).toBe(
    'Your adding entities is , Currency Taka     , Gross Discount 120 ',
  );
});

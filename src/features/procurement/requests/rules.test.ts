/*
 * Pins down the rules of purchase requests that need no screen: the body that is sent, what the
 * cart refuses, which type is standard, how a status is worded and what the report's cells say.
 * The samples at the top are shared: a stored request supplies the form's values, one cart entry
 * is newly picked and one comes from a stored row through entryOf. The clock is faked before each
 * test, so "today" is 2026-03-05 throughout.
 */
import { clock } from '@/platform/clock';
import { pickedDay } from '@/ui/format/dates';
import { getStatus, type PurchaseRequest } from '../common/purchaseRequest';
import { requestBody, valuesOf } from './body';
import { entryOf, refusalOf, type CartEntry } from './cart';
import { STATEMENT_COLUMNS } from './indentStatement';
import { isStandard } from './itemSearch';

const buyer = {
  accountId: 1,
  erpUserId: 31,
  businessUnitId: 4,
  businessUnitName: 'Dreswick',
  sbuId: 304,
};

/**
 * Has no requiredDate on purpose of the cases below: the fallback to requestDate can be seen only
 * without one.
 */
const stored: PurchaseRequest = {
  purchaseRequestId: 345,
  purchaseRequestCode: 'PR-345',
  purchaseRequestTypeId: 2,
  purchaseRequestTypeName: 'Standard PR',
  purchaseOrganizationId: 11,
  purchaseOrganizationName: 'Local Procurement',
  plantId: 71,
  plantName: 'North Works',
  warehouseId: 81,
  warehouseName: 'Main Store',
  requestDate: '2026-02-01T00:00:00',
  purpose: 'Overhaul',
};

/**
 * Carries no rowId, which is what makes it a new line: it is sent with rowId 0.
 */
const picked: CartEntry = {
  id: '12',
  itemName: 'V-Belt',
  itemCode: 'BLT-B.72',
  baseUomId: 5,
  baseUomName: 'Pcs',
  rqstQuantity: 2.5,
  restQuantity: 2.5,
  itemPurpose: 'Fans',
  approvedQuantity: null,
};

/**
 * The quantities all differ (10, 9, 8, 7, 3), so two of them swapped on the way would show. It
 * names no sub-category, which the refusals below make use of.
 */
const loaded = entryOf({
  rowId: 77,
  itemId: 123,
  requestQuantity: 10,
  approvedQuantity: 9,
  rfqquantity: 8,
  purchaseOrderQuantity: 7,
  restQuantity: 3,
  purchaseOrderId: 600,
  remarks: 'Crusher',
});

// Half past midnight, when the day in UTC is still the one before.
beforeEach(() => void jest.spyOn(clock, 'now').mockReturnValue(new Date(2026, 2, 5, 0, 30)));

test('a new request is sent with these fields, in this order', () => {
  // The form's requestDate is the day the goods are required: it comes out as requiredDate, while
  // the requestDate that is sent comes from the clock.
  const values = { ...valuesOf(stored), requestDate: pickedDay('2026-03-20') };
  // Comparing text instead of objects makes the order of the fields count, and a field too many or
  // too few fails as well. The approvedQuantity of null is expected as 0, and itemPurpose as
  // remarks.
  expect(JSON.stringify(requestBody(values, [picked], buyer))).toBe(
    [
      '{"purchaseRequestId":0,"purchaseRequestCode":"","reffNo":"","purchaseRequestTypeId":2',
      '"purchaseRequestTypeName":"Standard PR","accountId":1,"accountName":"","businessUnitId":4',
      '"businessUnitName":"Dreswick","sbuid":304,"sbuname":"","purchaseOrganizationId":11',
      '"purchaseOrganizationName":"Local Procurement","plantId":71,"plantName":"North Works"',
      '"warehouseId":81,"warehouseName":"Main Store","deliveryAddress":"","supplyingWarehouseId":0',
      '"supplyingWarehouseName":"","requestDate":"2026-03-05","isApproved":false,"approvedById":0',
      '"approvedByName":"","isComplete":false,"isClosed":false,"closedById":0,"closedByName":""',
      '"actionBy":31,"isActive":true,"costControlingUnitId":0,"costControlingUnityName":""',
      '"costCenterName":"","costCenterId":0,"costElementId":0,"costElementName":""',
      '"requiredDate":"2026-03-20T00:00:00.000Z","purpose":"Overhaul","itemCategoryId":0',
      '"rowList":[{"rowId":0,"purchaseRequestId":0,"purchaseRequestCode":"","itemId":"12"',
      '"itemName":"V-Belt","itemCode":"BLT-B.72","uoMid":5,"uoMname":"Pcs","requestQuantity":2.5',
      '"approvedQuantity":0,"rfqquantity":0,"purchaseOrderQuantity":0,"billOfMaterialId":0',
      '"remarks":"Fans","isActive":true,"restQuantity":2.5,"purchaseOrderId":0}]}',
    ].join(','),
  );
});

const named = { purchaseRequestId: 345, purchaseRequestCode: 'PR-345' };

// The third column lists just the fields that matter to the case, since toMatchObject ignores
// others. The rowList must still match in length and order. Today's 2026-03-05 is expected
// although the stored request is dated 2026-02-01.
test.each<[string, PurchaseRequest, object]>([
  ['names the request, and is dated today', {}, { ...named, requestDate: '2026-03-05' }],
  [
    'keeps the required date',
    { requiredDate: '2026-04-01T00:00:00' },
    { requiredDate: '2026-04-01T00:00:00' },
  ],
  ['falls back on the only date that it was told', {}, { requiredDate: '2026-02-01T00:00:00' }],
  [
    "keeps a stored line's id and quantities, and sends an added one without",
    {},
    {
      rowList: [
        {
          ...named,
          rowId: 77,
          itemId: '123',
          requestQuantity: 10,
          approvedQuantity: 9,
          rfqquantity: 8,
          purchaseOrderQuantity: 7,
          restQuantity: 3,
          purchaseOrderId: 600,
          remarks: 'Crusher',
        },
        { ...named, rowId: 0, itemId: '12' },
      ],
    },
  ],
])('an edit %s', (_, more, sent) => {
  // The fourth argument turns the body into that of an edit, with the request's own id and code;
  // the test of a new request leaves it out.
  const request = { ...stored, ...more };
  expect(requestBody(valuesOf(request), [loaded, picked], buyer, request)).toMatchObject(sent);
});

/**
 * A quantity of 1 by default keeps the quantity rule out of the cases that are about something
 * else.
 */
const item = (id: string, itemSubCategoryId?: number | null, rqstQuantity = 1) => ({
  id,
  itemSubCategoryId,
  rqstQuantity,
});
const BELTS = { subCategoryName: 'Belts' };
const OTHER_KIND = 'You donot add different sub category item in same PR';

// The first case breaks two rules, quantity 0 and sub-category 7 beside 8, and so fixes that the
// quantity is reported first. Undefined and null both count as no sub-category. Where the stored
// line has a name but no id, an equal name is enough.
test.each([
  ['of no quantity', item('1', 7, 0), [item('1', 8)], 'Please Enter Valid Quantity'],
  ['of the same sub-category', item('2', 7), [item('1', 7)], undefined],
  ['of another sub-category', item('2', 8), [item('1', 7)], OTHER_KIND],
  ['without a sub-category, like those before', item('2'), [item('1', null)], undefined],
  ['with a sub-category, beside a stored line without', item('2', 7), [loaded], OTHER_KIND],
  [
    'of a stored line’s sub-category',
    { ...item('2', 7), ...BELTS },
    [{ ...loaded, ...BELTS }],
    undefined,
  ],
  ['that is there already', item('1', 7), [item('1', 7)], 'Item is already added'],
])('an item %s', (_, entry, held, refusal) => expect(refusalOf(entry, held)).toBe(refusal));

// Value and label must both fit; either one alone is not enough.
test.each([
  [2, 'Standard PR', true],
  [2, 'Service PR', false],
  [1, 'Standard PR', false],
])('the type %p %p is the standard one: %p', (value, label, expected) =>
  expect(isStandard({ value, label })).toBe(expected),
);

// Closed outweighs approved: with both flags set the status is "Declined".
test.each([
  [{}, 'Pending'],
  [{ isApproved: true }, 'Approved'],
  [{ isApproved: true, isClosed: true }, 'Declined'],
])('%j is %s', (flags, status) => expect(getStatus(flags)).toBe(status));

// The cells are written as one string, parted by "|", in the order of the columns. A requestQty of
// 0 leaves its cell empty while 2.5 is shown, and the two cells before the status read 0 even when
// the row has no such quantities. "Open" is reported as "Approved", a missing status as "Pending".
test.each([
  [{ requestQty: 0, poQuantity: 0, pendingQty: 0 }, 'N/A|||||||||||0|0|Pending|'],
  [
    {
      strPurchaseRequestCode: 'PR-1',
      dteRequestDate: '2026-03-05T09:00:00',
      requestQty: 2.5,
      strStatus: 'Open',
    },
    'PR-1|||||2026-03-05||||2.5||0|0|Approved|',
  ],
])('the report writes %j as %s', (row, cells) =>
  expect(STATEMENT_COLUMNS.map(({ cell }) => cell(row, 0))).toEqual(cells.split('|')),
);

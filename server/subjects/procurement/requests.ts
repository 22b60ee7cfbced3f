/*
 * Lets the app list, read, raise, change and delete purchase requests. Reading puts head and
 * lineRow together from the request, its approval state and what later documents have taken of
 * each line. Writing goes the other way: wishIn turns the body into a RequestWish, and the world
 * functions that receive it decide whether it stands. Creating and editing read the body through
 * the same wishIn, so a field added there reaches both.
 */
import { matches, paged, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { by } from '../../core/operations';
import { nameIn } from '../../world/organisation';
import { person } from '../../world/people';
import { isApproved } from '../../world/procurement/approvals';
import { item, REQUEST_TYPES } from '../../world/procurement/items';
import {
  changeRequest,
  closeRequest,
  findRequest,
  raiseRequest,
  requests,
  statusOf,
  type Request,
  type RequestLine,
  type RequestWish,
} from '../../world/procurement/requests';
import { stillOpen, taken, takingsOf } from '../../world/procurement/taken';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import { acting, type Subject } from '../subject';
import { isAt, itemFields, siteFields, siteIn } from './wire';

/**
 * A rowId of 0 becomes undefined, which marks a new line; any other number points at an existing
 * line and is passed on for the world to judge.
 */
const wishIn = (body: Fields): RequestWish => ({
  site: siteIn(body),
  type: body.int('purchaseRequestTypeId'),
  required: body.day('requiredDate'),
  purpose: body.text('purpose'),
  lines: body.list('rowList').map((row) => ({
    id: row.int('rowId') === 0 ? undefined : row.int('rowId'),
    item: row.int('itemId'),
    quantity: row.number('requestQuantity'),
    purpose: row.text('remarks'),
  })),
});

/**
 * Shared by the list and the details, so both tell the same state. isClosed can be missing on a
 * request and is then sent as false.
 */
const head = (world: World, request: Request) => ({
  purchaseRequestId: request.id,
  purchaseRequestCode: request.code,
  purchaseRequestTypeId: request.type,
  purchaseRequestTypeName: nameIn(REQUEST_TYPES, request.type),
  ...siteFields(request.site),
  requestDate: midnight(request.raised),
  isApproved: isApproved(world, request.id),
  isClosed: request.isClosed ?? false,
});

/**
 * Approval covers a line as a whole: approvedQuantity is the full quantity or 0, never a part. A
 * line may be on several orders, of which purchaseOrderId names the first, or 0 if there is none.
 */
const lineRow = (world: World, request: Request, line: RequestLine) => ({
  rowId: line.id,
  ...itemFields(item(line.item)),
  requestQuantity: line.quantity,
  approvedQuantity: isApproved(world, request.id) ? line.quantity : 0,
  rfqquantity: taken(world, line, 'quoted'),
  purchaseOrderQuantity: taken(world, line, 'ordered'),
  purchaseOrderId: takingsOf(world, line, 'ordered')[0]?.document.id ?? 0,
  restQuantity: stillOpen(world, line, 'ordered'),
  remarks: line.purpose,
});

export const purchaseRequests: Subject = {
  'GET /PurchaseRequest/PurchaseRequestLanding': ({ world, query }) => {
    // The status is worked out for each request rather than read from a field. Putting All beside
    // it in the list lets that word match whatever the status is.
    const found = requests(world)
      .filter(({ site }) => isAt(site, siteIn(query)))
      .filter((one) => ['All', statusOf(world, one)].includes(query.text('status')))
      .filter(({ code, purpose }) => matches(query.text('search'), code, purpose))
      .reverse();
    // Rows are shaped by the callback given to paged, while the filters above work on the requests
    // themselves.
    return paged(found, query, (one) => ({
      ...head(world, one),
      totalItems: one.lines.length,
    }));
  },

  'GET /PurchaseRequest/PurchaseRequestDetailsById': ({ world, query }) => {
    const request = findRequest(world, query.int('purchaseRequestId'));
    // An unknown id leaves undefined on the left, which no unit number equals, so a missing
    // request and one of another business unit get the same answer. The lines below rely on this
    // check for request being there.
    if (request?.site.unit !== query.int('businessUnitId'))
      return refused('There is no such purchase request.');
    return {
      ...head(world, request),
      requiredDate: midnight(request.required),
      purpose: request.purpose,
      requestBy: person(world, request.by).name,
      rowList: request.lines.map((line) => lineRow(world, request, line)),
    };
  },

  'POST /PurchaseRequest/CreatePurchaseRequest': acting(
    ({ world, me, body }) => `${raiseRequest(world, me, wishIn(body)).code} created.`,
  ),

  'POST /PurchaseRequest/EditPurchaseRequest': acting(({ world, me, body }) => {
    // The wish holds the complete line list and not just the differences, so the app has to send
    // back the lines it wants to keep.
    changeRequest(world, me, body.int('purchaseRequestId'), wishIn(body));
    return 'Purchase request updated.';
  }),

  'POST /PurchaseRequest/UpdatePurchaseRequestStatus': by('type', {
    Delete: acting(({ world, me, query }) => {
      // Deleting closes the request; it can still be found afterwards, with isClosed set.
      closeRequest(world, me, query.int('purchaseRequestId'));
      return 'Purchase request deleted.';
    }),
  }),
};

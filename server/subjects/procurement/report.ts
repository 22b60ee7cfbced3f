/*
 * Builds the indent statement, a report with one row for each line of each purchase request that
 * is not closed. Requests are first narrowed by site and by the date they were raised, then spread
 * into lines, and each line is joined with what has been ordered and received of it. SortType is
 * applied to the finished rows, and the page is cut last, so a page counts rows and not requests.
 */
import { isAskedIn } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import { findPerson, person } from '../../world/people';
import { item, REQUEST_TYPES } from '../../world/procurement/items';
import {
  requests,
  statusOf,
  type Request,
  type RequestLine,
} from '../../world/procurement/requests';
import { stillOpen, taken, takingsOf } from '../../world/procurement/taken';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import type { Subject } from '../subject';
import { isAt } from './wire';

function statementRow(world: World, request: Request, line: RequestLine) {
  // A line can be ordered in several parts. The code and the author come from the first order,
  // while poQuantity below is the figure for the line, so the two need not match. Without an order
  // both texts are null.
  const order = takingsOf(world, line, 'ordered')[0]?.document;
  const { code, name, uom } = item(line.item);
  return {
    strPurchaseRequestCode: request.code,
    strPurchaseOrderNo: order?.code ?? null,
    strPurchaseRequestTypeName: nameIn(REQUEST_TYPES, request.type),
    poCreateBy: findPerson(world, order?.by)?.name ?? null,
    prCreateBy: person(world, request.by).name,
    dteRequestDate: midnight(request.raised),
    strCode: code,
    strItemName: name,
    strUoMName: uom.name,
    requestQty: line.quantity,
    poQuantity: taken(world, line, 'ordered'),
    pendingQty: stillOpen(world, line, 'ordered'),
    receiveQty: taken(world, line, 'received'),
    // Any word here means approved.
    strStatus: statusOf(world, request) === 'Approved' ? 'Approved' : null,
    strRemarks: line.purpose,
  };
}

/**
 * Despite the name these choose rows and do not sort them. A number that is not listed here finds
 * no function, and the optional call then drops every row.
 */
const SORT_TYPES: Record<number, (row: ReturnType<typeof statementRow>) => boolean> = {
  // Something is still to be ordered.
  1: ({ pendingQty }) => pendingQty > 0,
  // Something has been ordered, be it the whole quantity or a part; a partly ordered line thus
  // shows under 1 as well.
  2: ({ poQuantity }) => poQuantity > 0,
  3: () => true,
};

export const indentStatement: Subject = {
  'GET /procurement/PurchaseRequest/GetIndentStatement': ({ world, query }) => {
    const asked = {
      unit: query.int('BusinessUnitId'),
      org: query.int('PurchaseOrganizationId'),
      plant: query.int('Plant'),
      warehouse: query.int('WearHouse'),
    };
    // Reads the asked dates once and gives back a test that is then put to each request's raised
    // date.
    const isAsked = isAskedIn(query);
    // Its pages count from 0.
    const start = query.int('pageNo') * query.int('pageSize');
    // The slice has to follow the SortType filter, or pages would come out short. With pageNo 2
    // and pageSize 20, start is 40 and the rows at 40 to 59 are returned.
    return requests(world)
      .filter(({ site, isClosed }) => !isClosed && isAt(site, asked))
      .filter(({ raised }) => isAsked(raised))
      .flatMap((request) => request.lines.map((line) => statementRow(world, request, line)))
      .filter((row) => SORT_TYPES[query.int('SortType')]?.(row))
      .slice(start, start + query.int('pageSize'));
  },
};

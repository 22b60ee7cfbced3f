/*
 * Puts together the table of operations that each server answers. The subjects are written by
 * topic, and one topic may have parts on several servers: `sales`, for instance, brings parts for
 * `tenant`, `erp` and `crm`. The export turns this round, so that a server's name leads to
 * everything it answers. This happens once, when the module loads. A new subject has to be
 * imported and also put in the list, since an import alone adds it to no server.
 */
import { join } from '../core/operations';
import { SERVER_OF, type Server } from '../core/roots';
import { access } from './access';
import { applicants } from './applicants';
import { attendance } from './attendance/attendance';
import { board } from './board';
import { colleagues } from './colleagues';
import { contactBook } from './contactBook';
import { sharedDesks } from './desks';
import { expenses } from './expenses/expenses';
import { documents } from './documents';
import { erpFiles, files } from './files';
import { google } from './google';
import { hr } from './hr/hr';
import { chartScript, managerView } from './hr/managerView';
import { payslips } from './hr/payslips';
import { supervisorView } from './hr/supervisorView';
import { mealCounter } from './meals';
import { meetings } from './meetings/meetings';
import { meetingTalk } from './meetings/talk';
import { notifications, pushRegistrations } from './notifications';
import { ocr } from './ocr';
import { pages } from './pages';
import { plant } from './plant/plant';
import { performance } from './performance/performance';
import { approving } from './procurement/approving';
import { bidEntry } from './procurement/bids';
import { comparing } from './procurement/comparing';
import { billRegister, partnerBook } from './procurement/bills';
import { billSubmission } from './procurement/billSubmission';
import { supplierDeliveries } from './procurement/deliveries';
import { negotiation } from './procurement/negotiation';
import { erpOrderEntry, orderEntry } from './procurement/orderEntry';
import { ordering } from './procurement/ordering';
import { purchaseOrders } from './procurement/orders';
import { procurement } from './procurement/procurement';
import { requestsForQuotation } from './procurement/quotations';
import { goodsReceipts } from './procurement/receipts';
import { receiving } from './procurement/receiving';
import { madeStatements } from './procurement/statements';
import { stating } from './procurement/stating';
import { supplierBids } from './procurement/supplierBids';
import { erpSupplyItems, supplyItems } from './procurement/supplyItems';
import { profile } from './profile';
import { recovery } from './recovery';
import { recognition } from './recognition';
import { shareExchange } from './shares';
import { sales } from './sales/sales';
import { signIn, tenantLookUp } from './signIn';
import { ownSkills } from './skills';
import type { Subject } from './subject';
import { toDos } from './toDos';
import { transport } from './transport/transport';
import { viewer } from './viewer';

/** One line for each subject: the servers on which it answers. */
const subjects: Partial<Record<Server, Subject>>[] = [
  { central: tenantLookUp, tenant: signIn },
  { tenant: recovery },
  applicants,
  { tenant: access },
  { tenant: join(notifications, pushRegistrations) },
  { tenant: files, erp: erpFiles },
  { tenant: colleagues },
  { tenant: profile },
  { tenant: join(contactBook, ownSkills) },
  { tenant: board },
  { tenant: hr },
  { tenant: join(supervisorView, managerView), pages: chartScript },
  { tenant: payslips },
  attendance,
  expenses,
  procurement,
  { tenant: requestsForQuotation },
  { tenant: join(bidEntry, supplierBids) },
  { tenant: negotiation },
  { tenant: stating },
  { tenant: comparing },
  { tenant: madeStatements },
  { tenant: approving },
  plant,
  transport,
  { tenant: join(orderEntry, ordering, purchaseOrders), erp: erpOrderEntry },
  { tenant: join(supplierDeliveries, billSubmission, billRegister), erp: partnerBook },
  { tenant: supplyItems, erp: erpSupplyItems },
  { tenant: join(receiving, goodsReceipts) },
  { tenant: meetings },
  { tenant: meetingTalk },
  { tenant: documents },
  { tenant: toDos },
  { tenant: recognition },
  { tenant: performance },
  { tenant: mealCounter },
  { tenant: sharedDesks },
  { tenant: shareExchange },
  sales,
  { viewer },
  { google },
  { pages },
  { ocr },
];

/**
 * Takes from each subject the part meant for this server and joins the parts into one table. A
 * subject without such a part yields an empty table, so `join` is never handed undefined. For
 * `erp`, the line of `files` gives `erpFiles`, while that of `recovery` gives `{}`.
 */
const operationsOf = (server: Server) => join(...subjects.map((subject) => subject[server] ?? {}));

/**
 * The names come from the values of `SERVER_OF`, not from the list above, so a server that no
 * subject mentions still gets a table, if an empty one. Two roots that share a server do no harm:
 * the second pair has the same key and an equal table. The cast is needed because
 * `Object.fromEntries` types its keys as plain strings, and so the compiler does not check that
 * each server is there.
 */
export const servers = Object.fromEntries(
  Object.values(SERVER_OF).map((server) => [server, operationsOf(server)]),
) as Record<Server, Subject>;

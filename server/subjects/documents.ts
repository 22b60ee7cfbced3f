/*
 * Lets people keep documents, send them to others, decide on them, and set the approvers of a
 * category. The handlers translate between flat field names and the world's records; the writing
 * ones are wrapped in acting and return the message of success. One function builds the row of a
 * document for both lists. The owner's list shows the status of the document as a whole, while the
 * inbox overwrites it with that of the single share.
 */
import { option } from '../core/answers';
import type { Fields } from '../core/fields';
import { categories, route, routings, type Category } from '../world/documents/categories';
import {
  decide,
  discard,
  documentsOf,
  inboxOf,
  keep,
  send,
  statusOf,
  type Decision,
  type Document,
} from '../world/documents/documents';
import { ACCOUNT } from '../world/organisation';
import { person } from '../world/people';
import { Refusal, type World } from '../world/world';
import { acting, type Call, type Subject } from './subject';

/**
 * Another id gives undefined, which the approval handler turns into a Refusal.
 */
const DECISIONS: Record<number, Decision> = { 1: 'Approved', 2: 'Rejected' };

const categoryIn = (body: Fields) => ({
  id: body.int('intDocCategoryId'),
  name: body.text('strDocCategoryName'),
});

const filedUnder = ({ id, name }: Category) => ({
  intAccountId: ACCOUNT.id,
  intDocCategoryId: id,
  strDocCategoryName: name,
});

/**
 * The file's id goes out as text in strFileUrl, and saveDocument reads it back from that field as
 * a number. Without a file both fields are null.
 */
const documentRow = (world: World, document: Document) => ({
  intDocumentId: document.id,
  strDocumentTitle: document.title,
  ...filedUnder(document.category),
  intOwnerId: document.owner,
  strOwnerName: person(world, document.owner).name,
  strFileUrl: document.file ? String(document.file.id) : null,
  strFileName: document.file?.name ?? null,
  strInsertBy: String(document.owner),
  strApprovalStatus: statusOf(world, document) ?? '',
  isActive: true,
  insertDate: document.at,
});

function saveDocument({ world, me, body }: Call) {
  const id = body.int('intDocumentId');
  // One path saves and deletes. The flag is looked at first, so a deletion needs no field besides
  // the id.
  if (!body.flag('isActive')) {
    discard(world, me, id);
    return 'Document deleted successfully';
  }
  // Built in any case, but handed on only if the body has strFileUrl; otherwise keep gets
  // undefined and not a file with an empty name.
  const file = { id: body.int('strFileUrl'), name: body.text('strFileName') };
  keep(world, me, {
    id,
    title: body.text('strDocumentTitle'),
    category: categoryIn(body),
    file: body.has('strFileUrl') ? file : undefined,
  });
  // The id just picks the word here: 0 gives 'saved' and 7 gives 'updated'. It went to keep in
  // both cases.
  return `Document ${id > 0 ? 'updated' : 'saved'} successfully`;
}

export const documents: Subject = {
  'GET /EmployeeDocument/GetDocumentCategoryDDL': ({ world }) => [
    ...categories(world).map(option),
    { value: -1, label: 'Others' },
  ],

  'GET /EmployeeDocument/GetSelfDocumentList': ({ world, query }) =>
    documentsOf(world, query.int('EmployeeId')).map((one) => documentRow(world, one)),

  'POST /EmployeeDocument/CRUDEmployeeDocument': acting(saveDocument),

  'POST /EmployeeDocument/SendThisDocument': acting(({ world, me, body }) => {
    const receivers = body.list('sendWithList').map((entry) => entry.int('intReceiverId'));
    const how = { forApproval: body.flag('isForApproval'), note: body.text('strNote') };
    send(world, me, body.int('intDocumentId'), receivers, how);
    return 'Document sent successfully';
  }),

  'GET /EmployeeDocument/DocumentInbox': ({ world, query }) =>
    inboxOf(world, query.int('EmployeeId')).map((share) => ({
      ...documentRow(world, share.document),
      intAutoId: share.id,
      dteSharedDate: share.at,
      strSenderName: person(world, share.from).name,
      isForApproval: share.status !== undefined,
      strApprovalStatus: share.status ?? '',
    })),

  'POST /EmployeeDocument/CreateDocumentApproval': acting(({ world, me, query }) => {
    // The fields come from the query, unlike those of the other posts here, which read the body.
    const decision = DECISIONS[query.int('ApprovalStatusId')];
    if (!decision) throw new Refusal('Unknown approval status');
    // The share's id goes along with the document's, because a document sent to two people has two
    // shares to decide.
    decide(world, me, query.int('DocumentId'), query.int('IntAutoId'), decision);
    return `Document ${decision.toLowerCase()} successfully`;
  }),

  'GET /EmployeeDocument/GetAllDocumentRoutingList': ({ world }) =>
    routings(world).map(({ category, needed, approvers }) => ({
      ...filedUnder(category),
      intMinApproverCount: needed,
      docRoutingList: approvers.map(({ id, employee }) => ({
        intRoutingId: id,
        intApproverId: employee,
        strApproverName: person(world, employee).name,
      })),
    })),

  'POST /EmployeeDocument/CreateDocumentRouting': acting(({ world, body }) => {
    // An entry keeps its routing id beside the approver, the same pair that the routing list gives
    // out, so a client can send back what it has read.
    const approvers = body
      .list('docRoutingList')
      .map((entry) => ({ id: entry.int('intRoutingId'), employee: entry.int('intApproverId') }));
    route(world, categoryIn(body), body.int('intMinApproverCount'), approvers);
    return 'Routing saved successfully';
  }),
};

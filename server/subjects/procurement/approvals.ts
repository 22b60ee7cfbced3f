/*
 * Serves the inbox of pending approvals, the list of approvers of a document and the approve
 * action, for requests, orders and quotations alike. KINDS holds what differs between the kinds:
 * how a pending document is described and, for a quotation, which function decides it. A client
 * takes approvalId and transectionId from a pending row and sends them back as approvalId and
 * reffId to approve that step. A document that a client names is matched on id, kind and unit
 * together before its steps are shown or approved.
 */
import { nameIn } from '../../world/organisation';
import { findErpUser, person, type Person } from '../../world/people';
import {
  approvalOf,
  approve,
  turnOf,
  waitingFor,
  type Approval,
  type DocumentKind,
} from '../../world/procurement/approvals';
import { approveStatement } from '../../world/procurement/awards';
import { REQUEST_TYPES } from '../../world/procurement/items';
import { findOrder, ORDER_TYPES, orderTotal } from '../../world/procurement/orders';
import { findRequest } from '../../world/procurement/requests';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf } from '../../world/sums';
import { midnight } from '../../world/time';
import { Refusal, type Id, type World } from '../../world/world';
import { acting, type Subject } from '../subject';
import { pendingStatement } from './approving';
import { isAt, siteFields, siteIn } from './wire';

/**
 * The id comes from an approval and must belong to an existing request; with none, the
 * destructuring would throw.
 */
function pendingRequest(world: World, id: Id) {
  const { code, raised, by, type, lines } = findRequest(world, id)!;
  return {
    strCode: code,
    transectionDate: midnight(raised),
    requestBy: person(world, by).name,
    typeName: nameIn(REQUEST_TYPES, type),
    quantity: quantityOf(lines),
  };
}

/**
 * An order has a price, so it adds amount, currency and supplier to what a request tells. The
 * amount is in the order's own currency and has to be read with currencyCode.
 */
function pendingOrder(world: World, id: Id) {
  const order = findOrder(world, id)!;
  return {
    strCode: order.code,
    transectionDate: midnight(order.dated),
    requestBy: person(world, order.by).name,
    typeName: nameIn(ORDER_TYPES, order.type),
    quantity: quantityOf(order.lines),
    amount: orderTotal(order),
    currencyCode: currency(order.currency).code,
    supplyer: nameIn(SUPPLIERS, order.partner),
  };
}

type Kind = {
  /** What the list of pending ones tells beside its site. */
  pending: (world: World, id: Id) => object;
  /** Where an approval decides more than the step; `chosen` is the supplier who was ticked. */
  approve?: (world: World, approver: Person, id: Id, step: Id, chosen: Id) => void;
};

/** One row for each kind of document. */
const KINDS: Record<DocumentKind, Kind> = {
  'Purchase Request': { pending: pendingRequest },
  'Purchase Order': { pending: pendingOrder },
  'Request For Quotation': { pending: pendingStatement, approve: approveStatement },
};

/**
 * The kind's own fields are spread last, so one named like a field here would replace it.
 * approvalId is undefined when turnOf finds no step.
 */
function pendingRow(world: World, approval: Approval) {
  const { plantName, warehouseName, purchaseOrganizationName } = siteFields(approval.site);
  return {
    transectionId: approval.document,
    approvalId: turnOf(approval)?.id,
    plantName,
    whName: warehouseName,
    organizationName: purchaseOrganizationName,
    ...KINDS[approval.kind].pending(world, approval.document),
  };
}

/** Nothing for a document of another kind or unit. */
function named(world: World, id: Id, kind: string, unit: Id | undefined) {
  const approval = approvalOf(world, id);
  return approval?.kind === kind && approval.site.unit === unit ? approval : undefined;
}

export const documentApprovals: Subject = {
  'GET /Approval/GetPendingApprovalList': ({ world, query }) => {
    const approver = findErpUser(world, query.int('erpUserId'));
    return (approver ? waitingFor(world, approver) : [])
      .filter(({ kind, site }) => kind === query.text('type') && isAt(site, siteIn(query)))
      .map((approval) => pendingRow(world, approval));
  },

  'GET /Approval/GetApproverList': ({ world, me, query }) => {
    const [id, kind] = [query.int('transactionId'), query.text('transactionType')];
    // A supplier works for no unit, and so names none.
    const isSupplier = me.partner !== undefined;
    // For a supplier the unit is read from the approval itself, so the unit test in named passes
    // and only id and kind decide.
    const unit = isSupplier ? approvalOf(world, id)?.site.unit : query.int('businessUnitId');
    const steps = named(world, id, kind, unit)?.steps ?? [];
    return steps.map(({ approver, group, approvedAt }, place) => {
      const { photo = 0, name, code, designation } = person(world, approver);
      return {
        imageId: photo,
        userNameDesignationName: `${name} [${code}]`,
        designation,
        groupName: group,
        sequenceId: place + 1,
        isApprove: approvedAt !== undefined,
      };
    });
  },

  'POST /Approval/CommonApproved': acting(({ world, me, body }) => {
    const [row, ...more] = body.list('approvedList');
    // An empty list leaves row undefined and is refused here as well. Below this line there is
    // exactly one row, and it is ticked.
    if (!row?.flag('isApprove') || more.length > 0) throw new Refusal('Approve one document.');
    const [id, step] = [row.int('reffId'), row.int('approvalId')];
    const approval = named(world, id, body.text('transactionType'), body.int('businessUnitId'));
    if (!approval) throw new Refusal('There is no such document.');
    // Only a quotation has its own approve in KINDS and goes to approveStatement with the ticked
    // supplier; the other two kinds fall back to the general approve.
    const decide = KINDS[approval.kind].approve ?? approve;
    decide(world, me, id, step, row.int('supplierId'));
    return 'Approved Successfully';
  }),
};

/*
 * Lists the complaints a user has filed for a business unit and files new ones. Both routes take
 * the complaint's number from `complaintCodeOf`, so the number in the confirmation is the one
 * found later in the list.
 */
import { paged } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import { complain, complaintCodeOf, complaints, ISSUE_TYPES } from '../../world/sales/complaints';
import { midnight, newestFirst } from '../../world/time';
import { acting, type Subject } from '../subject';

export const customerComplaints: Subject = {
  'GET /oms/CustomerPoint/ComplainLandingPasignationApps': ({ world, query }) => {
    // Unit and user must both match. The order follows the time of filing, while the date shown is
    // the day of the occurrence, so the dates in the list may seem out of order.
    const found = complaints(world).filter(
      ({ unit, by }) => unit === query.int('businessUnitId') && by === query.int('userReferenceId'),
    );
    return paged(newestFirst(found, 'filed'), query, (one) => ({
      complainId: one.id,
      complainNo: complaintCodeOf(one),
      requestDateTime: midnight(one.occurred),
      issueTitle: one.title,
      complainCategoryName: nameIn(ISSUE_TYPES, one.issueType),
      status: one.state,
    }));
  },

  'POST /oms/CustomerPoint/CreateComplain': acting(({ world, me, body }) => {
    // The complaint is filed under the caller, and a day that is absent is passed on as an empty
    // text.
    const complaint = complain(world, me, {
      unit: body.int('businessUnitId'),
      occurred: body.day('requestDateTime') ?? '',
      issueType: body.int('complainCategoryId'),
      title: body.text('issueTitle'),
      details: body.text('description'),
      contact: body.text('contactNo'),
      photo: body.text('attachment'),
      product: body.int('itemId'),
      channel: body.int('distributionChannelId'),
    });
    return `${complaintCodeOf(complaint)} created`;
  }),
};

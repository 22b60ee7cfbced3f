/*
 * Lists the leads an employee has referred and takes in new ones. As these calls have no signed-in
 * caller, the employee's number is read from the query or the body, and saving first turns it into
 * a person.
 */
import { paged, refused } from '../../core/answers';
import { findPerson } from '../../world/people';
import { leads, refer } from '../../world/sales/leads';
import { newestFirst } from '../../world/time';
import { acting, open, type OpenCall, type Subject } from '../subject';

/** Rewarded leads are asked for as "Reward". */
const stateOf = (type: string) => (type === 'Reward' ? 'Rewarded' : type);

/** The CRM sees no token: who asks stands in the query, and in the lead. */
export const crmLeads: Subject = {
  'GET /crm/Lead/CRMLeadLandingForQuillmoran': open(({ world, query }) => {
    // "Reward" becomes "Rewarded" and "All" lifts the condition on the state; any other type must
    // equal the state exactly.
    const wanted = stateOf(query.text('type'));
    const found = leads(world).filter(
      ({ by, state }) =>
        by === query.int('quillmoranEmpId') && (wanted === 'All' || state === wanted),
    );
    return paged(newestFirst(found, 'created'), query, (lead) => ({
      leadId: lead.id,
      createdDate: lead.created,
      leadName: lead.company,
      industryName: lead.industry,
      address: lead.address,
      status: lead.state,
    }));
  }),

  'POST /crm/Lead/CRMLeadAccountSaveForQuillmoran': open((call) => {
    const one = findPerson(call.world, call.body.int('quillmoranEmpId'));
    if (!one) return refused('The CRM does not know this employee.');
    // `acting` is wrapped around the inner function and called at once, because `refer` needs the
    // person found above and an open call has no `me` to offer.
    return acting<OpenCall>(({ world, body }) => {
      refer(world, one, {
        company: body.text('leadName'),
        industry: body.text('industryName'),
        address: body.text('address'),
        phone: body.text('phone'),
        employees: body.int('noOfEmp'),
        branches: body.int('noOfBranch'),
      });
      return 'Lead created successfully';
    })(call);
  }),
};

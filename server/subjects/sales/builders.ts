/*
 * Lists the builders who wait for admission and admits those who are chosen. The `intUserId` of a
 * listed row is what the approval sends back.
 */
import { page } from '../../core/answers';
import { ACCOUNT } from '../../world/organisation';
import { admit, builders } from '../../world/sales/builders';
import { newestFirst } from '../../world/time';
import { acting, type Subject } from '../subject';

/** They are listed on the tenant, and admitted on the ERP. */
export const waitingBuilders: Subject = {
  'GET /Approval/GetIHBUserForApproval': ({ world, query }) => {
    // An `admittedBy` of 0 marks a builder as waiting, so the list shortens as soon as `admit`
    // records someone there.
    const waiting = builders(world).filter(({ admittedBy }) => admittedBy === 0);
    return page(newestFirst(waiting, 'registered'), query).map((one) => ({
      intUserId: one.id,
      strUserName: one.name,
      strContact: one.phone,
      strEmailAddress: one.mail,
      intAccountId: ACCOUNT.id,
      intDefaultBusinessUnit: one.unit,
    }));
  },
};

export const admission: Subject = {
  'POST /oms/SitePeopleInfos/UpdateIHBUserApproval': acting(({ world, me, body }) => {
    // The caller is passed along as the one who admits.
    for (const row of body.list()) admit(world, me, row.int('intUserId'));
    return 'Approved successfully';
  }),
};

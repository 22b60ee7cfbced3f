/*
 * Lists announcements, newest first, and policies, under the field names that the client reads. An
 * announcement must be of the year asked for; if it names a unit, that must match too, and without
 * one it goes to all units. Policies are listed unfiltered.
 */
import { notices, policies } from '../world/board';
import { newestFirst, yearOf } from '../world/time';
import type { Subject } from './subject';

export const board: Subject = {
  'GET /MasterData/GetAnnouncement': ({ world, query }) =>
    newestFirst(notices(world), 'at')
      .filter(({ at }) => yearOf(at) === query.int('YearId'))
      .filter(({ unit }) => unit === undefined || unit === query.int('buId'))
      .map(({ id, title, html, at }) => ({
        intAnnouncementId: id,
        strTitle: title,
        strDetails: html,
        dteCreatedAt: at,
      })),

  'GET /SaasMasterData/GetPolicyOnEmployeeInbox': ({ world }) =>
    policies(world).map(({ id, title, file }) => ({
      policyId: id,
      policyTitle: title,
      policyFileName: file.name,
      policyFileUrlId: file.id,
    })),
};

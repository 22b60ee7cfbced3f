import { notices, policies } from '../world/board';
import { yearOf } from '../world/time';
import type { Subject } from './subject';

export const board: Subject = {
  'GET /MasterData/GetAnnouncement': ({ world, query }) =>
    notices(world)
      .filter(({ at }) => yearOf(at) === query.int('YearId'))
      .filter(({ unit }) => unit === undefined || unit === query.int('buId'))
      .sort((a, b) => b.at.localeCompare(a.at))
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

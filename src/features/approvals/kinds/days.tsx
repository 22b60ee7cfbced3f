/*
 * Defines remote attendance and market visits on one row type, with one idOf and one set of
 * details. dayDetails receives the rules in which the two differ and passes them to DayTrack,
 * which loads and draws the punches. Each kind adds its own paths, filter, card label, route and
 * title.
 */
import { marketAttendancePunchList, PlaceText, VisitedCompany } from '@/features/attendance/public';
import { remoteAttendancePunchListDetails } from '@/features/attendance/public';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { orText } from '@/ui/format/fallbacks';
import type { PunchedDayRow } from '../days/day';
import { dayCard } from '../days/dayCard';
import { DayTrack, type TrackRules } from '../days/DayTrack';
import { firstText, stageOf } from '../facts';
import { approverAsId, landingFilter, PRESENCE_FIELDS } from '../filter';

// The two kinds that are a day of punches.

type RemoteAttendanceApprovalRow = PunchedDayRow;
type MarketVisitApprovalRow = PunchedDayRow;

/**
 * Both kinds identify a row by this field of its application; without an application the id is
 * undefined.
 */
const idOf = (row: PunchedDayRow) => row.application?.intRemoteAttendanceId;

/**
 * Route and title are left out of the type, so the compiler demands them from each kind that
 * spreads the result.
 */
const dayDetails = (
  rules: TrackRules,
): Omit<ApprovalKind<PunchedDayRow>['details'], 'route' | 'title'> => ({
  applicant: ({ application, ...row }) => ({
    name: row.employeeName,
    lines: [row.employmentType, application?.intEmployeeId, row.designation, row.department],
  }),
  profileOf: (row) => ({ EmployeeId: row.application?.intEmployeeId }),
  saysPending: (row) => row.application?.strStatus === 'Pending',
  // The rules are spread last and would win over a prop of the same name. DayTrack places the
  // buttons itself, after the punches.
  Below: (below) => <DayTrack {...below} {...rules} />,
  buttons: 'below',
  asks: false,
});

/**
 * Through approverAsId the request carries the user's employee id as intId too, where the usual
 * value is 0.
 */
export const remoteAttendance: ApprovalKind<RemoteAttendanceApprovalRow> = {
  noun: 'Remort Attendence',
  paths: {
    list: 'ApprovalPipeline/RemoteAttendanceLanding',
    decision: '/ApprovalPipeline/RemoteAttendanceApproval',
  },
  filter: landingFilter({
    fields: [...PRESENCE_FIELDS, 'workplaceId', 'businessUnitId'],
    own: approverAsId,
  }),
  idOf,

  list: {
    title: 'Remote Attendance Approval',
    card: dayCard('Attendance Time'),
    choose: 'all box',
    bad: 'keep',
    wait: 'over',
    waitsForDecision: true,
  },

  details: {
    route: 'RemoteAttendanceApprovalDetails',
    title: 'Remote Attendance Details',
    ...dayDetails({
      punchesOn: remoteAttendancePunchListDetails,
      Place: ({ punch }) => <PlaceText text={orText(punch.strAddress, '---')} />,
      // Looks at the same two fields as the list card, so list and details name the same stage.
      stageOf: (row) => firstText(row.waitingStage, row.currentStage),
    }),
  },
};

/**
 * Sends workplaceGroupId as 0 and leaves out workplaceId and businessUnitId, both of which remote
 * attendance sends.
 */
export const marketVisit: ApprovalKind<MarketVisitApprovalRow> = {
  paths: {
    list: apiEndpoints.MarketAttendanceLanding,
    decision: apiEndpoints.MarketAttendanceApproval,
  },
  filter: landingFilter({ fields: PRESENCE_FIELDS, zero: ['workplaceGroupId'], own: approverAsId }),
  idOf,

  list: { title: 'Market Visit Approval', card: dayCard('Market Visit Time'), wait: 'over' },

  details: {
    route: 'MarketVisitApprovalDetails',
    title: 'Market Visit Details',
    ...dayDetails({
      punchesOn: marketAttendancePunchList,
      Place: VisitedCompany,
      stageOf,
      dashes: [0.2],
    }),
  },
};

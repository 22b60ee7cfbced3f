/*
 * Describes movement applications, whose data can come from two sources: the record inside the
 * list's row, and `fetched`, which the look-up adds once the details are open. Helpers from
 * `./absence` merge the two, and the looked-up values go first. The same merged days are shown,
 * checked by `lacks` and sent with the decision, so these three must keep using `daysOf`.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { applicationDate, dateRange, firstText } from '../facts';
import { landingFilter } from '../filter';
import { useWholeApplication } from '../lookUp';
import { applicantOf, applicationIdOf, cardOf, closingFacts, daysOf } from './absence';
import { employeeIdOf, isPending } from './absence';
import type { AbsenceRecord, AbsenceRow, FetchedAbsence } from './absence';

/**
 * The look-up spells its fields with a capital and without type prefixes, unlike the record in the
 * row.
 */
type FetchedMovement = FetchedAbsence & { MovementType?: string; Location?: string };

type MovementApprovalRow = AbsenceRow<FetchedMovement> & {
  movementType?: string;
  movementApplication?: AbsenceRecord & {
    dteCreatedAt?: string;
    strLocation?: string;
    strStatus?: string;
  };
};

/**
 * Offers the looked-up type first and the row's own second, so the page still has a type to show
 * while nothing has been fetched.
 */
const typeOf = (row: MovementApprovalRow) => firstText(row.fetched?.MovementType, row.movementType);

export const movement: ApprovalKind<MovementApprovalRow> = {
  noun: 'Movement',
  paths: {
    list: apiEndpoints.MovementApplicationLanding,
    decision: apiEndpoints.MovementApplicationApproval,
  },
  filter: landingFilter({
    // oxfmt-ignore
    fields: [
      'applicantId', 'applicationStatus', 'approverId', 'departmentId', 'designationId', 'fromDate',
      'isAdmin', 'isSupOrLineManager', 'toDate', 'workplaceGroupId', 'accountId',
    ],
    shared: ['workplaceId', 'businessUnitId'],
  }),
  idOf: (row) => applicationIdOf(row, row.movementApplication),
  // These fields travel with the decision. With a record of "old" to "end" and a fetched
  // `FromDate` of "new", the decision carries `fromDate=new` and `toDate=end`.
  also: (row) => daysOf(row, row.movementApplication),

  list: {
    title: 'Movement Approval',
    card: (row) => cardOf(row, row.movementApplication, row.movementType),
    choose: 'all box',
    empty: 'start',
  },

  details: {
    route: 'MovementNewApprovalDetails',
    title: 'Movement Details',
    // Naming `movement` inside its own definition works because this function runs only after the
    // constant is set. An undefined employee id switches both fetches off.
    useCompleted: (given) =>
      useWholeApplication(given, {
        table: 'MovementApplicationGetByEmployeeIdAndApplicationId',
        id: movement.idOf(given),
        employeeId: employeeIdOf(given), // not the record's: a row of the list asks nothing
      }),
    applicant: (row) => applicantOf(row, row.movementApplication, typeOf(row)),
    profileOf: (given) => given,
    isDecidable: isPending,
    // The decision carries the days, and a push holds none: they come with the look-up alone.
    lacks(row) {
      // Both ends are required: one missing day is enough to return the message, and undefined
      // means that nothing is lacking.
      const { fromDate, toDate } = daysOf(row, row.movementApplication);
      return fromDate && toDate ? undefined : 'The dates could not be loaded. Please try again.';
    },
    // A record without a status gives false whatever was fetched. Otherwise the fetched status
    // outranks it: "Pending" in the record with "Rejected" fetched gives false.
    saysPending({ fetched, movementApplication: record }) {
      return Boolean(record?.strStatus) && isPending({ fetched, status: record?.strStatus });
    },
    facts(row) {
      const { fetched, movementApplication: record } = row;
      const { fromDate, toDate } = daysOf(row, record);
      return [
        applicationDate(firstText(fetched?.ApplicationDate, record?.dteCreatedAt)),
        { icon: 'tour', label: 'Movement Type', value: typeOf(row) },
        dateRange(fromDate, toDate),
        ...closingFacts(row, record, firstText(fetched?.Location, record?.strLocation)),
      ];
    },
  },
};

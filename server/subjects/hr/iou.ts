/*
 * Translates IOUs and their adjustments between the app's requests and the HR world. A form goes
 * through `save` to the shared filing code, which submits it or answers with a refusal. For
 * reading, filed applications are narrowed by employee or by what the asker may see, then by the
 * period in which they were handed in, and turned into rows. The roots spell the same facts
 * differently, so the row builders share their common fields and add their own names. Settlement
 * amounts are worked out anew for each row.
 */
import { page } from '../../core/answers';
import { by } from '../../core/operations';
import { codeOf, iouOf, settlementOf } from '../../world/hr/advances';
import { filed, type Application } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { employmentOf } from '../../world/hr/headcount';
import { cardOf, recordOf } from '../../world/hr/news';
import { mayActFor } from '../../world/hr/pipeline';
import { person } from '../../world/people';
import { midnight } from '../../world/time';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { inbox, prefixedCardOf } from './approvals';
import { filedIn, saved } from './filing';

type Iou = Application<'iou'>;

/**
 * Serves both ENTRY and EDIT. The id tells them apart, not the entry type: 0 files a new IOU and
 * another number changes that one.
 */
function save(call: Call) {
  const { body } = call;
  // The list is read as a record keyed by position, so '0' is its first file and later ones are
  // not looked at.
  const files = body.record('urlIdViewModelList');
  return saved(call, 'iou', () => ({
    id: body.int('intIOUId'),
    employee: body.int('intEmployeeId'),
    days: [body.day('dteFromDate'), body.day('dteToDate')],
    // The lists never name an IOU's file, so an edit cannot send it back: none means unchanged.
    file: files.has('0') ? files.int('0') : undefined,
    facts: { amount: body.number('numIOUAmount'), reason: body.text('strDiscription') },
  }));
}

function figuresOf(world: World, iou: Iou) {
  const { spent, payable, receivable } = settlementOf(world, iou);
  return {
    dteFromDate: midnight(iou.from),
    dteToDate: midnight(iou.to),
    numAdjustedAmount: spent,
    numPayableAmount: payable,
    numReceivableAmount: receivable,
  };
}

/**
 * Holds the fields that both list roots spell alike. A missing status becomes null because JSON
 * leaves out a key whose value is undefined.
 */
const onEveryRoot = (world: World, iou: Iou) => ({
  ...figuresOf(world, iou),
  numIOUAmount: iou.facts.amount,
  AdjustmentStatus: settlementOf(world, iou).status ?? null,
});

const listRow = (world: World, iou: Iou) => ({
  ...onEveryRoot(world, iou),
  intIOUId: iou.id,
  strIOUCode: codeOf(iou),
  intEmployeeId: iou.employee,
  dteApplicationDate: iou.at,
  Status: statusOf(iou),
  strDiscription: iou.facts.reason,
});

/**
 * The approved amount stays 0 until the decision: an IOU of 900 shows 0 while pending and 900 once
 * approved.
 */
const sharedRow = (world: World, iou: Iou) => ({
  ...onEveryRoot(world, iou),
  iouId: iou.id,
  iouCode: codeOf(iou),
  employeeId: iou.employee,
  applicationDate: iou.at,
  status: statusOf(iou),
  discription: iou.facts.reason,
  numAmount: iou.facts.amount,
  numApprovedAmount: statusOf(iou) === 'Approved' ? iou.facts.amount : 0,
});

/**
 * The inner `application` has its own spelling, such as `numIouamount` beside `numIOUAmount` in
 * the lists, so the row builders cannot share these keys.
 */
const approvalRow = (world: World, iou: Iou) => ({
  ...cardOf(world, iou),
  employmentType: employmentOf(world, person(world, iou.employee)),
  dteApplicationDate: iou.at,
  application: {
    ...recordOf(world, iou),
    ...figuresOf(world, iou),
    intIouid: iou.id,
    strIoucode: codeOf(iou),
    numIouamount: iou.facts.amount,
    strDiscription: iou.facts.reason,
  },
});

function adjustmentRow(world: World, adjustment: Application<'iou adjustment'>) {
  const iou = iouOf(world, adjustment);
  // An adjustment is an application of its own, but its money, dates and reason come from the IOU
  // it settles. The adjusted amount is taken out of the spread because this row sends it as
  // `numAdjustmentAmount`.
  const { numAdjustedAmount, ...figures } = figuresOf(world, iou);
  return {
    ...cardOf(world, adjustment),
    ...prefixedCardOf(world, adjustment),
    ...figures,
    employmentType: employmentOf(world, person(world, iou.employee)),
    dteAttendanceDate: adjustment.at,
    iouAmount: iou.facts.amount,
    numAdjustmentAmount: numAdjustedAmount,
    description: iou.facts.reason,
    application: { ...recordOf(world, adjustment), intIouadjustmentId: adjustment.id },
  };
}

export const iou: Subject = {
  'GET /Employee/GetAllIOULanding': by<Call>('strReportType', {
    IOULandingByEmployeeId: ({ world, query }) =>
      filed(world, 'iou', query.int('intEmployeeId'))
        .filter(filedIn(query))
        .map((one) => listRow(world, one)),
  }),
  // The shared root's query names no employee: it gets all that the asker may see.
  'GET /Employee/GetIOULanding': ({ world, me, query }) => {
    const all = filed(world, 'iou')
      .filter(({ employee }) => mayActFor(me, person(world, employee)))
      .filter(filedIn(query));
    // Paging comes after both filters, so a page is filled with rows that the asker may see, and
    // figures are worked out just for that page.
    return { iouApplicationLandings: page(all, query).map((one) => sharedRow(world, one)) };
  },
  'POST /Employee/IOUApplicationCreateEdit': by('strEntryType', { ENTRY: save, EDIT: save }),
  ...inbox('iou', {
    list: 'IOUApplicationLanding',
    decision: 'IOUApplicationApproval',
    row: approvalRow,
  }),
  ...inbox('iou adjustment', {
    list: 'IOUAdjustmentLanding',
    decision: 'IOUAdjustmentApproval',
    row: adjustmentRow,
  }),
};

/*
 * Reports the points that colleagues give each other and takes in new gifts. No total is kept
 * here: each figure is summed from ledger entries at the time of asking, so summary, history and
 * tallies cannot drift apart. The handlers differ in how they select entries, by sender, receiver,
 * month or purpose, and then share the helpers that group rows and describe a colleague. Entries
 * are expected newest first, and grouping keeps that order. The rules for a gift are applied by
 * `give`, not here.
 */
import { person } from '../world/people';
import {
  PURPOSES,
  entries,
  give,
  pointsLeft,
  pointsOf,
  purposeName,
  type Entry,
} from '../world/recognition/ledger';
import { DAY, firstOf, firstOfMonth, lastOfMonth, midnight, msBetween, today } from '../world/time';
import type { Id, World } from '../world/world';
import { acting, type Call, type Subject } from './subject';

/**
 * Any other `typeId` is taken as a request for what was received.
 */
const SENT = 1;
const BY_COLLEAGUE = 2;

/** The purposes that a summary lists also where they have not been used. */
const ALWAYS_LISTED = 6;

/**
 * A date without a time is parsed as UTC. Formatting it in local time west of Greenwich would turn
 * 2028-02-01 into January.
 */
const MONTH_NAME = new Intl.DateTimeFormat('en', { month: 'long', timeZone: 'UTC' });

/** In the order in which each key first comes. */
function grouped<Key>(rows: Entry[], keyOf: (row: Entry) => Key) {
  // Keys are compared by identity, so `keyOf` has to return a string or number, not a fresh
  // object. Rows for A, B, A give A with two rows, then B with one, each group in the order of the
  // rows.
  const keys = [...new Set(rows.map(keyOf))];
  return keys.map((key) => [key, rows.filter((row) => keyOf(row) === key)] as const);
}

function colleague(world: World, id: Id) {
  const { name, designation, photo = 0 } = person(world, id);
  return { employeeId: id, employeeName: name, designation, employeeImageId: photo };
}

const purpose = (id: Id) => ({ acknowledgmentTypeId: id, acknowledgmentType: purposeName(id) });

const appreciation = (world: World, entry: Entry, other: Id) => ({
  ...colleague(world, other),
  ...purpose(entry.purpose),
  transactionPoints: entry.points,
  message: entry.message,
  transactionDateTime: entry.at,
  senderSignature: person(world, entry.from).name,
});

const tallies = (rows: Entry[]) =>
  PURPOSES.flatMap(({ id }) => {
    const own = rows.filter((row) => row.purpose === id);
    // `flatMap` drops the empty array, so an unused purpose above 6 vanishes while the lower ones
    // stay with zeros. A single gift for purpose 9 thus lists the purposes up to 6 and then 9.
    if (id > ALWAYS_LISTED && own.length === 0) return [];
    return { ...purpose(id), totalSharedTimes: own.length, totalSharedPoints: pointsOf(own) };
  });

/**
 * For year 2028 and month 2 the ledger is asked for "2028-02", and the points expire on 29
 * February. On the 20th that leaves 9 days; for a month already past the difference is negative
 * and is raised to 0.
 */
function pointSummary({ world, query }: Call) {
  const employee = query.int('employeeId');
  const first = firstOf(query.int('yearId'), query.int('monthId'));
  const last = lastOfMonth(first);
  const month = first.slice(0, 7);
  const shared = entries(world, { from: employee, month });
  return {
    totalRecognitionPoints: pointsOf(entries(world, { to: employee, month })),
    totalAvailablePoints: pointsLeft(world, employee, month),
    totalUsedPoints: pointsOf(shared),
    expiryDaysLeft: Math.max(msBetween(today(world), last) / DAY, 0),
    expiryDate: midnight(last),
    acknowledgmentSummary: tallies(shared),
    employeeList: shared.map((one) => ({
      ...colleague(world, one.to),
      acknowledgmentType: purposeName(one.purpose),
      sharedPoints: one.points,
      transactionDateTime: one.at,
    })),
  };
}

function history({ world, query }: Call) {
  // `own` is the side that must be the employee, `other` the side to be shown. Swapping the two
  // lets the code below serve both directions.
  const [own, other] =
    query.int('typeId') === SENT ? (['from', 'to'] as const) : (['to', 'from'] as const);
  // Without a positive id no `purpose` key is added at all, since spreading `false` adds nothing,
  // and entries of all purposes are found.
  const wanted = query.int('acknowledgmentTypeId');
  const rows = entries(world, {
    [own]: query.int('employeeId'),
    ...(wanted > 0 && { purpose: wanted }),
  });
  if (query.int('appreciateOrEmployee') !== BY_COLLEAGUE)
    return rows.map((row) => appreciation(world, row, row[other]));
  // The first row of a group stands for the last gift, which holds only while the entries come
  // newest first.
  return grouped(rows, (row) => row[other]).map(([id, theirs]) => ({
    ...colleague(world, id),
    lastSharedDateTime: theirs[0]?.at,
    totalSharedPoints: pointsOf(theirs),
  }));
}

function pointHistory({ world, query }: Call) {
  // Years are cut from the front of the timestamp and months are grouped within them, so December
  // 2027 and December 2028 stay apart. Months without points do not appear.
  const received = entries(world, { to: query.int('employeeId') });
  return {
    yearlyPoints: grouped(received, ({ at }) => at.slice(0, 4)).map(([year, ofYear]) => ({
      year: Number(year),
      monthlyPoints: grouped(ofYear, ({ at }) => firstOfMonth(at)).map(([first, ofMonth]) => ({
        monthName: MONTH_NAME.format(new Date(first)),
        totalPoints: pointsOf(ofMonth),
      })),
    })),
  };
}

export const recognition: Subject = {
  'GET /Culture/GetPointSummary': pointSummary,
  'GET /Culture/GetCultureAppreciationHistory': history,
  'GET /Culture/GetCulturePointHistory': pointHistory,

  'GET /Culture/GetAllAcknowledgementType': () =>
    PURPOSES.map(({ id, name }) => ({
      value: id,
      label: name,
      acknowledgementTypeId: id,
      acknowledgementType: name,
    })),

  'GET /Culture/GetAppreciationSummaryDetails': ({ world, query }) => {
    // Only this direction is counted; what the second employee gave back is left out. Each
    // appreciation describes the sender, as the receiver is already known.
    const from = query.int('fromEmployeeId');
    const rows = entries(world, { from, to: query.int('toEmployeeId') });
    return {
      totalSentPoints: pointsOf(rows),
      totalNumberOfTimes: rows.length,
      allAcknowledgement: tallies(rows),
      allAppreciations: rows.map((row) => appreciation(world, row, from)),
    };
  },

  'POST /Culture/CreateCultureTransaction': acting(({ world, me, body }) => {
    const gifts = body.list().map((row) => ({
      to: row.int('toEmployeeId'),
      purpose: row.int('acknowledgmentTypeId'),
      points: row.number('transactionPoints'),
      message: row.text('message'),
    }));
    // All gifts go in one call, so that a refusal of one can stop the whole list. Giving them row
    // by row would keep those before the bad one.
    give(world, me, gifts);
    return 'Appreciation sent successfully';
  }),
};

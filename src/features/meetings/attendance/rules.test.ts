/*
 * Pins two rules as tables: when the app should claim attendance for a user, and which scanned
 * texts count as a meeting's code. Both functions get all they need as arguments, the present time
 * included, so no clock or server is involved. A case names only what differs from a plain one
 * that is due.
 */
import type { MeetingAttendeeRecord, MeetingRecord } from '../records';
import { isAttendanceDue, isCodeOf } from './rules';

const ME = 7;
const absent = { attendeeId: ME };
const present = { attendeeId: ME, attendenceTime: '10:01:00' };
const other = { attendeeId: 8 };
const leads = { isResponsible: true };

/**
 * Left out, these mean ten o'clock, a meeting at half past ten that day, and the user as the one
 * missing attendee.
 */
type Case = { at?: string; meeting?: MeetingRecord; rows?: MeetingAttendeeRecord[] };

test.each<[string, Case, boolean]>([
  ['an hour before the start', { at: '09:30:00' }, true],
  ['a second earlier', { at: '09:29:59' }, false],
  ['six hours earlier', { at: '03:30:00' }, false],
  ['at the end of the day', { at: '23:59:59' }, true],
  ['an evening meeting under way', { at: '20:15:00', meeting: { startTime: '20:00:00' } }, true],
  ['a meeting in the first hour', { at: '00:00:00', meeting: { startTime: '00:30:00' } }, true],
  ["tomorrow's meeting", { meeting: { meetingDate: '2026-03-06T00:00:00' } }, false],
  ["yesterday's meeting", { meeting: { meetingDate: '2026-03-04T00:00:00' } }, false],
  ['no start time', { meeting: { startTime: undefined } }, false],
  ['a running meeting', { meeting: { meetingStatus: 'InProgress' } }, true],
  ['a completed one, with a blank', { meeting: { meetingStatus: 'Completed ' } }, false],
  ['a cancelled one', { meeting: { meetingStatus: 'Canceled' } }, false],
  ['an expired one', { meeting: { meetingStatus: 'Expired' } }, false],
  ['somebody who is not invited', { rows: [other] }, false],
  ['somebody who is present', { rows: [present, other] }, false],
  ['the coordinator, while one is missing', { rows: [{ ...present, ...leads }, other] }, true],
  ['the coordinator, once all are there', { rows: [{ ...present, ...leads }] }, false],
  [
    'a second coordinator',
    {
      rows: [
        { ...other, ...leads },
        { ...present, ...leads },
      ],
    },
    false,
  ],
])('attendance is due: %s', (_, { at = '10:00:00', meeting, rows = [absent] }, expected) => {
  // The case is spread last, so an explicit `startTime: undefined` removes the planned time.
  const planned = { meetingDate: '2026-03-05T00:00:00', startTime: '10:30:00', ...meeting };
  const details = { meeting: planned, attendeeList: rows };
  // The time is given in UTC while the start carries no zone. 09:30:00Z against 10:30:00 is meant
  // to be exactly one hour, and that second already counts.
  expect(isAttendanceDue(details, ME, new Date(`2026-03-05T${at}Z`))).toBe(expected);
});

// Blanks around the number and leading zeros are allowed, but '12a' is not, although `parseInt`
// would read 12 from it.
test.each([
  ['12', true],
  ['0012', true],
  [' 12\n', true],
  ['13', false],
  ['12a', false],
  ['1 2', false],
])('%p is the code of meeting 12: %p', (scanned, expected) => {
  expect(isCodeOf(12, scanned)).toBe(expected);
});

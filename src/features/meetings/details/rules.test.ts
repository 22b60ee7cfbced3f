/*
 * Checks the meeting rules by tables: who sees which control, how the clock reads, what the title
 * says and how tasks are counted. The roles come from the real meetingRoles, so the tables pin
 * both modules at once.
 */
import { meetingRoles } from '../roles';
import { clockAt, completionOf, meetingControls, titleOf } from './rules';

/**
 * The creator matches createdBy, the coordinator and the attendee are in the list below, and the
 * stranger is in neither.
 */
const WHO = { creator: 1, coordinator: 2, attendee: 3, stranger: 4 };
const attendeeList = [{ attendeeId: 2, isResponsible: true }, { attendeeId: 3 }];
const NONE = undefined;

const rolesOf = (who: keyof typeof WHO) =>
  meetingRoles({ meeting: { createdBy: 1 }, attendeeList }, WHO[who]);

// Columns: who, the status in the details, the running status, and the controls that come out
// true. Spaces around a status must not matter. Without details no role is known, so even the
// coordinator is only offered the scan.
test.each([
  ['creator', 'Shared', 'Shared', 'start cancel scanCode'],
  ['creator', 'InProgress ', ' InProgress', 'finish cancel scanCode'],
  ['creator', 'Completed', 'Completed', ''],
  ['coordinator', 'Shared', 'Shared', 'start addAgenda tickAgenda changePeople showCode'],
  ['coordinator', 'InProgress', 'InProgress', 'finish addAgenda tickAgenda changePeople showCode'],
  ['coordinator', 'Completed ', 'Completed ', 'tickAgenda'],
  ['coordinator', 'Canceled', 'Canceled', 'tickAgenda'],
  ['coordinator', 'Expired', 'Expired', 'tickAgenda'],
  ['coordinator', 'Shared', 'Expired', 'addAgenda tickAgenda'],
  ['coordinator', 'Shared', NONE, 'addAgenda tickAgenda changePeople showCode'],
  ['coordinator', 'Completed', NONE, 'tickAgenda changePeople'],
  ['coordinator', NONE, 'Shared', 'scanCode'],
  ['attendee', 'InProgress', 'InProgress', 'addAgenda tickAgenda scanCode'],
  ['stranger', 'Shared', 'Shared', 'scanCode'],
] as const)('the %s, with the details %p and running %p: %s', (who, stored, running, expected) => {
  const details = stored && { meeting: { createdBy: 1, meetingStatus: stored }, attendeeList };
  const roles = meetingRoles(details, WHO[who]);
  const controls = meetingControls(details, running && { meetingStatus: running }, roles);
  // The names follow the key order of the object meetingControls returns, so moving a key there
  // changes the expected text.
  const shown = Object.entries(controls).flatMap(([name, isShown]) => (isShown ? [name] : []));
  expect(shown.join(' ')).toBe(expected);
});

// The hour is taken within the day: 27 hours and 10 minutes read 3:10:0 and count as run out,
// while 4 hours do not. A negative time reads as zero.
test.each([
  [[0, 0, -40], '00:00:0', false],
  [[0, 0, 7], '00:00:7', false],
  [[1, 5, 9], '1:5:9', false],
  [[2, 0, 0], '2:00:0', false],
  [[2, 59, 59], '2:59:59', false],
  [[3, 0, 0], '3:00:0', true],
  [[4, 0, 0], '4:00:0', false],
  [[25, 0, 0], '1:00:0', false],
  [[27, 10, 0], '3:10:0', true],
] as const)('after %j the clock reads %s', ([hours, minutes, seconds], text, hasRunOut) => {
  expect(clockAt(((hours * 60 + minutes) * 60 + seconds) * 1000 + 400)).toEqual({
    text,
    hasRunOut,
  });
});

test.each([
  ['attendee', 'InProgress', '1:5:9', '1:5:9'],
  ['coordinator', 'Shared', NONE, '00:00:00'],
  ['creator', 'Shared', NONE, 'Details'],
  ['coordinator', 'Completed', '1:5:9', 'Details'],
] as const)('the title for the %s while %s, at %p: %s', (who, meetingStatus, time, title) => {
  expect(titleOf({ meetingStatus }, rolesOf(who), time)).toBe(title);
});

// A missing status counts as pending, and an empty list gives 0 percent, not NaN.
test.each([
  [[], { total: 0, completed: 0, pending: 0, percent: 0 }],
  [['Completed ', 'Pending', NONE], { total: 3, completed: 1, pending: 2, percent: 100 / 3 }],
])('the completion of %j', (statuses, expected) => {
  expect(completionOf(statuses.map((taskStatus) => ({ taskStatus })))).toEqual(expected);
});

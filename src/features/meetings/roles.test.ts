/*
 * Runs `meetingRoles` over one fixed meeting with different user ids, and compares the names of
 * the roles that come out true.
 */
import type { MeetingDetailsRecord } from './records';
import { meetingRoles } from './roles';

/**
 * The creator has no attendee row. Of the two flagged attendees, 3 stands before 4, so 3 is the
 * one shown. The flagged row with a null id must match nobody, not even a user whose own id is
 * null.
 */
const details: MeetingDetailsRecord = {
  meeting: { createdBy: 1 },
  attendeeList: [
    { attendeeId: 2 },
    { attendeeId: 3, isResponsible: true },
    { attendeeId: 4, isResponsible: true },
    { attendeeId: null, isResponsible: true },
  ],
};

test.each([
  ['a creator who does not attend', details, 1, ['isCreator']],
  ['an attendee', details, 2, ['isAttendee']],
  ['the coordinator', details, 3, ['isAttendee', 'isCoordinator', 'isShownCoordinator']],
  ['a second coordinator', details, 4, ['isAttendee', 'isCoordinator']],
  ['a stranger', details, 5, []],
  ['a user without an id', details, null, []],
  ['anybody before the answer', undefined, 1, []],
  ['anybody after nonsense', { meeting: 7, attendeeList: 'none' } as never, 1, []],
])('the roles of %s', (_who, record, userId, expected) => {
  // `ownRow` and `shownCoordinator` hold rows, not answers, so only a value that is exactly true
  // counts as a role.
  const held = Object.entries(meetingRoles(record, userId)).filter(([, is]) => is === true);
  expect(held.map(([role]) => role)).toEqual(expected);
});

/*
 * Calls the exported getters of both modules by name, so that one table covers case, blanks and
 * fallbacks.
 */
import * as status from './status';
import * as tiles from './tiles';

const looks = { ...status, ...tiles };

// ' Approved' and ' completed' miss because their tables do not trim; 'Overtime' is no HR-core
// label and so looks like leave.
test.each<[keyof typeof looks, string | undefined, string | undefined]>([
  ['getStatusColor', 'APPROVE', '#229A16'],
  ['getStatusColor', ' Approved', undefined],
  ['getStatusBgColor', undefined, undefined],
  ['getMeetingStatusBgColor', ' completed', '#E6F9E9'],
  ['getMeetingStatusBgColor', 'constructor', '#E6F9E9'],
  ['getTodoMasterBgColor', ' Don’t Do ', '#D92D20'],
  ['dividerColor', ' Financial ', '#2ECC71'],
  ['getIconByLabel', 'Leave ', undefined],
  ['getIconByLabelOnHrCore', 'Overtime', 'luggage'],
])('%s of %p is %p', (name, word, expected) => {
  expect(looks[name](word)).toBe(expected);
});

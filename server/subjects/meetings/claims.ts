import { fieldsOf } from '../../core/fields';
import { HEADQUARTERS, metresBetween } from '../../world/attendance/town';
import { markPresent } from '../../world/meetings/meetings';
import type { World } from '../../world/world';
import { unlessRefused } from '../subject';

/** In metres. A meeting has no position, so each is taken to be at the headquarters. */
const RANGE = 200;

/** The hub's method. It believes the employee's id, as a browser's line carries no token. */
export function claimAttendance(world: World, request: unknown) {
  const sent = fieldsOf(request);
  const point = { latitude: sent.number('latitude'), longitude: sent.number('longitude') };
  if (metresBetween(point, HEADQUARTERS) > RANGE) return 'Your Are Out Of Range';
  return unlessRefused(() => {
    markPresent(world, sent.int('employeeId'), sent.int('meetingId'));
    return 'Success';
  }, String);
}

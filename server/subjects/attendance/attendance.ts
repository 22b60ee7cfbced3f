/*
 * Puts together the three servers that attendance needs: the tenant's own operations, a map and a
 * face check. The map and face operations are open, so they run without a valid token, and faces
 * live in the world and vanish with it on a reset.
 */
import { content } from '../../core/answers';
import { join } from '../../core/operations';
import { addressAt, drawTile } from '../../world/attendance/town';
import { faces } from '../../world/attendance/tracking';
import { open, type Subject } from '../subject';
import { places } from './places';
import { pointIn } from './points';
import { punches } from './punches';
import { tracking } from './tracking';

const map: Subject = {
  'GET /reverse': open(({ query }) => {
    const point = pointIn(query, 'lat', 'lon');
    // A place that cannot be read gives an object with `error`, still sent with status 200.
    return point ? { display_name: addressAt(point) } : { error: 'Unable to geocode' };
  }),
  'GET /tile': open(({ query }) =>
    content('image/svg+xml', drawTile(query.int('z'), query.int('x'), query.int('y'))),
  ),
};

const face: Subject = {
  'POST /base64/train': open(({ world, body }) => {
    const validity = body.has('id') && body.has('images');
    // A picture is stored only when both fields came. The check below then compares whole texts,
    // so a face passes only with exactly the picture that was trained for that employee.
    if (validity) faces(world).push({ employee: body.int('id'), picture: body.text('images') });
    return { validity };
  }),
  'POST /base64/check_attendance': open(({ world, body }) => ({
    validity: faces(world).some(
      ({ employee, picture }) => employee === body.int('id') && picture === body.text('image'),
    ),
  })),
};

export const attendance = { tenant: join(punches, places, tracking), map, face };

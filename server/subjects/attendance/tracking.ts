/*
 * Tells a client when and how often to send its position, takes those positions, and keeps the
 * wifi zones. Positions and zones are appended to lists that belong to the world, so a later call
 * finds them there. Both writing handlers check their input before they append, and a refused
 * request leaves the lists as they were.
 */
import { done, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { isTracked, reports, SYNC_SETTINGS } from '../../world/attendance/tracking';
import { WIFI_FIELDS, wifiZones } from '../../world/attendance/tracking';
import { isWorkingDay, OFFICE_HOURS } from '../../world/hr/calendar';
import { findPerson } from '../../world/people';
import { now, today } from '../../world/time';
import type { Subject } from '../subject';
import { pointIn } from './points';

type Zone = ReturnType<typeof wifiZones>[number];

/**
 * Copies the names in WIFI_FIELDS and drops whatever else the client sent. The cast is needed
 * because Object.fromEntries loses the names of the keys.
 */
const zoneIn = (row: Fields) =>
  Object.fromEntries(WIFI_FIELDS.map((name) => [name, row.text(name)])) as Zone;

export const tracking: Subject = {
  'GET /SmartKyv/EmployeeInfoToLocationSync': ({ world, query }) => {
    const one = findPerson(world, query.int('employeeId'));
    // An unknown person and an untracked one get the same answer: id 0 and no hours.
    if (!one || !isTracked(one)) return { employeeId: 0 };
    const day = today(world);
    return {
      employeeId: one.id,
      workingHourFrom: `${day}T${OFFICE_HOURS.start}`,
      workingHourTo: `${day}T${OFFICE_HOURS.end}`,
      isWorkingDay: isWorkingDay(day),
      distanceToLocationSync: SYNC_SETTINGS.metres,
      minuteToLoacationSync: SYNC_SETTINGS.minutes,
    };
  },
  'POST /SmartKyv/EmployeeLocationSync': ({ world, me, body }) => {
    const point = pointIn(body);
    if (!point || body.int('employeeId') !== me.id) return refused('Send your own position.');
    reports(world).push({ employee: me.id, at: now(world), point, address: body.text('address') });
    return done('Location synced.');
  },
  'GET /SmartKyv/GetWifiRouterZoneWiseLanding': ({ world }) => wifiZones(world).toReversed(),
  'POST /SmartKyv/CreateWifiRouterZoneWise': ({ world, body }) => {
    const zones = body.list().map(zoneIn);
    if (zones.length === 0) return refused('No reading was sent.');
    // Appended at the end, so the landing, which reverses a copy, shows the latest first.
    wifiZones(world).push(...zones);
    return done('Wifi zone created.');
  },
};

/*
 * Serves an employee's notifications and the phones registered for push messages. Rows are built
 * anew for each request, so the age in words is measured against the world's current time. Marking
 * a note changes the note itself, which is how the next list and count notice it. A registration
 * pairs an employee with a device token, and one token may belong to several employees until the
 * others are removed.
 */
import { done, page, refused } from '../core/answers';
import { notesOf, type Note } from '../world/tell';
import { DAY, HOUR, MINUTE, msBetween, now, type Time } from '../world/time';
import { nextId, remove } from '../world/world';
import { open, type Subject } from './subject';

/**
 * Longest first, because the first unit that fits is taken; with minutes in front, a day would
 * read as 1440 minutes.
 */
const AGES = [
  ['day', DAY],
  ['hour', HOUR],
  ['minute', MINUTE],
] as const;

function ageInWords(ms: number) {
  // 150 minutes reach the hour but not the day, and 2.5 is rounded down to "2 hours ago". Below a
  // minute nothing is found, and the empty array leaves the unit undefined.
  const [unit, length] = AGES.find(([, one]) => ms >= one) ?? [];
  if (!unit) return 'Just now';
  const count = Math.floor(ms / length);
  return `${count} ${unit}${count === 1 ? '' : 's'} ago`;
}

/**
 * The note's own row is spread last, so its fields win over those above it with the same key.
 */
const rowOf = (note: Note, at: Time) => ({
  id: note.id,
  strRealTimeNotifyTitle: note.title,
  strRealTimeNotifyDetails: note.text,
  feature: note.feature ?? 'general',
  // Wall clock with a "Z": the app measures the age against its own time plus six hours.
  dteCreateAt: `${note.at}Z`,
  timeDifference: ageInWords(msBetween(note.at, at)),
  isSeenRealTimeNotify: note.seen,
  notification: { intFeatureTableAutoId: note.about, isSeenRealTimeNotify: note.seen },
  notificationMaster: { intFeatureTableAutoId: note.about, intEmployeeId: note.from },
  ...note.row?.(),
});

export const notifications: Subject = {
  'GET /Notification/GetAllNotificationByUser': ({ world, query }) =>
    page(notesOf(world, query.int('employeeId')), query).map((note) => rowOf(note, now(world))),

  'GET /Notification/GetNotificationCount': ({ world, query }) =>
    notesOf(world, query.int('employeeId')).filter(({ seen }) => !seen).length,

  'PUT /Notification/MarkAsSeen': ({ world, me, query }) => {
    // Only the caller's own notes are searched, so somebody else's id is answered as not found.
    const note = notesOf(world, me.id).find(({ id }) => id === query.int('notificationId'));
    if (!note) return refused('Notification not found');
    note.seen = true;
    return done('Marked as seen');
  },
};

export const pushRegistrations: Subject = {
  'POST /PushNotify/PushNotifyDeviceRegistration': ({ world, me, body }) => {
    const [employee, token] = [body.int('intEmployeeId'), body.text('strDeviceId')];
    if (employee !== me.id || !token) return refused('The device could not be registered');
    // Dropping the same pair first keeps it single: registering again leaves one entry with a new
    // id and time. Other employees on that token are not touched.
    remove(world.registrations, (one) => one.employee === employee && one.token === token);
    world.registrations.push({ id: nextId(world), employee, token, at: now(world) });
    return done('Device registered');
  },

  'GET /PushNotify/GetAllPushNotifyDeviceRegistrationByDeviceId': ({ world, query }) =>
    world.registrations
      .filter(({ token }) => token === query.text('deviceId'))
      .map(({ id, employee, token, at }) => ({
        intId: id,
        intEmployeeId: employee,
        strDeviceId: token,
        dteCreatedAt: at,
        isActive: true,
      })),

  // A device is also wiped when nobody is signed in on it; knowing its push token is enough.
  'GET /PushNotify/DeletePushNotifyDeviceRegistration': open(({ world, query }) => {
    remove(world.registrations, ({ token }) => token === query.text('id'));
    return done('Device removed');
  }),

  // Despite its name, the named employee is the one who STAYS on the device.
  'GET /PushNotify/DeletePushNotifyDeviceRegistrationByDeviceIdNEmpId': ({ world, query }) => {
    // Both conditions must hold, so the named employee keeps this device and everybody keeps their
    // other devices.
    remove(
      world.registrations,
      ({ token, employee }) => token === query.text('deviceId') && employee !== query.int('empId'),
    );
    return done('Other registrations removed');
  },
};

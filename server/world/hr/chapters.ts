/*
 * Fills a world with HR applications for the situations named in `hrChapters`. Every application
 * is made by `happened` from a sketch of its kind, its rough day and the outcome it should reach.
 * Each chapter ends with `catchUp`, which is given all applications and whose turn each one is, so
 * it has to run after the last of them is filed.
 */
import { storePhoto } from '../papers';
import { staffLogins } from '../staff';
import { catchUp } from '../tell';
import type { World } from '../world';
import { applications, type FormKind } from './applications';
import { turnOf } from './approval';
import { FORM_KINDS } from './kinds';
import { happened, type Outcome } from './moves';
import type { Sketch } from './samples';

/**
 * Applications refer to a file by its id, not by its key.
 */
const paper = (world: World, name: string) => storePhoto(world, name).id;

/** One pending, one rejected and at least one approved of every kind. */
function history(world: World, login: string) {
  const was = (outcome: Outcome, sketch: Sketch) => happened(world, login, outcome, sketch);
  // Each call stores a prescription of its own. `as const` keeps the kind a literal, which a
  // sketch needs.
  const sick = (reason: string) => ({
    kind: 'leave' as const,
    file: paper(world, 'prescription.png'),
    facts: { type: 402, reason, address: 'At home, Dhaka' },
  });

  was('Approved', {
    kind: 'leave',
    near: -75,
    days: 3,
    facts: { type: 403, reason: 'Holiday with my family' },
  });
  was('Approved', { ...sick('Fever'), near: -9 });
  was('Rejected', {
    kind: 'leave',
    near: -40,
    days: 2,
    facts: { type: 401, reason: 'Moving house' },
  });
  was('Pending', { ...sick('Dental treatment'), near: 20 });
  was('Approved', { kind: 'movement', near: -5, file: paper(world, 'invitation.png') });
  was('Approved', { kind: 'loan', near: -90 });
  was('Approved', { kind: 'overtime', near: -12 });
  was('Approved', { kind: 'iou adjustment', near: -60 });
  was('Approved', { kind: 'attendance adjustment' });
  // Leave is left out because its pending and rejected samples are written out above.
  for (const kind of FORM_KINDS.filter((one) => one !== 'leave')) {
    // 0 stands for no file.
    const file = kind === 'loan' || kind === 'iou' ? paper(world, 'estimate.png') : 0;
    was('Pending', {
      kind,
      file,
      near: kind === 'overtime' || kind === 'iou adjustment' ? -3 : 18,
    });
    // A rejected application is no rival in `rivalsOf`, so it does not block others on the same
    // days.
    was('Rejected', { kind, near: -30 });
  }
}

function fileApplications(world: World) {
  for (const login of ['rahim', 'salma', 'zahid']) history(world, login);

  const morning = { start: '09:00:00', end: '13:00:00' };
  const halfDay = { halfDay: '8:30 AM – 12:30 PM', hours: { start: '08:30:00', end: '12:30:00' } };
  const errand = { type: 401, reason: 'Passport office', address: 'Agargaon, Dhaka' };
  // Zahid asks for bare hours and Salma for a half day, which also keeps its wording. The approved
  // ones lie in the past and the pending ones ahead, apart from each other.
  for (const outcome of ['Approved', 'Pending'] as const) {
    const near = outcome === 'Approved' ? -20 : 25;
    happened(world, 'zahid', outcome, {
      kind: 'leave',
      near,
      facts: { ...errand, hours: morning },
    });
    happened(world, 'salma', outcome, { kind: 'leave', near, facts: { ...errand, ...halfDay } });
  }

  happened(world, 'staff3', 'Pending', { kind: 'leave', days: 2 });
  // Five days are more than a short leave, so this one needs the line manager as well; the two
  // days above need the supervisor alone.
  happened(world, 'staff6', 'Pending', { kind: 'leave', days: 5 });
  happened(world, 'staff1', 'Pending', { kind: 'movement' });
  catchUp(world, applications(world), (one) => turnOf(one)?.approver);
}

function flood(world: World, logins: string[], kinds: FormKind[], each: number) {
  // Files `each` × logins × kinds applications, going through everybody once per round.
  for (let n = 0; n < each; n++)
    for (const login of logins)
      for (const kind of kinds) happened(world, login, 'Pending', { kind });
  catchUp(world, applications(world), (one) => turnOf(one)?.approver);
}

/** Two more of every kind for Nadia and for Omar. */
const fillInboxes = (world: World) =>
  flood(world, ['staff2', 'staff3', 'staff37', 'staff38'], FORM_KINDS, 1);

/** About a hundred leaves and IOUs wait for Nadia, and as many movements are Rahim's. */
function lengthenApplications(world: World) {
  // The movements are sketched three days apart, from today back to 282 days ago, so that they
  // need not overlap.
  for (let n = 0; n < 95; n++)
    happened(world, 'rahim', 'Approved', { kind: 'movement', near: -n * 3 });
  // With seven logins, 14 rounds make 98 leaves and 98 IOUs.
  flood(world, staffLogins(7), ['leave', 'iou'], 14);
}

export const hrChapters = {
  'an ordinary day': fileApplications,
  'a full inbox': fillInboxes,
  'long lists': lengthenApplications,
};

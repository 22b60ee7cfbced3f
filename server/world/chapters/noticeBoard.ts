/*
 * Puts a fixed set of notices and company policies on the board of a world. The notices carry
 * their age in days and are posted through `ago`, from the oldest to today's, so they are stored
 * in the order of their dates. The policies carry no date and are turned into PDFs with fixed file
 * ids.
 */
import { postNotice, publishPolicy } from '../board';
import { ago } from '../time';
import type { World } from '../world';

// One is of today, so that the board is not empty on New Year's Day; one is always of an earlier year.
const NOTICES = [
  {
    days: 400,
    title: 'Headquarters moves to Lake Road',
    html: '<p>From next month you will find us at <b>12 Lake Road</b>.</p>',
  },
  {
    days: 21,
    title: 'বার্ষিক বনভোজন: নিবন্ধন চলছে',
    html: '<p>পরিবারসহ সবাই আমন্ত্রিত। Please give your name to Human Resources.</p>',
  },
  {
    days: 9,
    unit: 52,
    title: 'Kiln 2 stops for maintenance',
    html: '<p>The night shift reports to the packing hall until further notice.</p>',
  },
  {
    days: 4,
    title: 'Free health check-up for staff & families',
    html: '<p>The doctor is in the medical room from 10:00 to 16:00.</p><ul><li>Blood pressure and sugar</li><li>Eye test</li></ul><p>To book a time, <a href="mailto:hr@dreswick.example">write to Human Resources</a>.</p>',
  },
  {
    days: 0,
    title: 'Fire drill on Thursday at 11:00',
    html: '<p>When the bell rings, take the <b>stairs</b> and gather in the car park.</p>',
  },
];

/**
 * The outer key is both the title and the name of the PDF, and the inner keys become its headings.
 * The order counts: the file ids follow it, so a policy inserted at the top would shift those of
 * all the others.
 */
const POLICIES: Record<string, Record<string, string>> = {
  'Leave Policy': {
    'Who it is for': 'Every employee of the Dreswick Group, from the first day of service.',
    Applying:
      'Apply in the app before the leave begins. Your supervisor decides first, then your line manager. Until then you can change or withdraw the application.',
    'When you are ill':
      "Tell your supervisor on the same day, and attach the doctor's note when you are back.",
  },
  'Code of Conduct': {
    Respect: 'Treat colleagues, customers and suppliers as you would wish to be treated.',
    Gifts: 'Accept nothing from a supplier that you could not mention in a meeting.',
    'Speaking up': 'Report what worries you to Human Resources. Nobody suffers for doing so.',
  },
  'Travel & Expense Policy': {
    'Before you go': 'File a movement, and ask for an advance (IOU) if you need one.',
    'When you are back': 'Adjust the advance within seven days, with a receipt for every amount.',
  },
};

export function fillNoticeBoard(world: World) {
  // `days` is taken out first, as `postNotice` would otherwise store it along with the notice. The
  // one with a `unit` keeps it and is meant for that unit alone.
  for (const { days, ...notice } of NOTICES) ago(world, { days }, () => postNotice(world, notice));
  // The index gives the file ids 7001 for leave, 7002 for conduct and 7003 for travel, the same in
  // every world.
  for (const [n, [title, sections]] of Object.entries(POLICIES).entries())
    publishPolicy(world, { title, sections, fileId: 7001 + n });
}

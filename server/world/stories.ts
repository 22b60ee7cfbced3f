/*
 * Puts together the stories that a world can be filled with, each as a list of chapters to be run
 * in order. Every subject brings an object of chapters by story name, and a story gathers those
 * that bear its name, in the order of the subjects. Any story but the empty one begins with the
 * whole ordinary day, so its own chapters find those records in place. This part only builds the
 * lists; running them is left to the caller.
 */
import { applicantChapters } from './applicants/chapters';
import { attendanceChapters } from './attendance/chapters';
import { formCircles } from './chapters/circles';
import { comeAndGo } from './chapters/comingAndGoing';
import { fillNoticeBoard } from './chapters/noticeBoard';
import { tellOldNews } from './chapters/oldNews';
import { listTalents } from './chapters/talents';
import { deskChapters } from './desks/chapters';
import { expenseChapters } from './expenses/chapters';
import { documentChapters } from './documents/chapters';
import { hrChapters } from './hr/chapters';
import { plantChapters } from './plant/chapters';
import { asRead } from './tell';
import { haulChapters } from './transport/haulChapters';
import { transportChapters } from './transport/chapters';
import { bidChapters } from './procurement/bidChapters';
import { billChapters } from './procurement/billChapters';
import { mealChapters } from './meals/chapters';
import { meetingChapters } from './meetings/chapters';
import { talkChapters } from './meetings/talk';
import { performanceChapters } from './performance/chapters';
import { procurementChapters } from './procurement/chapters';
import { orderChapters } from './procurement/orderChapters';
import { recallOldPurchases } from './procurement/purchases';
import { quotationChapters } from './procurement/quotationChapters';
import { receiptChapters } from './procurement/receiptChapters';
import { statementChapters } from './procurement/statementChapters';
import { recognitionChapters } from './recognition/chapters';
import { salesChapters } from './sales/chapters';
import { shareChapters } from './shares/chapters';
import { hireThousands } from './staff';
import { taskChapters } from './tasks/chapters';
import { requestChapters } from './transport/requestChapters';
import type { World } from './world';

/** Moves made by the handlers' own rules, on days counted from today. */
type Chapter = (world: World) => void;

/** One line for each subject: its chapter of each story. A new name is a new story. */
const subjects = [
  { 'an ordinary day': formCircles },
  { 'an ordinary day': fillNoticeBoard },
  { 'an ordinary day': tellOldNews },
  { 'an ordinary day': listTalents, 'three thousand colleagues': hireThousands },
  hrChapters,
  { 'an ordinary day': asRead(comeAndGo) },
  attendanceChapters,
  expenseChapters,
  { 'an ordinary day': recallOldPurchases },
  procurementChapters,
  quotationChapters,
  bidChapters,
  statementChapters,
  plantChapters,
  transportChapters,
  orderChapters,
  receiptChapters,
  billChapters,
  meetingChapters,
  talkChapters,
  documentChapters,
  applicantChapters,
  recognitionChapters,
  taskChapters,
  performanceChapters,
  mealChapters,
  deskChapters,
  shareChapters,
  salesChapters,
  haulChapters,
  requestChapters,
] as const;

/**
 * The condition is true of any type and is there to take the union apart. A plain keyof on the
 * union would give just the names that all subjects share; this way each subject's names are
 * collected.
 */
type NamesIn<Chapters> = Chapters extends unknown ? keyof Chapters : never;
/**
 * Follows from the subjects, so a chapter under a new name widens the type by itself. The empty
 * story has no chapter and has to be named here.
 */
export type Story = 'nothing yet' | NamesIn<(typeof subjects)[number]>;

/**
 * A subject without a chapter for this story yields an empty array, which flatMap drops. An
 * unknown name therefore gives an empty list and no error.
 */
const chaptersOf = (story: string) =>
  subjects.flatMap((chapters: Record<string, Chapter>) => chapters[story] ?? []);

/**
 * Worked out once and shared by the stories below. There its own entry has to come after the
 * generated ones, which would hold the ordinary day twice: once as the beginning and once as the
 * story's own chapters.
 */
const ordinaryDay = chaptersOf('an ordinary day');

/** The other stories go on from the ordinary day. */
export const stories = {
  ...Object.fromEntries(
    subjects.flatMap(Object.keys).map((story) => [story, [...ordinaryDay, ...chaptersOf(story)]]),
  ),
  'an ordinary day': ordinaryDay,
  'nothing yet': [] as Chapter[],
} as Record<Story, Chapter[]>;

/*
 * Turns status words into colours, with one `lookUp` table for each subject. The table's
 * normaliser decides whether only case is ignored or outer blanks as well. The getters then either
 * pass a miss on as undefined, as for approvals and attendance, or replace it by a fallback
 * colour, so a caller has to know which kind it uses.
 */
import { COLORS } from '../theme';
import { anyCase, anyCaseTrimmed, lookUp, type Word } from './lookUp';

/**
 * Both the background of `present` and the fallback of several getters below: a change here
 * reaches both.
 */
const PALE_GREEN = '#E6F9E9';

/**
 * These three pairs each stand under two words, so that 'approve' and 'Approved' cannot drift
 * apart.
 */
const approved = { text: '#229A16', background: '#E4F8DD' };
const inProcess = { text: '#D841F2', background: '#F2E1F5' };
const rejected = { text: '#FF696C', background: '#FFE3E3' };

/** Both colours of an approval status, as `StatusChip` takes them. */
export const approvalColours = lookUp(anyCase, {
  pending: { text: '#B88205', background: '#FFF5D7' },
  approved,
  approve: approved,
  process: inProcess,
  processing: inProcess,
  rejected,
  reject: rejected,
});
/**
 * ' Approved' with its leading blank matches no row, and the result is undefined rather than a
 * default colour.
 */
export const getStatusColor = (status: Word) => approvalColours(status)?.text;
export const getStatusBgColor = (status: Word) => approvalColours(status)?.background; // no screen uses it

/** Both colours of an attendance status, as `StatusChip` takes them. */
export const attendanceColours = lookUp(anyCase, {
  absent: { text: '#D92D20', background: '#FEE4E2' },
  late: { text: '#B54708', background: '#FEF0C7' },
  leave: { text: '#BA24D5', background: '#FBE8FF' },
  movement: { text: '#155EEF', background: '#E5F3FF' },
  holiday: { text: '#4E5BA6', background: '#EAECF5' },
  offday: { text: '#667085', background: '#F2F4F7' },
  present: { text: '#299647', background: PALE_GREEN },
});
export const getAttendanceStatusColor = (status: Word) => attendanceColours(status)?.text;
export const getAttendanceBgStatusColor = (status: Word) => attendanceColours(status)?.background; // no screen uses it

/**
 * Trimmed and in lower case, ' Financial ' becomes 'financial' and gives '#2ECC71'.
 */
const perspective = lookUp(anyCaseTrimmed, {
  financial: '#2ECC71',
  customer: '#3498DB',
  process: '#E67E22',
});
/** The divider of a group of KPIs. */
export const dividerColor = (name: Word) => perspective(name) ?? '#FF7F50';

/**
 * Outer blanks count here: 'Draft Save' finds its row, but ' completed' finds none and ends as
 * `PALE_GREEN`.
 */
const meeting = lookUp(anyCase, {
  upcoming: '#EAAA08',
  'draft save': '#667085',
  inprogress: '#2E90FA',
  completed: '#039855',
  canceled: '#D92D20',
  postponed: '#D444F1',
  expired: 'gray',
});
export const getMeetingStatusBgColor = (status: Word) => meeting(status) ?? PALE_GREEN;

/**
 * Normalising leaves apostrophes alone, so the curly and the straight one need a row each.
 * `PRIORITIES` writes the curly one.
 */
const quadrant = lookUp(anyCaseTrimmed, {
  'do first': '#039855',
  schedule: '#0BA5EC',
  delegate: '#EAAA08',
  'don’t do': '#D92D20',
  "don't do": '#D92D20',
});
export const getTodoMasterBgColor = (name: Word) => quadrant(name) ?? PALE_GREEN;

const bid = lookUp(anyCase, {
  applied: '#EAAA08',
  win: '#039855',
  lost: '#D92D20',
  miss: '#767873',
});
export const getBiddingStatusBgColor = (status: Word) => bid(status) ?? PALE_GREEN;

const attendee = lookUp<string>(anyCaseTrimmed, {
  confirmed: COLORS.primary,
  accepted: COLORS.primary,
  declined: COLORS.red,
});
/** An attendee's answer to an invitation. */
export const getMeetingBgColor = (answer: Word) => attendee(answer) ?? COLORS.yellow;

/**
 * There is no row for a state still undecided: it gets yellow, as does a missing one.
 */
const discussion = lookUp<string>(anyCaseTrimmed, {
  allowed: COLORS.primary,
  declined: COLORS.red,
});
export const getMeetingDiscussionBgColor = (state: Word) => discussion(state) ?? COLORS.yellow;

const proficiency = lookUp(anyCase, {
  beginner: { text: '#713B12', background: '#FEF7C3' },
  intermediate: { text: '#026AA2', background: '#E0F2FE' },
  expert: { text: '#027A48', background: '#D1FADF' },
});
/**
 * The two fallbacks make a pair: an unknown level is written in the primary green on pale green.
 */
export const getEmpProficiencyBgColor = (level: Word) =>
  proficiency(level)?.background ?? PALE_GREEN;
export const getEmpProficiencyTxtColor = (level: Word) =>
  proficiency(level)?.text ?? COLORS.primary;

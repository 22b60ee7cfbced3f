/*
 * Defines two job roles with their duties and decides which of them a person has. The first goes
 * to everyone, and the second is added for those with the `approving` grant. `dutyOf` searches the
 * person's own roles only, so it also answers whether a duty concerns them; the marks and reports
 * on duties rely on that.
 */
import type { Person } from '../people';
import type { Id } from '../world';

/**
 * `mark` compares these words exactly, including the curly apostrophe in the last one. The duties
 * here and the routine tasks spell them the same way.
 */
export const PRIORITIES = ['Do First', 'Schedule', 'Delegate', 'Don’t Do'];
export const RESPONSIBILITIES = ['Accountable', 'Responsible', 'Consult Before', 'Inform After'];

/** What is measured of a duty. Of most duties some of it has never been written down. */
type Facts = {
  /**
   * Any of these may be absent, and a duty may have no facts at all, as with 415.
   */
  kpi?: string;
  formula?: string;
  driver?: string;
  success?: string;
  competency?: string;
  training?: string;
  softSkill?: string;
};

export type Duty = {
  id: Id;
  text: string;
  /** What the role gives the duty, until its holder says otherwise. */
  responsibility?: string;
  /**
   * Where this is absent, the marks start out with an empty priority, as they do for the
   * responsibility.
   */
  priority?: string;
  facts?: Facts;
};

export type JobRole = {
  id: Id;
  code: string;
  name: string;
  duties: Duty[];
  education: string;
  experience?: string;
  skills: string;
  age?: string;
};

/**
 * The role is one shared object for everybody, so nothing personal may be written into it; a
 * person's own choices are kept with the marks. Duty ids must be unique across both roles, because
 * `dutyOf` looks for the id alone.
 */
const EVERYBODYS: JobRole = {
  id: 401,
  code: 'JR-101',
  name: 'Team Member',
  duties: [
    {
      id: 411,
      text: "Keep the department's records complete and up to date.",
      responsibility: 'Responsible',
      priority: 'Do First',
      facts: {
        kpi: 'Records without a gap',
        formula: 'Complete records ÷ all records × 100',
        driver: 'Accuracy',
        success: 'Every record is entered on the day it arises',
        competency: 'Record keeping',
        training: 'Filing and retention',
        softSkill: 'Care',
      },
    },
    {
      id: 412,
      text: 'Prepare the monthly report, and explain each difference from the plan to the head of the department.',
      responsibility: 'Responsible',
      priority: 'Schedule',
      facts: {
        kpi: 'Reports on time',
        formula: 'Reports by the fifth working day ÷ 12 × 100',
        training: 'Spreadsheets for reports',
      },
    },
    {
      id: 413,
      text: 'Answer questions from other departments within a working day.',
      responsibility: 'Consult Before',
      priority: 'Delegate',
      facts: {
        kpi: 'Requests answered within a working day',
        driver: 'Speed',
        competency: 'Knowledge of the whole process',
        softSkill: 'Patience',
      },
    },
    {
      id: 414,
      text: 'Propose one improvement of the daily routine each quarter.',
      facts: { kpi: 'Proposals taken up', success: 'Somebody has time to try them' },
    },
    { id: 415, text: 'নতুন সহকর্মীদের কাজের নিয়ম বুঝিয়ে দেওয়া এবং প্রথম মাসে পাশে থাকা।' },
  ],
  education: "A bachelor's degree",
  experience: 'Two years in similar work',
  skills: 'Spreadsheets, clear writing in Bengali and English',
  age: '23 to 45 years',
};

/**
 * Comes on top of the first role and does not replace it, so an approver has seven duties, 411 to
 * 415 and 421 to 422.
 */
const APPROVERS: JobRole = {
  id: 402,
  code: 'JR-205',
  name: 'Team Lead',
  duties: [
    {
      id: 421,
      text: "Decide the team's applications within two days.",
      responsibility: 'Accountable',
      priority: 'Do First',
      facts: { kpi: 'Days until a decision', competency: 'Knowledge of the leave rules' },
    },
    { id: 422, text: 'Redo work that has been handed to a member.', priority: 'Don’t Do' },
  ],
  education: "A master's degree",
  skills: 'Planning, coaching',
};

/**
 * The common role is first in either case, so the list is never empty; the routine tasks take
 * element 0 without a check.
 */
export const jobRolesOf = ({ grants }: Person) =>
  grants.includes('approving') ? [EVERYBODYS, APPROVERS] : [EVERYBODYS];

/** The duty, if it is one of this person's. */
export const dutyOf = (one: Person, id: Id) =>
  jobRolesOf(one)
    .flatMap(({ duties }) => duties)
    .find((duty) => duty.id === id);

/*
 * Holds two fixed job roles and chooses which of them a person has. The same objects are handed
 * out on every call, so a caller that changes one changes it for everybody.
 */
import type { Person } from './people';

/**
 * The last duty has neither part nor urgency, so readers of the duties must cope without them.
 */
const EVERYBODYS = {
  id: 401,
  code: 'JR-101',
  name: 'Team Member',
  duties: [
    {
      id: 411,
      text: "Keep the department's records complete and up to date.",
      part: 'Responsible',
      urgency: 'Do First',
    },
    {
      id: 412,
      text: 'Prepare the monthly report, and explain each difference from the plan to the head of the department.',
      part: 'Responsible',
      urgency: 'Schedule',
    },
    {
      id: 413,
      text: 'Answer questions from other departments within a working day.',
      part: 'Consulted',
      urgency: 'Delegate',
    },
    { id: 414, text: 'Propose one improvement of the daily routine each quarter.' },
  ],
  education: "A bachelor's degree",
  experience: 'Two years in similar work',
  skills: 'Spreadsheets, clear writing in Bengali and English',
  age: '23 to 45 years',
};

/**
 * Unknown fields are written out as undefined, which keeps the same keys in both roles.
 */
const APPROVERS = {
  id: 402,
  code: 'JR-205',
  name: 'Team Lead',
  duties: [
    {
      id: 421,
      text: "Decide the team's applications within two days.",
      part: 'Accountable',
      urgency: 'Do First',
    },
    { id: 422, text: 'Redo work that has been handed to a member.', urgency: 'Don’t Do' },
  ],
  education: "A master's degree",
  experience: undefined,
  skills: 'Planning, coaching',
  age: undefined,
};

/**
 * The grant decides, not the designation, and the common role comes first.
 */
export const jobRolesOf = ({ grants }: Person) =>
  grants.includes('approving') ? [EVERYBODYS, APPROVERS] : [EVERYBODYS];

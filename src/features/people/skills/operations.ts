/*
 * Defines the server calls for employee skills and the types that go with them. One post both adds
 * and deletes, and two gets read the skills and the categories.
 */
import type { Id, ServerReply } from '@/network/answers';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';

export const LEVELS = ['Beginner', 'Intermediate', 'Expert'] as const;

/**
 * Derived from LEVELS, so a level added there is at once allowed here and offered by the form.
 */
export type Level = (typeof LEVELS)[number];

export type SkillRow = {
  skillid?: number | null;
  strSkillName?: string | null;
  skillCategoryName?: string | null;
  proficiencyLevel?: string | null;
  description?: string | null;
};

/** The id 0 adds a skill; `isActive` false deletes the one that the id names. */
type EmployeeSkill = {
  skillid: Id;
  strSkillName: string;
  skillCategoryID: Id;
  description: string;
  employeeID: Id;
  /**
   * The empty string is for deleting, where no level is given.
   */
  proficiencyLevel: Level | '';
  isActive: boolean;
};

export const getEmployeeSkillLandingData = operation<[employeeId: Id], SkillRow[]>({
  get: '/Employee/EmployeeSkills',
  query: (employeeId) => ({ employeeId }),
});

export const createEmployeeSkill = operation<[skill: EmployeeSkill], ServerReply>({
  post: '/Employee/SaveEmployeeEmployeeSkills',
  body: (skill) => skill,
});

export const getEmployeeSkillCategoryDDL = operation<[accountId: Id], DropDownOption[]>({
  get: '/Employee/EmployeeSkillCategoryDDL',
  // The parameter's name becomes the query key, so its capital letters count.
  query: (AccountID) => ({ AccountID }),
  failed: 'empty list',
});

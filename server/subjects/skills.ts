/*
 * Lists the skills of an employee and lets the signed-in person add or drop one. Reading takes the
 * employee from the query, while writing goes by the token.
 */
import { option } from '../core/answers';
import { nameIn } from '../world/organisation';
import { addSkill, dropSkill, SKILL_CATEGORIES, skills } from '../world/skills';
import { acting, type Subject } from './subject';

export const ownSkills: Subject = {
  'GET /Employee/EmployeeSkillCategoryDDL': () => SKILL_CATEGORIES.map(option),

  'GET /Employee/EmployeeSkills': ({ world, query }) =>
    skills(world)
      .filter(({ employee }) => employee === query.int('employeeId'))
      .map(({ id, name, category, level, description }) => ({
        skillid: id,
        strSkillName: name,
        skillCategoryName: nameIn(SKILL_CATEGORIES, category),
        proficiencyLevel: level,
        description,
      })),

  'POST /Employee/SaveEmployeeEmployeeSkills': acting(({ world, me, body }) => {
    // One operation serves both moves. An inactive row drops the skill and needs only its id; an
    // active one is added, and its id is not read.
    if (!body.flag('isActive')) dropSkill(world, me, body.int('skillid'));
    else
      addSkill(world, me, {
        name: body.text('strSkillName'),
        category: body.int('skillCategoryID'),
        level: body.text('proficiencyLevel'),
        description: body.text('description'),
      });
    return 'Saved successfully';
  }),
};

/*
 * Searches people, places and skills with one text, and keeps the visiting cards that somebody has
 * typed in. A search builds three groups of hits, picks among them by type, and flattens the rest
 * into one numbered list in which each row names its group. Order and row shape come from the
 * directory, so its marks show here too.
 */
import { done, matches, refused } from '../core/answers';
import { employmentOf } from '../world/hr/headcount';
import { DEPARTMENTS, EMPLOYMENT_TYPES, idIn } from '../world/organisation';
import { keptCards } from '../world/paperCards';
import { employees, person, type Person } from '../world/people';
import { skills } from '../world/skills';
import { byName, contactRow } from './colleagues';
import type { Call, Subject } from './subject';

/** Without a type, an empty text finds the people, and any other their skills and places as well. */
function search({ world, me, query }: Call) {
  const wanted = query.text('strSearchText').trim();
  // An absent text never matches, not even an empty search, so people without an address do not
  // turn up as places.
  const holds = (text?: string) => text !== undefined && matches(wanted, text);
  const allows = (filter: string, id: number) => [0, id].includes(query.int(filter));
  // '3,5' becomes [3, 5]. An empty text splits into one empty piece, which has to go, because
  // Number('') would make it category 0.
  const categories = query.text('skillCategory').split(',').filter(Boolean).map(Number);
  const row = (one: Person) => contactRow(world, me, one);
  const everybody = employees(world).sort(byName);

  // The groups are built whatever the type is. Unit, department and employment type narrow
  // Employee alone; level and categories narrow Skill alone.
  const hits = {
    Employee: everybody
      .filter((one) => holds(`${one.name} ${one.code}`) && allows('BusinessUnitId', one.unit))
      .filter((one) => allows('DepartmentId', idIn(DEPARTMENTS, one.department)))
      .filter((one) => allows('EmploymentTypeId', idIn(EMPLOYMENT_TYPES, employmentOf(world, one))))
      .map(row),
    Location: everybody
      .filter(({ address }) => holds(address))
      .map((one) => ({ ...row(one), strAddress: one.address })),
    Skill: skills(world)
      .filter(
        ({ name, level }) =>
          holds(name) && ['', level].includes(query.text('SkillProficiencyLevel')),
      )
      .filter(({ category }) => categories.length === 0 || categories.includes(category))
      .map(({ employee, name, level }) => ({
        ...row(person(world, employee)),
        strSkillName: name,
        strSkillProficiencyLevel: level,
      })),
  };
  // With a text but no filterType, type stays undefined and each kind is compared with itself, so
  // all groups remain. With neither, just Employee does.
  const type = query.text('filterType') || (wanted ? undefined : 'Employee');
  // Numbered after flattening, so AutoId runs on across the groups: two people and one skill get
  // 1, 2 and 3.
  return Object.entries(hits)
    .filter(([kind]) => kind === (type ?? kind))
    .flatMap(([strTableType, rows]) => rows.map((hit) => ({ ...hit, strTableType })))
    .map((hit, at) => ({ AutoId: at + 1, ...hit }));
}

export const contactBook: Subject = {
  'GET /Employee/SearchEmployeeDirectory': search,

  'GET /EmployeeDocument/GetVisitingCardDataByEmployeeId': ({ world, query }) =>
    keptCards(world)
      .filter(({ employee }) => employee === query.int('IntEmployeeId'))
      .map(({ name, designation, contact }) => ({ name, designation, mobileNo: contact })),

  'POST /EmployeeDocument/CreateEmployeeVisitingCardData': ({ world, me, body }) => {
    if (!body.has('strContact')) return refused('A card needs a contact number');
    keptCards(world).push({
      employee: me.id,
      kind: body.text('strUserType'),
      name: body.text('strName'),
      designation: body.text('strDesignation'),
      contact: body.text('strContact'),
    });
    return done('Saved successfully');
  },
};

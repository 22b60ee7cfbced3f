/*
 * Answers the requests about an employee's job description: the duties of each role, the details
 * of one duty, the marks on it and the reasons reported against it. The duties come with the job
 * roles, while marks and reports are kept apart from them and joined in when an answer is built.
 * Saving passes through acting and always concerns the caller's own marks and reports.
 */
import { refused } from '../../core/answers';
import { findPerson, type Person } from '../../world/people';
import { dutyOf, jobRolesOf, type Duty, type JobRole } from '../../world/performance/jobRoles';
import { COMMENT, mark, marksOn, REASONS, report, reportsOn } from '../../world/performance/marks';
import { skills } from '../../world/skills';
import type { World } from '../../world/world';
import { acting, ofEmployee, type Call, type Subject } from '../subject';

/**
 * Marks belong to an employee and a duty together, so two people who share a duty each see their
 * own reaction and priority.
 */
function dutyRow(world: World, one: Person, duty: Duty) {
  const marks = marksOn(world, one, duty);
  return {
    jdId: duty.id,
    jobDescription: duty.text,
    reaction: marks.reaction,
    isBookmark: marks.isBookmark,
    eisenhowerMatrix: marks.priority,
    responsibilityMatrix: marks.responsibility,
  };
}

const specification = (role: JobRole) => ({
  empRoleName: role.name,
  empRoleCode: role.code,
  educationalQualification: role.education,
  experience: role.experience ?? null,
  functionalSkills: role.skills,
  age: role.age ?? null,
});

function details({ world, query }: Call) {
  const one = findPerson(world, query.int('employeeId'));
  // An unknown employee and an unknown duty end in the same refusal. Once a duty is found, the
  // employee is known to exist as well, which the code below relies on.
  const duty = one && dutyOf(one, query.int('jdId'));
  if (!duty) return refused('Duty not found');
  const { facts = {} } = duty;
  const ownSkills = skills(world).filter(({ employee }) => employee === one.id);
  // The role is found by asking which one includes this very duty object. It works only while
  // dutyOf returns the object held in the role; an equal copy would leave roleCode undefined.
  return {
    jobDescription: {
      ...dutyRow(world, one, duty),
      roleCode: jobRolesOf(one).find(({ duties }) => duties.includes(duty))?.code,
    },
    jdDetails: {
      strategicKpi: facts.kpi ?? null,
      kpiformula: facts.formula ?? null,
      performanceDriver: facts.driver ?? null,
      criticalSuccessFactor: facts.success ?? null,
      competency: facts.competency ?? null,
      employeeCompetency: ownSkills.map(({ name }) => name).join(', '),
      training: facts.training ?? null,
      softSkill: facts.softSkill ?? null,
    },
  };
}

/** Every reason, ticked or not, and the comment if there is one. */
function reportList({ world, me, query }: Call) {
  const jdId = query.int('jdId');
  const stored = reportsOn(world, me, jdId);
  // A reason that was not reported has autoId 0 and isCheck false; a reported one carries the id
  // of its stored entry.
  const line = (reportId: number, text: string) => ({
    autoId: stored.find(({ reason }) => reason === reportId)?.id ?? 0,
    employeeId: me.id,
    empRoleId: query.int('empRoleId'),
    jdId,
    reportId,
    report: text,
    isCheck: stored.some(({ reason }) => reason === reportId),
  });
  // Unlike the fixed reasons, a comment gets a line only when one is stored, with the text that
  // was written.
  const comments = stored.filter(({ reason }) => reason === COMMENT);
  return [
    ...REASONS.map(({ id, text }) => line(id, text)),
    ...comments.map(({ text }) => line(COMMENT, text)),
  ];
}

export const duties: Subject = {
  'GET /Employee/EmployeeJobDescription': ofEmployee(({ world }, one) => {
    const roles = jobRolesOf(one);
    return {
      jobDescriptions: roles.map((role) => ({
        roleID: role.id,
        roleCode: role.code,
        jobDescriptionRows: role.duties.map((duty) => dutyRow(world, one, duty)),
      })),
      jobSpecifications: roles.map(specification),
    };
  }),

  'GET /Employee/EmployeeJobDescriptionDetails': details,
  'GET /Employee/GetReportListAgainstJD': reportList,

  'POST /Employee/SaveEmployeeJobDescriptionReact': acting(({ world, me, body }) => {
    // All four marks are handed over together in each call.
    mark(world, me, body.int('jid'), {
      reaction: body.text('reaction'),
      isBookmark: body.flag('isBookmark'),
      priority: body.text('eisenhowerMatrix'),
      responsibility: body.text('responsibilityMatrix'),
    });
    return 'Saved successfully';
  }),

  'POST /Employee/SaveEmployeeReportAgainstJD': acting(({ world, me, body }) => {
    const lines = body.list();
    const reasons = lines.map((line) => ({
      reason: line.int('reportId'),
      text: line.text('report'),
    }));
    // The duty is read from the first line and used for the whole list, so the lines of one
    // request must concern the same duty. An empty list passes 0. The new reasons replace the
    // earlier ones: after 1, 2 and 0, sending just 2 leaves only 2.
    report(world, me, lines[0]?.int('jdId') ?? 0, reasons);
    return 'Report submitted successfully';
  }),
};

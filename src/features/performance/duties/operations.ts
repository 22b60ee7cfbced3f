/*
 * Defines the requests behind an employee's job description: the landing data, one duty in detail,
 * the marks on it and the reports against it. Each operation pairs an endpoint with a function
 * that turns the caller's arguments into a query or a body. Details, report list and report saving
 * build their ids with ofDuty, so a report is saved under the same three ids it is read by. Saving
 * marks names its fields in its own way.
 */
import type { Answered, Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';

/** What an employee has made of a duty. The server takes all four together, or forgets the others. */
type Marks = {
  reaction: string;
  isBookmark: boolean;
  eisenhowerMatrix: string;
  responsibilityMatrix: string;
};

export type JobDescriptionRow = Answered<Marks & { jdId: number; jobDescription: string }>;

export type JobRole = Answered<{
  roleID: number;
  roleCode: string;
  jobDescriptionRows: JobDescriptionRow[];
}>;

export type JobSpecification = Answered<{
  empRoleName: string;
  empRoleCode: string;
  educationalQualification: string;
  experience: string;
  functionalSkills: string;
  age: string;
}>;

export type JobDescriptionLanding = Answered<{
  jobDescriptions: JobRole[];
  jobSpecifications: JobSpecification[];
}>;

/** What the screens of one duty are opened with. */
export type JdData = { roleID: Id; jd: JobDescriptionRow };

type JdDetails = Answered<{
  jobDescription: JobDescriptionRow & { roleCode?: string | null };
  jdDetails: Answered<{
    strategicKpi: string;
    kpiformula: string;
    performanceDriver: string;
    criticalSuccessFactor: string;
    competency: string;
    employeeCompetency: string;
    training: string;
    softSkill: string;
  }>;
}>;

export type JdReport = Answered<{
  autoId: number;
  /** `COMMENT` for the employee's own words. */
  reportId: number;
  report: string;
  isCheck: boolean;
}>;

export const COMMENT = 0;

export const getJdLandData = operation<[employeeId: Id], JobDescriptionLanding>({
  get: apiEndpoints.EmployeeJobDescription,
  query: (employeeId) => ({ employeeId }),
});

type OneDuty = [employeeId: Id, duty: Partial<JdData> | undefined];

/**
 * Takes the same arguments as the operations, so it can be handed over directly as their query. A
 * duty that is undefined or half filled gives undefined ids instead of throwing.
 */
const ofDuty = (...[employeeId, duty]: OneDuty) => ({
  employeeId,
  empRoleId: duty?.roleID,
  jdId: duty?.jd?.jdId,
});

export const employeeJobDescriptionDetails = operation<OneDuty, JdDetails>({
  get: '/Employee/EmployeeJobDescriptionDetails',
  query: ofDuty,
});

type JdReaction = Answered<Marks> & { jid: Id; employeeID: Id };

export const createJobDescReaction = operation<
  [employeeID: Id, marked: JobDescriptionRow],
  ServerReply
>({
  post: '/Employee/SaveEmployeeJobDescriptionReact',
  // The names differ from those of ofDuty: the duty goes out as jid and the employee as
  // employeeID. Fields are picked one by one, so the text of the duty is not sent back with its
  // marks.
  body: (employeeID, marked): JdReaction => ({
    jid: marked.jdId,
    reaction: marked.reaction,
    employeeID,
    isBookmark: marked.isBookmark,
    eisenhowerMatrix: marked.eisenhowerMatrix,
    responsibilityMatrix: marked.responsibilityMatrix,
  }),
});

export const getReportListAgainstJD = operation<OneDuty, JdReport[]>({
  get: '/Employee/GetReportListAgainstJD',
  query: ofDuty,
});

export const saveEmployeeReportAgainstJD = operation<[...OneDuty, lines: JdReport[]], ServerReply>({
  post: '/Employee/SaveEmployeeReportAgainstJD',
  // Gives one entry per line, each repeating the ids of the duty: three lines make an array of
  // three entries with the same employeeId, empRoleId and jdId. No lines give an empty array, and
  // isCheck is left out.
  body: (employeeId, duty, lines) =>
    lines.map(({ autoId, reportId, report }) => ({
      autoId,
      ...ofDuty(employeeId, duty),
      reportId,
      report,
    })),
});

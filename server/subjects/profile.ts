import { refused } from '../core/answers';
import { ACCOUNT, EMPLOYMENT_TYPE, GROUPS, UNITS, WORKPLACES, nameIn } from '../world/organisation';
import { findPerson, type Person } from '../world/people';
import type { Subject } from './subject';

const profileOf = (one: Person) => ({
  employeeProfileLandingView: {
    strEmployeeName: one.name,
    strEmployeeCode: one.code,
    strReferenceId: String(one.id),
    intEmployeeImageUrlId: one.photo ?? 0,
    strDesignation: one.designation,
    strDepartment: one.department,
    strHrpostionName: one.grants.includes('approving') ? 'Management' : 'Staff',
    strEmploymentType: EMPLOYMENT_TYPE.name,
    intAccountId: ACCOUNT.id,
    intBusinessUnitId: one.unit,
    strBusinessUnitName: nameIn(UNITS, one.unit),
    intWorkplaceGroupId: one.group,
    strWorkplaceGroupName: nameIn(GROUPS, one.group),
    intWorkplaceId: one.workplace,
    strWorkplaceName: nameIn(WORKPLACES, one.workplace),
    strPayrollGroupName: 'Monthly Payroll',
    strPayscaleGradeName: one.grants.includes('approving') ? 'Grade 2' : 'Grade 5',
    strCalenderType: 'Calendar',
    strCalenderName: 'General Calendar',
    dteJoiningDate: one.joined,
    dteDateOfBirth: one.born,
    strGender: one.gender,
    strReligion: null,
    strOfficeMobile: one.phone ?? null,
    strPersonalMobile: null,
    strOfficeMail: one.mail ?? null,
    strPersonalMail: one.googleMail ?? null,
  },
  empEmployeeBankDetail: {
    intAccountId: ACCOUNT.id,
    strBankWalletName: 'Riverbend Bank',
    strBranchName: 'Tejgaon',
    strRoutingNo: '000264500',
    strSwiftCode: 'RVBDBDDH',
    strAccountName: one.name,
    strAccountNo: `205000000${one.id}`,
  },
  empEmployeePhotoIdentity: { strNid: `550000${one.id}` },
});

export const profile: Subject = {
  'GET /Employee/EmployeeProfileView': ({ world, query }) => {
    const one = findPerson(world, query.int('employeeId'));
    return one ? profileOf(one) : refused('Employee not found');
  },
};

/*
 * Shows an employee's profile in the shape the client expects and stores the links that employees
 * add to theirs. The profile is put together on each request from the person, the organisation's
 * name lists and some fixed texts. The two `by` routes choose their handler by a query value, so a
 * further kind of list or update is a new key there.
 */
import { done, option, refused } from '../core/answers';
import { by } from '../core/operations';
import { links } from '../world/colleagues';
import { employmentOf } from '../world/hr/headcount';
import { ACCOUNT, GROUPS, nameIn, numbered, UNITS, WORKPLACES } from '../world/organisation';
import type { Person } from '../world/people';
import type { World } from '../world/world';
import { ofEmployee, type Call, type Subject } from './subject';

/**
 * The `approving` grant decides both the position and the grade, so the two change together. A
 * missing photo becomes 0, but a missing phone or mail becomes null. The account and identity
 * numbers are a fixed prefix followed by the employee's id: 1101 gets the `strNid` 5500001101.
 */
const profileOf = (world: World, one: Person) => ({
  employeeProfileLandingView: {
    strEmployeeName: one.name,
    strEmployeeCode: one.code,
    strReferenceId: String(one.id),
    intEmployeeImageUrlId: one.photo ?? 0,
    strDesignation: one.designation,
    strDepartment: one.department,
    strHrpostionName: one.grants.includes('approving') ? 'Management' : 'Staff',
    strEmploymentType: employmentOf(world, one),
    employmentType: employmentOf(world, one),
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
    strReligion: 'Not stated',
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

const LINK_TITLES = numbered(1, 'SwitchBoard', 'Website', 'Portfolio', 'Blog');

export const profile: Subject = {
  'GET /Employee/EmployeeProfileView': ofEmployee(({ world }, one) => profileOf(world, one)),

  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    SocialMediaListDDL: () => LINK_TITLES.map(option),
  }),

  'POST /Employee/UpdateEmployeeProfile': by('partType', {
    // The link is filed under the caller's own id, whatever employee the body may name. Its
    // address travels in the field `description`.
    SwitchBoardCreateAndUpdate: ({ world, me, body }: Call) => {
      if (!body.has('name') || !body.has('description'))
        return refused('A link needs a title and an address');
      // The push relies on `links` returning the stored array itself; if it returned a copy, the
      // link would be lost.
      links(world).push({
        employee: me.id,
        name: body.text('name'),
        address: body.text('description'),
      });
      return done('Link saved successfully');
    },
  }),
};

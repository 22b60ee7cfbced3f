/*
 * Answers which menus somebody sees and which units, groups, departments and employment types can
 * be picked. The handlers only read the world and the fixed organisation lists, and reshape rows
 * into the field names that each operation uses. Somebody who is not found gets the menu for no
 * grants or an empty list, not an error.
 */
import { by } from '../core/operations';
import { clientMenu, drawerMenu } from '../world/menu';
import { DEPARTMENTS, EMPLOYMENT_TYPES, GROUPS, UNITS } from '../world/organisation';
import { findErpUser, findPerson } from '../world/people';
import type { Subject } from './subject';

/** Where somebody may work, and what they may open there. */
export const access: Subject = {
  'POST /SmartKyv/GetMenuListPermissionWise': ({ world, query }) =>
    clientMenu(world.people.find(({ user }) => user === query.int('userId'))?.grants ?? []),

  'GET /Auth/GetMenuListPermissionWiseApps': ({ world, query }) =>
    drawerMenu(findPerson(world, query.int('EmployeeId'))?.grants ?? []),

  'GET /EProcurement/GetOrganizationalUnitUserPermission': ({ world, query }) => {
    const one = findErpUser(world, query.int('ERPUserId'));
    // If no ERP user was found, the optional chain gives undefined for each unit, so the filter
    // keeps none. The empty list still counts as an answer in `serve`, which objects only to
    // undefined, null, false and empty text.
    return UNITS.filter(({ id }) => one?.erpUnits.includes(id)).map(({ id, name, sbu }) => ({
      organizationUnitReffId: id,
      organizationUnitReffName: name,
      sbuId: sbu,
    }));
  },

  'GET /MasterData/QuillmoranAllLanding': by('TableName', {
    BusinessUnit: () =>
      UNITS.map(({ id, name }) => ({ BusinessUnitId: id, BusinessUnitName: name })),
  }),

  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    WorkplaceGroup: ({ query }) =>
      GROUPS.filter(({ unit }) => unit === query.int('BusinessUnitId')).map(({ id, name }) => ({
        intWorkplaceGroupId: id,
        strWorkplaceGroup: name,
      })),
    // The same units as in the landing list above, but under other field names, so the two
    // mappings cannot be merged.
    BusinessUnit: () =>
      UNITS.map(({ id, name }) => ({ intBusinessUnitId: id, strBusinessUnit: name })),
    EmpDepartment: () =>
      DEPARTMENTS.map(({ id, name }) => ({ DepartmentId: id, DepartmentName: name })),
    EmploymentType: () =>
      EMPLOYMENT_TYPES.map(({ id, name }) => ({ Id: id, EmploymentType: name })),
  }),
};

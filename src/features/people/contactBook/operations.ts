/*
 * Defines the requests of the contact book and the shapes of their answers. Each operation turns
 * its positional arguments into a query, and the filter lists also turn the server's rows into
 * options for the sheets. A chosen option's value or label later comes back in `Filters` as part
 * of the directory search.
 */
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';

export type FilterType = '' | 'Employee' | 'Skill' | 'Location' | 'Contact';

/** One hit of a search, and the colleague to whom it belongs. */
export type ContactBookRow = EmployeeContactRow & {
  AutoId?: Id;
  /**
   * Decides the section of a hit in `inSections`; a row with null or an unknown kind is not listed
   * at all.
   */
  strTableType?: string | null;
  strAddress?: string | null;
  strSkillName?: string | null;
  strSkillProficiencyLevel?: string | null;
};

/** A filter that is not in use is 0 or empty. */
export type Filters = {
  /**
   * These keys are spread into the query as they are, so renaming one changes the request.
   */
  BusinessUnitId: Id;
  EmploymentTypeId: Id;
  DepartmentId: Id;
  skillCategory: string;
  SkillProficiencyLevel: string;
};

export const getContactBook = operation<
  [employeeId: Id, filters: Filters, filterType: FilterType, text: string],
  ContactBookRow[]
>({
  get: '/Employee/SearchEmployeeDirectory',
  query: (EmpId, filters, filterType, strSearchText) => ({
    EmpId: EmpId ?? '',
    AccountId: 0,
    ...filters,
    filterType,
    strSearchText,
  }),
  failed: 'nothing',
});

/**
 * `id` and `name` are the column names in the rows of this list type, not values.
 */
const filterList = (DDLType: string, id: string, name: string) =>
  operation<[accountId: Id, businessUnitId: Id, furtherId: Id], DropDownOption[]>({
    get: apiEndpoints.QuillmoranAllDDL,
    query: (AccountId, BusinessUnitId, intId) => ({
      DDLType,
      AccountId: AccountId ?? '',
      BusinessUnitId: BusinessUnitId ?? '',
      intId: intId ?? '',
    }),
    // A row lacking its id gets the value '0', which on the wire equals a filter not in use.
    take: (rows) =>
      asList<Record<string, unknown>>(rows).map((row) => ({
        value: orText(row[id], '0'),
        label: orText(row[name]),
      })),
    failed: 'nothing',
  });

export const getBusinessUnitList = filterList(
  'BusinessUnit',
  'intBusinessUnitId',
  'strBusinessUnit',
);

export const getEmpDepartmentList = filterList('EmpDepartment', 'DepartmentId', 'DepartmentName');

export const getEmploymentTypeList = filterList('EmploymentType', 'Id', 'EmploymentType');

/** A paper card that the user has read and saved. */
export type VisitingCard = { name?: unknown; designation?: unknown; mobileNo?: unknown };

export const getVisitingCards = operation<[employeeId: Id], VisitingCard[]>({
  get: apiEndpoints.GetVisitingCardDataByEmployeeId,
  query: (IntEmployeeId) => ({ IntEmployeeId }),
});

/*
 * Fills the drop-down lists of the plant screens, mainly by filtering fixed tables on an id or a
 * search text and turning the hits into options. Where one path serves several lists, `by` is
 * given the name of the deciding field and a handler for each of its values. The employee list
 * stands in a subject of its own, because it is served from the tenant root.
 */
import { matches, option } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { by } from '../../core/operations';
import { employees } from '../../world/people';
import {
  FLOORS,
  floorsOfUnit,
  LOSS_CATEGORIES,
  LOSS_SUB_CATEGORIES,
  MACHINE_PARTS,
  MACHINES,
  PRODUCTS,
  SECTIONS,
  SHIFTS,
  WASTE_CATEGORIES,
} from '../../world/plant/works';
import type { Call, Subject } from '../subject';

/**
 * Serves two of the lists below. AutoId is the id of a floor here.
 */
const machines = ({ query }: Call) =>
  MACHINES.filter(
    ({ floor, name }) => floor === query.int('AutoId') && matches(query.text('search'), name),
  ).map(option);

/**
 * Returns whole products rather than options, because the caller also needs their bom and uom.
 */
const productsOf = (query: Fields) =>
  PRODUCTS.filter(
    ({ machine, name }) =>
      machine === query.int('MachineId') && matches(query.text('search'), name),
  );

export const erpLookUps: Subject = {
  'GET /mes/RIDI/GetAllRIDI': by<Call>('PartName', {
    ShopFloorDDLByBusinessUnitId: ({ query }) =>
      floorsOfUnit(query.int('BusinessUnitId')).map(option),
    BreakDownMachineDDL: machines,
    ProdBreakDownMachineDDL: machines,
    // For this list AutoId is a machine id, so its meaning depends on PartName.
    BreakDownMachinePartsDDL: ({ query }) =>
      MACHINE_PARTS.filter(({ machine }) => machine === query.int('AutoId')).map(option),
    BreakDownTypeDDL: () => LOSS_CATEGORIES.map(option),
  }),

  'GET /mes/MesDDL/GetShopfloorDDL': ({ query }) =>
    FLOORS.filter(({ plant }) => plant === query.int('PlantId')).map(option),
  'GET /mes/MesDDL/GetProductionShiftDDL': () => SHIFTS.map(option),
  'GET /mes/MesDDL/GetWastedItemDDL': ({ query }) =>
    WASTE_CATEGORIES.filter(({ name }) => matches(query.text('Search'), name)).map(option),
  'GET /mes/MesDDL/GetItemNameForNPTDDL': ({ query }) =>
    productsOf(query).map((one) => ({
      ...option(one),
      bomId: one.bom.id,
      bomName: one.bom.name,
      baseUomid: one.uom.id,
      baseUomName: one.uom.name,
    })),

  'GET /mes/OeeProductWaste/GetNPTSubCategoryById': ({ query }) =>
    LOSS_SUB_CATEGORIES.filter(({ category }) => category === query.int('CategoryId')).map(
      ({ id, name }) => ({ intNptsubCategoryId: id, strNptsubCategoryName: name }),
    ),
  'GET /asset/AssetMaintanance/GetMasterSectionDDL': () =>
    SECTIONS.map((strSectionName) => ({ strSectionName })),
};

/**
 * Employees are read from the world, unlike the fixed tables above. A search looks at name and
 * code across all units, not just the caller's.
 */
export const tenantLookUps: Subject = {
  'GET /QuillmoranDDL/QuillmoranAllDDL': by<Call>('DDLType', {
    /** Without a search text, the colleagues of the unit. */
    EmployeeBasicInfoSearchDDL: ({ world, me, query }) =>
      employees(world)
        .filter(({ name, code, unit }) =>
          query.has('SearchText')
            ? matches(query.text('SearchText'), name, code)
            : unit === me.unit,
        )
        .map(({ id, name }) => ({ EmployeeId: id, EmployeeName: name })),
  }),
};

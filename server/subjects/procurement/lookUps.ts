/*
 * Serves the pick lists for sites, currencies, payment terms and suppliers, most of them constant
 * lists turned into options. Plants and warehouses differ: they depend on the user, the business
 * unit and, for warehouses, the plant in the query. Their two handlers are registered in both
 * route tables, so a change to either one alters the answers under both sets of paths.
 */
import { matches, option } from '../../core/answers';
import { findErpUser } from '../../world/people';
import { REQUEST_TYPES } from '../../world/procurement/items';
import { ORGANISATIONS, plantsOf, warehousesOf } from '../../world/procurement/sites';
import { CURRENCIES, PAYMENT_TERMS, SUPPLIERS } from '../../world/procurement/suppliers';
import type { Call, Subject } from '../subject';

/**
 * The user id is resolved to an ERP user in the world first, because the plants offered depend on
 * that user as well as on the unit.
 */
const plants = ({ world, query }: Call) =>
  plantsOf(findErpUser(world, query.int('userId')), query.int('businessUnitId')).map(option);

/**
 * User, unit and plant settle which warehouses may appear; the search text then narrows that list
 * by name only.
 */
const warehouses = ({ world, query }: Call) =>
  warehousesOf(
    findErpUser(world, query.int('userId')),
    query.int('businessUnitId'),
    query.int('plantId'),
  )
    .filter(({ name }) => matches(query.text('search'), name))
    .map((one) => ({ ...option(one), address: one.address }));

/** The pick lists that every link of the chain shares. */
export const lookUps: Subject = {
  'GET /EProcurement/GetPurchaseRequestTypeListDDL': () => REQUEST_TYPES.map(option),
  'GET /EProcurement/GetPurchaseOrganizationDDL': () => ORGANISATIONS.map(option),
  'GET /EProcurement/GetPermissionWisePlantDDL': plants,
  'GET /EProcurement/GetPermissionWiseWarehouseDDL': warehouses,
  'GET /EProcurement/GetBaseCurrencyListDDL': () =>
    CURRENCIES.map((one) => ({ ...option(one), code: one.code })),
  'GET /EProcurement/GetPaymentTermsListDDL': () => PAYMENT_TERMS.map(option),
  'GET /EProcurement/GetSupplierListDDL': ({ query }) =>
    SUPPLIERS.filter(({ name, code }) => matches(query.text('search'), name, code)).map((one) => ({
      ...option(one),
      code: one.code,
      supplierAddress: one.address,
      supplierContact: one.phone,
      supplierEmail: one.mail,
    })),
};

/** The same sites under the ERP's paths. */
export const erpLookUps: Subject = {
  'GET /procurement/BUPurchaseOrganization/GetBUPurchaseOrganizationDDL': () =>
    ORGANISATIONS.map(option),
  'GET /wms/BusinessUnitPlant/GetOrganizationalUnitUserPermission': plants,
  'GET /wms/BusinessUnitPlant/GetOrganizationalUnitUserPermissionforWearhouse': warehouses,
};

/*
 * Answers the item pickers of two route tables from the procurement catalogue, narrowed by the ids
 * and the search text in the query. Both tables share one search and one base option, and each
 * then adds the field names of its own routes, so the same unit leaves as baseUomId from one and
 * baseUoMId from the other. The handlers read only the query and change nothing.
 */
import { matches, option } from '../../core/answers';
import type { Fields } from '../../core/fields';
import {
  CATEGORIES,
  classOf,
  ITEM_TYPES,
  itemsFor,
  STANDARD_PR,
  SUB_CATEGORIES,
  type Item,
} from '../../world/procurement/items';
import type { Subject } from '../subject';

/**
 * The parameter's name is passed in because one route calls it search and the other searchTerm.
 * Both name and code are offered to the match.
 */
const found = (query: Fields, search: string) =>
  itemsFor(query.int('typeId')).filter(({ name, code }) => matches(query.text(search), name, code));

const itemOption = ({ id, name, code }: Item) => ({
  value: id,
  label: `${name} [${code}]`,
  itemName: name,
});

/** How an item is found for a request. The ERP knows the standard items, the tenant the others. */
export const itemSearch: Subject = {
  'GET /EProcurement/GetItemSubCategoryByCategoryIdDDL': ({ query }) =>
    SUB_CATEGORIES.filter(({ category }) => category === query.int('itemCategoryId')).map(option),

  'GET /EProcurement/GetItemForPurchaseRequestSearchDDL': ({ query }) =>
    found(query, 'search').map((one) => {
      // An item holds only the id of its sub-category, so the names above it have to be looked up
      // through classOf.
      const { type, category, subCategory } = classOf(one);
      return {
        ...itemOption(one),
        itemCode: one.code,
        baseUomId: one.uom.id,
        baseUomName: one.uom.name,
        categoryName: category.name,
        subCategoryName: subCategory.name,
        typeName: type.name,
        description: one.description,
      };
    }),
};

/**
 * An empty description leaves as null here, while itemSearch passes it on unchanged.
 */
export const erpItemSearch: Subject = {
  'GET /wms/ItemPlantWarehouse/GetStandardItemTypeListDDL': () =>
    ITEM_TYPES.filter(({ requestType }) => requestType === STANDARD_PR).map(({ id, name }) => ({
      itemTypeId: id,
      itemTypeName: name,
    })),

  'GET /item/ItemCategory/GetItemCategoryDDLByTypeId': ({ query }) =>
    CATEGORIES.filter(({ type }) => type === query.int('ItemTypeId')).map(({ id, name }) => ({
      itemCategoryId: id,
      itemCategoryName: name,
    })),

  'GET /wms/ItemPlantWarehouse/GetItemPlantWarehouseForPurchaseRequestSearchDDL': ({ query }) =>
    found(query, 'searchTerm')
      .filter(({ subCategory }) => subCategory === query.int('itemSubCategoryId'))
      .map((one) => ({
        ...itemOption(one),
        code: one.code,
        itemDetails: one.description || null,
        baseUoMId: one.uom.id,
        baseUoMName: one.uom.name,
      })),
};

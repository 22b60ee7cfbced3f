import type { Fields } from '../../core/fields';
import { nameIn, UNITS } from '../../world/organisation';
import { classOf, type Item } from '../../world/procurement/items';
import { ORGANISATIONS, PLANTS, WAREHOUSES, type Site } from '../../world/procurement/sites';
import type { Id } from '../../world/world';

// What the documents of every link spell alike.

export const siteIn = (fields: Fields): Site => ({
  unit: fields.int('businessUnitId'),
  org: fields.int('purchaseOrganizationId'),
  plant: fields.int('plantId'),
  warehouse: fields.int('warehouseId'),
});

/** Whether a document's site is the one asked for, in which a 0 means any, but for the unit. */
export const isAt = (site: Site, asked: Site) =>
  site.unit === asked.unit &&
  (['org', 'plant', 'warehouse'] as const).every((part) => [0, site[part]].includes(asked[part]));

export const siteFields = ({ unit, org, plant, warehouse }: Site) => ({
  businessUnitId: unit,
  businessUnitName: nameIn(UNITS, unit),
  purchaseOrganizationId: org,
  purchaseOrganizationName: nameIn(ORGANISATIONS, org),
  plantId: plant,
  plantName: nameIn(PLANTS, plant),
  warehouseId: warehouse,
  warehouseName: nameIn(WAREHOUSES, warehouse),
});

/** The keys of the stored files that come with a document. */
export const filesIn = (body: Fields) =>
  body.list('attachmentList').map((row) => row.text('attachmentId'));

export const fileRows = (files: readonly { id: Id; key: string }[]) =>
  files.map(({ id, key }) => ({ id, attachmentId: key }));

/** An item as a line of a document tells of it. */
export function itemFields(one: Item) {
  const { type, category, subCategory } = classOf(one);
  return {
    itemId: one.id,
    itemName: one.name,
    itemCode: one.code,
    uoMid: one.uom.id,
    uoMname: one.uom.name,
    itemCategoryName: category.name,
    itemSubCategoryName: subCategory.name,
    itemTypeName: type.name,
    itemDescription: one.description,
  };
}

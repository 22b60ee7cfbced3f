/*
 * Fetches the choices for picking an item into a purchase request, and searches for the items
 * themselves. Types, categories and sub-categories form a chain: what was chosen in one list goes
 * into the query of the next. The finished filter then goes with the searched text into
 * searchStandardItems, while searchOtherItems takes no filter. Both searches end in ItemOption, so
 * their finds can be handled alike.
 */
import { asList, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { erpUlvoURL } from '@/config';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { Buyer } from '../common/buyer';

/** The choices of the request's form. Each is the whole option, in spite of its name. */
export type PrInfo = Record<
  'plantId' | 'warehouseId' | 'prOrgId' | 'requestTypeId',
  DropDownOption
>;

export type ItemOption = DropDownOption<{
  itemName?: string;
  itemCode?: string;
  baseUomId?: number;
  baseUomName?: string;
  categoryName?: string;
  subCategoryName?: string;
  typeName?: string;
  description?: string;
}>;

/** How the items of a standard request are narrowed down. */
export type ItemFilter = Partial<
  Record<'itemType' | 'itemCategory' | 'itemSubCategory', DropDownOption | null>
>;

/** Standard items are kept on the ERP's server, all others on the tenant's. */
export const isStandard = (requestType: DropDownOption | undefined) =>
  requestType?.value === 2 && requestType.label === 'Standard PR';

/**
 * A missing option becomes NaN, not 0 and not an error: { value: 7 } gives 7, while null or
 * undefined gives Number(undefined).
 */
const idOf = (option: DropDownOption | null | undefined) => Number(option?.value);

export const getItemTypes = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetStandardItemTypeListDDL,
  at: erpUlvoURL,
  take: (rows) =>
    asList<{ itemTypeId: number; itemTypeName: string }>(rows).map((row) => ({
      value: row.itemTypeId,
      label: row.itemTypeName,
    })),
});

export const getItemCategories = operation<[Buyer, itemTypeId: Id], DropDownOption[]>({
  get: apiEndpoints.GetItemCategoryDDLByTypeId,
  at: erpUlvoURL,
  // The second parameter has a capital because the shorthand below turns its name into the key
  // that is sent.
  query: ({ accountId, businessUnitId }, ItemTypeId) => ({
    AccountId: accountId,
    BusinessUnitId: businessUnitId,
    ItemTypeId,
  }),
  take: (rows) =>
    asList<{ itemCategoryId: number; itemCategoryName: string }>(rows).map((row) => ({
      value: row.itemCategoryId,
      label: row.itemCategoryName,
    })),
});

export const getItemSubCategories = operation<[Buyer, ItemFilter], DropDownOption[]>({
  get: apiEndpoints.GetItemSubCategoryByCategoryIdDDL,
  // The filter's own itemSubCategory is left out, as it is what this list is there to offer. There
  // is no take here, so the rows are typed as options just as they come.
  query: ({ businessUnitId }, { itemType, itemCategory }) => ({
    businessUnitId,
    itemTypeId: idOf(itemType),
    itemCategoryId: idOf(itemCategory),
  }),
});

/**
 * Spelled differently from ItemOption: code for itemCode, baseUoMId for baseUomId.
 * searchStandardItems translates between the two.
 */
type StandardItemRow = DropDownOption<{
  itemName?: string;
  code?: string;
  itemDetails?: string | null;
  baseUoMId?: number;
  baseUoMName?: string;
}>;

const getStandardItemRows = operation<[Buyer, PrInfo, ItemFilter, text: string], StandardItemRow[]>(
  {
    get: apiEndpoints.GetItemPlantWarehouseForPurchaseRequestSearchDDL,
    at: erpUlvoURL,
    // All four choices of prInfo must be present, since .value is read from them directly; parts
    // of the filter may be missing and go through idOf.
    query: ({ accountId, businessUnitId }, prInfo, filter, searchTerm) => ({
      accountId,
      businessUnitId,
      plantId: prInfo.plantId.value,
      whId: prInfo.warehouseId.value,
      purchaseOrganizationId: prInfo.prOrgId.value,
      typeId: prInfo.requestTypeId.value,
      searchTerm,
      itemTypeId: idOf(filter.itemType),
      itemCategoryId: idOf(filter.itemCategory),
      itemSubCategoryId: idOf(filter.itemSubCategory),
    }),
  },
);

/** The ERP's rows do not tell their class: it is the one that was asked for. */
export async function searchStandardItems(
  buyer: Buyer,
  prInfo: PrInfo,
  filter: ItemFilter,
  text: string,
) {
  const rows = asList<StandardItemRow>(await getStandardItemRows(buyer, prInfo, filter, text));
  // The spread comes first, so the fields set after it win over those of the row. It also carries
  // value, label and itemName over; itemDetails of null becomes an empty description.
  return rows.map((row): ItemOption => ({
    ...row,
    itemCode: row.code,
    typeName: filter.itemType?.label,
    categoryName: filter.itemCategory?.label,
    subCategoryName: filter.itemSubCategory?.label,
    description: row.itemDetails ?? '',
    baseUomName: row.baseUoMName,
    baseUomId: row.baseUoMId,
  }));
}

export const searchOtherItems = operation<[Buyer, PrInfo, text: string], ItemOption[]>({
  get: apiEndpoints.GetItemForPurchaseRequestSearchDDL,
  // The choices go under other keys than in the standard search: warehouseId instead of whId,
  // search instead of searchTerm.
  query: ({ businessUnitId }, prInfo, search) => ({
    businessUnitId,
    plantId: prInfo.plantId.value,
    warehouseId: prInfo.warehouseId.value,
    purchaseOrganizationId: prInfo.prOrgId.value,
    typeId: prInfo.requestTypeId.value,
    search,
  }),
});

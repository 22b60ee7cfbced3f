import type { Id } from '@/network/answers';
import type { Restored } from '@/patterns/forms/restored';
import { about } from '@/patterns/loading/useLoad';
import { useOptions, type OptionRules } from '@/patterns/forms/useOptions';
import { chosen, type DropDownOption } from '@/ui/fields/options';
import { useBuyer } from './buyer';
import {
  getPlantDDL,
  getPurchaseOrganizationDDL,
  getWarehouseDDL,
  type WarehouseOption,
} from './lookUps';

// Who buys, and where the goods go. Each hook answers one line for `Fields`; a form spreads it to
// add what is its own: `{ ...plant, locked: isEdit }`.

export type SiteValues = {
  purchaseOrg?: DropDownOption | null;
  plant?: DropDownOption | null;
  warehouse?: WarehouseOption | null;
};

type Asking = Pick<OptionRules, 'when'> & {
  /** Whose sites are offered: none while it is null. By default the working one. */
  unit?: Id;
};

const choice = { as: 'choice', required: true } as const;

export function usePurchaseOrgField({ when, unit }: Asking = {}) {
  const { businessUnitId } = useBuyer(unit);
  const from = useOptions(() => getPurchaseOrganizationDDL(businessUnitId), {
    when,
    ...about(businessUnitId),
  });
  return { ...choice, name: 'purchaseOrg', label: 'Purchase Org.', from } as const;
}

export function usePlantField({ when, unit }: Asking = {}) {
  const { erpUserId, businessUnitId } = useBuyer(unit);
  const from = useOptions(() => getPlantDDL(erpUserId, businessUnitId), {
    when,
    ...about(businessUnitId),
  });
  return { ...choice, name: 'plant', label: 'Plant', from } as const;
}

/** The warehouses of the plant that the form holds, searched from the first letter. */
export function useWarehouseField(plant: SiteValues['plant'], { unit }: Pick<Asking, 'unit'> = {}) {
  const { erpUserId, businessUnitId } = useBuyer(unit);
  const from = useOptions(
    (text) => getWarehouseDDL(erpUserId, businessUnitId, plant?.value, text),
    { when: 'open', under: { plant }, search: { from: 0 } },
  );
  return { ...choice, name: 'warehouse', label: 'Warehouse', from } as const;
}

export type StoredSite = {
  purchaseOrganizationId?: number;
  purchaseOrganizationName?: string;
  plantId?: number;
  plantName?: string;
  warehouseId?: number;
  warehouseName?: string;
};

/** The three choices of a stored document, for the form that edits it. */
export const siteValuesOf = (stored: StoredSite): Restored<SiteValues> => ({
  purchaseOrg: chosen(stored.purchaseOrganizationId, stored.purchaseOrganizationName),
  plant: chosen(stored.plantId, stored.plantName),
  warehouse: chosen(stored.warehouseId, stored.warehouseName),
});

/** The three choices as every document sends them, in this order. */
export const siteBodyOf = ({ purchaseOrg, plant, warehouse }: SiteValues) => ({
  purchaseOrganizationId: purchaseOrg?.value,
  purchaseOrganizationName: purchaseOrg?.label,
  plantId: plant?.value,
  plantName: plant?.label,
  warehouseId: warehouse?.value,
  warehouseName: warehouse?.label,
});

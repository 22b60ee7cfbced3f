import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import { getPlantDDL } from '@/features/procurement/public';
import { asList, trimmed, type Answer, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import { idOf } from '@/patterns/forms/under';
import { useOptions, type OptionRules } from '@/patterns/forms/useOptions';
import { askedOnce } from '@/patterns/loading/askedOnce';
import { asColleague, type DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import { useWorker, type Worker } from './worker';

// The pick lists of the shop floor: where each comes from, and on which choices it depends.

/** The ids of the choices above a list, in the order in which `under` names them. */
type Above = readonly Id[];

type LookUp = {
  ask: (worker: Worker, above: Above, text: string) => Promise<Answer<DropDownOption[]>>;
  /** From how many letters on a search is sent; without it there is no search box. */
  searchFrom?: number;
  /** An answer without rows leaves the choices on offer. */
  none?: 'keep';
};

type Asked = Parameters<LookUp['ask']>;
type Fields = (...asked: Asked) => Query;

const erp = (get: string, query: Fields, at = erpQuillmoranURL) =>
  operation<Asked, DropDownOption[]>({ get, at, query });

/** One path serves many lists, by their name. */
const named = (PartName: string, query: Fields, at?: string) =>
  erp(apiEndpoints.RIDIAllDDLByPartName, (...asked) => ({ PartName, ...query(...asked) }), at);

const below: Fields = (_, [AutoId]) => ({ AutoId });
const searchedBelow: Fields = (_, [AutoId], search) => ({ AutoId, search });

const ofUnit: Fields = ({ accountId, businessUnitId }) => ({
  AccountId: accountId,
  BusinessUnitid: businessUnitId,
});

/** The fields of each row stay in its option. */
const mapped = <Row extends object>(toOption: (row: Row, at: number) => DropDownOption) => ({
  take: (body: unknown) =>
    Array.isArray(body)
      ? asList<Row>(body).map((row, at) => ({ ...row, ...toOption(row, at) }))
      : undefined,
});

export const ProductionShiftNames: DropDownOption[] = [
  { value: 1, label: 'Durjoy' },
  { value: 2, label: 'Durbar' },
  { value: 3, label: 'Duronto' },
];

const LOOK_UPS = {
  plants: { ask: ({ erpUserId, businessUnitId }) => getPlantDDL(erpUserId, businessUnitId) },
  shopFloors: {
    ask: erp(apiEndpoints.GetShopfloorDDL, (worker, [PlantId]) => ({
      ...ofUnit(worker, [], ''),
      PlantId,
    })),
  },
  shopFloorsOfUnit: {
    ask: named(
      'ShopFloorDDLByBusinessUnitId',
      ({ businessUnitId }) => ({ BusinessUnitId: businessUnitId }),
      erpUlvoURL,
    ),
  },
  checkedMachines: { ask: named('BreakDownMachineDDL', searchedBelow, erpUlvoURL), searchFrom: 3 },
  stoppedMachines: { ask: named('BreakDownMachineDDL', searchedBelow), searchFrom: 3 },
  producingMachines: { ask: named('ProdBreakDownMachineDDL', searchedBelow), searchFrom: 1 },
  subMachines: { ask: named('BreakDownMachinePartsDDL', below) },
  shiftCategories: { ask: erp(apiEndpoints.GetProductionShiftDDL, ofUnit) },
  lossCategories: { ask: named('BreakDownTypeDDL', below) },
  lossSubCategories: {
    ask: operation<Asked, DropDownOption[]>({
      get: apiEndpoints.GetNPTSubCategoryById,
      at: erpQuillmoranURL,
      query: (_, [CategoryId]) => ({ CategoryId }),
      ...mapped<{ intNptsubCategoryId: number; strNptsubCategoryName?: string }>((row) => ({
        value: row.intNptsubCategoryId,
        label: trimmed(row.strNptsubCategoryName),
      })),
    }),
  },
  /** Above it stand the machine and its plant. */
  items: {
    ask: erp(
      apiEndpoints.GetItemNameForNPTDDL,
      ({ accountId, businessUnitId }, [MachineId, PlantId], search) => ({
        AccountId: accountId,
        BusinessUnitId: businessUnitId,
        PlantId,
        MachineId,
        search,
      }),
    ),
    searchFrom: 3,
  },
  wastageCategories: {
    ask: erp(apiEndpoints.GetWastedItemDDL, (worker, [PlantId], Search) => ({
      ...ofUnit(worker, [], ''),
      PlantId,
      Search,
    })),
    searchFrom: 3,
  },
  sections: {
    ask: operation<Asked, DropDownOption[]>({
      get: apiEndpoints.GetMasterSectionDDL,
      at: erpQuillmoranURL,
      ...mapped<{ strSectionName?: string }>((row, at) => ({
        value: at,
        label: orText(row.strSectionName),
      })),
    }),
    none: 'keep',
  },
  employees: {
    // Two fields of one form begin with the same list.
    ask: askedOnce(
      operation<Asked, DropDownOption[]>({
        get: apiEndpoints.QuillmoranAllDDL,
        query: ({ accountId, employeeId }, _, SearchText) => ({
          DDLType: 'EmployeeBasicInfoSearchDDL',
          AccountId: accountId,
          intId: employeeId,
          SearchText,
        }),
        ...mapped<{ EmployeeId: number; EmployeeName?: string }>((row) =>
          asColleague({ value: row.EmployeeId, label: orText(row.EmployeeName) }),
        ),
      }),
    ),
    searchFrom: 3,
    none: 'keep',
  },
} satisfies Record<string, LookUp>;

type Asking<Above extends string> = Omit<OptionRules<Above>, 'bad' | 'none' | 'search'>;

/** One of the lists, for a form's choice. A form asks for it once, and again when a parent changes. */
export function useLookUp<Above extends string = never>(
  name: keyof typeof LOOK_UPS,
  { again = [], enabled = true, ...rules }: Asking<Above> = {},
) {
  const worker = useWorker();
  const { ask, searchFrom, none }: LookUp = LOOK_UPS[name];
  const above = [...again, ...Object.values(rules.under ?? {}).map(idOf)] as Id[];
  return useOptions((text) => ask(worker, above, text), {
    when: 'open',
    ...rules,
    again: [worker.businessUnitId, ...again],
    enabled: enabled && Boolean(worker.businessUnitId),
    none,
    search: searchFrom === undefined ? undefined : { from: searchFrom, short: 'keep' },
  });
}

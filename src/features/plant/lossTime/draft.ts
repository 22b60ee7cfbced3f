/*
 * Holds the form state of an NPT entry and converts it in both directions. A stored entry becomes
 * form values through storedValues and added rows through storedItems; nptBody turns the two back
 * into one body to send. Rows typed on the further screen pass through lossItemOf, which either
 * builds a row or returns the text of a refusal. Missing values are written as 0 or an empty
 * string on the way out.
 */
import { asList } from '@/network/answers';
import { formDrafts, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { Restored } from '@/patterns/forms/restored';
import { isFigure, mistyped } from '@/ui/fields/figures';
import { chosen, type DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';
import type { AddedItems } from '../addedItems';
import type { Worker } from '../worker';
import type { NptEntry, NptLossRow } from './records';

/**
 * Null stands for a dropdown with nothing chosen.
 */
type Choice = DropDownOption | null;

/**
 * Every field is optional, as a new form starts without them. For a missing choice nptBody writes
 * the id 0 with an empty name, and for a missing date or parts name an empty string.
 */
export type NptValues = {
  plantName?: Choice;
  shopFloor?: Choice;
  workCenter?: Choice;
  subMachine?: Choice;
  /** Picked, or the text that was stored. */
  lossTimeDate?: Date | string;
  shiftCategory?: Choice;
  shiftName?: Choice;
  partsName?: string;
};

/**
 * The labels are kept beside the values because the body sends both, and a row can then be shown
 * without looking its category up again.
 */
type NptLossItem = {
  /** Both ids are 0 in a row of a new entry. */
  intNptid: number;
  /**
   * A row added to an entry that is already stored has 0 here too, although its intNptid is that
   * of the entry. A stored row keeps its own id, which nptBody sends back with it.
   */
  intRowId: number;
  categoryValue: number | string;
  categoryLabel: string;
  /** 0 and empty for none. */
  subCategoryValue: number | string;
  subCategoryLabel: string;
  reason: string;
  /** As it was typed, or as it was stored. */
  lossTime: string | number;
};

/** A row without the ids that the server gives it. */
export const typedOf = (item: NptLossItem) =>
  [item.categoryValue, item.subCategoryValue, item.reason, item.lossTime].join();

type NptRows = AddedItems<NptLossItem>;

export type NptDraft = FormDraft<NptValues, NptRows>;

/**
 * The hook for the main form and the wrapper for the row screen come out of one call, so they
 * share the same value and row types. A draft begins with no added rows.
 */
export const { useOwnDraft: useNptDraft, furtherScreen } = formDrafts<NptValues, NptRows>({
  addedItems: [],
});

/** The fields of the row screen. */
export type LossValues = {
  categoryName: Choice;
  subCategoryName: Choice;
  reason: string;
  lossTime: string;
};

/**
 * The text fields begin as empty strings rather than undefined, so the inputs have a defined value
 * from the first render.
 */
export const NO_LOSS: LossValues = {
  categoryName: null,
  subCategoryName: null,
  reason: '',
  lossTime: '',
};

/** The row that was entered, or why it cannot be added to these. */
export function lossItemOf(
  { categoryName, subCategoryName, reason, lossTime }: LossValues,
  intNptid: number,
  among: readonly NptLossItem[],
): NptLossItem | string {
  // A category and a numeric loss time are required, while a sub category and a reason are not.
  // When mistyped has a message for the time it wins over the general one, even if the category is
  // missing as well.
  if (!categoryName || !isFigure(lossTime))
    return mistyped([lossTime]) ?? 'Please fill in all required fields.';
  // A sub category left out is stored as 0 with an empty label, the same form in which storedItems
  // gives a row without one, so the comparison below works for both. The loss time stays as typed;
  // nptBody makes the number, so '15' is sent as 15.
  const item = {
    intNptid,
    intRowId: 0,
    categoryValue: categoryName.value,
    categoryLabel: categoryName.label,
    subCategoryValue: subCategoryName?.value ?? 0,
    subCategoryLabel: subCategoryName?.label ?? '',
    reason,
    lossTime,
  };
  // Category and sub category together identify a row. With 3/0 present, another 3/0 is refused
  // even if its reason or minutes differ, whereas 3/5 is accepted.
  const isAdded = among.some(
    (one) =>
      one.categoryValue === item.categoryValue && one.subCategoryValue === item.subCategoryValue,
  );
  // The caller tells the outcomes apart by type: a string is the message to show, an object is the
  // row to add.
  return isAdded ? 'Sub Category Already Added' : item;
}

/**
 * Each id and name pair of the header becomes one dropdown choice. The date stays the stored text
 * and is not parsed, so it goes back unchanged unless the user picks another one.
 */
export const storedValues = ({ header }: NptEntry): Restored<NptValues> => ({
  plantName: chosen(header?.intPlantId, header?.strPlantName),
  shopFloor: chosen(header?.intShopFloorId, header?.strShopFloorName),
  workCenter: chosen(header?.intWrokCenterId, header?.strWrokCenterName),
  subMachine: chosen(header?.intSubMachineId, header?.strSubMachineName),
  lossTimeDate: orText(header?.dteLossTimeDate),
  shiftCategory: chosen(header?.intShiftCategoryId, header?.strShiftCategoryName),
  shiftName: chosen(header?.intShiftId, header?.strShiftName),
  partsName: orText(header?.strPartName),
});

/**
 * An absent list of rows has to give an empty one here, since map is called on it directly. Absent
 * ids and minutes become 0, so the items have no undefined fields.
 */
export const storedItems = ({ rows }: NptEntry) =>
  asList<NptLossRow>(rows).map((row): NptLossItem => ({
    intNptid: row.intNptid ?? 0,
    intRowId: row.intRowId ?? 0,
    categoryValue: row.intCategoryId ?? 0,
    categoryLabel: orText(row.strCategoryName),
    subCategoryValue: row.intSubCategoryId ?? 0,
    subCategoryLabel: orText(row.strSubCategoryName),
    reason: orText(row.strReason),
    lossTime: row.intLossTimeInMinutes ?? 0,
  }));

/** The whole entry: what is not among its rows is removed. */
export const nptBody = (
  values: NptValues,
  items: readonly NptLossItem[],
  { businessUnitId, employeeId }: Worker,
  intNptid: number,
) => ({
  header: {
    intNptid,
    intBusinessUnitId: businessUnitId,
    intPlantId: values.plantName?.value ?? 0,
    strPlantName: values.plantName?.label ?? '',
    intShopFloorId: values.shopFloor?.value ?? 0,
    strShopFloorName: values.shopFloor?.label ?? '',
    intWrokCenterId: values.workCenter?.value ?? 0,
    strWrokCenterName: values.workCenter?.label ?? '',
    intSubMachineId: values.subMachine?.value ?? 0,
    strSubMachineName: values.subMachine?.label ?? '',
    dteLossTimeDate: values.lossTimeDate ?? '',
    intShiftCategoryId: values.shiftCategory?.value ?? 0,
    strShiftCategoryName: values.shiftCategory?.label ?? '',
    intShiftId: values.shiftName?.value ?? 0,
    strShiftName: values.shiftName?.label ?? '',
    strPartName: values.partsName ?? '',
    isActive: true,
    intCteateBy: employeeId,
  },
  row: items.map((item) => ({
    intRowId: item.intRowId,
    intNptid: item.intNptid,
    isActive: true,
    intCategoryId: item.categoryValue,
    strCategoryName: item.categoryLabel,
    intSubCategoryId: item.subCategoryValue,
    strSubCategoryName: item.subCategoryLabel,
    strReason: item.reason,
    intLossTimeInMinutes: Number(item.lossTime),
  })),
});

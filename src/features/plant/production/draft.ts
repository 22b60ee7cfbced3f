/*
 * Converts a production entry between its three shapes: form values with added wastage rows, the
 * stored record, and the body that is sent. A new entry starts from newProduction, while a
 * reopened draft is filled by resetForUpdate and resetWastageItem. Rows entered on the row screen
 * pass through wastageItemOf before they join the list. On saving, productionBody puts values and
 * rows together and works the targets out again with targetsOf, so the stored targets follow from
 * the figures sent with them.
 */
import { asList } from '@/network/answers';
import { formDrafts, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { Restored } from '@/patterns/forms/restored';
import { isFigure, mistyped } from '@/ui/fields/figures';
import { asColleague, chosen, type DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import { amountOf, orText, plain } from '@/ui/format/fallbacks';
import type { AddedItems } from '../addedItems';
import type { Worker } from '../worker';
import type { OeeProductionRecord, OeeWastageRow } from './records';
import { targetsOf, type NptCapacityConfig } from './targets';

type Choice = DropDownOption | null;

/**
 * The unit and bill of materials travel with the picked item, because they have no form field of
 * their own. productionBody reads them from here, and the capacity request needs bomId.
 */
type ItemOption = DropDownOption<{
  bomId?: number | null;
  bomName?: string | null;
  baseUomid?: number | null;
  baseUomName?: string | null;
}>;

/**
 * Quantities and minutes stay text as typed while the form is open and become numbers in
 * productionBody or targetsOf. A key may be absent, since a new entry sets nothing but its date.
 */
export type ProductionValues = {
  plantName?: Choice;
  shopFloor?: Choice;
  workCenter?: Choice;
  itemName?: ItemOption | null;
  supervisor?: Choice;
  operator?: Choice;
  /** Picked, or a text: today's, or the one that was stored. */
  productionDate?: Date | string;
  shiftCategory?: Choice;
  shiftTime?: string;
  shiftName?: Choice;
  downTime?: string;
  downTimeReason?: string;
  actualOutput?: string;
  goodProduction?: string;
  actualRPM?: string;
};

/**
 * The category is held twice: value serves the duplicate check and typedOf, while itemRow supplies
 * the id and name that are sent. The two must stay in step.
 */
type WastageListItem = {
  title: string;
  value: number | string;
  reason: string;
  /** As it was typed, or as it was stored. */
  wastageQty: string | number;
  itemRow: DropDownOption;
  /** Only in the rows of a reopened draft. */
  intOeeProdWasteRowId?: number | null;
};

/** A row without the id that the server gives it. */
export const typedOf = ({ value, reason, wastageQty }: WastageListItem) =>
  [value, reason, wastageQty].join();

type ProductionRows = AddedItems<WastageListItem>;

export type ProductionDraft = FormDraft<ProductionValues, ProductionRows>;

export const { useOwnDraft: useProductionDraft, furtherScreen } = formDrafts<
  ProductionValues,
  ProductionRows
>({ addedItems: [] });

/**
 * Fields other than the date are left undefined here.
 */
export const newProduction = (): ProductionValues => ({ productionDate: _todayDate() });

/** The fields of the row screen. */
export type WastageValues = {
  wastageCategory: Choice;
  wastageQty: string;
  wastageReason: string;
};

export const NO_WASTAGE: WastageValues = {
  wastageCategory: null,
  wastageQty: '',
  wastageReason: '',
};

/** The row that was entered, or why it cannot be added to these. */
export function wastageItemOf(
  { wastageCategory, wastageQty, wastageReason }: WastageValues,
  among: readonly WastageListItem[],
): WastageListItem | string {
  // A missing category and an unusable quantity are refused together. If mistyped has no message
  // for the quantity, the general one about required fields is returned.
  if (!wastageCategory || !isFigure(wastageQty))
    return mistyped([wastageQty]) ?? 'Please fill in all required fields.';
  // Both sides go through Number before they are compared, so a stored 7 matches a picked '7'.
  // Each category can therefore be added just once per entry, whatever the reason or quantity.
  const { value, label } = wastageCategory;
  // A stored row can have as a number what a pick list has as a text.
  if (among.some((one) => Number(one.value) === Number(value))) return 'Item Already Added';
  // Callers tell success from refusal by type: a row is an object, a refusal is the text to show.
  // The quantity stays as typed until productionBody converts it.
  return { title: label, value, reason: wastageReason, wastageQty, itemRow: wastageCategory };
}

export function resetForUpdate({ header }: OeeProductionRecord): Restored<ProductionValues> {
  // The item is built first because its unit and bill of materials are attached to it below.
  // Without a chosen item the && passes the empty choice through, instead of an object that has a
  // unit but no item.
  const item = chosen(header?.intItemId, header?.stritemName);
  return {
    plantName: chosen(header?.intPlantId, header?.strPlantName),
    shopFloor: chosen(header?.intShopfloorId, header?.strShopFloorName),
    workCenter: chosen(header?.intMachineId, header?.strMachineName),
    itemName: item && {
      ...item,
      baseUomid: header?.intUomid,
      baseUomName: header?.strUomname,
      bomId: header?.intBomId,
      bomName: header?.strBomname,
    },
    productionDate: orText(header?.dteProductionDate),
    shiftCategory: chosen(header?.intShiftCategoryId, header?.strShiftCategoryName),
    shiftName: chosen(header?.intShiftId, header?.strShiftName),
    shiftTime: plain(header?.numShiftDurationMinute),
    downTime: plain(header?.numPlannedDowntimeMin),
    actualOutput: plain(header?.numActualOutputQuantity),
    goodProduction: plain(header?.numGoodOutputQuantity),
    actualRPM: plain(header?.numActualRpm),
    supervisor: asColleague(chosen(header?.intSupervisorId, header?.strSupervisorName)),
    operator: asColleague(chosen(header?.intOperatorId, header?.strOperatorName)),
    downTimeReason: orText(header?.strDownTimeReason),
  };
}

export const resetWastageItem = ({ rows }: OeeProductionRecord) =>
  asList<OeeWastageRow>(rows).map((row): Restored<WastageListItem> => {
    // One option feeds title, value and itemRow, which keeps the three consistent. A missing
    // category id becomes 0.
    const itemRow = {
      value: row.intWasteCategoryId ?? 0,
      label: orText(row.strWastedCategoryName),
    };
    // The row id is kept so that productionBody can send it back and the row remains the stored
    // one. Rows added by hand lack it and are sent with 0.
    return {
      intOeeProdWasteRowId: row.intOeeProdWasteRowId,
      title: itemRow.label,
      value: itemRow.value,
      reason: orText(row.strWasteReason),
      wastageQty: row.numWasteQuantity ?? 0,
      itemRow,
    };
  });

type Saving = {
  worker: Worker;
  /**
   * Required here, unlike in Measured: the body copies hourly capacity, cycle time and standard
   * RPM from it, so an entry can be built only once a capacity is known.
   */
  capacity: NptCapacityConfig;
  /** Minutes. */
  lost: number;
  isDraft: boolean;
  /** The draft that is changed; 0 for a new entry. */
  id: number;
};

/** The whole entry: what is not among its rows is removed. */
export function productionBody(
  values: ProductionValues,
  items: readonly WastageListItem[],
  { worker, capacity, lost, isDraft, id }: Saving,
) {
  const { shiftTime, downTime } = values;
  // With a shift of 480 minutes, a downtime of 60, a capacity of 100 per hour and 20 minutes lost,
  // available time is 420, the shift target 700 and loading time 400.
  const targets = targetsOf({ shiftTime, downTime, capacity, lost });
  // Spread into the header and into each row, so they all carry the same creator and the same date
  // from a single call.
  const entered = {
    isActive: true,
    intCreatedBy: worker.employeeId,
    dteServerDateTime: _todayDate(),
  };
  // The downtime goes through amountOf, as in targetsOf, so an empty field counts as 0 in both
  // places. The id is written to the header and repeated in each row, which ties the rows to their
  // entry.
  return {
    oeeHeader: {
      intOeeProdWasteHeaderId: id,
      intAccountId: worker.accountId,
      intBusinessUnitId: worker.businessUnitId,
      intPlantId: values.plantName?.value,
      strPlantName: values.plantName?.label,
      intShopfloorId: values.shopFloor?.value,
      strShopFloorName: values.shopFloor?.label,
      intMachineId: values.workCenter?.value,
      strMachineName: values.workCenter?.label,
      intItemId: values.itemName?.value,
      stritemName: values.itemName?.label,
      intUomid: values.itemName?.baseUomid,
      strUomname: values.itemName?.baseUomName ?? '',
      intBomId: values.itemName?.bomId,
      StrBomname: values.itemName?.bomName ?? '',
      dteProductionDate: values.productionDate,
      intShiftId: values.shiftName?.value,
      strShiftName: values.shiftName?.label,
      numPlannedDowntimeMin: amountOf(downTime),
      numShiftTargetQuantity: targets.shiftTarget,
      numWastageTargetQuantity: targets.wastageTarget,
      numShiftDurationMinute: Number(shiftTime),
      numAvailableMinute: targets.available,
      numLoadingMinute: targets.loading,
      numActualOutputQuantity: Number(values.actualOutput),
      numGoodOutputQuantity: Number(values.goodProduction),
      numActualRpm: Number(values.actualRPM),
      intSupervisorId: values.supervisor?.value,
      strSupervisorName: values.supervisor?.label,
      intOperatorId: values.operator?.value,
      strOperatorName: values.operator?.label,
      numCapacityPerHr: capacity.numMachineCapacityPerHour,
      numSmvcycleTime: capacity.intSmvcycleTime,
      numStandardRpm: capacity.intStanderdRpm,
      intLaborQty: 0,
      ...entered,
      intShiftCategoryId: values.shiftCategory?.value,
      strShiftCategoryName: values.shiftCategory?.label,
      numNptLossTimeInMinutes: lost,
      isDraft,
      strDownTimeReason: values.downTimeReason ?? '',
    },
    oeeRows: items.map((item) => ({
      intOeeProdWasteRowId: item.intOeeProdWasteRowId ?? 0,
      intOeeProdWasteHeaderId: id,
      intWasteCategoryId: item.itemRow.value,
      strWastedCategoryName: item.itemRow.label,
      strWasteReason: item.reason,
      numWasteQuantity: Number(item.wastageQty),
      ...entered,
    })),
  };
}

import type { Id } from '@/network/answers';

type Text = string | null;
type Figure = number | null;

/** An entry in the list. */
export type OeeProductionListRow = {
  intOeeProdWasteHeaderId?: Id;
  isDraft?: boolean | null;
  dteProductionDate?: Text;
  stritemName?: Text;
  strShiftName?: Text;
  numGoodOutputQuantity?: Figure;
  strUomname?: Text;
  strMachineName?: Text;
  numShiftTargetQuantity?: Figure;
  /** In percent. */
  oeeAchivement?: Figure;
  numWastageTargetQuantity?: Figure;
  wastagesAchivement?: Figure;
};

export type OeeProductionHeader = {
  intOeeProdWasteHeaderId?: number;
  intPlantId?: Figure;
  strPlantName?: Text;
  intShopfloorId?: Figure;
  strShopFloorName?: Text;
  intMachineId?: Figure;
  strMachineName?: Text;
  intItemId?: Figure;
  stritemName?: Text;
  intUomid?: Figure;
  strUomname?: Text;
  intBomId?: Figure;
  /** It is written as `StrBomname`. */
  strBomname?: Text;
  dteProductionDate?: Text;
  /** A time of day: "18:00", perhaps with seconds. */
  dteShiftEndTime?: Text;
  intShiftId?: Figure;
  strShiftName?: Text;
  intShiftCategoryId?: Figure;
  strShiftCategoryName?: Text;
  numPlannedDowntimeMin?: Figure;
  strDownTimeReason?: Text;
  numShiftTargetQuantity?: Figure;
  numWastageTargetQuantity?: Figure;
  numShiftDurationMinute?: Figure;
  numAvailableMinute?: Figure;
  numLoadingMinute?: Figure;
  numActualOutputQuantity?: Figure;
  numGoodOutputQuantity?: Figure;
  numActualRpm?: Figure;
  intSupervisorId?: Figure;
  strSupervisorName?: Text;
  intOperatorId?: Figure;
  strOperatorName?: Text;
};

export type OeeWastageRow = {
  intOeeProdWasteRowId?: number;
  intOeeProdWasteHeaderId?: number;
  intWasteCategoryId?: number;
  strWastedCategoryName?: Text;
  strWasteReason?: Text;
  numWasteQuantity?: Figure;
};

/** It is written as `oeeHeader` and `oeeRows`, and read back under these names. */
export type OeeProductionRecord = {
  header?: OeeProductionHeader | null;
  rows?: OeeWastageRow[] | null;
};

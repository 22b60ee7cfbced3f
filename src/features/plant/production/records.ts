import type { Answered, Id } from '@/network/answers';

/** An entry in the list. */
export type OeeProductionListRow = Answered<{
  intOeeProdWasteHeaderId: Id;
  isDraft: boolean;
  dteProductionDate: string;
  stritemName: string;
  strShiftName: string;
  numGoodOutputQuantity: number;
  strUomname: string;
  strMachineName: string;
  numShiftTargetQuantity: number;
  /** In percent. */
  oeeAchivement: number;
  numWastageTargetQuantity: number;
  wastagesAchivement: number;
}>;

export type OeeProductionHeader = Answered<{
  intOeeProdWasteHeaderId: number;
  /** Final is final: it can only be deleted, in its details. */
  isDraft: boolean;
  intPlantId: number;
  strPlantName: string;
  intShopfloorId: number;
  strShopFloorName: string;
  intMachineId: number;
  strMachineName: string;
  intItemId: number;
  stritemName: string;
  intUomid: number;
  strUomname: string;
  intBomId: number;
  /** It is written as `StrBomname`. */
  strBomname: string;
  dteProductionDate: string;
  /** A time of day: "18:00", perhaps with seconds. */
  dteShiftEndTime: string;
  intShiftId: number;
  strShiftName: string;
  intShiftCategoryId: number;
  strShiftCategoryName: string;
  numPlannedDowntimeMin: number;
  strDownTimeReason: string;
  numShiftTargetQuantity: number;
  numWastageTargetQuantity: number;
  numShiftDurationMinute: number;
  numAvailableMinute: number;
  numLoadingMinute: number;
  numActualOutputQuantity: number;
  numGoodOutputQuantity: number;
  numActualRpm: number;
  intSupervisorId: number;
  strSupervisorName: string;
  intOperatorId: number;
  strOperatorName: string;
}>;

export type OeeWastageRow = Answered<{
  intOeeProdWasteRowId: number;
  intOeeProdWasteHeaderId: number;
  intWasteCategoryId: number;
  strWastedCategoryName: string;
  strWasteReason: string;
  numWasteQuantity: number;
}>;

/** It is written as `oeeHeader` and `oeeRows`, and read back under these names. */
export type OeeProductionRecord = Answered<{
  header: OeeProductionHeader;
  rows: OeeWastageRow[];
}>;

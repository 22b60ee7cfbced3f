import type { Id } from '@/network/answers';

type Text = string | null;
type Figure = number | null;

/** An entry in the list. */
export type NptLandingRow = {
  intNptid?: Id;
  dteCreateDate?: Text;
  intLossTimeInMinutes?: Figure;
  strShiftName?: Text;
  strSubMachineName?: Text;
  strWrokCenterName?: Text;
};

type NptEntryHeader = {
  intNptid?: number;
  intPlantId?: Figure;
  strPlantName?: Text;
  intShopFloorId?: Figure;
  strShopFloorName?: Text;
  intWrokCenterId?: Figure;
  strWrokCenterName?: Text;
  intSubMachineId?: Figure;
  strSubMachineName?: Text;
  dteLossTimeDate?: Text;
  dteCreateDate?: Text;
  intShiftCategoryId?: Figure;
  strShiftCategoryName?: Text;
  intShiftId?: Figure;
  strShiftName?: Text;
  strPartName?: Text;
};

export type NptLossRow = {
  intRowId?: number;
  intNptid?: number;
  intCategoryId?: number;
  strCategoryName?: Text;
  intSubCategoryId?: number;
  strSubCategoryName?: Text;
  strReason?: Text;
  intLossTimeInMinutes?: Figure;
};

/** It is written with its rows as `row`, and read back with them as `rows`. */
export type NptEntry = { header?: NptEntryHeader | null; rows?: NptLossRow[] | null };

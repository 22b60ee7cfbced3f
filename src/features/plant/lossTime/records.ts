/*
 * Describes the shapes in which NPT entries are answered: a flat row for the list, and a header
 * with its loss rows for a single entry.
 */
import type { Answered, Id } from '@/network/answers';

/** An entry in the list. */
export type NptLandingRow = Answered<{
  intNptid: Id;
  dteCreateDate: string;
  intLossTimeInMinutes: number;
  strShiftName: string;
  strSubMachineName: string;
  strWrokCenterName: string;
}>;

/**
 * Ids and names come in pairs, which the form joins into one dropdown choice and splits again on
 * saving. The field names are those of the server, so their spelling has to stay.
 */
type NptEntryHeader = Answered<{
  intNptid: number;
  intPlantId: number;
  strPlantName: string;
  intShopFloorId: number;
  strShopFloorName: string;
  intWrokCenterId: number;
  strWrokCenterName: string;
  intSubMachineId: number;
  strSubMachineName: string;
  dteLossTimeDate: string;
  intShiftCategoryId: number;
  strShiftCategoryName: string;
  intShiftId: number;
  strShiftName: string;
  strPartName: string;
}>;

export type NptLossRow = Answered<{
  intRowId: number;
  intNptid: number;
  intCategoryId: number;
  strCategoryName: string;
  intSubCategoryId: number;
  strSubCategoryName: string;
  strReason: string;
  intLossTimeInMinutes: number;
}>;

/** It is written with its rows as `row`, and read back with them as `rows`. */
export type NptEntry = Answered<{ header: NptEntryHeader; rows: NptLossRow[] }>;

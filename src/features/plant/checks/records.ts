import { asList } from '@/network/answers';
import type { Answered, Id } from '@/network/answers';
import { clock } from '@/platform/clock';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import type { Worker } from '../worker';

/** One saved check in the list. */
export type HealthCheckSummary = Answered<{
  assetHealthCheckId: Id;
  chcekDate: string;
  machineName: string;
  subMachineName: string;
  strSectionName: string;
  plantName: string;
  shopFloor: string;
  shiftName: string;
  working: number;
  damage: number;
}>;

/** One of today's sheets of a machine: there is one for each of its parts. */
export type TodayCheckSheet = Answered<{
  assetHealthCheckId: Id;
  subMachineName: string;
  working: number;
  damage: number;
  isEmployeeCreated: boolean;
}>;

export type HealthCheckCriterion = Answered<{
  rowId: number;
  healthCheckTransactionId: number;
  checkListCriteria: string;
  standardValue: string;
  /** Ids in the e-procurement store. */
  imageUrl: string[];
  workStatus: string;
  /** This and the section only in a saved check. */
  remarks: string;
  strSectionName: string;
}>;

export type HealthCheckSheet = Answered<{
  header: Answered<{
    assetHealthCheckId: number;
    plantId: number;
    plantname: string;
    shopfloorId: number;
    shopfloorName: string;
    machineName: string;
    subMachineName: string;
  }>;
  row: HealthCheckCriterion[];
}>;

/** One criterion of a saved check. */
export type HealthCheckDetailRow = Answered<{
  healthCheckTransactionId: number;
  assetHealthCheckId: number;
  dteCheckedDatetime: string;
  plantname: string;
  shopfloorName: string;
  shiftName: string;
  machineName: string;
  checkListCriteria: string;
  standardValue: string;
  workStatus: string;
  remarks: string;
  checkedImageUrl: string[];
  working: number;
  damage: number;
}>;

/** One mark for each criterion, in the sheet's order. */
export type CheckValues = {
  strSectionName: DropDownOption | null;
  marks: { workStatus: string; comment: string }[];
};

export const criteriaOf = (sheet: HealthCheckSheet | undefined) =>
  asList<HealthCheckCriterion>(sheet?.row);

export const isMarked = ({ marks }: CheckValues) => marks.some(({ workStatus }) => workStatus);

type Saving = {
  worker: Worker;
  /** The sheet's id for a check that is changed; 0 for a new one. */
  healthCheckedId: Id;
  /** The one that was chosen for a new check. */
  shopFloor: DropDownOption | null | undefined;
};

/** Every criterion of the sheet, also those that were left unmarked. */
export function healthCheckRows(
  sheet: HealthCheckSheet,
  { strSectionName, marks }: CheckValues,
  { worker, healthCheckedId, shopFloor }: Saving,
) {
  const { header } = sheet;
  const isEdit = Boolean(healthCheckedId);
  const dteCheckedDatetime = `${_todayDate()}T${clock.now().toTimeString().slice(0, 8)}`;
  return criteriaOf(sheet).map((criterion, at) => ({
    healthCheckedId,
    businessUnitId: worker.businessUnitId,
    plantId: header?.plantId ?? 0,
    plantname: header?.plantname ?? '',
    shopfloorId: (isEdit ? header?.shopfloorId : shopFloor?.value) ?? 0,
    shopfloorName: (isEdit ? header?.shopfloorName : shopFloor?.label) ?? '',
    shiftId: 0,
    shiftName: '',
    assetHealthCheckId: header?.assetHealthCheckId ?? 0,
    assetHealthCheckRowId: criterion.rowId ?? 0,
    healthCheckTransactionId: criterion.healthCheckTransactionId ?? 0,
    isChecked: true,
    workStatus: marks[at]?.workStatus ?? '',
    remarks: marks[at]?.comment ?? '',
    checkedImageUrl: criterion.imageUrl ?? [],
    helthCheckPersonId: worker.employeeId,
    helthCheckPersonName: worker.name,
    dteCheckedDatetime,
    isActive: true,
    damage: 0,
    working: 0,
    machineName: header?.machineName ?? '',
    subMachineName: header?.subMachineName ?? '',
    strSectionName: strSectionName?.label,
  }));
}

import { asList } from '@/network/answers';
import type { Id } from '@/network/answers';
import { clock } from '@/platform/clock';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';
import type { Worker } from '../worker';

type Text = string | null;
type Figure = number | null;

/** One saved check in the list. */
export type HealthCheckSummary = {
  assetHealthCheckId?: Id;
  chcekDate?: Text;
  machineName?: Text;
  subMachineName?: Text;
  strSectionName?: Text;
  plantName?: Text;
  shopFloor?: Text;
  shiftName?: Text;
  working?: Figure;
  damage?: Figure;
};

/** One of today's sheets of a machine: there is one for each of its parts. */
export type TodayCheckSheet = {
  assetHealthCheckId?: Id;
  subMachineName?: Text;
  working?: Figure;
  damage?: Figure;
  isEmployeeCreated?: boolean | null;
};

export type HealthCheckCriterion = {
  rowId?: Figure;
  healthCheckTransactionId?: Figure;
  checkListCriteria?: Text;
  standardValue?: Text;
  /** Ids in the e-procurement store. */
  imageUrl?: string[] | null;
  workStatus?: Text;
  /** This and the section only in a saved check. */
  remarks?: Text;
  strSectionName?: Text;
};

export type HealthCheckSheet = {
  header?: {
    assetHealthCheckId?: Figure;
    plantId?: Figure;
    plantname?: Text;
    shopfloorId?: Figure;
    shopfloorName?: Text;
    machineName?: Text;
    subMachineName?: Text;
  } | null;
  row?: HealthCheckCriterion[] | null;
};

/** One criterion of a saved check. */
export type HealthCheckDetailRow = {
  healthCheckTransactionId?: Figure;
  assetHealthCheckId?: Figure;
  dteCheckedDatetime?: Text;
  plantname?: Text;
  shopfloorName?: Text;
  shiftName?: Text;
  machineName?: Text;
  checkListCriteria?: Text;
  standardValue?: Text;
  workStatus?: Text;
  remarks?: Text;
  checkedImageUrl?: string[] | null;
  working?: Figure;
  damage?: Figure;
};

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

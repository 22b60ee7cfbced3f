import type { Answered, Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate } from '@/ui/format/dates';

/** The figures of one KPI. Both reports send them. */
export type KpiRow = Answered<{
  objective: string;
  kpi: string;
  strFrequency: string;
  numWeight: number;
  benchmark: number;
  /** In percent. */
  progress: number;
  /** Each report has its own word for "rising". */
  arrowText: string;
  score: number;
  numTarget: number;
  numAchivement: number;
  intYearId: number;
  kpiForId: number;
  intStrategicParticularsID: number;
  kpiId: number;
  strURL: string;
  strDataSource: string;
}>;

/** The KPIs of one perspective. Where a report has totals, they are its last group's first row. */
export type KpiGroup = Answered<{ bsc: string; dynamicList: KpiRow[] }>;

export type KpiChartReport = Answered<{ infoList: KpiGroup[] }>;

type FiscalYear = DropDownOption['value'];

/** Each screen begins with a fixed year, whatever the date. */
export const YEAR_2022_23: DropDownOption = { value: 13, label: '2022 - 2023' };
export const YEAR_2023_24: DropDownOption = { value: 14, label: '2023 - 2024' };

/** Whose KPIs a report is about. */
export type Holder = { BusinessUnit: Id; KpiForId: 1 | 3; KpiForReffId: Id };

export const theUser = (user: UserInfo): Holder => ({
  BusinessUnit: user.intBusinessUnitId,
  KpiForId: 1,
  KpiForReffId: user.intEmployeeId,
});

export const theUnit = (unit: Id): Holder => ({
  BusinessUnit: unit,
  KpiForId: 3,
  KpiForReffId: unit,
});

type ReportQuery = {
  holder: Holder;
  year: FiscalYear;
  /** 1 KPI, 5 ESG. Only with it does the report end with totals. */
  pmTypeId?: 1 | 5;
};

export const getKpiChartReport = operation<[UserInfo, ReportQuery], KpiChartReport>({
  get: apiEndpoints.GetKpiChartReport,
  query: (user, { holder: { BusinessUnit, ...holder }, year, pmTypeId }) => ({
    PartName: 'TargetedKPI',
    BusinessUnit,
    YearId: year,
    ...holder,
    accountId: user.intAccountId,
    from: 1,
    to: 12,
    ...(pmTypeId !== undefined && { pmTypeId }),
  }),
});

export const getTargetEntryReport = operation<[UserInfo, year: FiscalYear], KpiChartReport>({
  get: apiEndpoints.PMSTargetEntryReport,
  query: (user, intYearId) => ({
    intUnitID: user.intBusinessUnitId,
    intYearId,
    isDashBoard: true,
  }),
});

export const getFiscalYearDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetFiscalYearDDL,
});

/** One period of a KPI. It goes back whole when its achievement is saved. */
export type TargetVsAchievementRow = Answered<{
  intTargetId: number;
  strFrequencyValue: string;
  numTarget: number;
}>;

export const getTargetVsAchievementById = operation<
  [UserInfo, kpi: KpiRow],
  TargetVsAchievementRow[]
>({
  get: apiEndpoints.GetTargetVsAchievementById,
  query: (user, kpi) => ({
    BusinessUnit: user.intBusinessUnitId,
    YearId: kpi.intYearId,
    KpiForId: kpi.kpiForId,
    KpiForReffId: user.intEmployeeId,
    objectiveId: kpi.intStrategicParticularsID,
    kpiId: kpi.kpiId,
    accountId: user.intAccountId,
  }),
});

/** What was typed for a period. What is absent stays as it is on the server. */
export type Achievement = {
  row: TargetVsAchievementRow;
  achievement?: string;
  remarks?: string;
};

export const saveTargetVsAchievement = operation<
  [UserInfo, kpi: KpiRow, typed: Achievement[]],
  ServerReply
>({
  post: apiEndpoints.SaveTargetVsAchievement,
  body: (user, kpi, typed) =>
    typed.map(({ row, achievement, remarks }) => ({
      // With the row go its stored figure and remark, where the server has sent them.
      ...row,
      ...(achievement !== undefined && { achievement }),
      ...(remarks !== undefined && { remarks }),
      intCreatedBy: user.intEmployeeId,
      saveTargetOrAchievement: 'Achievement',
      intAccountId: user.intAccountId,
      numWeightage: kpi.numWeight,
      numBenchmark: kpi.benchmark,
      strUrl: kpi.strURL,
      strDataSource: kpi.strDataSource,
      isActive: true,
      intChartId: 0,
      isShownDashboard: true,
      dteCreatedAt: _todayDate(),
    })),
});

export type PeriodTargetRow = Answered<{
  targetId: number;
  target: number;
  achivement: number | string;
  remarks: string;
}>;

export const getPeriodTargets = operation<[kpiId: Id, frequency: string], PeriodTargetRow[]>({
  get: apiEndpoints.GetbyEntryAchivement,
  query: (KpiId, Frequency) => ({ KpiId, Frequency }),
});

export type TargetUpdateEntry = {
  targetId: Id;
  /** As typed, and the number 0 for an empty field. */
  numAchivment: string | 0;
  remarks: string;
};

export const employeeTargetUpdate = operation<[TargetUpdateEntry[]], ServerReply>({
  post: apiEndpoints.EmployeeTargetUpdate,
  body: (entries) => entries,
});

export { JobDescriptionDetails } from './duties/JobDescriptionDetails';
export { JobDescriptionIndex } from './duties/JobDescriptionIndex';
export { JobDescriptitonMatrix } from './duties/JobDescriptitonMatrix';
export { ReportJobDescription } from './duties/ReportJobDescription';
export { CompetencyIndex, CopetencyDetails } from './reading/competencies';
export { BehaviorLibrayIndex, CoreValuesDetails } from './reading/coreValues';
export { MyTaskDetails } from './routine/MyTaskDetails';
export { MyTasksIndex } from './routine/MyTasksIndex';
export { AchievementEntry } from './scores/AchievementEntry';
export { EnterAchievement } from './scores/EnterAchievement';
export { PerformanceEntry } from './scores/PerformanceEntry';
export { PerformanceLand } from './scores/PerformanceLand';
export { EsgManagement, PerformanceManagementIndexNew } from './scores/ScoreScreen';
export { CompetencyCreate } from './samples/CompetencyCreate';
export {
  PolicyBusinessTaskIndex,
  SopBusinessTaskIndex,
  WorkflowBusinessTaskIndex,
} from './samples/papers';
export {
  AddedCompentency,
  BusinessGoalIndex,
  CompetencyEdit,
  KeyInteractionCreate,
} from './samples/placeholders';

export { getJdLandData } from './duties/operations';
export type {
  JobDescriptionLanding,
  JobDescriptionRow,
  JobRole,
  JobSpecification,
} from './duties/operations';
export { MarkTags } from './duties/parts';
export { BehaviorLibrayLanding, CompetencyLanding, MyTasksLanding } from './profileWidgets/widgets';

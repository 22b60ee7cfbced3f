/*
 * Shows one business task with its name, traits and chips on top and a list of facts below. The
 * task comes whole with the route and nothing is loaded here, so the screen is as old as the list
 * it was opened from.
 */
import { RecordDetails } from '@/patterns/details/RecordDetails';
import type { ScreenProps } from '@/patterns/screens';
import { orNA, orText } from '@/ui/format/fallbacks';
import type { BusinessTask } from './operations';
import { ChipLine, PriorityPill, RoleChip, TaskHead, TraitLine } from './parts';

export function MyTaskDetails({ route }: ScreenProps<{ details: BusinessTask }>) {
  // The default covers details that are undefined, not null. Every field is then missing and the
  // texts below fall back one by one.
  const { details: task = {} } = route.params;
  // Frequency and difficulty appear twice, as traits in the head and again among the facts.
  return (
    <RecordDetails
      title="Task Details"
      above={
        <TaskHead name={task.strTaskName}>
          <TraitLine difficulty={task.strDifficulty} frequency={task.strFrequency} />
          <ChipLine>
            <RoleChip name={task.roleName} />
            <PriorityPill of={task.priority} />
          </ChipLine>
        </TaskHead>
      }
      facts={[
        { label: 'System', value: orText(task.empRoleWiseSystem) },
        { label: 'Process', value: orText(task.strVca) },
        { label: 'Activity', value: orNA(task.emproleWiseActivity) },
        { label: 'Business Rules', value: orNA(task.empRoleWiseBusinessRules) },
        { label: 'Frequency', value: orNA(task.strFrequency) },
        { label: 'Importance', value: orNA(task.strImportance) },
        { label: 'Difficulity', value: orNA(task.strDifficulty) },
      ]}
    />
  );
}

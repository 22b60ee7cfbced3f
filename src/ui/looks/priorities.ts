/**
 * Lists the four choices as title, explanation and colour. `getTodoMasterBgColor` has a second
 * colour for each title, found by its lower-case form, so a title reworded here alone would get
 * that function's fallback.
 */
export type PriorityOption = { title: string; subtitle: string; color: string };

/** The four fields of the Eisenhower matrix, as their cards explain them. */
export const PRIORITIES: readonly PriorityOption[] = [
  {
    title: 'Do First',
    subtitle: 'First focus on important tasks to be done the same day',
    color: '#ECFDF3',
  },
  {
    title: 'Schedule',
    subtitle: 'Important but not so urgent staff should be scheduled',
    color: '#F0F9FF',
  },
  {
    title: 'Delegate',
    subtitle: "What's urgent but less important delegate to others",
    color: '#FEFBE8',
  },
  {
    title: 'Don’t Do',
    subtitle: "What's neither urgent know important don't do at all",
    color: '#FEF3F2',
  },
];

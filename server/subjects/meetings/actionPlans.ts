/*
 * Serves the action plans that follow from a meeting: listed under its agenda, shown one by one,
 * and saved or deleted through a single route. Reads join plans to agenda items by the item's id
 * and leave the row format to `wire`. Writes pass the signed-in person on to the world's
 * functions.
 */
import { actionPlanFor, actionPlansOf } from '../../world/meetings/actionPlans';
import { deleteActionPlan, saveActionPlan } from '../../world/meetings/actionPlans';
import { meeting } from '../../world/meetings/meetings';
import { doerOf } from '../../world/tasks/tasks';
import { acting, unlessRefused, type Subject } from '../subject';
import { agendaRow, taskRow } from './wire';

export const followingUp: Subject = {
  'GET /Meeting/GetAllTaskListDetails': ({ world, query }) =>
    unlessRefused(() => {
      const held = meeting(world, query.int('meetingId'));
      // Only approved items are listed. One without plans still appears, with an empty
      // `actionList`.
      return held.agenda
        .filter(({ isApproved }) => isApproved)
        .map((item) => ({
          ...agendaRow(world, held, item),
          actionList: actionPlansOf(world, held.id)
            .filter(({ agendaItem }) => agendaItem === item.id)
            .map((plan) => taskRow(world, plan)),
        }));
    }),

  'GET /Meeting/GetTaskDetailsByTaskId': ({ world, me, query }) =>
    unlessRefused(() => {
      const plan = actionPlanFor(world, me, query.int('taskId'));
      return {
        ...taskRow(world, plan),
        createdDateTime: plan.created,
        responsiblePersonList: [{ responsiblePersonId: doerOf(plan) }],
        toDoList: [],
      };
    }),

  'POST /Meeting/MeetingTasksCreateAndEdit': acting(({ world, me, body }) => {
    const sent = body.list()[0] ?? body; // the app sends one at a time
    // `came` is asked first so that a body without `isActive` counts as a save. Only an `isActive`
    // that was sent and is false deletes.
    if (sent.came('isActive') && !sent.flag('isActive')) {
      deleteActionPlan(world, me, sent.int('taskId'));
      return 'Action plan deleted';
    }
    // Any `taskStatus` other than "Completed" makes the plan incomplete, so an edit that omits it
    // also clears the mark.
    const entry = {
      agendaItem: sent.int('agendaId'),
      name: sent.text('taskName'),
      due: sent.day('dueDateTime'),
      responsible: sent.int('responsiblePersonId'),
      isImportant: sent.flag('isImportant'),
      isComplete: sent.text('taskStatus') === 'Completed',
    };
    saveActionPlan(world, me, entry, sent.int('taskId'));
    return 'Action plan saved';
  }),
};

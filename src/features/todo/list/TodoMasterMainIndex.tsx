/*
 * Lists the signed-in user's tasks under the chosen filters and sends the changes made on a card
 * or in the long-press sheet. The choices are turned into one query, and the list loads again when
 * that query changes or a tab is pressed. Cards and sheet share one action, which also closes the
 * sheet when the server's answer calls for it. A floating menu leads to the form for a new task.
 */
import { useState } from 'react';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { RecordList } from '@/patterns/lists/RecordList';
import { useShownWhole } from '@/patterns/lists/whole';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { useFloatingMenu } from '@/ui/frame/useFloatingMenu';
import { useSendChange, type ShortChange } from '../changes';
import { getToDoLanding } from '../operations';
import type { ToDoRecord } from '../records';
import { Filters, FIRST_CHOICES, narrowing } from './Filters';
import { TaskCard } from './TaskCard';
import { TaskSheet } from './TaskSheet';

const NEW_TASKS = [
  { name: 'Project Based', text: 'Project Based Task', icon: 'flag' },
  { name: 'Instant', text: 'Instant Task', icon: 'calendar-today' },
];

/** Always the user's own tasks, also when it is opened from a team member's profile. */
export function TodoMasterMainIndex({ route }: ScreenProps<{ fromService?: boolean } | undefined>) {
  const { fromService } = route.params;
  const open = useOpen();
  const employeeId = useUser().intEmployeeId;

  const [chosen, setChosen] = useState(FIRST_CHOICES);
  useShownWhole(() => setChosen(FIRST_CHOICES));
  const query = {
    toDoType: chosen.type,
    priority: chosen.priority,
    employeeId,
    ...narrowing(chosen),
  };
  // Pressing the same tab twice leaves the query's values as they were, so the query alone would
  // not ask again. `presses` is listed for that case.
  const list = useList<ToDoRecord>(() => getToDoLanding(query), {
    again: [query],
    refresh: [chosen.presses],
  });

  // The task outlives `isOpen`, so that the sheet keeps its words while it sinks.
  const [sheet, setSheet] = useState({ task: {} as ToDoRecord, isOpen: false });
  // Only the flag is changed, on the state as it stands at that moment, because this also runs
  // after an awaited reply.
  const closeSheet = () => setSheet((was) => ({ ...was, isOpen: false }));

  const send = useSendChange();
  const { run: handleComDelete } = useAction({
    changes: ({ intToDoId }) => [{ intToDoId }],
    async call(task: ToDoRecord, change: ShortChange) {
      // The reply is judged here only for the sheet's sake and is handed back unchanged. Done and
      // refused both close it; when no answer comes it stays open, so the same entry can be
      // pressed again without another long press.
      const reply = await send(task, change);
      const { is } = judge(reply);
      if (is === 'done' || is === 'refused') closeSheet();
      return reply;
    },
    reload: list.reload,
    // Differs by action and by task: `Complete 12`, `Delete 12` and `Complete 13` are three
    // separate matters.
    about: (task, { action }) => `${action} ${task.intToDoId}`,
    isRepeatable: true,
    says: serverWords,
  });

  const create = useFloatingMenu(
    NEW_TASKS.map((one) => ({
      ...one,
      // Only `name` travels to the form.
      onPress: () => open(['CreateEditToDo', { name: one.name }]),
    })),
    'grey',
  );

  return (
    <RecordList
      title="Task"
      leaves={fromService ? 'modules' : 'back'}
      tabs={<Filters chosen={chosen} onChange={setChosen} />}
      list={list}
      card={(todo) => (
        <TaskCard
          task={todo}
          assignType={query.assignType}
          onPress={() => open(['TodoDetails', { todo }])}
          onLongPress={() => setSheet({ task: todo, isOpen: true })}
          onChange={(change) => handleComDelete(todo, change)}
        />
      )}
      wait="nowhere"
      empty={{ from: 'never' }}
      add={create.open}
    >
      {create.menu}
      <TaskSheet
        task={sheet.task}
        open={sheet.isOpen}
        onClose={closeSheet}
        onChange={(change) => handleComDelete(sheet.task, change)}
      />
    </RecordList>
  );
}

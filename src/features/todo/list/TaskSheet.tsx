/*
 * Shows a sheet for one task, headed by its name, from which the task can be completed, edited or
 * deleted. Completing and deleting are only reported through `onChange`; the parent sends them and
 * decides when the sheet closes. Editing is settled here, by closing the sheet and then opening
 * the edit screen or refusing with a toast.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { ShortChange } from '../changes';
import { StatusLine } from '../parts';
import type { ToDoRecord } from '../records';

type Props = {
  task: ToDoRecord;
  open: boolean;
  onClose: () => void;
  onChange: (change: ShortChange) => void;
};

/** What a long press offers. Nothing here asks first. */
export function TaskSheet({ task, onChange, ...sheet }: Props) {
  // The `open` prop stays inside `sheet` and goes on to `Sheet`. Taking it out by name above would
  // clash with this function, which opens screens.
  const open = useOpen();
  const isComplete = Boolean(task.isComplete);
  // Both actions carry `isComplete: true`, so deleting an unfinished task sends true as well.
  const handleCompleteDelete = (action: 'Complete' | 'Delete') =>
    onChange({ form: 'short', action, isComplete: true });

  // The sheet is told to close before either outcome, so that it does not stay open over the toast
  // or the edit screen.
  function edit() {
    sheet.onClose();
    if (isComplete) showToast("Completed to-do can't be edited", 'error');
    else open(['EditTodoMaster', task]);
  }

  return (
    <Sheet {...sheet} share={2 / 5} title={orText(task.strToDoName, 'Task')}>
      <ScrollView>
        <Lines>
          <StatusLine
            word={isComplete ? 'Completed' : 'Not Completed'}
            isComplete={isComplete}
            disabled={isComplete}
            onPress={() => handleCompleteDelete('Complete')}
          />
          <Entry text="Edit Task" icon="edit" onPress={edit} />
          <Entry
            text="Delete forever"
            icon="delete-outline"
            colour={COLORS.absent}
            onPress={() => handleCompleteDelete('Delete')}
          />
        </Lines>
      </ScrollView>
    </Sheet>
  );
}

type EntryProps = { text: string; icon: string; colour?: string; onPress: () => void };

const Entry = ({ text, icon, colour, onPress }: EntryProps) => (
  <Box onPress={onPress} style={styles.entry}>
    <Icon name={icon} color={colour ?? COLORS.graySubText} />
    <CustomTextNew text={text} txtColor={colour ?? COLORS.textNewBold} txtSize={15} />
  </Box>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 56 },
});

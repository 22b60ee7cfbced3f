/*
 * The parts that agenda items have in common wherever they are shown: a mark for done or not done,
 * the words of an item, and the action that switches its tick. The two components only draw what
 * they are given. The hook sends the change and leaves it to the caller's `reload` to bring the
 * new state in.
 */
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { STATUS_OF, toDoUpdate } from './operations';
import { isCompleted, type MeetingAgendaRecord } from './records';

/** Of an agenda item, or an action plan. */
export const DoneMark = ({ isDone }: { isDone: boolean }) => (
  <View role="img" aria-label={isDone ? 'Done' : 'Not done'}>
    <Icon
      name={isDone ? 'check-circle' : 'radio-button-unchecked'}
      size={22}
      color={isDone ? COLORS.primary : COLORS.graySubText}
    />
  </View>
);

/** An item's name, and while it is not approved, who has added it. */
export function AgendaWords({ item }: { item: MeetingAgendaRecord }) {
  // An item whose `isApproved` is missing counts as not approved, so it gets the adder's name and
  // the chip.
  return (
    <View style={styles.words}>
      <CustomTextNew text={item.agendaName} txtStyle={styles.name} />
      {!item.isApproved && (
        <View style={styles.pending}>
          <CustomTextNew text={`Add by ${orText(item.employeeName)}`} txtStyle={styles.adder} />
          <StatusChip text="Pending" />
        </View>
      )}
    </View>
  );
}

/** Ticks the item, or takes its tick away. */
export function useAgendaTick(item: MeetingAgendaRecord, reload: () => Promise<unknown>) {
  const userId = useUser().intEmployeeId;
  // The opposite of the loaded status, worked out at each render: a completed item sends 'Not
  // Completed'. After the reload the same press therefore does the reverse.
  const status = isCompleted(item.agendaStatus) ? 'Not Completed' : 'Completed';
  return useAction({
    call: () => toDoUpdate(STATUS_OF.agenda, item.agendaId, status, !item.isActive, userId),
    isRepeatable: true,
    says: { done: 'Successful' },
    reload,
  });
}

const styles = StyleSheet.create({
  words: { flexShrink: 1, gap: 2 },
  name: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22 },
  pending: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  adder: { flexShrink: 1, color: COLORS.graySubText, fontSize: 13, fontStyle: 'italic' },
});

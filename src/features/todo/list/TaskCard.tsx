/*
 * Draws one task of the list with its tick, badge, project, type, due date, star and a person
 * concerned. It keeps no state: what it shows comes from the record, and a press on the tick or
 * the star reports the wanted new value through onChange for the caller to carry out. Which person
 * stands at the bottom depends on the meeting tab's choice and on the names the record has.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { Joined, TALL_BAR } from '@/ui/Joined';
import { starOf } from '@/ui/looks/star';
import { getTodoMasterBgColor } from '@/ui/looks/status';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import type { ShortChange } from '../changes';
import { creatorOf, responsibleOf, Tick } from '../parts';
import type { ToDoRecord } from '../records';

type Props = {
  task: ToDoRecord;
  /** The meeting tab's choice; empty under the other tabs. */
  assignType: string;
  onPress: () => void;
  onLongPress: () => void;
  onChange: (change: ShortChange) => void;
};

/**
 * presses collects onPress and onLongPress, which go to the card and to the box of texts inside
 * it, so that both respond alike.
 */
export function TaskCard({ task, assignType, onChange, ...presses }: Props) {
  // A missing flag counts as false, so the first press on the tick sends true.
  const isComplete = Boolean(task.isComplete);
  const isImportant = Boolean(task.isImportant);
  // The status goes first and the priority is its fallback. The same text picks the chip's colour,
  // so the two cannot disagree.
  const badge = orText(task.strNewStatus, orText(task.strPriority));
  const due = dateOr(task.dteDueDate);
  // Sends the state to reach and not a request to flip it: a completed task sends isComplete
  // false.
  const handleCompleteDelete2 = () =>
    onChange({ form: 'short', action: 'Complete', isComplete: !isComplete });
  const handleIsFavourait = () =>
    onChange({ form: 'short', action: 'Favourite', isImportant: !isImportant });
  return (
    <Card {...presses} holdsButtons style={styles.card}>
      <Tick
        label={`Complete ${orText(task.strToDoName)}`}
        isComplete={isComplete}
        onPress={handleCompleteDelete2}
      />
      <Box {...presses} style={styles.texts}>
        <CustomTextNew
          text={task.strToDoName}
          txtStyle={[styles.name, isComplete && styles.done]}
        />
        <View style={styles.line}>
          <StatusChip text={badge} colours={{ background: getTodoMasterBgColor(badge) }} />
          <CustomTextNew text={task.strProjectOrJd} numberOfLines={2} txtStyle={styles.project} />
        </View>
        <Joined mark={TALL_BAR} gap={6} style={styles.wide}>
          <View style={styles.line}>
            <Icon name="list" size={18} color={COLORS.primary} />
            <CustomTextNew text={task.strToDoType} txtColor={COLORS.primary} txtSize={12} />
          </View>
          <CustomTextNew text={`Due Date: ${due}`} subTxt txtSize={12} />
        </Joined>
        <People task={task} assignType={assignType} />
      </Box>
      <IconButton
        {...starOf(isImportant)}
        label={isImportant ? 'Remove star' : 'Add star'}
        onPress={handleIsFavourait}
      />
    </Card>
  );
}

function People({ task, assignType }: Pick<Props, 'task' | 'assignType'>) {
  // Matters in two places below: for the choice between creator and responsible person, and for
  // whether the latter keeps any extra lines.
  const hasCreator = Boolean(task.strEmployeeName);
  // Under this choice the creator is named, after a notice that stays as long as
  // strDelegatedPriority is empty.
  if (assignType === 'Assigned Me') {
    return (
      <>
        {!trimmed(task.strDelegatedPriority) && (
          <View style={styles.line}>
            <Icon name="error-outline" size={18} color={COLORS.warning} />
            <CustomTextNew text="You haven’t prioritized." txtSize={13} />
          </View>
        )}
        <Person label="Coordinated by" {...creatorOf(task)} lines={[]} />
      </>
    );
  }
  // Reached with another non-empty choice, such as "Assigned To". With a creator, the later spread
  // replaces the lines by an empty list; without one, spreading false adds nothing and what
  // responsibleOf gives stands.
  if (assignType) return <Person {...responsibleOf(task)} {...(hasCreator && { lines: [] })} />;
  // From here on assignType is empty. A record with only a creator shows nobody, one with both
  // names shows the creator, and one with only a responsible person shows that person.
  if (!task.strResponsePerson) return null;
  if (hasCreator) return <Person label="Deligated By" {...creatorOf(task)} lines={[]} />;
  return <Person {...responsibleOf(task)} />;
}

/**
 * Takes the label out and passes the rest on to PersonRow, so that the results of creatorOf and
 * responsibleOf can be spread straight into it.
 */
function Person({ label, ...person }: ComponentProps<typeof PersonRow> & { label?: string }) {
  return (
    <View style={styles.person}>
      <CustomTextNew text={label} subTxt txtSize={12} />
      <PersonRow {...person} photoStyle={styles.face} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', padding: 2 },
  texts: { flex: 1, gap: 8, paddingTop: 11, paddingBottom: 12 },
  name: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 22, fontWeight: '500' },
  done: { color: COLORS.primary, textDecorationLine: 'line-through' },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  // It runs on under the star.
  wide: { marginRight: -36 },
  project: { flex: 1, color: COLORS.graySubText, fontSize: 13, lineHeight: 18 },
  person: { gap: 4 },
  face: { width: 32, height: 32, borderRadius: 16, backgroundColor: COLORS.newGray },
});

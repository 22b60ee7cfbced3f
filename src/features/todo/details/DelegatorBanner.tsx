/*
 * Draws one card from the responsible person's own priority for a task. The priority decides the
 * colour of the dot and which details follow: a start date, or the date of the last update with
 * the reason. Without a priority an icon takes the place of the dot and the text says that none
 * has been set.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { Dot } from '@/patterns/cards/Dot';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { Aside } from '../parts';
import { DONT_DO, type ToDoRecord } from '../records';

/** The app itself writes neither of these two priorities, but a server may answer them. */
function lookOf(task: ToDoRecord, priority: string) {
  // The match is exact, so a stored "Schedule" gets the primary colour and no date.
  if (priority === 'Scheduled') return { colour: '#0BA5EC', more: [dateOr(task.dteStartDate)] };
  // An empty priority ends here too; its colour goes unused, as the icon has its own.
  if (priority !== DONT_DO) return { colour: COLORS.primary, more: [] };
  return { colour: COLORS.red, more: [dateOr(task.dteUpdatedAt), trimmed(task.strReason)] };
}

/** Tells whoever delegated a task what the responsible person has made of it. */
export function DelegatorBanner({ task }: { task: ToDoRecord }) {
  const name = trimmed(task.strResponsePerson);
  const priority = trimmed(task.strDelegatedPriority);
  const { colour, more } = lookOf(task, priority);
  // Empty details are dropped before joining, so a missing reason leaves the date without a
  // trailing dot.
  return (
    <Card style={styles.card}>
      {priority ? (
        <Dot colour={colour} size={12} />
      ) : (
        <Icon name="info-outline" color={COLORS.warning} />
      )}
      <View style={styles.words}>
        <CustomTextNew text={priority && `${priority} Priority`} txtSize={15} txtWeight="600" />
        <Aside text={`${name} ${priority ? 'prioritized' : 'haven’t prioritized yet.'}`} />
        <CustomTextNew text={more.filter(Boolean).join(' · ')} txtSize={13} lineHight={18} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  words: { flex: 1, gap: 2 },
});

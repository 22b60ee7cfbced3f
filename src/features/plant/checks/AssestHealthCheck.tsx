/*
 * Lists the machine health checks of the worker's business unit page by page, with a search in the
 * bar and a button to create a new one. The search text goes into each page request, and every
 * record becomes a card that opens its details.
 */
import { StyleSheet, Text } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useSearch } from '@/patterns/lists/useSearch';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useOpen } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CardLine } from '@/ui/DocumentCard';
import { dateFormater, MONTHS, type DateInput } from '@/ui/format/dates';
import { amountOf, orNA, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { ShiftLine } from '../ShiftLine';
import { useWorker } from '../worker';
import { getHealthCheckedTransactionPagination } from './operations';
import type { HealthCheckSummary } from './records';

export function AssestHealthCheck() {
  const worker = useWorker();
  const search = useSearch();
  const { isSearch, inputText } = search;
  // The request reads the unit and the search text, so both are named as reasons to load anew; a
  // text missing there could leave rows of an earlier search on show.
  const list = usePagedList(
    (page) => getHealthCheckedTransactionPagination(worker, page, inputText),
    { again: [worker.businessUnitId, isSearch], refresh: [inputText] },
  );
  return (
    <RecordList
      title="Daily Health Check"
      list={{ ...list, question: inputText }}
      card={(check) => <CheckCard check={check} />}
      search={{ ...search, inBar: true }}
      wait={['over', 'below']}
      empty={{ from: 'never' }}
      add={['CreateAssetHealthCheck']}
    />
  );
}

/** "05 March, 2026" */
function longDay(date: DateInput) {
  // Takes the formatted date apart as year, month and day. For 2026-03-05 the month is
  // Number('03') - 1 = 2, the index of March. Without a day part the result is empty.
  const [year, month, day] = dateFormater(date).split('-');
  return day ? `${day} ${MONTHS[Number(month) - 1]}, ${year}` : '';
}

/**
 * Both counts pass through `amountOf` before they are added: 8 working and 2 damaged give a total
 * of 10. A count of 0 drops its own label, while the total and the dividers stay.
 */
function CheckCard({ check }: { check: HealthCheckSummary }) {
  const open = useOpen();
  const { assetHealthCheckId, chcekDate } = check;
  const [working, damage] = [amountOf(check.working), amountOf(check.damage)];
  return (
    <Card
      onPress={() =>
        open(['MachineHealthDetails', { assetHealthCheckId, dteCheckedDate: chcekDate }])
      }
      style={styles.card}
    >
      <CardLine as="small" text={`Checked ${longDay(chcekDate)}`} />
      <CardLine as="title" text={check.machineName} />
      <CardLine text={orNA(check.strSectionName)} />
      <Text style={styles.counts}>
        Total Activity - {working + damage} |{' '}
        {working > 0 && <Text style={styles.working}>Working- {working}</Text>} |{' '}
        {damage > 0 && <Text style={styles.damage}>Damage- {damage}</Text>}
      </Text>
      <CardLine text={orNA(check.plantName)} />
      <ShiftLine
        shift={orNA(check.shiftName)}
        fact={orNA(check.shopFloor)}
        machine={orText(check.subMachineName)}
        isItalic
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 2 },
  counts: { color: COLORS.textNewColor, fontSize: 13, lineHeight: 20 },
  working: { color: COLORS.primary },
  damage: { color: COLORS.red },
});

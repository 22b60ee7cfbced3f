import { StyleSheet, Text, View } from 'react-native';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import type { List } from '@/patterns/loading/useLoad';
import { BlockHead } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { amountOf, figure, orText, plain } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { CostComponentTransaction } from '../records';

type Props<Cost> = {
  costs: readonly Cost[];
  /** Gives every row a delete mark. */
  onRemove?: (cost: Cost, at: number) => void;
};

/** Cost entries under their column titles; nothing while there are none. */
export function CostTable<Cost extends CostComponentTransaction>({ costs, onRemove }: Props<Cost>) {
  if (costs.length === 0) return null;
  return (
    <View role="table" style={styles.table}>
      <View role="row" style={[styles.row, onRemove && styles.clearOfMarks]}>
        <View style={styles.names}>
          <Text style={[styles.title, styles.name]}>Supplier</Text>
          <Text style={[styles.title, styles.name]}>Cost Head</Text>
        </View>
        <Text style={[styles.title, styles.currency]}>Currency</Text>
        <Text style={[styles.title, styles.amount]}>Amount</Text>
      </View>
      {costs.map((cost, at) => (
        <View key={at} role="row" style={[styles.row, styles.shaded]}>
          <View style={styles.names}>
            <Text style={[styles.cell, styles.name]}>{orText(cost.strBusinessPartnerName)}</Text>
            <Text style={[styles.cell, styles.name]}>{orText(cost.strCostComponentName)}</Text>
          </View>
          <Text style={[styles.cell, styles.currency]}>{orText(cost.strCurrencyCode)}</Text>
          <Text
            style={[styles.cell, styles.amount, amountOf(cost.monOutstanding) > 0 && styles.owed]}
          >
            {plain(cost.numAmount) ? figure(cost.numAmount, 2) : '0'}
          </Text>
          {onRemove && (
            <IconButton
              removes
              name="delete-outline"
              size={20}
              color={COLORS.red}
              label={`Remove ${orText(cost.strCostComponentName)}`}
              onPress={() => onRemove(cost, at)}
              style={styles.mark}
            />
          )}
        </View>
      ))}
    </View>
  );
}

type CardProps = { title: string; costs: List<CostComponentTransaction> };

/** Saved costs, to be read. Without any there is no card. */
export const CostCard = ({ title, costs }: CardProps) => (
  <>
    <LoadFailed of={costs} asLine text="The costs could not be loaded." />
    {costs.rows.length > 0 && (
      <Card>
        <BlockHead title={title} />
        <CostTable costs={costs.rows} />
      </Card>
    )}
  </>
);

const styles = StyleSheet.create({
  table: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 8 },
  shaded: { borderRadius: 6, backgroundColor: COLORS.newGray },
  title: { color: COLORS.graySubText, fontSize: 12, lineHeight: 17, fontWeight: '600' },
  cell: { color: COLORS.textNewBold, fontSize: 12, lineHeight: 17 },
  // On a narrow phone, where side by side they would break within words, one stands under the other.
  names: { flex: 1, minWidth: 0, flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, rowGap: 4 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 62, minWidth: 0 },
  // A long figure or a large font takes its room from the names, and never breaks.
  currency: { minWidth: 60 },
  amount: { minWidth: 72, textAlign: 'right' },
  owed: { color: COLORS.red },
  // The mark takes 24 points of the row, and a thumb's room all the same.
  mark: { margin: -10 },
  clearOfMarks: { paddingRight: 8 + 24 + 6 },
});

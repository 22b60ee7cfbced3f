/*
 * Shows the statement of purchase requests as a table for a filter that the user fills in and asks
 * for. `Filters` keeps its form to itself and hands up a filter when it is asked; that filter
 * drives the load, whose rows become the table. No rows means no table is drawn.
 */
import { useMemo } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { daysFields } from '@/patterns/forms/daysFields';
import { Fields } from '@/patterns/forms/Fields';
import { AskRow, useAsked } from '@/patterns/forms/filter';
import { useOptions } from '@/patterns/forms/useOptions';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { DataTable } from '@/ui/DataTable';
import { _firstDateOfMonth, _lastDateOfMonth } from '@/ui/format/dates';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useBuyer } from '../common/buyer';
import {
  getErpOrganizations,
  getErpPlants,
  getErpWarehouses,
  getIndentStatement,
  STATEMENT_COLUMNS,
  STATEMENT_TYPES,
  type StatementFilter,
} from './indentStatement';

export function PRStatementMainIndex() {
  const buyer = useBuyer();
  const [asked, ask, whenAsked] = useAsked<StatementFilter>();
  // `asked` is undefined until the first question, and reading its filter would then throw.
  // `whenAsked` is passed to hold the load back until there is one, so the two belong together.
  const { rows, ...load } = useList(() => getIndentStatement(buyer, asked!.filter), whenAsked);
  // Up to 3,000 cells, which the spinner must not draw again.
  const table = useMemo(
    () => rows.length > 0 && <DataTable look="grid" columns={STATEMENT_COLUMNS} rows={rows} />,
    [rows],
  );

  return (
    <Page title="Pending PR">
      <Filters onAsk={ask} />
      <LoadingContainer isLoading={load.busy} />
      <LoadFailed of={load} />
      {table}
    </Page>
  );
}

const choice = { as: 'choice', required: true } as const;

/**
 * Owns the form, so a change in a field draws the filters again but not the page with its table.
 * The page learns of a filter only through `onAsk`.
 */
function Filters({ onAsk }: { onAsk: (filter: StatementFilter) => void }) {
  const buyer = useBuyer();
  const form = useForm<StatementFilter>({
    defaultValues: { fromDate: _firstDateOfMonth(), toDate: _lastDateOfMonth() },
  });
  // Both are watched because other fields lean on them: the warehouses are asked for by plant, and
  // the days' fields are given the first date.
  const [plant, fromDate] = useWatch({ control: form.control, name: ['plant', 'fromDate'] });

  const organizations = useOptions(() => getErpOrganizations(buyer));
  const plants = useOptions(() => getErpPlants(buyer));
  // `plant?.value` is undefined until a plant is chosen; naming the plant in `under` ties the list
  // to that choice.
  const warehouses = useOptions(() => getErpWarehouses(buyer, plant?.value), {
    when: 'open',
    under: { plant },
  });

  return (
    <View style={styles.filters}>
      <Fields
        form={form}
        fields={[
          [
            {
              ...choice,
              name: 'purchaseOrganization',
              label: 'Purchase Organization',
              from: organizations,
              grow: 1.2,
            },
            { ...choice, name: 'plant', label: 'Plant', from: plants },
          ],
          [
            { ...choice, name: 'warehouse', label: 'Warehouse', from: warehouses, grow: 1.2 },
            { ...choice, name: 'type', label: 'Type', options: STATEMENT_TYPES },
          ],
        ]}
      />
      <AskRow form={form} fields={[daysFields({ fromDate })]} onAsk={onAsk} />
    </View>
  );
}

const styles = StyleSheet.create({
  filters: { gap: 20, padding: 16, paddingBottom: 20 },
});

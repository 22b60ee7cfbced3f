import { useMemo, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useInTurn } from '@/patterns/loading/useInTurn';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { DataTable } from '@/ui/DataTable';
import { _firstDateOfMonth, _lastDateOfMonth, type DateInput } from '@/ui/format/dates';
import { IconButton } from '@/ui/IconButton';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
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
  // The presses are counted, so that the same filter can be asked for again.
  const [asked, setAsked] = useState<{ filter: StatementFilter; press: number }>();
  const { rows, busy } = useList(() => getIndentStatement(buyer, asked!.filter), {
    when: 'open',
    enabled: asked !== undefined,
    refresh: [asked?.press],
  });
  // Up to 3,000 cells, which the spinner must not draw again.
  const table = useMemo(
    () => rows.length > 0 && <DataTable look="grid" columns={STATEMENT_COLUMNS} rows={rows} />,
    [rows],
  );

  return (
    <Page title="Pending PR">
      <Filters onAsk={(filter) => setAsked((was) => ({ filter, press: (was?.press ?? 0) + 1 }))} />
      <LoadingContainer isLoading={busy} />
      {table}
    </Page>
  );
}

/** `earliest` is set only by a pick: the preset "From Date" does not bound "To Date". */
type Values = StatementFilter & { earliest?: DateInput };

const choice = { as: 'choice', required: true } as const;
const date = { as: 'date', required: true } as const;

function Filters({ onAsk }: { onAsk: (filter: StatementFilter) => void }) {
  const buyer = useBuyer();
  const form = useForm<Values>({
    defaultValues: { fromDate: _firstDateOfMonth(), toDate: _lastDateOfMonth() },
  });
  const [plant, earliest] = useWatch({ control: form.control, name: ['plant', 'earliest'] });

  const inTurn = useInTurn();
  const organizations = useOptions(() => inTurn(() => getErpOrganizations(buyer)));
  const plants = useOptions(() => inTurn(() => getErpPlants(buyer)));
  const warehouses = useOptions(() => getErpWarehouses(buyer, plant?.value), {
    when: 'open',
    // Asked once there is a plant; those of the plant before stay until the answer.
    under: [plant && buyer.businessUnitId],
    refresh: [plant?.value],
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
            {
              ...choice,
              name: 'plant',
              label: 'Plant',
              from: plants,
              feeds: warehouses,
              sets: () => ({ warehouse: null }),
            },
          ],
          [
            { ...choice, name: 'warehouse', label: 'Warehouse', from: warehouses, grow: 1.2 },
            { ...choice, name: 'type', label: 'Type', options: STATEMENT_TYPES },
          ],
        ]}
      />
      <View style={styles.lastLine}>
        <View style={styles.dates}>
          <Fields
            form={form}
            fields={[
              [
                {
                  ...date,
                  name: 'fromDate',
                  label: 'From Date',
                  sets: ({ fromDate }) => ({ earliest: fromDate }),
                },
                { ...date, name: 'toDate', label: 'To Date', earliest },
              ],
            ]}
          />
        </View>
        <IconButton
          name="arrow-forward"
          label="Show"
          color={COLORS.white}
          onPress={() => void form.handleSubmit((values) => onAsk(values))()}
          style={styles.arrow}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  filters: { gap: 20, padding: 16, paddingBottom: 20 },
  lastLine: { flexDirection: 'row', alignItems: 'flex-end', gap: 16 },
  dates: { flex: 1 },
  arrow: { backgroundColor: COLORS.primary },
});

/*
 * Shows the fuel supplied to the cars of one unit as a table, by car or by day. The form holds the
 * entries, while the request is built from the copy that Show hands over, so changing a date alone
 * leaves the table as it is. Picking a type raises a counter in the form, and as long as it
 * differs from the one in the copy, the query is off and the old rows are gone. Another unit, by
 * contrast, asks again at once with the same copy.
 */
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { daysFields } from '@/patterns/forms/daysFields';
import { Fields } from '@/patterns/forms/Fields';
import { AskRow, useAsked } from '@/patterns/forms/filter';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUnitPicker } from '@/patterns/workingUnit/useUnitPicker';
import { Card } from '@/ui/Card';
import { DataTable, type TableColumn } from '@/ui/DataTable';
import type { DropDownOption } from '@/ui/fields/options';
import { dateFormater } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import {
  getFuelStationReportCarWise,
  getFuelStationReportDayWise,
  type FuelReportFilter,
  type FuelStationReportRow,
} from './operations';

/**
 * This value decides both the request and the columns. Anything else, also no type at all, counts
 * as day wise.
 */
const CAR_WISE = 0;

const TYPES = [
  { value: CAR_WISE, label: 'Car Wise Fuel Requisition' },
  { value: 1, label: 'Day Wise Fuel Requisition' },
];

type Values = Pick<FuelReportFilter, 'fromDate' | 'toDate'> & {
  requisitionType?: DropDownOption | null;
  /** How often a type was picked. Each time, the table on show is gone. */
  picks: number;
};

/**
 * A missing figure reads '0' here and not as a text: a row with 38.5 litres of octane alone shows
 * 38.5, 0 and 0 in its first three figures.
 */
const amount = (title: string, name: keyof FuelStationReportRow) => ({
  title,
  width: 100,
  cell: (row: FuelStationReportRow) => orText(row[name], '0'),
});

const DATE = {
  title: 'Date',
  width: 80,
  cell: (row: FuelStationReportRow) => dateFormater(row.dteSupplyDate) || '-',
};

/**
 * The serial number comes from the place in the table, not from the data: index 0 reads '1'. With
 * the date there are nine columns, without it eight.
 */
const columnsFor = (isCarWise: boolean): TableColumn<FuelStationReportRow>[] => [
  { title: 'SL No', width: 50, cell: (_row, at) => String(at + 1) },
  ...(isCarWise ? [] : [DATE]),
  { title: 'Car No', width: 120, cell: (row) => orText(row.vehicleNo) },
  amount('Octane(Ltr)', 'octane'),
  amount('Diesel(Ltr)', 'disel'),
  amount('CNG', 'cng'),
  amount('Octane Amount(TK)', 'octaneAmount'),
  amount('Diesel Amount(TK)', 'diselAmount'),
  amount('CNG Amount(TK)', 'cngAmount'),
];

/** What the supplier's stations have filled in, for one unit. */
export function FuelDeliveryReport() {
  const { unit, bar, busy } = useUnitPicker();
  // `picks` has no input of its own and starts at 0, so that the first pick has a number to add
  // to.
  const form = useForm<Values>({ defaultValues: { picks: 0 } });
  const [fromDate, picks] = useWatch({ control: form.control, name: ['fromDate', 'picks'] });

  const [asked, ask] = useAsked<FuelReportFilter & Pick<Values, 'requisitionType' | 'picks'>>();
  const isCarWise = asked?.filter.requisitionType?.value === CAR_WISE;
  // Say a type was picked once and Show pressed: both counters are 1 and the query runs. A second
  // pick makes the form's counter 2, which no longer equals 1, until Show copies it. Pressing Show
  // again with nothing changed still asks, through `asked.press`.
  const report = useList(
    () => {
      const ofType = isCarWise ? getFuelStationReportCarWise : getFuelStationReportDayWise;
      // The assertion on `asked` holds because the query stays off before the first Show:
      // undefined never equals the form's number.
      return ofType({ ...asked!.filter, unit: unit?.value });
    },
    {
      when: 'open',
      again: [picks, unit?.value],
      refresh: [asked?.press],
      enabled: asked?.filter.picks === picks,
    },
  );

  return (
    <Page
      title="Fuel Station Report"
      bar={bar}
      // Only the longer report shows its wait.
      pinned={<LoadingContainer isLoading={busy || (report.busy && !isCarWise)} />}
    >
      <Card style={styles.filter}>
        <Fields
          form={form}
          fields={[
            {
              name: 'requisitionType',
              as: 'choice',
              label: 'Requisition Type',
              required: true,
              options: TYPES,
              sets: (values) => ({ picks: values.picks + 1 }),
            },
          ]}
        />
        <AskRow form={form} fields={[daysFields({ fromDate })]} onAsk={ask} />
      </Card>
      <LoadFailed of={report} />
      {report.rows.length > 0 ? (
        <DataTable look="grid" columns={columnsFor(isCarWise)} rows={report.rows} />
      ) : (
        !report.failed && <NoData />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  filter: { gap: 20, marginHorizontal: 16, marginBottom: 16 },
});
